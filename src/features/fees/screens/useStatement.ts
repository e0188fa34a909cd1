/*
 * Loads a child's account statement for one year and keeps what the tabs, the downloads, the
 * document viewer and the payment sheet need around it. The child and the year together name the
 * owner handed to `useLoaded`, while the data itself is read from the store. On the outstanding
 * tab a load also asks whether PayNow is enabled and, once the statement is there, how its
 * deduction stands. Both questions first wait for the user details requested on focus, because
 * they need the child's centre. `usePayNow` works on the same statement and shares the toast and
 * the reload.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { TOAST_MODE } from '../../../core/constants/kit';
import { useToday } from '../../../core/clock';
import { t } from '../../../i18n/t';
import { useBriefly } from '../../../kit/base/useBriefly';
import { useOnce } from '../../../kit/base/useOnce';
import { saveDocuments } from '../../../kit/documents/useSavedDocuments';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { useLoaded } from '../../../state/useLoaded';
import { fetchUserDetails } from '../../auth/actions/userDetails';
import {
  accountStatements,
  getChildGiroDeductionStatus,
  isPayNowEnabledForChildAtDate,
  statementOwner,
} from '../actions/statements';
import { billId, centreOf, deductionDay, pastStatements, SOA_CONSTANTS } from '../statement';
import type { StatementDocument } from '../types';
import type { ToastContent } from './Toast';
import { usePayNow } from './usePayNow';

export const TAB = { UNBILLED: 0, OUTSTANDING: 1, HISTORY: 2 };

const { DOWNLOAD_OPTIONS } = SOA_CONSTANTS;

interface Ticked {
  id: string;
  uri: string;
}

/** What one child's statement screen holds. */
export function useStatement(child: number | undefined, tab: number, onTab: (tab: number) => void) {
  const dispatch = useAppDispatch();
  const thisYear = Number(useToday().slice(0, 4));
  /** What is under way goes on with the tab that shows by then. */
  const shownTab = useRef(tab);
  const [chosenYear, setYear] = useState<number>();
  // While no year is chosen this follows the clock, so clearing the choice is the way back to the
  // current year.
  const year = chosenYear ?? thisYear;
  const [isExpanded, setExpanded] = useState(false);
  const [openMonth, setOpenMonth] = useState<string>();
  const [selection, setSelection] = useState<Ticked[]>();
  const [shownDocument, setShownDocument] = useState('');
  const [isPayNowEnabled, setPayNowEnabled] = useState(false);
  const [toast, showToast] = useBriefly<ToastContent>();
  const alert = (desc: string) => showToast({ desc, toastMode: TOAST_MODE.ALERT_TOAST });

  // The class and centre may have changed since yesterday. Asked for once a visit, beside the statement.
  const me = useRef<Promise<unknown>>(undefined);
  // The callback must keep its identity between renders: a new one would run the effect again and
  // fetch the details on each render in focus.
  useFocusEffect(
    useCallback(() => {
      if (child) me.current = dispatch(fetchUserDetails(false, false));
    }, [child, dispatch]),
  );

  // Reads the store after the wait, not the values of the render that started it, so that a centre
  // changed by the fetched details is seen.
  const findCentre = async () => {
    await me.current;
    return dispatch((_, getState) => centreOf(getState().childList, child));
  };

  async function load() {
    if (!child) return undefined;
    // Read once before any waiting, so a tab change during the fetch doesn't alter what this load
    // asks for.
    const isBill = shownTab.current === TAB.OUTSTANDING;
    // Not awaited, so that the statement needn't wait for the user details.
    if (isBill) void checkPayNow();
    const loaded = await dispatch(accountStatements(child, year));
    if (loaded && isBill) void askStatus(deductionDay(loaded));
    return loaded;
  }
  async function askStatus(day: string) {
    const centre = await findCentre();
    if (child && centre) await dispatch(getChildGiroDeductionStatus({ child, centre }, day));
  }
  async function checkPayNow() {
    const centre = await findCentre();
    // A missing child or centre gives false and turns PayNow off; only an undefined answer leaves
    // the earlier value.
    const isEnabled =
      !!child && !!centre && (await dispatch(isPayNowEnabledForChildAtDate({ child, centre })));
    // Without an answer it stays as it was.
    if (isEnabled !== undefined) setPayNowEnabled(isEnabled);
  }

  const loaded = useLoaded({
    owner: child ? statementOwner(child, year) : undefined,
    held: useAppSelector(state => state.accountStatements),
    load,
    isFresh: () => false,
  });
  const statement = loaded.data;
  const heldStatus = useAppSelector(state => state.giroDeductionStatus);
  // The held status may belong to another bill, so it counts only if it was asked for this
  // statement's deduction day.
  const isStatusOfBill = !!statement && heldStatus.owner?.at === deductionDay(statement);

  // Tabs have to be changed through here: the ref takes `tab` on the first render only, and `load`
  // goes by the ref. It is therefore set before the reload. From 2023 in a current year of 2025,
  // clearing the year changes the owner, and no reload is called here.
  const changeTab = (next: number) => {
    setSelection(undefined);
    const isOther = next !== shownTab.current;
    shownTab.current = next;
    onTab(next);
    // Another year is asked for by itself.
    if (year !== thisYear) setYear(undefined);
    else if (isOther) void loaded.reload();
  };

  const payNow = usePayNow(statement, { toast, showToast, reload: loaded.reload });

  const showDocument = (uri?: string) =>
    uri?.trim() ? setShownDocument(uri) : alert(t('statementOfAccounts.selectedDocumentIsNotAvailable'));

  const [download, isDownloading] = useOnce(async (uris: string[]) => {
    const told = await saveDocuments(uris, 'statementOfAccounts');
    if (told) showToast(told);
  });

  // Tabs other than the unbilled one, history included, get the first entry of the history.
  const bill = tab === TAB.UNBILLED ? statement?.onGoing : statement?.history?.[0];
  return {
    tab,
    changeTab,
    state: loaded.state,
    statement,
    reload: loaded.reload,
    isRefreshing: loaded.isReloading,
    giroStatus: isStatusOfBill ? heldStatus.data : undefined,
    toast,

    isExpanded,
    toggleExpanded: () => setExpanded(!isExpanded),
    bill: {
      period: bill,
      options: tab === TAB.UNBILLED ? DOWNLOAD_OPTIONS.slice(1) : DOWNLOAD_OPTIONS,
    },

    year,
    isThisYear: year === thisYear,
    stepYear: (step: number) => setYear(year + step),
    months: statement ? pastStatements(statement, year) : [],
    openMonth,
    toggleMonth: (date: string) => setOpenMonth(openMonth === date ? undefined : date),

    /** The documents ticked for a download; nothing while none are being chosen. */
    selection,
    endSelection: () => setSelection(undefined),
    tick(document: StatementDocument) {
      const uri = document.url;
      const id = billId(document);
      if (!uri?.trim() || !id) return alert(t('statementOfAccounts.selectedDocumentIsNotAvailable'));
      // Unticking the last document leaves an empty list, not undefined, so choosing goes on: []
      // becomes [A], and A tapped again gives [].
      const isTicked = selection?.some(ticked => ticked.id === id);
      setSelection(
        isTicked ? selection?.filter(ticked => ticked.id !== id) : [...(selection ?? []), { id, uri }],
      );
    },
    chooseDownload(option: string, fullStatement?: string) {
      // Keeps ticks already made when single documents are chosen a second time.
      if (option === 'single') return setSelection(selection ?? []);
      setSelection(undefined);
      if (fullStatement?.trim()) void download([fullStatement]);
      else alert(t('statementOfAccounts.documentNotAvailableForDownload'));
    },
    download: (uri: string) => void download([uri]),
    downloadSelection: () => void download(selection?.map(({ uri }) => uri) ?? []),
    isDownloading,

    shownDocument,
    showDocument,
    closeDocument() {
      setShownDocument('');
      // `comeBack` does nothing until the payment sheet has been opened once.
      if (tab === TAB.OUTSTANDING) payNow.comeBack();
    },

    isPayNowEnabled,
    payNow,
    /** A bill of the sheet: the sheet makes room, and comes back when the bill is closed. */
    showPendingDocument(uri?: string) {
      payNow.hide();
      showDocument(uri);
    },
  };
}

export type StatementPage = ReturnType<typeof useStatement>;
