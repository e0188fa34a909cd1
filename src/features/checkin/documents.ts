/**
 * Holds the GraphQL texts for reading the children, their attendance and a QR code's validity, and
 * for recording check-ins and check-outs. In the children query `$time` picks class and level,
 * while `$date` filters the records; the rules in childByParent.ts need `ID`, `type`, `time` and
 * `status` of these.
 */
export const gqlFindAllChildrenByParent = `query findAllChildrenByParent($time: Datetime!, $date: FilterOnField) {
  findAllChildrenByParent {
    data {
      ID lastname firstname imageKey imageKeyPresignedURL birthCertificate
      currentLevel { ID fkCentre }
      childClassAt(time: $time) { class { ID label } }
      childLevelAt(time: $time) { level { ID label } }
      childRelations { data { ID parent { ID firstname lastname identificationNo } } }
      checkInOuts(filter: { date: $date }) { data { ID type date time remarks status source createdBy } }
    }
  }
}`;

/**
 * One call takes several children of one centre. `$at`, `$remarks` and `$droppedBy` are nullable
 * and may be left out.
 */
export const gqlAddChildCheckInCheckOut = `mutation addChildCheckInCheckOut(
  $idCentre: Int!, $checkInOutType: CheckInOutType!, $idChildren: [Int!]!, $at: Datetime,
  $source: CheckInOutSource!, $remarks: String, $droppedBy: Int
) {
  addChildCheckInCheckOut(
    idCentre: $idCentre, checkInOutType: $checkInOutType, idChildren: $idChildren, at: $at,
    source: $source, remarks: $remarks, droppedBy: $droppedBy
  )
}`;

export const gqlGuardianAddChildCheckInCheckOut = `mutation guardianAddChildCheckInCheckOut(
  $dto: ChildCheckInCheckOutDTO!
) {
  guardianAddChildCheckInCheckOut(dto: $dto)
}`;

export const gqlCheckValidQRCodeExpiration = `query checkValidQRCodeExpiration($token: String!) {
  checkValidQRCodeExpiration(token: $token)
}`;

export const gqlChildStates = `query childStates($childIds: [Int!]!, $date: Datetime!) {
  getChildrenStates(childIds: $childIds, date: $date) { childStates { childId checkInTime checkOutTime } }
}`;
