/*
 * Frames a form with a title bar above, a scrolling area for the fields, and a submit button
 * below. It keeps no form state: what is disabled, when the spinner shows and whether to ask
 * before leaving come from `enquiry`, and the presses go back to it. The back button calls
 * `goBack`; while `isLeaving` is set, a card asks for confirmation and ends in `stay` or `leave`.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useBottomBar } from '../../../kit/base/useBottomBar';
import { TitleBar } from '../../../frame/TitleBar';
import { t } from '../../../i18n/t';
import { useKeyboardShown } from '../../../kit/base/useKeyboardShown';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { CustomKeyboard } from '../../../kit/forms/CustomKeyboard';
import { ModalCard } from '../../../kit/notices/ModalCard';
import type { Enquiry } from '../useEnquiry';

interface Props {
  title: string;
  /**
   * The members tied to a form's own values are left out, so the page doesn't depend on which
   * fields a form has. Of the two progress flags, `isSending` blocks the way back and
   * `isSubmitting` shows the spinner.
   */
  enquiry: Omit<Enquiry, 'values' | 'set' | 'isTouched'>;
  /** The keyboard takes the place of the button. */
  hidesSubmit?: boolean;
  children: ReactNode;
}

/** What every enquiry form stands in: whom it is about, the way out and the way to the centre. */
export function EnquiryPage({ title, enquiry, hidesSubmit, children }: Props) {
  // Added to the footer's own 16, so that the button clears whatever lies at the bottom edge: 34
  // would give a padding of 50.
  const bottom = useBottomBar();
  // Matters just for forms that set `hidesSubmit`; for the others the footer stays, keyboard or
  // not.
  const isKeyboardShown = useKeyboardShown();
  return (
    <View style={styles.page}>
      <TitleBar
        title={title}
        subtitle={enquiry.childName}
        onBack={enquiry.goBack}
        disabled={enquiry.isSending}
      />
      <CustomKeyboard isScrollView keyboardStyle={styles.page} contentContainerStyle={styles.content}>
        {children}
      </CustomKeyboard>
      {!(hidesSubmit && isKeyboardShown) && (
        <View style={[styles.footer, { paddingBottom: bottom + 16 }]}>
          <CommonButton
            type="primary"
            name={t('common.submit')}
            disabled={!enquiry.canSubmit}
            handleClick={enquiry.submit}
            containerStyle={styles.button}
          >
            {enquiry.isSubmitting && <ActivityIndicator color="grey" style={styles.spinner} />}
          </CommonButton>
        </View>
      )}
      <ModalCard
        modalVisible={enquiry.isLeaving}
        hasBorderRadius
        modalBackground
        title="Unsaved Changed"
        cancelButton={t('common.cancel')}
        secondaryClick={enquiry.stay}
        confirmButton={t('common.proceed')}
        primaryClick={enquiry.leave}
        handleModal={() => {}}
        desc={'You are leaving the page with unsaved\n changes. Please confirm to proceed.'}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  content: { gap: 20, padding: 20 },
  footer: { paddingHorizontal: 20, paddingTop: 12 },
  button: { flexDirection: 'row' },
  spinner: { marginRight: 8 },
});
