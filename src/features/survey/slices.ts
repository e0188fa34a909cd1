/*
 * Keeps the survey's part of the store: what was loaded, and which of its two windows are open.
 * Each action carries a whole new value for one field and leaves the others as they were, so a
 * load that comes in late can't undo another's result.
 */
import { action } from '../../core/action';
import { on, slice } from '../../state/slice';
import type { ParentSurveyDetails, SurveySetting } from './types';

export const surveyTextsLoaded = action<{ value: SurveySetting[] }>('UPDATE_PSS_CONFIG');
export const surveyLoaded = action<{ value: ParentSurveyDetails }>('PARENT_SURVEY_DETAILS');
export const surveyLetterLoaded = action<{ value: SurveySetting[] }>('SURVEY_NOTIFICATION_CONFIG');
/**
 * Despite the type's name nothing is flipped: the reducer sets the value it is given, so closing
 * twice does no harm.
 */
export const surveyLetterToggled = action<{ value: boolean }>('TOGGLE_GM_MESSAGE_MODAL');
export const surveyChildrenToggled = action<{ value: boolean }>('CHILD_SELECTION');

interface Survey {
  pssConfigs: SurveySetting[];
  /**
   * Replaced as a whole by each load. Its initial empty record counts as over in isOver, so before
   * the first reply it looks the same as having no survey.
   */
  parentSurveyDetails: ParentSurveyDetails;
  notificationSurveyConfig: SurveySetting[];
  /** The letter to the parents is open. */
  messageModalStatus: boolean;
  /** The list of children is open. */
  childSelection: boolean;
}

export const surveySlices = {
  parentSatisfactionSurvey: slice<Survey>({
    initial: {
      pssConfigs: [],
      parentSurveyDetails: {},
      notificationSurveyConfig: [],
      messageModalStatus: false,
      childSelection: false,
    },
    on: [
      on(surveyTextsLoaded, (held, { value }) => ({ ...held, pssConfigs: value })),
      on(surveyLoaded, (held, { value }) => ({ ...held, parentSurveyDetails: value })),
      on(surveyLetterLoaded, (held, { value }) => ({ ...held, notificationSurveyConfig: value })),
      on(surveyLetterToggled, (held, { value }) => ({ ...held, messageModalStatus: value })),
      on(surveyChildrenToggled, (held, { value }) => ({ ...held, childSelection: value })),
    ],
    stored: false,
  }),
};
