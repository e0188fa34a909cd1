import { askEitherForm } from '../../../core/ask';
import { showErrorMessage } from '../../../core/errors';
import { NO_ANSWER } from '../../../core/http';
import type { Thunk } from '../../../core/types';
import { t } from '../../../i18n/t';
import { ofParentInteraction, PIM_SERVICE_ENDPOINTS, pimService } from '../../chat/endpoints';
import { gqlCreateParentInteractionEnquiry } from '../documents';
import type { PimEnquiryInput } from '../types';

/** Nobody can be asked whether an enquiry has arrived; but the centre's system mails the parent a copy of each. */
const perhapsArrived = {
  title: 'Your submission may have arrived',
  text: 'The connection broke off before it was confirmed. Please look for a copy in your email before you submit again.',
};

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
        showGenericError: false,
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
      explain: () => 'defaultError',
      alert: ({ message }) => (message === NO_ANSWER ? perhapsArrived : undefined),
    });
    if (isTaken === false) dispatch(showErrorMessage(true, t('error.defaultError')));
    return isTaken === true;
  };
