import { askEitherForm, sendChange } from '../../../core/ask';
import { AppConstants, DATE_FORMAT_IS } from '../../../core/constants/app';
import { formatDate, now } from '../../../core/dates';
import { showCustomAlert, showErrorMessage } from '../../../core/errors';
import type { Dispatch, GetState, Thunk } from '../../../core/types';
import { HEALTH_ATTENDANCE_ENDPOINT, ofCheckIn, requestBase } from '../attendanceService';
import {
  gqlAddChildCheckInCheckOut,
  gqlCheckValidQRCodeExpiration,
  gqlGuardianAddChildCheckInCheckOut,
} from '../documents';
import { type ChildByParent, recordsSince } from '../childByParent';
import { failureOf } from '../visit';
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

export const showCheckinOutErrorMessage = (text: string) => showErrorMessage(true, text);

/** For a press on which nothing could be done, as nobody answered in time. */
export function showNoAnswer(...of: Parameters<typeof failureOf>) {
  const { title, text } = failureOf(...of);
  return showCustomAlert(true, { title, desc: text });
}

/**
 * What every check-in and check-out has in common. A lost reply is no failure: the children's own records tell what
 * became of it, given `before`: the parent's children until then. The other parent's record isn't this one.
 */
function adding(
  dispatch: Dispatch,
  getState: GetState,
  { idChildren, checkInOutType, at }: CheckInOutDetails,
  before?: ChildByParent[],
) {
  // The reply may be missed by an app that is put away, and asked after on another day.
  const date = formatDate(at, DATE_FORMAT_IS) || now().format(DATE_FORMAT_IS);
  return {
    ...ofCheckIn,
    alert: failureOf(checkInOutType, idChildren, before),
    // Another check-in, and not the one whose reply was lost, follows only on a check-out.
    identity: before?.map(({ ID, checkInOuts }) => [
      ID,
      checkInOuts?.data?.findLast(({ type }) => type !== checkInOutType)?.ID,
    ]),
    async findOut() {
      if (!before) return undefined;
      const reply = await dispatch(findAllChildrenByParent({ date, isQuiet: true }));
      const after = reply?.data?.findAllChildrenByParent?.data;
      const user = getState().userDetails.data?.me?.ID;
      return idChildren.every(id => {
        const child = after?.find(({ ID }) => ID === id);
        return recordsSince(before, child, checkInOutType).some(
          ({ createdBy }) => user === undefined || createdBy === user,
        );
      });
    },
  };
}

const detailsFor = ({ remarks, at }: CheckInOutDetails) => ({
  ...(remarks && { remarks }),
  ...(at && { at }),
});

/** Checks children in or out; a parent brought or fetched them. Resolves to whether that was recorded. */
export const addChildCheckInCheckOut =
  (request: CheckInOutRequest, before?: ChildByParent[]): Thunk<Promise<boolean>> =>
  async (dispatch, getState) =>
    !!(
      await sendChange<boolean>(dispatch, {
        ...adding(dispatch, getState, request, before),
        name: 'AddChildCheckInCheckOut',
        mono: {
          module: request.checkInOutType,
          mutation: gqlAddChildCheckInCheckOut,
          variables: { ...request, source: request.source ?? AppConstants.QR_CODE },
          read: (data: { addChildCheckInCheckOut?: boolean }) => data.addChildCheckInCheckOut,
        },
        async ms() {
          const reply = await requestBase().post<{ value?: boolean }>(
            HEALTH_ATTENDANCE_ENDPOINT.ADD_CHILD_CHECK_IN_OUT,
            {
              centre_id: request.idCentre ?? '',
              check_in_out_type: request.checkInOutType ?? '',
              child_ids: request.idChildren ?? [],
              dropped_by: request.droppedBy ?? '',
              source: request.source ?? AppConstants.QR_CODE,
              ...detailsFor(request),
            },
          );
          return reply.data.value;
        },
      })
    ).done;

/** The same; a guardian brought or fetched them. */
export const addChildCheckInCheckOutByGuardian =
  ({ dto }: { dto: ChildCheckInCheckOutDTO }, before?: ChildByParent[]): Thunk<Promise<boolean>> =>
  async (dispatch, getState) =>
    !!(
      await sendChange<boolean>(dispatch, {
        ...adding(dispatch, getState, dto, before),
        name: 'AddChildCheckInCheckOutByGuardian',
        mono: {
          module: dto.checkInOutType,
          mutation: gqlGuardianAddChildCheckInCheckOut,
          variables: { dto },
          read: (data: { guardianAddChildCheckInCheckOut?: boolean }) => data.guardianAddChildCheckInCheckOut,
        },
        async ms() {
          const reply = await requestBase().post<{ value?: boolean }>(
            HEALTH_ATTENDANCE_ENDPOINT.GUARDIAN_ADD_CHILD_CHECK_IN_OUT,
            {
              centre_id: dto.idCentre ?? '',
              check_in_out_source: dto.source ?? AppConstants.QR_CODE,
              check_in_out_type: dto.checkInOutType ?? '',
              child_ids: dto.idChildren ?? [],
              guardian_id: dto.guardianID ?? '',
              ...detailsFor(dto),
            },
          );
          return reply.data.value;
        },
      })
    ).done;

/** Whether a centre's code still counts; nothing when nobody answered. */
export const getCheckValidQRCodeExpiration =
  ({ token }: { token: string }): Thunk<Promise<boolean | undefined>> =>
  dispatch =>
    askEitherForm<boolean>(dispatch, {
      ...ofCheckIn,
      name: 'GetCheckValidQRCodeExpiration',
      mono: {
        query: gqlCheckValidQRCodeExpiration,
        variables: { token },
        read: (data: { checkValidQRCodeExpiration?: boolean }) => data.checkValidQRCodeExpiration === true,
      },
      async ms() {
        const url = HEALTH_ATTENDANCE_ENDPOINT.CHECK_VALID_QR_CODE_EXPIRATION;
        const { data } = await requestBase().post<{ is_valid?: boolean }>(url, { ciosToken: token });
        return data.is_valid === true;
      },
      isQuiet: true,
    });
