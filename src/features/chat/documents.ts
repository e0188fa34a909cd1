/**
 * Holds the GraphQL texts with which the chat reads categories, users and participants and has
 * chat ids made. Their variables are all non-null, so a missing id is refused before anything
 * runs.
 */
export const gqlParentInteractionCategoriesList = `query getPimCentreGetInTouchConfig($pimCentreID: Int!) {
  getPimCentreGetInTouchConfig(pimCentreID: $pimCentreID) {
    centreName
    centreCode
    parentInteraction
    pimCentreCategory {
      id name ordering mappedTo touchLevel isShown
      pimCentreSubCategory { id name isShown ordering }
    }
  }
}`;

export const gqlGetUserSendbird = `query getUserSendbird($userID: Int!) {
  getUserSendbird(userID: $userID) { ID firstname lastname sendbirdID }
}`;

/**
 * Takes several users at once; `fkUser` tells which of them each `sendbirdID` belongs to.
 */
export const gqlSendbirdIdForUsers = `mutation makeSendBirdIDForUsers($userIDs: [Int!]!) {
  makeSendBirdIDForUsers(userIDs: $userIDs) { data { fkUser sendbirdID } }
}`;

export const gqlParticipantsForChatCreation = `query getParticipantsForChatCreation(
  $pimCentreID: Int!, $pimCentreCategoryID: Int!, $childID: Int!
) {
  getParticipantsForChatCreation(
    pimCentreID: $pimCentreID, pimCentreCategoryID: $pimCentreCategoryID, childID: $childID
  ) {
    childID pimCentreCategory classID pimCentreID
    user { ID firstname lastname email sendbirdID role { label name } }
  }
}`;
