/** A file chosen on this phone for an enquiry. */
export interface EnquiryFile {
  /** With its extension. */
  name: string;
  type?: string;
  uri: string;
  /** In bytes. */
  size?: number;
}

/** A stored file, as an enquiry names it. */
export interface PimParentAttachmentUpload {
  Filename?: string;
  Key: string;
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
