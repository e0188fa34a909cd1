import type { ConfigCode, Known, Listed } from '../../core/types';

export type GuardianChildRelation = { ID: number } & Known<{
  fkChild: number;
  fkGuardian: number;
  fkRelation: number;
  /** What the parent called the relationship, when it is none of the list. */
  otherRelation: string;
  from: string;
  /** Without it the link has no end. */
  to: string;
  child: { ID: number } & Known<{ firstname: string; lastname: string }>;
  code: ConfigCode & { fkCode?: number };
}>;

export type Guardian = { ID: number } & Known<{
  firstname: string;
  lastname: string;
  email: string;
  mobilePhoneCountryCode: string;
  mobilePhone: string;
  profilePhotoKey: string;
  profilePhotoKeyPreSignedUrl: string;
  identificationNo: string;
  icFrontImageKey: string;
  icBackImageKey: string;
  icFrontImageKeyPreSignedUrl: string;
  icBackImageKeyPreSignedUrl: string;
  guardianChildRelations: Listed<GuardianChildRelation>;
  /** The check by the centre that was asked for; without it the guardian is unverified. */
  verification: Known<{
    ID: number;
    status: 'verified' | 'rejected' | 'unverified';
    remark: string;
    fkReason: number;
  }>;
}>;

/** Where a file goes, and the key that is saved once it is there. */
export interface UploadInfo {
  Url: string;
  Key: string;
  Filename?: string;
}

/** What a new guardian is sent with. In an update, an empty card key and null mean "unchanged". */
export type GuardianInfoDTO = Record<
  | 'firstname'
  | 'lastname'
  | 'mobilePhoneCountryCode'
  | 'mobilePhone'
  | 'email'
  | 'identificationNo'
  | 'profilePhotoKey'
  | 'icFrontImageKey'
  | 'icBackImageKey',
  string | null
>;

/** One child that a guardian may bring and fetch; days as "YYYY-MM-DD". */
export interface GuardianRelationDTO {
  childID: number;
  relation: string;
  otherRelationText: string;
  from: string;
  to?: string;
}

interface DocumentType {
  ID: number;
  code: string;
  label?: string;
}

/** One stored picture of an identity card. */
export type GuardianNricDocument = { ID: number } & Known<{
  filename: string;
  label: string;
  uRL: string;
  preSignedUrl: string;
  documentTags: Listed<
    Known<{
      ID: number;
      fkDocumentType: number;
      documentType: { documentTypeConfig?: DocumentType };
    }>
  >;
}>;

/** The signed-in parent's own identity-card record. */
export type GuardianNricDetails = Known<{
  parentId: number;
  userId: number;
  firstname: string;
  lastname: string;
  imageKey: string;
  imagePreSignedUrl: string;
  mobileNumber: string;
  email: string;
  nric: string;
  relation: string;
  /** "pending" while the pictures are still to come. */
  nricStatus: string;
  access: string;
  nricDocuments: GuardianNricDocument[];
}>;

export type DocumentTypeConfig = DocumentType &
  Known<{
    description: string;
    uploadAccess: unknown;
    listAccess: unknown;
    documentTypeConfigs: Listed<DocumentType>;
  }>;

type Child = { ID: number } & Known<{ firstname: string; lastname: string }>;

/** An entry of the older list of guardians. */
export type GuardianListEntry = { ID: number } & Known<{
  imageKey: string;
  parent: { ID: number } & Known<{
    identificationNo: string;
    firstname: string;
    lastname: string;
    email: string;
    mobilePhoneCountryCode: string;
    mobilePhone: string;
    guardianAccess: string;
    nricStatus: string;
  }>;
}>;

/** Somebody who may check children in and out for a while. */
export type AuthorisedPersonal = { ID: number } & Known<{
  firstname: string;
  lastname: string;
  email: string;
  phone: string;
  countryCode: string;
  validFrom: string;
  validTo: string;
  identificationNo: string;
  childAuthorisedPersonals: Listed<{ ID: number } & Known<{ fkChild: number; child: Child }>>;
}>;
