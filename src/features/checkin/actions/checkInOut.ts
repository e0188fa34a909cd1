import { HEALTH_ATTENDANCE_ENDPOINT, requestBase, runAttendanceForm } from '../attendanceService';
import { AppConstants, MODULE_NAME } from '../../../core/constants/app';
import { extraWithEnv, showErrorMessage, ShowErrorWithLog } from '../../../core/errors';
import { orFindOut } from '../../../core/findOut';
import { graphQLQueryOrMutation } from '../../../core/graphql';
import type { Dispatch, GraphQLResult, Thunk } from '../../../core/types';
import { t } from '../../../i18n/t';
import {
  gqlAddChildCheckInCheckOut,
  gqlCheckValidQRCodeExpiration,
  gqlGuardianAddChildCheckInCheckOut,
} from '../documents';
import { hasNewRecords, type ChildByParent } from '../childByParent';
import { findAllChildrenByParent } from './children';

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

/** Of a parent at the door. The services have the same. */
const PATIENCE = 15_000;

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

interface Adding {
  /** The member of the result, and of the GraphQL answer, that says whether it was recorded. */
  field: string;
  request: CheckInOutDetails;
  /** The parent's children as they were before. */
  before: ChildByParent[];
  log: { module: string; extraData: object };
  functionName: string;
}

/** Records once. A lost reply is no failure: the children's own records tell what became of it. */
async function add(
  dispatch: Dispatch,
  { field, request, before, log, functionName }: Adding,
  sent: Promise<unknown>,
): Promise<Added> {
  const { idChildren, checkInOutType } = request;
  const findOut = async () => {
    const reply = await dispatch(findAllChildrenByParent({ isQuiet: true }));
    const after = reply?.data?.findAllChildrenByParent?.data ?? [];
    return hasNewRecords(before, after, idChildren, checkInOutType) || undefined;
  };
  try {
    if ((await orFindOut(sent, findOut)) !== true) throw new Error('Nothing was recorded');
    return { data: { [field]: true } };
  } catch (e) {
    showFailure(e, dispatch, checkInOutType, log, functionName);
  }
}

async function sendByGraphQL(dispatch: Dispatch, field: string, mutation: string, variables: object) {
  const result = await graphQLQueryOrMutation({
    dispatch,
    query: false,
    params: { mutation, variables: { ...variables } },
    timeout: PATIENCE,
    // The alert says it all; a banner beside it would only say it twice.
    showGenericError: false,
  });
  return result && (result.data?.[field] === true || null);
}

async function sendByService(url: string, { remarks, at, ...body }: Record<string, unknown>) {
  const request = { ...body, ...(remarks ? { remarks } : {}), ...(at ? { at } : {}) };
  const { data } = await requestBase().post(url, request);
  return data?.value === true || null;
}

/** A request, and the parent's children as they were before it. */
interface Asked<Request> {
  request: Request;
  before: ChildByParent[];
}

export function monoAddChildCheckInCheckOut(
  dispatch: Dispatch,
  { request, before }: Asked<CheckInOutRequest>,
) {
  const field = 'addChildCheckInCheckOut';
  const mutation = gqlAddChildCheckInCheckOut;
  const variables = { source: AppConstants.QR_CODE, ...request };
  const log = { module: request.checkInOutType, extraData: { mutation, variables } };
  const sent = sendByGraphQL(dispatch, field, mutation, variables);
  return add(dispatch, { field, request, before, log, functionName: field }, sent);
}

export function msAddChildCheckInCheckOut(dispatch: Dispatch, { request, before }: Asked<CheckInOutRequest>) {
  const body = {
    centre_id: request.idCentre ?? '',
    check_in_out_type: request.checkInOutType ?? '',
    child_ids: request.idChildren ?? [],
    dropped_by: request.droppedBy ?? '',
    source: request.source ?? AppConstants.QR_CODE,
    remarks: request.remarks,
    at: request.at,
  };
  const log = { module: MODULE_NAME.CHECK_IN, extraData: extraWithEnv({ input: body }) };
  const functionName = 'msAddChildCheckInCheckOut';
  const sent = sendByService(HEALTH_ATTENDANCE_ENDPOINT.ADD_CHILD_CHECK_IN_OUT, body);
  return add(dispatch, { field: 'addChildCheckInCheckOut', request, before, log, functionName }, sent);
}

/** Checks children in or out; a parent brought or fetched them. */
export const addChildCheckInCheckOut =
  (request: CheckInOutRequest, before: ChildByParent[]): Thunk<Promise<Added>> =>
  dispatch =>
    runAttendanceForm(dispatch, monoAddChildCheckInCheckOut, msAddChildCheckInCheckOut, { request, before });

interface ByGuardian {
  dto: ChildCheckInCheckOutDTO;
}

export function monoAddChildCheckInCheckOutByGuardian(
  dispatch: Dispatch,
  { request: { dto }, before }: Asked<ByGuardian>,
) {
  const field = 'guardianAddChildCheckInCheckOut';
  const mutation = gqlGuardianAddChildCheckInCheckOut;
  const log = { module: dto.checkInOutType, extraData: { mutation, variables: { dto } } };
  const sent = sendByGraphQL(dispatch, field, mutation, { dto });
  return add(dispatch, { field, request: dto, before, log, functionName: field }, sent);
}

export function msAddChildCheckInCheckOutByGuardian(
  dispatch: Dispatch,
  { request: { dto }, before }: Asked<ByGuardian>,
) {
  const body = {
    centre_id: dto.idCentre ?? '',
    check_in_out_source: dto.source ?? AppConstants.QR_CODE,
    check_in_out_type: dto.checkInOutType ?? '',
    child_ids: dto.idChildren ?? [],
    guardian_id: dto.guardianID ?? '',
    remarks: dto.remarks,
    at: dto.at,
  };
  const log = { module: MODULE_NAME.CHECK_IN, extraData: extraWithEnv({ input: body }) };
  const functionName = 'msAddChildCheckInCheckOutByGuardian';
  const field = 'guardianAddChildCheckInCheckOut';
  const sent = sendByService(HEALTH_ATTENDANCE_ENDPOINT.GUARDIAN_ADD_CHILD_CHECK_IN_OUT, body);
  return add(dispatch, { field, request: dto, before, log, functionName }, sent);
}

/** Checks children in or out; a guardian brought or fetched them. */
export const addChildCheckInCheckOutByGuardian =
  (request: ByGuardian, before: ChildByParent[]): Thunk<Promise<Added>> =>
  dispatch =>
    runAttendanceForm(dispatch, monoAddChildCheckInCheckOutByGuardian, msAddChildCheckInCheckOutByGuardian, {
      request,
      before,
    });

interface Code {
  token: string;
}

export async function monoGetCheckValidQRCodeExpiration(dispatch: Dispatch, { token }: Code) {
  const query = gqlCheckValidQRCodeExpiration;
  try {
    const params = { query, variables: { token } };
    const result = await graphQLQueryOrMutation({ dispatch, params });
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
