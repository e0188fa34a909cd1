import type { ConfigCode, Known, Listed } from '../../core/types';

export type EventPhoto = { ID: number } & Known<{
  fileKey: string;
  active: boolean;
  status: string;
  index: number;
  eventPhotoPreSignedURL: string;
}>;

export type EventRecord = { ID: number } & Known<{
  title: string;
  /** HTML. */
  description: string;
  eventType: string;
  from: string;
  to: string;
  publishDate: string;
  location: string;
  guestEventFee: number;
  childEventFee: number;
  createdAt: string;
  code: ConfigCode;
  eventImageKey: string;
  eventImageKeyPresignedURL: string;
  guestsAllowed: boolean;
  /** Null allows nobody; a record that names none sets no bound. */
  guestCountLimit: number | null;
  guestsDetailsRequired: boolean;
  rsvpDeadline: string | null;
  parentConsentRequired: boolean;
  termsAndConditions: string;
  eventPhotos: Listed<EventPhoto> | null;
  /** There may be more photos than `eventPhotos` counts: the service told only some. */
  hasMorePhotos: boolean;
  eventRsvps: Listed<
    Known<{ ID: number; fkEvent: number; status: string | null; child: { ID: number } }>
  > | null;
  status: string;
  cancellationDate: string;
}>;

/** Whose data an event's screen shows. */
export type ChildAtEvent = { event: number; child: number };

export type EventRsvpGuest = { ID: number } & Known<{
  name: string;
  mobilePhone: string;
  /** The id of one of the school's relations. */
  fkRelation: number;
  fkEventRsvp: number;
}>;

/** What a child answered to an invitation. */
export type EventRsvp = { ID: number } & Known<{
  status: string;
  child: { ID?: number; firstname?: string | null; lastname?: string | null };
  eventRsvpGuests: Listed<EventRsvpGuest>;
}>;

export interface NewGuest {
  name: string;
  mobilePhone: string;
  fkRelation: number | null;
  fkEventRsvp: number;
}

/** What the reply to an invitation is made with. */
export interface Invitation {
  /** None for a child who isn't on the event's list. */
  rsvp?: EventRsvp;
  relations: ConfigCode[];
}

interface PageParams {
  page?: number;
  perPage?: number;
}

export interface EventsRequest {
  childId: number;
  pageParams?: PageParams;
}

export interface EventsWithPhotosRequest extends Partial<EventsRequest> {
  /** Only this event. */
  eventID?: number;
  /** Which of each event's photos. */
  imageFilter?: PageParams;
  /** The service asks for photos of many events at once, and otherwise stops when it has some of each. */
  hasAllPhotos?: boolean;
}

/** An entry of the calendar: an event, a holiday or a child's leave. */
export type AgendaItem = { eventType: 'event' | 'holiday' | 'leave' } & Known<{
  id: number;
  name: string;
  description: string;
  eventStartDate: string;
  eventEndDate: string;
  /** A holiday's cover picture. */
  image: string;
  isPublic: boolean;
  remark: string;
  child: { ID: number } & Known<{ firstname: string; lastname: string }>;
}>;

/** By day, "YYYY-MM-DD". */
export type DayMap = Record<string, AgendaItem[]>;

/** What a calendar needs of an event. */
export type CalendarEvent = Pick<EventRecord, 'ID' | 'title' | 'description' | 'from' | 'to'>;

/** One day of a holiday. */
export type Holiday = { ID: number } & Known<{
  title: string;
  description: string;
  from: string;
  to: string;
  date: string;
  holidayImageKey: string;
  /** Else the centre is closed for reasons of its own. */
  isPublic: boolean;
}>;

export type LeaveRecord = { ID: number } & Known<{
  child: AgendaItem['child'];
  /** Who applied for it. */
  userByFkUser: { ID: number };
  status: LeaveStatus;
  remark: string;
  leaveType: Known<LeaveType>;
  from: string;
  to: string;
}>;

/** A leave, and the part of it that a month shows. */
export type ChildLeave = Known<{
  leave: LeaveRecord;
  start: string;
  end: string;
}>;

export interface LeaveType {
  ID: number;
  leaveTypeCode: string;
  description: string;
  approveRequired?: boolean | null;
  applicableToChild?: boolean | null;
  applicableToStaff?: boolean | null;
  active?: boolean | null;
}

/** What the backend says of an application. */
export type AppliedLeave = { ID: number } & Known<{
  createdAt: string;
  updatedAt: string;
  remark: string;
  leaveType: Known<LeaveType>;
  child: AgendaItem['child'];
}>;

export type LeaveStatus = 'pending' | 'approved' | 'rejected' | 'cancelled';

export interface LeaveChange {
  ID: number;
  status: LeaveStatus;
  approvedBy?: number;
}
