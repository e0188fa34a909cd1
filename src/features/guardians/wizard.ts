import { findChild } from '../../core/children';
import { formatDate } from '../../core/dates';
import { joinNames } from '../../core/text';
import type { ChildRelation, ConfigCode } from '../../core/types';
import type { PickedImage } from '../../platform/imagePicker';
import type { GuardianIdentity } from './actions/guardians';
import { REG_EXP } from './formRules';
import { DAY, today, OTHER_CODE } from './relations';
import type { Guardian, GuardianInfoDTO, GuardianRelationDTO } from './types';

/** What the wizard is for: a guardian nobody knows yet, one whom the school knows, or a change of one's own. */
export type WizardMode = 'new' | 'link' | 'edit';

export interface RelationshipOption {
  ID: number;
  name: string;
  /** What the backend calls it; "O" stands for any other, which `otherRelation` then names. */
  code: string;
  /** Empty once the parent has deleted it. */
  otherRelation?: string;
}

/** Days as "YYYY-MM-DD"; without a last one there is no end. */
export interface ChildValidity {
  fromDate?: string;
  toDate?: string;
}

/** Who may be brought and fetched. What was chosen for a child stays when the child is unticked. */
export interface GuardianAccess {
  selectedChildId: number[];
  relationships: Record<number, RelationshipOption | undefined>;
  validity: Record<number, ChildValidity | undefined>;
}

export interface GuardianContactForm {
  /** A calling code such as "+65". */
  countryCode: string;
  mobilePhone: string;
  email: string;
  confirmEmailAddress: string;
}

export interface GuardianWizardState {
  identity: GuardianIdentity;
  /** The address of a stored photo, or one that was picked just now. */
  photo?: string | PickedImage;
  front?: PickedImage;
  back?: PickedImage;
  access: GuardianAccess;
  contact: GuardianContactForm;
  pin: { pin: string; confirmPin: string };
}

export const toOptions = (codes: ConfigCode[]): RelationshipOption[] =>
  codes.map(({ ID, description, label }) => ({ ID, name: description, code: label }));

const dayOf = (date: string | undefined) => formatDate(date, DAY) || undefined;

export const noPin = { pin: '', confirmPin: '' };
export const nobody: GuardianIdentity = { identificationNo: '', fullName: '' };

/** The wizard as it opens: empty but for the identity, or filled from a known guardian. */
export function openingState(
  identity: GuardianIdentity,
  guardian: Guardian | undefined,
  childList: ChildRelation[],
): GuardianWizardState {
  const mine = new Set(childList.map(({ child }) => child.ID));
  const links = (guardian?.guardianChildRelations?.data ?? []).flatMap(link => {
    const id = link.child?.ID ?? link.fkChild;
    return id && mine.has(id) ? [{ ...link, id }] : [];
  });
  const relationshipOf = ({ code, otherRelation }: (typeof links)[number]): RelationshipOption | undefined =>
    code
      ? { ID: code.ID, name: code.description, code: code.label, otherRelation: otherRelation || undefined }
      : undefined;
  return {
    identity: guardian
      ? {
          identificationNo: guardian.identificationNo ?? '',
          fullName: joinNames(guardian.firstname, guardian.lastname),
        }
      : identity,
    photo: guardian?.profilePhotoKeyPreSignedUrl || guardian?.profilePhotoKey || undefined,
    access: {
      selectedChildId: links.map(({ id }) => id),
      relationships: Object.fromEntries(links.map(link => [link.id, relationshipOf(link)])),
      validity: Object.fromEntries(
        links.map(({ id, from, to }) => [id, { fromDate: dayOf(from), toDate: dayOf(to) }]),
      ),
    },
    contact: {
      countryCode: guardian?.mobilePhoneCountryCode || '+65',
      mobilePhone: guardian?.mobilePhone ?? '',
      email: guardian?.email ?? '',
      confirmEmailAddress: '',
    },
    pin: noPin,
  };
}

const linkOf = ({ selectedChildId, relationships, validity }: GuardianAccess, id: number) =>
  selectedChildId.includes(id) ? [relationships[id], validity[id]] : [];

/** What can be changed by itself, each as a text. */
const partsOf = ({ identity, contact, access }: GuardianWizardState, children: number[]) =>
  [
    identity.identificationNo,
    identity.fullName,
    [contact.countryCode, contact.mobilePhone],
    contact.email,
    ...children.map(id => linkOf(access, id)),
  ].map(part => JSON.stringify(part));

