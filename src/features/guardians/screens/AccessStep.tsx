import { useState } from 'react';
import { t } from '../../../i18n/t';
import { areAllRelated, unnamedRelations } from '../wizard';
import { ChildAccess } from './ChildAccess';
import { StepPage } from './StepPage';
import type { StepProps } from './useWizard';

export function AccessStep({ wizard }: StepProps) {
  const [access, setAccess] = useState(wizard.state.access);
  const isComplete =
    access.selectedChildId.length > 0 && areAllRelated(access) && !unnamedRelations(access).length;
  return (
    <StepPage
      step={3}
      title={t('guardian.checkInOutAccess')}
      button={t('common.next')}
      disabled={!isComplete}
      onNext={() => {
        wizard.update({ access });
        wizard.goTo(4);
      }}
    >
      <ChildAccess access={access} onChange={setAccess} allowMultiple />
    </StepPage>
  );
}
