import { useRef, useState } from 'react';
import { within } from '../../../core/async';
import { AppConstants } from '../../../core/constants/app';
import { showCustomAlert } from '../../../core/errors';
import { registered } from '../../../core/registry';
import { readId } from '../../../core/text';
import { t } from '../../../i18n/t';
import { useAppDispatch } from '../../../state/store';
import {
  addChildCheckInCheckOut,
  addChildCheckInCheckOutByGuardian,
  showCheckinOutErrorMessage,
  showNoAnswer,
} from '../actions/checkInOut';
import { findAllChildrenByParent } from '../actions/children';
import { type ChildByParent, hasVerifiedCheckIn } from '../childByParent';
import type { DropOffOption } from '../dropOff';
import {
  type Details,
  followPress,
  isOfToday,
  linkRefusal,
  namesOf,
  newVisit,
  recordOf,
  sortChosen,
  successOf,
  today,
  type Visit,
  type Way,
} from '../visit';
import { useChildrenToday } from '../useChildrenToday';
import { useEndOfVisit } from '../useEndOfVisit';
import { useScanner } from './useScanner';

const REOPEN_AFTER = 700;
/** At the door, what the scan has found will do. */
const PATIENCE = 5000;

const draftKey = (childId: number) => `${today()} ${childId}`;

export interface MissingRecord {
  childId: number;
  selectedOption: DropOffOption;
  /** "hh:mm A", of today. */
  checkInTime: string;
  remarks: string;
}

/** A missing record as far as it is filled in. */
export type RecordDraft = Omit<MissingRecord, 'selectedOption'> & { selectedOption?: DropOffOption };

const closed = {
  showChild: false,
  missingChildIds: [] as number[],
  showMissingUpdateModal: false,
};
const start = { ...closed, visit: undefined as Visit | undefined, toastMessage: '' };
type State = typeof start;

export interface MissingRecordLink {
  childID: string;
  centreID: string;
  CIDate: string;
}

