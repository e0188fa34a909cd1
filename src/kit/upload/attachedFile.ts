import { AppConstants } from '../../core/constants/app';

/** A file that was picked for a form and is stored nowhere yet. */
export interface AttachedFile {
  MIMEType: string;
  /** In bytes. */
  fileSize: number;
  fileName: string;
  fileUri: string;
}

export const isTooLarge = (file?: AttachedFile): boolean =>
  !!file && file.fileSize > AppConstants.FIVEBINBYTES;
