import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { activeChild } from '../state/selectors';
import { useAppSelector } from '../state/store';

type Held = Record<string, unknown>;

const forms = new Map<string, Held>();

/** What the form of this route holds, if it is one that outlives the app. */
export const heldBy = (routeKey: string): Held | undefined => forms.get(routeKey);

/**
 * As `useState`, for what a form holds while it opens the camera, the gallery or the file browser. Android may end the app
 * for those: the next start then opens the form with it. `without` leaves out what may not be written down.
 */
export function useKeptState<State>(name: string, initial: State | (() => State), without = (s: State) => s) {
  const navigation = useNavigation();
  const { key, params } = useRoute();
  const child = useAppSelector(activeChild);
  // A link's parameters are texts, so this comes from `keepForms` alone.
  const kept = (params as { kept?: { child?: number; held: Held } } | undefined)?.kept;
  // A notice that was tapped meanwhile may have brought another child into view.
  const held = kept?.child === child ? kept?.held : undefined;
  const [state, setState] = useState<State>(held && name in held ? (held[name] as State) : initial);

  // Once: what has been sent since must not come back.
  const isReopened = !!kept;
  useEffect(() => {
    if (isReopened) navigation.setParams({ kept: undefined } as object);
  }, [isReopened, navigation]);
  useEffect(() => void forms.set(key, { ...forms.get(key), [name]: without(state) }));
  useEffect(() => () => void forms.delete(key), [key]);
  return [state, setState] as const;
}
