/*
 * Turns child relations into what the header and the switcher show: a card's texts, the order of
 * the children and the ids at one centre. The functions take everything as arguments and leave the
 * lists they are given unchanged, so they can be handed state straight from the store. Missing
 * data ends in an empty text, 0 or an empty list.
 */
import { AppConstants } from '../core/constants/app';
import { getChildName } from '../core/children';
import { DEFAULT_IMAGES } from '../core/constants/kit';
import { getFileUrl } from '../core/files';
import { readId } from '../core/text';
import type { ChildRelation } from '../core/types';

export interface Relationship {
  ID: number;
  description: string;
  label?: string;
}

/**
 * A level of 0 counts as missing too, and falls through to the upcoming one.
 */
export const levelOf = ({ child }: ChildRelation): number =>
  child.currentLevel?.fkLevel || child.upcomingLevel?.fkLevel || 0;

/** What the switcher's card says about a child. */
export function childCard(relation: ChildRelation, relationships: Relationship[] = []) {
  const { child, fkRelation, role } = relation;
  // Class and centre fall back separately: a current class without a centre label is shown with
  // the upcoming level's centre.
  const currentClass = child.currentClass?.class;
  return {
    childName: getChildName(relation),
    childClass: (currentClass?.label || child.upcomingClass?.class?.label || '') as string,
    centreLabel: (currentClass?.centre?.label || child.upcomingLevel?.centre?.label || '') as string,
    enrollmentStatus: child.enrolmentStatus?.label ?? '',
    accessLabel: relationships.find(({ ID }) => ID === fkRelation)?.description ?? '',
    isCompanionOnly: role?.name === AppConstants.CHECK_IN_OUT_ACCESS,
    childImageAvatar: getFileUrl(
      child.imageKey || DEFAULT_IMAGES.DEFAULT_AVATAR_URL,
      child.imageKeyPresignedURL,
    ),
  };
}

/** The children as the header shows them: the active one first, in a swap with the former first. */
export function activeFirst(list: ChildRelation[], activeId: number | string | undefined): ChildRelation[] {
  // Brings a string id to a number, as the strict comparison below would never match '3' with 3.
  const id = readId(activeId);
  const at = list.findIndex(({ child }) => child.ID === id);
  // Covers both not found (-1) and already first (0). The caller then gets the same array back,
  // not a copy.
  if (at < 1) return list;
  const ordered = [...list];
  [ordered[0], ordered[at]] = [ordered[at], ordered[0]];
  return ordered;
}

/** The children at the chosen child's centre, whose check-in states are shown together. */
export function childrenAtCentreOf(list: ChildRelation[], id: number): number[] {
  const centreOf = (relation?: ChildRelation) => relation?.child.currentLevel?.fkCentre;
  const centre = centreOf(list.find(({ child }) => child.ID === id));
  // Without this, a child with no centre would match all others that have none.
  if (!centre) return [];
  // The set drops the repeated id of a child listed twice.
  return [...new Set(list.filter(relation => centreOf(relation) === centre).map(({ child }) => child.ID))];
}
