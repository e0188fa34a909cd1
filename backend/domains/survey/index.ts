/*
 * Offers the satisfaction survey to parents, through GraphQL and through a REST service with its
 * own field names. Both ways read the same `data.survey` by way of `surveyOf` and `settingsOf`,
 * and the REST routes reshape the result with `serviceForm`. Each child's survey has a link to a
 * page served here; posting that page writes to the child's entry, which the next query then
 * shows. A further route gives the centres of the caller's children.
 */
import { presignedURL } from '../../core/presign';
import { listOf, serviceForm } from '../../core/query';
import { dayFromToday, present, timeText } from '../../core/time';
import type { Caller, Child, Domain } from '../../core/types';
import { centres, levels } from '../../family';
import { childrenOf, ownChildren, parentOf } from '../children/relations';
import { surveyPage } from './page';

/**
 * An empty object means that the child takes part but nobody has answered yet.
 */
interface Answers {
  lastUpdateAt?: string;
  /** The ids of people. */
  lastUpdateBy?: number;
  completedAt?: string;
  completedBy?: number;
}

/**
 * Merges `survey` into the shared `Data` type, so that other code sees it typed; the value itself
 * comes from `seed`.
 */
declare module '../../core/types' {
  interface Data {
    /** `children` holds an entry for each child that takes part. */
    survey: { closureDate: string; letter: string; children: Record<string, Answers> };
  }
}

const typeDefs = `
  type Child { fullname: String }
  type ChildSurvey {
    child: Child, centreLabel: String, childLevel: String, surveyLink: String
    lastUpdateAt: Datetime, lastUpdateBy: User, completedAt: Datetime, completedBy: User
  }
  type ParentSurvey { closureDate: Datetime, childSurveys: [ChildSurvey!] }
  type SurveyNotificationConfig {
    ID: Int!, key: String, value: String, createdAt: Datetime, createdBy: Int, active: Boolean
  }
  type SurveyNotificationConfigList { totalCount: Int, data: [SurveyNotificationConfig!] }
  type Query {
    getSurveyForParent(parentID: Int!, source: String): ParentSurvey
    getSurveyNotificationConfig: SurveyNotificationConfigList
  }
`;

const fullnameOf = ({ firstname, lastname }: Child) => `${firstname} ${lastname}`;

/**
 * A null or unknown id gives an empty label, not an error.
 */
const labelOf = (all: { ID: number; label: string }[], id: number | null) =>
  all.find(({ ID }) => ID === id)?.label ?? '';

function surveyOf(caller: Caller, parentID: number) {
  const { data, me, origin } = caller;
  const { closureDate, children } = data.survey;
  // A parent id other than the caller's own gets the closure date with an empty list, not a
  // refusal. The comparison is strict, so "101" as text does not match 101. Children without an
  // entry drop out, while an empty entry `{}` is truthy and stays.
  const asked = parentOf(me).ID === parentID ? childrenOf(caller).filter(({ ID }) => children[ID]) : [];
  const childSurveys = asked.map((child: Child) => {
    // Takes the two person ids out, so that the spread of `times` adds just the dates; the ids
    // come back below as whole people, or as null while unanswered.
    const { lastUpdateBy, completedBy, ...times } = children[child.ID];
    return {
      child,
      ...times,
      lastUpdateBy: lastUpdateBy ? data.people[lastUpdateBy] : null,
      completedBy: completedBy ? data.people[completedBy] : null,
      centreLabel: labelOf(centres, child.fkCentre),
      childLevel: labelOf(levels, child.fkLevel),
      surveyLink: `${origin}/survey/${child.ID}?by=${me.ID}`,
    };
  });
  // The `by` in each link is the caller's id, and the form's route stores it as the one who
  // answered: `/survey/2?by=101` records person 101 for child 2.
  return { closureDate, childSurveys };
}

/**
 * The value goes out with its `{{…}}` marks unfilled; whoever shows the letter has to fill them
 * in.
 */
