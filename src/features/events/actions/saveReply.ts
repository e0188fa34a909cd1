import { showErrorMessage } from '../../../core/errors';
import type { Thunk } from '../../../core/types';
import { t } from '../../../i18n/t';
import {
  answerOf,
  newGuests,
  problemOfReply,
  removedGuests,
  replyStatus,
  type ReplyDraft,
  type Seen,
} from '../replyDraft';
import { invitationLoaded } from '../slices';
import type { ChildAtEvent } from '../types';
import { loadEvent } from './events';
import {
  addChildToRsvpList,
  getEventRsvpChildList,
  loadInvitation,
  removeChildFromRsvpList,
  removeRsvpGuest,
} from './rsvp';

/**
 * Sends what the parent has changed, one step after the other, as far as it isn't so already. Resolves to whether all of
 * it is done; what isn't has been said.
 */
const send =
  (owner: ChildAtEvent, draft: ReplyDraft, seen: Seen): Thunk<Promise<boolean>> =>
  async dispatch => {
    // The school and the other parent may have changed the event and the reply since the form was opened.
    const [{ done: event, refused }, replies] = await Promise.all([
      dispatch(loadEvent(owner)),
      dispatch(getEventRsvpChildList(owner)),
    ]);
    if (!replies) return false;
    const now = event && { event, rsvp: replies[0] };
    const problem = now
      ? problemOfReply(draft, seen, now)
      : refused === undefined
        ? 'error.defaultError'
        : 'event.notAvailable';
    if (!now || problem) {
      dispatch(showErrorMessage(true, t(problem!)));
      return false;
    }

    const { rsvp } = now;
    const status = replyStatus(now);
    const answer = answerOf(status);
    if (answerOf(status, draft) === 'no')
      return answer === 'no' || dispatch(removeChildFromRsvpList(owner, rsvp?.ID));
    const removed = removedGuests(draft, rsvp);
    if (rsvp && removed.length && !(await dispatch(removeRsvpGuest(owner, rsvp.ID, removed)))) return false;
    const added = rsvp ? newGuests(draft, rsvp) : [];
    return (answer === 'yes' && !added.length) || dispatch(addChildToRsvpList(owner, added, rsvp));
  };

/**
 * Saves the reply and loads what has become of it, whether all went well or a part only. Resolves to whether the reply
 * was saved.
 */
export const saveReply =
  (owner: ChildAtEvent, draft: ReplyDraft, seen: Seen): Thunk<Promise<boolean>> =>
  async dispatch => {
    const isSaved = await dispatch(send(owner, draft, seen));
    const now = await dispatch(loadInvitation(owner));
    // Better to ask again than to show the former reply.
    if (isSaved && !now) dispatch(invitationLoaded({}));
    return isSaved;
  };
