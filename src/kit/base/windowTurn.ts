import { createContext, useContext, useId, useLayoutEffect, useState } from 'react';
import { windowPause } from './windowPause';

/** The windows around a part of the page, and whether they are to stay. */
export const Surrounding = createContext<{ ids: string[]; isStaying: boolean }>({ ids: [], isStaying: true });

interface Place {
  id: string;
  within: string[];
  show: (isOpen: boolean) => void;
  state: 'waiting' | 'open' | 'finished' | 'leaving';
}

/** Windows that wait for their turn, are open, or still fade away. */
let places: Place[] = [];
let runs: (() => void)[] = [];

const isStanding = ({ state }: Place) => state !== 'waiting';
const isAnyLeaving = () => places.some(({ state }) => state === 'leaving');

function leave(place: Place) {
  if (place.state === 'leaving' || !places.includes(place)) return;
  place.state = 'leaving';
  place.show(false);
  setTimeout(gone, windowPause, place);
}

function gone(place: Place) {
  places = places.filter(other => other !== place);
  settle();
}

/** An iPhone takes away the inner window when both are to close, and leaves the outer one in the way for good. */
function settle() {
  for (const place of places.filter(({ state }) => state === 'finished')) {
    if (!places.some(other => isStanding(other) && other.within.includes(place.id))) leave(place);
  }
  const next = places.find(
    ({ state, within }) =>
      state === 'waiting' && places.filter(isStanding).every(({ id }) => within.includes(id)),
  );
  if (next) {
    next.state = 'open';
    next.show(true);
  }
  if (isAnyLeaving()) return;
  const due = runs;
  runs = [];
  due.forEach(run => run());
}

/**
 * When a window may open and close: at once where windows don't get in each other's way. On an iPhone only a window
 * that stands inside the open one opens above it; any other waits until that has gone.
 */
export function useTurn(isVisible: boolean) {
  const id = useId();
  const around = useContext(Surrounding);
  const [within] = useState(around.ids);
  const [ids] = useState([...within, id]);
  const [isShown, show] = useState(false);
  const isWanted = isVisible && around.isStaying;

  useLayoutEffect(() => {
    if (!windowPause || !isWanted) return;
    const place: Place = { id, within, show, state: 'waiting' };
    places.push(place);
    settle();
    return () => {
      if (place.state === 'waiting') places = places.filter(other => other !== place);
      else place.state = 'finished';
      settle();
    };
  }, [isWanted, id, within]);

  // Taken out of the page, it goes together with those inside.
  useLayoutEffect(
    () => () => places.filter(place => place.id === id && isStanding(place)).forEach(leave),
    [id],
  );

  return {
    isOpen: windowPause ? isShown : isWanted,
    surrounding: { ids, isStaying: isWanted },
    hasGone: () => places.filter(place => place.id === id && place.state === 'leaving').forEach(gone),
  };
}

/**
 * Shows a picker of the phone's own above an open window, which stays until the picker has gone: an iPhone would take away
 * the picker in its place.
 */
export async function showAbove<T>(show: () => Promise<T>): Promise<T> {
  await untilWindowsGone();
  if (!windowPause) return show();
  const picker: Place = { id: '', within: places.map(({ id }) => id), show: () => {}, state: 'open' };
  places.push(picker);
  try {
    return await show();
  } finally {
    leave(picker);
  }
}

/** The app gets no touch under a picker. One that never answers has gone by the next. */
export const endPickers = () => places.filter(({ id }) => !id).forEach(leave);

/**
 * Resolves when closed windows have gone. An iPhone's own pickers and its share sheet never show when they are to open
 * above one that is still going. May be called right after closing it.
 */
export async function untilWindowsGone(): Promise<void> {
  await new Promise(resolve => setTimeout(resolve));
  if (isAnyLeaving()) await new Promise<void>(resolve => runs.push(resolve));
}
