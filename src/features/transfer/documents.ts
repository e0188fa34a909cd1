/**
 * Builds the GraphQL text for a child's transfer and withdrawal requests, their refund accounts
 * and the codes of a category. The short strings hold bare field lists without outer braces, so a
 * document can splice one in and add fields beside it, as in the centre selection that also takes
 * code. They are filled in when the module loads; what differs per request goes in as GraphQL
 * variables. The functions in refund.ts and requests.ts read many of these fields by name and
 * treat a missing one as empty, so dropping a field changes their answers without an error.
 */
const person = 'ID firstname lastname';
const code = 'ID label description';
const centre = 'ID label';
const account = 'payerAccountName payerAccountNumber bankBicCode { bankName ID bankCode } status';
const signer = 'parent { firstname lastname } user { firstname lastname getRole { label } }';

/**
 * The flag is written into the text as a literal true or false, so the documents need no variable
 * for it. With one row per page, data holds at most one account, pending or approved.
 */
const latestAccount = (isCda: boolean) => `bankAccounts(
  filter: { status: ["pending", "approved"], isCda: ${isCda} }
  pagination: { page: 1, perPage: 1, sort: ["-createdAt"] }
) { data { ${account} } }`;
/**
 * GraphQL refuses the same field twice with different arguments under one name, so the two
 * filtered selections need their aliases. The unfiltered one keeps the name bankAccounts.
 */
const accountsOfChild = `
  cdaBankAccount: ${latestAccount(true)}
  nonCdaBankAccount: ${latestAccount(false)}
  bankAccounts { data { ID isCda updatedAt ${account} } }`;

const transferState = `
  ID vacancyAvailableForTransferRequest status additionalStatus
  withdrawalEConsentCompleted destinationCentreEnrollmentCompleted estimatedNewEnrolmentFee { amount }
  centreByFkCentre { ${centre} } centreByDestinationFkCentre { ${centre} }
  userBySourceCentreFkApprover { ${person} } userByDestinationCentreFkApprover { ${person} }`;
const transferItem = `
  ID fkDraft user { ${person} } centreBySourceCentre { ${centre} } centreByDestinationCentre { ${centre} }
  refundFeeAmount refundDepositAmount effectiveDate fkEnquiry remark`;

/**
 * $ID may be null or left out while the child and the school are required, so one query can serve
 * a child's whole list or a single draft. signeesOf needs the order and status of the
 * participants: without status no form would count as signed.
 */
export const gqlGetTransferdrafts = `query getTransferDrafts($fkChild: Int!, $ID: FilterOnField, $schoolID: Int!) {
  getTransferDrafts(
    schoolID: $schoolID, fkChild: $fkChild, filter: { ID: $ID }, pagination: { sort: "-createdAt" }
  ) {
    totalCount
    data {
      ${transferState} bankAccountStatus createdAt
      forms { data { ID eDocumentStatus formParticipants { data { order email status ${signer} } } } }
      transferDraftItem {
        ${transferItem} code { ${code} } level { ID label } program { ID label } enquiry { level { label } }
        child { ${person} birthCertificate currentFee { amount } ${accountsOfChild} }
      }
    }
  }
}`;

/**
 * The reply has no forms, so isFormOut gives false for it even after the form was sent; the
 * signing state has to come from getTransferDrafts.
 */
export const gqlCreateTransferWithdrawalForm = `mutation createTransferWithdrawalForm($draftId: Int!) {
  createTransferWithdrawalForm(draftId: $draftId) {
    ${transferState} child { currentFee { amount } }
    transferDraftItem { ${transferItem} code { ID label } child { ${person} currentFee { amount } } }
  }
}`;

/**
 * depositOf reads refundDepositAmount from the item. Without that field the deposit counts as 0,
 * and formsFor asks for no account at all.
 */
export const gqlGetWithdrawdrafts = `query findAllWithdrawalDraft($filter: WithdrawalDraftFilter) {
  findAllWithdrawalDraft(filter: $filter, pagination: { sort: "-createdAt" }) {
    totalCount
    data {
      ID child { ${person} birthCertificate } centre { ${centre} code }
      userByFkApprover { ID } userByFkHqApprover { ID }
      reasonUpdated status additionalStatus eConsentStatus
      withdrawalDraftItem {
        ID createdAt submissionDate child { ${person} ${accountsOfChild} } fkDraft centre { ${centre} code }
        effectiveDate refundDepositAmount refundFeeAmount
        codeByReason { ${code} } codeByParentReason { ${code} } remark fkWithdrawal parentReason
      }
      withdrawalDraftActivityLogs { data { ID remark } }
      forms { data { formParticipants { data { ID createdAt order email status ${signer} } } } }
    }
  }
}`;

/**
 * Just the ID comes back, so the new reason can't be taken from the reply.
 */
export const gqlupdateWithdrawalReason = `mutation updateWithdrawalReason($IDDraft: Int!, $reason: Int!) {
  updateWithdrawalReason(IDDraft: $IDDraft, reason: $reason) { ID }
}`;

export const gqlcreateWithdrawalForm = `mutation createWithdrawalForm($IDDraft: Int!) {
  createWithdrawalForm(IDDraft: $IDDraft) { ID }
}`;

const documentTypes = 'ID label documentTypeConfig { ID }';

/**
 * Either account may be left out, which fits newAccounts: it omits the key of a form that isn't
 * shown or of a second account that isn't begun.
 */
export const gqlcreateBankAccountForRefund = `mutation createBankAccountForRefund(
  $IDDraft: Int!, $cdaAccCreate: BankAccountCreate, $nonCdaAccCreate: BankAccountCreate
) {
  createBankAccountForRefund(
    IDDraft: $IDDraft, cdaAccCreate: $cdaAccCreate, nonCdaAccCreate: $nonCdaAccCreate
  ) {
    WithdrawalDraft { ID }
    bankAccounts { ID documentTypes { data { ${documentTypes} } } }
  }
}`;

/**
 * lackedPapers depends on source, isSiblingCda, documentTypes and the BankAccountNumber of the
 * GiroApplication in the same entry. Without source it would find no paper lacking.
 */
export const gqlbankAccountInfoByIDChild = `query bankAccountInfoByIDChild($IDChild: Int!) {
  bankAccountInfoByIDChild(IDChild: $IDChild) {
    BankAccount {
      ID childName childBirthCertificate siblingName siblingBirthCertificate
      child { firstname lastname birthCertificate } payerAccountNumber payerAccountName
      bankBicCode { bankName ID } source fkBankBicCode status remarks billReferenceNumber
      isCda isSiblingCda effectiveFrom updatedAt
      documentTypes { data { ${documentTypes} documentTags { data { document { filename uRL } } } } }
    }
    GiroApplication {
      BankAccountNumber IsCDA NameOfAccountHolders MobilePhoneNumber MobilePhoneCountryCode ApplicationDate
    }
  }
}`;

export const gqlFindAllConfigByCategory = `query findAllConfigByCategory(
  $searchCategory: String!, $filter: CodeFilter, $pagination: Pagination
) {
  findAllConfigByCategory(searchCategory: $searchCategory, filter: $filter, pagination: $pagination) {
    totalCount data { fkSchool ${code} }
  }
}`;
