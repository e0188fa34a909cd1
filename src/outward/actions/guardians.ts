/*
 * Fills in defaults for the guardian actions' arguments and passes them to the feature's thunks,
 * with most answers named by operation. A removal also looks up a centre in the state, because the
 * feature's action takes it as a second argument. The pictures of the parent's card are the one
 * change sent from here directly, and its answer keeps the shape of a GraphQL reply even after a
 * failure.
 */
import { sendChange } from '../../core/ask';
import { showLoader } from '../../core/errors';
import type { GraphQLResult, Thunk } from '../../core/types';
import { gqlUpdateNricDocs } from './documents';
import { doneOf, replying, underLoader } from './replying';
import { activeChild } from '../../state/selectors';
import * as guardians from '../../features/guardians/actions/guardians';
import * as pictures from '../../features/guardians/actions/pictures';
import { ofGuardians } from '../../features/guardians/ofGuardians';
import { centreOf } from '../../features/guardians/relations';
import type { GuardianInfoDTO, GuardianRelationDTO } from '../../features/guardians/types';

type NewGuardian = Parameters<typeof guardians.addChildGuardianV2>[0];

/**
 * The object is built anew from three fields, so anything else a caller puts in is not passed on.
 */
export const addChildGuardianV2 = ({ guardianInfo, password, childRelations }: NewGuardian) =>
  replying(
    'addChildGuardianV2',
    guardians.addChildGuardianV2({ guardianInfo, password, childRelations }),
    doneOf,
  );

interface Change {
  ID?: number | null;
  guardianInfo?: Partial<GuardianInfoDTO>;
  childRelations?: GuardianRelationDTO[];
}

/**
 * The defaults replace only undefined: a call with just `{ ID: 4 }` sends empty info and no
 * relations, while an explicit null would go through as null.
 */
export const updateChildGuardianV2 = ({ ID = null, guardianInfo = {}, childRelations = [] }: Change) =>
  replying(
    'updateChildGuardianV2',
    underLoader(guardians.updateChildGuardianV2({ ID, guardianInfo, childRelations })),
    doneOf,
  );

interface Removal {
  IDGuardian?: number | null;
  IDChildren?: number[] | null;
}

/** When the reply is lost, the centre of the child in view is asked whether it was done. */
export const removeChildGuardianV2 = ({ IDGuardian = null, IDChildren = null }: Removal) =>
  replying(
    'removeChildGuardianV2',
    (dispatch, getState) => {
      // The state is read when the thunk runs, not when it is created, so the child is the one in
      // view at that moment. `||` turns an empty or zero id into undefined.
      const centre = centreOf(getState().childList, activeChild(getState()) || undefined);
      return dispatch(guardians.removeChildGuardianV2({ IDGuardian, IDChildren }, centre));
    },
    doneOf,
  );

interface NewPin {
  guardianID?: number | null;
  newPassword?: string;
}

export const resetGuardianPassword = ({ guardianID = null, newPassword = '' }: NewPin) =>
  replying('resetGuardianPassword', guardians.resetGuardianPassword({ guardianID, newPassword }), doneOf);

type Photo = Parameters<typeof pictures.getChildGuardianPhotoUploadURL>[0];

export const getChildGuardianPhotoUploadURL = (image = {} as Photo, isOwn = false) =>
  pictures.getChildGuardianPhotoUploadURL(image, isOwn);

/**
 * Called without an argument, it hides the loader.
 */
export const showLoadingIndicator = (isVisible = false) => showLoader(isVisible);

/** A picture that was uploaded for an identity card, as it is saved. */
export interface CardDocument {
  Key?: string;
  Filename?: string;
  DocumentTypeConfigID?: number;
}

/** Saves the pictures of the parent's own card. A failure is only logged: the answer then says nothing. */
export const updateParentNricDocs =
  (
    variables: { docs: CardDocument[] },
    shouldShowLoader = true,
  ): Thunk<Promise<GraphQLResult<{ updateParentNricDocs?: boolean }>>> =>
  async dispatch => {
    // `ofGuardians` is spread first, so the fields below win over any of the same name in it.
    const { done } = await sendChange<boolean>(dispatch, {
      ...ofGuardians,
      name: 'updateParentNricDocs',
      mutation: gqlUpdateNricDocs,
      variables,
      shouldShowLoader,
      isQuiet: true,
      read: (data: { updateParentNricDocs?: boolean }) => data.updateParentNricDocs,
    });
    // Both outer objects are there in every case, so a caller has to test the value itself.
    return { data: { updateParentNricDocs: done } };
  };