const settingsOf = ({ data }: Caller) =>
  listOf([{ ID: 1, key: 'survey_body', value: data.survey.letter, active: true, createdBy: 900 }]);

/**
 * Lets null through, since a survey without an answer has no person to convert.
 */
const person = (found: object | null) => found && serviceForm(found);

const domain: Domain = {
  typeDefs,
  resolvers: {
    Child: { fullname: fullnameOf },
    Query: {
      getSurveyForParent: (_: unknown, { parentID }: any, caller: Caller) => surveyOf(caller, parentID),
      getSurveyNotificationConfig: (_: unknown, _args: unknown, caller: Caller) => settingsOf(caller),
    },
  },
  routes(app) {
    const base = '/pss-service/v1/satisfaction-survey';
    app.post(`${base}/get-survey-for-parent`, async c => {
      const caller = c.get('caller');
      const { parent_id } = await c.req.json();
      // Dates, labels and link go through `serviceForm` together; the people and the child are
      // taken out first because each is converted on its own.
      const { closureDate, childSurveys } = surveyOf(caller, parent_id);
      return c.json({
        closure_date: closureDate,
        child_surveys: childSurveys.map(({ child, lastUpdateBy, completedBy, ...rest }) => ({
          ...serviceForm(rest),
          last_update_by: person(lastUpdateBy),
          completed_by: person(completedBy),
          child: {
            ...serviceForm(child),
            fullname: fullnameOf(child),
            image_key_presigned_url: presignedURL(caller.origin, child.imageKey),
          },
        })),
      });
    });
    app.get(`${base}/get-survey-notification-config`, c => {
      const { totalCount, data } = settingsOf(c.get('caller'));
      return c.json({ totalCount, data: data.map(serviceForm) });
    });
    app.post('/child/v1/child-level/get-current-child-level-by-child-ids', async c => {
      const { child_ids } = await c.req.json();
      // Pairs of id and centre, which `fromEntries` turns into an object keyed by child id, such
      // as `{ "1": { id, label } }`.
      const found = ownChildren(c.get('caller'), child_ids).map(({ ID, fkCentre }) => [
        ID,
        { id: fkCentre, label: labelOf(centres, fkCentre) },
      ]);
      return c.json({ data: Object.fromEntries(found) });
    });

    // The form is another site's page; whoever has the link may answer.
    app.get('/survey/:child', c => c.html(surveyPage));
    app.post('/survey/:child', c => {
      const answers = c.get('caller').data.survey.children[c.req.param('child')];
      // The person comes from the link's query, not from the caller.
      const by = Number(c.req.query('by'));
      const at = timeText(present());
      // One submit both updates and completes, so all four fields are set with one time. A second
      // submit overwrites the first. The chosen answer is not kept, as the page sends no body.
      Object.assign(answers, { lastUpdateAt: at, lastUpdateBy: by, completedAt: at, completedBy: by });
      return c.json({ ok: true });
    });
  },
  // Gives one child of each kind: child 1 has yet to answer, child 2 was answered on day -32, two
  // days before the closure on day -30.
  seed(data) {
    data.survey = {
      closureDate: timeText(dayFromToday(-30)),
      letter:
        '<p>Dear parents,</p><p>we want to know how we are doing. Please <a href="{{survey_url}}">take the survey</a> ' +
        'by <b>{{closure_date}}</b>.</p><p>请在 {{survey_year}} 年 {{survey_month}} 月 {{survey_day}} 日前完成。</p>' +
        '<p>Questions? <a href="mailto:survey@school.example">Write to us</a>.</p>',
      children: {
        1: {},
        2: {
          lastUpdateAt: timeText(dayFromToday(-32)),
          lastUpdateBy: 101,
          completedAt: timeText(dayFromToday(-32)),
          completedBy: 101,
        },
      },
    };
  },
};
export default domain;
