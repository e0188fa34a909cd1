/*
 * Defines how holidays and leaves are stored, adds them to the shared Data type, and makes the
 * sample entries the leave domain is seeded with. The samples are placed relative to the current
 * day. makeHolidays and makeLeaves are functions so that their dates are worked out at each call
 * and not when the module loads.
 */
import { dayFromToday, dayText } from '../../core/time';

export interface Holiday {
  ID: number;
  title: string;
  description: string;
  /** Days, both included. */
  from: string;
  to: string;
  isPublic: boolean;
  holidayImageKey: string;
  /** Whose it is; all centres' unless said. */
  fkCentre?: number;
}

export interface Leave {
  ID: number;
  fkChild: number;
  /** Who asked for it. */
  fkUser: number;
  leaveTypeCode: string;
  remark: string;
  status: 'approved' | 'cancelled';
  /**
   * A bare day without a time, like to, which is included; the leave resolvers compare both as
   * text.
   */
  from: string;
  to: string;
  createdAt: string;
}

declare module '../../core/types' {
  interface Data {
    holidays: Record<string, Holiday>;
    leaves: Record<string, Leave>;
    /** Refuses the next applications with this message. */
    leaveRefusal: string | null;
  }
}

/**
 * ID follows the order of this list, from 1, so a new type belongs at the end if the others are to
 * keep theirs.
 */
export const leaveTypes = [
  ['sick', 'Sick leave'],
  ['holiday', 'Family holiday'],
  ['other', 'Other reasons'],
].map(([leaveTypeCode, description], index) => ({
  ID: index + 1,
  leaveTypeCode,
  description,
  approveRequired: false,
  applicableToChild: true,
  applicableToStaff: false,
  active: true,
  halfDayApplicable: false,
}));

const day = (days: number) => dayText(dayFromToday(days));

function nextMonth() {
  const now = dayFromToday(0);
  // Date rolls a month of 12 over into January of the next year, so this also holds in December.
  return dayText(new Date(now.getFullYear(), now.getMonth() + 1, 10));
}

export const makeHolidays = (): Holiday[] => [
  {
    ID: 1,
    title: 'Founders’ Day',
    description: 'All centres are closed.',
    from: day(2),
    to: day(2),
    isPublic: true,
    holidayImageKey: '',
  },
  {
    ID: 2,
    title: 'Staff training',
    description: 'The teachers learn, the children rest. The centre opens again the next morning.',
    from: day(4),
    to: day(5),
    isPublic: false,
    holidayImageKey: '',
    fkCentre: 12,
  },
];

/**
 * The leave is spread last, over the defaults that the samples share.
 */
const makeLeave = (
  leave: Pick<Leave, 'ID' | 'fkChild' | 'leaveTypeCode' | 'from' | 'to' | 'remark'>,
): Leave => ({
  fkUser: 101,
  status: 'approved',
  createdAt: day(-2),
  ...leave,
});

export const makeLeaves = () => [
  makeLeave({ ID: 1, fkChild: 2, leaveTypeCode: 'sick', from: day(1), to: day(1), remark: 'Dentist' }),
  makeLeave({ ID: 2, fkChild: 1, leaveTypeCode: 'holiday', from: nextMonth(), to: nextMonth(), remark: '' }),
];
