/*
 * Serves the GraphQL operations by which a parent registers a bank account to pay a child's fees
 * by GIRO. There are two ways in. Online, getPaymentAccess trades a code for a grant kept in
 * data.bankAccess, and the account listing and addGiro then look for that grant; the written
 * application goes to saveGiroApplication, which needs none. Both ways end in addAccount. Sibling
 * details have to be saved before addGiro runs, because it copies them out of data.giroSiblings
 * into the new account.
 */
import { refusal } from '../../core/auth';
import { presignedURL } from '../../core/presign';

import type { Caller } from '../../core/types';
import { addAccount, ownAccount, ownChild } from './accounts';

export const giroTypes = `
  type OCBCClientConfig { clientID: String, redirectURI: String }
  type BankAccountListing {
    AccountName: String, AccountNumber: String, AccountBankCode: String, AccountBranchCode: String
    AccountType: String
  }
  input NewGiroDto {
    PayerAccountName: String!, PayerAccountNumber: String!, PayerBranchCode: String, PayerBankCode: String!
    isCDA: Boolean!, IsSiblingCda: Boolean, FkParent: Int!, FkSchool: Int!, FkChild: Int!
  }
  input GiroApplication {
    BankID: Int!, BankAccountNumber: String!, IsCDA: Boolean!, NameOfAccountHolders: [String!]!
    MobilePhoneNumber: String!, MobilePhoneCountryCode: String!, ChildName: String
    ChildBirthCertificate: String, ApplicationDate: Datetime!
  }
  input Sibling { FullName: String!, BirthCertificateNo: String!, BirthCertificateUrl: String! }
  type Query {
    getOCBCClientConfig(IDSchool: Int!): OCBCClientConfig
    getPaymentAccess(authCode: String!, paymentType: String!, sessionToken: String): Boolean
    getAccountListing(isCDA: Boolean!, paymentType: String!): [BankAccountListing!]
  }
  type Mutation {
    addGiro(giroAccount: NewGiroDto!, paymentType: String!): Boolean
    saveGiroApplication(IDChild: Int!, IDSchool: Int!, giroApplication: GiroApplication!, isSiblingCda: Boolean):
      BankAccount
    exportGiroApplicationPdf(centreId: Int!, IDBankAccount: Int!): String
    emailGiroApplicationPdf(centreId: Int!, IDBankAccount: Int!, childId: Int): Boolean
    giroSiblingSelectionAction(IsSiblingCda: Boolean!, IDRegChild: Int, IDChild: Int): Boolean
    saveGiroSiblingDetails(IDRegChild: Int, IDChild: Int, sibling: Sibling!): Boolean
  }
`;

/** What the bank names once the parent has let it. */
const listing = ({ firstname, lastname }: Caller['me'], isCDA: boolean) =>
  (isCDA ? ['6990012345678'] : ['501234567001', '687654321001']).map(AccountNumber => ({
    AccountName: `${firstname} ${lastname}`,
    AccountNumber,
    AccountBankCode: '7339',
    AccountBranchCode: AccountNumber.slice(0, 3),
    AccountType: isCDA ? 'CDA' : 'SAVINGS',
  }));

/**
 * A code works once: it is deleted on success, so a second call with it gives false, though the
 * grant stays. The grant belongs to the user and not to a child, so it covers later accounts for
 * other children too.
 */
function getPaymentAccess(_: unknown, { authCode, sessionToken }: any, { data, me }: Caller) {
  const { codes, granted } = data.bankAccess;
  // sessionToken is optional in the schema, so for an unknown code both sides of the comparison
  // could be undefined and pass as equal. The hasOwn test rules that out, and inherited names such
  // as "toString" with it.
  if (!Object.hasOwn(codes, authCode) || codes[authCode] !== sessionToken) return false;
  delete codes[authCode];
  granted[me.ID] = true;
  return true;
}

