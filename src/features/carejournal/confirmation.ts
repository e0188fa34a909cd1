/*
 * Turns a filled-in form into the rows a parent checks before sending. The kind's id picks which
 * fields are read, then empty rows are dropped, so the list can shrink to the child's name alone.
 * Remarks, wet reasons and the look of a poo are not listed.
 */
import { AppConstants } from '../../core/constants/app';
import { t } from '../../i18n/t';
import type { CareEntryForm } from './entryForm';
import type { RecordedKind } from './kinds';

const changeDetailsOf = (form: CareEntryForm) => {
  if (form.showerOrWipeCheck) return t('careJournal.showerOrWipeDown');
  if (form.isWetCheck) return t('careJournal.wet');
  return form.pooCheck ? t('careJournal.poo') : '';
};

/** What the parent is about to send, as lines of a label and a value; what wasn't entered is left out. */
export function getConfirmationModalDetails(
  form: CareEntryForm,
  { id }: Pick<RecordedKind, 'id'>,
  childName: string,
): [label: string, value: string][] {
  const child: [string, string] = [t('common.child'), childName];
  // Only the builder for this id is called. An id outside the three would find no function and
  // throw.
  const entered: [string, string | undefined][] = {
    [AppConstants.MILK_ID]: (): [string, string | undefined][] => [
      [t('careJournal.feedTime'), form.feedTime],
      [t('careJournal.milkType'), form.milkType?.name],
      [t('careJournal.milkAmount'), form.milkAmount && `${form.milkAmount} ml`],
    ],
    [AppConstants.SOLID_ID]: (): [string, string | undefined][] => [
      [t('careJournal.feedTime'), form.feedTime],
      [t('careJournal.mealType'), form.mealType?.name],
      [t('careJournal.servings'), form.mealServing && String(form.mealServing.value)],
    ],
    [AppConstants.DIAPER_ID]: (): [string, string | undefined][] => [
      [t('careJournal.changeTime'), form.feedTime],
      [t('careJournal.changeDetails'), changeDetailsOf(form)],
    ],
  }[id]();
  // An amount of '' stays '' and its row goes, while '120' shows as '120 ml'. The child's row
  // skips this test.
  return [child, ...entered.filter((line): line is [string, string] => !!line[1])];
}
