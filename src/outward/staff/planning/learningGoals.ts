export type GoalID = number | string;

export interface LearningGoalRecord {
  ID: GoalID;
  title?: string | null;
  /** The sub-domain that a goal belongs to. */
  fkLearningGoal?: GoalID | null;
  learningGoalsByClass?: LearningGoalList | null;
}

export interface LearningGoalList {
  totalCount?: number | null;
  data?: LearningGoalRecord[] | null;
}

/** The top of the tree: a domain has sub-domains, each of these its goals. */
export interface LearningDomain extends LearningGoalRecord {
  fkSchool?: number | null;
  active?: boolean | null;
}

/** One level down in the tree. */
export const listOf = (record: LearningGoalRecord): LearningGoalRecord[] =>
  record.learningGoalsByClass?.data ?? [];

const withList = <R extends LearningGoalRecord>(record: R, data: LearningGoalRecord[]): R => ({
  ...record,
  learningGoalsByClass: { totalCount: data.length, data },
});

/** The tree with the goals that are wanted, without the branches that have none. */
export const pickGoals = (
  domains: readonly LearningDomain[] | null | undefined,
  isWanted: (goal: LearningGoalRecord) => boolean,
): LearningDomain[] =>
  (domains ?? [])
    .map(domain => {
      const subDomains = listOf(domain).map(subDomain =>
        withList(subDomain, listOf(subDomain).filter(isWanted)),
      );
      return withList(
        domain,
        subDomains.filter(subDomain => listOf(subDomain).length),
      );
    })
    .filter(domain => listOf(domain).length);

export const searchGoals = (domains: readonly LearningDomain[] | null | undefined, text: string) =>
  pickGoals(domains, ({ title }) => !!title?.toLowerCase().includes(text.toLowerCase()));

export interface AreaRules {
  /** The areas chosen for the activity. */
  developmentalOrLearningAreaObjectives?: readonly GoalID[] | null;
  isInfant2Nursery?: boolean;
  isPVE?: boolean;
  /** The field that marks a record as one from further down. */
  foreignKeyName?: string;
}

/** The domains to show for the areas of an activity. For the youngest, areas are sub-domains; at `PVE` never. */
export function restrictToAreas(
  domains: readonly LearningDomain[] | null | undefined,
  { developmentalOrLearningAreaObjectives: areas, foreignKeyName = 'fkLearningGoal', ...rules }: AreaRules,
): LearningDomain[] {
  const isArea = ({ ID }: LearningGoalRecord) => !!areas?.includes(ID);
  const tops = (domains ?? []).filter(
    domain => !(domain as unknown as Record<string, unknown>)[foreignKeyName],
  );
  const restricted =
    rules.isInfant2Nursery && !rules.isPVE
      ? tops.map(domain => withList(domain, listOf(domain).filter(isArea)))
      : tops.filter(isArea);
  return restricted.filter(domain => listOf(domain).length);
}

/** The IDs of the goals under a domain's sub-domains. */
export const goalIDs = (domain: LearningDomain): GoalID[] =>
  listOf(domain)
    .flatMap(listOf)
    .map(({ ID }) => ID);

const without = (chosen: readonly GoalID[], ...gone: GoalID[]) => chosen.filter(ID => !gone.includes(ID));
const withAll = (chosen: readonly GoalID[], ...more: GoalID[]) => [...new Set([...chosen, ...more])];

/** After a tap on a goal. Its sub-domain is ticked for as long as all the goals shown under it are. */
export function tickGoal(chosen: readonly GoalID[], goal: GoalID, subDomain: LearningGoalRecord): GoalID[] {
  const siblings = listOf(subDomain).map(({ ID }) => ID);
  const ticked = siblings.filter(ID => chosen.includes(ID)).length;
  if (chosen.includes(goal)) {
    return ticked === siblings.length ? without(chosen, goal, subDomain.ID) : without(chosen, goal);
  }
  return ticked === siblings.length - 1 ? withAll(chosen, goal, subDomain.ID) : withAll(chosen, goal);
}

/** After a tap on a sub-domain, which takes all its goals along, also those that a search hides. */
export function tickSubDomain(
  chosen: readonly GoalID[],
  subDomain: GoalID,
  wasTicked: boolean,
  domains: readonly LearningDomain[] | null | undefined,
): GoalID[] {
  const goals = (domains ?? [])
    .flatMap(listOf)
    .flatMap(listOf)
    .filter(({ fkLearningGoal }) => fkLearningGoal === subDomain)
    .map(({ ID }) => ID);
  const clears = wasTicked && goals.some(ID => chosen.includes(ID));
  const next = clears ? without(chosen, ...goals) : withAll(chosen, ...goals);
  return next.includes(subDomain) ? without(next, subDomain) : withAll(next, subDomain);
}
