/**
 * GraphQL texts for fetching a page of notifications, for setting the read state of several by
 * their ids, and for counting read and unread ones under optional filters.
 */
export const gqlNotificationList = `query getNotifications($pagination: Pagination) {
  getNotifications(pagination: $pagination) {
    totalCount
    data { ID channel content { title body } read navigate createdAt meta { iconType deepLink } }
  }
}`;

/**
 * The ids are integers here, so an id of 24 hexadecimal digits can't be passed.
 */
export const gqlMarkNotifications = `mutation markNotifications($notificationIds: [Int!]!, $read: Boolean!) {
  markNotifications(notificationIds: $notificationIds, read: $read)
}`;

export const gqlGetNotificationCount = `query getNotificationCount(
  $fkSchool: FilterOnField, $fkUser: FilterOnField, $channel: FilterOnField, $read: FilterOnField
) {
  getNotificationCount(notificationFilter: { fkSchool: $fkSchool, fkUser: $fkUser, channel: $channel, read: $read }) {
    totalCountRead totalCountUnRead
  }
}`;
