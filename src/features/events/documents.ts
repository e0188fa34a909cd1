/**
 * GraphQL texts for the calendar, the lists of events, the replies to invitations and the leaves.
 * The pieces shared by several event queries are spliced in as plain text, so a field added to one
 * of them reaches each query that names it. The photo pieces also use variables, which the query
 * around them has to declare itself, or the backend refuses it.
 */
const eventFields = `
  ID title description eventType from to publishDate location guestEventFee code { ID label description }
  childEventFee eventImageKey eventImageKeyPresignedURL guestsAllowed guestCountLimit guestsDetailsRequired
  rsvpDeadline parentConsentRequired termsAndConditions`;
const photoFields = 'totalCount data { ID fileKey active status index eventPhotoPreSignedURL }';
/**
 * Takes `$eventPhotosSortOrder` from the query around it.
 */
const allPhotos = `eventPhotos(pagination: { sort: $eventPhotosSortOrder }) { ${photoFields} }`;
/**
 * Needs `$filterPage` and `$filterPerPage` as well. They page the photos within each event, while
 * `$pagination` pages the events themselves.
 */
const pageOfPhotos = `eventPhotos(pagination: { page: $filterPage, perPage: $filterPerPage, sort: $eventPhotosSortOrder }) {
    ${photoFields} }`;

/**
 * The school goes in as `$fkSchool` here, but as `$IDSchool` in the other queries that take one.
 * `$fkChild` narrows the replies within each event, not the events.
 */
export const gqlUpcomingEvents = `query getUpcomingEvents($fkSchool: Int!, $filter: EventFilter, $fkClass: [Int!],
  $fkChild: FilterOnField, $eventPhotosSortOrder: [String!]) {
  getUpcomingEvents(IDSchool: $fkSchool, filter: $filter, fkClass: $fkClass) { totalCount data { ${eventFields}
    ${allPhotos}
    eventRsvps(filter: { fkChild: $fkChild }) { data { ID status } } } }
}`;

/**
 * `$eventID` may be left out, and then the filter names no ID; with it, the same query looks up
 * chosen events.
 */
export const gqlFetchAllEvents = `query getAllEvents($IDSchool: Int!, $pagination: Pagination, $fkClass: [Int!],
  $eventID: FilterOnField, $filterPage: Int, $filterPerPage: Int, $fkChild: FilterOnField, $eventPhotosSortOrder: [String!]) {
  getAllEvents(IDSchool: $IDSchool, fkClass: $fkClass, pagination: $pagination, filter: { ID: $eventID }) {
    totalCount data { ${eventFields} createdAt
    ${pageOfPhotos}
    eventRsvps(filter: { fkChild: $fkChild }) { data { ID status child { ID } } } } }
}`;

/**
 * `$childId` chooses the events and is required, while `$fkChild` only narrows the replies shown
 * with them. These replies come without their ID, so guests can't be taken off on the strength of
 * this answer.
 */
export const gqlFetchAllEventsHavePhoto = `query getAllEventsHavePhoto($pagination: Pagination, $childId: Int!,
  $eventID: FilterOnField, $filterPage: Int, $filterPerPage: Int, $fkChild: FilterOnField, $eventPhotosSortOrder: [String!]) {
  getAllEventsHavePhoto(childId: $childId, pagination: $pagination, filter: { ID: $eventID }) {
    totalCount data { ${eventFields} createdAt
    ${pageOfPhotos}
    eventRsvps(filter: { fkChild: $fkChild }) { data { status child { ID } } } } }
}`;

/**
 * Asks for `status` and `cancellationDate` too, which the three lists above leave out.
 */
export const gqlEvent = `query getEvent($IDEvent: Int!, $fkChild: FilterOnField, $eventPhotosSortOrder: [String!]) {
  eventById(IDEvent: $IDEvent) { ${eventFields} status cancellationDate
    ${allPhotos}
    eventRsvps(filter: { fkChild: $fkChild }) { data { ID status child { ID } } } }
}`;

export const gqlFindAllConfigByCategory = `query findAllConfigByCategory($searchCategory: String!, $filter: CodeFilter) {
  findAllConfigByCategory(searchCategory: $searchCategory, filter: $filter) { data { ID description label } }
}`;

/**
 * The guests' ID, name, phone and relation are what replyDraft.ts reads. It recognises a typed
 * guest as already saved by the last three together, so without one of them such a guest would be
 * sent again.
 */
