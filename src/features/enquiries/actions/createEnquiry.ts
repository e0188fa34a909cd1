import { askEitherForm } from '../../../core/ask';
import { showErrorMessage } from '../../../core/errors';
import type { Thunk } from '../../../core/types';
import { t } from '../../../i18n/t';
import { ofParentInteraction, PIM_SERVICE_ENDPOINTS, pimService } from '../../chat/endpoints';
import { gqlCreateParentInteractionEnquiry } from '../documents';
import type { PimEnquiryInput } from '../types';

/** Sends an enquiry, once. Resolves to whether the centre has it; if not, the parent has been told. */
export const createPimEnquiry =
  (enquiry: PimEnquiryInput): Thunk<Promise<boolean>> =>
  async dispatch => {
    const isTaken = await askEitherForm<boolean>(dispatch, {
      ...ofParentInteraction,
      name: 'CreatePimEnquiry',
      mono: {
        mutation: gqlCreateParentInteractionEnquiry,
        variables: enquiry,
        read: data => data.createPimEnquiry === true,
      },
      async ms() {
        const { data } = await pimService().post(PIM_SERVICE_ENDPOINTS.CREATE_PIM_ENQUIRY, {
          pim_centre_category_id: enquiry.pimCentreCategoryID,
          pim_centre_id: enquiry.pimCentreID,
          child_id: enquiry.childID,
          updated_data: enquiry.updatedData,
          uploaded_attachments: enquiry.uploadedAttachments.map(({ FileSize, Filename, Key }) => ({
            file_size: FileSize,
            filename: Filename,
            key: Key,
          })),
        });
        return data?.is_success === true;
      },
      explain: () => t('error.defaultError'),
    });
    if (isTaken === false) dispatch(showErrorMessage(true, t('error.defaultError')));
    return isTaken === true;
  };
