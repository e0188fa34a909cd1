/*
 * These tests take a parent through asking for a child's transfer or withdrawal, and check both
 * what the screen says and what reached the backend. The helpers at the top walk the common way:
 * open the page, fill in Ann's withdrawal, perhaps add the second account, then send. A withdrawal
 * is written in three steps, namely reason, account and form, and much here is about one of them
 * failing, losing its reply or being overtaken by somebody else. For that, tests change the data
 * or set faults while the form is already open, so the app's own knowledge is out of date when it
 * sends.
 */
import type { Page } from '@playwright/test';
import { expect, openFromMenu, openLink, test } from './app';

/**
 * A string matches any part of the name, in either case, while a pattern can pin it down.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

/**
 * The tab has to match exactly, so that a longer name containing the word isn't taken for it.
 */
async function open(page: Page, tab = 'Transfer') {
  await openFromMenu(page, 'Transfer & Withdrawal');
  await page.getByRole('tab', { name: tab, exact: true }).click();
}

/**
 * Options are looked up on the whole page and not inside the combobox, so one list at a time
 * should be open.
 */
async function choose(page: Page, combobox: string | RegExp, option: string) {
  await page.getByRole('combobox', { name: combobox }).first().click();
  await page.getByRole('option', { name: option }).click();
}

/**
 * The pattern is tied to the start, so further text may follow the child's name on the button.
 */
async function chooseChild(page: Page, child: string) {
  await button(page, /Switch child/i).click();
  await button(page, new RegExp(`^${child}`)).click();
}

/** Ann's withdrawal with its reason, and the account that the deposit goes to. */
async function fillIn(page: Page) {
  // Stops short of sending and leaves the second account empty, so a test can add that with
  // fillInCda or go straight to send.
  await open(page, 'Withdrawal');
  await button(page, 'Start Withdrawal Process').click();
  await expect(page.getByText('Required Withdrawal Details')).toBeVisible();
  // The deposit is what makes an account necessary, so its amount is awaited before the fields are
  // filled.
  await expect(page.getByText('$1200.00')).toBeVisible();
  await choose(page, 'Reason for Withdrawal', 'School fees');
  const account = page.getByRole('group', { name: 'Non-CDA Account Details' });
  await account.getByRole('combobox').click();
  await page.getByRole('option', { name: 'Maybank' }).click();
  await account.getByLabel('Name of Applicant').fill('Mei Tan');
  // Typed with a hyphen and a space on purpose: the backend is later expected to get 12345678.
  await account.getByLabel('Bank Account No.').fill('12-34 5678');
  await page.getByRole('checkbox', { name: 'I have read and verified all my details' }).click();
}

/**
 * Exact, because "Non-CDA Account Details" contains this name and would match as well.
 */
const cdaOf = (page: Page) => page.getByRole('group', { name: 'CDA Account Details', exact: true });

/**
 * Ten bytes in memory will do, as the tests look at the file's name and not at its content.
 */
const statement = { name: 'statement.pdf', mimeType: 'application/pdf', buffer: Buffer.alloc(10) };

async function fillInCda(page: Page) {
  const cda = cdaOf(page);
  await cda.getByRole('combobox').click();
  await page.getByRole('option', { name: 'DBS' }).click();
  await cda.getByLabel('Child Development Account (CDA) No.').fill('777');
  // Bank and number without the trustee's name are not enough. The account may be left out, but
  // once begun it has to be completed.
  await expect(button(page, 'Next')).toBeDisabled();
  await cda.getByLabel("Trustee's Name (as in CDA)").fill('Mei Tan');
  // The wait starts before the click that opens the chooser, as the event could otherwise be over
  // before anyone listens. It is awaited after the click, since it can't come earlier.
  const chooser = page.waitForEvent('filechooser');
  await cda.getByRole('button', { name: /^Upload File/ }).click();
  await (await chooser).setFiles(statement);
}

/**
 * Ends with the confirmation and expects no outcome, because several callers send in order to be
 * turned back.
 */
async function send(page: Page) {
  await button(page, 'Next').click();
  await expect(page.getByText('Send Withdrawal Form to Email')).toBeVisible();
  await button(page, 'Proceed').click();
}

/**
 * The order is part of the rule: the withdrawal test compares the log with this list as it stands.
 */
const CHANGES = ['updateWithdrawalReason', 'createBankAccountForRefund', 'createWithdrawalForm'];
/**
 * Leaves out the queries that merely read and keeps the order in which the rest came in.
 */
const changes = async (requests: Promise<any[]>) =>
  (await requests).filter(({ operation }) => CHANGES.includes(operation));

