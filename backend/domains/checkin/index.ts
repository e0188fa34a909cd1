/*
 * Joins check-ins, attendance and health records to the GraphQL schema, and hands over the HTTP
 * routes and the seed of the same domain. The resolvers are thin: they unpack arguments, call the
 * functions in `records` and `services`, and wrap the result as a list or a page. Those functions
 * also serve the HTTP routes, so a rule changed there changes both doors. Which children a caller
 * may reach is settled by `childrenOf`, either here or inside the called function, while the field
 * resolvers work on a parent object that has already been picked.
 */
import { listOf, paged } from '../../core/query';
import type { Caller, Child, Domain } from '../../core/types';
import { childrenOf } from '../children/relations';
import {
  attendanceOf,
  bringer,
  type CheckIn,
  checkInsOf,
  codeIsValid,
  countAttendance,
  recordCheckIn,
} from './records';
import { seedCheckIns } from './seed';
import { attendanceServices, healthRecords } from './services';

/**
 * `Child` is also declared by the children domain; this part adds only `checkInOuts` to it. The
 * field names of `ChildCheckInCheckOutDTO` and the arguments of `addChildCheckInCheckOut` match
 * `CheckInRequest`, which lets the resolvers pass them on unmapped. Renaming one here means
 * mapping it there.
 */
const typeDefs = `
  enum CheckInOutType { check_in check_out }
  enum CheckInOutSource { qr_code manual }
  type CheckInOut {
    ID: Int!, type: CheckInOutType, date: Datetime, time: Datetime, remarks: String, status: String
    source: CheckInOutSource, createdBy: Int, onLeave: Boolean, fkStaff: Int, declineOthers: String, parent: Parent
  }
  type CheckInOutList { totalCount: Int, data: [CheckInOut!] }
  input CheckInOutFilter { date: FilterOnField }
  type Child { checkInOuts(filter: CheckInOutFilter, pagination: Pagination): CheckInOutList }
  type ChildList { totalCount: Int, data: [Child!] }

  type ChildState { childId: Int, checkInTime: Datetime, checkOutTime: Datetime }
  type ChildStates { childStates: [ChildState!] }

  input ChildCheckInCheckOutDTO {
    idChildren: [Int!]!, idCentre: Int!, checkInOutType: CheckInOutType!, guardianID: Int
    remarks: String, source: CheckInOutSource, at: Datetime
  }

  input ClassAttendanceFilter { fkChild: FilterOnField, date: FilterOnField, status: FilterOnField }
  type ClassAttendance {
    ID: Int!, fkChild: Int, fkClass: Int, status: String, remarks: String, date: Datetime, time: Datetime, child: Child
  }
  type ClassAttendanceList { totalCount: Int, data: [ClassAttendance!] }
  type AttendanceCount { absent: Int, present: Int, pending: Int, notPending: Int, total: Int }

  input ChildHealthRecordFilter { fkChild: FilterOnField }
  type HealthCheckRecord {
    ID: Int!, date: Datetime, healthTypes: String, remarks: String, value: Float, time: Datetime
  }
  type ChildHealthRecord { Child: Child, HealthCheckRecords: [HealthCheckRecord!] }
  type ChildHealthRecordList { totalCount: Int, data: [ChildHealthRecord!] }
  type Condition { disease: String, exists: Boolean, remarks: String }
  type Immunizations { isImmunized: Boolean, immunizationDetails: [Condition!] }
  type Conditions { medicalConditions: [Condition!], medicalConditionRemarks: String }
  type ChildHealthInfo {
    immunizations: Immunizations, physicalConditions: Conditions
    nonFoodAllergies: Conditions, foodAllergies: Conditions
  }

  type Query {
    findAllChildrenByParent: ChildList
    checkValidQRCodeExpiration(token: String!): Boolean
    getChildrenStates(childIds: [Int!]!, date: Datetime!): ChildStates
    getClassAttendance(filter: ClassAttendanceFilter, idClasses: [Int!]!, searchKeyWord: String,
      paganation: Pagination, date: Datetime!): ClassAttendanceList
    getCountClassAttendance(filter: ClassAttendanceFilter, idClasses: [Int!]!, searchKeyWord: String,
      date: Datetime!): AttendanceCount
    getChildHealthRecords(search: String, centre: Int, classID: Int, fromDate: Datetime!, toDate: Datetime!,
      filter: ChildHealthRecordFilter, pagingForChild: Boolean!, pagination: Pagination): ChildHealthRecordList
    getChildHealthInfoByChildID(IDChild: Int!): ChildHealthInfo
  }
  type Mutation {
    addChildCheckInCheckOut(idCentre: Int!, checkInOutType: CheckInOutType!, idChildren: [Int!]!, at: Datetime,
      source: CheckInOutSource!, remarks: String, droppedBy: Int): Boolean
    guardianAddChildCheckInCheckOut(dto: ChildCheckInCheckOutDTO!): Boolean
  }
`;

