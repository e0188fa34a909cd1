import type { Thunk } from '../../../core/types';
import { newGuests, removedGuests, type ReplyDraft } from '../replyDraft';
import { invitationLoaded } from '../slices';
import type { ChildAtEvent, EventRsvp } from '../types';
import {
  addChildToRsvpList,
  getEventRsvpChildList,
  loadInvitation,
  removeChildFromRsvpList,
  removeRsvpGuest,
} from './rsvp';

/** Sends what the form holds, one step after the other. Resolves to whether all of it is done; what isn't has been said. */
const send =
  (owner: ChildAtEvent, draft: ReplyDraft, rsvp?: EventRsvp): Thunk<Promise<boolean>> =>
  async dispatch => {
    if (draft.answer === 'no') return dispatch(removeChildFromRsvpList(owner, rsvp?.ID));
    if (rsvp && removedGuests(draft, rsvp).length) {
      const replies = await dispatch(getEventRsvpChildList(owner));
      if (!replies) return false;
      // The other parent may have crossed them out as well, or added more, whom an empty list would take off too.
      const removed = removedGuests(draft, replies[0]);
      if (removed.length && !(await dispatch(removeRsvpGuest(owner, rsvp.ID, removed)))) return false;
    }
    return dispatch(addChildToRsvpList(owner, rsvp ? newGuests(draft, rsvp.ID) : [], rsvp));
  };

/**
 * Saves the reply and loads what has become of it, whether all went well or a part only. Resolves to whether the reply
 * was saved.
 */
export const saveReply =
  (owner: ChildAtEvent, draft: ReplyDraft, rsvp?: EventRsvp): Thunk<Promise<boolean>> =>
  async dispatch => {
    const isSaved = await dispatch(send(owner, draft, rsvp));
    const now = await dispatch(loadInvitation(owner));
    // Better to ask again than to show the former reply.
    if (isSaved && !now) dispatch(invitationLoaded({}));
    return isSaved;
  };