// Both runs expect the same end. With the reply lost, the app can't tell from it whether the form
// went out, and has to find out without sending a second one.
for (const loseReply of [false, true]) {
  test(`a transfer's form is sent once${loseReply ? ', though the reply is lost' : ''}`, async ({
    page,
    signIn,
    backend,
  }) => {
    await signIn();
    await open(page);
    await expect(page.getByText('$1250.5').first()).toBeVisible();
    // Set after the page has loaded and before the confirmation, which is the step that should
    // lose its reply.
    if (loseReply) await backend.control('faults', { match: 'createTransferWithdrawalForm', loseReply });
    await button(page, 'Start Transfer Process').click();
    await expect(page.getByText('Send Transfer Form to Email')).toBeVisible();
    await button(page, 'Proceed').click();
    await expect(page.getByText('Transfer Request')).toBeVisible();
    await expect(page.getByText('Transfer Form has been sent to your registered email')).toBeVisible();
    await expect(page.getByText('Step 1 of 2')).toBeVisible();
    await expect(page.getByText('Sign Transfer Form')).toBeVisible();
    await expect(page.getByText('In Progress')).toBeVisible();
    // A blind retry would show the same screen, so the number of requests is what tells the
    // difference.
    expect(await backend.requests('createTransferWithdrawalForm')).toHaveLength(1);
  });
}

for (const loseReply of [false, true]) {
  test(`a withdrawal gives the reason, then the account, then has the form sent${loseReply ? ', though replies are lost' : ''}`, async ({
    page,
    signIn,
    backend,
    atRest,
  }) => {
    await signIn();
    await fillIn(page);
    if (loseReply)
      for (const match of CHANGES.slice(1)) await backend.control('faults', { match, loseReply });
    await send(page);
    await expect(page.getByText('Withdrawal Form has been sent to your registered email')).toBeVisible();
    await expect(page.getByText('Sign Withdrawal Form')).toBeVisible();
    const sent = await changes(backend.requests());
    // Equality covers order and number at once: a repeated step would make the list longer than
    // three.
    expect(sent.map(({ operation }) => operation)).toEqual(CHANGES);
    // The second entry is the account. Its outer shape must match in full, while the inner one may
    // hold more fields than those named here.
    expect(sent[1].variables).toEqual({
      IDDraft: 1,
      nonCdaAccCreate: expect.objectContaining({
        accountType: 'default',
        source: 'offline',
        status: 'approved',
        payerAccountNumber: '12345678',
        isCda: false,
      }),
    });

    // Once all have signed, the page leads back to the list.
    await button(page, 'Back').last().click();
    await expect(button(page, 'View Request')).toBeVisible();
    await atRest();
    const signed = { status: 'completed' };
    // Both signatures are completed while the list is showing, so the app first learns of it on
    // the way into the request.
    await backend.control('data', { withdrawals: { 1: { signees: { 1: signed, 2: signed } } } }, 'PATCH');
    await button(page, 'View Request').click();
    await expect(page.getByRole('tab', { name: 'Withdrawal', selected: true })).toBeVisible();
    await expect(button(page, 'View Request')).toBeHidden();
  });
}

