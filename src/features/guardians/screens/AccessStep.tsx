/*
 * Third wizard step: the parent ticks children and gives each a relationship and a validity, and
 * the button leads on to step 4 once the choice is complete.
 */
import { t } from '../../../i18n/t';
import { areAllRelated, unnamedRelations } from '../wizard';
import { ChildAccess } from './ChildAccess';
import { StepPage } from './StepPage';
import type { StepProps } from './useWizard';

export function AccessStep({ wizard }: StepProps) {
  const { access } = wizard.state;
  // Areas to fill are checked together: a ticked child, relationships for them, and no relation
  // left unnamed.
  const isComplete =
    access.selectedChildId.length > 0 && areAllRelated(access) && !unnamedRelations(access).length;
  return (
    <StepPage
      step={3}
      title={t('guardian.checkInOutAccess')}
      button={t('common.next')}
      disabled={!isComplete}
      onNext={() => wizard.goTo(4)}
    >
      <ChildAccess access={access} onChange={wizard.held('access')[1]} allowMultiple />
    </StepPage>
  );
}
