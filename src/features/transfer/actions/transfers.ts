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

type Drafts = Listed<TransferDraft>;

interface Asked {
  fkChild: number;
  /** The parent's own unless said. */
  schoolID?: number;
  ID?: number;
}

const askForTransfers =
  (name: string, { fkChild, schoolID, ID }: Asked, isQuiet = false): Thunk<Promise<Drafts | undefined>> =>
  async dispatch =>
    askGraphQL(dispatch, {
      name,
      module,
      query: gqlGetTransferdrafts,
      variables: { fkChild, schoolID: schoolID ?? (await getSchoolId()), ID },
      isQuiet,
      read: (data: { getTransferDrafts?: Drafts }) => data.getTransferDrafts ?? {},
    });

/** Fetches a child's transfers. */
export const getTransferDrafts =
  (child: number, schoolID?: number): Thunk<Promise<Drafts | undefined>> =>
  async dispatch => {
    const request = startRequest('transferDrafts', { child });
    const drafts = await dispatch(askForTransfers('getTransferDrafts', { fkChild: child, schoolID }));
    if (drafts) dispatch(transferDraftsLoaded({ value: { data: drafts.data ?? [] }, request }));
    return drafts;
  };

/** Fetches one transfer, as a list of one. */
export const getTransferDraftsById =
  (child: number, draft: number, schoolID?: number): Thunk<Promise<Drafts | undefined>> =>
  async dispatch => {
    const request = startRequest('transferDraftsByID', { child, draft });
    const asked = { fkChild: child, schoolID, ID: draft };
    const drafts = await dispatch(askForTransfers('getTransferDraftsById', asked));
    if (drafts) dispatch(transferDraftLoaded({ value: { data: drafts.data ?? [] }, request }));
    return drafts;
  };

/**
 * Has the transfer's form sent to the parent's own address; resolves to the transfer when that was done. It is one of
 * these `children`'s.
 */
export const createTransferWithdrawalForm =
  (children: number[], draftId: number): Thunk<Promise<TransferDraft | undefined>> =>
  async dispatch => {
    const look = (isQuiet: boolean) =>
      Promise.all(
        children.map(fkChild =>
          dispatch(askForTransfers('getTransferDraftsById', { fkChild, ID: draftId }, isQuiet)),
        ),
      );
    const formIn = (found: (Drafts | undefined)[]) =>
      found.flatMap(drafts => drafts?.data ?? []).find(isFormOut);
    // An earlier try whose reply was lost, or the other parent, may have had it sent. Who can't tell sends no second one.
    const before = await look(false);
    const sent = formIn(before);
    if (sent || !before.every(Boolean)) return sent;
    const { done } = await sendChange<TransferDraft>(dispatch, {
      name: 'createTransferWithdrawalForm',
      module,
      mutation: gqlCreateTransferWithdrawalForm,
      variables: { draftId },
      read: (data: { createTransferWithdrawalForm?: TransferDraft }) => data.createTransferWithdrawalForm,
      findOut: async () => formIn(await look(true)),
    });
    return done;
  };
