import { refusal } from '../../core/auth';
import { codeId, codesOf } from '../../core/codes';
import { nextId } from '../../core/query';
import { today } from '../../core/time';
import type { Caller, Child, Data } from '../../core/types';
import { childrenOf } from '../children/relations';

interface Link {
  /** The label of an entry of "non_parent_relationship". */
  relation: string;
  otherRelation: string;
  from: string;
  /** Null for a link without end. */
  to: string | null;
}

export interface GuardianRecord {
  ID: number;
  firstname: string;
  lastname: string;
  email: string;
  mobilePhoneCountryCode: string;
  mobilePhone: string;
  identificationNo: string;
  password: string;
  profilePhotoKey: string;
  icFrontImageKey: string;
  icBackImageKey: string;
  /** By the child's id. */
  links: Record<string, Link>;
  /** What each centre found, by its id. `reason` is the label of an entry of "guardian_rejection_reason". */
  verifications: Record<string, { status: string; remark: string; reason: string | null }>;
}

declare module '../../core/types' {
  interface Data {
    guardians: Record<string, GuardianRecord>;
  }
}

export const RELATIONSHIPS = 'non_parent_relationship';
export const REASONS = 'guardian_rejection_reason';

const fullName = ({ firstname, lastname }: GuardianRecord) => `${firstname} ${lastname}`.trim();
const same = (a: string, b: string) => a.trim().toLowerCase() === b.trim().toLowerCase();

export const byNumber = (data: Data, identificationNo: string) =>
  Object.values(data.guardians).find(guardian => same(guardian.identificationNo, identificationNo));

/** Who has this identity number; a name, where one is given, has to be hers. */
export function verified({ data }: Caller, identificationNo: string, name?: string | null) {
  const found = byNumber(data, identificationNo);
  if (!found) throw refusal('Guardian is not found', 'ERR_GUARDIAN_IDENTIFICATION_NO_NOT_FOUND');
  if (name && !same(fullName(found), name))
    throw refusal('Name does not match', 'ERR_GUARDIAN_IDENTIFICATION_NO_NOT_MATCH_NAME');
  return found;
}

export const linksOf = (data: Data, guardian: GuardianRecord) =>
  Object.entries(guardian.links)
    .filter(([child]) => data.children[child])
    .map(([child, link]) => ({
      ...link,
      ID: guardian.ID * 1000 + Number(child),
      fkChild: Number(child),
      fkGuardian: guardian.ID,
      fkRelation: codeId(RELATIONSHIPS, link.relation),
      code: codesOf(data, RELATIONSHIPS).find(({ label }) => label === link.relation),
      child: data.children[child],
      guardian,
    }));

export const guardiansOfChild = (data: Data, { ID }: Pick<Child, 'ID'>) =>
  Object.values(data.guardians).filter(({ links }) => links[ID]);

/** Those linked to any of the caller's children, or to the one named. */
export function myGuardians(caller: Caller, IDChild?: number | null) {
  const mine = childrenOf(caller).filter(({ ID }) => !IDChild || ID === IDChild);
  return Object.values(caller.data.guardians).filter(({ links }) => mine.some(({ ID }) => links[ID]));
}

interface LinkRequest {
  childID: number;
  relation: string;
  otherRelationText?: string | null;
  from?: string | null;
  to?: string | null;
}

/** Gives the guardian these of the caller's children and no others; other parents' children stay as they are. */
export function relink(caller: Caller, guardian: GuardianRecord, requests: LinkRequest[]) {
  const mine = childrenOf(caller).map(({ ID }) => ID);
  if (requests.some(({ childID }) => !mine.includes(childID))) throw refusal('childNotFound');
  for (const id of mine) delete guardian.links[id];
  for (const { childID, relation, otherRelationText, from, to } of requests)
    guardian.links[childID] = {
      relation,
      otherRelation: otherRelationText ?? '',
      from: from || today(),
      to: to || null,
    };
}

export function addGuardian(caller: Caller, info: Partial<GuardianRecord>, links: LinkRequest[]) {
  const { data } = caller;
  if (!info.identificationNo || !info.lastname) throw refusal('Name and identity number are required');
  if (byNumber(data, info.identificationNo)) throw refusal('Guardian already exists');
  const guardian: GuardianRecord = {
    ID: Math.max(201, nextId(data.guardians)),
    firstname: '',
    lastname: '',
    email: '',
    mobilePhoneCountryCode: '+65',
    mobilePhone: '',
    identificationNo: '',
    password: '',
    profilePhotoKey: '',
    icFrontImageKey: '',
    icBackImageKey: '',
    ...info,
    links: {},
    verifications: {},
  };
  relink(caller, guardian, links);
  return (data.guardians[guardian.ID] = guardian);
}

/** An empty key of a card, and null for a photo, a name or a number, leave what is there. */
export function updateGuardian(guardian: GuardianRecord, info: Partial<GuardianRecord>) {
  const kept = Object.entries(info).filter(
    ([name, value]) => value !== null && !(value === '' && /^ic\w+Key$/.test(name)),
  );
  Object.assign(guardian, Object.fromEntries(kept));
}

/** One of the caller's own, or a refusal. A guardian who is to be linked may still be a stranger's. */
export function guardianOf(caller: Caller, ID: number, orAny = false) {
  const found = caller.data.guardians[ID];
  if (!found || !(orAny || myGuardians(caller).includes(found))) throw refusal('Guardian is not found');
  return found;
}
