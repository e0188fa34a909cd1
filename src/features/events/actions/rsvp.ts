/*
 * Reads and changes replies to an event's invitation, through either the GraphQL form or the class
 * service. `loadInvitation` puts the reply and the choices of guest relations into the store. The
 * three changes at the end leave the store's invitation alone, so a caller has to load it again
 * afterwards. Each of them brings a `findOut` that reads the replies afresh through `isNow` and
 * judges from them whether the change took place.
 */
import type { Action } from '../../../core/action';
import { askEitherForm, sendChange } from '../../../core/ask';
import { getSchoolIdByConfig } from '../../../core/config';
import { AppConstants } from '../../../core/constants/app';
import { showErrorMessage } from '../../../core/errors';
import { CHILD_SERVICE_ENDPOINT, childReqBase } from '../../../core/service';
import { getSchoolId } from '../../../core/storage';
import type { Listed, Thunk } from '../../../core/types';
import { t } from '../../../i18n/t';
import { startRequest } from '../../../state/requests';
import {
  gqlAddChildIntoRsvpList,
  gqlGetEventRsvpChildList,
  gqlRemoveChildFromRsvpList,
  gqlRemoveRsvpGuest,
} from '../documents';
import { classOpsService, MS_PHASE_2D_CLASS_OPERATIONS_ENDPOINTS, ofEvents } from '../endpoints';
import { stillMissing } from '../replyDraft';
import { transformRsvp } from '../serviceReplies';
import { invitationLoaded } from '../slices';
import type { ChildAtEvent, EventRsvp, Invitation, NewGuest } from '../types';
import { askRsvps } from './events';
import { askConfigCategory } from './findAllConfigCategory';

const { EVENT } = MS_PHASE_2D_CLASS_OPERATIONS_ENDPOINTS;
const { ATTENDING, NOT_ATTENDING, EVENT_GUEST_RELATION } = AppConstants;

export const showRsvpErrorMessage =
  (text: string): Thunk<Action> =>
  dispatch =>
    dispatch(showErrorMessage(true, text));

/** An event; without a child, that of everybody. */
type AtEvent = Pick<ChildAtEvent, 'event'> & Partial<ChildAtEvent>;

/** The replies of a child to one event: one, or none for a child who isn't invited. */
export const getEventRsvpChildList =
  ({ event, child }: AtEvent, isQuiet = false): Thunk<Promise<EventRsvp[] | undefined>> =>
  dispatch =>
    askEitherForm<EventRsvp[] | undefined>(dispatch, {
      ...ofEvents,
      name: 'GetEventRsvpChildList',
      isQuiet,
      mono: {
        query: gqlGetEventRsvpChildList,
        variables: { IDEvent: event, filter: { fkChild: child } },
        // Guests who are missing from the list count as removed.
        read: (data: { getEventRsvpChildList?: Listed<EventRsvp> }, isPartial) =>
          isPartial ? undefined : data.getEventRsvpChildList?.data,
      },
      async ms() {
        const client = classOpsService();
        const namesOf = (childIds: number[]) =>
          childReqBase().post(CHILD_SERVICE_ENDPOINT.GET_CHILD_BY_CHILD_ID_LIST, { childIds });
        // With a known child, the name is asked for alongside the replies. Without one, the ids
        // are known only from the replies, so the names have to wait for them.
        const [own, named] = await Promise.all([
          askRsvps(client, page => EVENT.GET_EVENT_RSVPS(event, page), [event], child, true),
          child ? namesOf([child]) : undefined,
        ]);
        // Each child is asked for once: replies of children 4, 4 and 7 ask for 4 and 7. Replies
        // without a child add no id.
        const { data } =
          named ?? (await namesOf([...new Set(own.flatMap(rsvp => rsvp.event_rsvp?.fk_child ?? []))]));
        return own.map(rsvp => transformRsvp(rsvp, data?.data));
      },
    });

/** All that a reply to the invitation needs; nothing when a part of it couldn't be had. */
export const loadInvitation =
  (owner: ChildAtEvent): Thunk<Promise<Invitation | undefined>> =>
  async dispatch => {
    // Started before the first wait, so the request is older than the replies that
    // `invitationLoaded` stores with it.
    const request = startRequest('eventInvitation', { ...owner });
    // The configured school serves only when the storage yields no id.
    const fkSchool = (await getSchoolId()) || getSchoolIdByConfig();
    const [relations, rsvps] = await Promise.all([
      dispatch(askConfigCategory(EVENT_GUEST_RELATION, { fkSchool })),
      dispatch(getEventRsvpChildList(owner)),
    ]);
    // Only a part that couldn't be had stops here, and the store stays as it was. An empty list of
    // replies passes, and `rsvp` is then undefined: the child isn't invited.
    if (!relations || !rsvps) return undefined;
    const value = { relations, rsvp: rsvps[0] };
    dispatch(invitationLoaded({ value, request }));
    return value;
  };

