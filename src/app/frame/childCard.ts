/*
 * Turns the parent's list of child relations into what the header and its child switcher show. The
 * functions are pure: they read the relations they get, fill gaps with fallbacks and leave the
 * given list unchanged.
 */
import { Config } from '../../core/config';
import { AppConstants } from '../../core/constants/app';
import { getChildName } from '../../core/children';
import type { ChildRelation } from '../../core/types';

const DEFAULT_AVATAR = 'Assets/default-avatar.png';

export interface Relationship {
  ID: number;
  description: string;
  label?: string;
}

/**
 * The current level wins over the upcoming one; 0 means that the child has neither.
 */
export const levelOf = ({ child }: ChildRelation): number =>
  child.currentLevel?.fkLevel || child.upcomingLevel?.fkLevel || 0;

/** What the switcher's card says about a child. */
export function childCard(relation: ChildRelation, relationships: Relationship[] = []) {
  const { child, fkRelation, role } = relation;
  const currentClass = child.currentClass?.class;
  // A presigned address is used whole, while a key, or the default avatar's, is put behind the
  // CloudFront address.
  const picture =
    child.imageKeyPresignedURL || `${Config.CLOUD_FRONT_URL}/${child.imageKey || DEFAULT_AVATAR}`;
  return {
    childName: getChildName(relation),
    childClass: (currentClass?.label || child.upcomingClass?.class?.label || '') as string,
    centreLabel: (currentClass?.centre?.label || child.upcomingLevel?.centre?.label || '') as string,
    enrollmentStatus: child.enrolmentStatus?.label ?? '',
    accessLabel: relationships.find(({ ID }) => ID === fkRelation)?.description ?? '',
    isCompanionOnly: role?.name === AppConstants.CHECK_IN_OUT_ACCESS,
    childImageAvatar: picture as string,
  };
}

/** The children as the header shows them: the active one first, in a swap with the former first. */
export function activeFirst(list: ChildRelation[], activeId: number | string | undefined): ChildRelation[] {
  // The ID may come as text, so "12" finds child 12. Without one, `parseInt` gives NaN, which
  // equals nothing.
  const at = list.findIndex(({ child }) => child.ID === parseInt(String(activeId), 10));
  // Covers both a child that isn't found (-1) and one already in front (0).
  if (at < 1) return list;
  const ordered = [...list];
  // With C active, [A, B, C] becomes [C, B, A]: two places change and the rest stay.
  [ordered[0], ordered[at]] = [ordered[at], ordered[0]];
  return ordered;
}

/** The children at the chosen child's centre, whose check-in states are shown together. */
export function childrenAtCentreOf(list: ChildRelation[], id: number): number[] {
  const centreOf = (relation?: ChildRelation) => relation?.child.currentLevel?.fkCentre;
  const centre = centreOf(list.find(({ child }) => child.ID === id));
  // Without a known centre, the comparison below would match the children who have none either.
  if (!centre) return [];
  // The set drops repeats, for a child who is in the list through two relations.
  return [...new Set(list.filter(relation => centreOf(relation) === centre).map(({ child }) => child.ID))];
}
