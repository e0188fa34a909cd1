/*
 * Stores the files of an enquiry in two steps: the backend is asked for a place for each file,
 * then the file's content is sent to the address it gave. A failure travels as a value in the
 * outcome, so that the files can be judged together at the end. The caller gets the keys and names
 * to send with the enquiry, or nothing after one message to the parent.
 */
import { sendChange } from '../../../core/ask';
import { showErrorMessage } from '../../../core/errors';
import { NO_ANSWER } from '../../../core/http';
import { isUploaded, s3FileUploadBlob } from '../../../core/media/upload';
import type { Thunk } from '../../../core/types';
import { t } from '../../../i18n/t';
import { showAlert } from '../../../platform/alert';
import { ofParentInteraction, PIM_SERVICE_ENDPOINTS, pimService } from '../../chat/endpoints';
import { hasSpecialCharacters } from '../attachments';
import { gqlGetPimAttachmentUploadUrl } from '../documents';
import type {
  EnquiryFile,
  EnquiryPlace,
  PimAttachmentUploadOutcome,
  PimAttachmentUploadUrl,
  PimParentAttachmentUpload,
} from '../types';

interface Upload extends Pick<EnquiryPlace, 'pimCentreID' | 'pimCentreCategoryID'> {
  file: EnquiryFile;
}

type Target = Pick<PimAttachmentUploadOutcome, 'data' | 'FileSize'>;

/** Stores one file of an enquiry. Resolves to nothing when nobody could say where. */
export const getPimAttachmentUploadUrl =
  ({
    pimCentreID,
    pimCentreCategoryID,
    file,
  }: Upload): Thunk<Promise<PimAttachmentUploadOutcome | undefined>> =>
  async dispatch => {
    const { name, size = 0, type: MIMEType = '', uri } = file;
    const { done: target, isUnanswered } = await sendChange<Target>(dispatch, {
      ...ofParentInteraction,
      name: 'GetPimAttachmentUploadUrl',
      isQuiet: true,
      mono: {
        mutation: gqlGetPimAttachmentUploadUrl,
        variables: {
          pimCentreID,
          pimCentreCategoryID,
          file: { fileSize: size, MIMEType, filename: name, filePath: 'enquiry' },
        },
        // A place that nobody uses does no harm.
        isRepeatable: true,
        read: ({ getPimAttachmentUploadUrl: data }: { getPimAttachmentUploadUrl?: PimAttachmentUploadUrl }) =>
          data && { data },
      },
      // The other backend answers in snake case; its reply is brought into the shape that `read`
      // gives above, so the code after the call needs no distinction.
      async ms() {
        const { data } = await pimService().post(PIM_SERVICE_ENDPOINTS.GET_PIM_ATTACHMENT_UPLOAD_URL, {
          file: { file_name: name, file_size: size, mime_type: MIMEType, file_path: uri || 'enquiry' },
          pim_centre_category_id: pimCentreCategoryID,
          pim_centre_id: pimCentreID,
        });
        const { url: Url, key: Key, file_name: Filename } = data ?? {};
        // Without an address there is no target, and the outcome below then carries an error.
        return Url && { data: { Url, Key, Filename }, FileSize: size };
      },
    });
    // No outcome at all, rather than one with an error: `isRefused` is then false, and the file's
    // name isn't blamed for a lost connection.
    if (isUnanswered) return undefined;
    const { Url } = target?.data ?? {};
    // The empty `data` stands first so that it is there even without a target; a target replaces
    // it.
    return {
      data: {},
      ...target,
      uploadImageData: Url ? await s3FileUploadBlob(Url, uri, MIMEType) : new Error('No place for the file'),
      fileName: name,
    };
  };

/** A file's name can only be to blame when somebody has looked at it. */
const isRefused = (outcome?: PimAttachmentUploadOutcome) => {
  const reply = outcome?.uploadImageData;
  // An upload that got no answer is no refusal, but any other reply that is set counts as one, the
  // missing place included.
  return !!reply && !(reply instanceof Error && reply.message === NO_ANSWER);
};

/** Stores the files, all at once. Resolves to nothing unless every one is stored; the parent has then been told. */
export const uploadMultiplePimAttachments =
  (place: EnquiryPlace, files: EnquiryFile[]): Thunk<Promise<PimParentAttachmentUpload[] | undefined>> =>
  async dispatch => {
    const { pimCentreID, pimCentreCategoryID } = place;
    // The outcomes keep the order of the files, whichever upload ends first.
    const outcomes = await Promise.all(
      files.map(file => dispatch(getPimAttachmentUploadUrl({ pimCentreID, pimCentreCategoryID, file }))),
    );
    const stored = outcomes.flatMap(outcome =>
      outcome && isUploaded(outcome.uploadImageData)
        ? { Filename: outcome.data.Filename, Key: outcome.data.Key, FileSize: outcome.FileSize ?? 0 }
        : [],
    );
    // One failure among several makes the whole result nothing, even if the others were stored.
    // With no files 0 equals 0, and the empty list is returned without a message.
    if (stored.length === files.length) return stored;
    const failed = outcomes.filter(outcome => !isUploaded(outcome?.uploadImageData));
    // The name is looked at only after `isRefused`, which is false for a missing outcome; hence
    // the `!`. A refused "my scan.pdf" leads to the advice to rename, because of its space.
    if (failed.some(outcome => isRefused(outcome) && hasSpecialCharacters(outcome!.fileName))) {
      showAlert('Please rename your attached files to remove any special characters and spaces');
    } else {
      dispatch(showErrorMessage(true, t('error.upload_failed')));
    }
    return undefined;
  };
