/*
 * Lets a family see its children's bank accounts and hand in documents for them. This takes two
 * steps: an upload mutation checks ownership and answers where to send the file, then saveDocument
 * ties the stored file's key to an account. One number links account and document type, the
 * account id times 100 plus config; the documentTypes resolver gives it out and saveDocument takes
 * it apart again. Resolvers that are given a child or an account check ownership first, whereas
 * addAccount leaves that to its callers.
 */
import { refusal } from '../../core/auth';
import { presignedURL, uploadInfo } from '../../core/presign';
import { listOf, nextId, paged, passes } from '../../core/query';
import { present, timeText } from '../../core/time';
import type { Caller, Data, Resolver } from '../../core/types';
import { ownChildren } from '../children/relations';
import { accountsOf, documentTypes, type AccountRecord } from './records';

export const accountTypes = `
  type BankBicCode {
    ID: Int!, bankCode: String, bankName: String, bicCode: String, isCdaSupported: Boolean, displayOrder: Int
  }
  type BankBicCodeList { data: [BankBicCode!] }
  type AccountDocument { filename: String, uRL: String, preSignedUrl: String }
  type AccountDocumentTag { document: AccountDocument }
  type AccountDocumentTagList { data: [AccountDocumentTag!] }
  type DocumentTypeConfig { ID: Int! }
  type AccountDocumentType {
    ID: Int!, label: String, documentTypeConfig: DocumentTypeConfig, documentTags: AccountDocumentTagList
  }
  type AccountDocumentTypeList { data: [AccountDocumentType!] }
  type BankAccount {
    ID: Int!, payerAccountNumber: String, payerAccountName: String, siblingName: String
    siblingBirthCertificate: String, accountType: String, fkBankBicCode: Int, bankBicCode: BankBicCode
    userByFkUser: User, source: String, status: String, billReferenceNumber: String, isCda: Boolean
    effectiveFrom: Datetime, active: Boolean, remarks: String, updatedAt: Datetime, isSiblingCda: Boolean
    documentTypes: AccountDocumentTypeList
  }
  type BankAccountList { totalCount: Int, data: [BankAccount!] }
  input BankAccountFilter { status: FilterOnField, isCda: FilterOnField }
  input DocumentUpload { DocumentTypeID: Int, DocumentTypeConfigID: Int, Key: String!, Filename: String! }
  type SavedDocument { ID: Int! }
  type Query {
    findAllBankBicCode(pagination: Pagination): BankBicCodeList
    bankAccountsByFkChild(IDChild: Int!, filter: BankAccountFilter, pagination: Pagination): BankAccountList
  }
  type Mutation {
    getSiblingBirthCertificateUploadURL(IDBankAccount: Int!, IDDocumentTypeConfig: Int, IDRegChild: Int,
      IDChild: Int, IDEnquiry: Int, file: Upload!): UploadInfo
    getCdaAccountStatementUploadURL(IDBankAccount: Int!, IDDocumentTypeConfig: Int, IDRegChild: Int,
      IDChild: Int, IDEnquiry: Int, file: Upload!): UploadInfo
    getSiblingBirthCertificateUploadURLV2(IDRegChild: Int, IDChild: Int, file: Upload!): UploadInfo
    getCdaAccountStatementUploadURLV2(IDRegChild: Int, IDChild: Int, file: Upload!): UploadInfo
    getSiblingBirthCertificateTempUploadURL(IDRegChild: Int, IDChild: Int, file: Upload!): UploadInfo
    saveDocument(uploadedDocuments: [DocumentUpload!]!, IDChild: Int!, IDEnquiry: Int, skipApproval: Boolean):
      [SavedDocument!]
  }
`;

/** Refuses whoever asks about another family's child. */
export function ownChild(caller: Caller, id: number | null | undefined) {
  // A missing id, or 0, is passed on as an empty list, so ownChildren decides what that means.
  const [child] = ownChildren(caller, id ? [id] : []);
  if (!child) throw refusal('No such child');
  return child;
}

/**
 * Refuses a missing account and another family's account with the same words, so the answer does
 * not tell which ids exist.
 */
export function ownAccount(caller: Caller, id: number): AccountRecord {
  const account = caller.data.bankAccounts[id];
  if (!account || !ownChildren(caller, [account.fkChild]).length) throw refusal('No such account');
  return account;
}

/**
 * Creates an account, pending and offline unless given says otherwise, and stores it. Child, user
 * and bank have no default, so the type demands them.
 */
