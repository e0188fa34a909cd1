/*
 * Fetches a parent's survey and the survey notifications and evens out how the answers look. In
 * both, undefined means that no answer came, which is different from the `{}` of a parent without
 * a survey.
 */
import { isGraphQL } from './replying';
import type { Thunk } from '../../core/types';
import * as survey from '../../features/survey/actions/survey';
import { surveyLoaded } from '../../features/survey/slices';
import type { ParentSurveyDetails } from '../../features/survey/types';

interface Survey {
  data?: { getSurveyForParent?: ParentSurveyDetails };
}

/** Who is no parent has no survey. */
export const getParentSurveyDetails =
  (asked: { parentID?: number; time?: string } = {}): Thunk<Promise<Survey | undefined>> =>
  async dispatch => {
    // Without an id no request is made; the stored survey is replaced by an empty one.
    if (!asked.parentID) {
      dispatch(surveyLoaded({ value: {} }));
      return {};
    }
    const answer = await dispatch(survey.getParentSurveyDetails(asked, true));
    const isNone = !isGraphQL(survey.ofSurvey.flag) && !answer?.data?.getSurveyForParent.childSurveys;
    // A missing answer stays undefined; just an answer without child surveys, and not from
    // GraphQL, turns into `{}`.
    return answer && isNone ? {} : answer;
  };

/** The two backends count in different places. */
export const getSurveyNotificationConfig = (): Thunk<Promise<object | undefined>> => async dispatch => {
  const answer = await dispatch(survey.getSurveyNotificationConfig());
  if (!answer) return undefined;
  const { data } = answer.data.getSurveyNotificationConfig;
  // Counted from the entries received: three entries give 3 in both places.
  const totalCount = data.length;
  return { totalCount, data: { getSurveyNotificationConfig: { totalCount, data } } };
};
