/*
 * Collects the missing check-in and check-out times typed into a sheet and stores them, for a
 * child or for a staff member. The two update methods keep the entries in state, and submit sends
 * one call for each entry that is ready. Staff replies then go through a verifying step that runs
 * on its own, while the sheet closes through the callbacks handed to useSaveAndClose.
 */
import { useState } from 'react';
import { KitConstants } from '../../../core/constants/kit';
import { DATE_TIME_FORMAT } from '../../constants';
import { formatDate, now, readDate } from '../../../core/dates';
import { withEntry, type MissingEntry, type Side } from './missingTimes';
import type { MissingCheckinCheckoutProps, StaffEntryReply } from './MissingCheckinCheckout';
import { useSaveAndClose } from '../parts/useSave';

const { YYYY_MM_DD_HH_mm_ss } = DATE_TIME_FORMAT;
const { PENDING, VERIFIED } = KitConstants;

type Reply = { data?: unknown } | null | undefined | void;

/** Starts them all at once and waits for all: the replies of what was stored, and whether a call failed. */
async function storeAll<R extends Reply>(calls: (() => R | Promise<R>)[]) {
  // The async wrapper turns a call that throws at once into a rejection, so the remaining calls
  // still start.
  const results = await Promise.allSettled(calls.map(async call => call()));
  // A reply without data is neither stored nor failed. Of three calls, one with data, one
  // answering null and one rejecting, stored holds one reply and hasFailed is true.
  const stored = results.flatMap(result =>
    result.status === 'fulfilled' && result.value?.data ? [result.value] : [],
  );
  return { stored, hasFailed: results.some(({ status }) => status === 'rejected') };
}

export function useMissingCheckinCheckout(props: MissingCheckinCheckoutProps) {
  const { updateStaffLeave: isStaff, childData } = props;
  const [checkInOutInfo] = useState(props.multipleCheckInOutData ?? []);
  const [checkInOutArray, setCheckInOutArray] = useState<MissingEntry[]>([]);
  // Staff entries count only once they have a reason: with two times and one reason, a single
  // entry is sent and submit is already open.
  const ready = isStaff ? checkInOutArray.filter(({ reason }) => reason) : checkInOutArray;

  // Entries carry only a time of day, so the day comes from the date prop, or from today without
  // one. For 5 March 2024 and 09:00:00 the joined text is "2024-03-05 09:00:00".
  const timeOf = ({ time }: MissingEntry) =>
    formatDate(
      `${(props.date ? readDate(props.date) : now()).format('YYYY-MM-DD')} ${time}`,
      YYYY_MM_DD_HH_mm_ss,
      YYYY_MM_DD_HH_mm_ss,
    );

  const storeForChild = () =>
    storeAll(
      ready.map(
        entry => () =>
          props.checkInOutUpdate?.({
            time: timeOf(entry),
            fkCentre: childData?.child?.currentLevel?.fkCentre ?? '',
            childID: childData?.child?.ID ?? '',
            attendanceType: entry.type,
          }),
      ),
    );

  const storeForStaff = () =>
    storeAll(
      ready.map(
        entry => () =>
          props.StaffcheckInOutUpdate?.({
            time: timeOf(entry),
            fkCentre: props.fkCentre,
            attendanceType: entry.type,
            reason: entry.reason,
          }),
      ),
    );

  /** What comes back pending is the staff member's own to verify. The list is loaded again once that is done. */
  const verify = async ({ data }: StaffEntryReply) => {
    const { ID, status } = data?.addMissingCheckInOutForStaff ?? {};
    // A reply that isn't pending skips the verifying and goes straight to loading the list.
    if (ID && status === PENDING) {
      const reply = await props.verifyCheckInOutForStaff?.({ id: ID }, VERIFIED);
      if (reply?.data?.verifyCheckInOutForStaff !== VERIFIED) return;
    }
    await props.updateCheckInOutList?.();
  };

  const { submit, isSaving, close } = useSaveAndClose(
    async () => {
      const { stored, hasFailed } = isStaff ? await storeForStaff() : await storeForChild();
      // The sheet doesn't wait for it, and a failure is told by the caller.
      if (isStaff) stored.forEach(reply => void verify(reply as StaffEntryReply).catch(() => {}));
      // One rejected call fails the whole submit, even if others were stored; the staff replies
      // among those are already being verified by then.
      if (hasFailed || !stored.length) throw new Error('Not stored');
    },
    saved => {
      props.closeCheckInOutModal();
      if (saved) props.showRecordUpdatedMessage();
    },
  );

  return {
    checkInOutInfo,
    canSubmit: ready.length > 0 && !isSaving,
    hasEntries: ready.length > 0,
    submit,
    close,

    updateCheckInOutInfo(time: string, type: Side, id: number, reason = '') {
      if (time) setCheckInOutArray(entries => withEntry(entries, { type, time, id, reason }));
    },

    // With noCheckInOut the one reason goes to every entry. Otherwise both type and time must
    // match, so a reason given with an outdated time changes nothing.
    updateReason(reason: string, time: string, type: Side | '', noCheckInOut: boolean) {
      setCheckInOutArray(entries =>
        entries.map(entry =>
          noCheckInOut || (entry.type === type && entry.time === time) ? { ...entry, reason } : entry,
        ),
      );
    },
  };
}
