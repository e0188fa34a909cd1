/*
 * Frames a page of the wizard: an optional stepper and the page's content scroll inside
 * `CustomKeyboard`, with one button fixed below. It decides nothing about the step itself; the
 * caller says when the button is disabled and what `onNext` does.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '../../../i18n/t';
import { useKeyboardShown } from '../../../kit/base/useKeyboardShown';
import { CustomKeyboard } from '../../../kit/forms/CustomKeyboard';
import { CustomButtonComponent } from '../../../kit/steps/CustomButtonComponent';
import { Stepper } from '../../../kit/steps/Stepper';

/**
 * Both the review's own step number and the total given to the stepper. Steps are also named by
 * plain numbers in the `goTo` calls, so adding one means changing those too.
 */
export const LAST_STEP = 6;

interface StepPageProps {
  /**
   * Left out, there is no stepper, and `title` is not shown either, as the stepper is what draws
   * it.
   */
  step?: number;
  title?: string;
  button: string;
  disabled?: boolean;
  onNext: () => void;
  refusals?: number;
  children: ReactNode;
}

/** A step's head, what it asks, and the way on, which makes room for the keyboard. */
export function StepPage({ step, title, button, disabled, onNext, refusals, children }: StepPageProps) {
  // The button is taken away while the keyboard is up, which leaves its room to the fields; it
  // returns once the keyboard closes.
  const isKeyboardVisible = useKeyboardShown();
  return (
    <View style={styles.page}>
      <CustomKeyboard
        isScrollView
        refusals={refusals}
        keyboardStyle={styles.page}
        showsVerticalScrollIndicator={false}
      >
        {!!step && (
          <Stepper t={t} stepNo={step} finalStep={LAST_STEP} title={title} showProgressBar={false} />
        )}
        <View style={styles.content}>{children}</View>
      </CustomKeyboard>
      {!isKeyboardVisible && (
        <CustomButtonComponent
          type="primary"
          textBold
          name={button}
          disabled={disabled}
          handleClick={onNext}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { padding: 20, gap: 20 },
});