export function addAccount(
  data: Data,
  given: Pick<AccountRecord, 'fkChild' | 'fkUser' | 'fkBankBicCode'> & Partial<AccountRecord>,
): AccountRecord {
  const now = timeText(present());
  // given is spread last and replaces defaults, even the id. A key present with the value
  // undefined would wipe its default too.
  const account: AccountRecord = {
    ID: nextId(data.bankAccounts),
    payerAccountNumber: '',
    payerAccountName: '',
    siblingName: '',
    siblingBirthCertificate: '',
    accountType: 'giro',
    source: 'offline',
    status: 'pending',
    billReferenceNumber: '',
    isCda: false,
    isSiblingCda: false,
    effectiveFrom: null,
    active: true,
    remarks: '',
    createdAt: now,
    updatedAt: now,
    documents: [],
    ...given,
  };
  data.bankAccounts[account.ID] = account;
  return account;
}

/**
 * Makes the resolver of an upload mutation. With ofAccount the account is checked, otherwise the
 * child; either check throws before an upload link is made.
 */
const uploadTarget =
  (ofAccount = false): Resolver =>
  (_, { IDBankAccount, IDChild, file }, caller) => {
    if (ofAccount) ownAccount(caller, IDBankAccount);
    else ownChild(caller, IDChild);
    return uploadInfo(caller.origin, 'child/giro', file.fileName);
  };

function saveDocument(_: unknown, { uploadedDocuments, IDChild }: any, caller: Caller) {
  ownChild(caller, IDChild);
  return uploadedDocuments.map((document: AccountRecord['documents'][number]) => {
    // The file has to be stored before this call. hasOwn ignores inherited names such as toString,
    // which a plain lookup would find.
    if (!Object.hasOwn(caller.data.files, document.Key)) throw refusal('No file is stored under this key');
    // Undoes ID * 100 + config: type 702 belongs to account 7 with config 2. Only this child's
    // accounts are searched, so a type id from another child's account is refused. Without
    // DocumentTypeID the result is NaN, which matches no account.
    const account = accountsOf(caller.data, IDChild).find(
      ({ ID }) => ID === Math.floor(document.DocumentTypeID / 100),
    );
    if (!account) throw refusal('No such document type');
    account.documents.push({ ...document });
    // Worked out after the push: the third document of account 7 gets 7003. The number is returned
    // but not stored.
    return { ID: account.ID * 1000 + account.documents.length };
  });
}

export const accountResolvers = {
  Query: {
    // Object.values makes a new array, so sorting leaves the store alone. Banks with the same
    // displayOrder follow by name.
    findAllBankBicCode: (_: unknown, _args: unknown, { data }: Caller) =>
      listOf(
        Object.values(data.banks).sort(
          (a, b) => a.displayOrder - b.displayOrder || a.bankName.localeCompare(b.bankName),
        ),
      ),
    bankAccountsByFkChild: (_: unknown, { IDChild, filter, pagination }: any, caller: Caller) => {
      ownChild(caller, IDChild);
      const all = accountsOf(caller.data, IDChild).filter(
        ({ status, isCda }) => passes(status, filter?.status) && passes(isCda, filter?.isCda),
      );
      return paged(all, pagination ?? {});
    },
  },
  Mutation: {
    getSiblingBirthCertificateUploadURL: uploadTarget(true),
    getCdaAccountStatementUploadURL: uploadTarget(true),
    getSiblingBirthCertificateUploadURLV2: uploadTarget(),
    getCdaAccountStatementUploadURLV2: uploadTarget(),
    getSiblingBirthCertificateTempUploadURL: uploadTarget(),
    saveDocument,
  },
  BankAccount: {
    // The account holds just the bank's id; the record is looked up when a query asks for it, and
    // an id without one is answered as null.
    bankBicCode: ({ fkBankBicCode }: AccountRecord, _: unknown, { data }: Caller) =>
      data.banks[fkBankBicCode],
    userByFkUser: ({ fkUser }: AccountRecord, _: unknown, { data }: Caller) => data.people[fkUser],
    // Lists every document type for each account, even without a document, so that a client learns
    // the id to send to saveDocument. config must stay below 100, or the ids of two accounts would
    // overlap.
    documentTypes: ({ ID, documents }: AccountRecord, _: unknown, { origin }: Caller) =>
      listOf(
        documentTypes.map(({ config, label }) => ({
          ID: ID * 100 + config,
          label,
          documentTypeConfig: { ID: config },
          documentTags: listOf(
            documents
              .filter(({ DocumentTypeID }) => DocumentTypeID === ID * 100 + config)
              .map(({ Key, Filename }) => ({
                document: { filename: Filename, uRL: Key, preSignedUrl: presignedURL(origin, Key) },
              })),
          ),
        })),
      ),
  },
};
