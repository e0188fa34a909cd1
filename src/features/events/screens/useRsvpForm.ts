/*
 * Runs the reply form: it derives the answer and the guests from a draft, and sends that draft on
 * save. The draft belongs to the caller. Until the parent edits, it is rebuilt from the loaded
 * reply at every render; each edit passes a new draft to setEdited, which comes back as edited.
 * After a successful save the draft is dropped, and the form shows the stored reply again.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { AppConstants } from '../../../core/constants/app';
import { showErrorMessage, showLoader } from '../../../core/errors';
import { useHoldBack } from '../../../frame/useHoldBack';
import { t } from '../../../i18n/t';
import { useOnce } from '../../../kit/base/useOnce';
import { useAppDispatch } from '../../../state/store';
import { showRsvpErrorMessage } from '../actions/rsvp';
import { saveReply } from '../actions/saveReply';
import {
  answerOf,
  draftOf,
  guestsOf,
  isComplete,
  mostGuests,
  replyStatus,
  withAnswer,
  withGuestField,
  withLoadedGuests,
  withNewGuest,
  withoutGuest,
  withoutGuests,
  type GuestCard,
  type ReplyDraft,
} from '../replyDraft';
import type { ChildAtEvent, EventRecord, Invitation } from '../types';
import type { EventRoute } from '../screens';

export interface RsvpFormProps {
  owner: ChildAtEvent;
  event: EventRecord;
  invitation: Invitation;
  openedFrom?: EventRoute;
  /** There while the parent edits. What is loaded meanwhile leaves it alone. */
  edited?: ReplyDraft;
  setEdited: (draft?: ReplyDraft) => void;
}

export function useRsvpForm({ owner, event, invitation, openedFrom, edited, setEdited }: RsvpFormProps) {
  const { rsvp, relations } = invitation;
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const status = replyStatus({ event, rsvp });
  const isAsked = status === AppConstants.YET_TO_RSVP;
  const draft = edited ?? draftOf(rsvp);
  const guests = guestsOf(draft, rsvp);
  const answer = answerOf(status, draft);

  // A link can bring another child, or another event, while the reply is under way.
  const isShown = useRef(false);
  // Tells the save, which may end after the form has gone, whether it is still there. The cleanup
  // resets the flag, so a late No doesn't navigate away from what replaced the form.
  useEffect(() => {
    isShown.current = true;
    return () => void (isShown.current = false);
  }, []);

  const [save, isSaving] = useOnce(async () => {
    dispatch(showLoader(true));
    try {
      // A failed save returns here, yet the finally block still hides the loader. The draft stays
      // in place, so the parent's entries aren't lost.
      if (!(await dispatch(saveReply(owner, draft, { event, rsvp })))) return;
    } finally {
      dispatch(showLoader(false));
    }
    setEdited(undefined);
    dispatch(showErrorMessage(true, t('event.replySaved')));
    if (answer === 'no' && openedFrom && isShown.current && navigation.isFocused())
      navigation.navigate(openedFrom);
  });
  useHoldBack(isSaving);

  // Counts the guests of the current draft and not those of the argument, so callers have to pass
  // that same draft. If mostGuests gives 2, a third guest is refused with a message and the draft
  // is left alone. A reply without an ID is refused first.
  const addGuest = (to: ReplyDraft) => {
    const problem = !rsvp?.ID
      ? t('common.missingRsvpData')
      : guests.length >= mostGuests(event) && t('common.guestLimitExceeds');
    if (problem) dispatch(showRsvpErrorMessage(problem));
    else setEdited(withNewGuest(to));
  };

  return {
    status,
    relations,
    answer,
    guests,
    isAccompanied: draft.isAccompanied || guests.length > 0,
    isEditing: !!edited || isAsked,
    mayAddGuest: guests.length < (event.guestCountLimit ?? 0),
    canSave: draft.isChanged,
    isReady: !isSaving && isComplete(draft, relations, rsvp, status),
    save,
    // Makes the draft shown so far the edited one. Its mere presence switches isEditing on, even
    // before anything has changed.
    edit: () => setEdited(draft),
    choose: (chosen: 'yes' | 'no') => setEdited(withAnswer(draft, chosen)),
    // With guests present there is nothing to do. Otherwise the guests of the loaded reply are
    // brought back if it has any, and just when it has none does an empty guest card get added.
    bringGuests() {
      if (guests.length) return;
      const restored = withLoadedGuests(draft, rsvp);
      if (guestsOf(restored, rsvp).length) setEdited(restored);
      else addGuest(draft);
    },
    bringNobody: () => setEdited(withoutGuests(draft, rsvp)),
    addGuest: () => addGuest(draft),
    removeGuest: (guest: GuestCard) => setEdited(withoutGuest(draft, guest)),
    changeGuest: (key: number, change: Parameters<typeof withGuestField>[2]) =>
      setEdited(withGuestField(draft, key, change)),
  };
}
