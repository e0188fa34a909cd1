import { StackActions, useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { findChild } from '../core/children';
import type { PlainRoute } from '../core/routes';
import { useAppDispatch, useAppSelector } from '../state/store';
import { switchChild } from './switchChild';

/** By route. One that doesn't follow the child in view is for nobody else. */
const opened = new Map<string, { child: number; isFollowing: boolean }>();
const begun = new Set<string>();

/** What a link has to know of a page that is open: whether something is entered, and for whom alone it is, if so. */
export function formOf(routeKey: string) {
  const page = opened.get(routeKey);
  const isBegun = begun.has(routeKey);
  return { isBegun, child: page?.isFollowing && !isBegun ? undefined : page?.child };
}

/** Says of the page whether something is entered that must not be lost. */
export function useBegun(isBegun: boolean) {
  const { key } = useRoute();
  useLayoutEffect(() => {
    if (isBegun) begun.add(key);
    return () => void begun.delete(key);
  }, [isBegun, key]);
}

/**
 * The child for whom a page was opened, whoever becomes the `active` one meanwhile: what was entered is for that child.
 * Another choice leads back to the page `home`, where this one is opened for the other child; without a `home` the page
 * goes on for the chosen one. A form that was covered after it was begun loses nothing: it comes back with its child.
 * What was entered for a child who has left the school is for nobody else: `forget` drops it.
 */
export function useChildOfOpening(active: number | undefined, home?: PlainRoute, forget?: () => void) {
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
    if (child && isOwn && comesBack && begun.has(key)) void dispatch(switchChild(child));
    else if (!home) {
      setChild(active);
      if (!isOwn) forget?.();
    }
    // Not on top of this page: the way back would lead here, and on again.
    else navigation.dispatch(StackActions.popTo(home, {}, { merge: true }));
  });
  useLayoutEffect(() => {
    const comesBack = isFocused && !wasInFront.current;
    wasInFront.current = isFocused;
    if (isFocused && isOther) meetOther(comesBack);
  }, [isFocused, isOther]);

  const isFollowing = !home;
  useLayoutEffect(() => {
    if (child) opened.set(key, { child, isFollowing });
    return () => void opened.delete(key);
  }, [child, isFollowing, key]);
  return child;
}
