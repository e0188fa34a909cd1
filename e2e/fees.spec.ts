/*
 * Drives the fee statement, PayNow and GIRO screens in a real browser and checks them from two
 * sides: what the page shows, and which requests the backend has recorded. A test changes the
 * backend through control, where 'data' reads or patches the stored records and 'faults' makes
 * matching requests slow, failing or unanswered. A fault has to be set before the click whose
 * request it should meet, and a wait for a download, file chooser or response has to begin before
 * the click that causes it. Checks that something is hidden pass at once if it has not appeared
 * yet, so they mostly follow a check or wait that proves the page has moved on.
 */
import type { Page } from '@playwright/test';
import { comeBack, expect, openFromMenu, test } from './app';

/**
 * A string matches any part of the accessible name, ignoring case, unless exact is set. Locators
 * are strict, so a click that matches two buttons throws; hence the anchored patterns, and last()
 * where two can match.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

/**
 * The name goes into the pattern unescaped, so it must hold no characters that mean something in a
 * regular expression. The anchor matters because the switch button itself names the current child,
 * as in "Switch child, now Ann Tan", and an unanchored "Ann Tan" would match it too.
 */
async function choose(page: Page, child: string) {
  await button(page, /Switch child/i).click();
  await button(page, new RegExp(`^${child}`)).click();
}

async function attach(page: Page, size: number) {
  // Left without await on purpose: the listener has to stand before the click, or the chooser
  // could open unseen. It is awaited once the click is done.
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Upload File').click();
  // The content is nothing but zero bytes, so a caller can hit a size limit to the byte.
  const file = { name: 'certificate.pdf', mimeType: 'application/pdf', buffer: Buffer.alloc(size) };
  await (await chooser).setFiles(file);
}

test('a parent reads what is owed, opens a bill, and steps through the years', async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  await openFromMenu(page, 'Statement of Account');
  await expect(page.getByText('$1,165.70')).toBeVisible();
  await expect(page.getByText('No GIRO Set Up')).toBeVisible();
  await button(page, 'Show details').click();
  await expect(page.getByText('Current Outstanding (Non-CDA) :')).toBeVisible();
  await expect(page.getByText('Previous Balance')).toBeVisible();
  await button(page, /^School fees/).click();
  await expect(page.getByRole('heading', { name: 'View Document' })).toBeVisible();
  await expect(page.getByRole('img', { name: 'Page 1 of 1' })).toBeVisible();
  await button(page, 'Back').last().click();

  const thisYear = new Date().getFullYear();
  // A locator is looked up afresh at each use, so this one counts one statement for the current
  // year and two after stepping back.
  const months = button(page, /^Statement as of/);
  await page.getByRole('tab', { name: 'History' }).click();
  await expect(months).toHaveCount(1);
  await expect(button(page, 'Next')).toBeHidden();
  await button(page, 'Previous').click();
  await expect(page.getByText(`Statement as of Nov ${thisYear - 1}`)).toBeVisible();
  await expect(months).toHaveCount(2);
  await page.getByRole('tab', { name: 'Outstanding' }).click();
  await expect(page.getByText('$1,165.70').first()).toBeVisible();
  const asked = await backend.requests('getChildStatementOfAccountV2');
  // Earlier requests are cut off with slice, since the page may have asked before the History tab
  // was opened. The last three follow the clicks: this year, the year before, and this year again
  // on returning to Outstanding, so an old year's figures are not left standing there.
  expect(asked.map(({ variables }) => variables.year).slice(-3)).toEqual([thisYear, thisYear - 1, thisYear]);
});

test('on a small phone, too, bills are ticked and saved', async ({ page, signIn }) => {
  // Set before signing in, so every screen of the test is laid out at this width.
  await page.setViewportSize({ width: 320, height: 568 });
  await signIn();
  await openFromMenu(page, 'Statement of Account');
  await button(page, 'Show details').click();
  await button(page, 'Download').click();
  await page.getByRole('menuitem', { name: 'Download Individual File' }).click();
  await page.getByRole('checkbox', { name: 'Lunch and field trip, INV-1003' }).click();
  const download = page.waitForEvent('download');
  await button(page, 'Download (1)').click();
  expect((await download).suggestedFilename()).toContain('.pdf');
});

