/*
 * Lays out two buttons of equal width and passes each press straight to the owner; nothing is kept
 * here.
 */
import { StyleSheet, View } from 'react-native';
import type { Translate } from '../../i18n/t';
import { CommonButton } from '../buttons/CommonButton';
import { baseStyles } from '../theme';

export interface FormButtonsProps {
  /**
   * Without it the labels are the English words.
   */
  t?: Translate;
  /**
   * Goes before the translated label. Only null and undefined fall through, so an empty string
   * stays an empty label.
   */
  submitText?: string;
  /**
   * Reaches Submit alone: Cancel still works while the form can't be sent.
   */
  disabled: boolean;
  onCancel: () => void;
  onSubmit: () => void;
}

/** Cancel and Submit, side by side under a form. */
export const FormButtons = ({ t, submitText, disabled, onCancel, onSubmit }: FormButtonsProps) => (
  <View style={styles.row}>
    <View style={styles.half}>
      <CommonButton
        type="secondary"
        textBold
        buttonHeight={baseStyles.btnHeight42}
        name={t ? t('common.cancel') : 'Cancel'}
        handleClick={onCancel}
      />
    </View>
    <View style={styles.half}>
      <CommonButton
        type="primary"
        textBold
        buttonHeight={baseStyles.btnHeight42}
        name={submitText ?? (t ? t('common.submit') : 'Submit')}
        disabled={disabled}
        handleClick={onSubmit}
      />
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
});
