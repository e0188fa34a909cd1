import { useState } from 'react';
import { activeChild } from '../../../state/selectors';
import { useAppSelector } from '../../../state/store';
import { centreOf } from '../relations';

/** The child for whom the screen was opened. Another one may be chosen elsewhere while it waits. */
export function useOpenedFor() {
  const active = useAppSelector(activeChild);
  const childList = useAppSelector(state => state.childList);
  const [childId] = useState(active);
  return { childId, centre: centreOf(childList, childId) };
}