test('an unbilled charge without a number is ticked alone', async ({ page, signIn, backend }) => {
  const charge = { documentType: 'invoice', amount: 5 };
  // The two charges carry no document number and differ only in label and url. If ticks were kept
  // by number, both would share one and ticking Outing would tick Lunch as well.
  const items = ['Lunch', 'Outing'].map(label => ({ ...charge, label, url: `/${label}.pdf` }));
  await backend.control('data', { fees: { 1: { onGoing: { items } } } }, 'PATCH');
  await signIn();
  await openFromMenu(page, 'Statement of Account');
  await page.getByRole('tab', { name: 'Unbilled' }).click();
  await button(page, 'Show details').click();
  await button(page, 'Download').click();
  await page.getByRole('menuitem', { name: 'Download Individual File' }).click();
  await page.getByRole('checkbox', { name: 'Outing' }).click();
  // The count in the button shows that the tick has taken effect, which gives the check on Lunch
  // below its meaning.
  await expect(button(page, 'Download (1)')).toBeEnabled();
  await expect(page.getByRole('checkbox', { name: 'Lunch' })).not.toBeChecked();
});

test('the code to pay by is only ever that of the sum on the screen', async ({ page, signIn, backend }) => {
  await signIn();
  await openFromMenu(page, 'Statement of Account');
  await button(page, 'Pay via PayNow').click();
  // Holds back the code for five seconds, long enough to see the save button disabled while there
  // is nothing to save.
  await backend.control('faults', { match: 'generateOcbcPayNowQrByInvoiceNo', delayMs: 5000 });
  await button(page, 'Proceed to Payment').click();
  await expect(page.getByRole('heading', { name: 'PayNow Payment' })).toBeVisible();
  const save = button(page, 'Save QR Code');
  await expect(save).toBeDisabled();
  const download = page.waitForEvent('download');
  // Playwright's click waits until the button is enabled, so this line also waits for the delayed
  // code to arrive.
  await save.click();
  await download;
  await expect(page.getByText('QR code image has been saved to mobile')).toBeVisible();
  // Taking the first request apart from the rest proves that one code was asked for, covering both
  // bills: 1165.70 in all.
  const [asked, ...more] = await backend.requests('generateOcbcPayNowQrByInvoiceNo');
  expect(asked.variables).toEqual({ InvoiceNo: ['INV-1002', 'INV-1003'], Amount: 1165.7 });
  expect(more).toEqual([]);

  await button(page, 'Close').click();
  await button(page, 'Pay via PayNow').click();
  // Both bills start out ticked, so this click takes School fees off. Of 1165.70 the remaining
  // bill accounts for 85.60, which leaves 1080.10 for the one removed.
  await page.getByRole('checkbox', { name: 'School fees, INV-1002' }).click();
  await expect(page.getByText('$85.60').last()).toBeVisible();
  // A GraphQL refusal comes with status 200 and an errors list, so the page has to read the body
  // to notice it. The message is expected on screen word for word.
  const errors = [{ message: 'PayNow rests until noon' }];
  await backend.control('faults', {
    match: 'generateOcbcPayNowQrByInvoiceNo',
    status: 200,
    body: { errors },
  });
  await button(page, 'Proceed to Payment').click();
  await expect(page.getByText('PayNow rests until noon', { exact: true })).toBeVisible();
  await expect(save).toBeDisabled();
  // The code for 1165.70 was shown earlier in this test; it must not reappear beside a sum of
  // 85.60 when the new request fails.
  await expect(page.getByLabel('PayNow QR code')).toBeHidden();
  // The retry gets a real code, so the test relies on the fault being used up by a single request.
  await button(page, 'There is an error. Please try again.').click();
  await expect(page.getByLabel('PayNow QR code')).toBeVisible();
});

test('a bill that the other parent has paid since is not paid again', async ({ page, signIn, backend }) => {
  await signIn();
  await openFromMenu(page, 'Statement of Account');
  await button(page, 'Pay via PayNow').click();
  await button(page, 'Proceed to Payment').click();
  await expect(page.getByLabel('PayNow QR code')).toBeVisible();
  const { fees } = await backend.control('data');
  // Plays the other parent's payment: INV-1002 leaves the pending bills behind the page's back,
  // while the code on screen still covers both.
  const pendingInvoices = fees[1].pendingInvoices.filter(({ documentNo }: any) => documentNo !== 'INV-1002');
  await backend.control('data', { fees: { 1: { pendingInvoices } } }, 'PATCH');
  await comeBack(page);
  await expect(page.getByText(/^These bills have changed/)).toBeVisible();
  await expect(page.getByLabel('PayNow QR code')).toBeHidden();
  // What is left to pay is the one remaining bill, INV-1003, at 85.60.
  await expect(page.getByText('$85.60').last()).toBeVisible();
});

