import { MODULE_NAME } from '../../../core/constants/app';
import { askGraphQL, sendChange } from '../../../core/ask';
import { isUploaded, s3FileUploadBlob } from '../../../core/media/upload';
import type { Thunk } from '../../../core/types';
import type { AttachedFile } from '../../../kit/upload/attachedFile';
import {
  gqlSaveDocument,
  gqlSiblingCertificateTempUpload,
  gqlSiblingCertificateUpload,
  gqlSiblingCertificateUploadV2,
  gqlStatementUpload,
  gqlStatementUploadV2,
} from '../documents';
import type { BankAccount, UploadInfo } from '../types';

const module = MODULE_NAME.GIRO;
const FOLDER = 'child/giro/';

/** The labels of an account's document types. */
export const SIBLING_CERTIFICATE = "Sibling's Birth Certificate";
export const CDA_STATEMENT = 'CDA Account Statements';

const targets = {
  getSiblingBirthCertificateUploadURL: gqlSiblingCertificateUpload,
  getCdaAccountStatementUploadURL: gqlStatementUpload,
  getSiblingBirthCertificateUploadURLV2: gqlSiblingCertificateUploadV2,
  getCdaAccountStatementUploadURLV2: gqlStatementUploadV2,
  getSiblingBirthCertificateTempUploadURL: gqlSiblingCertificateTempUpload,
};

/** The first two belong to an account, the others to the child alone. */
export type UploadTarget = keyof typeof targets;

interface Place {
  IDChild: number;
  IDBankAccount?: number;
  IDDocumentTypeConfig?: number;
}

/** Asks for a place to send a document to. */
export const getUploadTarget =
  (
    name: UploadTarget,
    place: Place,
    { fileName, MIMEType: mimeType, fileSize }: AttachedFile,
  ): Thunk<Promise<UploadInfo | undefined>> =>
  dispatch =>
    askGraphQL(dispatch, {
      name,
      module,
      mutation: targets[name],
      variables: { ...place, file: { fileName, mimeType, filePath: FOLDER, fileSize } },
      // A place that nobody uses does no harm.
      isRepeatable: true,
      read(data: Partial<Record<UploadTarget, UploadInfo>>) {
        const target = data[name];
        return target?.Url && target.Key ? target : undefined;
      },
    });

/** Asks for a place and sends the file there. Resolves to nothing unless the file is stored, and then to its key. */
export const uploadDocument =
  (name: UploadTarget, place: Place, file: AttachedFile): Thunk<Promise<UploadInfo | undefined>> =>
  async dispatch => {
    const target = await dispatch(getUploadTarget(name, place, file));
    if (!target) return undefined;
    return isUploaded(await s3FileUploadBlob(target.Url, file.fileUri, file.MIMEType)) ? target : undefined;
  };

interface UploadedDocument {
  /** The `ID` of one of the account's own document types. */
  DocumentTypeID: number;
  Key: string;
  Filename: string;
}

/** Records a file that is stored already as an account's document; resolves to whether that was done. */
export const saveDocument =
  (
    IDChild: number,
    document: UploadedDocument,
    /** Whether it is there, when the reply is lost. */
    findOut?: () => Promise<true | undefined>,
  ): Thunk<Promise<boolean>> =>
  async dispatch => {
    const { done = false } = await sendChange<boolean>(dispatch, {
      name: 'saveDocument',
      module,
      mutation: gqlSaveDocument,
      variables: { uploadedDocuments: [document], IDChild, skipApproval: true },
      read: (data: { saveDocument?: boolean }) => data.saveDocument,
      findOut,
    });
    return done;
  };

/** An account's document type by its label. Its `ID` is what `saveDocument` wants. */
export const documentTypeOf = (account: Pick<BankAccount, 'documentTypes'> | undefined, label: string) =>
  account?.documentTypes?.data?.find(type => type.label === label);
