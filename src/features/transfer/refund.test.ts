/*
 * Pins down the refund rules: which account stands for its kind, what a parent is asked for, when
 * the way on is free and what is sent to the backend. The functions under test are pure, so plain
 * objects suffice. The entries are built up by sending changes through changeCda one after the
 * other, as edits in a form would be, which makes their order part of a case.
 */
import {
  accountInUse,
  canGoOn,
  changeCda,
  formsFor,
  newAccounts,
  noEntries,
  type CdaEntries,
  type Entries,
} from './refund';
import type { WithdrawalDraft } from './types';

const account = (ID: number, isCda: boolean, status: string) => ({ BankAccount: { ID, isCda, status } });
/**
 * Without an amount, depositOf turns undefined into NaN and then into 0, so the draft counts as
 * one without a refund.
 */
const withDeposit = (refundDepositAmount?: number) =>
  ({ ID: 1, withdrawalDraftItem: { refundDepositAmount } }) as WithdrawalDraft;

test('of several accounts a pending one stands for its kind, then the last approved one', () => {
  const accounts = [
    account(1, false, 'pending'),
    account(2, false, 'approved'),
    account(3, true, 'approved'),
    account(4, true, 'approved'),
    account(5, true, 'rejected'),
  ];
  // Account 2 comes later in the list, but pending is looked for before approved.
  expect(accountInUse(accounts, false)?.ID).toBe(1);
  // No account of this kind is pending, so the last approved one wins: 4 over 3. The rejected 5 is
  // passed over, though it stands last.
  expect(accountInUse(accounts, true)?.ID).toBe(4);
});

test('a refund asks for the accounts that the child lacks', () => {
  const cda = [account(1, true, 'approved'), account(2, false, 'rejected')];
  // The rejected account 2 doesn't count, so a new one is asked for. Account 1 has no source, so
  // lackedPapers stops before it looks at papers.
  expect(formsFor(withDeposit(1200), cda)).toEqual({ nonCda: true, cda: false, papers: [] });
  expect(formsFor(withDeposit(0), [])).toEqual({ nonCda: false, cda: false, papers: [] });
  expect(formsFor(withDeposit(), [])).toEqual({ nonCda: false, cda: false, papers: [] });
});

test('an account for refunds without its papers is asked for them, one for GIRO is not', () => {
  const type = (label: string, filename?: string) => ({
    ...{ ID: 7, label },
    documentTags: { data: filename ? [{ document: { filename } }] : [] },
  });
  // The certificate's type has a file and the statement's has none, so just the statement is
  // lacking, for a sibling's account as well.
  const types = [type("Sibling's Birth Certificate", 'bc.pdf'), type('CDA Account Statements')];
  const offline = { source: 'offline', documentTypes: { data: types } };
  const [{ BankAccount }] = [account(1, true, 'approved')];
  // The info lands beside BankAccount in the same entry, which is where lackedPapers looks for the
  // GIRO application.
  const papers = (more: object, info = {}) =>
    formsFor(withDeposit(9), [{ BankAccount: { ...BankAccount, ...offline, ...more }, ...info }]).papers;
  expect(papers({})).toEqual(['statement']);
  expect(papers({ isSiblingCda: true })).toEqual(['statement']);
  // Also where the backend has no place for them yet.
  expect(papers({ isSiblingCda: true, documentTypes: null })).toEqual(['statement', 'certificate']);
  expect(papers({}, { GiroApplication: { BankAccountNumber: '1' } })).toEqual([]);
});

const bank = { ID: 2, bankName: 'DBS' };
const file = (fileSize = 10) => ({ fileName: 'a.pdf', fileSize, fileUri: 'a', MIMEType: 'application/pdf' });
const filled: Entries = { ...noEntries, nonCda: { bank, name: 'Mei', number: '12' } };
/**
 * Folds the changes from left to right, starting with a complete first account and an untouched
 * second one. Merging them into one object would lose what changeCda resets between two changes.
 */