test('a step that fails keeps the form back, and is all that the next try repeats', async ({
  page,
  signIn,
  backend,
}) => {
  // The papers belong to the new account, whatever an old one of its number was.
  const rejected = {
    ...{ ID: 9, fkChild: 1, status: 'rejected', isCda: true, isSiblingCda: false, documents: [] },
    ...{ payerAccountNumber: '777', createdAt: '2020-01-01 00:00:00' },
  };
  // The old account has the very number that fillInCda types, so matching accounts by number alone
  // would hand the papers to the rejected one.
  await backend.control('data', { bankAccounts: { 9: rejected } }, 'PATCH');
  await signIn();
  await fillIn(page);
  const cda = cdaOf(page);
  await cda.getByRole('combobox').click();
  await expect(page.getByRole('option')).toHaveText(['OCBC', 'DBS']);
  await page.getByRole('option', { name: 'DBS' }).click();
  // The second account is optional, so its bank can be taken back.
  await expect(cda.getByText('Required').first()).toBeVisible();
  await cda.getByRole('combobox').click();
  await page.getByRole('option', { name: 'Select Bank' }).click();
  // With the bank taken back, the second account counts as not given and its empty fields no
  // longer hold up the form.
  await expect(button(page, 'Next')).toBeEnabled();
  await fillInCda(page);

  const failed = page.getByText('There is an error. Please try again.');
  const refuse = (match: string, fault: object) => backend.control('faults', { match, ...fault });
  // Waits for the message to come and to go again, so that the next failure can't be mistaken for
  // this one. No form may have been requested by then.
  const isBack = async () => {
    await expect(failed).toBeVisible();
    await expect(failed).toBeHidden();
    expect(await backend.requests('createWithdrawalForm')).toEqual([]);
  };
  // The first try fails at the upload of the statement. No account may exist after it, so the
  // upload has to come before the accounts are made.
  await refuse('bucket', { status: 403 });
  await send(page);
  await isBack();
  expect(await backend.requests('createBankAccountForRefund')).toEqual([]);
  // Now the upload works and the accounts are made, but the filing of the document answers null.
  // That arrives as a 200 and still has to count as a failure.
  await refuse('saveDocument', { status: 200, body: { data: { saveDocument: null } } });
  await send(page);
  await isBack();
  // The accounts are there by now, and their forms are gone.
  await expect(page.getByText('12345678 Maybank')).toBeVisible();
  await expect(cda).toBeHidden();

  // The account is known by the reply, however the backend writes its number.
  await backend.control('data', { bankAccounts: { 11: { payerAccountNumber: 'XX7' } } }, 'PATCH');
  // The third try files the document but loses the reply, and then has the form itself refused.
  // Getting as far as that refusal shows that the lost reply didn't stop it.
  await backend.control('faults', { match: 'saveDocument', loseReply: true });
  await refuse('createWithdrawalForm', { status: 200, body: { errors: [{ message: 'The post rests' }] } });
  await send(page);
  await expect(page.getByText('The post rests')).toBeVisible();
  await expect(page.getByText('Required Withdrawal Details')).toBeVisible();
  await send(page);
  await expect(page.getByText('Sign Withdrawal Form')).toBeVisible();
  // Four sends make one request for accounts, as those of the second try are kept.
  expect(await backend.requests('createBankAccountForRefund')).toHaveLength(1);
  // One for the upload that was refused and one for the upload that worked. The later tries use
  // the stored file again.
  expect(await backend.requests('getCdaAccountStatementUploadURLV2')).toHaveLength(2);
  const { bankAccounts } = await backend.control('data');
  // Integer keys are listed in ascending order, so the rejected account 9 comes before the newer
  // ones.
  const made = Object.values<any>(bankAccounts).filter(({ fkChild }) => fkChild === 1);
  // Arrays must agree in length even in a partial match. So the statement is filed exactly once,
  // on the new account, although its filing was tried more than once.
  expect(made).toMatchObject([
    { status: 'rejected', documents: [] },
    { isCda: false, documents: [] },
    { isCda: true, childName: 'Ann Tan', documents: [{ Filename: 'statement.pdf' }] },
  ]);
});

test('papers that were lost with the app are asked for before the form is sent', async ({
  page,
  signIn,
  backend,
}) => {
  const account = {
    ...{ ID: 9, fkChild: 1, status: 'approved', isCda: true, isSiblingCda: false, documents: [] },
    ...{ payerAccountNumber: '777', source: 'offline', accountType: 'default' },
    createdAt: '2020-01-01 00:00:00',
  };
  // An approved account without documents is how things stand when the app was lost between making
  // the account and filing its papers.
  await backend.control('data', { bankAccounts: { 9: account } }, 'PATCH');
  // At first the backend has no place for them.
  let hasPlaces = false;
  // Stands between app and backend for one query. Anything else, and that query too once the
  // places exist, falls through unchanged.
  await page.route('**/api/common', async route => {
    // The query is recognised by its text, as the operations share one address. A request without
    // a body gives undefined and so counts as another one.
    const isAsked = route.request().postData()?.includes('bankAccountInfoByIDChild(');
    if (hasPlaces || !isAsked) return route.fallback();
    const response = await route.fetch();
    const json = await response.json();
    // The real answer is kept apart from the document types, which are emptied for each account.
    for (const { BankAccount } of json.data.bankAccountInfoByIDChild) BankAccount.documentTypes.data = [];
    await route.fulfill({ response, json });
  });
  await signIn();
  await fillIn(page);
  // Reason and first account are complete, so it is the lacking statement that holds the form
  // back.
  await expect(button(page, 'Next')).toBeDisabled();
  const chooser = page.waitForEvent('filechooser');
  await button(page, /^Upload File/).click();
  await (await chooser).setFiles(statement);
  await send(page);
  await expect(
    page.getByText("The school can't file this document yet: CDA Account Statements."),
  ).toBeVisible();
  expect(await backend.requests('createWithdrawalForm')).toEqual([]);
  // The handler reads this variable at each request, so the change takes effect without setting up
  // the route again.
  hasPlaces = true;
  await send(page);
  await expect(page.getByText('Sign Withdrawal Form')).toBeVisible();
  const { bankAccounts } = await backend.control('data');
  // The papers end up on the account that was there already.
  expect(bankAccounts[9].documents).toMatchObject([{ Filename: 'statement.pdf' }]);
});

