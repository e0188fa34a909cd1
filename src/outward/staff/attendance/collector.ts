/*
 * Works out who collects a child from a check-out record and gathers that person's name, photo,
 * number, relationship and identity card. `findCollector` takes the first that is given of parent,
 * guardian and bus attendant, and reads the details from that one alone. Relationships take two
 * steps: the link between child and adult yields a relation ID, which is then looked up in the
 * list of relation types. These are plain functions without state, and missing data leads to
 * undefined fields or an empty name.
 */
import { KitConstants } from '../../../core/constants/kit';
import { getFullName } from '../../Utils';
import type { Named } from '../types';

const { BUS_ATTENDANCE, GUARDIAN_NRIC_FRONT, GUARDIAN_NRIC_BACK } = KitConstants;

type ID = number | string;
/**
 * The wrapper, its `data` and the entries' nested objects can each be missing, hence the optional
 * chaining wherever a list is read.
 */
type List<R> = { data?: R[] | null } | null;

export interface IdentityDocument {
  preSignedUrl?: string | null;
  documentTags?: List<{ documentType?: { documentTypeConfig?: { code?: string } | null } | null }>;
}

export interface CheckOutRecord {
  parent?:
    | (Named & {
        ID?: ID;
        identificationNo?: string | null;
        user?: { imageKeyPresignedURL?: string | null } | null;
        guardianData?: { nricDocuments?: IdentityDocument[] | null } | null;
      })
    | null;
  guardian?:
    | (Named & {
        identificationNo?: string | null;
        profilePhotoKeyPreSignedUrl?: string | null;
        icFrontImageKeyPreSignedUrl?: string | null;
        icBackImageKeyPreSignedUrl?: string | null;
        guardianChildRelations?: List<{ fkChild?: ID; fkRelation?: ID }>;
      })
    | null;
  busUser?: Named | null;
  child?: { ID?: ID; childRelations?: List<{ parent?: { ID?: ID } | null; fkRelation?: ID }> } | null;
}

export interface RelationType {
  ID: ID;
  description?: string;
}

export interface Collector {
  name: string;
  photo?: string;
  identityNumber?: string;
  relationship?: string;
  /** Both sides of the identity card, where they are to be shown. */
  cards?: { front?: string | null; back?: string | null };
}

/**
 * An object without keys counts as not given, so an empty parent lets the guardian have its turn.
 */
const isGiven = <R extends object>(record?: R | null): record is R =>
  !!record && Object.keys(record).length > 0;

/** Two that are both missing say nothing. */
const isSame = (one?: ID | null, other?: ID | null) => one != null && one === other;

const nameOf = ({ firstname, lastname }: Named) => getFullName(firstname, lastname);

/**
 * The default covers undefined but not null, which is why the caller turns null into undefined
 * first.
 */
function cardsOf(documents: IdentityDocument[] = []): Collector['cards'] {
  // Searches from the end, so of several documents with the same code the last in the list is
  // used.
  const lastWith = (code: string) =>
    documents.findLast(({ documentTags }) =>
      documentTags?.data?.some(({ documentType }) => documentType?.documentTypeConfig?.code === code),
    );
  const front = lastWith(GUARDIAN_NRIC_FRONT);
  const back = lastWith(GUARDIAN_NRIC_BACK);
  // A parent's card needs both sides: with just a front the result is undefined. One document
  // tagged with both codes serves as front and back.
  return front && back && { front: front.preSignedUrl, back: back.preSignedUrl };
}

/**
 * Who collects a child. All of it is about that one person: staff compare it with whom they see, and a photo or number
 * of somebody else would hand the child to the wrong one.
 */
export function findCollector(
  record: CheckOutRecord | null | undefined,
  relations?: RelationType[] | null,
): Collector {
  const { parent, guardian, busUser, child } = record ?? {};
  // Undefined when the list of types is absent or has no such ID. The comparison is strict, so 1
  // and "1" are different IDs.
  const relationship = (relation?: ID) => relations?.find(({ ID }) => ID === relation)?.description;
  if (isGiven(parent)) {
    // The child's relations may name several parents. The entry with this parent's ID counts, not
    // the first one.
    const own = child?.childRelations?.data?.find(relation => isSame(relation.parent?.ID, parent.ID));
    // `|| undefined` turns null and empty texts into undefined, so a reader has one kind of
    // missing value to deal with.
    return {
      name: nameOf(parent),
      photo: parent.user?.imageKeyPresignedURL || undefined,
      identityNumber: parent.identificationNo || undefined,
      relationship: relationship(own?.fkRelation),
      cards: cardsOf(parent.guardianData?.nricDocuments ?? undefined),
    };
  }
  if (isGiven(guardian)) {
    // Here the link is stored with the guardian, who may be related to several children, so it is
    // matched by the child's ID.
    const own = guardian.guardianChildRelations?.data?.find(({ fkChild }) => isSame(fkChild, child?.ID));
    return {
      name: nameOf(guardian),
      photo: guardian.profilePhotoKeyPreSignedUrl || undefined,
      identityNumber: guardian.identificationNo || undefined,
      relationship: relationship(own?.fkRelation),
      cards: { front: guardian.icFrontImageKeyPreSignedUrl, back: guardian.icBackImageKeyPreSignedUrl },
    };
  }
  // A bus attendant has a fixed relationship and brings no photo, number or cards. With nobody
  // given the name is empty, so callers still get an object.
  return isGiven(busUser) ? { name: nameOf(busUser), relationship: BUS_ATTENDANCE } : { name: '' };
}
