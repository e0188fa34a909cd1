import type { CheckInOut } from '../checkin/attendanceService';
import type { GraphQLResult } from '../../core/types';
import type { HealthCheck } from './healthDays';

export interface ChildHealthRecord {
  Child: {
    ID: number;
    firstname?: string;
    lastname?: string;
    imageKey?: string;
    imageKeyPresignedURL?: string;
  };
  HealthCheckRecords: (HealthCheck & { ID: number })[] | null;
}

export interface HealthRecordQuery {
  /** Days, "YYYY-MM-DD". */
  fromDate: string;
  toDate: string;
  filter: { fkChild: number };
  pagination?: { page?: number; perPage?: number; sort?: string | string[] };
  pagingForChild?: boolean;
  classID?: number;
  search?: string;
}

/** One day of one child. */
export interface ChildAttendance {
  ID: number;
  fkChild: number;
  fkClass: number;
  status: string | null;
  remarks: string;
  date: string;
  time: string;
  /** The check-ins are those of the whole range that was asked for. */
  child?: { checkInOuts?: { totalCount: number; data: CheckInOut[] } };
}

export type ClassAttendanceResult = GraphQLResult<{
  getClassAttendance?: { totalCount: number; data: ChildAttendance[] };
}>;

export interface AttendanceCount {
  absent?: number;
  present?: number;
  pending?: number;
  notPending?: number;
  total?: number;
}

export interface ClassAttendanceQuery {
  filter: {
    /** The first and the last day, "YYYY-MM-DD"; without them it's today. */
    date?: [{ gte: string }, { lte: string }];
    status: string | null;
    fkChild: number;
  };
  idClasses?: number[];
  pagination?: { page?: number; perPage?: number };
  date?: string;
  searchKeyWord?: string;
}
