import { StackActions, useIsFocused, useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useRef, useState } from 'react';
import { findChild } from '../core/children';
import type { PlainRoute } from '../core/routes';
import { useAppDispatch, useAppSelector } from '../state/store';
import { switchChild } from './switchChild';

/**
 * The child for whom a page was opened, whoever becomes the `active` one meanwhile: what was entered is for that child.
 * Another choice leads back to the page `home`, where this one is opened for the other child. A form that was covered
 * meanwhile loses nothing: it comes back with its child.
 */
export function useChildOfOpening(active: number | undefined, home: PlainRoute, isForm = false) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const [child, setChild] = useState(active);
  if (!child && active) setChild(active);

  const isOwn = useAppSelector(({ childList }) => !!findChild(child, childList));
  const isOther = !!child && !!active && child !== active;
  const wasInFront = useRef(false);
  useLayoutEffect(() => {
    const comesBack = isFocused && !wasInFront.current;
    wasInFront.current = isFocused;
    if (!isFocused || !isOther) return;
    if (isForm && isOwn && comesBack) void dispatch(switchChild(child));
    // Not on top of this page: the way back would lead here, and on again.
    else navigation.dispatch(StackActions.popTo(home, {}, { merge: true }));
  }, [isFocused, isOther, isForm, isOwn, child, dispatch, navigation, home]);
  return child;
}
