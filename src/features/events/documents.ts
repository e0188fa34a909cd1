const eventFields = `
  ID title description eventType from to publishDate location guestEventFee code { ID label description }
  childEventFee eventImageKey eventImageKeyPresignedURL guestsAllowed guestCountLimit guestsDetailsRequired
  rsvpDeadline parentConsentRequired termsAndConditions`;
const photoFields = 'totalCount data { ID fileKey active status index eventPhotoPreSignedURL }';
const allPhotos = `eventPhotos(pagination: { sort: $eventPhotosSortOrder }) { ${photoFields} }`;
const pageOfPhotos = `eventPhotos(pagination: { page: $filterPage, perPage: $filterPerPage, sort: $eventPhotosSortOrder }) {
    ${photoFields} }`;

export const gqlUpcomingEvents = `query getUpcomingEvents($fkSchool: Int!, $filter: EventFilter, $fkClass: [Int!],
  $fkChild: FilterOnField, $eventPhotosSortOrder: [String!]) {
  getUpcomingEvents(IDSchool: $fkSchool, filter: $filter, fkClass: $fkClass) { totalCount data { ${eventFields}
    ${allPhotos}
    eventRsvps(filter: { fkChild: $fkChild }) { data { ID status } } } }
}`;

export const gqlFetchAllEvents = `query getAllEvents($IDSchool: Int!, $pagination: Pagination, $fkClass: [Int!],
  $eventID: FilterOnField, $filterPage: Int, $filterPerPage: Int, $fkChild: FilterOnField, $eventPhotosSortOrder: [String!]) {
  getAllEvents(IDSchool: $IDSchool, fkClass: $fkClass, pagination: $pagination, filter: { ID: $eventID }) {
    totalCount data { ${eventFields} createdAt
    ${pageOfPhotos}
    eventRsvps(filter: { fkChild: $fkChild }) { data { ID status child { ID } } } } }
}`;

export const gqlFetchAllEventsHavePhoto = `query getAllEventsHavePhoto($pagination: Pagination, $childId: Int!,
  $eventID: FilterOnField, $filterPage: Int, $filterPerPage: Int, $fkChild: FilterOnField, $eventPhotosSortOrder: [String!]) {
  getAllEventsHavePhoto(childId: $childId, pagination: $pagination, filter: { ID: $eventID }) {
    totalCount data { ${eventFields} createdAt
    ${pageOfPhotos}
    eventRsvps(filter: { fkChild: $fkChild }) { data { status child { ID } } } } }
}`;

export const gqlEvent = `query getEvent($IDEvent: Int!, $fkChild: FilterOnField, $eventPhotosSortOrder: [String!]) {
  eventById(IDEvent: $IDEvent) { ${eventFields}
    ${allPhotos}
    eventRsvps(filter: { fkChild: $fkChild }) { data { ID status child { ID } } } }
}`;

export const gqlFindAllConfigByCategory = `query findAllConfigByCategory($searchCategory: String!, $filter: CodeFilter) {
  findAllConfigByCategory(searchCategory: $searchCategory, filter: $filter) { data { ID description label } }
}`;
