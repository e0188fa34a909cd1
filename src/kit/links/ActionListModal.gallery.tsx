/*
 * Shows an action list that opens from a More button. The press is turned into a place and kept in
 * state; that one value both makes the list visible and positions it, and clearing it closes the
 * list. Each action logs its text and then closes, since pressing a row doesn't do so by itself.
 */
import { useState } from 'react';
import { pressPlace, type PressPlace } from '../base/pressPlace';
import { Touch } from '../base/Touch';
import { Icon } from '../Icon';
import type { GalleryEntry } from '../gallery';
import { ActionListModal } from './ActionListModal';

const States: GalleryEntry['States'] = ({ log }) => {
  const [place, setPlace] = useState<PressPlace>();
  const close = () => setPlace(undefined);
  const act = (text: string) => ({
    text,
    onClickCB: () => {
      log('pressed', text);
      close();
    },
  });
  return (
    <>
      <Touch label="More" style={{ alignSelf: 'flex-end' }} onPress={event => setPlace(pressPlace(event))}>
        <Icon set="material" name="more-vert" size={24} />
      </Touch>
      <ActionListModal
        visible={!!place}
        nativeElement={place}
        topOffset={20}
        leftOffset={20}
        containerWidth={170}
        actionLists={[act('Open in Browser'), { ...act('Remove'), textColor: '#C80000' }]}
        handleClose={() => {
          log('handleClose');
          close();
        }}
      />
    </>
  );
};

export default { name: 'ActionListModal', States } satisfies GalleryEntry;
