/*
 * Second wizard step: CardPictures puts both sides of the identity card into the wizard's state,
 * and the button to step 3 is disabled until front and back are there.
 */
import { t } from '../../../i18n/t';
import { StyledTextV2 } from '../../../kit/StyledText';
import { CardPictures } from './CardPictures';
import { StepPage } from './StepPage';
import type { StepProps } from './useWizard';

export const CardsStep = ({ wizard }: StepProps) => (
  <StepPage
    step={2}
    title={t('common.uploadNRIC')}
    button={t('common.next')}
    disabled={!wizard.state.front || !wizard.state.back}
    onNext={() => wizard.goTo(3)}
  >
    <StyledTextV2 h8>{t('common.infoTextNRICUpload')}</StyledTextV2>
    <CardPictures wizard={wizard} />
  </StepPage>
);
