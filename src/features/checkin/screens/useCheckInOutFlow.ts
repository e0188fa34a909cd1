import { useRef, useState } from 'react';
import { AppConstants, DATE_FORMAT_IS, DATETIME_FORMAT, FEATURE_FLAGS } from '../../../core/constants/app';
import { now, readDate } from '../../../core/dates';
import { showCustomAlert } from '../../../core/errors';
import { registered } from '../../../core/registry';
import { getValueByKey } from '../../../core/schoolConfig';
import { followSession } from '../../../core/session';
import { setFkCentre } from '../../../core/storage';
import { getFullName, readId } from '../../../core/text';
import { t } from '../../../i18n/t';
import { useAppDispatch } from '../../../state/store';
import {
  addChildCheckInCheckOut,
  addChildCheckInCheckOutByGuardian,
  getCheckValidQRCodeExpiration,
  showCheckinOutErrorMessage,
} from '../actions/checkInOut';
import { findAllChildrenByParent } from '../actions/children';
import { readCentreCode } from '../centreCode';
import { type ChildByParent, hasVerifiedCheckIn, lacksCheckIn } from '../childByParent';
import type { DropOffOption } from '../dropOff';

const REOPEN_AFTER = 700;
const TIME_FORMATS = ['hh:mm A', 'h:mm A'];

type Way = 'check_in' | 'check_out';

/** What one scan or one link has begun. It keeps its way and its centre whatever the parent presses meanwhile. */
interface Visit {
  way: Way;
  /** A missing record that a link asks for is typed in; no check-out follows it. */
  source: 'qr_code' | 'manual';
  centreID: number;
  children: ChildByParent[];
  /** The children whose record the backend has taken. */
  recorded: Record<Way, number[]>;
  /** How many of its records are on their way. */
  sending: number;
}

export interface MissingRecord {
  childId: number;
  selectedOption: DropOffOption;
  /** "hh:mm A", of today. */
  checkInTime: string;
  remarks: string;
}

interface Details {
  person?: DropOffOption;
  time?: string;
  remarks?: string;
}

