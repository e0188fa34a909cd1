import { askGraphQL, sendChange, type Outcome } from '../../../core/ask';
import { showErrorMessage } from '../../../core/errors';
import { graphQLQueryOrMutation } from '../../../core/graphql';
import type { GraphQLResult, Listed, Thunk } from '../../../core/types';
import { t } from '../../../i18n/t';
import { startRequest } from '../../../state/requests';
import {
  gqlAddChildGuardianV2,
  gqlgetAllGuardianV2,
  gqlRemoveChildGuardianV2,
  gqlResetGuardianPassword,
  gqlUpdateChildGuardianV2,
  gqlVerifyAddGuardian,
} from '../documents';
import { ofGuardians } from '../ofGuardians';
import { linkTo } from '../relations';
import { guardianProfileLoaded, guardiansLoaded, guardianVerified } from '../slices';
import type { Guardian, GuardianInfoDTO, GuardianRelationDTO } from '../types';

const { module, secrets } = ofGuardians;

interface Wanted {
  IDChild?: number;
  /** The verification is this centre's. */
  centreID?: number;
  filter?: { ID: number };
  pagination?: object;
  shouldShowLoader?: boolean;
}

type Guardians = GraphQLResult<{ getAllGuardianV2?: Listed<Guardian> }>;

const guardiansOf = (reply?: Guardians) => reply && (reply.data?.getAllGuardianV2?.data ?? []);

/** Nothing when they couldn't be had, which is no "no guardian". */
const askForGuardians =
  ({ shouldShowLoader, ...wanted }: Wanted): Thunk<Promise<Guardians | undefined>> =>
  dispatch =>
    askGraphQL(dispatch, {
      name: 'getAllGuardianV2',
      module,
      query: gqlgetAllGuardianV2,
      variables: Object.fromEntries(Object.entries(wanted).filter(([, value]) => value)),
      shouldShowLoader,
      // Who seems to have no child would count as removed.
      read: (data: Guardians['data'], isPartial) =>
        isPartial && data?.getAllGuardianV2?.data?.some(guardian => !guardian.guardianChildRelations?.data)
          ? undefined
          : { data },
    });

/**
 * One guardian as she is now, past the store: null when she is no guardian of the parent's children. An answer without
 * a list says nothing about her.
 */
export const findGuardian =
  (ID: number, centreID?: number): Thunk<Promise<Guardian | null | undefined>> =>
  async dispatch => {
    const reply = await dispatch(askForGuardians({ centreID, filter: { ID } }));
    const found = reply?.data?.getAllGuardianV2?.data;
    if (reply && !found) dispatch(showErrorMessage(true, t('error.defaultError')));
    return found && (found[0] ?? null);
  };

/** Fetches a child's guardians into the store; or, for her profile, the one whom the filter names. */
export const getAllGuardianV2 =
  ({
    isGuardianProfile,
    ...wanted
  }: Wanted & { isGuardianProfile?: boolean }): Thunk<Promise<Guardians | undefined>> =>
  async dispatch => {
    const request = isGuardianProfile
      ? startRequest('guardianProfileV2')
      : startRequest('getAllGuardianV2', { child: wanted.IDChild });
    const reply = await dispatch(askForGuardians(wanted));
    const payload = guardiansOf(reply);
    const loaded = isGuardianProfile ? guardianProfileLoaded : guardiansLoaded;
    if (payload) dispatch(loaded({ payload, request }));
    return reply;
  };

/** A guardian as the parent names her. */
export interface GuardianIdentity {
  identificationNo: string;
  fullName: string;
}

type LookUp = GraphQLResult<{ verifyAddGuardian?: Guardian }>;

const lookUp =
  ({ identificationNo, fullName }: GuardianIdentity): Thunk<Promise<LookUp | false | undefined>> =>
  dispatch =>
    graphQLQueryOrMutation({
      dispatch,
      params: { query: gqlVerifyAddGuardian, variables: { identificationNo, fullName } },
      moduleName: module,
      showGenericError: false,
      secrets,
    });

export const NOT_FOUND = 'ERR_GUARDIAN_IDENTIFICATION_NO_NOT_FOUND';
export const OTHER_NAME = 'ERR_GUARDIAN_IDENTIFICATION_NO_NOT_MATCH_NAME';

