import { useRef, useState } from 'react';
import { AppConstants, FEATURE_FLAGS } from '../../../core/constants/app';
import { showCustomAlert } from '../../../core/errors';
import { getValueByKey } from '../../../core/schoolConfig';
import { followSession } from '../../../core/session';
import { setFkCentre } from '../../../core/storage';
import { t } from '../../../i18n/t';
import { useAppDispatch } from '../../../state/store';
import { getCheckValidQRCodeExpiration, showNoAnswer } from '../actions/checkInOut';
import { readCentreCode } from '../centreCode';
import type { ChildByParent } from '../childByParent';
import { followPress, type Way } from '../visit';

const closed = {
  /** The open scanner; each opening is an object of its own. */
  scan: undefined as { way: Way } | undefined,
  isReading: false,
};
type State = typeof closed;

interface Steps {
  /** The parent's children; nothing when nobody answered. */
  askForChildren: (isQuiet: boolean) => Promise<ChildByParent[] | undefined>;
  onOpen: () => void;
  /** The code was good, and these children belong to its centre. */
  onFound: (way: Way, centreID: number, children: ChildByParent[]) => void;
}

/** The scanner at the door, from the press on a button to the children at the centre whose code it has read. */
export function useScanner({ askForChildren, onOpen, onFound }: Steps) {
  const dispatch = useAppDispatch();
  const [state, setState] = useState(closed);
  // The checks wait for the backend, and go on with what is true by then.
  const current = useRef(state);
  const update = (changes: Partial<State>) =>
    setState((current.current = { ...current.current, ...changes }));

  const alert = (title: string, desc: string) => dispatch(showCustomAlert(true, { title, desc }));
  const showInvalidTokenMessage = () => alert(t('common.invalidQR'), t('common.isQRValid'));
  const showExpiredTokenMessage = () => alert(t('error.qrCodeExpired'), t('error.qrCodeExpiredMsg'));

  /** Closing the scanner ends its scan as well: checks that still run lead nowhere. */
  function toggleState({
    scanMode,
    checkInOutStatus = true,
  }: {
    scanMode: boolean;
    checkInOutStatus?: boolean;
  }) {
    if (!scanMode) return void (current.current.scan && update(closed));
    // Both buttons pressed at once: the first one counts.
    if (current.current.scan) return;
    onOpen();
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
    const isInTime = followPress();
    const { centreID } = code;
    // Side by side: the parent stands at the door.
    const fetching = centreID ? askForChildren(true) : undefined;
    const isCurrent = await isValid(token);
    const all = isCurrent && (await fetching);
    if (current.current.scan !== scan) return;
    closeScanner();
    // The parent reads that on Login; the code may be as good as any.
    if (isOver()) return;
    if (isCurrent === false) return showExpiredTokenMessage();
    if (isCurrent && !centreID) return showInvalidTokenMessage();
    if (!isCurrent || !centreID || !all || !isInTime()) return dispatch(showNoAnswer(scan.way));

    const children = all.filter(({ currentLevel }) => currentLevel?.fkCentre === centreID);
    if (!children.length) return showInvalidTokenMessage();
    void setFkCentre(centreID);
    onFound(scan.way, centreID, children);
  }

  return {
    ...state,
    toggleState,
    closeScanner,
    delayOnScanSuccess: ({ authToken }: { authToken: string }) =>
      void setTimeout(() => onScanSuccess(authToken, state.scan), AppConstants.SCAN_SUCCESS_DELAY),
  };
}