const closed = {
  /** The open scanner; each opening is an object of its own. */
  scan: undefined as { way: Way } | undefined,
  isReading: false,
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
  const [running, setRunning] = useState(0);
  const sending = useRef<Promise<unknown>>(undefined);

  const alert = (title: string, desc: string) => dispatch(showCustomAlert(true, { title, desc }));
  const showInvalidTokenMessage = () => alert(t('common.invalidQR'), t('common.isQRValid'));
  const showExpiredTokenMessage = () => alert(t('error.qrCodeExpired'), t('error.qrCodeExpiredMsg'));

  const showNoAnswer = (way: Way) =>
    alert(
      t(way === 'check_in' ? 'error.checkInFailed' : 'error.checkOutFailed'),
      t('error.checkInOutFailureDescription'),
    );

  /** Nothing when nobody answered. */
  const updateV2ChildStates = async (isQuiet = false): Promise<ChildByParent[] | undefined> => {
    const result = await dispatch(findAllChildrenByParent({ isQuiet }));
    return result && (result.data?.findAllChildrenByParent?.data ?? []);
  };

  /** Closing the scanner ends its scan as well: checks that still run lead nowhere. */
  function toggleState({
    scanMode,
    checkInOutStatus = true,
  }: {
    scanMode: boolean;
    checkInOutStatus?: boolean;
  }) {
    if (!scanMode) return void (current.current.scan && update({ scan: undefined, isReading: false }));
    // Both buttons pressed at once: the first one counts.
    if (current.current.scan) return;
    update({ ...closed, scan: { way: checkInOutStatus ? 'check_in' : 'check_out' } });
    // While the parent holds up the phone, the last screen loads.
    import('./CheckInCheckOutSuccess').catch(() => {});
  }
  const closeScanner = () => toggleState({ scanMode: false });

  async function isValid(token: string) {
    const always = await getValueByKey(FEATURE_FLAGS.ALWAYS_ALLOW_CHECK_IN_OUT_QR_CODE);
    return parseInt(always, 10) > 0 || dispatch(getCheckValidQRCodeExpiration({ token }));
  }

  async function onScanSuccess(token: string, scan: State['scan']) {
    if (!scan || current.current.scan !== scan) return;
    const code = readCentreCode(token);
    if (!code) {
      closeScanner();
      return showInvalidTokenMessage();
    }
    update({ isReading: true });
    const isOver = followSession();
    const { centreID } = code;
    // Side by side: the parent stands at the door.
    const fetching = centreID ? updateV2ChildStates(true) : undefined;
    const isCurrent = await isValid(token);
    const all = isCurrent && (await fetching);
    if (current.current.scan !== scan) return;
    closeScanner();
    // The parent reads that on Login; the code may be as good as any.
    if (isOver()) return;
    if (isCurrent === false) return showExpiredTokenMessage();
    if (isCurrent && !centreID) return showInvalidTokenMessage();
    if (!isCurrent || !centreID || !all) return showNoAnswer(scan.way);

    const children = all.filter(({ currentLevel }) => currentLevel?.fkCentre === centreID);
    if (!children.length) return showInvalidTokenMessage();
    void setFkCentre(centreID);
    const visit = newVisit({ way: scan.way, source: 'qr_code', centreID, children });
    update({ visit, showChild: children.length > 1 });
    if (children.length === 1) decide(visit, [children[0].ID]);
  }

  /** Records the children who are ready, and asks first for what is missing of the others. */
  function decide(visit: Visit, ids: number[]) {
    const chosen = visit.children.filter(({ ID }) => ids.includes(ID));
    if (!chosen.length) return dispatch(showCheckinOutErrorMessage(t('common.childNotBelongingToCenter')));
    const missing = visit.way === 'check_out' ? chosen.filter(lacksCheckIn) : [];
    const ready = chosen.filter(child => !missing.includes(child));
    update({ missingChildIds: missing.map(({ ID }) => ID), showMissingUpdateModal: missing.length > 0 });
    if (ready.length)
      void record(
        visit,
        visit.way,
        ready.map(({ ID }) => ID),
      );
  }

  function doneCheckInOutAction(ids: number[]) {
    const { showChild, visit } = current.current;
    if (!showChild || !visit) return;
    update({ showChild: false });
    decide(visit, ids);
  }

  const send = (visit: Visit, way: Way, idChildren: number[], { person, time, remarks }: Details) => {
    const request = {
      idChildren,
      idCentre: visit.centreID,
      checkInOutType: way,
      source: visit.source,
      ...(remarks && { remarks }),
      ...(time && { at: readDate(time, TIME_FORMATS).format(DATETIME_FORMAT) }),
    };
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
    setRunning(count => count + 1);
    visit.sending++;
    const answer = send(visit, way, ids, details);
    sending.current = answer;
    const isRecorded = await answer;
    visit.sending--;
    void updateV2ChildStates(true).finally(() => setRunning(count => count - 1));
    if (isRecorded) visit.recorded[way].push(...ids);
    if (isRecorded && details.person?.isGuardian)
      showToast(t(way === 'check_in' ? 'common.successfulCheckInText' : 'common.successfulCheckOutText'));
    else showRecorded(visit, way);
  }

  /** Tells who came or left once no child waits any more, also when the last one's record was refused or dismissed. */
  function showRecorded({ children, recorded, sending }: Visit, way: Way) {
    if (sending || !recorded[way].length || current.current.missingChildIds.length) return;
    registered.navigate('CheckInCheckOutSuccess', {
      showTabBar: false,
      title: t(way === 'check_in' ? 'common.checkInSuccess' : 'common.checkOutSuccess'),
      message: getChildNames(children, recorded[way]),
    });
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
    const { visit } = current.current;
    if (visit) showRecorded(visit, visit.way);
  }

  async function updateMissingRecords({ childId, selectedOption, checkInTime, remarks }: MissingRecord) {
    const { visit, missingChildIds } = current.current;
    if (!visit || !missingChildIds.includes(childId)) return;
    handleMissingRecordModalClose(childId);
    await record(visit, 'check_in', [childId], { person: selectedOption, time: checkInTime, remarks });
    if (visit.source === 'qr_code') await record(visit, 'check_out', [childId]);
  }

  /** A notification's link to a check-in that is missing today. */
  async function onMissingRecordUpdate({ childID, centreID, CIDate }: MissingRecordLink) {
    const day = readDate(CIDate, DATE_FORMAT_IS);
    if (!day.isSame(now(), 'day')) {
      // The record would get today's date.
      if (day.isBefore(now())) alert('', t('common.missingCheckInErrorMessagePastDay'));
      return;
    }
    // The check-in that is on its way may be the very one that the link misses.
    await sending.current;
    const id = readId(childID);
    const centre = readId(centreID);
    const child = (await updateV2ChildStates())?.find(({ ID }) => ID === id);
    if (!child || !centre || hasVerifiedCheckIn(child)) return;
    const visit = newVisit({ way: 'check_in', source: 'manual', centreID: centre, children: [child] });
    update({ ...closed, visit, missingChildIds: [child.ID], showMissingUpdateModal: true });
  }

  return {
    ...state,
    /** Something is being recorded, or still to be asked for. */
    isApiRequested: running > 0,
    toggleState,
    delayOnScanSuccess: ({ authToken }: { authToken: string }) =>
      void setTimeout(() => onScanSuccess(authToken, state.scan), AppConstants.SCAN_SUCCESS_DELAY),
    closePicker: () => update({ showChild: false }),
    doneCheckInOutAction,
    updateV2ChildStates,
    updateMissingRecords,
    dismissMissingRecord,
    onMissingRecordUpdate,
  };
}

const newVisit = (visit: Omit<Visit, 'recorded' | 'sending'>): Visit => ({
  ...visit,
  recorded: { check_in: [], check_out: [] },
  sending: 0,
});

/** One name a line. */
const getChildNames = (children: ChildByParent[], ids: number[]) =>
  children
    .filter(({ ID }) => ids.includes(ID))
    .map(({ firstname, lastname }) => getFullName(firstname, lastname))
    .join('\n');
