/*
 * Joins the certificate's upload area to a submit button for an account that already exists.
 * useCertificate holds the file and its message, and both parts are locked by the same isSending
 * while a submission runs.
 */
import { showErrorMessage } from '../../../core/errors';
import { t } from '../../../i18n/t';
import { useOnce } from '../../../kit/base/useOnce';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { useAppDispatch } from '../../../state/store';
import { bankAccountsOf } from '../actions/bankAccounts';
import { fileSiblingCertificate } from '../actions/uploads';
import { SiblingCertificate } from './SiblingCertificate';
import { useCertificate } from './useCertificate';

/** Lets the parent send the certificate that an application was saved without. */
export function MissingCertificate({ child, account }: { child: number; account: number }) {
  const dispatch = useAppDispatch();
  const certificate = useCertificate();
  // Stops before any request if checked() yields no file. The accounts are fetched again after a
  // successful filing, so that the store catches up; a failed one raises the default error and
  // leaves the accounts as they are.
  const [send, isSending] = useOnce(async () => {
    const file = certificate.checked();
    if (!file) return;
    if (await dispatch(fileSiblingCertificate(child, account, file))) await dispatch(bankAccountsOf(child));
    else dispatch(showErrorMessage(true, t('error.defaultError')));
  });
  return (
    <>
      <SiblingCertificate certificate={certificate} isSending={isSending} isMandatory />
      <CommonButton type="primary" name={t('common.submit')} disabled={isSending} handleClick={send} />
    </>
  );
}
