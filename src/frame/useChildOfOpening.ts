import { StackActions, useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { findChild } from '../core/children';
import type { PlainRoute } from '../core/routes';
import { useAppDispatch, useAppSelector } from '../state/store';
import { switchChild } from './switchChild';

const children = new Map<string, number>();
const begun = new Set<string>();

/** What a link has to know of a page that is open. */
export const formOf = (routeKey: string) => ({
  /** For whom it is, whoever is in view. */
  child: children.get(routeKey),
  /** Something has been entered that would be lost with it. */
  isBegun: begun.has(routeKey),
});

export function useBegun(isBegun: boolean) {
  const { key } = useRoute();
  useLayoutEffect(() => {
    if (isBegun) begun.add(key);
    return () => void begun.delete(key);
  }, [isBegun, key]);
}

/**
 * The child for whom a page was opened, whoever becomes the `active` one meanwhile: what was entered is for that child.
 * Another choice leads back to the page `home`, where this one is opened for the other child; without a `home` the form
 * goes on for the chosen one. A form that was covered meanwhile loses nothing: it comes back with its child.
 */
export function useChildOfOpening(active: number | undefined, home?: PlainRoute, isForm = !home) {
  const navigation = useNavigation();
  const { key } = useRoute();
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const [child, setChild] = useState(active);
  if (!child && active) setChild(active);

  const isOwn = useAppSelector(({ childList }) => !!findChild(child, childList));
  const isOther = !!child && !!active && child !== active;
  const wasInFront = useRef(false);
  const meetOther = useEffectEvent((comesBack: boolean) => {
    if (child && isForm && isOwn && comesBack) void dispatch(switchChild(child));
    else if (!home) setChild(active);
    // Not on top of this page: the way back would lead here, and on again.
    else navigation.dispatch(StackActions.popTo(home, {}, { merge: true }));
  });
  useLayoutEffect(() => {
    const comesBack = isFocused && !wasInFront.current;
    wasInFront.current = isFocused;
    if (isFocused && isOther) meetOther(comesBack);
  }, [isFocused, isOther]);

  useLayoutEffect(() => {
    if (isForm && child) children.set(key, child);
    return () => void children.delete(key);
  }, [isForm, child, key]);
  return child;
}