test('PayNow stays through a return without network, and goes when the centre says so', async ({
  page,
  signIn,
  backend,
  atRest,
}) => {
  await signIn();
  await openFromMenu(page, 'Statement of Account');
  await expect(button(page, 'Pay via PayNow')).toBeVisible();
  await atRest();
  let lost = 0;
  // Aborting looks to the page like a lost network, not like a refusal from the server. Other
  // requests to this path are aborted too, but they are not counted.
  await page.route('**/common', route => {
    if (route.request().postData()?.includes('isPayNowEnabled')) lost++;
    return route.abort();
  });
  await comeBack(page);
  // The page tries this question three times before giving up. Checking the button sooner would
  // prove little, as a later try could still be under way.
  await expect.poll(() => lost).toBe(3);
  await atRest();
  // Has to come before the next return, or the centre's answer below would be aborted as well.
  await page.unroute('**/common');
  await expect(button(page, 'Pay via PayNow')).toBeVisible();

  // An explicit false, unlike no answer at all, is what takes the button away.
  const body = { data: { isPayNowEnabledForChildAtDate: false } };
  await backend.control('faults', { match: 'isPayNowEnabledForChildAtDate', status: 200, body });
  await comeBack(page);
  await expect(button(page, 'Pay via PayNow')).toBeHidden();
});

test('without an answer nothing is said to be owed or missing, and each child has its own', async ({
  page,
  signIn,
  backend,
  atRest,
}) => {
  await signIn();
  await expect(page.getByText('Welcome back,')).toBeVisible();
  await atRest();
  // Three refusals match the three tries counted in the PayNow test above. With fewer, a retry
  // could succeed and the error would not show.
  const refuse = (match: string) => backend.control('faults', { match, status: 500, body: {}, times: 3 });
  await refuse('getChildStatementOfAccountV2');
  await refuse('bankAccountsByFkChild');
  const failed = button(page, 'There is an error. Please try again.');
  await openFromMenu(page, 'Statement of Account');
  await expect(failed).toBeVisible();
  // A failed request must not read as a balance of nothing, just as below it must not read as a
  // child without GIRO.
  await expect(page.getByText('$0.00')).toBeHidden();
  await page.goBack();
  await button(page, 'GIRO Payment').click();
  await expect(failed).toBeVisible();
  await expect(page.getByText('Non-CDA (Mandatory)')).toBeHidden();

  // The failure belonged to the first child's answers; the second child's account and remarks must
  // show without it.
  await choose(page, 'Ben Tan');
  await expect(page.getByText('0123456789 DBS')).toBeVisible();
  await button(page, /CDA \(Optional\)/).click();
  await expect(page.getByText(/signature differs/)).toBeVisible();
});

// Runs the same steps twice, once undisturbed and once with replies lost, and expects the same
// result from both.
for (const loseReply of [false, true]) {
  test(`GIRO is set up once on the bank's page${loseReply ? ', though the reply is lost' : ''}`, async ({
    page,
    signIn,
    backend,
  }) => {
    await signIn();
    await openFromMenu(page, 'GIRO Payment');
    await button(page, /Non-CDA/).click();
    await button(page, 'OCBC').click();
    if (loseReply) {
      // A lost reply leaves the page unsure whether its request was carried out. Sending it again
      // could spend the bank's access twice or add a second GIRO.
      await backend.control('faults', { match: 'getPaymentAccess', loseReply });
      await backend.control('faults', { match: 'addGiro', loseReply });
    }
    // The bank's page sits in an iframe, which page locators do not look into, hence frameLocator.
    await page.frameLocator('iframe').getByRole('button', { name: 'Allow' }).click();
    await page.getByRole('combobox', { name: 'Associated Account' }).click();
    await page.getByRole('option', { name: '501234567001 OCBC' }).click();
    await button(page, 'Submit').click();
    await expect(page.getByText('GIRO Setup Pending!')).toBeVisible();
    await button(page, 'Got It').click();
    await expect(page.getByText('501234567001 OCBC')).toBeVisible();
    const added = await backend.requests('addGiro');
    // Comparing with a list of one element checks the number of requests as well as their content,
    // so a repeated addGiro fails here.
    expect(added.map(({ variables }) => variables.giroAccount)).toEqual([
      expect.objectContaining({ FkChild: 1, isCDA: false, PayerAccountNumber: '501234567001' }),
    ]);
    expect(await backend.requests('getPaymentAccess')).toHaveLength(1);
    // A single step back must reach the menu, so the visit to the bank may not leave steps of its
    // own in the history.
    await page.goBack();
    await expect(button(page, 'Statement of Account')).toBeVisible();
  });
}

