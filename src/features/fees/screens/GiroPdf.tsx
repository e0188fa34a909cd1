/*
 * Offers an application's form as a PDF, to download or to have sent by email. The sheet is open
 * while account is set, so the caller must clear it in onClose. Both ways end alike: success
 * raises an alert and calls onDone, failure shows a toast. They differ in when the sheet closes: a
 * download closes it at the start, an email only once the sending has succeeded.
 */
import { StyleSheet, View } from 'react-native';
import { TOAST_MODE } from '../../../core/constants/kit';
import { showCustomAlert } from '../../../core/errors';
import { t } from '../../../i18n/t';
import { Sheet } from '../../../kit/base/Sheet';
import { Touch } from '../../../kit/base/Touch';
import { useBriefly } from '../../../kit/base/useBriefly';
import { useOnce } from '../../../kit/base/useOnce';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { saveDocuments } from '../../../kit/documents/useSavedDocuments';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { emailGiroApplicationPdf, exportGiroApplicationPdf } from '../actions/giro';
import { centreOf } from '../statement';
import { Toast, type ToastContent } from './Toast';

interface Props {
  child?: number;
  /** The application whose form is on offer; open while there is one. */
  account?: number;
  onClose: () => void;
  /** The parent has the form. */
  onDone?: () => void;
  /**
   * Adds a cross in the corner; without it the parent leaves through the sheet's own way back.
   */
  hasCloseButton?: boolean;
}

/** Hands out the form that the parent has to sign and bring to the centre. */
export function GiroPdf({ child, account, onClose, onDone, hasCloseButton }: Props) {
  const dispatch = useAppDispatch();
  // Undefined when no centre is found for the child; both actions then stop with the default error
  // before asking the backend.
  const centre = useAppSelector(state => centreOf(state.childList, child));
  const [toast, showToast] = useBriefly<ToastContent>();
  // The default text stands in for undefined but not for an empty string, which is why callers
  // turn an empty refusal into something else first.
  const fail = (desc = t('error.defaultError')) => showToast({ desc, toastMode: TOAST_MODE.ALERT_TOAST });

  // The alert goes through the store and not through this component, so it doesn't depend on the
  // sheet, which is closed by then.
  const finish = (title: string, desc: string) => {
    dispatch(showCustomAlert(true, { title, desc, primaryButtonText: t('giro.sentToEmailPrimaryLabel') }));
    onDone?.();
  };

  // The account is read before the sheet closes, and this run keeps that value although onClose
  // clears the prop. A later failure is told by the toast outside the sheet.
  const [download, isDownloading] = useOnce(async () => {
    if (!account || !centre) return fail();
    onClose();
    const { done, refused } = await dispatch(
      exportGiroApplicationPdf({ bankAccountId: account, centreId: centre }),
    );
    if (!done) return fail(refused || t('giro.documentDownloadHasFailed'));
    const told = await saveDocuments([done], 'giro', true);
    // An iPhone doesn't say whether its owner kept the form.
    if (!told) return;
    // An alert toast from saving means that it failed: it is shown as it came, and neither the
    // success message nor onDone follows.
    if (told.toastMode === TOAST_MODE.ALERT_TOAST) return showToast(told);
    finish(t('giro.documentDownloadedTitle'), t('giro.documentIsDownloaded'));
  });

  // Needs the child as well as the account and centre. The sheet stays open during the request, so
  // a refusal appears inside it and the parent can try again or download instead.
  const [send, isSending] = useOnce(async () => {
    if (!account || !centre || !child) return fail();
    const request = { bankAccountId: account, centreId: centre, childId: child };
    const { done, refused } = await dispatch(emailGiroApplicationPdf(request));
    // The backend may refuse without a word.
    if (!done) return fail(refused || undefined);
    onClose();
    finish(t('giro.sentToEmail'), t('giro.sentToEmailDesc'));
  });

  // Either action disables both buttons, so a download and an email can't run side by side.
  const isBusy = isDownloading || isSending;
  const title = t('giro.downloadGiroForm');
  // The toast sits inside the sheet while that is open and outside it otherwise, so it is drawn
  // once and not hidden behind the sheet.
  return (
    <>
      <Sheet
        visible={!!account}
        onBack={onClose}
        ownScroll
        label={title}
        backdropColor={baseStylesV2.baseColor.neutral.darkerGrey}
      >
        <View style={styles.head}>
          <StyledText role="heading" numberOfLines={1} style={styles.title}>
            {title}
          </StyledText>
          {hasCloseButton && (
            <Touch label="Close" style={styles.close} onPress={onClose}>
              <Icon set="material" name="close" size={20} color={baseStyles.darkBlue} />
            </Touch>
          )}
        </View>
        <View style={styles.body}>
          <StyledText style={styles.text}>{t('giro.giroPdfInstructions')}</StyledText>
          <CommonButton type="primary" name="Download" disabled={isBusy} handleClick={download} />
          <CommonButton type="primary" name={t('giro.sendToEmail')} disabled={isBusy} handleClick={send} />
        </View>
        <Toast toast={toast} />
      </Sheet>
      {!account && <Toast toast={toast} />}
    </>
  );
}

const { neutral } = baseStylesV2.baseColor;

/**
 * The side padding keeps the centred title clear of the cross, which takes up 16 + 30 = 46 from
 * the right edge; 56 leaves a gap of 10. A radius of 15 on a square of 30 makes the cross's
 * background round.
 */
const styles = StyleSheet.create({
  head: { height: 75, justifyContent: 'center', paddingHorizontal: 56 },
  title: { textAlign: 'center', ...baseStylesV2.font.h4, color: neutral.darkestGrey },
  close: {
    position: 'absolute',
    right: 16,
    width: 30,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: neutral.lighterGrey,
  },
  body: { gap: 16, padding: 20, paddingTop: 0, minHeight: 320 },
  text: { flexGrow: 1, ...baseStylesV2.font.h7, color: neutral.darkGrey },
});
