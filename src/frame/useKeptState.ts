import { useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';

type Held = Record<string, unknown>;

const forms = new Map<string, Held>();

/** What the form of this route holds, if it is one that outlives the app. */
export const heldBy = (routeKey: string): Held | undefined => forms.get(routeKey);

/**
 * As `useState`, for what a form holds while it opens the camera, the gallery or the file browser. Android may end the app
 * for those: the next start then opens the form with it. `without` leaves out what may not be written down.
 */
export function useKeptState<State>(name: string, initial: State | (() => State), without = (s: State) => s) {
  const { key, params } = useRoute();
  // A link's parameters are texts, so this comes from `keepForms` alone.
  const kept = (params as { kept?: Held } | undefined)?.kept;
  const [state, setState] = useState<State>(kept && name in kept ? (kept[name] as State) : initial);

  useEffect(() => void forms.set(key, { ...forms.get(key), [name]: without(state) }));
  useEffect(() => () => void forms.delete(key), [key]);
  return [state, setState] as const;
}