test("the accounts of one visit to the bank never stand in the next one's", async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  await openFromMenu(page, 'GIRO Payment');
  const allow = () => page.frameLocator('iframe').getByRole('button', { name: 'Allow' }).click();
  const listing = (isCDA: boolean) =>
    page.waitForResponse(reply => {
      // A request may name its operation or carry just the query text, so either will do. A
      // request without a body gives null, which the empty object stands in for.
      const { operationName, query = '', variables } = reply.request().postDataJSON() ?? {};
      return (operationName ?? query).includes('getAccountListing') && variables.isCDA === isCDA;
    });
  await button(page, /Non-CDA/).click();
  await button(page, 'OCBC').click();
  // The first visit's account list is held for six seconds, so that it arrives after the second
  // visit has shown its own.
  await backend.control('faults', { match: 'getAccountListing', delayMs: 6000 });
  const late = listing(false);
  await allow();

  await button(page, /CDA \(Optional\)/).click();
  await button(page, 'OCBC').last().click();
  await page.getByRole('radio', { name: 'Sibling' }).click();
  await page.getByRole('radio', { name: 'Ann Tan' }).click();
  await button(page, 'Confirm').click();
  await allow();
  await page.getByRole('combobox', { name: 'Associated Account' }).click();
  await page.getByRole('option', { name: '6990012345678 OCBC' }).click();
  // Waits until the first visit's list has arrived in full, and submits after that. Otherwise the
  // test could end before the late list had a chance to displace the chosen account.
  await (await late).finished();
  await button(page, 'Submit').click();
  await expect(page.getByText('GIRO Setup Pending!')).toBeVisible();
  const [added] = await backend.requests('addGiro');
  // The account sent must be the one picked in the second visit, and marked as CDA, even though
  // the non-CDA list came in last.
  expect(added.variables.giroAccount).toMatchObject({ isCDA: true, PayerAccountNumber: '6990012345678' });
});

test('an application is sent once nothing is missing, and is then left without a question', async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  await openFromMenu(page, 'GIRO Payment');
  await button(page, /Non-CDA/).click();
  await button(page, /^Other Banks/).click();
  // With the consent ticked, the messages counted below come from the fields alone: three say they
  // are required and one asks for digits, which makes four, as many as are filled in further down.
  await page.getByRole('checkbox').click();
  await button(page, 'Submit').click();
  await expect(page.getByText('Required', { exact: true })).toHaveCount(3);
  await expect(page.getByText('Please enter numeric values only.')).toHaveCount(1);
  expect(await backend.requests('saveGiroApplication')).toEqual([]);

  await button(page, 'Back').click();
  await expect(page.getByText(/^New GIRO setup has not been saved/)).toBeVisible();
  // Cancel keeps the form open, which the steps that follow depend on.
  await button(page, 'Cancel').last().click();
  await page.getByRole('combobox', { name: 'Bank Name*' }).click();
  await page.getByRole('option', { name: 'Maybank' }).click();
  await page.getByLabel('Name of Applicant*').fill('Mei Tan');
  await page.getByLabel('Bank Account Number*').fill('765432');
  await page.getByLabel('Contact No.', { exact: true }).fill('91234567');
  // The answer is held so that the step back falls while the application is still on its way. By
  // then it has been submitted, so the question about unsaved input must not come up.
  await backend.control('faults', { match: 'saveGiroApplication', delayMs: 5000 });
  await button(page, 'Submit').click();
  await page.goBack();
  await expect(page.getByText(/^New GIRO setup has not been saved/)).toBeHidden();
  // Fails every one of the three tries. The application itself is already saved, so its account
  // must still be listed afterwards.
  await backend.control('faults', { match: 'ExportGiroApplicationPdf', status: 500, body: {}, times: 3 });
  await page.getByRole('button', { name: 'Download', exact: true }).click();
  await expect(page.getByText('The document download has failed. Please try again.')).toBeVisible();
  await button(page, 'Back').click();
  await expect(page.getByText('765432 Maybank')).toBeVisible();
});

