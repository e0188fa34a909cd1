/*
 * Holds GraphQL operations as plain strings for action modules to import and send. The fields of a
 * child come from the shared text `CHILD`, which is put in when the module loads. The names with
 * `$` in a signature are the keys that a sender must give in `variables`, while the names inside
 * the call are the backend's arguments. The two differ in places, so renaming on one side only
 * breaks the request.
 */
import { CHILD } from '../../features/guardians/documents';

// Operations that no screen of ours starts; the backend still serves them.

export const gqlOlderApplyChildLeave = `mutation applyChildLeave($IDChild: Int!, $from: Datetime!, $to: Datetime!,
  $leaveTypeCode: String!, $remark: String!) {
  applyChildLeave(IDChild: $IDChild, from: $from, to: $to, leaveTypeCode: $leaveTypeCode, remark: $remark) {
    ID leaveType { ID leaveTypeCode description } child { ID firstname lastname } remark createdAt updatedAt }
}`;

/**
 * Asks back only a count, so a caller that shows the leaves has to load them again afterwards.
 */
export const gqlCancelAndSliceLeaves = `mutation cancelAndSliceLeaves($id: Int!, $forChild: Boolean!, $partition: Datetime!) {
  cancelAndSliceLeaves(id: $id, forChild: $forChild, partition: $partition) { totalCount }
}`;

/**
 * The filter asks only for relations marked as guardian, and each child sits two levels down,
 * under `childRelations.data`.
 */
export const gqlFindAllGuardian = `query findAllGuardian {
  findAllGuardian {
    data {
      ID imageKey
      parent {
        ID identificationNo firstname lastname email mobilePhoneCountryCode mobilePhone birthdate gender
        active createdAt updatedAt guardianAccess
        childRelations(filter: { isGuardian: true }) { data { fkRelation type ${CHILD} role { name } } }
        nricStatus
      }
    }
  }
}`;

/**
 * The flat variables are gathered into `createData`, except `IDSchool`, which stays an argument of
 * its own. Only `$relation`, `$imageKey` and `$documents` may be null or left out.
 */
export const gqlAddChildGuardian = `mutation addChildGuardian(
  $IDSchool: Int!, $firstname: String!, $lastname: String!, $email: String!, $mobilePhone: String!,
  $mobilePhoneCountryCode: String!, $identificationNo: String!, $access: String!, $relation: String,
  $childIDs: [Int!]!, $imageKey: String, $documents: [DocumentUpload!]
) {
  addChildGuardian(
    IDSchool: $IDSchool
    createData: {
      childIDs: $childIDs, firstname: $firstname, lastname: $lastname, email: $email, mobilePhone: $mobilePhone
      mobilePhoneCountryCode: $mobilePhoneCountryCode, identificationNo: $identificationNo, access: $access
      relation: $relation, imageKey: $imageKey, documents: $documents
    }
  ) { ID }
}`;

/**
 * Names an existing parent by `parentId`, so no name or contact details are sent, but the
 * identification number is still required.
 */
export const gqlAssignChildGuardian = `mutation assignChildGuardian(
  $parentId: Int!, $childIDs: [Int!]!, $relation: String!, $identificationNo: String!, $access: String!
) {
  assignChildGuardian(
    guardianUpdateDto: {
      parentId: $parentId, childIDs: $childIDs, relation: $relation, identificationNo: $identificationNo
      access: $access
    }
  ) { ID firstname lastname }
}`;

/**
 * There is no selection in braces because the result is a plain scalar; GraphQL rejects a
 * selection on one.
 */
export const gqlRemoveChildGuardian = `mutation removeChildGuardian($IDGuardian: Int!) {
  removeChildGuardian(IDGuardian: $IDGuardian)
}`;

export const gqlFindAllAuthorisedPersonal = `query findAllAuthorisedPersonal {
  findAllAuthorisedPersonal {
    totalCount
    data {
      ID firstname lastname email phone countryCode validFrom validTo identificationNo
      childAuthorisedPersonals { data { ID fkChild ${CHILD} } }
    }
  }
}`;

/**
 * `$childIDs` feeds the argument `IDChilds`. The phone and both dates have no `!`, so they may be
 * left out, while the country code may not.
 */
export const gqlAddAuthorisedPersonal = `mutation addAuthorisedPersonal(
  $childIDs: [Int!]!, $firstname: String!, $lastname: String!, $countryCode: String!, $phone: NullString,
  $email: String!, $identificationNo: String!, $validFrom: NullTime, $validTo: NullTime
) {
  addAuthorisedPersonal(
    IDChilds: $childIDs
    createData: {
      firstname: $firstname, lastname: $lastname, countryCode: $countryCode, phone: $phone, email: $email
      identificationNo: $identificationNo, validFrom: $validFrom, validTo: $validTo
    }
  ) { ID }
}`;

/**
 * The operation has no name, so it must be the only one in its document. `$IDChild` holds a list
 * in spite of its singular name and feeds `IDChilds`.
 */
export const gqlUpdateAuthorisedPersonal = `mutation (
  $IDAuthorisedPersonal: Int!, $IDChild: [Int!]!, $AuthorisedPersonalUpdate: AuthorisedPersonalUpdate!
) {
  updateAuthorisedPersonal(
    IDAuthorisedPersonal: $IDAuthorisedPersonal
    IDChilds: $IDChild
    authorisedPersonalUpdate: $AuthorisedPersonalUpdate
  ) { ID identificationNo firstname lastname }
}`;

/**
 * `$childId` may be left out, but both dates are required; they are passed on as `from` and `to`.
 */
export const gqlValidateLeaveDates = `query validateLeaveDates($fromDate: Datetime!, $toDate: Datetime!, $childId: Int) {
  validateLeaveDates(from: $fromDate, to: $toDate, childId: $childId) { isValid invalidDates }
}`;

export const gqlCurrentBalance = `query getChildCurrentBalance($IDChild: Int!) {
  getChildCurrentBalance(IDChild: $IDChild) { CDABalance nonCDABalance }
}`;

/**
 * `docs` as a whole may be null, but an entry in it may not.
 */
export const gqlUpdateNricDocs = `mutation ($docs: [DocumentUpload!]) { updateParentNricDocs(docs: $docs) }`;

/** The school's own number and code to pay by. No action sends it; the backend still serves it. */
export const gqlPayNowUEN = `query getPayNowUENBySchool($schoolID: Int!) {
  getPayNowUENBySchool(schoolID: $schoolID) { uen qrCodeURL }
}`;
