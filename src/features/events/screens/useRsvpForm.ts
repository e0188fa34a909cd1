import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { AppConstants } from '../../../core/constants/app';
import { showErrorMessage, showLoader } from '../../../core/errors';
import { useHoldBack } from '../../../frame/useHoldBack';
import { t } from '../../../i18n/t';
import { useOnce } from '../../../kit/base/useOnce';
import { useAppDispatch } from '../../../state/store';
import { saveReply } from '../actions/saveReply';
import {
  draftOf,
  isComplete,
  withAnswer,
  withGuestField,
  withLoadedGuests,
  withNewGuest,
  withoutGuest,
  withoutGuests,
  type ReplyDraft,
} from '../replyDraft';
import type { ChildAtEvent, EventRecord, Invitation } from '../types';
import { statusOf, type EventRoute } from './EventGrid';

export interface RsvpFormProps {
  owner: ChildAtEvent;
  event: EventRecord;
  invitation: Invitation;
  openedFrom?: EventRoute;
}

export function useRsvpForm({ owner, event, invitation: { rsvp, relations }, openedFrom }: RsvpFormProps) {
  const navigation = useNavigation<any>();
  const dispatch = useAppDispatch();
  const status = rsvp?.status ?? statusOf(event);
  const isAsked = status === AppConstants.YET_TO_RSVP;
  /** There while the parent edits. What is loaded meanwhile leaves it alone. */
  const [edited, setEdited] = useState<ReplyDraft>();
  const draft = edited ?? draftOf(rsvp, status);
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
      : to.guests.length >= limit && t('common.guestLimitExceeds');
    if (problem) dispatch(showErrorMessage(true, problem));
    else setEdited(withNewGuest(to));
  };

  return {
    status,
    relations,
    draft,
    isEditing: !!edited || isAsked,
    mayAddGuest: draft.guests.length < limit,
    canSave: draft.isChanged,
    isReady: !isSaving && isComplete(draft, relations),
    save,
    edit: () => setEdited(draft),
    answer: (answer: 'yes' | 'no') => setEdited(withAnswer(draft, answer)),
    bringGuests() {
      if (draft.isAccompanied && draft.guests.length) return;
      const restored = withLoadedGuests(draft, rsvp);
      if (restored.guests.length) setEdited(restored);
      else addGuest(draft);
    },
    bringNobody: () => setEdited(withoutGuests(draft)),
    addGuest: () => addGuest(draft),
    removeGuest: (key: number) => setEdited(withoutGuest(draft, key)),
    changeGuest: (key: number, change: Parameters<typeof withGuestField>[2]) =>
      setEdited(withGuestField(draft, key, change)),
  };
}
