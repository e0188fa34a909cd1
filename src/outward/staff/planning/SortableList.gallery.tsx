/*
 * Shows SortableList in two settings: sections that sort alike, and resources under their sections
 * in a view that a button opens. Closing that view or finishing in it sets isSorting to false,
 * which unmounts the second list, so the next opening starts again from the order in resources.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { AbsoluteViewHOC } from '../parts/AbsoluteViewHOC';
import { SortableList } from './SortableList';

/**
 * The title doubles as the ID, so titles must differ within a list: SortableList builds its row
 * keys from the ID.
 */
const rows = (type: string, ...titles: string[]) => titles.map(title => ({ ID: title, title, type }));

const sections = rows('section', 'A', 'B', 'C');
/**
 * Songs and Menu come before any section row; their heading is the firstSection given below, which
 * is not a row itself.
 */
const resources = [
  ...rows('resource', 'Songs', 'Menu'),
  ...rows('section', 'Outings'),
  ...rows('resource', 'Zoo', 'Beach'),
];

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell } = useCallbacks(log);
  const [isSorting, setSorting] = useState(false);
  return (
    <>
      <View style={{ height: 200 }}>
        <SortableList lists={sections} sortType="section" onDragCallback={tell('onDragCallback')} />
      </View>
      <CommonButton type="secondary" name="Sort resources" handleClick={() => setSorting(true)} />
      {isSorting && (
        <View style={{ height: 500 }}>
          <AbsoluteViewHOC
            handleClose={tell('handleClose', () => setSorting(false))}
            doneAction={tell('doneAction', () => setSorting(false))}
          >
            <SortableList
              lists={resources}
              sortType="resource"
              firstSection={{ ID: 'first', title: 'For parents', type: 'section' }}
              description="Hold a file, then drag it to its new place."
              onDragCallback={tell('onDragCallback')}
            />
          </AbsoluteViewHOC>
        </View>
      )}
    </>
  );
};

export default { name: 'SortableList', States } satisfies GalleryEntry;
