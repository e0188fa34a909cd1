/*
 * Serves holidays and children's leaves: it lists them by year or month, checks dates, and applies
 * for, changes or shortens a leave. Both are stored in caller.data as whole days, from and to
 * included, and the checks compare these day strings directly. Incoming times are therefore cut to
 * ten characters, and startOf and endOf turn days back into times on the way out. The leave calls
 * look up the caller's own children first, and the mutations edit the stored leave in place, so
 * later queries see the change.
 */
import { GraphQLError } from 'graphql';
import { listOf, nextId } from '../../core/query';
import { dayText, present, timeText } from '../../core/time';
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
    userByApprovedBy: User, remark: String, leaveType: LeaveType, from: Datetime, to: Datetime, createdAt: Datetime, updatedAt: Datetime }
  type LeaveList { totalCount: Int, data: [Leave!] }
  type LeaveDates { isValid: Boolean, invalidDates: [String!] }
  type LeaveInMonth { leave: Leave, start: Datetime, end: Datetime }
  type LeaveInMonthList { totalCount: Int, data: [LeaveInMonth!] }
  input LeaveTypeFilter { applicableToChild: Boolean, applicableToStaff: Boolean, active: Boolean }
  input LeaveFilter { monthFilter: FilterOnField, status: FilterOnField }
  type Query {
    getHolidaysOfYearForCalendar(year: Int!, IDCentres: [Int!]): HolidayList
    findLeaves(leaveFilter: LeaveFilter): LeaveInMonthList
    findAllLeaveType(filter: LeaveTypeFilter): LeaveTypeList
    validateLeaveDates(from: Datetime!, to: Datetime!, childId: Int): LeaveDates
  }
  type Mutation {
    applyChildLeave(IDChild: Int!, remark: String!, leaveTypeCode: String!, from: Datetime!, to: Datetime!): Leave
    modifyLeaveStatus(IDLeave: Int!, status: LeaveStatus!): Leave
    cancelAndSliceLeaves(id: Int!, forChild: Boolean!, partition: Datetime!): LeaveList
  }
