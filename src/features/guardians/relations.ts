import { formatDate, now } from '../../core/dates';
import type { ChildRelation } from '../../core/types';
import type { Guardian, GuardianChildRelation } from './types';

export const OTHER_CODE = 'O';

export const DAY = 'YYYY-MM-DD';
export const LONG_DAY = 'DD MMMM YYYY';

export const today = () => now().format(DAY);

/** Whether the last day of a link lies behind us. */
export const isOver = (to: string | undefined) => !!to && formatDate(to, DAY) < today();

/** The centre that checks the child's guardians: where the child is, or will be. */
export function centreOf(list: ChildRelation[], childId: number | undefined): number | undefined {
  const child = list.find(relation => relation.child.ID === childId)?.child;
  return child?.currentLevel?.fkCentre || child?.upcomingLevel?.fkCentre || undefined;
}

/** What a guardian is to a child; for "Others", also what the parent called it. */
export const relationshipText = (name = '', code?: string, other?: string) =>
  code === OTHER_CODE && other ? `${name} - ${other}` : name;

export const linkTo = (guardian: Guardian, childId: number): GuardianChildRelation | undefined =>
  guardian.guardianChildRelations?.data?.find(({ fkChild, child }) => (fkChild ?? child?.ID) === childId);
