import { askEitherForm } from '../../../core/ask';
import { getSchoolIdByConfig } from '../../../core/config';
import { AppConstants } from '../../../core/constants/app';
import { showErrorMessage } from '../../../core/errors';
import { CHILD_SERVICE_ENDPOINT, childReqBase } from '../../../core/service';
import { getSchoolId } from '../../../core/storage';
import type { Thunk } from '../../../core/types';
import { t } from '../../../i18n/t';
import { startRequest } from '../../../state/requests';
import {
  gqlAddChildIntoRsvpList,
  gqlGetEventRsvpChildList,
  gqlRemoveChildFromRsvpList,
  gqlRemoveRsvpGuest,
} from '../documents';
import { classOpsService, MS_PHASE_2D_CLASS_OPERATIONS_ENDPOINTS, ofEvents } from '../endpoints';
import { transformRsvp, type ServiceRsvp } from '../serviceReplies';
import { invitationLoaded } from '../slices';
import type { ChildAtEvent, EventRsvp, Invitation, NewGuest } from '../types';
import { askConfigCategory } from './findAllConfigCategory';
import { askAllPages } from './serviceLists';

const { EVENT } = MS_PHASE_2D_CLASS_OPERATIONS_ENDPOINTS;
const { ATTENDING, NOT_ATTENDING, EVENT_GUEST_RELATION } = AppConstants;

export const showRsvpErrorMessage =
  (text: string): Thunk<void> =>
  dispatch =>
    void dispatch(showErrorMessage(true, text));

/** The replies of a child to one event: one, or none for a child who isn't invited. */
export const getEventRsvpChildList =
  ({ event, child }: ChildAtEvent): Thunk<Promise<EventRsvp[] | undefined>> =>
  async dispatch => {
    const rsvps = await askEitherForm<EventRsvp[]>(dispatch, {
      ...ofEvents,
      name: 'GetEventRsvpChildList',
      mono: {
        query: gqlGetEventRsvpChildList,
        variables: { IDEvent: event, filter: { fkChild: child } },
        read: data => data.getEventRsvpChildList?.data,
      },
      async ms() {
        const client = classOpsService();
        const all = await askAllPages<ServiceRsvp>(client, page => EVENT.GET_EVENT_RSVPS(event, page));
        const own = all.filter(({ event_rsvp }) => event_rsvp?.fk_child === child);
        const { GET_CHILD_BY_CHILD_ID_LIST } = CHILD_SERVICE_ENDPOINT;
        const { data } = await childReqBase().post(GET_CHILD_BY_CHILD_ID_LIST, { childIds: [child] });
        return own.map(rsvp => transformRsvp(rsvp, data?.data));
      },
    });
    return rsvps ?? undefined;
  };

/** All that a reply to the invitation needs; nothing when a part of it couldn't be had. */
export const loadInvitation =
  (owner: ChildAtEvent): Thunk<Promise<Invitation | undefined>> =>
  async dispatch => {
    const request = startRequest('eventInvitation', { ...owner });
    const fkSchool = (await getSchoolId()) || getSchoolIdByConfig();
    const [relations, rsvps] = await Promise.all([
      dispatch(askConfigCategory(EVENT_GUEST_RELATION, { fkSchool })),
      dispatch(getEventRsvpChildList(owner)),
    ]);
    if (!relations || !rsvps) return undefined;
    const value = { relations, rsvp: rsvps[0] };
    dispatch(invitationLoaded({ value, request }));
    return value;
  };

/** What a lost reply would have said, by what the child's answer has become. */
const isNow = (owner: ChildAtEvent, isDone: (rsvp: EventRsvp) => boolean): Thunk<Promise<true | undefined>> =>
  async function findOut(dispatch) {
    const [rsvp] = (await dispatch(getEventRsvpChildList(owner))) ?? [];
    return rsvp && isDone(rsvp) ? true : undefined;
  };

const guestsOf = (rsvp?: EventRsvp) => rsvp?.eventRsvpGuests?.data ?? [];

/** Puts the child on the event's list, with more guests. These are answered alike: true, false, or nothing after a failure. */
export const addChildToRsvpList =
  (owner: ChildAtEvent, guests: NewGuest[], before?: EventRsvp): Thunk<Promise<boolean | undefined>> =>
  dispatch => {
    const known = guestsOf(before).map(({ ID }) => ID);
    return askEitherForm<boolean>(dispatch, {
      ...ofEvents,
      name: 'AddChildToRsvpList',
      findOut: () =>
        dispatch(
          isNow(owner, now => {
            const added = guestsOf(now).filter(({ ID }) => !known.includes(ID));
            return (
              now.status === ATTENDING &&
              guests.every(guest => added.some(({ mobilePhone }) => mobilePhone === guest.mobilePhone))
            );
          }),
        ),
      mono: {
        mutation: gqlAddChildIntoRsvpList,
        variables: { IDEvent: owner.event, IDChild: owner.child, eventGuestCreate: guests },
        read: data => data.addChildIntoRsvpList === true,
      },
      async ms() {
        const { data } = await classOpsService().post(EVENT.ADD_EVENT_RSVP(owner.event), {
          child_id: owner.child,
          guests: guests.map(({ fkEventRsvp, fkRelation, mobilePhone, name }) => ({
            fk_event_rsvp: fkEventRsvp,
            fk_relation: fkRelation,
            mobile_phone: mobilePhone,
            name,
          })),
        });
        return data?.success === true;
      },
    });
  };

export const removeChildFromRsvpList =
  (owner: ChildAtEvent, rsvpId?: number): Thunk<Promise<boolean | undefined>> =>
  dispatch =>
    askEitherForm<boolean | undefined>(dispatch, {
      ...ofEvents,
      name: 'RemoveChildFromRsvpList',
      findOut: () => dispatch(isNow(owner, ({ status }) => status === NOT_ATTENDING)),
      mono: {
        mutation: gqlRemoveChildFromRsvpList,
        variables: { IDEvent: owner.event, IDChild: owner.child },
        read: data => data.removeChildFromRsvpList === true,
      },
      async ms() {
        if (!rsvpId) {
          dispatch(showErrorMessage(true, t('common.missingRsvpData')));
          return undefined;
        }
        const path = EVENT.REMOVE_CHILD_FROM_RSVP_LIST(owner.event, rsvpId);
        const { data } = await classOpsService().delete(path);
        return data?.success === true;
      },
    });

/** Takes guests off the reply; an empty list means all of them. */
export const removeRsvpGuest =
  (owner: ChildAtEvent, rsvpId: number, guestIds: number[]): Thunk<Promise<boolean | undefined>> =>
  dispatch =>
    askEitherForm<boolean>(dispatch, {
      ...ofEvents,
      name: 'RemoveRsvpGuest',
      findOut: () =>
        dispatch(
          isNow(owner, now =>
            guestIds.length
              ? !guestsOf(now).some(({ ID }) => guestIds.includes(ID))
              : guestsOf(now).length === 0,
          ),
        ),
      mono: {
        mutation: gqlRemoveRsvpGuest,
        variables: { IDEvent: owner.event, IDEventRsvp: rsvpId, IDEventRsvpGuests: guestIds },
        read: data => data.removeEventRsvpGuestsByEventRsvp === true,
      },
      async ms() {
        const path = EVENT.REMOVE_EVENT_RSVP_GUESTS(owner.event, rsvpId, guestIds);
        const { data } = await classOpsService().delete(path);
        return data?.success === true;
      },
    });
