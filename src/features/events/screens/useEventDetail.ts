/*
 * Gathers what the detail page of an event needs: the event, its invitation, the reply being
 * edited and the page's actions. The route's ID and the child form an owner, and the event is
 * loaded for that owner, with the record handed over by the opener shown until it arrives. The
 * invitation is loaded only after the record shows that a reply is wanted and still taken. Drafts
 * are kept per owner, so a change of event or child doesn't mix them.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { showCustomAlert } from '../../../core/errors';
import { readId } from '../../../core/text';
import { openAddress } from '../../../frame/openAddress';
import { useBackKey } from '../../../frame/useBackKey';
import { useBegun, useChildOfOpening } from '../../../frame/useChildOfOpening';
import { useGuard } from '../../../frame/useGuard';
import { useParams } from '../../../frame/useParams';
import { t } from '../../../i18n/t';
import { goBack } from '../../../kit/NavigationUtils';
import { activeChild } from '../../../state/selectors';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { useLoaded } from '../../../state/useLoaded';
import { loadEvent } from '../actions/events';
import { loadInvitation, showRsvpErrorMessage } from '../actions/rsvp';
import { takesReplies } from '../eventTimes';
import type { ReplyDraft } from '../replyDraft';
import type { EventRecord } from '../types';
import { isCancelled, statusOf } from '../statusOf';
import { baseStylesV2 } from '../../../kit/theme';

/**
 * Handed to useLoaded as isFresh, it never calls held data fresh, however recent it is.
 */
const askAtEachVisit = () => false;

export function useEventDetail() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const { eventId, eventData, openedFrom } = useParams<'DetailScreen'>();
  useBackKey();
  const mayView = useGuard('DetailScreen:view');
  const child = useChildOfOpening(useAppSelector(activeChild));
  const [address, setAddress] = useState<string>();

  /** The backend doesn't know it, or not for this parent. */
  const [refusedEvent, setRefusedEvent] = useState<number>();

  const event = readId(eventId);
  // Undefined without the right to view, a readable event ID or a child. Both loads depend on it,
  // so none of them starts before all three are there.
  const owner = mayView && event && child ? { event, child } : undefined;
  // Serves as the key for drafts, for example {"event":12,"child":3}. The same event opened for
  // another child gives another key and so another draft.
  const ownerKey = JSON.stringify(owner);
  /** What the parent changes of a reply. A page above this one can put another event in the place of what it is for. */
  const [edited, setEdited] = useState<Record<string, ReplyDraft | undefined>>({});
  useBegun(!!edited[ownerKey]);
  const held = useAppSelector(state => state.event);
  const loaded = useLoaded({
    owner,
    held: { owner: held.owner, data: held.data?.eventById ?? undefined },
    async load() {
      if (!owner) return undefined;
      const { done, refused } = await dispatch(loadEvent(owner));
      // Written after every load, so an event that is readable again loses its refusal. The ID is
      // stored and not a plain flag: a refusal of event 12 then says nothing about event 15 opened
      // in the same page.
      setRefusedEvent(refused === undefined ? undefined : event);
      return done;
    },
    isFresh: askAtEachVisit,
  });
  // An opener's record of another event has stayed behind in the route.
  const listed = eventData && (!event || eventData.ID === event) ? (eventData as EventRecord) : undefined;
  // The loaded event wins over the opener's record, which is there to fill the page in the
  // meantime.
  const record = loaded.data ?? listed;

  // A link can name an event that no one can read.
  const isNamed = !!event || !!listed;
  // Acts only when neither an ID nor a record names an event. Without the right to view, or with
  // another screen on top, it does nothing, so no message appears over a page it doesn't belong
  // to.
  useEffect(() => {
    if (isNamed || !mayView || !navigation.isFocused()) return;
    dispatch(showRsvpErrorMessage(t('common.eventIdMissing')));
    goBack(navigation);
  }, [isNamed, mayView, dispatch, navigation]);

  const isRefused = !!event && refusedEvent === event;
  const isOff = isRefused || (!!record && isCancelled(record));
  const isInvitation = !isOff && !!record?.parentConsentRequired;
  const isOpen = !!record && takesReplies(record);
  // An undefined owner keeps the invitation from being asked for when the event is off, wants no
  // reply or takes none any more.
  const invitation = useLoaded({
    owner: isInvitation && isOpen ? owner : undefined,
    held: useAppSelector(state => state.eventInvitation),
    load: async () => owner && dispatch(loadInvitation(owner)),
    isFresh: askAtEachVisit,
  });

  return {
    navigation,
    owner,
    record,
    /** The event itself came, and not only what a list knew of it. */
    isLoaded: !!loaded.data,
    state: loaded.state,
    reload: loaded.reload,
    /** Why nobody goes there, as a text's key. */
    offText: isOff && (isRefused ? 'event.notAvailable' : 'event.cancelled'),
    isInvitation,
    isOpen,
    invitation,
    ownerKey,
    edited: edited[ownerKey],
    // Builds on the latest map, so drafts of other owners survive. Called without a draft, it
    // clears the current one and the page shows the stored reply again.
    edit: (draft?: ReplyDraft) => setEdited(held => ({ ...held, [ownerKey]: draft })),
    status: invitation.data?.rsvp?.status ?? (record && statusOf(record)),
    openedFrom,

    address,
    closeWebView: () => setAddress(undefined),
    // Web links are put into address, to be shown in the page; others, such as a mailto: link, go
    // to the imported openAddress. Inside the arrow function that name means the import and not
    // this property.
    openAddress: (link: string) => (/^https?:/i.test(link) ? setAddress(link) : void openAddress(link)),
    showTerms: () =>
      dispatch(
        showCustomAlert(true, {
          title: t('common.tAndC'),
          desc: record?.termsAndConditions ?? '',
          primaryButtonText: t('common.close'),
          isEventTandC: true,
          descStyle: { fontSize: baseStylesV2.fontSize.size16 },
        }),
      ),
    openAlbum: () => record && navigation.navigate('AlbumDetails', { eventID: record.ID, showTabBar: false }),
  };
}
