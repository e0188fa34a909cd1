import { HEALTH_ATTENDANCE_ENDPOINT, requestBase, runAttendanceForm } from '../attendanceService';
import { AppConstants, MODULE_NAME } from '../../../core/constants/app';
import { extraWithEnv, showErrorMessage, ShowErrorWithLog } from '../../../core/errors';
import { graphQLQueryOrMutation } from '../../../core/graphql';
import type { Dispatch, GraphQLResult, Thunk } from '../../../core/types';
import { t } from '../../../i18n/t';
import {
  gqlAddChildCheckInCheckOut,
  gqlCheckValidQRCodeExpiration,
  gqlGuardianAddChildCheckInCheckOut,
} from '../documents';

interface CheckInOutDetails {
  idChildren: number[];
  idCentre: number;
  checkInOutType: 'check_in' | 'check_out';
  remarks?: string;
  source?: 'qr_code' | 'manual';
  /** "YYYY-MM-DD HH:mm:ss" when it isn't now. */
  at?: string;
}

/** `droppedBy` is a parent's id. */
export type CheckInOutRequest = CheckInOutDetails & { droppedBy?: number };
export type ChildCheckInCheckOutDTO = CheckInOutDetails & { guardianID?: number };

type Added = GraphQLResult | undefined;

export const showCheckinOutErrorMessage = (text: string) => showErrorMessage(true, text);

/** Tells the parent at the door that the child is not checked in or out, and writes why to the log. */
function showFailure(
  e: unknown,
  dispatch: Dispatch,
  type: string | undefined,
  log: { module?: string; extraData: object },
  functionName: string,
) {
  const isCheckIn = type === AppConstants.CHECK_IN;
  ShowErrorWithLog(
    {
      e,
      dispatch,
      ...log,
      customMessage: t(isCheckIn ? 'error.checkInFailed' : 'error.checkOutFailed'),
      customDescription: t('error.checkInOutFailureDescription'),
    },
    { functionName },
  );
}

/** The backend may also answer that it recorded nothing. */
function checkRecorded(value: unknown) {
  if (value !== true) throw new Error('Nothing was recorded');
}

async function addByGraphQL(
  dispatch: Dispatch,
  field: string,
  mutation: string,
  variables: object,
  type: string,
): Promise<Added> {
  let result: Added;
  try {
    // The alert says it all; a banner beside it would only say it twice.
    const params = { mutation, variables: { ...variables } };
    result =
      (await graphQLQueryOrMutation({ dispatch, params, query: false, showGenericError: false })) ||
      undefined;
    checkRecorded(result?.data?.[field]);
  } catch (e) {
    showFailure(e, dispatch, type, { module: type, extraData: { mutation, variables } }, field);
  }
  return result;
}

async function addByService(
  dispatch: Dispatch,
  field: string,
  url: string,
  { remarks, at, ...body }: Record<string, unknown>,
  functionName: string,
): Promise<Added> {
  let result: Added = {};
  try {
    const request = { ...body, ...(remarks ? { remarks } : {}), ...(at ? { at } : {}) };
    const { data } = await requestBase().post(url, request);
    result = { data: { [field]: data?.value ?? false } };
    checkRecorded(data?.value);
  } catch (e) {
    const log = {
      module: MODULE_NAME.CHECK_IN,
      extraData: extraWithEnv({ input: { remarks, at, ...body } }),
    };
    showFailure(e, dispatch, String(body.check_in_out_type), log, functionName);
  }
  return result;
}

export const monoAddChildCheckInCheckOut = (dispatch: Dispatch, request: CheckInOutRequest) =>
  addByGraphQL(
    dispatch,
    'addChildCheckInCheckOut',
    gqlAddChildCheckInCheckOut,
    { source: AppConstants.QR_CODE, ...request },
    request.checkInOutType,
  );

