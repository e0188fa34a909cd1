import { StyleSheet, View } from 'react-native';
import { t } from '../../../i18n/t';
import { ModalCard } from '../../../kit/notices/ModalCard';
import { SharedConfig } from '../../../kit/theme';
import { pinProblems } from '../formRules';
import { useForm } from '../useForm';
import { PinFields } from './PinFields';

interface ResetPasswordProps {
  /** Told true when the parent tapped beside the dialog. */
  handleResetPasswordModal: (isOutside: boolean) => void;
  handlePrimaryClick: (password: string) => void;
}

/** Asks for a guardian's new PIN. Draw it only while it is open: it forgets what was typed when it goes. */
export function ResetPassword({ handleResetPasswordModal, handlePrimaryClick }: ResetPasswordProps) {
  const form = useForm({ pin: '', confirmPin: '' }, pinProblems);
  return (
    <ModalCard
      modalVisible
      modalBackground
      hasBorderRadius
      isNotHidden
      hasPrimaryClickValidation
      title={t('common.resetPassword')}
      desc={t('common.passwordminimumChar')}
      confirmButton="Submit"
      cancelButton="Cancel"
      cancelTextStyle={{ color: SharedConfig.Colors.primaryTextColor }}
      primaryClick={() => form.check() && handlePrimaryClick(form.values.pin)}
      handleModal={handleResetPasswordModal}
    >
      <View style={styles.fields}>
        <PinFields form={form} />
      </View>
    </ModalCard>
  );
}

const styles = StyleSheet.create({ fields: { gap: 15, marginBottom: 15 } });