/** Whether somebody else has taken the guardian off a child since `before`, or changed what this parent has. */
export function isOvertaken(
  mine: GuardianWizardState,
  before: GuardianWizardState,
  now: GuardianWizardState,
): boolean {
  const [wanted, known, left] = [mine, before, now].map(({ access }) => access.selectedChildId);
  if (wanted.length && known.length && !left.length) return true;
  // A tick that stays on the screen says that she may fetch the child.
  if (wanted.some(id => known.includes(id) && !left.includes(id))) return true;
  const children = [...new Set([mine, before, now].flatMap(({ access }) => access.selectedChildId))];
  const [held, former, latest] = [mine, before, now].map(state => partsOf(state, children));
  return held.some((part, at) => part !== former[at] && latest[at] !== former[at] && part !== latest[at]);
}

/** What this parent has changed since `before`, and the rest as it is now: the other parent may have changed that. */
export function changedOnly(
  mine: GuardianWizardState,
  before: GuardianWizardState,
  now: GuardianWizardState,
): GuardianWizardState {
  const latest = <Part>(partOf: (state: GuardianWizardState) => Part): Part =>
    partOf(JSON.stringify(partOf(mine)) === JSON.stringify(partOf(before)) ? now : mine);
  const ids = [...new Set([...mine.access.selectedChildId, ...now.access.selectedChildId])];
  const ofEach = <Part>(partOf: (access: GuardianAccess, id: number) => Part) =>
    Object.fromEntries(ids.map(id => [id, latest(({ access }) => partOf(access, id))]));
  return {
    ...mine,
    identity: {
      identificationNo: latest(({ identity }) => identity.identificationNo),
      fullName: latest(({ identity }) => identity.fullName),
    },
    contact: {
      // A number means nothing without its country.
      ...latest(({ contact: { countryCode, mobilePhone } }) => ({ countryCode, mobilePhone })),
      email: latest(({ contact }) => contact.email),
      confirmEmailAddress: '',
    },
    access: {
      selectedChildId: ids.filter(id => latest(({ access }) => access.selectedChildId.includes(id))),
      relationships: ofEach(({ relationships }, id) => relationships[id]),
      validity: ofEach(({ validity }, id) => validity[id]),
    },
  };
}

export const toggleChild = (access: GuardianAccess, id: number): GuardianAccess => ({
  ...access,
  selectedChildId: access.selectedChildId.includes(id)
    ? access.selectedChildId.filter(each => each !== id)
    : [...access.selectedChildId, id],
});

export const withRelationship = (
  access: GuardianAccess,
  id: number,
  relationship: RelationshipOption,
): GuardianAccess => ({ ...access, relationships: { ...access.relationships, [id]: relationship } });

export const withValidity = (
  access: GuardianAccess,
  ids: number[],
  validity: ChildValidity,
): GuardianAccess => ({
  ...access,
  validity: { ...access.validity, ...Object.fromEntries(ids.map(id => [id, validity])) },
});

/** Whether each ticked child has a relationship. */
export const areAllRelated = ({ selectedChildId, relationships }: GuardianAccess) =>
  selectedChildId.every(id => relationships[id]);

/** The ticked children whose "Others" nobody has named. */
export const unnamedRelations = ({ selectedChildId, relationships }: GuardianAccess) =>
  selectedChildId.filter(id => relationships[id]?.code === OTHER_CODE && !relationships[id]?.otherRelation);

export const childRelationsOf = ({
  selectedChildId,
  relationships,
  validity,
}: GuardianAccess): GuardianRelationDTO[] =>
  selectedChildId.map(childID => {
    const { fromDate, toDate } = validity[childID] ?? {};
    return {
      childID,
      relation: relationships[childID]?.code ?? '',
      otherRelationText: relationships[childID]?.otherRelation ?? '',
      from: fromDate ?? today(),
      ...(toDate && { to: toDate }),
    };
  });

/** Her links to those of the parent's own children that the form doesn't show, such as one who has left: they stay. */
export const unseenRelations = (
  guardian: Guardian,
  own: ChildRelation[],
  shown: ChildRelation[],
): GuardianRelationDTO[] => {
  const unseen = own.filter(({ child }) => !findChild(child.ID, shown));
  return childRelationsOf(openingState(nobody, guardian, unseen).access);
};

export interface PictureKeys {
  photo?: string;
  front?: string;
  back?: string;
}

const orEmpty = (text: string) => text.replace(REG_EXP.REPLACE_EMPTY_SPACE, '');

/** The guardian as she is sent. What the centre has verified can't be changed any more, and stays out. */
export function guardianInfoOf(
  { identity, contact }: GuardianWizardState,
  keys: PictureKeys,
  isVerified = false,
): GuardianInfoDTO {
  return {
    firstname: isVerified ? null : '',
    lastname: isVerified ? null : orEmpty(identity.fullName),
    mobilePhoneCountryCode: contact.countryCode || '+65',
    mobilePhone: contact.mobilePhone,
    email: contact.email,
    identificationNo: isVerified ? null : orEmpty(identity.identificationNo),
    profilePhotoKey: keys.photo ?? null,
    icFrontImageKey: keys.front ?? '',
    icBackImageKey: keys.back ?? '',
  };
}
