export const gqlGetChildHealthRecords = `query getChildHealthRecords(
  $search: String, $classID: Int, $centre: Int, $fromDate: Datetime!, $toDate: Datetime!,
  $filter: ChildHealthRecordFilter, $page: Int, $perPage: Int, $sort: [String!], $pagingForChild: Boolean!
) {
  getChildHealthRecords(
    search: $search, centre: $centre, classID: $classID, fromDate: $fromDate, toDate: $toDate, filter: $filter,
    pagingForChild: $pagingForChild, pagination: { page: $page, perPage: $perPage, sort: $sort }
  ) {
    totalCount
    data {
      Child { ID firstname lastname imageKey imageKeyPresignedURL }
      HealthCheckRecords { ID date healthTypes remarks value time }
    }
  }
}`;

const conditions = `{ medicalConditions { disease exists remarks } medicalConditionRemarks }`;

export const gqlChildHealthInfo = `query getChildHealthInfoByChildID($childId: Int!) {
  getChildHealthInfoByChildID(IDChild: $childId) {
    immunizations { isImmunized immunizationDetails { disease exists remarks } }
    physicalConditions ${conditions}
    nonFoodAllergies ${conditions}
    foodAllergies ${conditions}
  }
}`;

// The backend's argument is spelt "paganation".
export const gqlGetClassAttendanceList = `query getClassAttendance(
  $filter: ClassAttendanceFilter, $idClasses: [Int!]!, $searchKeyWord: String,
  $pagination: Pagination, $filterOnDate: FilterOnField, $date: Datetime!
) {
  getClassAttendance(
    filter: $filter, idClasses: $idClasses, searchKeyWord: $searchKeyWord, paganation: $pagination, date: $date
  ) {
    totalCount
    data {
      ID fkChild fkClass status remarks date time
      child {
        ID firstname lastname imageKey imageKeyPresignedURL
        childClassAt(time: $date) { class { label } }
        currentClass { class { label description ID } }
        checkInOuts(filter: { date: $filterOnDate }, pagination: { sort: ["-updatedAt"] }) {
          totalCount
          data { parent { firstname lastname } fkStaff declineOthers source status date onLeave ID time type }
        }
      }
    }
  }
}`;

export const gqlGetClassAttendanceCount = `query getCountClassAttendance(
  $idClasses: [Int!]!, $searchKeyWord: String, $filter: ClassAttendanceFilter, $date: Datetime!
) {
  getCountClassAttendance(idClasses: $idClasses, searchKeyWord: $searchKeyWord, filter: $filter, date: $date) {
    absent present pending notPending total
  }
}`;