`;

/**
 * Expected refusals of the mutations go through here, so they share one errorCode and differ in
 * the message.
 */
const refuse = (message: string) => new GraphQLError(message, { extensions: { errorCode: 'invalid' } });

/**
 * Cutting to ten characters lets a bare day and a full date-time both pass.
 */
const startOf = (day: string) => `${day.slice(0, 10)} 00:00:00`;
/**
 * The last day counts as a whole, so a leave of one day runs from 00:00 to 23:59 of the same date.
 */
const endOf = (day: string) => `${day.slice(0, 10)} 23:59:00`;

const dayAfter = (day: string, count: number) => {
  // The parts are split by hand to build a local date; parsing the bare string with Date would
  // read it as UTC and could shift the day.
  const [year, month, date] = day.split('-').map(Number);
  // Date carries overflow in either direction: 2024-03-01 with a count of -1 becomes day 0 of
  // March, which is 2024-02-29.
  return dayText(new Date(year, month - 1, date + count));
};

/** Every day from one to another, both included. */
function daysBetween({ from, to }: { from: string; to: string }) {
  const days = [];
  // Days are zero-padded, year first, so comparing them as text follows the calendar. When from
  // lies after to, the loop never runs and the list is empty.
  for (let day = from; day <= to; day = dayAfter(day, 1)) days.push(day);
  return days;
}

/** One row for each day of a holiday. */
const daysOf = ({ from, to, fkCentre, ...holiday }: Holiday) =>
  daysBetween({ from, to }).map(day => ({
    ...{ ...holiday, from: startOf(from), to: endOf(to), date: startOf(day) },
  }));

/** The days on which a child is away or its centre closed anyway. */
function invalidDates({ from, to, childId }: any, caller: Caller) {
  // Without a matching child this is undefined, and below just the holidays without a centre can
  // count.
  const [child] = ownChildren(caller, [childId]);
  const { holidays, leaves } = caller.data;
  // Cancelled leaves are left out, so their days become free again. Holidays and leaves share the
  // from and to that daysBetween reads, which is why they can go through it in one list.
  const taken = [
    ...Object.values(holidays).filter(({ fkCentre }) => !fkCentre || fkCentre === child?.fkCentre),
    ...Object.values(leaves).filter(({ fkChild, status }) => fkChild === child?.ID && status !== 'cancelled'),
  ].flatMap(daysBetween);
  // Answers the requested days that are taken, in calendar order. A request from the 3rd to the
  // 6th with a holiday on the 4th and 5th gives those two days.
  return daysBetween({ from: from.slice(0, 10), to: to.slice(0, 10) }).filter(day => taken.includes(day));
}

/**
 * An unknown ID and a leave of somebody else's child get the same refusal, so the answer doesn't
 * tell which it was. The stored object itself is returned, and the mutations rely on that to
 * change it.
 */
function ownLeave(caller: Caller, ID: number): Leave {
  const leave = caller.data.leaves[ID];
  if (!leave || !ownChildren(caller, [leave.fkChild]).length) throw refuse('Leave not found');
  return leave;
}

/**
 * Builds a new object for the answer and leaves the stored leave with its bare days. The spread
 * has to come first, because from and to are then replaced by full times.
 */
const leaveOf = ({ data }: Caller, leave: Leave) => ({
  ...leave,
  child: data.children[leave.fkChild],
  userByFkUser: data.people[leave.fkUser],
  approveRequired: false,
  leaveType: leaveTypes.find(({ leaveTypeCode }) => leaveTypeCode === leave.leaveTypeCode),
  from: startOf(leave.from),
  to: endOf(leave.to),
  updatedAt: leave.createdAt,
});

/** A month's leaves of the caller's children, each with the part of it that lies in the month. */
function findLeaves(_: unknown, { leaveFilter }: any, caller: Caller) {
  // Keeps year and month, as in "2024-03", the form the comparisons below need.
  const month = String(leaveFilter?.monthFilter ?? '').slice(0, 7);
  const mine = childrenOf(caller).map(({ ID }) => ID);
  // A leave belongs to the month when it starts in or before it and ends in or after it. One from
  // 2024-02-27 to 2024-04-02 is therefore found for March, though neither end lies there.
  const found = Object.values(caller.data.leaves).filter(
    ({ fkChild, status, from, to }) =>
      mine.includes(fkChild) &&
      status !== 'cancelled' &&
      from.slice(0, 7) <= month &&
      to.slice(0, 7) >= month,
  );
  const [year, number] = month.split('-').map(Number);
  // Day 0 of a month is the last of the one before. Date counts months from 0, so the 3 of
  // "2024-03" means April here and gives 2024-03-31.
  const last = dayText(new Date(year, number, 0));
  // Only start and end are trimmed to the month; the leave inside keeps its full range. A day
  // within the month sorts after the bare "2024-03", so the comparison with month is true just for
  // earlier starts.
  return listOf(
    found.map(leave => ({
      leave: leaveOf(caller, leave),
      start: startOf(leave.from < month ? `${month}-01` : leave.from),
      end: endOf(leave.to > last ? last : leave.to),
    })),
  );
}

const domain: Domain = {
  typeDefs,
  resolvers: {
    Query: {
      // The year is tested after a holiday is split into days, so one that spans New Year gives
      // each year its own rows. Holidays without a centre pass for everybody, and an empty or
      // missing IDCentres lets all centres through.
      getHolidaysOfYearForCalendar: (_: unknown, { year, IDCentres }: any, { data }: Caller) =>
        listOf(
          Object.values(data.holidays)
            .filter(({ fkCentre }) => !fkCentre || !IDCentres?.length || IDCentres.includes(fkCentre))
            .flatMap(daysOf)
            .filter(({ date }) => date.startsWith(String(year))),
        ),
      findLeaves,
      findAllLeaveType: () => listOf(leaveTypes),
      validateLeaveDates(_: unknown, request: any, caller: Caller) {
        const days = invalidDates(request, caller);
        return { isValid: !days.length, invalidDates: days };
      },
    },
    Mutation: {
      applyChildLeave(_: unknown, { IDChild, remark, leaveTypeCode, from, to }: any, caller: Caller) {
        const { leaves, leaveRefusal } = caller.data;
        // Comes before the other checks, so while a message is set every application fails with
        // it, whatever it asks for.
        if (leaveRefusal) throw refuse(leaveRefusal);
        if (!ownChildren(caller, [IDChild]).length) throw refuse('Child not found');
        if (!leaveTypes.some(type => type.leaveTypeCode === leaveTypeCode))
          throw refuse('Unknown leave type');
        // The times of day are dropped before the check and the saving, so a leave that starts and
        // ends on the same date is accepted.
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
          createdAt: timeText(present()),
        };
        return leaveOf(caller, leaves[ID]);
      },
      modifyLeaveStatus(_: unknown, { IDLeave, status }: any, caller: Caller) {
        const leave = ownLeave(caller, IDLeave);
        leave.status = status;
        // approvedBy is added to this answer alone and is not saved with the leave.
        return { ...leaveOf(caller, leave), approvedBy: caller.me.ID };
      },
      // The days before the partition stay taken.
      cancelAndSliceLeaves(_: unknown, { id, partition }: any, caller: Caller) {
        const leave = ownLeave(caller, id);
        const day = partition.slice(0, 10);
        // For a leave from the 10th to the 14th, a partition on the 10th or earlier cancels it,
        // one on the 12th makes it end on the 11th, and one on the 15th changes nothing. The
        // cancelling case has to come first: it ensures that a shortened leave keeps at least its
        // first day.
        if (day <= leave.from) leave.status = 'cancelled';
        else if (day <= leave.to) leave.to = dayAfter(day, -1);
        // Lists what remains of the leave, so a cancelled one gives an empty list.
        return listOf(leave.status === 'cancelled' ? [] : [leaveOf(caller, leave)]);
      },
    },
  },
  // Keyed by ID, because ownLeave and nextId work on these records by their keys.
  seed(data) {
    data.holidays = Object.fromEntries(makeHolidays().map(holiday => [holiday.ID, holiday]));
    data.leaves = Object.fromEntries(makeLeaves().map(leave => [leave.ID, leave]));
    data.leaveRefusal = null;
  },
};
export default domain;
