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
  code: ConfigCode & { fkCode?: number | null };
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

interface DocumentType {
  ID: number;
  code: string;
  label?: string | null;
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
      documentType: { documentTypeConfig?: DocumentType | null };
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
