/*
 * Shows the reply tabs and, below them, the centre switch, each with its selection held in state
 * here. Every press goes through the gallery's tell helper, which is given the state setter as
 * well.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { SharedConfig } from '../../../kit/theme';
import { CenterSwitch } from '../people/CenterSwitch';
import { RSVPComponent } from './RSVPComponent';

const tabs = [
  { value: 'yet_to_rsvp', label: 'To RSVP', totalCount: 4 },
  { value: 'attending', label: 'Attending', totalCount: 12 },
  { value: 'not_attending', label: 'Not Attending', totalCount: 1 },
];
/**
 * The chosen centre is kept as the whole object, not as its code.
 */
const centres = [
  { label: 'Garden Road', code: 'GR' },
  { label: 'River Valley', code: 'RV' },
  { label: 'Hill Street', code: 'HS' },
];

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell } = useCallbacks(log);
  // Must start as one of the values in tabs: a value that matches none would mark no tab, and an
  // empty start would leave all of them disabled.
  const [active, setActive] = useState('attending');
  const [centre, setCentre] = useState(centres[0]);
  return (
    <>
      <RSVPComponent
        title="Replies"
        list={tabs}
        activeComponent={active}
        handleClick={tell('handleClick', setActive)}
      />
      <View style={{ paddingHorizontal: 12, backgroundColor: SharedConfig.Colors.primaryColor }}>
        <CenterSwitch
          list={centres}
          selectedCenter={centre}
          handleChangeCenter={tell('handleChangeCenter', setCentre)}
        />
      </View>
    </>
  );
};

export default { name: 'RSVPComponent', States } satisfies GalleryEntry;
