/*
 * Checks the survey's texts, states and replies, and the dismissal of announcements, against a
 * fixed clock and the real English texts. The expected strings therefore depend on the English
 * table as well as on the code.
 */
import { en } from '../../i18n/tables/en';
import { installTexts } from '../../i18n/t';
import { isDismissed } from '../messages/dismissal';
import { modifyParentSurvey } from './serviceReplies';
import { surveyState } from './surveyState';
import { addHeadAndMetaToHTML, getNotificationBody, promptTexts } from './surveyTexts';

beforeAll(() => {
  // At noon on 1 March the survey closing on 5 March is still running, and the one closing on 1
  // March has its last day.
  jest.useFakeTimers({ now: new Date('2025-03-01T12:00') });
  installTexts(en);
});
afterAll(() => void jest.useRealTimers());

const texts = (value: string) => [{ key: 'pss_prompt_description', value }];

// An empty description falls back on the built-in text. A mixed one is cut at the first Chinese
// character, and a part that ends up empty is left out, so a purely Chinese text gives one part.
test.each([
  ['', ['Please be reminded to complete the Parent Satisfaction Survey by 05 March 2025.']],
  ['By {{date}}. 在{{year}}年{{MONTH}}月{{day}}日', ['By 05 March 2025.', '在2025年03月05日']],
  ['请完成', ['请完成']],
])('the prompt of "%s"', (description, parts) =>
  expect(promptTexts(texts(description), '2025-03-05 23:59:59')).toEqual(parts),
);

test('the last day has words of its own', () => {
  expect(promptTexts(texts('Soon'), '2025-03-01 23:59:59')[0]).toMatch(
    /^Today is the last day .* 01 March 2025/,
  );
});

// Names of placeholders match in either case. The month has no leading zero but the day does: 3
// and 05.
test("the letter's dates are filled in, and the link that starts the survey stays", () => {
  const value = '{{CLOSURE_DATE}}|{{survey_year}}|{{survey_month}}|{{survey_day}}|{{survey_url}}';
  const letter = getNotificationBody([{ key: 'survey_body', value }], '2025-03-05 23:59:59');
  expect(letter).toBe('05 March 2025|2025|3|05|{{survey_url}}');
  expect(addHeadAndMetaToHTML(letter, 'red')).toContain(`<body>${letter}</body>`);
  expect(addHeadAndMetaToHTML('<head></head>', 'red')).toBe('<head></head>');
});

const by = { ID: 1, firstname: 'Mei' };
const at = '2024-04-03 14:05:00';

// The third row has a person without a name: the survey still counts as started, only the suffix
// is dropped. In the last row completion wins over the update.
test.each([
  [{}, 'survey.startSurvey', ''],
  [{ lastUpdateAt: at, lastUpdateBy: by }, 'survey.continueSurvey', ' Mei • 03/04/24 02:05PM'],
  [{ lastUpdateAt: at, lastUpdateBy: { ID: 1 } }, 'survey.continueSurvey', ''],
  [{ lastUpdateAt: at, completedAt: at, completedBy: by }, 'survey.completed', ' Mei • 03/04/24 02:05PM'],
])('the survey %j', (survey, button, suffix) =>
  expect(surveyState(survey)).toMatchObject({ button, by: suffix }),
);

test('a child that the child service leaves out has a survey all the same', () => {
  const [survey] = modifyParentSurvey({ child_surveys: [{ child: { id: 1 }, survey_link: 'x' }] }, [
    {},
    {},
  ]).childSurveys!;
  expect(survey).toMatchObject({ surveyLink: 'x', child: { ID: 1, childClassAt: { class: {} } } });
  expect(survey).not.toHaveProperty('lastUpdateBy');
});

const record = { lastDismissedID: 5, dismissedDate: '2025-03-01', dismissed: true };

// The number, the day and the flag must all agree; each row after the first breaks one of them,
// and the last has no record at all.
test.each([
  [record, true],
  [{ ...record, dismissedDate: '2025-02-28' }, false],
  [{ ...record, lastDismissedID: 4 }, false],
  [{ ...record, dismissed: false }, false],
  [false as const, false],
])('an announcement with the record %j is dismissed: %s', (held, is) =>
  expect(isDismissed(held, 5, '2025-03-01')).toBe(is),
);
