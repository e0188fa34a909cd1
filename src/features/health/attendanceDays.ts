import type { CheckInOut } from '../checkin/attendanceService';
import { readDate } from '../../core/dates';
import type { ChildAttendance } from './types';

interface AttendanceDay {
  ID: number;
  date: string;
  status: string;
  checkIn: CheckInOut[];
  checkOut: CheckInOut[];
}

/** Each day with its own check-ins: a record carries those of the whole range. */
export const attendanceDays = (records: ChildAttendance[]): AttendanceDay[] =>
  records.map(({ ID, date, status, child }) => {
    const day = readDate(date);
    const ofDay = (child?.checkInOuts?.data ?? []).filter(record => readDate(record.date).isSame(day, 'day'));
    return {
      ID,
      date,
      status: status ?? '',
      checkIn: ofDay.filter(({ type }) => type === 'check_in'),
      checkOut: ofDay.filter(({ type }) => type === 'check_out'),
    };
  });
