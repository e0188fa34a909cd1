/*
 * Step 5 of the wizard, where the guardian's PIN is set. The form is laid over the wizard's own
 * 'pin' part, from which the review later reads the PIN.
 */
import { View } from 'react-native';
import { t } from '../../../i18n/t';
import { StyledTextV2 } from '../../../kit/StyledText';
import { pinProblems } from '../formRules';
import { useHeldForm } from '../useForm';
import { Bullets } from './Bullets';
import { PinFields } from './PinFields';
import { StepPage } from './StepPage';
import type { StepProps } from './useWizard';

export function PinStep({ wizard }: StepProps) {
  const form = useHeldForm(wizard.held('pin'), pinProblems);
  // Just an empty field disables the button; a PIN that breaks the rules is met when the button is
  // pressed.
  const { pin, confirmPin } = form.values;
  return (
    <StepPage
      step={5}
      title={t('common.passwordSetup')}
      button={t('common.next')}
      disabled={!pin || !confirmPin}
      refusals={form.refusals}
      onNext={() => {
        // `check` applies `pinProblems` to the form, and a failed check keeps the parent on this
        // step.
        if (form.check()) wizard.goTo(6);
      }}
    >
      <StyledTextV2 h8>{t('common.pinDescription')}</StyledTextV2>
      <PinFields form={form} />
      <View>
        <StyledTextV2 h8>{t('common.pinGuide')}</StyledTextV2>
        <Bullets texts={[t('common.pinHint1'), t('common.pinHint2')]} />
      </View>
    </StepPage>
  );
}
