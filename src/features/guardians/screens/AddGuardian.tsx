/*
 * Hosts the wizard that adds a guardian. One object from useWizard holds the state, and its step
 * number picks the component to show; when the list has none for it, the review is shown instead.
 * The review reports back while it is sending, and during that time the title bar and the step
 * back are held still.
 */
import { useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { Stepper } from '../../../kit/steps/Stepper';
import { StyledTextV2 } from '../../../kit/StyledText';
import { SharedConfig } from '../../../kit/theme';
import { AccessStep } from './AccessStep';
import { CardsStep } from './CardsStep';
import { ContactStep } from './ContactStep';
import { GuardianReview } from './GuardianReview';
import { PhotoStep } from './PhotoStep';
import { PinStep } from './PinStep';
import { Question } from './Question';
import { LAST_STEP } from './StepPage';
import { useStepBack } from '../../../frame/useStepBack';
import { TitleBar } from '../../../frame/TitleBar';
import { useWizard, type StepProps } from './useWizard';

/**
 * The order counts: step n shows the entry at n - 1, and the step and goTo numbers inside the
 * screens follow the same order.
 */
const steps: ComponentType<StepProps>[] = [PhotoStep, CardsStep, AccessStep, ContactStep, PinStep];

/** Adds a guardian in six steps; one whom the school knows, or one's own, comes with the last step alone. */
export default function AddGuardian() {
  const wizard = useWizard();
  const [isSending, setSending] = useState(false);
  const { mode, step, isDiscarding, setDiscarding } = wizard;
  // Step 3 reads index 2, AccessStep. Step 6 reads index 5, past the end, so Step is undefined and
  // the review appears; a missing step ends there too.
  const Step = step && steps[step - 1];
  const color = SharedConfig.Colors.primaryTextColor;
  // The condition holds from step 2 on. While sending, the callback does nothing, so the wizard
  // does not move under a running request.
  useStepBack(!!step && step > 1, () => !isSending && wizard.goBack());
  const canDiscard = mode === 'link' || step === LAST_STEP;

  // Stands after the hooks, because React needs the same hooks to run on each render.
  if (wizard.isLost) return null;
  return (
    <View style={styles.page}>
      <TitleBar
        title={t(`accountAndSettings.${mode === 'edit' ? 'editAlternateCaregiver' : 'addGuardian'}`)}
        onBack={wizard.goBack}
        disabled={isSending}
      >
        {canDiscard && (
          <Touch disabled={isSending} onPress={() => setDiscarding(true)}>
            <StyledTextV2 h8 style={{ color }}>
              {t('common.discard')}
            </StyledTextV2>
          </Touch>
        )}
      </TitleBar>
      {!!step && (
        <Stepper t={t} stepNo={step} finalStep={LAST_STEP} flexValue={0.17} showTitleContent={false} />
      )}
      {Step ? <Step wizard={wizard} /> : <GuardianReview wizard={wizard} onSending={setSending} />}
      <Question
        isOpen={isDiscarding}
        title={t('guardian.discardNewGuardian')}
        desc={t('guardian.discardGuardianInputConfirmation')}
        confirm={t('common.discard')}
        primaryClick={wizard.discard}
        onClose={() => setDiscarding(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'white' } });