export const msAddChildCheckInCheckOut = (dispatch: Dispatch, request: CheckInOutRequest) =>
  addByService(
    dispatch,
    'addChildCheckInCheckOut',
    HEALTH_ATTENDANCE_ENDPOINT.ADD_CHILD_CHECK_IN_OUT,
    {
      centre_id: request.idCentre ?? '',
      check_in_out_type: request.checkInOutType ?? '',
      child_ids: request.idChildren ?? [],
      dropped_by: request.droppedBy ?? '',
      source: request.source ?? AppConstants.QR_CODE,
      remarks: request.remarks,
      at: request.at,
    },
    'msAddChildCheckInCheckOut',
  );

/** Checks children in or out; a parent brought or fetched them. */
export const addChildCheckInCheckOut =
  (request: CheckInOutRequest): Thunk<Promise<Added>> =>
  dispatch =>
    runAttendanceForm(dispatch, monoAddChildCheckInCheckOut, msAddChildCheckInCheckOut, request);

interface ByGuardian {
  dto: ChildCheckInCheckOutDTO;
}

export const monoAddChildCheckInCheckOutByGuardian = (dispatch: Dispatch, { dto }: ByGuardian) =>
  addByGraphQL(
    dispatch,
    'guardianAddChildCheckInCheckOut',
    gqlGuardianAddChildCheckInCheckOut,
    { dto },
    dto.checkInOutType,
  );

export const msAddChildCheckInCheckOutByGuardian = (dispatch: Dispatch, { dto }: ByGuardian) =>
  addByService(
    dispatch,
    'guardianAddChildCheckInCheckOut',
    HEALTH_ATTENDANCE_ENDPOINT.GUARDIAN_ADD_CHILD_CHECK_IN_OUT,
    {
      centre_id: dto.idCentre ?? '',
      check_in_out_source: dto.source ?? AppConstants.QR_CODE,
      check_in_out_type: dto.checkInOutType ?? '',
      child_ids: dto.idChildren ?? [],
      guardian_id: dto.guardianID ?? '',
      remarks: dto.remarks,
      at: dto.at,
    },
    'msAddChildCheckInCheckOutByGuardian',
  );

/** Checks children in or out; a guardian brought or fetched them. */
export const addChildCheckInCheckOutByGuardian =
  (request: ByGuardian): Thunk<Promise<Added>> =>
  dispatch =>
    runAttendanceForm(
      dispatch,
      monoAddChildCheckInCheckOutByGuardian,
      msAddChildCheckInCheckOutByGuardian,
      request,
    );

interface Code {
  token: string;
}

export async function monoGetCheckValidQRCodeExpiration(dispatch: Dispatch, { token }: Code) {
  const query = gqlCheckValidQRCodeExpiration;
  try {
    const params = { query, variables: { token } };
    const result = await graphQLQueryOrMutation({ dispatch, params, secrets: ['token'] });
    return result?.data?.checkValidQRCodeExpiration === true;
  } catch (e) {
    ShowErrorWithLog(
      { e, dispatch, extraData: { query }, module: MODULE_NAME.CHECK_IN },
      { functionName: 'monoGetCheckValidQRCodeExpiration' },
    );
    return false;
  }
}

export async function msGetCheckValidQRCodeExpiration(_: Dispatch, { token }: Code) {
  const url = HEALTH_ATTENDANCE_ENDPOINT.CHECK_VALID_QR_CODE_EXPIRATION;
  try {
    const { data } = await requestBase().post(url, { ciosToken: token });
    return data?.is_valid === true;
  } catch (e) {
    ShowErrorWithLog(
      { e, extraData: extraWithEnv(), module: MODULE_NAME.CHECK_IN },
      { functionName: 'msGetCheckValidQRCodeExpiration' },
    );
    return false;
  }
}

/** Whether a centre's code still counts. A check that fails counts as a code that doesn't. */
export const getCheckValidQRCodeExpiration =
  (code: Code): Thunk<Promise<boolean>> =>
  dispatch =>
    runAttendanceForm(dispatch, monoGetCheckValidQRCodeExpiration, msGetCheckValidQRCodeExpiration, code);
