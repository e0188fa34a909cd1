import { DATETIME_FORMAT } from '../../core/constants/app';
import { now, readDate } from '../../core/dates';

/** Nothing is left to ask: the survey is over, or each child's is done. */
export const checkSurveyStatus = (
  surveys: { completedAt?: string | null; completedBy?: unknown }[] = [],
  closingTime = '',
): boolean =>
  now().isAfter(readDate(closingTime, DATETIME_FORMAT), 'day') ||
  surveys.every(survey => survey.completedAt && survey.completedBy);
