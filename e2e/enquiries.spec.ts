/*
 * Sends enquiries from a parent to the centre and checks both what the page says and what the
 * backend has stored. The helpers attach files, pick days and find the submit button; the tests
 * then put faults in the way, such as refusals, lost replies or a record that changes meanwhile.
 * The common rule is that an enquiry arrives once and complete, and that a failed one leaves its
 * form as it was. Two of the tests run with a flag off and on, because the enquiry then goes by a
 * different request.
 */
import type { Page } from '@playwright/test';
import { expect, openFromMenu, openLink, press, test } from './app';

/**
 * Needs at least one file, because it waits for the name of the last one to appear.
 */
async function attach(page: Page, ...files: [name: string, size: number][]) {
  await page.getByRole('button', { name: /Upload File/ }).click();
  // The wait must begin before the press, or the chooser could open unnoticed.
  const chooser = page.waitForEvent('filechooser');
  await press(page, 'Documents');
  // The buffers are filled with zeros; just the names and the exact sizes in bytes are under the
  // test's control.
  const picked = files.map(([name, size]) => ({ name, mimeType: '', buffer: Buffer.alloc(size) }));
  await (await chooser).setFiles(picked);
  await expect(page.getByText(files.at(-1)![0]).last()).toBeVisible();
}

async function pickDay(page: Page, field: string, day: string) {
  await page.getByRole('group', { name: field }).getByRole('button').click();
  await page.getByRole('textbox', { name: 'Date' }).fill(day);
  await press(page, 'Select');
}

/**
 * Looks the button up anew at each use, so it also fits after the page has changed.
 */
const submit = (page: Page) => page.getByRole('button', { name: 'Submit' });

for (const treatment of ['off', 'on']) {
  test(`an absence reaches the centre once, with its document; GraphQL form ${treatment}`, async ({
    page,
    signIn,
    backend,
  }) => {
    await backend.control('data', { flags: { ms_phase_2c_pim_pss_parent_disabled: treatment } }, 'PATCH');
    await signIn();
    await openFromMenu(page, 'Get in Touch', 'Notification of Absence');
    const year = new Date().getFullYear();
    await pickDay(page, 'From date', `${year}-12-03`);
    await expect(page.getByText('From date must be before or the same as To date')).toBeVisible();
    await expect(page.getByText('Required*')).toBeVisible();
    await pickDay(page, 'To date', `${year}-12-04`);
    await page.getByLabel('Notes').fill('Fever');
    await attach(page, ['letter.pdf', 1536]);
    await expect(submit(page)).toBeDisabled();
    await page.getByRole('checkbox').click();
    // The second click of the pair must not send a second enquiry.
    await submit(page).dblclick();

    await expect(page.getByText('Successfully Submitted')).toBeVisible();
    const sent = Object.values<any>((await backend.control('data')).enquiries);
    // Comparing with a list of one also proves that there is just one enquiry.
    expect(sent).toEqual([
      expect.objectContaining({ pimCentreID: 112, pimCentreCategoryID: 1201, childID: 1 }),
    ]);
    const [{ updatedData, uploadedAttachments }] = sent;
    // Compared as text, so the order of the keys and the form of the dates count too: 3 December
    // is written 03/12, the day first.
    expect(updatedData).toBe(
      JSON.stringify({ from_date: `03/12/${year}`, to_date: `04/12/${year}`, notes: 'Fever' }),
    );
    // The size is stored as 0 with the flag on and as the real 1536 bytes with it off. Of the key
    // just a part is fixed.
    expect(uploadedAttachments).toEqual([
      {
        Filename: 'letter.pdf',
        Key: expect.stringContaining('enquiry/'),
        FileSize: treatment === 'on' ? 0 : 1536,
      },
    ]);
    // Two ways out of the finished form are tried, one for each setting, and both must lead to the
    // list of topics.
    if (treatment === 'on') await press(page, 'Done');
    else await page.goBack();
    await expect(page.getByText('Select a topic to get started.')).toBeVisible();
  });
}

