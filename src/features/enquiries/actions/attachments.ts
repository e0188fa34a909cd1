import { askEitherForm } from '../../../core/ask';
import { showErrorMessage } from '../../../core/errors';
import { isUploaded, s3FileUploadBlob } from '../../../core/media/upload';
import type { Thunk } from '../../../core/types';
import { t } from '../../../i18n/t';
import { showAlert } from '../../../platform/alert';
import { ofParentInteraction, PIM_SERVICE_ENDPOINTS, pimService } from '../../chat/endpoints';
import { hasSpecialCharacters } from '../attachments';
import { gqlGetPimAttachmentUploadUrl } from '../documents';
import type { EnquiryFile, EnquiryPlace, PimParentAttachmentUpload } from '../types';

type Target = PimParentAttachmentUpload & { Url: string };

const getPimAttachmentUploadUrl =
  (
    { pimCentreID, pimCentreCategoryID }: EnquiryPlace,
    { name, size = 0, type: MIMEType, uri }: EnquiryFile,
  ): Thunk<Promise<Target | undefined>> =>
  dispatch =>
    askEitherForm<Target | undefined>(dispatch, {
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
        showGenericError: false,
        // A place that nobody uses does no harm.
        isRepeatable: true,
        // This backend measures the files itself.
        read: ({ getPimAttachmentUploadUrl: target }) => target && { ...target, FileSize: 0 },
      },
      async ms() {
        const { data } = await pimService().post(PIM_SERVICE_ENDPOINTS.GET_PIM_ATTACHMENT_UPLOAD_URL, {
          file: { file_name: name, file_size: size, mime_type: MIMEType, file_path: uri || 'enquiry' },
          pim_centre_category_id: pimCentreCategoryID,
          pim_centre_id: pimCentreID,
        });
        return data?.url && { Url: data.url, Key: data.key, Filename: data.file_name, FileSize: size };
      },
    });

const upload =
  (place: EnquiryPlace, file: EnquiryFile): Thunk<Promise<PimParentAttachmentUpload | undefined>> =>
  async dispatch => {
    const target = await dispatch(getPimAttachmentUploadUrl(place, file));
    if (!target?.Url) return undefined;
    const { Url, Filename, Key, FileSize } = target;
    const isStored = isUploaded(await s3FileUploadBlob(Url, file.uri, file.type ?? ''));
    return isStored ? { Filename, Key, FileSize } : undefined;
  };

/** Stores the files, all at once. Resolves to nothing unless every one is stored; the parent has then been told. */
export const uploadMultiplePimAttachments =
  (place: EnquiryPlace, files: EnquiryFile[]): Thunk<Promise<PimParentAttachmentUpload[] | undefined>> =>
  async dispatch => {
    const stored = await Promise.all(files.map(file => dispatch(upload(place, file))));
    const failed = files.filter((_, index) => !stored[index]);
    if (!failed.length) return stored as PimParentAttachmentUpload[];
    if (failed.some(({ name }) => hasSpecialCharacters(name))) {
      showAlert('Please rename your attached files to remove any special characters and spaces');
    } else {
      dispatch(showErrorMessage(true, t('error.upload_failed')));
    }
    return undefined;
  };
