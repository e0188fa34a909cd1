/*
 * Fetches the parent survey, its texts and its settings, and steers which survey window opens. The
 * survey and the settings can each be had from GraphQL or from the survey service, and
 * askEitherForm is given both ways; either way the value ends up in the same shape in the store
 * and in the result. getOpenSurvey builds on the survey fetch and asks for the texts only
 * afterwards. startParentSurvey decides between the letter and the list of children, refreshing
 * the survey before it opens the list.
 */
import { askEitherForm, askGraphQL } from '../../../core/ask';
import { settleWithin } from '../../../core/async';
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
import type { ParentSurveyDetails, SurveySetting } from '../types';

const PSS_SERVICE_ENDPOINTS = {
  GET_PARENT_SURVEY: '/satisfaction-survey/get-survey-for-parent',
  SURVEY_NOTIFICATION_CONFIG: '/satisfaction-survey/get-survey-notification-config',
};
const pssReqBase = () => makeServiceClient({ baseURL: Config.PSS_MS_API_URL });

/**
 * Spread into the requests for the survey and for its settings, so that both go by the same flag
 * and module.
 */
export const ofSurvey = {
  flag: FEATURE_FLAGS.MS_PHASE_2C_PIM_PSS_DISABLED,
  module: MODULE_NAME.PARENT_SURVEY,
};

interface Texts {
  findAllSchoolConfig?: Listed<SurveySetting>;
}

/**
 * A function, so that the school is looked up at each call and not once when the module loads.
 */
const textsOfSchool = () => ({
  fkSchool: getSchoolIdByConfig(),
  key: [
    AppConstants.PSS_PROMPT_TITLE,
    AppConstants.PSS_PROMPT_DESCRIPTION,
    AppConstants.PSS_PROMPT_DESCRIPTION_LAST_DAY,
    AppConstants.PSS_TOAST_MESSAGE,
    AppConstants.PSS_PROMPT_CTA_TEXT,
  ],
});

/** Fetches the school's own texts for the survey; those held stay when it has none. */
export const getSchoolConfigPSS =
  (variables: object = textsOfSchool()): Thunk<Promise<GraphQLResult<Texts> | undefined>> =>
  async dispatch => {
    const data = await askGraphQL(dispatch, {
      name: 'getSchoolConfigPSS',
      module: MODULE_NAME.PARENT_SURVEY,
      query: gqlGetSchoolConfig,
      variables,
      read: (texts: Texts) => texts,
    });
    // An empty list leaves the store alone but is still returned, so a caller can see an answer
    // without texts.
    const value = data?.findAllSchoolConfig?.data;
    if (value?.length) dispatch(surveyTextsLoaded({ value }));
    return data && { data };
  };

