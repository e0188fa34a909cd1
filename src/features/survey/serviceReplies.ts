/*
 * Reshapes raw replies into the records that the survey screens use. The lists of names drive the
 * mapping of plain fields, while modifyParentSurvey builds the nested child by hand and joins in
 * the labels of class and centre, looked up by the child's id.
 */
import { retrieveObjectMapper } from '../../core/mapping';
import type { ParentSurveyDetails, SurveySetting } from './types';

/**
 * In a pair the app's name comes first and the reply's second: 'imageKey:image_key' reads
 * image_key and gives imageKey. A single name serves for both.
 */
const PERSON = ['ID:id', 'firstname', 'lastname', 'email', 'imageKey:image_key'];
const CHILD = [
  ...['ID:id', 'firstname', 'lastname', 'fullname'],
  ...['imageKey:image_key', 'imageKeyPresignedURL:image_key_presigned_url'],
];
const SURVEY = [
  ...['centreLabel:centre_label', 'childLevel:child_level', 'surveyLink:survey_link'],
  ...['lastUpdateAt:last_update_at', 'completedAt:completed_at'],
];

const SETTING = ['ID:id', 'key', 'value', 'active', 'createdAt:created_at', 'createdBy:created_by'];

export const modifyConfigResponse = (settings: object[]) =>
  settings.map(setting => retrieveObjectMapper(setting, SETTING) as SurveySetting);

type ByChild = Record<string, { id?: number; label?: string } | undefined>;

/** The survey service knows no classes and centres; the child service names them by the child's id. */
export const modifyParentSurvey = (
  { closure_date, child_surveys = [] }: any,
  [classes, centres]: [ByChild, ByChild],
): ParentSurveyDetails => {
  // A child that isn't in the map gets a record with both fields undefined, so its survey is kept
  // and readers can still reach into class and centre.
  const labelled = (found?: ByChild[string]) => ({ ID: found?.id, label: found?.label });
  return {
    closureDate: closure_date,
    childSurveys: child_surveys.map(({ child = {}, last_update_by, completed_by, ...survey }: any) => ({
      ...retrieveObjectMapper(survey, SURVEY),
      child: {
        ...retrieveObjectMapper(child, CHILD),
        childClassAt: { class: labelled(classes[child.id]) },
        currentLevel: { centre: labelled(centres[child.id]) },
      },
      ...(last_update_by && { lastUpdateBy: retrieveObjectMapper(last_update_by, PERSON) }),
      ...(completed_by && { completedBy: retrieveObjectMapper(completed_by, PERSON) }),
    })),
  };
};
