import { ownWord } from '../../core/text';
import { t } from '../../i18n/t';
import type { FormParticipant, TransferDraft, WithdrawalDraft } from './types';

export const COMMON_CONSTANTS = {
  STATUS_PENDING: 'pending',
  STATUS_COMPLETED: 'Completed',
  STATUS_APPROVED: 'approved',
  STATUS_CANCELLED: 'cancelled',
  STATUS_REJECTED: 'rejected',
  /** A transfer's stages: its forms are being signed; the child is being registered at the other centre. */
  STATUS_PENDING_FORM_SIGNATURES: 'withdrawal',
  STATUS_PENDING_REGISTRATION: 'enrollment',
  STATUS_IN_PROGRESS: 'in_progress',
} as const;

export const WITHDRAW_CONSTANTS = {
  AD_STATUS_PRINCIPAL_APPROVED: 'principal_approved',
  AD_STATUS_HQ_REJECTED: 'hq_rejected',
  AD_STATUS_HQ_APPROVED: 'hq_approved',
  AD_STATUS_BANK_ACC_INFO_SUBMITTED: 'bank_acc_info_submitted',
  AD_STATUS_DECLERATION: 'declaration',
  COMPLETED: 'completed',
} as const;

const { STATUS_PENDING, STATUS_APPROVED, STATUS_IN_PROGRESS, ...stage } = COMMON_CONSTANTS;
const CLOSED: string[] = [stage.STATUS_CANCELLED, stage.STATUS_REJECTED];

/** Also of a status that the app doesn't know: its stage tells what is to be done. */
const isOpen = (status = ''): boolean => !!status && status !== STATUS_APPROVED && !CLOSED.includes(status);
/** In these the parent has something to do. */
const WITHDRAWAL_STAGES: string[] = [
  WITHDRAW_CONSTANTS.AD_STATUS_HQ_APPROVED,
  WITHDRAW_CONSTANTS.AD_STATUS_BANK_ACC_INFO_SUBMITTED,
  WITHDRAW_CONSTANTS.AD_STATUS_DECLERATION,
];

type Draft = TransferDraft | WithdrawalDraft;

/** Who signs a request's form, in their order: the parent, then the centre's staff. */
export const signeesOf = (draft?: Pick<Draft, 'forms'>): FormParticipant[] =>
  [...(draft?.forms?.data?.[0]?.formParticipants?.data ?? [])].sort(
    (a, b) => (a.order ?? Infinity) - (b.order ?? Infinity) || 0,
  );

/** The form has been sent, and somebody has yet to sign. */
const isBeingSigned = (draft?: Pick<Draft, 'forms'>): boolean =>
  signeesOf(draft).some(({ status }) => status === STATUS_IN_PROGRESS);

export function isSigned(draft?: Pick<Draft, 'forms'>): boolean {
  const signees = signeesOf(draft);
  return !!signees.length && signees.every(({ status }) => status === WITHDRAW_CONSTANTS.COMPLETED);
}

/** The form has been sent, and need not be again. */
export const isFormOut = (draft?: Pick<Draft, 'forms'>): boolean => isBeingSigned(draft) || isSigned(draft);

interface Chip {
  text: string;
  color: 'warning' | 'success' | 'error' | 'draft';
}

/** How a request stands; nothing while that isn't known. */
export function chipOf(draft: Draft): Chip | undefined {
  const { status, additionalStatus } = draft;
  if (!status) return undefined;
  if (status === STATUS_APPROVED) return { text: t('common.completed'), color: 'success' };
  if (CLOSED.includes(status)) return { text: t('transferAndWithdraw.cancelledStatus'), color: 'error' };
  if (status !== STATUS_PENDING) return { text: ownWord(status), color: 'draft' };
  const isRegistering = additionalStatus === stage.STATUS_PENDING_REGISTRATION;
  const text = isBeingSigned(draft)
    ? t('transferAndWithdraw.pendingFormSignatures')
    : isRegistering
      ? t('transferAndWithdraw.pendingRegistration')
      : t('event.statusPending');
  return { text, color: 'warning' };
}

export interface NextStep {
  label: string;
  /** Which step to open; none when the form has to be sent first. */
  step?: 1 | 2;
}

/** What a parent can do about a transfer. */
export function transferStep(draft: TransferDraft): NextStep | undefined {
  if (!isOpen(draft.status)) return undefined;
  const isRegistering = draft.additionalStatus === stage.STATUS_PENDING_REGISTRATION;
  if (!isRegistering && draft.additionalStatus !== stage.STATUS_PENDING_FORM_SIGNATURES) return undefined;
  if (isBeingSigned(draft)) return { label: t('common.viewRequest'), step: 1 };
  if (isRegistering) return { label: t('common.viewRequest'), step: 2 };
  return signeesOf(draft).length && !isSigned(draft) ? { label: 'Start Transfer Process' } : undefined;
}

/** What a parent can do about a withdrawal. */
export function withdrawalStep(draft?: WithdrawalDraft): NextStep | undefined {
  const { status, additionalStatus = '' } = draft ?? {};
  if (!isOpen(status) || !WITHDRAWAL_STAGES.includes(additionalStatus) || isSigned(draft)) return undefined;
  return isBeingSigned(draft)
    ? { label: t('common.viewRequest'), step: 2 }
    : { label: 'Start Withdrawal Process', step: 1 };
}