export const gqlGetEventRsvpChildList = `query getEventRsvpChildList($IDEvent: Int!, $filter: EventRsvpFilter) {
  getEventRsvpChildList(IDEvent: $IDEvent, filter: $filter) { totalCount data {
    ID status child { ID firstname lastname }
    eventRsvpGuests { totalCount data { ID name mobilePhone fkRelation fkEventRsvp } } } }
}`;

/**
 * The guests are optional, so a child can be put on the list alone. The reply is a plain value,
 * which is why no fields are selected.
 */
export const gqlAddChildIntoRsvpList = `mutation addChildIntoRsvpList($IDEvent: Int!, $IDChild: Int!,
  $eventGuestCreate: [EventRsvpGuestCreate!]) {
  addChildIntoRsvpList(IDEvent: $IDEvent, IDChild: $IDChild, eventGuestCreate: $eventGuestCreate)
}`;

/**
 * Goes by the child, not by the ID of the reply.
 */
export const gqlRemoveChildFromRsvpList = `mutation removeChildFromRsvpList($IDEvent: Int!, $IDChild: Int!) {
  removeChildFromRsvpList(IDEvent: $IDEvent, IDChild: $IDChild)
}`;

/**
 * Needs the ID of the reply besides the event's, and the list of guests can't be null.
 */
export const gqlRemoveRsvpGuest = `mutation removeEventRsvpGuestsByEventRsvp($IDEvent: Int!, $IDEventRsvp: Int!,
  $IDEventRsvpGuests: [Int]!) {
  removeEventRsvpGuestsByEventRsvp(IDEvent: $IDEvent, IDEventRsvp: $IDEventRsvp, IDEventRsvpGuests: $IDEventRsvpGuests)
}`;

/**
 * `date` decides the day a holiday is filed under, and `holidaysByDay` drops a row without it;
 * `from` and `to` only tell the span.
 */
export const gqlHolidaysOfYear = `query getHolidaysOfYearForCalendar($year: Int!, $IDCentres: [Int!]) {
  getHolidaysOfYearForCalendar(year: $year, IDCentres: $IDCentres) {
    totalCount data { ID title description from to date holidayImageKey isPublic } }
}`;

/**
 * Both bounds apply together: an event has to begin on or after the first and end on or before the
 * second. Drafts and cancelled events stay out through the fixed status.
 */
export const gqlEventsForCalendar = `query getAllEventsForCalendar($IDSchool: Int!, $IDCentres: [Int!],
  $filterStartDate: String, $filterEndDate: String, $fkClass: [Int!]) {
  getAllEventsForCalendar(IDSchool: $IDSchool, fkCentre: $IDCentres, fkClass: $fkClass,
    filter: { from: [{ gte: $filterStartDate }], to: [{ lte: $filterEndDate }], status: "published" }) {
    totalCount data { ID status title description from to eventType } }
}`;

/**
 * Cancelled leaves don't come back, so they vanish from the calendar once `withPeriod` replaces
 * their month.
 */
export const gqlFindLeaves = `query findLeaves($dateString: FilterOnField!) {
  findLeaves(leaveFilter: { monthFilter: $dateString, status: [{ neq: "cancelled" }] }) { totalCount data {
    leave { ID child { ID firstname lastname } userByFkUser { ID firstname lastname } status approveRequired
      userByApprovedBy { ID firstname lastname } remark
      leaveType { leaveTypeCode halfDayApplicable description } from to }
    start end } }
}`;

/**
 * `$remark` can't be null, though an empty text will do, as `emptyForm` has it.
 */
export const gqlApplyChildLeave = `mutation applyChildLeave($IDChild: Int!, $remark: String!, $leaveTypeCode: String!,
  $fromDate: Datetime!, $toDate: Datetime!) {
  applyChildLeave(IDChild: $IDChild, remark: $remark, leaveTypeCode: $leaveTypeCode, from: $fromDate, to: $toDate) {
    ID createdAt child { firstname lastname } }
}`;

// The backend knows it by the name that it has for the staff's own leaves.
export const gqlModifyLeaveStatus = `mutation applyStaffLeave($IDLeave: Int!, $status: LeaveStatus!) {
  modifyLeaveStatus(IDLeave: $IDLeave, status: $status) { status ID approvedBy }
}`;

/**
 * Only types that are in use and meant for children; the filter is fixed, so there are no
 * variables.
 */
export const gqlFindAllLeaveType = `query findAllLeaveType {
  findAllLeaveType(filter: { applicableToChild: true, active: true }) {
    totalCount data { ID leaveTypeCode description approveRequired applicableToChild applicableToStaff active } }
}`;
