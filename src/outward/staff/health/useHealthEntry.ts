import { useState } from 'react';
import type { Translate } from '../../../i18n/t';
import { futureTimeMessage } from '../attendance/checkTimes';
import { newEntry, preFill, type HealthEditRecord, type HealthEntry } from './healthForm';

/**
 * The entry of a health form. It outlasts the sheet's hiding; whatever an edited check has is there again each time.
 * Another child or another check needs a new form (`key`), so that nothing of the one before is left in it.
 */
export function useHealthEntry(visible: boolean, t: Translate, editRecord?: HealthEditRecord | null) {
  const [entry, setEntry] = useState<HealthEntry>(() => preFill(newEntry(), editRecord));
  const [futureTime, setFutureTime] = useState('');
  const [wasVisible, setWasVisible] = useState(visible);
  if (wasVisible !== visible) {
    setWasVisible(visible);
    setEntry(preFill(entry, editRecord));
  }
  return {
    entry,
    setEntry,
    /** Says that the picked time is still to come. One that nobody picked is taken as it stands. */
    futureTime,
    pickTime(time: string) {
      setFutureTime(futureTimeMessage(t, time));
      setEntry({ ...entry, time });
    },
  };
}
