/*
 * Shows the chosen lesson plans in a planning field and leaves every change to the host. The plans
 * go to a MultiChildSelect with its text input turned off, so it serves to display and remove
 * them, while `onEdit` belongs to the field around it.
 */
import type { Translate } from '../../../i18n/t';
import { MultiChildSelect } from '../people/MultiChildSelect';
import type { KeyedText } from './goalTexts';
import type { SelectedLessonPlan } from './LessonPlanSelector';
import { PlanningField } from './PlanningField';

export interface LessonPlanProps {
  /**
   * The same shape in which LessonPlanSelector keeps its choice, with `Id` and `name`.
   */
  data?: readonly SelectedLessonPlan[] | null;
  onEdit?: () => void;
  disableEdit?: boolean;
  /** A plan was tapped; its host removes it. */
  handleRemoveSelectedLesson?: (plan: SelectedLessonPlan) => void;
  translation?: Translate;
}

/** The lesson plans chosen for an activity. */
export function LessonPlan({ data, translation, ...props }: LessonPlanProps) {
  const plans = data ?? [];
  // The default text is used twice: as `defaultValue` for the translation, and directly when no
  // `translation` is given.
  const say = ([key, defaultValue]: KeyedText) => translation?.(key, { defaultValue }) ?? defaultValue;
  const label = say(['common.lessonPlan', 'Theme 课程主题内容']);
  return (
    <PlanningField
      isEmpty={!plans.length}
      label={label}
      heading={label}
      addText={say(['common.addLeassonPlan', 'Add Theme 课程主题内容'])}
      editText={say(['common.edit', 'Edit'])}
      disableEdit={props.disableEdit}
      onEdit={props.onEdit}
    >
      <MultiChildSelect
        selectedOptions={plans}
        hasInputTextOption={false}
        disableInputFieldClick
        hasShowMoreOption
        translation={translation}
        handleRemoveItemFromSelect={plan => props.handleRemoveSelectedLesson?.(plan)}
      />
    </PlanningField>
  );
}
