import { AppConstants, DATETIME_FORMAT, DD_MMMM_YYYY } from '../../core/constants/app';
import { now, readDate } from '../../core/dates';
import { getConfigValue } from '../../core/utils';
import { t } from '../../i18n/t';
import type { SurveySetting } from './types';

const closing = (closureDate?: string) => readDate(closureDate, DATETIME_FORMAT);

const filled = (text: string, values: Record<string, string>) =>
  Object.entries(values).reduce(
    (done, [name, value]) => done.replace(new RegExp(`{{${name}}}`, 'gi'), () => value),
    text,
  );

export const surveyTitle = (texts: SurveySetting[]) =>
  getConfigValue(texts, AppConstants.PSS_PROMPT_TITLE) || t('survey.parentSurvey');

export const startLabel = (texts: SurveySetting[]) =>
  getConfigValue(texts, AppConstants.PSS_PROMPT_CTA_TEXT) || t('survey.startSurvey');

export const isLastDay = (closureDate?: string) => closing(closureDate).isSame(now(), 'day');

export const closureDay = (closureDate?: string) => closing(closureDate).format(DD_MMMM_YYYY);

export const closureDayZh = (closureDate?: string) => {
  const day = closing(closureDate);
  return day.isValid()
    ? `请在 ${day.format('YYYY')} 年 ${day.format('MM')} 月 ${day.format('DD')} 日前完成。`
    : '';
};

/** What the prompt says, in English and in Chinese; the school writes both into one text, English first. */
export function promptTexts(texts: SurveySetting[], closureDate?: string): string[] {
  // The placeholder stays in the built-in text as it does in the school's own.
  const date = { date: '{{date}}' };
  const description = isLastDay(closureDate)
    ? getConfigValue(texts, AppConstants.PSS_PROMPT_DESCRIPTION_LAST_DAY) ||
      t('survey.promptDescriptionLastDay', date)
    : getConfigValue(texts, AppConstants.PSS_PROMPT_DESCRIPTION) || t('survey.promptDescription', date);
  const border = description.search(/[\u4e00-\u9fa5]/);
  const [english, chinese] =
    border < 0 ? [description, ''] : [description.slice(0, border), description.slice(border)];
  const day = closing(closureDate);
  return [
    filled(english, { date: day.format(DD_MMMM_YYYY) }),
    filled(chinese, { year: day.format('YYYY'), month: day.format('MM'), day: day.format('DD') }),
  ]
    .map(text => text.trim())
    .filter(Boolean);
}

/** The school's letter to the parents, as HTML. `{{survey_url}}` stays: it marks the link that starts the survey. */
export function getNotificationBody(settings: SurveySetting[], closureDate?: string): string {
  const day = closing(closureDate);
  return filled(getConfigValue(settings, AppConstants.SURVEY_BODY), {
    closure_date: day.format(DD_MMMM_YYYY),
    survey_year: day.format('YYYY'),
    survey_month: day.format('M'),
    survey_day: day.format('DD'),
  });
}

/** A letter that is no whole page gets one around it that fits a phone. */
export const addHeadAndMetaToHTML = (letter: string, linkColour: string) =>
  letter.includes('<head>')
    ? letter
    : `<!doctype html><html><head><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>
  iframe, object, embed { width: 100% !important; height: auto !important }
  img, video { height: auto }
  body * { max-width: 100% }
  body { width: 85%; margin: 8px auto; font-family: sans-serif; overflow-wrap: anywhere }
  a { color: ${linkColour}; text-decoration-color: ${linkColour} }
</style></head><body>${letter}</body></html>`;
