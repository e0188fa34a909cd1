/**
 * Holds the GraphQL text that the fee actions send, as plain strings put together when the module
 * loads. A caller passes variables under the names declared here, and its `read` picks the reply
 * apart by the field names selected here, so a rename must be made on both sides. Field lists that
 * recur are spliced in from constants, and the upload mutations are built by one function because
 * they differ only in name and ids.
 */
const bill = 'documentNo documentType documentDate label status amount url';
/**
 * Spliced into both `onGoing` and `history`, so a field added here is asked for in both.
 */
const dues = 'lastCdaDue lastNonCdaDue lastDue cdaDue nonCdaDue totalDue eStatementPdfURL paymentStatus';

/**
 * `accountStatements` gives up a partial reply that lacks `pendingInvoices` or `history`, so those
 * two must stay selected under these names. They also ask for `outStandingAmount` on each bill,
 * which `onGoing` does without.
 */
export const gqlStatementOfAccount = `query getChildStatementOfAccountV2(
  $IDChild: Int!, $year: Int!, $moveBackwardOneMonth: Boolean
) {
  getChildStatementOfAccountV2(IDChild: $IDChild, year: $year, moveBackwardOneMonth: $moveBackwardOneMonth) {
    currentStatementBalance currentStatementBalanceCDA currentStatementBalanceNonCDA
    pendingInvoices { ${bill} outStandingAmount }
    paymentMode currentMonthPaymentStatus
    onGoing { date items { ${bill} } ${dues} }
    history { date items { ${bill} outStandingAmount } ${dues} }
  }
}`;

/**
 * The day is required here, unlike in the GIRO query below. The reply is a bare value, so there is
 * no selection of fields.
 */
export const gqlIsPayNowEnabled = `query isPayNowEnabledForChildAtDate(
  $IDChild: Int!, $IDCentre: Int!, $AtDate: Datetime!
) {
  isPayNowEnabledForChildAtDate(IDChild: $IDChild, IDCentre: $IDCentre, AtDate: $AtDate)
}`;

/**
 * The variables are `childId` and `centreId`, not `IDChild` and `IDCentre` as above. GraphQL
 * matches variables by name, so the spelling can't be swapped. `at` may be left out.
 */
export const gqlGiroDeductionStatus = `query getChildGiroDeductionStatus(
  $childId: Int!, $centreId: Int!, $at: Datetime
) {
  getChildGiroDeductionStatus(childId: $childId, centreId: $centreId, at: $at)
}`;

/**
 * `Amount` is a Float, so a sum with cents such as 12.5 can be sent; an Int would refuse it.
 */
export const gqlPayNowQr = `mutation generateOcbcPayNowQrByInvoiceNo($InvoiceNo: [String!], $Amount: Float!) {
  generateOcbcPayNowQrByInvoiceNo(InvoiceNo: $InvoiceNo, Amount: $Amount)
}`;

export const gqlBanks = `query findBankBicCode($pagination: Pagination) {
  findAllBankBicCode(pagination: $pagination) {
    data { ID bankCode bankName bicCode isCdaSupported displayOrder }
  }
}`;

/**
 * A document type carries two ids that must not be mixed up: `fileSiblingCertificate` sends the
 * type's own `ID` when it records the file, and the `ID` inside `documentTypeConfig` when it asks
 * for the upload address. The documents under `documentTags` are what tells whether a file has
 * been recorded, by its `uRL`.
 */
export const gqlBankAccounts = `query bankAccountsByFkChild(
  $IDChild: Int!, $filter: BankAccountFilter, $pagination: Pagination
) {
  bankAccountsByFkChild(IDChild: $IDChild, filter: $filter, pagination: $pagination) {
    data {
      ID payerAccountNumber payerAccountName siblingName siblingBirthCertificate accountType
      bankBicCode { bankName bankCode bicCode }
      userByFkUser { mobilePhone parent { identificationNo } }
      source status billReferenceNumber isCda effectiveFrom active remarks updatedAt isSiblingCda
      documentTypes {
        data {
          ID label documentTypeConfig { ID }
          documentTags { data { document { filename uRL preSignedUrl } } }
        }
      }
    }
  }
}`;

export const gqlBankClient = `query getOCBCClientConfig($IDSchool: Int!) {
  getOCBCClientConfig(IDSchool: $IDSchool) { clientID redirectURI }
}`;

/**
 * The code is required, while the session token may be left out.
 */
export const gqlPaymentAccess = `query getPaymentAccess(
  $authCode: String!, $paymentType: String!, $sessionToken: String
) {
  getPaymentAccess(authCode: $authCode, paymentType: $paymentType, sessionToken: $sessionToken)
}`;

export const gqlAccountListing = `query getAccountListing($isCDA: Boolean!, $paymentType: String!) {
  getAccountListing(isCDA: $isCDA, paymentType: $paymentType) {
    AccountName AccountNumber AccountBankCode AccountBranchCode AccountType
  }
}`;

