import { sendChange } from '../../../core/ask';
import type { GraphQLResult, Thunk } from '../../../core/types';
import { ofParentInteraction, PIM_SERVICE_ENDPOINTS, pimService } from '../../chat/endpoints';
import { gqlCreateParentInteractionEnquiry } from '../documents';
import type { PimEnquiryInput } from '../types';

/** Nobody can be asked whether an enquiry has arrived; but the centre's system mails the parent a copy of each. */
const perhapsArrived = {
  title: 'Your submission may have arrived',
  text: 'The connection broke off before it was confirmed. Please look for a copy in your email before you submit again.',
};

/** Sends an enquiry, once. Says whether the centre has it; if not, the parent has been told. */
export const createPimEnquiry =
  (enquiry: PimEnquiryInput): Thunk<Promise<GraphQLResult<{ createPimEnquiry: boolean }>>> =>
  async dispatch => {
    const { done = false } = await sendChange<boolean>(dispatch, {
      ...ofParentInteraction,
      name: 'CreatePimEnquiry',
      // What the parent writes, of a child's health as well.
      secrets: ['updatedData', 'updated_data'],
      mono: {
        mutation: gqlCreateParentInteractionEnquiry,
        variables: enquiry,
        read: (data: { createPimEnquiry?: boolean }) => data.createPimEnquiry,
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
        return data?.is_success;
      },
      explain: () => 'defaultError',
      alert: ({ isUnclear }) => (isUnclear ? perhapsArrived : undefined),
    });
    return { data: { createPimEnquiry: done } };
  };
