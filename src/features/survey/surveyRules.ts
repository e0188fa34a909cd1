import { DATETIME_FORMAT } from '../../core/constants/app';
import { now, readDate } from '../../core/dates';
import type { ParentSurveyDetails } from './types';

/** Nothing is left to ask: the survey is over, or each child's is done. */
export const checkSurveyStatus = (
  surveys: { completedAt?: string | null; completedBy?: unknown }[] = [],
  closingTime = '',
): boolean =>
  now().isAfter(readDate(closingTime, DATETIME_FORMAT), 'day') ||
  surveys.every(survey => survey.completedAt && survey.completedBy);

/** There is no survey, or nothing left of it to ask. */
export const isOver = ({ childSurveys = [], closureDate }: ParentSurveyDetails): boolean =>
  !childSurveys.length || checkSurveyStatus(childSurveys, closureDate);
