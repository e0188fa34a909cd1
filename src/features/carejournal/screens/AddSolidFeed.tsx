/*
 * Draws the solid-feed form, with meal and serving read from page.form and sent to page.change as
 * one field each.
 */
import { t } from '../../../i18n/t';
import { solidServingAmounts } from '../options';
import { Choice, type FormProps, Halves, RemarkField, TimeField, Title } from './fields';

/**
 * A serving is kept as the whole option because activityJson sends its numeric value; the meal is
 * sent by its id.
 */
export const AddSolidFeed = ({ page }: FormProps) => (
  <>
    <Title>{t('careJournal.addSolidFeed')}</Title>
    <TimeField page={page} label={t('careJournal.feedTime')} />
    <Halves>
      <Choice
        label={t('careJournal.mealType')}
        options={page.mealTypesData}
        selected={page.form.mealType}
        isLocked={page.isLocked}
        onChange={mealType => page.change({ mealType })}
      />
      <Choice
        label={t('careJournal.serving', { defaultValue: 'Serving(s)' })}
        options={solidServingAmounts}
        selected={page.form.mealServing}
        isLocked={page.isLocked}
        onChange={mealServing => page.change({ mealServing })}
      />
    </Halves>
    <RemarkField page={page} limit={page.remarkCharacterCount} />
  </>
);
