/*
 * Wraps the check-in feature's actions so that changes answer under an operation name. Both
 * changes first read the children quietly and hand that list to the feature's action, which makes
 * the change.
 */
import { isDone, isGraphQL, knowing, replying, underLoader } from './replying';
import type { Thunk } from '../../core/types';
import * as checkInOut from '../../features/checkin/actions/checkInOut';
import * as children from '../../features/checkin/actions/children';
import { ofCheckIn } from '../../features/checkin/attendanceService';
import type { ChildByParent } from '../../features/checkin/childByParent';

export const findAllChildrenByParent = (request?: { date?: string }) =>
  underLoader(children.findAllChildrenByParent(request), isGraphQL(ofCheckIn.flag));

/**
 * A gap anywhere in the nested reply gives undefined instead of throwing, so `known` may be
 * missing in both changes below.
 */
const before: Thunk<Promise<ChildByParent[] | undefined>> = async dispatch =>
  (await dispatch(children.findAllChildrenByParent({ isQuiet: true })))?.data?.findAllChildrenByParent?.data;

export const addChildCheckInCheckOut = (request: checkInOut.CheckInOutRequest) =>
  replying(
    'addChildCheckInCheckOut',
    knowing(before, known => checkInOut.addChildCheckInCheckOut(request, known)),
    isDone,
  );

export const addChildCheckInCheckOutByGuardian = (request: { dto: checkInOut.ChildCheckInCheckOutDTO }) =>
  replying(
    'guardianAddChildCheckInCheckOut',
    knowing(before, known => checkInOut.addChildCheckInCheckOutByGuardian(request, known)),
    isDone,
  );