test('an enquiry that the centre has not got stays in its form, with all that it holds', async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  await openFromMenu(page, 'Get in Touch', 'Administrative Matters');
  await page.getByLabel('Subject').fill('New address');
  await attach(page, ['my letter.pdf', 10]);
  // Puts a property of its own on navigator, which hides the browser's. It has to be configurable,
  // or it could not be deleted again further down.
  await page.evaluate(() => Object.defineProperty(navigator, 'onLine', { value: false, configurable: true }));
  await submit(page).click();
  await expect(page.getByText('No network found. Please check your internet connection.')).toBeVisible();
  // Being offline is noticed before anything is sent, even the request that prepares the upload.
  expect(await backend.requests('get-pim-attachment-upload-url')).toEqual([]);
  await page.evaluate(() => Reflect.deleteProperty(navigator, 'onLine'));
  // Three ways of saying no: an error status, an empty reply, and a reply that arrives well but
  // reports no success. The app must treat them alike.
  for (const [index, refusal] of [
    { status: 400 },
    { body: null },
    { body: { is_success: false } },
  ].entries()) {
    await backend.control('faults', { match: 'create-pim-enquiry', ...refusal });
    await submit(page).click();
    // The message of the previous attempt may still be on the page, so the new request is awaited
    // first. The count rises to 1, 2 and 3, one for each submission.
    await expect.poll(async () => (await backend.requests('create-pim-enquiry')).length).toBe(index + 1);
    await expect(submit(page)).toBeEnabled();
    await expect(page.getByText('There is an error. Please try again.', { exact: true })).toBeVisible();
  }
  // Only a refusal can be the name's fault.
  await backend.control('faults', { match: 'get-pim-attachment-upload-url', status: 504 });
  await submit(page).click();
  await expect(page.getByText('Upload Failed. Please try again')).toBeVisible();
  await backend.control('faults', { match: 'get-pim-attachment-upload-url', status: 400 });
  await submit(page).click();
  await expect(page.getByRole('dialog', { name: /^Please rename your attached files/ })).toBeVisible();
  await press(page, 'OK');

  // Back asks for confirmation first, and Cancel stays on the form, whose subject and file must
  // still be there.
  await press(page, 'Back');
  await press(page, 'Cancel');
  await expect(page.getByLabel('Subject')).toHaveValue('New address');
  await expect(page.getByText('my letter.pdf')).toBeVisible();
  expect((await backend.control('data')).enquiries).toEqual({});
});

for (const treatment of ['off', 'on']) {
  test(`an enquiry that may have arrived is not simply sent again; GraphQL form ${treatment}`, async ({
    page,
    signIn,
    backend,
  }) => {
    await backend.control('data', { flags: { ms_phase_2c_pim_pss_parent_disabled: treatment } }, 'PATCH');
    await signIn();
    await openFromMenu(page, 'Get in Touch', 'Administrative Matters');
    await page.getByLabel('Subject').fill('New address');
    // The two forms of the request have different names, and the fault has to hit the one in use.
    const match = treatment === 'on' ? 'createPimEnquiry' : 'create-pim-enquiry';
    // The backend stores the enquiry but its reply is lost. The delay of a second leaves time to
    // try going back while it is under way.
    await backend.control('faults', { match, loseReply: true, delayMs: 1000 });
    await submit(page).click();
    // It can't be called back any more.
    await expect(page.getByRole('button', { name: 'Back', exact: true })).toBeDisabled();
    // The browser's own Back must not leave the form either, or the parent would miss the advice
    // that follows.
    await page.goBack();
    await expect(page.getByText(/look for a copy in your email before you submit again/)).toBeVisible();
    await press(page, 'OK');
    // The one enquiry is already stored although the page couldn't confirm it, which is why the
    // parent is told to look for a copy first.
    expect(Object.keys((await backend.control('data')).enquiries)).toHaveLength(1);

    // A refusal is told until the next attempt, and no longer.
    await backend.control('faults', { match, status: 400 });
    await submit(page).click();
    const failure = page.getByText('There is an error. Please try again.', { exact: true });
    await expect(failure).toBeVisible();
    await submit(page).click();
    await expect(page.getByText('Successfully Submitted')).toBeVisible();
    await expect(failure).toBeHidden({ timeout: 3000 });
  });
}

