/*
 * Shows the check-in sheet working on sample children and guardians. The gallery plays the part of
 * the caller: it answers the search, fetches the guardians of the chosen child and takes the
 * finished request. Its helpers wrap these callbacks, and failNext is rendered beside the sheet.
 */
import { useRef, useState } from 'react';
import { t } from '../../../i18n/t';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks, useOpeners } from '../../galleryTools';
import { getChildName } from '../../Utils';
import { ChildCheckIn } from './ChildCheckIn';
import { children, guardians } from '../samples';
import type { SearchableSelectOption } from '../parts/SearchableSelect';

const all = children.map(child => ({
  ID: child.ID,
  name: getChildName(child),
  description: child.childClassAt.class.label,
  value: child.ID,
}));

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell, load, save, failNext } = useCallbacks(log);
  const { visible, hide, openers } = useOpeners();
  // The search compares trimmed, lower-case text with any part of the name, so a blank search
  // brings back all the children.
  const [found, setFound] = useState(all);
  const [relations, setRelations] = useState<SearchableSelectOption[]>([]);
  // The child asked for last. It is a ref because an answer that comes later must see the current
  // value, where state would still have the value from the render that sent the request.
  const asked = useRef<number>(undefined);
  return (
    <>
      {openers}
      {failNext}
      <ChildCheckIn
        isCheckIn
        translate={t}
        visible={visible}
        childLists={found}
        options={relations}
        handleChildSearch={load('handleChildSearch', (text: string) =>
          setFound(all.filter(({ name }) => name.toLowerCase().includes(text.trim().toLowerCase()))),
        )}
        getChildRelations={id => {
          // Has to be set before the request starts, or the answer would be compared with the
          // child before.
          asked.current = id as number;
          return load('getChildRelations', () => {
            // If child 1 and then child 2 is chosen, a late answer for 1 finds 2 here and is
            // dropped; it would otherwise offer the wrong guardians. A child without an entry gets
            // an empty list.
            if (asked.current === id)
              setRelations(
                (guardians[id as number] ?? []).map(person => ({
                  ID: person.ID,
                  name: getChildName(person),
                })),
              );
          })(id);
        }}
        childCheckIn={save('childCheckIn')}
        handleClose={tell('handleClose', hide)}
      />
    </>
  );
};

export default { name: 'ChildCheckIn', States } satisfies GalleryEntry;
