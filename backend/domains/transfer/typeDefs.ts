/**
 * GraphQL definitions, kept as text, for moving a child to another centre, withdrawing it and
 * naming an account for the refund. A draft leads to its item, which holds the details, and to its
 * forms, which lead to the people who sign. The text can't be parsed into a schema alone: it uses
 * names such as `Datetime`, `Centre` and `Pagination` that it doesn't define. List entries are
 * non-null while the lists may be null, so one null entry makes its whole list null. Transfers are
 * asked for with a required `fkChild`; withdrawals take the child through an optional filter.
 */
export const typeDefs = `
  type Fee { amount: Float }
  type FormParticipant {
    ID: Int!, order: Int, email: String, status: String, createdAt: Datetime, parent: Parent, user: User
  }
  type FormParticipantList { data: [FormParticipant!] }
  type Form { ID: Int!, eDocumentStatus: String, formParticipants: FormParticipantList }
  type FormList { data: [Form!] }
  type Enquiry { level: Level }
  type TransferDraftItem {
    ID: Int!, fkDraft: Int, level: Level, program: TransferProgram, child: Child, user: User
    centreBySourceCentre: Centre, centreByDestinationCentre: Centre, refundFeeAmount: Float
    refundDepositAmount: Float, effectiveDate: Datetime, code: Code, fkEnquiry: Int, enquiry: Enquiry, remark: String
  }
  type TransferProgram { ID: Int!, label: String }
  type TransferDraft {
    ID: Int!, vacancyAvailableForTransferRequest: Boolean, status: String, bankAccountStatus: String
    additionalStatus: String, withdrawalEConsentCompleted: Boolean, destinationCentreEnrollmentCompleted: Boolean
    estimatedNewEnrolmentFee: Fee, centreByFkCentre: Centre, centreByDestinationFkCentre: Centre
    userBySourceCentreFkApprover: User, userByDestinationCentreFkApprover: User, forms: FormList
    transferDraftItem: TransferDraftItem, createdAt: Datetime, child: Child
  }
  type TransferDraftList { totalCount: Int, data: [TransferDraft!] }
  type WithdrawalDraftItem {
    ID: Int!, createdAt: Datetime, submissionDate: Datetime, child: Child, fkDraft: Int, centre: Centre
    effectiveDate: Datetime, refundDepositAmount: Float, refundFeeAmount: Float, codeByReason: Code
    codeByParentReason: Code, remark: String, fkWithdrawal: Int, parentReason: String
  }
  type WithdrawalDraftActivityLog { ID: Int!, remark: String }
  type WithdrawalDraftActivityLogList { data: [WithdrawalDraftActivityLog!] }
  type WithdrawalDraft {
    ID: Int!, child: Child, centre: Centre, userByFkApprover: User, userByFkHqApprover: User, reasonUpdated: Boolean
    status: String, additionalStatus: String, eConsentStatus: String, withdrawalDraftItem: WithdrawalDraftItem
    withdrawalDraftActivityLogs: WithdrawalDraftActivityLogList, forms: FormList
  }
  type WithdrawalDraftList { totalCount: Int, data: [WithdrawalDraft!] }
  type GiroApplicationInfo {
    BankAccountNumber: String, IsCDA: Boolean, NameOfAccountHolders: [String!], MobilePhoneNumber: String
    MobilePhoneCountryCode: String, ApplicationDate: Datetime
  }
  type BankAccountInfo { BankAccount: BankAccount, GiroApplication: GiroApplicationInfo }
  type RefundAccounts { WithdrawalDraft: WithdrawalDraft, bankAccounts: [BankAccount!] }
  input TransferDraftFilter { ID: FilterOnField }
  input WithdrawalDraftFilter { ID: FilterOnField, fkChild: FilterOnField }
  input BankAccountCreate {
    fkUser: Int!, fkChild: Int!, fkSchool: Int!, accountType: String!, billReferenceNumber: String, source: String!
    status: String!, isCda: Boolean!, isSiblingCda: Boolean, payerAccountName: String!, payerAccountNumber: String!
    fkBankBicCode: Int!, childName: String, childBirthCertificate: String, siblingName: String
    siblingBirthCertificate: String
  }
  type Child { currentFee: Fee, bankAccounts(filter: BankAccountFilter, pagination: Pagination): BankAccountList }
  type User { getRole: Role }
  type BankAccount { childName: String, childBirthCertificate: String, child: Child }
  type Query {
    getTransferDrafts(schoolID: Int!, fkChild: Int!, filter: TransferDraftFilter, pagination: Pagination):
      TransferDraftList
    findAllWithdrawalDraft(filter: WithdrawalDraftFilter, pagination: Pagination): WithdrawalDraftList
    bankAccountInfoByIDChild(IDChild: Int!): [BankAccountInfo!]
  }
  type Mutation {
    createTransferWithdrawalForm(draftId: Int!): TransferDraft
    updateWithdrawalReason(IDDraft: Int!, reason: Int!): WithdrawalDraft
    createBankAccountForRefund(
      IDDraft: Int!, cdaAccCreate: BankAccountCreate, nonCdaAccCreate: BankAccountCreate
    ): RefundAccounts
    createWithdrawalForm(IDDraft: Int!): WithdrawalDraft
  }
`;