test('allergies are those of the child for whom the form was opened, and none gets lost', async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  // A failure in GraphQL is told by errors in the body. Four replies fail this way, after which
  // the press on the failure button gets through.
  await backend.control('faults', {
    match: 'getChildHealthInfoByChildID',
    body: { errors: [{ message: 'down' }] },
    times: 4,
  });
  await openFromMenu(page, 'Get in Touch', 'Update of Medical Records', 'Food Allergies');
  const failed = page.getByRole('button', { name: 'There is an error. Please try again.' });
  await expect(failed).toBeVisible();
  await attach(page, ['test.pdf', 10]);
  await page.getByRole('checkbox', { name: /^I declare/ }).click();
  // File and declaration are complete, yet submitting must wait: without the recorded allergies
  // the list would be sent without Peanuts.
  await expect(submit(page)).toBeDisabled();
  await failed.click();
  await expect(page.getByRole('checkbox', { name: 'Peanuts' })).toBeChecked();

  await page.getByRole('checkbox', { name: 'Others' }).click();
  // Others without a text says nothing, so it blocks the form until Kiwi is filled in.
  await expect(submit(page)).toBeDisabled();
  await page.getByPlaceholder('Input Here').fill('Kiwi');

  const data = {
    link: 'zozivudavav://OVTabNavigator/OVMessageNavigator/OVMessageRoutes/Message',
    IDChild: 2,
  };
  // Opening a notice for child 2 switches the app to Ben while Ann's form is still open. The form
  // must go on naming Ann, and its enquiry must be sent for her.
  await backend.control('push', { message: { messageId: 'm1', data }, as: 'opened' });
  await expect(page.getByRole('button', { name: 'Switch child, now Ben Tan' })).toBeVisible();
  await page.getByRole('tab', { name: 'More options' }).click();
  await expect(page.getByText('Ann Tan').filter({ visible: true })).toBeVisible();

  // Overnight the school has recorded another one.
  const medicalConditions = ['peanuts', 'sesame'].map(disease => ({ disease, exists: true, remarks: '' }));
  await backend.control('data', { healthInfo: { 1: { foodAllergies: { medicalConditions } } } }, 'PATCH');
  // This press sends nothing yet. The form first takes in the new record and tells the parent, who
  // has to submit again having seen Sesame.
  await submit(page).click();
  await expect(page.getByText(/medical record has changed since you opened this form/)).toBeVisible();
  await expect(page.getByRole('checkbox', { name: 'Sesame' })).toBeChecked();
  await submit(page).click();
  await expect(page.getByText('Successfully Submitted')).toBeVisible();
  const [sent] = Object.values<any>((await backend.control('data')).enquiries);
  expect(sent).toMatchObject({ childID: 1, pimCentreCategoryID: 1212 });
  // The recorded allergy, the parent's own addition and the one found late are all there; the late
  // one comes at the end.
  expect(JSON.parse(sent.updatedData)).toEqual({
    notes: '',
    allergies: ['Peanuts', 'Others: Kiwi', 'Sesame'],
  });
});

test('too many or too large files are told before they are sent', async ({ page, signIn }) => {
  await signIn();
  await openFromMenu(page, 'Get in Touch', 'Notification of Absence');
  // The first file has 10,485,760 bytes, and the second brings the total to one byte more than 10
  // MB.
  await attach(page, ['large.pdf', 10 * 1024 * 1024], ['one.pdf', 1]);
  await expect(page.getByText('Total Upload Size cannot exceed 10MB in size')).toBeVisible();
  await press(page, 'Remove large.pdf');
  await expect(page.getByText('Total Upload Size cannot exceed 10MB in size')).toBeHidden();
  // One file is left from before, so these five make six. The return type is spelled out because
  // TypeScript would otherwise infer an array of mixed values instead of a pair.
  await attach(page, ...[2, 3, 4, 5, 6].map((n): [string, number] => [`${n}.pdf`, 1]));
  await expect(page.getByText('Maximum Document Limit Reached')).toBeVisible();
});

test('a link to a form begins where the parent says what it is about', async ({ page, signIn }) => {
  await signIn();
  await openFromMenu(page, 'Get in Touch', 'Notification of Absence');
  // The link names a form, but the list of topics must open instead, although another form was
  // open already.
  await openLink(page, 'OVMoreOptionsNavigator/OVMoreOptionRoutes/FoodAllergies');
  await expect(page.getByText('Select a topic to get started.')).toBeVisible();
  // One Back reaches the menu, so the form that was open before the link doesn't come up in
  // between.
  await press(page, 'Back');
  await expect(page.getByRole('heading', { name: 'Explore' })).toBeVisible();
});
