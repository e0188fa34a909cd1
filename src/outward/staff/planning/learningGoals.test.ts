/*
 * Checks how the tree of learning goals is narrowed by areas and by a search, and how taps on
 * goals and sub-domains change the chosen IDs. The cases share one small tree, and the order of
 * the IDs in the results counts as well.
 */
import {
  pickGoals,
  restrictToAreas,
  searchGoals,
  tickGoal,
  tickSubDomain,
  type GoalID,
  type LearningGoalRecord,
} from './learningGoals';

const list = (...data: LearningGoalRecord[]) => ({ totalCount: data.length, data });
const stories = { ID: 111, title: 'Listens to stories', fkLearningGoal: 11 };
const others = { ID: 112, title: 'Listens to others', fkLearningGoal: 11 };
const listening = { ID: 11, title: 'Listening', learningGoalsByClass: list(stories, others) };
/**
 * Null in place of a list stands for a sub-domain without goals, which listOf has to read as
 * empty.
 */
const writing = { ID: 12, title: 'Writing', learningGoalsByClass: null };
const language = { ID: 1, title: 'Language', learningGoalsByClass: list(listening, writing) };
const art = { ID: 2, title: 'Art', learningGoalsByClass: list({ ID: 21, title: 'Colours' }) };
/**
 * Listening stands here a second time, at the top but with a parent. It must be dropped there, or
 * area 11 would show it as a domain for the older children.
 */
const tree = [language, art, { ...listening, fkLearningGoal: 1 }];

const titles = (domains: ReturnType<typeof pickGoals>) =>
  domains.map(({ title, learningGoalsByClass }) => [
    title,
    learningGoalsByClass?.data?.map(sub => sub.title),
  ]);

// The same areas, 2 and 11, read differently: for the youngest, 11 keeps the sub-domain Listening
// and Art is left empty and dropped; at PVE, 2 keeps the domain Art and 11 matches no domain.
test.each([
  ['no areas', { isInfant2Nursery: true }, []],
  [
    'older children',
    { developmentalOrLearningAreaObjectives: [1, 11] },
    [['Language', ['Listening', 'Writing']]],
  ],
  [
    'the youngest',
    { developmentalOrLearningAreaObjectives: [2, 11], isInfant2Nursery: true },
    [['Language', ['Listening']]],
  ],
  [
    'the youngest at PVE',
    { developmentalOrLearningAreaObjectives: [2, 11], isInfant2Nursery: true, isPVE: true },
    [['Art', ['Colours']]],
  ],
])('the areas chosen for an activity narrow the tree: %s', (_, rules, shown) => {
  expect(titles(restrictToAreas(tree, rules))).toEqual(shown);
});

// Case is ignored, and just the titles of goals are searched: "listening" is the title of a
// sub-domain, so it finds nothing.
test('a search keeps the branches of the goals that it finds', () => {
  expect(titles(searchGoals([language, art], 'STORIES'))).toEqual([['Language', ['Listening']]]);
  expect(searchGoals([language, art], 'listening')).toEqual([]);
  expect(searchGoals(undefined, '')).toEqual([]);
});

test('a sub-domain is ticked for as long as all its goals are', () => {
  const tap = (chosen: GoalID[], goal: GoalID) => tickGoal(chosen, goal, listening);
  expect(tap([], 111)).toEqual([111]);
  expect(tap([111], 112)).toEqual([111, 112, 11]);
  expect(tap([111, 112, 11], 111)).toEqual([112]);
});

// The 7 belongs to no goal of this sub-domain and has to survive the clearing.
test.each([
  ['takes all its goals along', [112], false, [112, 111, 11]],
  ['lets them go again', [7, 111, 112, 11], true, [7]],
  ['lets a single one go too', [111, 11], true, []],
  // It was ticked while a search hid its other goals, and the one found was then taken out.
  ['without a ticked goal takes them in its place', [11], true, [111, 112]],
])('a tapped sub-domain %s', (_, chosen, wasTicked, next) => {
  expect(tickSubDomain(chosen, 11, wasTicked, tree)).toEqual(next);
});