test("the other parent's application is told of, and what was typed stays", async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  await openFromMenu(page, 'GIRO Payment');
  await button(page, /Non-CDA/).click();
  await button(page, /^Other Banks/).click();
  await page.getByRole('combobox', { name: 'Bank Name*' }).click();
  await page.getByRole('option', { name: 'Maybank' }).click();
  await page.getByLabel('Name of Applicant*').fill('Mei Tan');
  await page.getByLabel('Bank Account Number*').fill('765432');
  await page.getByLabel('Contact No.', { exact: true }).fill('91234567');
  await page.getByRole('checkbox').click();
  // Same child and same kind as the form being filled in, which is what makes it stand in the way.
  // It is written after the page has loaded, so the page must look again on submitting to learn of
  // it.
  const theirs = { ID: 9, fkChild: 1, status: 'pending', isCda: false, payerAccountNumber: '999' };
  await backend.control('data', { bankAccounts: { 9: { ...theirs, documents: [] } } }, 'PATCH');
  await button(page, 'Submit').click();
  await expect(page.getByText(/^A GIRO application is pending already/)).toBeVisible();
  await expect(page.getByLabel('Bank Account Number*')).toHaveValue('765432');
  // The refusal comes before anything is sent: the form stays filled and no save is recorded.
  expect(await backend.requests('saveGiroApplication')).toEqual([]);

  // Once it is off the table, an answer that names no account is one all the same.
  await backend.control('data', { bankAccounts: { 9: { status: 'cancelled' } } }, 'PATCH');
  const body = { data: { saveGiroApplication: { documentTypes: null } } };
  await backend.control('faults', { match: 'saveGiroApplication', body });
  await button(page, 'Submit').click();
  await expect(page.getByText('GIRO Setup Pending!')).toBeVisible();
});

test("a sibling's application is saved once, whatever becomes of its document", async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  await openFromMenu(page, 'GIRO Payment');
  await button(page, /CDA \(Optional\)/).click();
  await button(page, /^Other Banks/).click();
  await page.getByRole('radio', { name: 'Sibling' }).click();
  await button(page, 'Confirm').click();

  await page.getByRole('combobox', { name: 'Bank Name*' }).click();
  // A list of texts checks number and order too: just these two banks are offered for a CDA, while
  // Maybank, chosen for the non-CDA forms, is not.
  await expect(page.getByRole('option')).toHaveText(['OCBC', 'DBS']);
  await page.getByRole('option', { name: 'DBS' }).click();
  // Typed with a dash and a space, and expected in the stored record as 1234567.
  await page.getByLabel('Child Development Account (CDA) No.').fill('12-34 567');
  await page.getByLabel('Trustee’s Name in CDA*').fill('Mei Tan');
  await page.getByLabel('Contact No.', { exact: true }).fill('91234567');
  await page.getByLabel('Sibling’s Full Name (as in CDA)*').fill('Cai Tan');
  await page.getByLabel('Sibling’s Birth Certificate No.*').fill('T2000003A');
  // One byte over the limit: 5 × 1024 × 1024 is 5,242,880. The message still says 5.00 MB because
  // the excess vanishes in rounding.
  await attach(page, 5_242_881);
  const tooLarge = page.getByText('File Size exceeds 5 MB (current: 5.00 MB)');
  await expect(tooLarge).toBeVisible();
  await button(page, 'Remove certificate.pdf').click();
  // Exactly 5,242,880 bytes must be accepted, so the limit itself is included.
  await attach(page, 5_242_880);
  await expect(button(page, 'Remove certificate.pdf')).toBeVisible();
  await expect(tooLarge).toBeHidden();

  // all() does not wait for elements to appear; it works here because the form has long been on
  // screen.
  for (const box of await page.getByRole('checkbox').all()) await box.click();
  // The application is saved, but its file is refused by the storage. Since the upload failed, the
  // document must not be recorded either.
  await backend.control('faults', { match: 'bucket', status: 403 });
  await button(page, 'Submit').click();
  await expect(page.getByText('There is an error. Please try again.')).toBeVisible();
  expect(await backend.requests('saveDocument')).toEqual([]);

  // The second submit has to pick up at the document. Sending the application again would make
  // two, which the count of one below rules out.
  await button(page, 'Submit').click();
  await button(page, 'Send to Email').click();
  await expect(page.getByText('Sent to Email')).toBeVisible();
  await button(page, 'OK').click();
  await expect(page.getByText('GIRO Setup Pending!')).toBeVisible();
  expect(await backend.requests('saveGiroApplication')).toHaveLength(1);
  const { bankAccounts } = await backend.control('data');
  // Object keys that are whole numbers come in ascending order, so the last value is the record
  // with the highest ID, here the application just made.
  expect(Object.values<any>(bankAccounts).at(-1)).toMatchObject({
    fkChild: 1,
    payerAccountNumber: '1234567',
    siblingName: 'Cai Tan',
    documents: [{ Filename: 'certificate.pdf' }],
  });
});

