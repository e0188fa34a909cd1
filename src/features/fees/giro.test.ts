/*
 * Checks the rules for GIRO accounts, their cards, the bank's redirect and the entry form by
 * calling the helpers directly with hand-made data. The English texts are installed first, since
 * the form's messages are compared word for word. A small factory makes the accounts, and each
 * test overrides just the fields its rule depends on.
 */
import { installTexts } from '../../i18n/t';
import { en } from '../../i18n/tables/en';
import { cardKey, isFiled, isTaken, newAccount, optionsOf, tapCard, type Cards } from './accounts';
import { bankAddress, readRedirect } from './bankRedirect';
import { messagesFor, noEntries } from './giroEntries';

installTexts(en);

/**
 * `more` is spread last, so it can replace the default number and kind as well as add fields.
 */
const account = (ID: number, status: string, more = {}) => ({
  ID,
  status,
  payerAccountNumber: '123',
  isCda: false,
  ...more,
});

test('a new account is known by its number, among those of its kind that were not there before', () => {
  const [old, refund, cda, added] = [
    account(1, 'rejected'),
    account(2, 'approved', { accountType: 'default' }),
    account(3, 'approved', { isCda: true }),
    account(4, 'pending', { payerAccountNumber: '1-23' }),
  ];
  // Of the four, `old` was there before and `cda` is of the other kind. `refund` is new and has
  // the number, yet is passed over too. `added` matches although its number is written '1-23'.
  const wanted = { number: '123', isCDA: false };
  expect(newAccount([old], [old, refund, cda, added], wanted)).toBe(added);
  expect(newAccount([old], [old, refund, cda], wanted)).toBeUndefined();
  // A rejected account leaves its number free, while `refund` still holds its own, even though
  // `newAccount` passes it over.
  expect([isTaken([old], '123'), isTaken([refund], '123')]).toEqual([false, true]);
  expect(isTaken([account(5, 'pending', { payerAccountNumber: '' })], '')).toBe(false);
});

test("who holds an account and who applied tell one parent's from the other's", () => {
  const ours = account(1, 'pending', {
    payerAccountName: 'MEI TAN',
    userByFkUser: { parent: { identificationNo: 'S1' } },
  });
  // The name differs from the account's in case alone and still has to match. The two checks after
  // the first change one field each, so a failure shows which comparison broke.
  const wanted = { number: '123', isCDA: false, name: 'Mei Tan', applicant: 'S1' };
  expect(newAccount([], [ours], wanted)).toBe(ours);
  expect(newAccount([], [ours], { ...wanted, name: 'Wei Tan' })).toBeUndefined();
  expect(newAccount([], [ours], { ...wanted, applicant: 'S2' })).toBeUndefined();
});

test('another file of the same name is another paper', () => {
  // The name stays 'scan.pdf' throughout and only the folder changes from 1 to 2, so a match by
  // `filename` would fail the second check.
  const document = { filename: 'scan.pdf', uRL: 'child/giro/1/scan.pdf' };
  const type = { ID: 7, label: 'Paper', documentTags: { data: [{ document }] } };
  const held = { documentTypes: { data: [type] } };
  expect(isFiled(held, 'Paper', 'child/giro/1/scan.pdf')).toBe(true);
  expect(isFiled(held, 'Paper', 'child/giro/2/scan.pdf')).toBe(false);
});

test('a card opens on a tap; another tap ends a change of account, or closes an empty card of the other group', () => {
  const approved = account(1, 'approved');
  const own = cardKey(false, approved);
  let cards: Cards = tapCard({ open: [] }, false, own);
  expect(optionsOf(approved, [approved], cards, false)).toMatchObject({ canChange: true, hasBanks: false });
  // Ending the change by hand leaves the card open, and the banks are offered in place of the
  // change.
  cards = { ...cards, changing: false };
  expect(optionsOf(approved, [approved], cards, false)).toMatchObject({ canChange: false, hasBanks: true });
  cards = tapCard(cards, true, cardKey(true));
  // Opening the empty card of the other group keeps `own` open. `toEqual` passes over undefined
  // properties, so `changing` may be absent or undefined here.
  expect(cards).toEqual({ active: true, open: [own, cardKey(true)] });
  expect(optionsOf(undefined, [], cards, true).hasBanks).toBe(true);
  // Tapping `own`, which is open already, closes it and takes the other group's empty card with
  // it.
  expect(tapCard(cards, false, own)).toEqual({ active: false, open: [] });
});

test('a rejected account is not to be sent again while another one is pending', () => {
  const [rejected, pending] = [account(1, 'rejected'), account(2, 'pending')];
  const cards = { active: false, open: ['1'] };
  expect(optionsOf(rejected, [rejected], cards, false).canResubmit).toBe(true);
  // The account and the cards are the same as above; only the pending neighbour in the list takes
  // the resubmission away.
  expect(optionsOf(rejected, [rejected, pending], cards, false)).toMatchObject({
    isRejected: true,
    canResubmit: false,
  });
});

test("the bank's address takes the school's as they are, and its redirect is read as a query", () => {
  // `$&` in a replacement string stands for the matched text, so this id would come out garbled if
  // `bankAddress` passed it as a string and not through a function.
  const client = { clientID: 'a$&b', redirectURI: 'https://school.example/done' };
  expect(bankAddress('https://b/?id=OCBC_CLIENT_ID_KEY&to=OCBC_REDIRECT_URL_KEY', client)).toBe(
    'https://b/?id=a$&b&to=https://school.example/done',
  );
  const read = (address: string) => readRedirect(address, client.redirectURI);
  expect(read('https://school.example/done?code=a%2Bb&sessionToken=x+y')).toEqual({
    code: 'a+b',
    sessionToken: 'x y',
  });
  // '100%' is no valid escape, so `decodeURIComponent` throws and the text is kept as it came. The
  // second value holds an '=', which must survive the split into name and value.
  expect(read('https://school.example/done?code=100%&sessionToken=a=b')).toEqual({
    code: '100%',
    sessionToken: 'a=b',
  });
  expect(read('https://school.example/done?error=denied')).toBeUndefined();
  // The school's address occurs inside the query only. The redirect has to begin with it, so the
  // code is not read.
  expect(read('https://bank.example/?to=https://school.example/done?code=1')).toBeUndefined();
  expect(readRedirect('https://bank.example/?code=1', '')).toBeUndefined();
});

// One Latin letter is enough for a name, so 'Mei 2' passes and '陈美' doesn't. '9123456' is one
// digit short of eight, and 'T200000300' has ten characters where nine are allowed.
test.each([
  [{ name: '陈美' }, 'name', 'Invalid Name'],
  [{ name: 'Mei 2' }, 'name', undefined],
  [{ phone: '9123456' }, 'phone', 'Please enter a valid phone no.'],
  [{ phone: '91234567' }, 'phone', undefined],
  [{ siblingBC: 'T200000300' }, 'siblingBC', 'Invalid Birth Certificate No.'],
  [{}, 'siblingBC', 'Required'],
])('%j: the %s reads %s', (entered, field, message) => {
  // This kind of form wants all six entries, so a rule can be reached for whichever field a row
  // names.
  const messages = messagesFor(
    { ...noEntries, ...entered },
    { isCDA: true, isSibling: true, isOnline: false },
  );
  expect(messages[field as keyof typeof messages]).toBe(message);
});
