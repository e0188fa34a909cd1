import { GraphQLError } from 'graphql';
import { listOf, nextId } from '../../core/query';
import { dayText, timeText } from '../../core/time';
import type { Caller, Domain } from '../../core/types';
import { childrenOf, ownChildren } from '../children/relations';
import { leaveTypes, makeHolidays, makeLeaves, type Holiday, type Leave } from './records';

const typeDefs = `
  enum LeaveStatus { pending approved rejected cancelled }
  type Holiday { ID: Int!, title: String, description: String, from: Datetime, to: Datetime, date: Datetime,
    holidayImageKey: String, isPublic: Boolean }
  type HolidayList { totalCount: Int, data: [Holiday!] }
  type LeaveType { ID: Int!, leaveTypeCode: String, description: String, approveRequired: Boolean,
    applicableToChild: Boolean, applicableToStaff: Boolean, active: Boolean, halfDayApplicable: Boolean }
  type LeaveTypeList { totalCount: Int, data: [LeaveType!] }
  type Leave { ID: Int!, child: Child, userByFkUser: User, status: String, approveRequired: Boolean, approvedBy: Int,
    userByApprovedBy: User, remark: String, leaveType: LeaveType, from: Datetime, to: Datetime, createdAt: Datetime }
  type LeaveInMonth { leave: Leave, start: Datetime, end: Datetime }
  type LeaveInMonthList { totalCount: Int, data: [LeaveInMonth!] }
  input LeaveTypeFilter { applicableToChild: Boolean, applicableToStaff: Boolean, active: Boolean }
  input LeaveFilter { monthFilter: FilterOnField, status: FilterOnField }
  type Query {
    getHolidaysOfYearForCalendar(year: Int!, IDCentres: [Int!]): HolidayList
    findLeaves(leaveFilter: LeaveFilter): LeaveInMonthList
    findAllLeaveType(filter: LeaveTypeFilter): LeaveTypeList
  }
  type Mutation {
    applyChildLeave(IDChild: Int!, remark: String!, leaveTypeCode: String!, from: Datetime!, to: Datetime!): Leave
    modifyLeaveStatus(IDLeave: Int!, status: LeaveStatus!): Leave
  }
`;

const refuse = (message: string) => new GraphQLError(message, { extensions: { errorCode: 'invalid' } });

const startOf = (day: string) => `${day.slice(0, 10)} 00:00:00`;
const endOf = (day: string) => `${day.slice(0, 10)} 23:59:00`;

/** One row for each day of a holiday. */
function daysOf({ from, to, fkCentre, ...holiday }: Holiday) {
  const rows = [];
  const [year, month, first] = from.split('-').map(Number);
  for (let at = 0; ; at++) {
    const day = dayText(new Date(year, month - 1, first + at));
    if (day > to) return rows;
    rows.push({ ...holiday, from: startOf(from), to: endOf(to), date: startOf(day) });
  }
}

const leaveOf = ({ data }: Caller, leave: Leave) => ({
  ...leave,
  child: data.children[leave.fkChild],
  userByFkUser: data.people[leave.fkUser],
  approveRequired: false,
  leaveType: leaveTypes.find(({ leaveTypeCode }) => leaveTypeCode === leave.leaveTypeCode),
  from: startOf(leave.from),
  to: endOf(leave.to),
});

/** A month's leaves of the caller's children; one that goes on from or into another month keeps its own days. */
function findLeaves(_: unknown, { leaveFilter }: any, caller: Caller) {
  const month = String(leaveFilter?.monthFilter ?? '').slice(0, 7);
  const mine = childrenOf(caller).map(({ ID }) => ID);
  const found = Object.values(caller.data.leaves).filter(
    ({ fkChild, status, from, to }) =>
      mine.includes(fkChild) &&
      status !== 'cancelled' &&
      from.slice(0, 7) <= month &&
      to.slice(0, 7) >= month,
  );
  return listOf(
    found.map(leave => ({ leave: leaveOf(caller, leave), start: startOf(leave.from), end: endOf(leave.to) })),
  );
}

const domain: Domain = {
  typeDefs,
  resolvers: {
    Query: {
      getHolidaysOfYearForCalendar: (_: unknown, { year, IDCentres }: any, { data }: Caller) =>
        listOf(
          Object.values(data.holidays)
            .filter(({ fkCentre }) => !fkCentre || !IDCentres?.length || IDCentres.includes(fkCentre))
            .flatMap(daysOf)
            .filter(({ date }) => date.startsWith(String(year))),
        ),
      findLeaves,
      findAllLeaveType: () => listOf(leaveTypes),
    },
    Mutation: {
      applyChildLeave(_: unknown, { IDChild, remark, leaveTypeCode, from, to }: any, caller: Caller) {
        const { leaves, leaveRefusal } = caller.data;
        if (leaveRefusal) throw refuse(leaveRefusal);
        if (!ownChildren(caller, [IDChild]).length) throw refuse('Child not found');
        if (!leaveTypes.some(type => type.leaveTypeCode === leaveTypeCode))
          throw refuse('Unknown leave type');
        const days = { from: from.slice(0, 10), to: to.slice(0, 10) };
        if (days.to < days.from) throw refuse('The leave ends before it begins');
        const ID = nextId(leaves);
        leaves[ID] = {
          ...{
            ID,
            fkChild: IDChild,
            fkUser: caller.me.ID,
            leaveTypeCode,
            remark,
            status: 'approved',
            ...days,
          },
          createdAt: timeText(new Date()),
        };
        return leaveOf(caller, leaves[ID]);
      },
      modifyLeaveStatus(_: unknown, { IDLeave, status }: any, caller: Caller) {
        const leave = caller.data.leaves[IDLeave];
        if (!leave || !ownChildren(caller, [leave.fkChild]).length) throw refuse('Leave not found');
        leave.status = status;
        return { ...leaveOf(caller, leave), approvedBy: caller.me.ID };
      },
    },
  },
  seed(data) {
    data.holidays = Object.fromEntries(makeHolidays().map(holiday => [holiday.ID, holiday]));
    data.leaves = Object.fromEntries(makeLeaves().map(leave => [leave.ID, leave]));
    data.leaveRefusal = null;
  },
};
export default domain;