/** What a lost reply would have said, by what the child's answer has become. */
const isNow = (owner: AtEvent, isDone: (rsvp: EventRsvp) => boolean): Thunk<Promise<true | undefined>> =>
  async function findOut(dispatch) {
    // Asks quietly, since this look is only a check. Replies that couldn't be had and replies that
    // don't fit both give undefined, so neither is taken as proof that the change was made.
    return (await dispatch(getEventRsvpChildList(owner, true)))?.some(isDone) || undefined;
  };

interface Success {
  success?: boolean;
}

/**
 * No reply and a reply without guests both give an empty list, so callers needn't tell them apart.
 */
const idsOf = (rsvp?: EventRsvp) => (rsvp?.eventRsvpGuests?.data ?? []).map(({ ID }) => ID);

/** Puts the child on the event's list, with more guests. These three resolve to whether it was done; else that has been said. */
export const addChildToRsvpList =
  (owner: ChildAtEvent, guests: NewGuest[], before?: EventRsvp): Thunk<Promise<boolean>> =>
  async dispatch => {
    // Taken from the reply as it was before sending, so that `findOut` can set the guests of that
    // time against those of now.
    const known = idsOf(before);
    const { done } = await sendChange(dispatch, {
      ...ofEvents,
      name: 'AddChildToRsvpList',
      // Their names and numbers.
      secrets: ['eventGuestCreate', 'guests'],
      // The status alone wouldn't do: a child who was attending already may only be getting more
      // guests, and those could still be missing.
      findOut: () =>
        dispatch(isNow(owner, now => now.status === ATTENDING && !stillMissing(guests, known, now).length)),
      mono: {
        mutation: gqlAddChildIntoRsvpList,
        variables: { IDEvent: owner.event, IDChild: owner.child, eventGuestCreate: guests },
        read: (data: { addChildIntoRsvpList?: boolean }) => data.addChildIntoRsvpList,
      },
      async ms() {
        // The service has its own field names, so each guest is rebuilt field by field. A new
        // field of `NewGuest` reaches the service only when it is added here too.
        const { data } = await classOpsService().post<Success>(EVENT.ADD_EVENT_RSVP(owner.event), {
          child_id: owner.child,
          guests: guests.map(({ fkEventRsvp, fkRelation, mobilePhone, name }) => ({
            fk_event_rsvp: fkEventRsvp,
            fk_relation: fkRelation,
            mobile_phone: mobilePhone,
            name,
          })),
        });
        return data.success;
      },
    });
    // An answer without `success` leaves `done` undefined, which counts as not done.
    return !!done;
  };

export const removeChildFromRsvpList =
  (owner: ChildAtEvent, rsvpId?: number): Thunk<Promise<boolean>> =>
  async dispatch => {
    const { done } = await sendChange(dispatch, {
      ...ofEvents,
      name: 'RemoveChildFromRsvpList',
      // Needs a reply that says so. An empty list doesn't count as a removal, because `some` finds
      // nothing in it.
      findOut: () => dispatch(isNow(owner, ({ status }) => status === NOT_ATTENDING)),
      explainRefusal: rsvpId ? undefined : words => words || t('common.missingRsvpData'),
      mono: {
        mutation: gqlRemoveChildFromRsvpList,
        variables: { IDEvent: owner.event, IDChild: owner.child },
        read: (data: { removeChildFromRsvpList?: boolean }) => data.removeChildFromRsvpList,
      },
      async ms() {
        // The service's path needs the id of the reply, while the GraphQL form gets by with event
        // and child. Without the id no request goes to the service, and `explainRefusal` has a
        // text of its own for that case.
        if (!rsvpId) return false;
        const path = EVENT.REMOVE_CHILD_FROM_RSVP_LIST(owner.event, rsvpId);
        return (await classOpsService().delete<Success>(path)).data.success;
      },
    });
    return !!done;
  };

/** Takes guests off the reply; an empty list means all of them. */
export const removeRsvpGuest =
  (owner: AtEvent, rsvpId: number, guestIds: number[]): Thunk<Promise<boolean>> =>
  async dispatch => {
    // If 11 was to go and 12 is left, it is done; if 11 is still there, it isn't. With no ids
    // given, a single guest left means it isn't done. The reply itself must still be listed under
    // the same id, so a missing one proves nothing.
    const isGone = (now: EventRsvp) =>
      now.ID === rsvpId && !idsOf(now).some(ID => !guestIds.length || guestIds.includes(ID));
    const { done } = await sendChange(dispatch, {
      ...ofEvents,
      name: 'RemoveRsvpGuest',
      findOut: () => dispatch(isNow(owner, isGone)),
      mono: {
        mutation: gqlRemoveRsvpGuest,
        variables: { IDEvent: owner.event, IDEventRsvp: rsvpId, IDEventRsvpGuests: guestIds },
        read: (data: { removeEventRsvpGuestsByEventRsvp?: boolean }) => data.removeEventRsvpGuestsByEventRsvp,
      },
      async ms() {
        // The guests to remove are named in the path, as the delete call gets no body.
        const path = EVENT.REMOVE_EVENT_RSVP_GUESTS(owner.event, rsvpId, guestIds);
        return (await classOpsService().delete<Success>(path)).data.success;
      },
    });
    return !!done;
  };
