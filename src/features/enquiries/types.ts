import type { UploadReply } from '../../core/media/upload';
import type { Known } from '../../core/types';

/** A file chosen on this phone for an enquiry. */
export interface EnquiryFile {
  /** With its extension. */
  name: string;
  type?: string;
  uri: string;
  /** In bytes. */
  size?: number;
}

/** Where a file can be stored, once. */
export type PimAttachmentUploadUrl = Known<{ Url: string; Key: string; Filename: string }>;

/** What became of one file. */
export interface PimAttachmentUploadOutcome {
  data: PimAttachmentUploadUrl;
  /** The storage's answer, or what kept the file from it. */
  uploadImageData: UploadReply;
  fileName: string;
  /** The GraphQL backend measures the files itself. */
  FileSize?: number;
}

/** A stored file, as an enquiry names it. */
export interface PimParentAttachmentUpload {
  Filename?: string;
  Key?: string;
  FileSize: number;
}

/** Where an enquiry goes, and about whom it is. */
export interface EnquiryPlace {
  pimCentreID: number;
  pimCentreCategoryID: number;
  childID: number;
}

export interface PimEnquiryInput extends EnquiryPlace {
  /** What the form holds, as JSON text. */
  updatedData: string;
  uploadedAttachments: PimParentAttachmentUpload[];
}