test('a deposit that the school has entered since is seen before the form is sent', async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  await open(page, 'Withdrawal');
  await chooseChild(page, 'Ben Tan');
  await button(page, 'Start Withdrawal Process').click();
  await expect(page.getByText('$0.00')).toBeVisible();
  await choose(page, 'Reason for Withdrawal', 'School fees');
  // The deposit goes from 0 to 900 behind the open form, which was filled in on the understanding
  // that no account was needed.
  await backend.control('data', { withdrawals: { 2: { refundDepositAmount: 900 } } }, 'PATCH');
  await send(page);
  await expect(page.getByRole('alert').getByText(/^Somebody else has changed this request/)).toBeVisible();
  // The refusal also brings the new amount, and the reason chosen before stays, so the parent can
  // go on from there.
  await expect(page.getByText('$900.00')).toBeVisible();
  await expect(page.getByText('School fees')).toBeVisible();

  // Nor is anything given for a request that the school has closed.
  await page.getByRole('checkbox', { name: 'I have read and verified all my details' }).click();
  await backend.control('data', { withdrawals: { 2: { status: 'cancelled' } } }, 'PATCH');
  await send(page);
  await expect(page.getByRole('tab', { name: 'Withdrawal', selected: true })).toBeVisible();
  await expect(page.getByText('Cancelled')).toBeVisible();
  // Neither send may have written anything, not even the reason. The app therefore has to ask for
  // the current state before the first of its three steps.
  expect(await changes(backend.requests())).toEqual([]);
});

test('an account that the other parent gave after a failed try stands, and the way goes on', async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  await fillIn(page);
  await fillInCda(page);
  const body = { errors: [{ message: 'The books are closed' }] };
  // The refused request leaves the parent's own account 777 unmade, which gives the other parent
  // time to come first.
  await backend.control('faults', { match: 'createBankAccountForRefund', status: 200, body });
  await send(page);
  await expect(page.getByText('The books are closed')).toBeVisible();
  const other = {
    ...{ ID: 9, fkChild: 1, status: 'approved', isCda: true, isSiblingCda: false, documents: [] },
    ...{ payerAccountNumber: '888', createdAt: '2020-01-01 00:00:00' },
  };
  // The number differs from the one typed here, so the app can't take this account for the result
  // of its own failed try.
  await backend.control('data', { bankAccounts: { 9: other } }, 'PATCH');
  await send(page);
  // This send stops at the notice so that the parent learns whose account stands. The fields for
  // it are gone after that, and the next send goes through.
  await expect(page.getByText(/^Another bank account was given/)).toBeVisible();
  await expect(cdaOf(page)).toBeHidden();
  await send(page);
  await expect(page.getByText('Sign Withdrawal Form')).toBeVisible();
});

test("a form that went out meanwhile, as from the other parent's phone, isn't sent again", async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  await open(page);
  await button(page, 'Start Transfer Process').click();
  const { transfers, withdrawals } = await backend.control('data');
  // Builds a patch that marks every given draft as out for signature: drafts 1 and 2 become two
  // entries, each with its first signee in progress.
  const sent = (drafts: Record<string, any>) =>
    Object.fromEntries(Object.keys(drafts).map(id => [id, { signees: { 1: { status: 'in_progress' } } }]));
  // Patched while the form is open, so the app still believes that nothing was sent when the
  // parent confirms.
  await backend.control('data', { transfers: sent(transfers) }, 'PATCH');
  await button(page, 'Proceed').click();
  await expect(page.getByText('Sign Transfer Form')).toBeVisible();
  await button(page, 'Back').last().click();

  await page.getByRole('tab', { name: 'Withdrawal', exact: true }).click();
  await chooseChild(page, 'Ben Tan');
  await button(page, 'Start Withdrawal Process').click();
  await expect(page.getByText('$0.00')).toBeVisible();
  await choose(page, 'Reason for Withdrawal', 'School fees');
  // The same for the withdrawal, once the reason is chosen and before the form is sent.
  await backend.control('data', { withdrawals: sent(withdrawals) }, 'PATCH');
  await send(page);
  await expect(page.getByText('Sign Withdrawal Form')).toBeVisible();
  // The screens above look the same after a second sending, so the log has to show that neither
  // form was requested.
  expect(await backend.requests('createTransferWithdrawalForm')).toEqual([]);
  expect(await backend.requests('createWithdrawalForm')).toEqual([]);
});

