/**
 * GraphQL texts for announcements: one query reads sent broadcasts, newest first, one mutation
 * marks them read, and another query reads the system announcement in force. `$broadcastID` is
 * optional, so the first serves a page or a single broadcast. Its `active: [true, false]` also
 * lets through senders who are no longer active; `filterBroadcasts` would drop a broadcast whose
 * `user` is empty.
 */
export const gqlMessageList = `query getBroadcasting($broadcastID: FilterOnField, $page: Int, $perPage: Int, $IDChild: Int) {
  getBroadcasting(
    filter: { ID: $broadcastID, status: "sent" }, pagination: { sort: ["-createdAt"], page: $page, perPage: $perPage },
    IDChild: $IDChild
  ) {
    data {
      ID subject fkUser description isRead status active createdAt updatedAt publishedDate from
      broadcastingAttachments { totalCount data { ID fkBroadcasting fileKey fileSize } }
      user(filter: { active: [true, false] }) {
        ID firstname lastname imageKey imageKeyPresignedURL
        staffsByFkUser { data { displayName } }
        userRoleRelations { data { role { name label } } }
      }
      creator { displayName }
      broadcastingScopes {
        data {
          ID fkCentre fkClass fkChild
          class { ID fkLevel label }
          child { ID firstname lastname gender }
          centre { ID label }
        }
      }
    }
  }
}`;

/**
 * `[Int!]!` takes numeric IDs only, so the hexadecimal string IDs of the service don't fit here.
 */
export const gqlMarkBroadcastingAsRead = `mutation markBroadcastingAsRead($IDBroadcastings: [Int!]!, $isRead: Boolean!) {
  markBroadcastingAsRead(IDBroadcastings: $IDBroadcastings, isRead: $isRead)
}`;

/**
 * The announcement slice reads the answer under this very field name.
 */
export const gqlGetCurrentSystemAnnouncement = `query getCurrentSystemAnnouncementV2($target: Int!) {
  getCurrentSystemAnnouncementV2(target: $target) { ID title message from to }
}`;
