/**
 * Holds the GraphQL queries for the survey and its settings. The selection of a person is spliced
 * into the survey query twice, for the last update and the completion; the time variable serves
 * only to pick each child's class.
 */
const person = '{ ID firstname lastname email imageKey }';

export const gqlGetSurveyForParent = `query getSurveyForParent($parentID: Int!, $time: Datetime!, $source: String) {
  getSurveyForParent(parentID: $parentID, source: $source) {
    closureDate
    childSurveys {
      child {
        ID firstname lastname fullname imageKey imageKeyPresignedURL
        childClassAt(time: $time) { class { ID label } }
        currentLevel { centre { ID label } }
      }
      centreLabel childLevel surveyLink lastUpdateAt completedAt
      lastUpdateBy ${person}
      completedBy ${person}
    }
  }
}`;

export const gqlGetSurveyNotificationConfig = `query getSurveyNotificationConfig {
  getSurveyNotificationConfig { totalCount data { ID key value createdAt createdBy active } }
}`;