test('a certificate that its application was saved without is sent from the card', async ({
  page,
  signIn,
  backend,
}) => {
  // Done before signing in, so the page finds a pending sibling application from its first request
  // on.
  await backend.control('data', { bankAccounts: { 2: { status: 'pending', isSiblingCda: true } } }, 'PATCH');
  await signIn();
  await openFromMenu(page, 'GIRO Payment');
  await choose(page, 'Ben Tan');
  await button(page, /CDA \(Optional\)/).click();
  await attach(page, 10);
  // The document is stored, but the page does not hear of it.
  await backend.control('faults', { match: 'saveDocument', loseReply: true });
  await button(page, 'Submit').click();
  await expect(button(page, 'Submit')).toBeHidden();
  await expect(button(page, 'Download GIRO Form')).toBeVisible();
  const { bankAccounts } = await backend.control('data');
  // toMatchObject also compares the length of arrays, so a certificate stored twice because of the
  // lost reply would fail here.
  expect(bankAccounts[2].documents).toMatchObject([{ Filename: 'certificate.pdf' }]);
});

test('an application stays with the child for whom it was begun', async ({ page, signIn, backend }) => {
  await signIn();
  await openFromMenu(page, 'GIRO Payment');
  await button(page, /Non-CDA/).click();
  await button(page, /^Other Banks/).click();
  const applicant = page.getByLabel('Name of Applicant*');
  await applicant.fill('Mei Tan');
  const question = page.getByText(/^New GIRO setup has not been saved/);
  // Waiting for the question to go matters as much as waiting for it to come, since the next step
  // may raise the same question again.
  const answer = async (name: string) => {
    await expect(question).toBeVisible();
    await button(page, name).last().click();
    await expect(question).toBeHidden();
  };
  await choose(page, 'Ben Tan');
  await answer('Cancel');
  // The switch button names the current child, which shows that Cancel has kept both the child and
  // the typed text.
  await expect(button(page, 'Switch child, now Ann Tan')).toBeVisible();
  await expect(applicant).toHaveValue('Mei Tan');
  await choose(page, 'Ben Tan');
  await answer('Confirm');
  await expect(page.getByText('0123456789 DBS')).toBeVisible();
  await expect(applicant).toBeHidden();

  // Nor does a late answer open the former child's.
  await choose(page, 'Ann Tan');
  await button(page, /CDA \(Optional\)/).click();
  await button(page, 'OCBC').click();
  await page.getByRole('radio', { name: 'Sibling' }).click();
  // Delays the answer given for Ann long enough for the switch to Ben to come first.
  await backend.control('faults', { match: 'giroSiblingSelectionAction', delayMs: 1500 });
  // Recognised by its request body, which can be null for requests without one; the optional call
  // and the double negation turn that into false.
  const late = page.waitForResponse(reply => !!reply.request().postData()?.includes('IsSiblingCda'));
  await button(page, 'Confirm').click();
  await choose(page, 'Ben Tan');
  // Without this wait, the check that the sibling form is hidden could pass before the late answer
  // had come.
  await (await late).finished();
  await button(page, /Non-CDA/).click();
  await expect(button(page, 'Change Account')).toBeVisible();
  await expect(page.getByText("Please enter sibling's details")).toBeHidden();
});
