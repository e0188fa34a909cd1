/*
 * Shows two rows of the guest list, the first with guests and the second empty. The child being
 * edited is kept here for both, so pressing EDIT in one row takes the other out of edit mode.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { AnimatedDropDown } from './AnimatedDropDown';

/**
 * The second guest's relation is not in the list of relationships passed below, which shows a
 * guest whose relation column stays blank.
 */
const guests = [
  { ID: 1, name: 'Joanne Lim', fkRelation: 1, mobilePhone: '81234567' },
  { ID: 2, name: 'Anna Lim', fkRelation: 9, mobilePhone: '91234567' },
];

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell } = useCallbacks(log);
  const [edited, setEdited] = useState<number | string>();
  return (
    <View>
      {['Ann Lim', 'Ben Tan'].map((title, index) => (
        <AnimatedDropDown
          key={title}
          title={title}
          index={index}
          childID={index + 1}
          options={index ? [] : guests}
          centreScope
          enableEdit={edited}
          handleEdit={tell('handleEdit', setEdited)}
          removeAll={tell('removeAll')}
          removeAttendance={tell('removeAttendance')}
          guestRelationship={[{ ID: 1, description: 'Mother' }]}
        />
      ))}
    </View>
  );
};

export default { name: 'AnimatedDropDown', States } satisfies GalleryEntry;
