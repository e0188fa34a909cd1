/*
 * Fetches the current system announcement on mount, on each return to the app and after the store
 * was emptied, and shows it unless storage says it was dismissed today. `check` compares the
 * stored dismissal with the announcement and sets `shown`; the alert is visible only while `shown`
 * equals the current ID. The counter `checks` lets a newer check or a dismissal overrule one still
 * waiting for storage.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useToday } from '../../../core/clock';
import { AS_KEYS, getItem, setItem } from '../../../core/storage';
import { t } from '../../../i18n/t';
import { SystemAnnouncementAlert } from '../../../kit/notices/SystemAnnouncementAlert';
import { onReturn } from '../../../platform/returns';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { getCurrentSystemAnnouncement } from '../actions/announcement';
import { isDismissed, type Dismissal } from '../dismissal';

/** Stands over every screen until it is dismissed, and again on the next day. */
export default function SystemAnnouncement() {
  const dispatch = useAppDispatch();
  const announcement = useAppSelector(state => state.fetchCurrentAnnouncement.data);
  const [shown, setShown] = useState<number>();
  const today = useToday();
  const checks = useRef(0);
  const ID = announcement?.ID;

  const check = useEffectEvent(async () => {
    // Counted before the test for an ID, so even an announcement that has gone cancels a check
    // under way.
    const turn = ++checks.current;
    if (!ID) return;
    const record = await getItem<Dismissal | false | null>(AS_KEYS.SYSTEM_ANNOUNCEMENT_DATA);
    // Dismissed meanwhile.
    if (turn !== checks.current) return;
    // With 7 dismissed today, 7 stays hidden; tomorrow `today` changes, the dates differ and 7
    // shows again.
    setShown(isDismissed(record, ID, today) ? undefined : ID);
  });
  useEffect(() => void check(), [announcement, today]);

  // Whoever signs in or out empties the store, and the announcement is for everybody.
  const isForgotten = announcement === undefined;
  // Starts with the value of the first render, so an empty store at mount doesn't cause a second
  // fetch beside the one below. An answer without an announcement is stored as `{}`, not
  // undefined, and so isn't asked for again.
  const wasForgotten = useRef(isForgotten);
  useEffect(() => {
    if (isForgotten && !wasForgotten.current) void dispatch(getCurrentSystemAnnouncement());
    wasForgotten.current = isForgotten;
  }, [dispatch, isForgotten]);

  useEffect(() => {
    const fetchAnnouncement = () => void dispatch(getCurrentSystemAnnouncement());
    fetchAnnouncement();
    return onReturn(fetchAnnouncement);
  }, [dispatch]);

  function handleDismiss() {
    // Without this, a check still reading the old record could bring the alert back.
    checks.current++;
    setShown(undefined);
    const dismissal = { lastDismissedID: ID, dismissedDate: today, dismissed: true };
    void setItem(AS_KEYS.SYSTEM_ANNOUNCEMENT_DATA, dismissal);
  }

  // In place before it shows: so it fades in.
  return (
    <SystemAnnouncementAlert
      isVisible={!!ID && shown === ID}
      announcementData={announcement}
      handleDismiss={handleDismiss}
      t={t}
    />
  );
}