async function msGetParentSurveyDetails(parentID: number, isWhole: boolean): Promise<ParentSurveyDetails> {
  const body = { parent_id: parentID, input_source: 'app' };
  const { data: survey } = await pssReqBase().post(PSS_SERVICE_ENDPOINTS.GET_PARENT_SURVEY, body);
  // A child without an id adds an empty array, which flatMap drops: ids 7, none and 9 give [7, 9].
  const child_ids = (survey?.child_surveys ?? []).flatMap(({ child }: any) => child?.id ?? []);
  // The empty object counts as an answer, unlike undefined, so the caller stores it.
  if (!child_ids.length) return {};
  // Most days there is nothing to ask a parent, and no screen reads what more there is.
  const short = modifyParentSurvey(survey, [{}, {}]);
  // The short form was built with empty objects in place of the class and level replies. With
  // isWhole set, both are asked for even when the survey is over.
  if (!isWhole && isOver(short)) return short;
  // A failed request turns into an empty object. Otherwise Promise.all would reject, and the
  // survey already fetched would be lost for want of a class or level.
  const ask = (url: string, more = {}) =>
    childReqBase()
      .post(url, { child_ids, ...more })
      .then(reply => retrieveListOrObject(reply, false))
      .catch(() => ({}));
  const { GET_CHILD_CLASS_AT_BY_CHILD_IDS, GET_CURRENT_CHILD_LEVEL_BY_CHILD_IDS } = CHILD_SERVICE_ENDPOINT;
  // The order of the two replies matters: the class comes first, the level second.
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
  (
    asked: { parentID?: number; time?: string } = {},
    isWhole = false,
  ): Thunk<Promise<GraphQLResult<{ getSurveyForParent: ParentSurveyDetails }> | undefined>> =>
  async (dispatch, getState) => {
    // Both values are optional for the caller: the parent defaults to the signed-in user's, the
    // time to now. Without a parent ID nothing is asked.
    const { parentID = getState().userDetails.data?.me?.parent?.ID, time = now().format(DATE_FORMAT_IS) } =
      asked;
    if (!parentID) return undefined;
    const request = startRequest('survey');
    const value = await askEitherForm<ParentSurveyDetails>(dispatch, {
      ...ofSurvey,
      name: 'GetParentSurveyDetails',
      mono: {
        query: gqlGetSurveyForParent,
        variables: { parentID, time, source: 'app' },
        // A reply without a survey becomes an empty object, so it passes the check for a missing
        // value below and reaches the store as an answer.
        read: (data: { getSurveyForParent?: ParentSurveyDetails }) => data.getSurveyForParent ?? {},
      },
      // The time isn't passed on here; the service's way takes the school's clock for itself when
      // it asks for the classes.
      ms: () => msGetParentSurveyDetails(parentID, isWhole),
      isServiceQuiet: true,
    });
    if (!value) return undefined;
    dispatch(surveyLoaded({ value, request }));
    return { data: { getSurveyForParent: value } };
  };

/** Fetches the survey, and the school's texts for it, where there is something left to answer. */
export const getOpenSurvey =
  (): Thunk<Promise<{ survey: ParentSurveyDetails; texts: SurveySetting[] } | undefined>> =>
  async dispatch => {
    // The texts wait for the survey, since a survey that is missing or over needs none. If they
    // can't be had, the survey is still returned, with an empty list of texts.
    const survey = (await dispatch(getParentSurveyDetails()))?.data?.getSurveyForParent;
    if (!survey || isOver(survey)) return undefined;
    const texts = await dispatch(getSchoolConfigPSS());
    return { survey, texts: texts?.data?.findAllSchoolConfig?.data ?? [] };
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
      isServiceQuiet: true,
    });
    // An empty list of settings is truthy and goes on to the store; only a missing answer stops
    // here.
    if (!value) return undefined;
    dispatch(surveyLetterLoaded({ value }));
    return { data: { getSurveyNotificationConfig: { data: value } } };
  };

/**
 * These set a value and don't flip the one held: called without an argument, both pass false.
 */
export const toggleGMMessageModal = (value = false) => surveyLetterToggled({ value });
export const toggleChildSelection = (value = false) => surveyChildrenToggled({ value });

export const VISITED_LETTER = 'visitedGMScreen';

/** How long the parent waits for what has been answered meanwhile; then the surveys show as they were. */
const PATIENCE = 2000;

/** Leads to the parent's children; by way of the school's letter, until it has been seen. */
export const startParentSurvey = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  // Only a stored true counts as seen; a missing entry or any other value leads to the letter.
  const isSeen = (await getItem(VISITED_LETTER)) === true;
  // This path ends with the letter, without fetching the survey or opening the list.
  if (!isSeen) return void dispatch(toggleGMMessageModal(true));
  await settleWithin(PATIENCE, dispatch(getParentSurveyDetails()));
  // Read after the wait, so that surveys which arrived in time are the ones checked. Without any
  // child survey the list stays shut.
  const { childSurveys } = getState().parentSatisfactionSurvey.parentSurveyDetails;
  if (childSurveys?.length) dispatch(toggleChildSelection(true));
};
