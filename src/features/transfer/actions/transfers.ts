import { askGraphQL, sendChange } from '../../../core/ask';
import { MODULE_NAME } from '../../../core/constants/app';
import { getSchoolId } from '../../../core/storage';
import type { Listed, Thunk } from '../../../core/types';
import { startRequest } from '../../../state/requests';
import { gqlCreateTransferWithdrawalForm, gqlGetTransferdrafts } from '../documents';
import { isFormOut } from '../requests';
import { transferDraftLoaded, transferDraftsLoaded } from '../slices';
import type { TransferDraft } from '../types';

const module = MODULE_NAME.TRANSFER_AND_WITHDRAWAL;

const askForTransfers =
  (
    name: string,
    fkChild: number,
    ID?: number,
    isQuiet = false,
  ): Thunk<Promise<TransferDraft[] | undefined>> =>
  async dispatch =>
    askGraphQL(dispatch, {
      name,
      module,
      query: gqlGetTransferdrafts,
      variables: { fkChild, schoolID: await getSchoolId(), ID },
      isQuiet,
      read: (data: { getTransferDrafts?: Listed<TransferDraft> }) => data.getTransferDrafts?.data ?? [],
    });

/** Fetches a child's transfers. */
export const getTransferDrafts =
  (child: number): Thunk<Promise<TransferDraft[] | undefined>> =>
  async dispatch => {
    const request = startRequest('transferDrafts', { child });
    const data = await dispatch(askForTransfers('getTransferDrafts', child));
    if (data) dispatch(transferDraftsLoaded({ value: { data }, request }));
    return data;
  };

/** Fetches one transfer, as a list of one. */
export const getTransferDraftsById =
  (child: number, draft: number): Thunk<Promise<TransferDraft[] | undefined>> =>
  async dispatch => {
    const request = startRequest('transferDraftsByID', { child, draft });
    const data = await dispatch(askForTransfers('getTransferDraftsById', child, draft));
    if (data) dispatch(transferDraftLoaded({ value: { data }, request }));
    return data;
  };

/** Has the transfer's form sent to the parent's own address; resolves to whether that was done. */
export const createTransferWithdrawalForm =
  (child: number, draftId: number): Thunk<Promise<boolean>> =>
  async dispatch => {
    const findOut = async () => {
      const found = await dispatch(askForTransfers('getTransferDraftsById', child, draftId, true));
      return isFormOut(found?.[0]) || undefined;
    };
    // An earlier try whose reply was lost, or the other parent, may have had it sent.
    if (await findOut()) return true;
    const { done } = await sendChange(dispatch, {
      name: 'createTransferWithdrawalForm',
      module,
      mutation: gqlCreateTransferWithdrawalForm,
      variables: { draftId },
      read: (data: { createTransferWithdrawalForm?: object }) => data.createTransferWithdrawalForm && true,
      findOut,
    });
    return !!done;
  };