test('without a deposit a reason is enough; what was entered is not left without a question', async ({
  page,
  signIn,
}) => {
  await signIn();
  await open(page, 'Withdrawal');
  await button(page, 'Start Withdrawal Process').click();
  await expect(page.getByText('$1200.00')).toBeVisible();
  await choose(page, 'Reason for Withdrawal', 'School fees');
  // A link for another child covers the form, which then comes back with its own.
  await openLink(page, 'OVMoreOptionsNavigator/OVMoreOptionRoutes/Health/2');
  // The link leads to the second child, so Ben is now the one chosen while Ann's form lies
  // underneath.
  await expect(button(page, 'Switch child, now Ben Tan')).toBeVisible();
  await button(page, 'Back').last().click();
  await expect(page.getByText('Ann Tan', { exact: true }).first()).toBeVisible();
  await expect(page.getByText('School fees')).toBeVisible();
  // The form must come back as Ann's in all three respects: name, reason and deposit. Ben's
  // deposit would read $0.00.
  await expect(page.getByText('$1200.00')).toBeVisible();
  await button(page, 'Back').last().click();
  await expect(page.getByText('Leave This Page', { exact: true })).toBeVisible();
  await button(page, 'Proceed').click();

  await chooseChild(page, 'Ben Tan');
  await button(page, 'Start Withdrawal Process').click();
  await expect(page.getByText('$0.00')).toBeVisible();
  await expect(page.getByText('No Refund of Deposit')).toBeVisible();
  await expect(button(page, 'Open GIRO')).toBeVisible();
  // No account is asked for without a deposit, but the reason is still missing.
  await expect(button(page, 'Next')).toBeDisabled();
  await page.getByRole('combobox').click();
  // The list is open by now, since a closed one would hide this option in any case.
  await expect(page.getByRole('option', { name: 'Graduation' })).toBeHidden();
  await page.getByRole('option', { name: 'School fees' }).click();
  await expect(button(page, 'Next')).toBeEnabled();
  await button(page, 'Back').last().click();
  await expect(page.getByRole('tab', { name: 'Withdrawal', selected: true })).toBeVisible();
});

test('until draft and accounts are known, no deposit is denied and no account asked for', async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  await open(page, 'Withdrawal');
  await expect(button(page, 'Start Withdrawal Process')).toBeVisible();
  // Set after the page has opened, and for nine requests, so that retries by the app don't get
  // past the failure while the checks run.
  await backend.control('faults', { match: 'bankAccountInfoByIDChild', status: 500, body: {}, times: 9 });
  await button(page, 'Start Withdrawal Process').click();
  await choose(page, 'Reason for Withdrawal', 'School fees');
  // The error is itself a button to try again. It is awaited first because the checks for hidden
  // text would also pass on a page still loading.
  const retry = button(page, 'There is an error. Please try again.');
  await expect(retry).toBeVisible();
  // Zero would claim that there is no deposit, when in truth the amount isn't known yet.
  await expect(page.getByText('$0.00')).toBeHidden();
  await expect(page.getByText('Non-CDA Account Details')).toBeHidden();
  await expect(button(page, 'Next')).toBeDisabled();
});

test('a link opens the step that is next, and never one that says what never was', async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  await expect(page.getByText('Welcome back,')).toBeVisible();
  // The tests below differ in the last part of the path, which names the page, then a number for
  // whose request it is and one for the step.
  const follow = (path: string) => openLink(page, `OVMoreOptionsNavigator/OVMoreOptionRoutes/${path}`);
  // Asks for the second step although no form has gone out, so the app must not show a form
  // waiting for signatures.
  await follow('TransferSteps/1/2');
  await expect(page.getByText('Registration Status')).toBeVisible();
  await follow('TransferSteps/1/1');
  await expect(button(page, 'Start Transfer Process')).toBeVisible();
  await follow('WithdrawSteps/1/1');
  await expect(page.getByText('Required Withdrawal Details')).toBeVisible();
  // A signee in progress is what makes a request count as sent. With it in place, the link to the
  // second step is followed as it stands.
  const sent = { signees: { 1: { fkParent: 101, email: 'parent@example.com', status: 'in_progress' } } };
  await backend.control('data', { withdrawals: { 2: sent } }, 'PATCH');
  await follow('WithdrawSteps/2/2');
  await expect(page.getByText('Sign Withdrawal Form')).toBeVisible();
});
