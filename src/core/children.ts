import { AppConstants, CHILD_ENROLLMENT_STATUS } from './constants/app';
import { now, readDate } from './dates';
import { getCurrentChildId, getUserData, setCurrentChildId } from './storage';
import { getFullName, joinNames, readId } from './text';
import type { ChildRelation } from './types';

type Relations = ChildRelation[] | null | undefined;

const ROLES = [
  AppConstants.MAIN_APPLICANT,
  AppConstants.ALL_ACCESS,
  AppConstants.PARTIAL_ACCESS,
  AppConstants.CHECK_IN_OUT_ACCESS,
];

/** The backend also writes "no level" as a record without fields. */
export const isLevel = (level: object | null | undefined) => !!level && Object.keys(level).length > 0;

const isActive = ({ child }: ChildRelation) => isLevel(child.currentLevel) || isLevel(child.upcomingLevel);
const isUpcomingEnrolled = ({ child }: ChildRelation) => !!child.upcomingLevel?.fkLevel;
const isFutureEnrolled = (relation: ChildRelation) =>
  isUpcomingEnrolled(relation) && readDate(relation.child.enrolmentDate).isAfter(now());

const roleOf = (relation: ChildRelation) => relation.role?.name ?? '';
const statusOf = (relation: ChildRelation) => relation.child.enrolmentStatus?.status ?? '';
export const findChild = (childId: number | false | null | undefined, relations: Relations) =>
  relations?.find(({ child }) => child.ID === childId);

export const getChildsByRole = (relations: ChildRelation[], role: string): ChildRelation[] =>
  relations.filter(relation => roleOf(relation) === role);

export const getFirstChildByRole = (relations: Relations, role: string): ChildRelation | undefined =>
  relations?.find(relation => roleOf(relation) === role);

export function getActiveChilds(relations: ChildRelation[], role = ''): ChildRelation[] {
  const active = relations.filter(isActive);
  return role ? getChildsByRole(active, role) : active;
}

/** Compares letter codes, so capital letters come first. */
export function sortChildsByName(a: ChildRelation, b: ChildRelation): number {
  const [first, second] = [a, b].map(({ child }) => getFullName(child.firstname, child.lastname));
  if (first === second) return 0;
  return first < second ? -1 : 1;
}

/** The app's standard order: by the user's role for the child, then by name. */
export const getSortedActiveChilds = (relations: ChildRelation[]): ChildRelation[] =>
  ROLES.flatMap(role => getActiveChilds(relations, role).sort(sortChildsByName));

/** Children of these are no longer the school's. */
const LEFT = ['withdrawn', 'graduated', 'cancelled'];

/** `CHILD_ENROLLMENT_STATUS`, or one that the backend has got since: it takes no child away that attends a level. */
const isWithSchool = (relation: ChildRelation) =>
  CHILD_ENROLLMENT_STATUS.includes(statusOf(relation)) ||
  (!!statusOf(relation) && !LEFT.includes(statusOf(relation)) && isLevel(relation.child.currentLevel));

/** In the order in which `CHILD_ENROLLMENT_STATUS` names the statuses, then those that it doesn't know. */
export function sortByChildEnrollmentStatus(relations: Relations): ChildRelation[] {
  const place = (relation: ChildRelation) =>
    CHILD_ENROLLMENT_STATUS.indexOf(statusOf(relation)) + 1 || CHILD_ENROLLMENT_STATUS.length + 1;
  return (relations ?? []).filter(isWithSchool).sort((a, b) => place(a) - place(b));
}

/** The child that the app shows first: one who attends a level now, if there is any. */
export async function getFirstActiveChild(relations: Relations): Promise<ChildRelation | undefined> {
  const active = sortByChildEnrollmentStatus(relations).filter(isActive);
  return active.find(({ child }) => isLevel(child.currentLevel)) ?? active[0];
}

export const getUpcomingEnrolledChilds = (relations: ChildRelation[]): ChildRelation[] =>
  relations.filter(isUpcomingEnrolled);

/** Undefined when the child isn't in the list. */
export function checkIsFutureEnrolled(childId: number, relations?: Relations): boolean | undefined {
  const relation = findChild(childId, relations);
  return relation && isFutureEnrolled(relation);
}

/** Undefined when the child isn't in the list. */
export function checkIsTemporaryWithdrawned(childId: number, relations?: Relations): boolean | undefined {
  const relation = findChild(childId, relations);
  return relation && statusOf(relation) === AppConstants.TEMPORARY_WITHDRAWN_CHILD;
}

/** The first child of a role among the enrolled ones. The others count only while no child at all is enrolled. */
export function getFirstChildByEnrollmentDetails(
  relations: Relations,
  role: string,
): ChildRelation | undefined {
  const present = (relations ?? []).filter(
    relation => isWithSchool(relation) && !checkIsFutureEnrolled(relation.child.ID, relations),
  );
  const enrolled = present.filter(relation => statusOf(relation) === AppConstants.ENROLLED_CHILD);
  return getFirstChildByRole(enrolled.length ? enrolled : present, role);
}

/** Whether a child may take the place of the current one: only of one whom the user may merely check in and out. */
export const checkHigherRole = (
  current: ChildRelation | null | undefined,
  candidate: ChildRelation,
): boolean =>
  !current ||
  (current.child.ID !== candidate.child.ID && roleOf(current) === AppConstants.CHECK_IN_OUT_ACCESS);

export const getSortedChildrenCentreList = (relations: Relations): number[] => [
  ...new Set((relations ?? []).flatMap(({ child }) => child.currentLevel?.fkCentre || [])),
];

export const getCurrentActiveChildData = async (relations: Relations): Promise<ChildRelation | undefined> =>
  findChild(await getCurrentChildId(), relations);

export const saveChildId = (relation: ChildRelation | null | undefined): Promise<void> =>
  setCurrentChildId(relation?.child.ID ?? 0);

/** The classes in which the signed-in user's child is now. */
export async function getChildClasses(childId: number): Promise<{ childClass: number[] }> {
  if (!childId) return { childClass: [] };
  const relations: ChildRelation[] = (await getUserData())?.childRelations?.data ?? [];
  return {
    childClass: relations
      .filter(({ child }) => child.ID === childId)
      .flatMap(({ child }) => readId(child.currentClass?.fkClass) ?? []),
  };
}

export const getChildName = ({ child }: ChildRelation): string => joinNames(child.firstname, child.lastname);