/**
 * Gives the latest check-in and check-out time of each asked child on one day. The states follow
 * the order of `childrenOf`, not that of `childIds`; ids that are not the caller's drop out, and a
 * repeated id still gives one state.
 */
function getChildrenStates(_: unknown, { childIds, date }: any, caller: Caller) {
  // Relies on `checkInsOf` sorting by time, earliest first, so the last match is the latest.
  // Without a match the time is undefined, which GraphQL answers as null.
  const timeOf = (records: CheckIn[], type: string) => records.findLast(record => record.type === type)?.time;
  const mine = childrenOf(caller).filter(({ ID }) => childIds.includes(ID));
  const childStates = mine.map(({ ID }) => {
    // Records hold a plain day, so a full timestamp is cut to its first ten characters before the
    // comparison: "2024-03-05T08:00" becomes "2024-03-05".
    const records = checkInsOf(caller.data, ID, date.slice(0, 10));
    return {
      childId: ID,
      checkInTime: timeOf(records, 'check_in'),
      checkOutTime: timeOf(records, 'check_out'),
    };
  });
  return { childStates };
}

const domain: Domain = {
  typeDefs,
  resolvers: {
    Query: {
      // Yields the stored child objects; nested fields such as `checkInOuts` are worked out by the
      // `Child` resolvers only when a query asks for them.
      findAllChildrenByParent: (_: unknown, _args: unknown, caller: Caller) => listOf(childrenOf(caller)),
      checkValidQRCodeExpiration: (_: unknown, { token }: any, { data }: Caller) => codeIsValid(data, token),
      getChildrenStates,
      // The argument is spelt `paganation` in the schema too, and the two must stay alike for
      // paging to reach `paged`.
      getClassAttendance: (_: unknown, { filter, idClasses, paganation }: any, caller: Caller) =>
        paged(attendanceOf(caller, filter, idClasses), paganation),
      // Counts the same rows that `getClassAttendance` lists for the same filter and classes,
      // before any paging.
      getCountClassAttendance: (_: unknown, { filter, idClasses }: any, caller: Caller) =>
        countAttendance(attendanceOf(caller, filter, idClasses)),
      // The page applies to the health checks inside each child's record, not to the list of
      // children.
      getChildHealthRecords: (_: unknown, { filter, fromDate, toDate, pagination }: any, caller: Caller) =>
        listOf(healthRecords(caller, filter?.fkChild, fromDate, toDate, pagination)),
      // Another family's child gives null, and so does an own child without an entry in
      // `healthInfo`, so the answer does not tell the two apart.
      getChildHealthInfoByChildID: (_: unknown, { IDChild }: any, caller: Caller) =>
        childrenOf(caller).some(({ ID }) => ID === IDChild) ? caller.data.healthInfo[IDChild] : null,
    },
    Mutation: {
      addChildCheckInCheckOut: (_: unknown, request: any, caller: Caller) => recordCheckIn(caller, request),
      // The `dto` brings a `guardianID` and has no `droppedBy`, so these records store null as the
      // parent who brought the child.
      guardianAddChildCheckInCheckOut: (_: unknown, { dto }: any, caller: Caller) =>
        recordCheckIn(caller, dto),
    },
    Child: {
      // Takes the child from the parent object and does not check the caller again; whichever
      // resolver returned the child has made that choice.
      checkInOuts: ({ ID }: Child, { filter, pagination }: any, { data }: Caller) => {
        // `checkInsOf` builds a new array on each call, so reversing it in place leaves the stored
        // data alone.
        const records = checkInsOf(data, ID, filter?.date);
        // Turning the order round has to come before paging, or page one would hold the earliest
        // records in reverse instead of the latest ones.
        return paged(pagination?.sort?.includes('-updatedAt') ? records.reverse() : records, pagination);
      },
    },
    CheckInOut: { parent: (record: CheckIn, _: unknown, { data }: Caller) => bringer(data, record) },
    ClassAttendance: { child: ({ fkChild }: any, _: unknown, { data }: Caller) => data.children[fkChild] },
  },
  routes: attendanceServices,
  seed: seedCheckIns,
};
export default domain;
