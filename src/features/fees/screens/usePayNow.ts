import { useRef, useState } from 'react';
import { TOAST_MODE } from '../../../core/constants/kit';
import { savePhotos } from '../../../core/media/download';
import { t } from '../../../i18n/t';
import { useOnce } from '../../../kit/base/useOnce';
import { useAppDispatch } from '../../../state/store';
import { generateOcbcPayNowQrByInvoiceNo } from '../actions/statements';
import { isDue, payment, pendingOf, toggled } from '../statement';
import type { StatementDocument, StatementOfAccount } from '../types';
import type { ToastContent } from './Toast';

interface Surroundings {
  toast?: ToastContent;
  showToast: (toast: ToastContent) => void;
  /** Fetches the statement anew. */
  reload: () => unknown;
}

/** Pending invoices to choose from, and then the code to pay them by. */
export function usePayNow(
  statement: StatementOfAccount | undefined,
  { toast, showToast, reload }: Surroundings,
) {
  const dispatch = useAppDispatch();
  const [isOpen, setOpen] = useState(false);
  const [wasUsed, setUsed] = useState(false);
  /** What the code is for. */
  const [asked, setAsked] = useState<string>();
  const [ticked, setTicked] = useState<string[]>([]);
  /** None while it is on its way, and an empty one when it couldn't be had. */
  const [code, setCode] = useState<string>();
  /** A code that comes late may be of an older sum. */
  const newest = useRef<object>(undefined);

  const pending = statement ? pendingOf(statement) : [];
  const due = payment(pending, ticked);
  const { numbers, total } = due;
  const isPaying = asked === JSON.stringify(due);

  const [save, isSaving] = useOnce(async () => {
    if (!code || (await savePhotos([code])).length) return;
    showToast({ desc: t('statementOfAccounts.QRSaved'), toastMode: TOAST_MODE.SUCCESS_TOAST });
  });

  return {
    isOpen,
    isPaying,
    /** Somebody has paid since, or a bill has changed: the code would pay it again. */
    isOutdated: !!asked && !isPaying,
    code,
    pending,
    total,
    canPay: numbers.length > 0,
    toast,
    isTicked: (documentNo: string) => ticked.includes(documentNo),
    tick({ documentNo, url }: StatementDocument) {
      setAsked(undefined);
      if (documentNo && url?.trim()) return setTicked(toggled(ticked, documentNo));
      const desc = t('statementOfAccounts.selectedDocumentIsNotAvailable');
      showToast({ desc, toastMode: TOAST_MODE.ALERT_TOAST });
    },
    open() {
      // One invoice may stand in several lines.
      setTicked([...new Set(pending.filter(isDue).map(({ documentNo }) => documentNo))]);
      setUsed(true);
      setOpen(true);
    },
    hide: () => setOpen(false),
    /** After a look at a document. */
    comeBack: () => wasUsed && setOpen(true),
    async pay() {
      const request = (newest.current = {});
      setCode(undefined);
      setAsked(JSON.stringify(due));
      const { done = '', refused } = await dispatch(generateOcbcPayNowQrByInvoiceNo(numbers, total));
      if (newest.current !== request) return;
      setCode(done);
      if (!done) showToast({ desc: refused || t('error.defaultError'), toastMode: TOAST_MODE.ERROR_TOAST });
    },
    /** The parent may have paid. */
    endPayment() {
      newest.current = undefined;
      setOpen(false);
      setAsked(undefined);
      setCode(undefined);
      void reload();
    },
    save,
    isSaving,
  };
}
