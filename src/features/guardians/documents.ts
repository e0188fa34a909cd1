/**
 * Holds the GraphQL texts for guardians: queries for the list, the checks and the code lists,
 * mutations for changes and upload addresses. Selections that recur are constants, which the
 * template strings paste in when the module loads, so a field added to one of them is asked for by
 * each document that uses it. The name of a mutation's field matters beyond the text, since
 * `sendChange` picks the result out of the reply by it.
 */
export const CHILD = 'child { ID firstname lastname }';
const CODES = '{ data { ID description label } }';

/**
 * Bare fields without braces, so that a document can put more of them behind.
 */
const PERSON = `ID firstname lastname email mobilePhoneCountryCode mobilePhone profilePhotoKey identificationNo`;

/**
 * Links in full: `child` and `code` come along, from which the wizard opens, and `otherRelation`,
 * which a row shows for "Others".
 */
const LINKS = `guardianChildRelations {
  data { ID fkChild fkRelation otherRelation from to ${CHILD} code { ID fkCode label description } }
}`;
/**
 * Ids and days only. `linkTo` still finds a child here by `fkChild`, but the parent's own word for
 * "Others" is missing.
 */
const SHORT_LINKS = 'guardianChildRelations { data { ID fkChild fkGuardian fkRelation from to } }';

/**
 * `$centreID` is required for `verification` alone: the finding is that of one centre. It doesn't
 * narrow the list.
 */
export const gqlgetAllGuardianV2 = `query getAllGuardianV2(
  $IDChild: Int, $centreID: Int!, $filter: GuardianFilter, $pagination: Pagination
) {
  getAllGuardianV2(IDChild: $IDChild, filter: $filter, pagination: $pagination) {
    data {
      ${PERSON} profilePhotoKeyPreSignedUrl
      icFrontImageKey icBackImageKey icFrontImageKeyPreSignedUrl icBackImageKeyPreSignedUrl
      ${LINKS}
      verification(centreID: $centreID) { ID status remark fkReason }
    }
  }
}`;

export const gqlVerifyAddGuardian = `query verifyAddGuardian($identificationNo: String!, $fullName: String) {
  verifyAddGuardian(identificationNo: $identificationNo, fullName: $fullName) { ${PERSON} ${LINKS} }
}`;

/**
 * The PIN is a required part of adding.
 */
export const gqlAddChildGuardianV2 = `mutation addChildGuardianV2(
  $guardianInfo: GuardianInfoDTO!, $password: String!, $childRelations: [GuardianRelationDTO!]
) {
  addChildGuardianV2(dto: { guardianInfo: $guardianInfo, password: $password, childRelations: $childRelations }) {
    ${PERSON} profilePhotoKeyPreSignedUrl ${SHORT_LINKS}
  }
}`;

/**
 * Takes no PIN. When an earlier unanswered try turns out to have added the guardian,
 * `submitGuardian` therefore sends this first and the PIN afterwards by a reset.
 */
export const gqlUpdateChildGuardianV2 = `mutation updateChildGuardianV2(
  $ID: Int!, $guardianInfo: GuardianInfoUpdateDTO, $childRelations: [GuardianRelationDTO!]
) {
  updateChildGuardianV2(dto: { ID: $ID, guardianInfo: $guardianInfo, childRelations: $childRelations }) {
    ${PERSON} ${SHORT_LINKS}
  }
}`;

/**
 * Brings a bare value, hence no selection.
 */
export const gqlRemoveChildGuardianV2 = `mutation removeChildGuardianV2($IDGuardian: Int!, $IDChildren: [Int!]) {
  removeChildGuardianV2(IDGuardian: $IDGuardian, IDChildren: $IDChildren)
}`;

export const gqlResetGuardianPassword = `mutation resetGuardianPassword($guardianID: Int!, $newPassword: String!) {
  resetGuardianPassword(guardianID: $guardianID, newPassword: $newPassword)
}`;

export const gqlFindAllConfigByCategory = `query findAllConfigByCategory(
  $searchCategory: String!, $fkSchool: FilterOnField
) {
  findAllConfigByCategory(searchCategory: $searchCategory, filter: { fkSchool: $fkSchool }) ${CODES}
}`;

/**
 * One request for two categories. The aliases `nonParent` and `parent` are needed because GraphQL
 * refuses the same field twice with different arguments under one name; `$searchStringOne` fills
 * the first, `$searchStringTwo` the second.
 */
export const gqlFindAllRelationship = `query findAllConfigByCategory(
  $fkSchool: FilterOnField!, $searchStringOne: String!, $searchStringTwo: String!
) {
  nonParent: findAllConfigByCategory(searchCategory: $searchStringOne, filter: { fkSchool: $fkSchool }) {
    ...relationship
  }
  parent: findAllConfigByCategory(searchCategory: $searchStringTwo, filter: { fkSchool: $fkSchool }) {
    ...relationship
  }
}
fragment relationship on ListCode ${CODES}`;

export const gqlRelationshipConfig = `query findAllConfigByCategory($searchCategory: String!, $filter: CodeFilter) {
  findAllConfigByCategory(searchCategory: $searchCategory, filter: $filter) ${CODES}
}`;

export const gqlFindAllDocumentTypeConfig = `query findAllDocumentTypeConfig {
  findAllDocumentTypeConfig(filter: { code: "guardian_documents" }) {
    data {
      ID code label description uploadAccess listAccess
      documentTypeConfigs { totalCount data { ID code label } }
    }
  }
}`;

export const gqlGuardianDetailsByNRIC = `query ($nric: String!) {
  guardianDetailsByNRIC(nric: $nric) {
    parentId userId firstname lastname imageKey imagePreSignedUrl mobileNumber email nric relation nricStatus
    childRelation { ${CHILD} role { label name } }
    access
    nricDocuments {
      ID filename label uRL preSignedUrl
      documentTags {
        totalCount
        data { ID fkDocumentType documentType { documentTypeConfig { ID code label } } }
      }
    }
  }
}`;

/**
 * `submitGuardian` keeps the `Key` of the reply and sends it with the guardian as the front or
 * back image of the card.
 */
export const gqlGetGuardianNRICUploadURL = `mutation getGuardianNRICUploadURL(
  $filename: String!, $mimetype: String!, $filesize: Int!
) {
  getGuardianNRICUploadURL(file: { filename: $filename, mimetype: $mimetype, filesize: $filesize }) {
    Url Key Filename
  }
}`;

export const gqlgetChildGuardianPhotoUploadURL = `mutation getChildGuardianPhotoUploadURL(
  $filename: String!, $filesize: Int!, $mimetype: String!
) {
  getChildGuardianPhotoUploadURL(file: { filename: $filename, filesize: $filesize, mimetype: $mimetype }) {
    Url Key Filename
  }
}`;

export const gqlSaveChildGuardianImageKey = `mutation ($userID: Int!, $imageKey: String!) {
  saveChildGuardianImageKey(IDUser: $userID, imageKey: $imageKey) {
    ID firstname lastname email imageKey imageKeyPresignedURL
  }
}`;
