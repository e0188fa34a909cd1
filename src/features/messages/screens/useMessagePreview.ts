/*
 * Supplies the detail screen with its announcement: the one handed over in the params, or one
 * fetched by the ID of a link and kept per ID in `found`. `useLoaded` runs the fetch for the
 * current `owner`, and `useServingFiles` then replaces attachment addresses that have run out.
 * Around this the hook marks the message read while in focus, returns to the top of the stack when
 * the active child changes, and routes pressed links.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { showCustomAlert } from '../../../core/errors';
import { hasRunOut } from '../../../core/media/presigned';
import { registered } from '../../../core/registry';
import type { StackNavigation } from '../../../core/routes';
import { openAddress } from '../../../frame/openAddress';
import { useParams } from '../../../frame/useParams';
import { t } from '../../../i18n/t';
import { activeChild } from '../../../state/selectors';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { useLoaded } from '../../../state/useLoaded';
import { isMatchingRoute } from '../../auth/matchingRoutes';
import { servingAddresses } from '../../home/actions/images';
import { getBroadcastByID, markBroadcastingAsRead } from '../actions/broadcasts';
import type { BroadcastRecord } from '../types';

export function useMessagePreview() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation<StackNavigation>();
  const { message: given, broadcastID } = useParams<'MessageDetail'>();
  const child = useAppSelector(activeChild);
  // Set once at the first render, so a later change of child can be noticed.
  const [openedFor] = useState(child);
  const isFocused = useIsFocused();
  // A link can also reach the screen while it is open, with another one's id.
  const [found, setFound] = useState<Record<string, BroadcastRecord>>({});
  const [showWebView, setShowWebView] = useState<string>();

  const record = found[broadcastID ?? ''];
  // Undefined when the message was handed over, or when the ID or the child is lacking: then there
  // is nothing to fetch.
  const owner = !given && broadcastID && child ? { child, broadcastID } : undefined;
  const { state, reload } = useLoaded({
    owner,
    held: { owner: record && owner, data: record },
    // A record already held is never taken as up to date.
    isFresh: () => false,
    async load() {
      if (!owner) return undefined;
      const answer = await dispatch(getBroadcastByID(owner.broadcastID, owner.child));
      if (answer !== 'gone') {
        // Filed under the ID that was asked for, not the one now in the params. If a link moves
        // from 'a' to 'b' during the wait, the answer for 'a' can't show as 'b'.
        if (answer) setFound(others => ({ ...others, [owner.broadcastID]: answer }));
        return answer;
      }
      dispatch(
        showCustomAlert(true, {
          desc: t('message.notAvailable'),
          primaryButtonCallback: () => registered.navigate('Message'),
          isHideBackground: true,
        }),
      );
      return undefined;
    },
  });
  const message = useServingFiles(given ?? record);

  // Undefined without focus, so an announcement hidden behind another screen isn't marked. Being a
  // plain ID, it doesn't set off the effect again when only the record's object changes.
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
    state,
    getBroadcastByID: reload,
    showWebView,
    closeWebView: () => setShowWebView(undefined),
    handleUrlClick(_event: unknown, address: string) {
      const match = isMatchingRoute(address);
      // The order matters: an address matching a screen of the app opens there even if it begins
      // with http.
      if (match) registered.navigate(match.route);
      else if (/^https?:/i.test(address)) setShowWebView(address);
      else void openAddress(address);
    },
  };
}

/** An announcement with addresses by which its files can be had: those that came with the list may have run out. */
function useServingFiles(message?: BroadcastRecord): BroadcastRecord | undefined {
  const dispatch = useAppDispatch();
  // New addresses by `fileKey`; the record itself is left untouched.
  const [fresh, setFresh] = useState<Record<string, string>>({});
  const files = message?.broadcastingAttachments?.data;

  // `files` comes from the message as received, not from the copy returned below, so storing new
  // addresses doesn't run this again.
  useEffect(() => {
    const old = (files ?? []).filter(({ presignedFileKey = '' }) => hasRunOut(presignedFileKey));
    if (!old.length) return;
    const signed = old.map(({ fileKey: key, presignedFileKey: address = '' }) => ({ address, key }));
    void dispatch(servingAddresses(signed)).then(addresses => {
      // Addresses are matched by position in `old`. With files k1 (run out) and k2 (still good),
      // only k1 is sent, `addresses[0]` belongs to k1, and k2 keeps its own. Without an answer the
      // previous ones remain.
      if (addresses) setFresh(Object.fromEntries(old.map(({ fileKey }, at) => [fileKey, addresses[at]])));
    });
  }, [dispatch, files]);

  if (!message || !files) return message;
  const data = files.map(file => ({
    ...file,
    presignedFileKey: fresh[file.fileKey ?? ''] ?? file.presignedFileKey,
  }));
  // A copy, because the record may be shared with the list or the route's params.
  return { ...message, broadcastingAttachments: { ...message.broadcastingAttachments, data } };
}