export const gqlAddGiro = `mutation addGiro($giroAccount: NewGiroDto!, $paymentType: String!) {
  addGiro(giroAccount: $giroAccount, paymentType: $paymentType)
}`;

/**
 * The reply gives the document types by id without their `label`, so a type can't be found by its
 * label from this answer.
 */
export const gqlSaveGiroApplication = `mutation saveGiroApplication(
  $IDChild: Int!, $IDSchool: Int!, $giroApplication: GiroApplication!, $isSiblingCda: Boolean
) {
  saveGiroApplication(
    IDChild: $IDChild, IDSchool: $IDSchool, giroApplication: $giroApplication, isSiblingCda: $isSiblingCda
  ) {
    ID documentTypes { data { ID documentTypeConfig { ID } } }
  }
}`;

/**
 * The variable is `bankAccountId` but the argument it fills is `IDBankAccount`; callers use the
 * former.
 */
export const gqlExportGiroPdf = `mutation ExportGiroApplicationPdf($centreId: Int!, $bankAccountId: Int!) {
  exportGiroApplicationPdf(centreId: $centreId, IDBankAccount: $bankAccountId)
}`;

export const gqlEmailGiroPdf = `mutation EmailGiroApplicationPdf(
  $centreId: Int!, $bankAccountId: Int!, $childId: Int
) {
  emailGiroApplicationPdf(centreId: $centreId, IDBankAccount: $bankAccountId, childId: $childId)
}`;

/**
 * Both ids are nullable, so the same text serves a call that gives just one of them.
 */
export const gqlSelectSibling = `mutation giroSiblingSelectionAction(
  $IsSiblingCda: Boolean!, $IDRegChild: Int, $IDChild: Int
) {
  giroSiblingSelectionAction(IsSiblingCda: $IsSiblingCda, IDRegChild: $IDRegChild, IDChild: $IDChild)
}`;

export const gqlSaveSibling = `mutation saveGiroSiblingDetails(
  $IDRegChild: Int, $IDChild: Int, $sibling: Sibling!
) {
  saveGiroSiblingDetails(IDRegChild: $IDRegChild, IDChild: $IDChild, sibling: $sibling)
}`;

/** Asks for a place to send a document to: one of an account that exists, or of a child. */
function uploadTarget(name: string, ofAccount: boolean) {
  // These lists mirror `OfAccount` and `OfChild` in the upload actions. `IDBankAccount` is the one
  // id that must be given, and only for an account that exists.
  const ids = ofAccount
    ? {
        IDBankAccount: 'Int!',
        IDDocumentTypeConfig: 'Int',
        IDEnquiry: 'Int',
        IDRegChild: 'Int',
        IDChild: 'Int',
      }
    : { IDRegChild: 'Int', IDChild: 'Int' };
  // `file` is required in both kinds. It describes the file by name, type, folder and size; the
  // bytes go to the returned `Url` afterwards.
  const variables = Object.entries({ ...ids, file: 'Upload!' });
  // The same entries yield both lists, so they can't drift apart: `IDChild` becomes `$IDChild:
  // Int` here and `IDChild: $IDChild` below.
  const declared = variables.map(([variable, type]) => `$${variable}: ${type}`).join(', ');
  const given = variables.map(([variable]) => `${variable}: $${variable}`).join(', ');
  // `name` serves as the operation and as the field, so the reply has a single key and
  // `getUploadTarget` can take its first value without knowing the name. `Url` and `Key` must both
  // stay in the fragment: a target without either counts as no answer.
  return `mutation ${name}(${declared}) { ${name}(${given}) { ...uploadInfo } }
fragment uploadInfo on UploadInfo { Url Key Filename }`;
}

export const gqlSiblingCertificateUpload = uploadTarget('getSiblingBirthCertificateUploadURL', true);
export const gqlStatementUpload = uploadTarget('getCdaAccountStatementUploadURL', true);
/**
 * With `false` no account id is declared, which suits the callers typed `ChildUploadURL`: they
 * have none to give.
 */
export const gqlSiblingCertificateUploadV2 = uploadTarget('getSiblingBirthCertificateUploadURLV2', false);
export const gqlStatementUploadV2 = uploadTarget('getCdaAccountStatementUploadURLV2', false);
export const gqlSiblingCertificateTempUpload = uploadTarget('getSiblingBirthCertificateTempUploadURL', false);

/**
 * Takes a list, so several stored files can be recorded in one call. Each entry carries the `Key`
 * that came with its upload address, so the file has to be sent before this runs.
 */
export const gqlSaveDocument = `mutation saveDocument(
  $uploadedDocuments: [DocumentUpload!]!, $IDChild: Int!, $IDEnquiry: Int, $skipApproval: Boolean
) {
  saveDocument(
    uploadedDocuments: $uploadedDocuments, IDChild: $IDChild, IDEnquiry: $IDEnquiry, skipApproval: $skipApproval
  ) { ID }
}`;
