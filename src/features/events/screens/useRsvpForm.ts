import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { AppConstants } from '../../../core/constants/app';
import { showLoader } from '../../../core/errors';
import { useHoldBack } from '../../../frame/useHoldBack';
import { t } from '../../../i18n/t';
import { useOnce } from '../../../kit/base/useOnce';
import { useAppDispatch } from '../../../state/store';
import { showRsvpErrorMessage } from '../actions/rsvp';
import { saveReply } from '../actions/saveReply';
import {
  draftOf,
  guestsOf,
  isComplete,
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
import { statusOf } from './statusOf';

export interface RsvpFormProps {
  owner: ChildAtEvent;
  event: EventRecord;
  invitation: Invitation;
  openedFrom?: EventRoute;
}

export function useRsvpForm({ owner, event, invitation: { rsvp, relations }, openedFrom }: RsvpFormProps) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const status = rsvp?.status ?? statusOf(event);
  const isAsked = status === AppConstants.YET_TO_RSVP;
  /** There while the parent edits. What is loaded meanwhile leaves it alone. */
  const [edited, setEdited] = useState<ReplyDraft>();
  const draft = edited ?? draftOf(rsvp, status);
  const guests = guestsOf(draft, rsvp);
  const limit = event.guestCountLimit ?? 0;

  // A link can bring another child, or another event, while the reply is under way.
  const isShown = useRef(false);
  useEffect(() => {
    isShown.current = true;
    return () => void (isShown.current = false);
  }, []);

  const [save, isSaving] = useOnce(async () => {
    dispatch(showLoader(true));
    try {
      if (!(await dispatch(saveReply(owner, draft, rsvp)))) return;
    } finally {
      dispatch(showLoader(false));
    }
    setEdited(undefined);
    if (draft.answer === 'no' && openedFrom && isShown.current && navigation.isFocused())
      navigation.navigate(openedFrom);
  });
  useHoldBack(isSaving);

  const addGuest = (to: ReplyDraft) => {
    const problem = !rsvp?.ID
      ? t('common.missingRsvpData')
      : guests.length >= limit && t('common.guestLimitExceeds');
    if (problem) dispatch(showRsvpErrorMessage(problem));
    else setEdited(withNewGuest(to));
  };

  return {
    status,
    relations,
    draft,
    guests,
    isAccompanied: draft.isAccompanied || guests.length > 0,
    isEditing: !!edited || isAsked,
    mayAddGuest: guests.length < limit,
    canSave: draft.isChanged,
    isReady: !isSaving && isComplete(draft, relations, rsvp),
    save,
    edit: () => setEdited(draft),
    answer: (answer: 'yes' | 'no') => setEdited(withAnswer(draft, answer)),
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