/** Why a look-up found nobody; nothing when that isn't known. */
export const refusalOf = (reply: LookUp | false | undefined) =>
  (reply && reply.errors?.[0]?.extensions?.errorCode) || undefined;

/** Asks whether the school knows this guardian, and keeps her in the store. */
export const verifyAddGuardian =
  (identity: GuardianIdentity): Thunk<Promise<LookUp | false | undefined>> =>
  async dispatch => {
    const request = startRequest('verifyAddGuardian');
    const payload = await dispatch(lookUp(identity));
    dispatch(guardianVerified({ payload, request }));
    return payload;
  };

interface NewGuardian {
  guardianInfo: GuardianInfoDTO;
  /** Her PIN. */
  password: string;
  childRelations: GuardianRelationDTO[];
}

type WithID = Pick<Guardian, 'ID'>;

/** Whether she was added, which a lost reply leaves open; null is a certain no. */
export const findAdded =
  ({ guardianInfo }: Pick<NewGuardian, 'guardianInfo'>): Thunk<Promise<Guardian | null | undefined>> =>
  async dispatch => {
    const { identificationNo, lastname, profilePhotoKey } = guardianInfo;
    const identity = { identificationNo: identificationNo ?? '', fullName: lastname ?? '' };
    const reply = await dispatch(lookUp(identity));
    const found = (reply && reply.data?.verifyAddGuardian) || undefined;
    if (!found) return [NOT_FOUND, OTHER_NAME].includes(refusalOf(reply) ?? '') ? null : undefined;
    // The other parent may have added her, too, with another PIN. Nobody else has the key of this upload.
    return profilePhotoKey && found.profilePhotoKey === profilePhotoKey ? found : null;
  };

export const addChildGuardianV2 =
  (variables: NewGuardian): Thunk<Promise<Outcome<WithID>>> =>
  dispatch =>
    sendChange<WithID>(dispatch, {
      ...ofGuardians,
      name: 'addChildGuardianV2',
      mutation: gqlAddChildGuardianV2,
      variables,
      read: (data: { addChildGuardianV2?: WithID }) => data.addChildGuardianV2,
      findOut: () => dispatch(findAdded(variables)),
    });

export const updateChildGuardianV2 =
  (variables: {
    ID: number | null;
    guardianInfo: Partial<GuardianInfoDTO>;
    childRelations: GuardianRelationDTO[];
  }): Thunk<Promise<Outcome<WithID>>> =>
  dispatch =>
    sendChange(dispatch, {
      ...ofGuardians,
      name: 'updateChildGuardianV2',
      mutation: gqlUpdateChildGuardianV2,
      variables,
      isRepeatable: true,
      read: (data: { updateChildGuardianV2?: WithID }) => data.updateChildGuardianV2,
    });

/** Ends the guardian's tie to these children, and to no others. */
export const removeChildGuardianV2 =
  (
    variables: { IDGuardian: number | null; IDChildren: number[] | null },
    centreID?: number,
  ): Thunk<Promise<Outcome<boolean>>> =>
  dispatch => {
    const { IDGuardian, IDChildren } = variables;
    return sendChange<boolean>(dispatch, {
      ...ofGuardians,
      name: 'removeChildGuardianV2',
      mutation: gqlRemoveChildGuardianV2,
      variables,
      shouldShowLoader: true,
      read: (data: { removeChildGuardianV2?: boolean }) => data.removeChildGuardianV2,
      async findOut() {
        const found = IDGuardian ? await dispatch(findGuardian(IDGuardian, centreID)) : undefined;
        if (found === undefined) return undefined;
        return found && (!IDChildren || IDChildren.some(child => linkTo(found, child))) ? null : true;
      },
    });
  };

export const resetGuardianPassword =
  (variables: { guardianID: number | null; newPassword: string }): Thunk<Promise<Outcome<boolean>>> =>
  dispatch =>
    sendChange(dispatch, {
      ...ofGuardians,
      name: 'resetGuardianPassword',
      mutation: gqlResetGuardianPassword,
      variables,
      isRepeatable: true,
      shouldShowLoader: true,
      read: (data: { resetGuardianPassword?: boolean }) => data.resetGuardianPassword,
    });