const withCda = (...changes: Partial<CdaEntries>[]) => changes.reduce(changeCda, filled);
const ofChild = { bank, name: 'Mei', number: '77', statement: file() };
const ofSibling = { isSibling: true, siblingName: 'Cai', siblingBC: 'T1' };
const both = { nonCda: true, cda: true, papers: [] };
/**
 * The largest size that passes is 5,242,880, as the case with LARGE - 1 shows.
 */
const LARGE = 5_242_881;

// A name without a Latin letter blocks just until the next change: changing the number calls
// isInvalidName with undefined, which clears the doubt. Switching isSibling to false drops the
// certificate, so its size no longer counts. An account emptied again is not begun, and so may be
// left out.
test.each([
  ['the first account alone', filled, true],
  ['a name of blanks', { ...filled, nonCda: { ...filled.nonCda, name: '  ' } }, false],
  ['a second account that is begun', withCda({ number: '7' }), false],
  ['one that is begun and emptied again', withCda({ name: 'M' }, { name: '' }), true],
  ['one that is whole', withCda(ofChild), true],
  ['a trustee without a Latin letter, just typed', withCda(ofChild, { name: '陈美' }), false],
  ['the same, gone on from', withCda(ofChild, { name: '陈美' }, { number: '78' }), true],
  ["a sibling's without certificate", withCda(ofChild, ofSibling), false],
  ["a sibling's with certificate", withCda(ofChild, ofSibling, { certificate: file() }), true],
  ['a file that is too large', withCda(ofChild, { statement: file(LARGE) }), false],
  ['one that was taken away', withCda({ statement: file(LARGE) }, { statement: undefined }), true],
  [
    'one of just the size',
    withCda(ofChild, { statement: file(LARGE) }, { statement: file(LARGE - 1) }),
    true,
  ],
  [
    "a sibling's large one, once it is the child's account",
    withCda(ofChild, ofSibling, { certificate: file(LARGE) }, { isSibling: false }),
    true,
  ],
])('the way on with %s', (_, entries, isFree) => {
  // The reason and the declaration are given and no papers are asked for, so the entries alone
  // decide.
  expect(canGoOn(both, { entries, hasReason: true, isDeclared: true })).toBe(isFree);
});

test('the way on wants a reason always, and the declaration with an account', () => {
  const none = { nonCda: false, cda: false, papers: [] };
  // No account form is shown, so the missing declaration doesn't matter; the next line shows that
  // the reason still does.
  expect(canGoOn(none, { entries: noEntries, hasReason: true, isDeclared: false })).toBe(true);
  expect(canGoOn(none, { entries: noEntries, hasReason: false, isDeclared: true })).toBe(false);
  expect(canGoOn(both, { entries: filled, hasReason: true, isDeclared: false })).toBe(false);
});

test("the child's account is sent without a certificate number too, a sibling's with the sibling's", () => {
  const owner = { fkUser: 7, fkSchool: 1, child: { ID: 1, firstname: 'Ann', lastname: 'Tan' } };
  const made = newAccounts({ nonCda: false, cda: true }, withCda(ofChild), owner);
  // The first account is filled in, but its form isn't shown, so its key must be absent. The owner
  // has no birthCertificate, which becomes an empty text.
  expect(made).toEqual({
    cdaAccCreate: expect.objectContaining({
      childName: 'Ann Tan',
      childBirthCertificate: '',
      isSiblingCda: false,
    }),
  });
  const sibling = newAccounts(both, withCda(ofChild, ofSibling, { certificate: file() }), owner);
  expect(sibling.cdaAccCreate).toMatchObject({ siblingName: 'Cai', siblingBirthCertificate: 'T1' });
  expect(sibling.cdaAccCreate).not.toHaveProperty('childName');
  // The second form is shown but not begun, so its key is left out rather than sent with empty
  // fields.
  expect(Object.keys(newAccounts(both, filled, owner))).toEqual(['nonCdaAccCreate']);
});
