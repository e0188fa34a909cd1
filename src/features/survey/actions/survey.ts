import { askEitherForm, askGraphQL } from '../../../core/ask';
import { Config, getSchoolIdByConfig } from '../../../core/config';
import {
  AppConstants,
  DATE_FORMAT_IS,
  DATETIME_FORMAT,
  FEATURE_FLAGS,
  MODULE_NAME,
} from '../../../core/constants/app';
import { now, schoolClock } from '../../../core/dates';
import { gqlGetSchoolConfig } from '../../../core/documents';
import { CHILD_SERVICE_ENDPOINT, childReqBase, makeServiceClient } from '../../../core/service';
import { getItem } from '../../../core/storage';
import type { GraphQLResult, Listed, Thunk } from '../../../core/types';
import { retrieveListOrObject } from '../../../core/utils';
import { startRequest } from '../../../state/requests';
import { gqlGetSurveyForParent, gqlGetSurveyNotificationConfig } from '../documents';
import { modifyConfigResponse, modifyParentSurvey } from '../serviceReplies';
import {
  surveyChildrenToggled,
  surveyLetterLoaded,
  surveyLetterToggled,
  surveyLoaded,
  surveyTextsLoaded,
} from '../slices';
import { isOver } from '../surveyRules';
import type { ChildSurvey, ParentSurveyDetails, SurveySetting } from '../types';

const PSS_SERVICE_ENDPOINTS = {
  GET_PARENT_SURVEY: '/satisfaction-survey/get-survey-for-parent',
  SURVEY_NOTIFICATION_CONFIG: '/satisfaction-survey/get-survey-notification-config',
};
const pssReqBase = () => makeServiceClient({ baseURL: Config.PSS_MS_API_URL });

const ofSurvey = { flag: FEATURE_FLAGS.MS_PHASE_2C_PIM_PSS_DISABLED, module: MODULE_NAME.PARENT_SURVEY };

/** Fetches the school's own texts for the survey; those held stay when it has none. */
export const getSchoolConfigPSS = (): Thunk<Promise<SurveySetting[]>> => async dispatch => {
  const { PSS_PROMPT_TITLE, PSS_PROMPT_DESCRIPTION, PSS_PROMPT_DESCRIPTION_LAST_DAY } = AppConstants;
  const texts = [PSS_PROMPT_TITLE, PSS_PROMPT_DESCRIPTION, PSS_PROMPT_DESCRIPTION_LAST_DAY];
  const value = await askGraphQL<SurveySetting[]>(dispatch, {
    name: 'getSchoolConfigPSS',
    module: MODULE_NAME.PARENT_SURVEY,
    query: gqlGetSchoolConfig,
    variables: {
      fkSchool: getSchoolIdByConfig(),
      key: [...texts, AppConstants.PSS_TOAST_MESSAGE, AppConstants.PSS_PROMPT_CTA_TEXT],
    },
    read: (data: { findAllSchoolConfig?: Listed<SurveySetting> }) => data.findAllSchoolConfig?.data ?? [],
  });
  if (value?.length) dispatch(surveyTextsLoaded({ value }));
  return value ?? [];
};

async function msGetParentSurveyDetails(parentID: number): Promise<ParentSurveyDetails> {
  const body = { parent_id: parentID, input_source: 'app' };
  const { data: survey } = await pssReqBase().post(PSS_SERVICE_ENDPOINTS.GET_PARENT_SURVEY, body);
  const child_ids = (survey?.child_surveys ?? []).flatMap(({ child }: any) => child?.id ?? []);
  if (!child_ids.length) return {};
  // Most days there is nothing to ask a parent, and nobody reads what more there is.
  if (isOver(modifyParentSurvey(survey, [{}, {}]))) return modifyParentSurvey(survey, [{}, {}]);
  const ask = (url: string, more = {}) =>
    childReqBase()
      .post(url, { child_ids, ...more })
      .then(reply => retrieveListOrObject(reply, false))
      .catch(() => ({}));
  const { GET_CHILD_CLASS_AT_BY_CHILD_IDS, GET_CURRENT_CHILD_LEVEL_BY_CHILD_IDS } = CHILD_SERVICE_ENDPOINT;
  return modifyParentSurvey(
    survey,
    await Promise.all([
      ask(GET_CHILD_CLASS_AT_BY_CHILD_IDS, { at: schoolClock().format(DATETIME_FORMAT) }),
      ask(GET_CURRENT_CHILD_LEVEL_BY_CHILD_IDS),
    ]),
  );
}

/** Fetches the parent's survey. Resolves to nothing when it couldn't be had; the store then stays as it was. */
export const getParentSurveyDetails =
  (): Thunk<Promise<ParentSurveyDetails | undefined>> => async (dispatch, getState) => {
    const parentID: number | undefined = getState().userDetails.data?.me?.parent?.ID;
    if (!parentID) return undefined;
    const request = startRequest('survey');
    const value = await askEitherForm<ParentSurveyDetails>(dispatch, {
      ...ofSurvey,
      name: 'GetParentSurveyDetails',
      mono: {
        query: gqlGetSurveyForParent,
        variables: { parentID, time: now().format(DATE_FORMAT_IS), source: 'app' },
        read: (data: { getSurveyForParent?: ParentSurveyDetails }) => data.getSurveyForParent ?? {},
      },
      ms: () => msGetParentSurveyDetails(parentID),
      isQuiet: true,
    });
    if (value) dispatch(surveyLoaded({ value, request }));
    return value;
  };

/** Fetches the survey, and the school's texts for it, where there is something left to answer. */
export const getOpenSurvey =
  (): Thunk<Promise<{ survey: ParentSurveyDetails; texts: SurveySetting[] } | undefined>> =>
  async dispatch => {
    const survey = await dispatch(getParentSurveyDetails());
    if (!survey || isOver(survey)) return undefined;
    return { survey, texts: await dispatch(getSchoolConfigPSS()) };
  };

/** Fetches the survey's settings; one of them is the letter to the parents. */
export const getSurveyNotificationConfig =
  (): Thunk<Promise<GraphQLResult | undefined>> => async dispatch => {
    const value = await askEitherForm<SurveySetting[]>(dispatch, {
      ...ofSurvey,
      name: 'GetSurveyNotificationConfig',
      mono: {
        query: gqlGetSurveyNotificationConfig,
        read: (data: { getSurveyNotificationConfig?: Listed<SurveySetting> }) =>
          data.getSurveyNotificationConfig?.data ?? [],
      },
      async ms() {
        const reply = await pssReqBase().get(PSS_SERVICE_ENDPOINTS.SURVEY_NOTIFICATION_CONFIG);
        return modifyConfigResponse(retrieveListOrObject(reply));
      },
      isQuiet: true,
    });
    if (!value) return undefined;
    dispatch(surveyLetterLoaded({ value }));
    return { data: { getSurveyNotificationConfig: { data: value } } };
  };

export const toggleGMMessageModal = (value = false) => surveyLetterToggled({ value });
export const toggleChildSelection = (value = false) => surveyChildrenToggled({ value });

export const VISITED_LETTER = 'visitedGMScreen';

/** Leads to the parent's children; by way of the school's letter, until it has been seen. */
export const startParentSurvey =
  (childSurveys: ChildSurvey[] = []): Thunk<Promise<void>> =>
  async dispatch => {
    if (!childSurveys.length) return;
    const isSeen = (await getItem(VISITED_LETTER)) === true;
    dispatch(isSeen ? toggleChildSelection(true) : toggleGMMessageModal(true));
  };
