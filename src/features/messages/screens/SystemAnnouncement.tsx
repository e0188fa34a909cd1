import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { DATE_FORMAT_IS } from '../../../core/constants/app';
import { now } from '../../../core/dates';
import { AS_KEYS, getItem, setItem } from '../../../core/storage';
import { t } from '../../../i18n/t';
import { SystemAnnouncementAlert } from '../../../kit/notices/SystemAnnouncementAlert';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { getCurrentSystemAnnouncement } from '../actions/announcement';
import { isDismissed, type Dismissal } from '../dismissal';

/** Stands over every screen until it is dismissed, and again on the next day. */
export default function SystemAnnouncement() {
  const dispatch = useAppDispatch();
  const announcement = useAppSelector(state => state.fetchCurrentAnnouncement.data);
  const [shown, setShown] = useState<number>();
  const checks = useRef(0);
  const ID = announcement?.ID;

  const check = useEffectEvent(async () => {
    const turn = ++checks.current;
    if (!ID) return;
    const record = await getItem<Dismissal | false | null>(AS_KEYS.SYSTEM_ANNOUNCEMENT_DATA);
    // Dismissed meanwhile.
    if (turn !== checks.current) return;
    setShown(isDismissed(record, ID, now().format(DATE_FORMAT_IS)) ? undefined : ID);
  });
  useEffect(() => void check(), [announcement]);

  // Whoever signs in or out empties the store, and the announcement is for everybody.
  const isForgotten = announcement === undefined;
  const wasForgotten = useRef(isForgotten);
  useEffect(() => {
    if (isForgotten && !wasForgotten.current) void dispatch(getCurrentSystemAnnouncement());
    wasForgotten.current = isForgotten;
  }, [dispatch, isForgotten]);

  useEffect(() => {
    const fetchAnnouncement = () => void dispatch(getCurrentSystemAnnouncement());
    fetchAnnouncement();
    let last = AppState.currentState;
    const subscription = AppState.addEventListener('change', next => {
      if (next === 'active' && /inactive|background|unknown/.test(last)) fetchAnnouncement();
      last = next;
    });
    return () => subscription.remove();
  }, [dispatch]);

  function handleDismiss() {
    checks.current++;
    setShown(undefined);
    const dismissedDate = now().format(DATE_FORMAT_IS);
    void setItem(AS_KEYS.SYSTEM_ANNOUNCEMENT_DATA, { lastDismissedID: ID, dismissedDate, dismissed: true });
  }

  if (!ID || shown !== ID) return null;
  return (
    <SystemAnnouncementAlert isVisible announcementData={announcement} handleDismiss={handleDismiss} t={t} />
  );
}
