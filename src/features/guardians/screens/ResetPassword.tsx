import { StyleSheet, View } from 'react-native';
import { t } from '../../../i18n/t';
import { pinProblems } from '../formRules';
import { useForm } from '../useForm';
import { PinFields } from './PinFields';
import { Question } from './Question';

interface ResetPasswordProps {
  onSubmit: (password: string) => void;
  onClose: () => void;
}

/** Asks for a guardian's new PIN. Draw it only while it is open: it forgets what was typed when it goes. */
export function ResetPassword({ onSubmit, onClose }: ResetPasswordProps) {
  const form = useForm({ pin: '', confirmPin: '' }, pinProblems);
  return (
    <Question
      title={t('common.resetPassword')}
      desc={t('common.passwordminimumChar')}
      confirm="Submit"
      hasPrimaryClickValidation
      primaryClick={() => form.check() && onSubmit(form.values.pin)}
      onClose={onClose}
    >
      <View style={styles.fields}>
        <PinFields form={form} />
      </View>
    </Question>
  );
}

const styles = StyleSheet.create({ fields: { gap: 15, marginBottom: 15 } });
