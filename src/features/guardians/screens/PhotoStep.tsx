/*
 * Step 1 of the wizard: a picked photo goes straight into the wizard's state, and the way to step
 * 2 stays shut until there is one.
 */
import { t } from '../../../i18n/t';
import { StyledTextV2 } from '../../../kit/StyledText';
import { GuardianPhoto } from './GuardianPhoto';
import { StepPage } from './StepPage';
import type { StepProps } from './useWizard';

export const PhotoStep = ({ wizard: { state, update, goTo } }: StepProps) => (
  <StepPage
    step={1}
    title={t('common.guardianPhoto')}
    button={t('common.next')}
    disabled={!state.photo}
    onNext={() => goTo(2)}
  >
    <StyledTextV2 h8>{t('accountAndSettings.guardianAddPhoto')}</StyledTextV2>
    <GuardianPhoto photo={state.photo} canChange onPicked={photo => update({ photo })} />
  </StepPage>
);
