import { MODULE_NAME } from '../../../core/constants/app';
import { askGraphQL, sendChange } from '../../../core/ask';
import { isUploaded, s3FileUploadBlob } from '../../../core/media/upload';
import type { GraphQLResult, Thunk } from '../../../core/types';
import type { AttachedFile } from '../../../kit/upload/attachedFile';
import { documentTypeOf, isFiled, SIBLING_CERTIFICATE } from '../accounts';
import {
  gqlSaveDocument,
  gqlSiblingCertificateTempUpload,
  gqlSiblingCertificateUpload,
  gqlSiblingCertificateUploadV2,
  gqlStatementUpload,
  gqlStatementUploadV2,
} from '../documents';
import type { UploadInfo } from '../types';
import { bankAccountsOf } from './bankAccounts';

const module = MODULE_NAME.GIRO;
const FOLDER = 'child/giro/';

interface OfChild {
  IDChild?: number;
  IDRegChild?: number;
}

interface OfAccount extends OfChild {
  IDBankAccount: number;
  IDDocumentTypeConfig?: number;
  IDEnquiry?: number;
}

interface Upload {
  fileName: string;
  mimeType: string;
  filePath: string;
  /** In bytes. */
  fileSize: number;
}

/** Asks for an address to send a file to, and names the key under which it is then stored. */
type UploadURL<Where> = (
  request: Where & { file: Upload },
) => Thunk<Promise<GraphQLResult<Record<string, UploadInfo | undefined>> | undefined>>;

export type ChildUploadURL = UploadURL<OfChild>;
export type AccountUploadURL = UploadURL<OfAccount>;

const uploadURL =
  <Where extends OfChild>(name: string, mutation: string): UploadURL<Where> =>
  variables =>
  async dispatch => {
    const data = await askGraphQL(dispatch, {
      name,
      module,
      mutation,
      variables,
      // An address that nobody uses does no harm.
      isRepeatable: true,
      read: (reply: Record<string, UploadInfo | undefined>) => reply,
    });
    return data && { data };
  };

// For an account that exists.
export const getSiblingBirthCertificateUploadURL: AccountUploadURL = uploadURL(
  'getSiblingBirthCertificateUploadURL',
  gqlSiblingCertificateUpload,
);
export const getCdaAccountStatementUploadURL: AccountUploadURL = uploadURL(
  'getCdaAccountStatementUploadURL',
  gqlStatementUpload,
);

// Before there is one.
export const getSiblingBirthCertificateUploadURLV2: ChildUploadURL = uploadURL(
  'getSiblingBirthCertificateUploadURLV2',
  gqlSiblingCertificateUploadV2,
);
export const getCdaAccountStatementUploadURLV2: ChildUploadURL = uploadURL(
  'getCdaAccountStatementUploadURLV2',
  gqlStatementUploadV2,
);
export const getSiblingBirthCertificateTempUploadURL: ChildUploadURL = uploadURL(
  'getSiblingBirthCertificateTempUploadURL',
  gqlSiblingCertificateTempUpload,
);

/** Asks one of them for a place for the file that a parent has picked. */
export const getUploadTarget =
  <Where>(
    ask: UploadURL<Where>,
    where: Where,
    { fileName, MIMEType: mimeType, fileSize }: AttachedFile,
  ): Thunk<Promise<UploadInfo | undefined>> =>
  async dispatch => {
    const answer = await dispatch(
      ask({ ...where, file: { fileName, mimeType, filePath: FOLDER, fileSize } }),
    );
    const [target] = Object.values(answer?.data ?? {});
    return target?.Url && target.Key ? target : undefined;
  };

/** Where a picked file has arrived: the next try of what failed after it goes on from there. */
const arrived = new WeakMap<AttachedFile, { place: string; target: UploadInfo }>();

/** Asks for a place and sends the file there. Resolves to nothing unless the file is stored, and then to its key. */
export const uploadDocument =
  <Where>(ask: UploadURL<Where>, where: Where, file: AttachedFile): Thunk<Promise<UploadInfo | undefined>> =>
  async dispatch => {
    const place = JSON.stringify(where);
    const earlier = arrived.get(file);
    if (earlier?.place === place) return earlier.target;
    const target = await dispatch(getUploadTarget(ask, where, file));
    if (!target || !isUploaded(await s3FileUploadBlob(target.Url, file.fileUri, file.MIMEType)))
      return undefined;
    arrived.set(file, { place, target });
    return target;
  };

interface UploadedDocument {
  /** The `ID` of one of the account's own document types. */
  DocumentTypeID: number;
  Key: string;
  Filename: string;
}

interface Uploaded {
  uploadedDocuments: UploadedDocument[];
  IDChild: number;
  IDEnquiry?: number;
  skipApproval?: boolean;
}

/** Records files that are stored already as an account's documents. */
export const saveDocuments =
  (
    variables: Uploaded,
    /** Whether they are there, when the reply is lost. */
    findOut?: () => Promise<true | undefined>,
  ): Thunk<Promise<{ ID: number }[] | true | undefined>> =>
  async dispatch => {
    const { done } = await sendChange<{ ID: number }[] | true>(dispatch, {
      name: 'saveDocument',
      module,
      mutation: gqlSaveDocument,
      variables,
      read: (data: { saveDocument?: { ID: number }[] }) => data.saveDocument,
      findOut,
    });
    return done;
  };

/** The same with one file; resolves to whether that was done. */
export const saveDocument =
  (
    IDChild: number,
    document: UploadedDocument,
    findOut?: () => Promise<true | undefined>,
  ): Thunk<Promise<boolean>> =>
  async dispatch =>
    !!(await dispatch(
      saveDocuments({ uploadedDocuments: [document], IDChild, skipApproval: true }, findOut),
    ));

/** Files a sibling's birth certificate with the account whose application tells of the sibling. */
export const fileSiblingCertificate =
  (IDChild: number, IDBankAccount: number, file: AttachedFile): Thunk<Promise<boolean>> =>
  async dispatch => {
    // The answer to a saved application doesn't name its document types.
    const find = async (isQuiet?: boolean) =>
      (await dispatch(bankAccountsOf(IDChild, { isQuiet })))?.find(({ ID }) => ID === IDBankAccount);
    const type = documentTypeOf(await find(), SIBLING_CERTIFICATE);
    if (!type?.ID) return false;
    const where = { IDBankAccount, IDChild, IDDocumentTypeConfig: type.documentTypeConfig?.ID };
    const stored = await dispatch(uploadDocument(getSiblingBirthCertificateUploadURL, where, file));
    if (!stored) return false;
    const document = { DocumentTypeID: type.ID, Key: stored.Key, Filename: file.fileName };
    const findOut = async () => isFiled(await find(true), SIBLING_CERTIFICATE, stored.Key) || undefined;
    return dispatch(saveDocument(IDChild, document, findOut));
  };
