/*
 * Finds the announcement for the detail screen, from the route's params or by fetching it with the
 * ID from a link, and marks it read while the screen is in focus. The fetched record is kept
 * together with its ID, so that a late answer can't appear under another link. The hook also
 * leaves the screen when the active child changes, and decides where a pressed link opens.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { showCustomAlert } from '../../../core/errors';
import { registered } from '../../../core/registry';
import type { StackNavigation } from '../../../core/routes';
import { openAddress } from '../../../frame/openAddress';
import { useParams } from '../../../frame/useParams';
import { t } from '../../../i18n/t';
import { activeChild } from '../../../state/selectors';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { isMatchingRoute } from '../../auth/matchingRoutes';
import { getBroadcastByID, markBroadcastingAsRead } from '../actions/broadcasts';
import type { BroadcastRecord } from '../types';

/** A hook, in spite of its name. */
export function MessagePreviewHandler() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation<StackNavigation>();
  const { message: given, broadcastID } = useParams<'MessageDetail'>();
  const child = useAppSelector(activeChild);
  // Keeps the child of the first render; later renders don't change it, which makes the comparison
  // below possible.
  const [openedFor] = useState(child);
  const isFocused = useIsFocused();
  const [found, setFound] = useState<{ id?: string; record?: BroadcastRecord; isFailed?: boolean }>({});
  const [showWebView, setShowWebView] = useState<string>();
  // With 'a' fetched and a link now naming 'b', `found.id` differs and nothing is shown until 'b'
  // arrives.
  const message = given ?? (found.id === broadcastID ? found.record : undefined);

  async function load() {
    if (!broadcastID || !child) return;
    // Loading the same ID again keeps its record on screen; a new ID drops it. Either way an
    // earlier `isFailed` is gone, so the state returns to loading.
    setFound(held => ({ id: broadcastID, record: held.id === broadcastID ? held.record : undefined }));
    const answer = await dispatch(getBroadcastByID(broadcastID, child));
    if (answer !== 'gone') {
      const now = answer ? { record: answer } : { isFailed: true };
      // If another link came during the wait, `held.id` has moved on and this answer is discarded.
      return setFound(held => (held.id === broadcastID ? { ...held, ...now } : held));
    }
    dispatch(
      showCustomAlert(true, {
        desc: t('message.notAvailable'),
        primaryButtonCallback: () => registered.navigate('Message'),
        isHideBackground: true,
      }),
    );
  }

  // A link can also reach the screen while it is open.
  const loadFocused = useEffectEvent(() => void (isFocused && !given && load()));
  // Runs on focus and on a new ID only; the effect event still reads the latest child and params.
  useEffect(() => loadFocused(), [isFocused, broadcastID]);

  // A plain ID rather than the record, so the effect below isn't repeated when only the object
  // changes.
  const unread = isFocused && message?.ID && !message.isRead ? message.ID : undefined;
  useEffect(() => {
    if (unread) void dispatch(markBroadcastingAsRead([unread], false));
  }, [dispatch, unread]);

  // What was sent to one child's parents must not stand under another child's name.
  useEffect(() => {
    if (child !== openedFor) navigation.popToTop();
  }, [child, openedFor, navigation]);

  return {
    message,
    state: found.isFailed ? ('failed' as const) : ('loading' as const),
    getBroadcastByID: load,
    showWebView,
    closeWebView: () => setShowWebView(undefined),
    handleUrlClick(_event: unknown, address: string) {
      const match = isMatchingRoute(address);
      // Known routes are tried first, since they may be web addresses too. What is neither a route
      // nor http(s), such as a `tel:` link, goes to `openAddress`.
      if (match) registered.navigate(match.route);
      else if (/^https?:/i.test(address)) setShowWebView(address);
      else void openAddress(address);
    },
  };
}
