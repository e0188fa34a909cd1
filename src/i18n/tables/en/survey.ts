/**
 * English texts for the parent survey, with separate wording for its last day. Both prompts need a
 * `date` for their slot. `gmLinkTextZh` is the Chinese twin of `gmLinkText` and sits here, as `zh`
 * has no survey table.
 */
export const survey = {
  startSurvey: 'Start Survey',
  notStarted: 'Not started',
  completed: 'Completed Survey',
  submittedBy: 'Submitted by:',
  continueSurvey: 'Continue Survey',
  lastUpdatedBy: 'Last edited by:',
  parentSurvey: 'Parent Satisfaction Survey',
  completeTheSurvey: 'Please complete the survey by',
  promptDescription: 'Please be reminded to complete the Parent Satisfaction Survey by {{date}}.',
  promptDescriptionLastDay:
    'Today is the last day for survey submissions. Please be reminded to complete the Parent Satisfaction Survey by TODAY, {{date}}.',
  toastMessage: 'Take the Parent Satisfaction Survey',
  toastMessageLastDay: 'Last day to take the Parent Satisfaction Survey',
  gmLinkText: 'Read our Letter to Parents',
  gmLinkTextZh: '请阅读我们致家长的信函',
};
