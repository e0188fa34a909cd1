/*
 * Derives a child's button, status line and "who and when" from the two pairs of time and person
 * in its survey. A pair counts only when both halves are there.
 */
import { DD_MM_YY_hh_mm_A } from '../../core/constants/app';
import { formatDate } from '../../core/dates';
import { joinNames } from '../../core/text';
import type { ChildSurvey } from './types';

/**
 * Half a suffix is never shown: without a name or a time it is empty. The leading space sets it
 * off from the status text.
 */
const suffix = (person: ChildSurvey['completedBy'], time?: string) => {
  const name = joinNames(person?.firstname, person?.lastname);
  const at = formatDate(time, DD_MM_YY_hh_mm_A);
  return name && at ? ` ${name} • ${at}` : '';
};

/** How far a child's survey is: what its button says and the line below it, both as keys of texts. */
export function surveyState(survey: ChildSurvey) {
  const { completedAt, completedBy, lastUpdateAt, lastUpdateBy } = survey;
  // Checked before the last update, since a completed survey may carry that as well.
  if (completedAt && completedBy)
    return {
      isDone: true,
      button: 'survey.completed',
      status: 'survey.submittedBy',
      by: suffix(completedBy, completedAt),
    };
  if (lastUpdateAt && lastUpdateBy)
    return {
      isStarted: true,
      button: 'survey.continueSurvey',
      status: 'survey.lastUpdatedBy',
      by: suffix(lastUpdateBy, lastUpdateAt),
    };
  return { button: 'survey.startSurvey', status: 'survey.notStarted', by: '' };
}