function addGiro(_: unknown, { giroAccount }: any, caller: Caller) {
  const { data, me } = caller;
  const child = ownChild(caller, giroAccount.FkChild);
  // The request names the bank by its code while data.banks is keyed by ID, hence the search by
  // value. With the seeded banks, '7339' finds the record with ID 1, and that ID is what the
  // account stores.
  const bank = Object.values(data.banks).find(({ bankCode }) => bankCode === giroAccount.PayerBankCode);
  if (!data.bankAccess.granted[me.ID] || !bank) throw refusal('The bank has not allowed this');
  // Sibling details count only when IsSiblingCda is set. The empty object stands in when nothing
  // was saved for this child, since undefined can't be destructured; both fields then become empty
  // text.
  const { FullName = '', BirthCertificateNo = '' } =
    (giroAccount.IsSiblingCda && data.giroSiblings[child.ID]) || {};
  addAccount(data, {
    fkChild: child.ID,
    fkUser: me.ID,
    fkBankBicCode: bank.ID,
    payerAccountNumber: giroAccount.PayerAccountNumber,
    payerAccountName: giroAccount.PayerAccountName,
    isCda: giroAccount.isCDA,
    isSiblingCda: Boolean(giroAccount.IsSiblingCda),
    siblingName: FullName,
    siblingBirthCertificate: BirthCertificateNo,
    source: 'ocbc_online',
  });
  return true;
}

function saveGiroApplication(_: unknown, { IDChild, giroApplication, isSiblingCda }: any, caller: Caller) {
  const { data, me } = caller;
  ownChild(caller, IDChild);
  // This form sends the bank's ID, not its code, so a plain lookup is enough here.
  if (!data.banks[giroApplication.BankID]) throw refusal('No such bank');
  // Several holders become one text, so ['A', 'B'] is stored as 'A, B'. ChildName and
  // ChildBirthCertificate are dropped unless isSiblingCda is set, even if the form filled them in.
  return addAccount(data, {
    fkChild: IDChild,
    fkUser: me.ID,
    fkBankBicCode: giroApplication.BankID,
    payerAccountNumber: giroApplication.BankAccountNumber,
    payerAccountName: giroApplication.NameOfAccountHolders.join(', '),
    isCda: giroApplication.IsCDA,
    isSiblingCda: Boolean(isSiblingCda),
    siblingName: isSiblingCda ? giroApplication.ChildName : '',
    siblingBirthCertificate: isSiblingCda ? giroApplication.ChildBirthCertificate : '',
  });
}

export const giroResolvers = {
  Query: {
    getOCBCClientConfig: (_: unknown, _args: unknown, { origin }: Caller) => ({
      clientID: 'local-school',
      redirectURI: `${origin}/bank/done`,
    }),
    getPaymentAccess,
    // Without a grant the list is empty rather than refused. With one, isCDA picks between a
    // single CDA account and two savings accounts, whose branch code is the first three digits of
    // the number: '501234567001' gives '501'.
    getAccountListing: (_: unknown, { isCDA }: any, { data, me }: Caller) =>
      data.bankAccess.granted[me.ID] ? listing(me, isCDA) : [],
  },
  Mutation: {
    addGiro,
    saveGiroApplication,
    exportGiroApplicationPdf: (_: unknown, { IDBankAccount }: any, caller: Caller) =>
      presignedURL(caller.origin, `giro/GIRO application ${ownAccount(caller, IDBankAccount).ID}.pdf`),
    emailGiroApplicationPdf: (_: unknown, { IDBankAccount }: any, caller: Caller) =>
      Boolean(ownAccount(caller, IDBankAccount)),
    giroSiblingSelectionAction: (_: unknown, { IDChild }: any, caller: Caller) =>
      Boolean(ownChild(caller, IDChild)),
    saveGiroSiblingDetails: (_: unknown, { IDChild, sibling }: any, caller: Caller) => {
      if (!Object.hasOwn(caller.data.files, sibling.BirthCertificateUrl))
        throw refusal('No file is stored under this key');
      // Kept by child, so saving again replaces the earlier details.
      caller.data.giroSiblings[ownChild(caller, IDChild).ID] = { ...sibling };
      return true;
    },
  },
};