/** The way of a check-in or check-out, from the button or the link to the success screen. */
export function useCheckInOutFlow() {
  const dispatch = useAppDispatch();
  const [state, setState] = useState(start);
  // The steps wait for the backend, and go on with what is true by then.
  const current = useRef(state);
  const update = (changes: Partial<State>) =>
    setState((current.current = { ...current.current, ...changes }));
  const childrenSeen = useChildrenToday();
  const [running, setRunning] = useState(0);
  const whileBusy = <R>(work: Promise<R>) => {
    setRunning(count => count + 1);
    return work.finally(() => setRunning(count => count - 1));
  };
  /** What the parent has pressed for and hasn't been done yet. */
  const acting = useRef(0);
  const sending = useRef<Promise<unknown>>(undefined);
  /** What is filled in stays for the day, until it was sent or the parent gives it up. */
  const drafts = useRef(new Map<string, RecordDraft>());
  /** What the last link has asked for. */
  const linked = useRef<{ visit: Visit; isRecent: () => boolean }>(undefined);

  const alert = (title: string, desc: string) => dispatch(showCustomAlert(true, { title, desc }));
  const askToLeave = (primaryButtonCallback: () => void) =>
    dispatch(
      showCustomAlert(true, {
        title: t('transferAndWithdraw.leavePage'),
        desc: t('transferAndWithdraw.backConfirmationMsg'),
        primaryButtonText: t('common.proceed'),
        primaryButtonCallback,
        cancelButtonText: t('common.cancel'),
      }),
    );

  /** Nothing when nobody answered. */
  const updateV2ChildStates = async (isQuiet = false): Promise<ChildByParent[] | undefined> => {
    const result = await dispatch(findAllChildrenByParent({ isQuiet }));
    return result && (result.data?.findAllChildrenByParent?.data ?? []);
  };

  const { closeScanner, ...scanner } = useScanner({
    askForChildren: updateV2ChildStates,
    onOpen: () => update(closed),
    onFound(way, centreID, children) {
      const visit = newVisit({ way, source: 'qr_code', centreID, children });
      update({ visit, showChild: children.length > 1 });
      if (children.length > 1) return;
      const [child] = children;
      visit.children = [childrenSeen?.find(({ ID }) => ID === child.ID) ?? child];
      run(visit, () => decide(visit, [child.ID], children));
    },
  });

  /** Does what was pressed for. A link that comes meanwhile waits for it. */
  function run(visit: Visit, work: () => Promise<unknown>) {
    acting.current++;
    sending.current = whileBusy(work()).finally(() => {
      acting.current--;
      if (!isOfToday(visit)) endVisit();
    });
  }

  /** The children as they are by now; nothing, and the parent is told, when that took too long to go on. */
  async function latestOf(visit: Visit, ids: number[]): Promise<ChildByParent[] | undefined> {
    const isInTime = followPress();
    const latest = (await within(PATIENCE, updateV2ChildStates(true))) ?? visit.children;
    if (isInTime()) return latest;
    if (isOfToday(visit)) dispatch(showNoAnswer(visit.way, ids, visit.children));
    return undefined;
  }

  /** Records the children who are ready, and asks first for what is missing of the others. */
  async function decide(visit: Visit, ids: number[], latest: ChildByParent[]) {
    const { ready, waiting, done } = sortChosen(visit, ids, latest);
    visit.children = latest;
    if (![...ready, ...waiting, ...done].length)
      return dispatch(showCheckinOutErrorMessage(t('common.childNotBelongingToCenter')));
    showDone(visit, done);
    update({ missingChildIds: waiting, showMissingUpdateModal: waiting.length > 0 });
    if (ready.length) await record(visit, visit.way, ready);
  }

  /** Others have brought or fetched these children since the scan. */
  function showDone(visit: Visit, ids: number[]) {
    if (!ids.length) return;
    const title = visit.way === 'check_in' ? 'common.alreadyCheckedIn' : 'common.alreadyCheckedOut';
    alert(t(title), namesOf(visit, ids));
  }

  function doneCheckInOutAction(ids: number[]) {
    const { showChild, visit } = current.current;
    if (!showChild || !visit) return;
    update({ showChild: false });
    if (!isOfToday(visit)) return;
    run(visit, async () => {
      const latest = await latestOf(visit, ids);
      if (latest) await decide(visit, ids, latest);
    });
  }

  const send = (visit: Visit, way: Way, ids: number[], details: Details) => {
    const { person } = details;
    const request = recordOf(visit, way, ids, details);
    if (person?.isGuardian) {
      return dispatch(
        addChildCheckInCheckOutByGuardian({ dto: { ...request, guardianID: person.id } }, visit.children),
      );
    }
    return dispatch((_, getState) => {
      const me = getState().userDetails.data?.me;
      return dispatch(
        addChildCheckInCheckOut({ ...request, droppedBy: person?.id ?? me?.parent?.ID }, visit.children),
      );
    });
  };

  async function record(visit: Visit, way: Way, ids: number[], details: Details = {}) {
    visit.sending++;
    const isRecorded = await send(visit, way, ids, details);
    visit.sending--;
    void whileBusy(updateV2ChildStates(true));
    if (isRecorded) visit.recorded[way].push(...ids);
    if (isRecorded && details.person?.isGuardian)
      showToast(t(way === 'check_in' ? 'common.successfulCheckInText' : 'common.successfulCheckOutText'));
    else showRecorded(visit, way);
    return isRecorded;
  }

  /** Tells who came or left once no child waits any more, also when the last one's record was refused or dismissed. */
  function showRecorded(visit: Visit, way: Way) {
    const success = successOf(visit, way, current.current.missingChildIds);
    if (success) registered.navigate('CheckInCheckOutSuccess', { showTabBar: false, ...success });
  }

  function showToast(toastMessage: string) {
    update({ toastMessage });
    setTimeout(() => update({ toastMessage: '' }), AppConstants.TOAST_DELAY_TIME);
  }

  /** Saved or dismissed, the child waits no longer; the next one has its turn when this window has gone. */
  function handleMissingRecordModalClose(childId: number) {
    const missingChildIds = current.current.missingChildIds.filter(id => id !== childId);
    update({ missingChildIds, showMissingUpdateModal: false });
    setTimeout(() => {
      if (current.current.missingChildIds.length) update({ showMissingUpdateModal: true });
    }, REOPEN_AFTER);
  }

  function dismissMissingRecord(childId: number) {
    handleMissingRecordModalClose(childId);
    drafts.current.delete(draftKey(childId));
    const { visit } = current.current;
    if (visit) showRecorded(visit, visit.way);
  }

  function updateMissingRecords({ childId, selectedOption, checkInTime, remarks }: MissingRecord) {
    const { visit, missingChildIds } = current.current;
    if (!visit || !missingChildIds.includes(childId)) return;
    if (!isOfToday(visit)) return endVisit();
    handleMissingRecordModalClose(childId);
    run(visit, async () => {
      const latest = await latestOf(visit, [childId]);
      if (!latest) return;
      const { ready, done } = sortChosen(visit, [childId], latest);
      visit.children = latest;
      if (done.length) {
        drafts.current.delete(draftKey(childId));
        showDone(visit, done);
        return showRecorded(visit, visit.way);
      }
      const isByScan = visit.source === 'qr_code';
      // The staff may have added the check-in meanwhile.
      const isThere = isByScan && ready.length > 0;
      const details = { person: selectedOption, time: checkInTime, remarks };
      if (isThere || (await record(visit, 'check_in', [childId], details)))
        drafts.current.delete(draftKey(childId));
      if (isByScan && isOfToday(visit)) await record(visit, 'check_out', [childId]);
    });
  }

  /** A notification's link to a check-in that is missing today. */
  async function onMissingRecordUpdate(link: MissingRecordLink) {
    const refusal = linkRefusal(link.CIDate);
    if (refusal) return alert('', t(refusal));
    // The check-in that is on its way may be the very one that the link misses.
    await sending.current;
    const id = readId(link.childID);
    const centre = readId(link.centreID);
    const child = (await updateV2ChildStates())?.find(({ ID }) => ID === id);
    if (!child || !centre) return;
    if (hasVerifiedCheckIn(child)) return alert('', t('common.missingCheckInErrorMessageSameDay'));
    const { missingChildIds } = current.current;
    // The parent is about to add it, for the check-out that she has scanned for.
    const isOpen = missingChildIds.includes(child.ID);
    const draft = !isOpen && missingChildIds.length && draftKey(missingChildIds.at(-1)!);
    if (draft && drafts.current.has(draft)) {
      return askToLeave(() => {
        drafts.current.delete(draft);
        void onMissingRecordUpdate(link);
      });
    }
    const visit = newVisit({ way: 'check_in', source: 'manual', centreID: centre, children: [child] });
    linked.current = { visit, isRecent: followPress() };
    if (!isOpen) openLinked(visit);
  }

  function openLinked(visit: Visit) {
    closeScanner();
    update({ ...closed, visit, missingChildIds: [visit.children[0].ID], showMissingUpdateModal: true });
  }

  /** Closes what a scan or a link has opened, unless something is being sent. */
  function endVisit() {
    if (acting.current) return;
    // A tapped notice may be heard before the return that it brings about.
    const link = linked.current;
    if (link?.isRecent() && isOfToday(link.visit)) return openLinked(link.visit);
    closeScanner();
    update({ ...closed, visit: undefined });
  }
  useEndOfVisit(endVisit);

  return {
    ...state,
    ...scanner,
    /** Something is being recorded, or still to be asked for. */
    isApiRequested: running > 0,
    closePicker: () => update({ showChild: false }),
    doneCheckInOutAction,
    updateV2ChildStates,
    draftOf: (childId: number) => drafts.current.get(draftKey(childId)),
    keepDraft: (draft: RecordDraft) => void drafts.current.set(draftKey(draft.childId), draft),
    updateMissingRecords,
    dismissMissingRecord,
    onMissingRecordUpdate,
  };
}
