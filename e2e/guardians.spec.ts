/*
 * Takes a signed-in parent through adding, linking, editing, resetting and removing guardians,
 * often while replies get lost or the other parent changes the same data. A new guardian goes
 * through `identify`, then `fillWizard`, which stops at the review so that a test can arrange
 * faults before it submits. What the screen says is then compared with the backend's own data and
 * with the requests it received. Patches to that data stand for what others do, so whether one
 * comes before or after a form is opened decides what the form knows.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, openFromMenu, openLink, press, test } from './app';

const PICTURE = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
);

/**
 * The wait for the chooser starts before `open` runs; started afterwards, it could miss the event
 * and hang. The picture is handed over from memory, so no file is needed on disk.
 */
async function pick(page: Page, open: () => Promise<void>) {
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), open()]);
  await chooser.setFiles({ name: 'picture.png', mimeType: 'image/png', buffer: PICTURE });
}

/**
 * Starts from the list of guardians and doesn't wait for the outcome, as tests also use it with
 * input that is turned down.
 */
async function identify(page: Page, number: string, name: string) {
  await press(page, 'Add');
  await press(page, 'Continue');
  await page.getByLabel('NRIC/FIN/Passport Number').fill(number);
  await page.getByLabel("Guardian's Full Name").fill(name);
  await press(page, 'Add Guardian');
}

/**
 * Narrows the search to one child's group, so the checkbox or relationship of a sibling is not hit
 * by mistake.
 */
const child = (page: Page, name: string) => page.getByRole('group', { name });

/**
 * The click toggles, so the child must not be ticked yet. The exact name keeps a longer option
 * that contains the same word from matching.
 */
async function choose(page: Page, name: string, relationship: string) {
  await child(page, name).getByRole('checkbox').click();
  await child(page, name).getByRole('combobox').click();
  await page.getByRole('option', { name: relationship, exact: true }).click();
}

/**
 * Expects `identify` to have passed with a number the school doesn't know. It hands in three
 * pictures, picks Ann and Ben, skips the optional details and sets the password "ab12", which
 * later checks look for.
 */
async function fillWizard(page: Page) {
  await pick(page, () => press(page, 'Upload Image'));
  await press(page, 'Next');
  for (const side of ['Front', 'Back']) {
    // This press only asks where the picture comes from. The chooser opens with "Photo Gallery",
    // so `pick` wraps that press alone.
    await press(page, `Upload Image ${side} Card`);
    await pick(page, () => press(page, 'Photo Gallery'));
  }
  await press(page, 'Next');
  await choose(page, 'Ann Tan', 'Grandmother');
  await choose(page, 'Ben Tan', 'Grandmother');
  await press(page, 'Next');
  await press(page, 'Skip');
  await page.getByLabel('Password', { exact: true }).fill('ab12');
  await page.getByLabel('Confirm Password', { exact: true }).fill('ab12');
  await press(page, 'Next');
  // Waiting here lets the caller set a fault and submit at once, with the review surely on screen.
  await expect(page.getByText('Review Your Guardian Details')).toBeVisible();
}

/**
 * Drags down by 150 pixels in six moves, so that the page sees a gesture and not one jump. The
 * element must be visible already, since a hidden one has no box.
 */
async function pull(from: Locator) {
  const { x, y } = (await from.boundingBox())!;
  const { mouse } = from.page();
  await mouse.move(x, y);
  await mouse.down();
  await mouse.move(x, y + 150, { steps: 6 });
  await mouse.up();
}

/**
 * Reads the data anew on each call and returns a list, so a test notices a guardian who is missing
 * as well as one who was added twice. The full name is looked for in `lastname`, where the app
 * puts all of it.
 */
const guardianNamed = async (backend: any, lastname: string) =>
  Object.values<any>((await backend.control('data')).guardians).filter(each => each.lastname === lastname);

test('grandma becomes a guardian, and gets her login', async ({ page, signIn, backend }) => {
  const said: string[] = [];
  // Listens before the sign-in, so that the search for the password at the end covers the messages
  // of the whole run.
  page.on('console', message => said.push(message.text()));
  // Replaces the browser's share sheet, which a test could not read, and keeps the text on
  // `window`. An init script runs before the page's own scripts, so it has to be in place before
  // the app is loaded.
  await page.addInitScript(() => {
    (navigator as any).share = async ({ text }: ShareData) => void ((window as any).shared = text);
  });
  await signIn();
  await openFromMenu(page, 'Parents & Guardians');
  await identify(page, 'S1234567D', 'Mary Tan');
  await fillWizard(page);
  // The connection breaks when she has been added.
  await backend.control('faults', { match: 'addChildGuardianV2', loseReply: true });
  await press(page, 'Submit');
  await press(page, 'I Understand');
  await expect(page.getByText('Completed')).toBeVisible();
  await expect(page.getByText('You have added Mary Tan as the guardian of your children.')).toBeVisible();

  // One upload each for the photo, the front and the back of the card. A fourth would mean that
  // the lost reply made the app upload again.
  expect((await backend.requests()).filter(({ method }) => method === 'PUT')).toHaveLength(3);
  const added = await backend.requests('addChildGuardianV2');
  // A list must match in length, too, so this also proves that she was sent only once although the
  // reply was lost.
  expect(added.map(({ variables }) => variables)).toMatchObject([
    {
      guardianInfo: { firstname: '', lastname: 'Mary Tan', identificationNo: 'S1234567D' },
      password: 'ab12',
      childRelations: [{ childID: 1, relation: 'grandmother' }, { childID: 2 }],
    },
  ]);
  // `toMatchObject` overlooks additional properties, so that no end date is sent needs a check of
  // its own.
  expect(added[0].variables.childRelations[0]).not.toHaveProperty('to');
  const [{ profilePhotoKey, icFrontImageKey, icBackImageKey }] = await guardianNamed(backend, 'Mary Tan');
  const { files } = await backend.control('data');
  // Compares the order as well: photo, front, back. A left-over file or two swapped card sides
  // would fail here.
  expect(Object.keys(files)).toEqual([profilePhotoKey, icFrontImageKey, icBackImageKey]);

  await press(page, 'Share Login Information');
  await expect(page.getByRole('button', { name: /^Mary Tan/ })).toBeVisible();
  expect(await page.evaluate(() => (window as any).shared)).toBe(
    'You have been registered as Guardian for Ann Tan and Ben Tan. Download Guardian App to check-in / check-out: ' +
      'https://apps.example/android/guardian. You can login using these details: ' +
      'Login ID: S1234567D Password: ab12',
  );
  // The password belongs in the shared text and nowhere else, so storage, address and console are
  // searched for it. Filtering the texts, instead of asking yes or no, lets a failure show which
  // of them held it.
  const stored = await page.evaluate(() => JSON.stringify([{ ...localStorage }, { ...sessionStorage }]));
  expect([stored, page.url(), ...said].filter(text => text.includes('ab12'))).toEqual([]);
  // Neither the filled form nor the PIN can be come back to.
  await page.goBack();
  await expect(page.getByRole('button', { name: 'Parents & Guardians' })).toBeVisible();
});

test('without its pictures a guardian is not sent, and back never sends her twice', async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  await openFromMenu(page, 'Parents & Guardians');
  await identify(page, 'S1234567D', 'Mary Tan');
  await fillWizard(page);
  // Only the card pictures are refused; the photo may well arrive. One picture missing has to be
  // enough to hold her back.
  await backend.control('faults', { match: 'guardian-cards', status: 403 });
  await press(page, 'Submit');
  await press(page, 'I Understand');
  await expect(page.getByText('Upload Failed. Please try again')).toBeVisible();
  await expect(page.getByText('Review Your Guardian Details')).toBeVisible();
  expect(await backend.requests('addChildGuardianV2')).toEqual([]);

  // The wizard is still filled, so a second submit must do without choosing the pictures again.
  await press(page, 'Submit');
  await press(page, 'I Understand');
  await expect(page.getByText('Completed')).toBeVisible();
  // Back from the last page has to skip the review, where a second submit would be possible.
  await page.goBack();
  await expect(page.getByText('Registered Guardians')).toBeVisible();
  expect(await guardianNamed(backend, 'Mary Tan')).toHaveLength(1);
});

test('a password that was reset while a link covered the guardian is told of on the way back', async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  await openFromMenu(page, 'Parents & Guardians');
  await press(page, /^Lian Goh/);
  await press(page, 'Reset Password');
  await page.getByLabel('Password', { exact: true }).fill('new7');
  await page.getByLabel('Confirm Password', { exact: true }).fill('new7');
  // The delay leaves two seconds to cover the profile with another screen while the request is
  // under way.
  await backend.control('faults', { match: 'resetGuardianPassword', delayMs: 2000 });
  await press(page, 'Submit');
  const sent = () => backend.requests('resetGuardianPassword');
  // Opening the link earlier could leave the screen before anything was sent.
  await expect.poll(async () => (await sent()).length).toBe(1);
  await openLink(page, 'OVMoreOptionsNavigator/OVMoreOptionRoutes/EditPhoneNumber');
  // The field can be filled only when the link's screen is up, so this also waits for it.
  await page.getByLabel('Contact No.').fill('9123');
  // Going back only after the answer shows that the message was kept for a screen that was covered
  // when it came.
  await expect.poll(async () => (await sent())[0].status).toBe(200);
  await press(page, 'Back');
  await expect(page.getByText('You have reset your guardian Password')).toBeVisible();
});

test('whom the school knows is linked by her number and name', async ({ page, signIn, backend }) => {
  await signIn();
  await openFromMenu(page, 'Parents & Guardians');
  // Both fields are wrong at once: the hyphen is a special character, and a lone space counts as
  // nothing. Each must get its message before the backend is asked at all.
  await identify(page, 'S123-4567D', ' ');
  await expect(page.getByText('Special characters are not allowed')).toBeVisible();
  await expect(page.getByText('Required', { exact: true })).toBeVisible();
  expect(await backend.requests('verifyAddGuardian')).toEqual([]);

  // The backend's own words have to reach the parent, not a general error.
  await backend.control('faults', {
    match: 'verifyAddGuardian',
    body: { errors: [{ message: 'This number is blocked' }], data: null },
    times: 4,
  });
  await page.getByLabel('NRIC/FIN/Passport Number').fill('S7654321Z');
  await page.getByLabel("Guardian's Full Name").fill('Rosa Lim');
  await press(page, 'Add Guardian');
  await expect(page.getByRole('alert')).toContainText('This number is blocked');
  // The number is known, but the name doesn't belong to it, so knowing a number alone is not
  // enough to link somebody.
  await page.getByLabel("Guardian's Full Name").fill('Rosa Tan');
  await press(page, 'Add Guardian');
  await expect(page.getByText("Guardian's full name is incorrect")).toBeVisible();
  await page.getByLabel("Guardian's Full Name").fill('Rosa Lim');
  await press(page, 'Add Guardian');
  // She is on record already, so the way leads straight to the children, without pictures or a
  // password.
  await expect(page.getByRole('button', { name: 'Discard' })).toBeVisible();
  await choose(page, 'Cai Tan', 'Aunt');
  await press(page, 'Next');
  await press(page, 'I Understand');
  await press(page, 'Done');
  await expect(page.getByText('Registered Guardians')).toBeVisible();
  const [{ links, profilePhotoKey }] = await guardianNamed(backend, 'Rosa Lim');
  expect(links).toMatchObject({ 3: { relation: 'aunt', to: null } });
  // Linking must leave the photo she already had in place.
  expect(profilePhotoKey).toBe('guardians/204.png');
});

test('a guardian whom nobody confirmed is found at the next try, with what was changed since', async ({
  page,
  signIn,
  backend,
}) => {
  // Triples the time limit, as this test goes through the wizard and then through several failing
  // submits.
  test.slow();
  await signIn();
  await openFromMenu(page, 'Parents & Guardians');
  await identify(page, 'S1234567D', 'Mary Tan');
  await fillWizard(page);
  // She is added, but the reply is lost, and the question whether she exists is answered with
  // nobody. The app can't confirm her and has to report an error, though her record is there.
  await backend.control('faults', { match: 'addChildGuardianV2', loseReply: true });
  const body = { data: { verifyAddGuardian: null } };
  await backend.control('faults', { match: 'verifyAddGuardian', body, times: 3 });
  await press(page, 'Submit');
  await press(page, 'I Understand');
  await expect(page.getByRole('alert')).toBeVisible();
  // Closes the banner, so that the next check can't be satisfied by the old one.
  await page.getByRole('alert').getByRole('button').click();

  // Nor is she sent again while nobody can say.
  await backend.control('faults', { match: 'verifyAddGuardian', status: 500, times: 3 });
  await press(page, 'Submit');
  await press(page, 'I Understand');
  await expect(page.getByRole('alert')).toContainText('There is an error. Please try again.');
  // Still the one request from the first submit. With the lookup failing, sending again could add
  // her twice.
  expect(await backend.requests('addChildGuardianV2')).toHaveLength(1);

  // The steps keep what was chosen.
  await press(page, 'Back');
  // The phone's own way back goes one step back, too.
  await page.goBack();
  // Waits until the step has really changed; the next press could otherwise still land on the
  // password step's own button.
  await expect(page.getByLabel('Password', { exact: true })).toBeHidden();
  await press(page, 'Back');
  await expect(child(page, 'Ann Tan').getByRole('checkbox')).toBeChecked();
  await expect(child(page, 'Ben Tan').getByRole('combobox')).toContainText('Grandmother');
  await expect(child(page, 'Cai Tan').getByRole('checkbox')).not.toBeChecked();
  await press(page, 'Next');
  await press(page, 'Skip');
  // Another password than in the first submit. The record made then holds "ab12", so finding
  // "cd34" at the end proves that it was brought up to date and not merely accepted.
  await page.getByLabel('Password', { exact: true }).fill('cd34');
  await page.getByLabel('Confirm Password', { exact: true }).fill('cd34');
  await press(page, 'Next');
  await press(page, 'Submit');
  await press(page, 'I Understand');
  await expect(page.getByText('Completed')).toBeVisible();
  // A list of one: the retry has changed the guardian who was there and added no second one.
  expect(await guardianNamed(backend, 'Mary Tan')).toMatchObject([
    { password: 'cd34', links: { 1: {}, 2: {} } },
  ]);
});

test('a double tap ends at the next step, and one step back keeps what was typed', async ({
  page,
  signIn,
}) => {
  await signIn();
  await openFromMenu(page, 'Parents & Guardians');
  await identify(page, 'S1234567D', 'Mary Tan');
  await fillWizard(page);
  // From the review, the three presses lead back over the password and the optional details to the
  // choice of children, step 3.
  await press(page, 'Back');
  await press(page, 'Back');
  // "Skip" lies where "Next" was.
  await press(page, 'Back');
  // The first click opens step 4. If the second one counted, it would hit "Skip" and end at step
  // 5.
  await page.getByRole('button', { name: 'Next', exact: true }).dblclick();
  const heading = page.getByRole('heading', { name: 'Step 4 of 6, Personal Details (optional)' });
  await expect(heading).toBeFocused();
  await page.getByLabel('Contact Number').fill('91234567');
  // Leaves the step without "Next", so the number has to be kept even though it was never
  // confirmed.
  await press(page, 'Back');
  await press(page, 'Next');
  await expect(page.getByLabel('Contact Number')).toHaveValue('91234567');
});

test('both parents add the same grandmother', async ({ page, signIn, backend }) => {
  await signIn();
  await openFromMenu(page, 'Parents & Guardians');
  await identify(page, 'S1234567D', 'Mary Tan');
  await fillWizard(page);
  const { guardians } = await backend.control('data');
  // Copies an existing guardian and gives her the number, name and children typed in the form. The
  // password "dads" is what tells the other parent's record from ours.
  const added = { ...guardians[203], ID: 209, firstname: '', lastname: 'Mary Tan', password: 'dads' };
  const links = { 1: guardians[203].links[1], 2: guardians[203].links[1] };
  const theirs = { ...added, identificationNo: 'S1234567D', links };
  // Comes after the wizard is filled: had she been there before, `identify` would have found her
  // and led another way.
  await backend.control('data', { guardians: { 209: theirs } }, 'PATCH');
  // A 504 leaves open whether she was added. A look at the data finds a matching guardian, yet the
  // app must not take her for its own and claim success with a password that doesn't work.
  await backend.control('faults', { match: 'addChildGuardianV2', status: 504 });
  await press(page, 'Submit');
  await press(page, 'I Understand');
  await expect(page.getByRole('alert')).toBeVisible();
  await expect(page.getByText('Completed')).toBeHidden();
  await press(page, 'Submit');
  await press(page, 'I Understand');
  await expect(page.getByRole('alert')).toContainText('Guardian already exists');
  // Neither doubled nor overwritten: the other parent's password has survived both submits.
  expect(await guardianNamed(backend, 'Mary Tan')).toMatchObject([{ password: 'dads' }]);
});

test('who was taken off a child meanwhile is not said to have more time', async ({
  page,
  signIn,
  backend,
}) => {
  const { guardians } = await backend.control('data');
  // Guardian 203 also gets a link to child 3, copied from her link to child 1. It must outlast a
  // save by a form that can't show that child.
  const links = { 3: guardians[203].links[1] };
  // Cai has left: the app shows him nowhere.
  const children = { 3: { enrolmentStatus: 'withdrawn' } };
  await backend.control('data', { children, guardians: { 203: { links } } }, 'PATCH');
  await signIn();
  await openFromMenu(page, 'Parents & Guardians');
  await press(page, /^Bee Ong/);
  await page.getByRole('link', { name: 'Edit' }).click();
  await expect(child(page, 'Ann Tan').getByRole('checkbox')).toBeChecked();
  await expect(child(page, 'Cai Tan')).toBeHidden();
  await child(page, 'Ann Tan').getByRole('combobox').click();
  await page.getByRole('option', { name: 'Grandmother', exact: true }).click();
  // A null removes the link. The form is open by now and still shows Ann as ticked, so what it
  // would save is out of date.
  await backend.control('data', { guardians: { 203: { links: { 1: null } } } }, 'PATCH');
  await press(page, 'Save');
  await press(page, 'I Understand');
  await expect(page.getByRole('alert')).toContainText('Somebody else has changed this guardian');
  // The refused save has also brought the form up to date, so the parent sees what has changed
  // before deciding again.
  await expect(child(page, 'Ann Tan').getByRole('checkbox')).not.toBeChecked();
  // Only the tick is renewed. The relationship chosen before the refusal must still be there, as
  // "grandmother" is expected in the saved link.
  await child(page, 'Ann Tan').getByRole('checkbox').click();
  await press(page, 'Save');
  await press(page, 'I Understand');
  await expect(page.getByText('Guardian details changes saved.')).toBeVisible();
  const saved = (await backend.control('data')).guardians[203].links;
  expect(saved).toMatchObject({ 1: { relation: 'grandmother' }, ...links });
});

test('what is done to a guardian hits nobody else', async ({ page, signIn, backend }) => {
  await signIn();
  await openFromMenu(page, 'Parents & Guardians');
  // Bee is opened first so that anything kept from her profile would show when Lian is acted upon.
  await press(page, /^Bee Ong/);
  await expect(page.getByText('The photo shows somebody else.', { exact: true })).toBeVisible();
  await press(page, 'Back');
  // Keeps the fresh list away for a while, so that Lian's profile is open before it has arrived.
  // Until then, removing her must not be offered.
  await backend.control('faults', { match: 'getAllGuardianV2', delayMs: 1500, times: 2 });
  await press(page, /^Lian Goh/);
  await expect(page.getByText("Guardian's Profile")).toBeVisible();
  await expect(page.getByRole('button', { name: 'Remove Guardian' })).toBeHidden();

  await press(page, 'Reset Password');
  await page.getByLabel('Password', { exact: true }).fill('new7');
  await page.getByLabel('Confirm Password', { exact: true }).fill('new7');
  await press(page, 'Submit');
  await expect(page.getByText('Successful', { exact: true })).toBeVisible();
  await expect(page.getByText('You have reset your guardian Password')).toBeVisible();
  await press(page, 'Close');

  await press(page, /^Lian Goh/);
  await expect(page.getByRole('button', { name: 'Remove Guardian' })).toBeVisible();
  // Another child comes into view before the parent is back; the profile is still about Ann.
  await openLink(page, 'OVMoreOptionsNavigator/OVMoreOptionRoutes/Health/2');
  await press(page, 'Back');
  // The answer carries no error but no result either, and she is still linked. It must not pass
  // for a success.
  await backend.control('faults', {
    match: 'removeChildGuardianV2',
    body: { data: { removeChildGuardianV2: null } },
  });
  await press(page, 'Remove Guardian');
  await press(page, 'Confirm');
  await expect(page.getByRole('alert')).toContainText('There is an error. Please try again.');
  // She is gone, though nobody gets to hear it.
  await backend.control('faults', { match: 'removeChildGuardianV2', loseReply: true });
  await press(page, 'Remove Guardian');
  await press(page, 'Confirm');
  await expect(page.getByText('Guardian removed successfully.')).toBeVisible();
  const { guardians } = await backend.control('data');
  // The reset reached Lian, and the removal took only her link to Ann; the one to Ben stays.
  expect(guardians[201]).toMatchObject({ password: 'new7', links: { 2: { relation: 'grandmother' } } });
  // The match above would let a left-over link to child 1 pass, so the keys are compared in full.
  expect(Object.keys(guardians[201].links)).toEqual(['2']);
  // Bee keeps her first password and her link.
  expect(guardians[203]).toMatchObject({ password: 'ab12', links: { 1: { relation: 'aunt' } } });
});

test('saving a guardian keeps what was typed before a new photo, and what the other parent has changed', async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  await openFromMenu(page, 'Parents & Guardians');
  await press(page, /^Bee Ong/);
  await page.getByRole('link', { name: 'Edit' }).click();
  // Meanwhile the other parent lets her fetch Ben.
  const links = { 2: { relation: 'aunt', otherRelation: '', from: '2026-01-01', to: null } };
  // Patched while the form is open, so the form knows neither the new link nor the email. A save
  // that sent back its own old picture of her would wipe out both.
  await backend.control('data', { guardians: { 203: { links, email: 'bee@example.com' } } }, 'PATCH');
  await page.getByLabel('Contact No.').fill('91234567');
  await page.getByLabel("Guardian's Full Name").fill('');
  // Scrolls to the end of the form, so that the empty name is out of sight when "Save" is pressed.
  // The error must then be brought into view by the app.
  await child(page, 'Cai Tan').getByRole('button').last().scrollIntoViewIfNeeded();
  await expect(page.getByLabel("Guardian's Full Name")).not.toBeInViewport();
  await press(page, 'Save');
  await expect(page.getByText('Required', { exact: true })).toBeInViewport();
  await page.getByLabel("Guardian's Full Name").fill('Bee Leng Ong');
  // The photo is picked last, since the answer to it must not reset the fields typed before.
  await pick(page, () => press(page, 'Change Photo'));
  // An empty answer doesn't mean that nobody wants her any more.
  const body = { data: { getAllGuardianV2: null } };
  await backend.control('faults', { match: 'getAllGuardianV2', body });
  await press(page, 'Save');
  await press(page, 'I Understand');
  await expect(page.getByRole('alert')).toContainText('There is an error. Please try again.');
  // The change is made, but its reply is lost, so the app has to find out by itself that it was
  // saved.
  await backend.control('faults', { match: 'updateChildGuardianV2', loseReply: true });
  await press(page, 'Save');
  await press(page, 'I Understand');
  await expect(page.getByText('Guardian details changes saved.')).toBeVisible();
  const [saved] = await guardianNamed(backend, 'Bee Leng Ong');
  // The photo has a new key, while the card picture, which nobody touched, keeps its old one.
  expect(saved.profilePhotoKey).toContain('guardian-photos/');
  expect(saved.icFrontImageKey).toBe('guardians/203-front.png');
  expect(saved).toMatchObject({ email: 'bee@example.com', mobilePhone: '91234567' });
  expect(saved.links).toMatchObject({ 1: { relation: 'aunt' }, ...links });
});

test('a session that ended is all that is said of a change', async ({ page, signIn, backend }) => {
  await signIn();
  await openFromMenu(page, 'Parents & Guardians');
  await press(page, /^Bee Ong/);
  await page.getByRole('link', { name: 'Edit' }).click();
  await pick(page, () => press(page, 'Change Photo'));
  await backend.endTokens();
  // With the password changed as well, the session can't be renewed silently, so the parent really
  // has to log in again.
  await backend.control('data', { people: { 101: { password: 'changed' } } }, 'PATCH');
  await press(page, 'Save');
  await press(page, 'I Understand');
  await expect(page.getByText('Account access expired or invalid. Please try to login again.')).toBeVisible();
  // The upload of the new photo fails for the same reason, but a second message about it would
  // mislead.
  await expect(page.getByText('Upload Failed. Please try again')).toBeHidden();
});

test("the parent's own photo changes only when it has arrived", async ({ page, signIn, backend }) => {
  await signIn();
  await openFromMenu(page, 'My Profile', 'My Profile');
  await page.getByRole('link', { name: 'Edit' }).click();
  // The upload is refused, so no key may be saved: it would point to a picture that isn't there.
  await backend.control('faults', { match: 'guardian-photos', status: 403 });
  await pick(page, () => press(page, 'Change Photo'));
  await expect(page.getByText('Upload Failed. Please try again')).toBeVisible();
  expect(await backend.requests('saveChildGuardianImageKey')).toEqual([]);

  // It shows at once, whatever becomes of the question for the rest.
  await backend.control('faults', { match: 'me', status: 500, body: {}, times: 9 });
  await pick(page, () => press(page, 'Change Photo'));
  await expect(page.getByRole('img', { name: 'Mei Tan' })).toHaveAttribute('src', /guardian-photos/);
  await press(page, 'Back');
  await expect(page.getByRole('img', { name: 'Mei Tan' })).toHaveAttribute('src', /guardian-photos/);
});

test('guardians who could not be fetched are not called none', async ({ page, signIn, backend }) => {
  await signIn();
  // The status says 200 and the list is null. Only the errors beside it tell a failure from a
  // parent without guardians.
  await backend.control('faults', {
    match: 'getAllGuardianV2',
    status: 200,
    body: { errors: [{ message: 'down' }], data: null },
    times: 4,
  });
  await openFromMenu(page, 'Parents & Guardians');
  await press(page, 'There is an error. Please try again.');
  await expect(page.getByText('Registered Guardians')).toBeVisible();
  // This hint belongs to an empty list. Cai, who has no guardian, gets it at the end of the test.
  await expect(page.getByText(/^To add a guardian/)).toBeHidden();

  // One label is changed, and the text for one reason of rejection is taken away.
  const categories = {
    non_parent_relationship: { aunt: 'Auntie' },
    guardian_rejection_reason: { other: null },
  };
  await backend.control('data', { categories }, 'PATCH');
  // Pulling must fetch the labels again as well as the guardians. Where the reason has no text, a
  // plain "Rejected" is expected.
  await pull(page.getByText('Registered Guardians'));
  await expect(page.getByText('Auntie', { exact: true })).toBeVisible();
  await expect(page.getByText('Rejected', { exact: true })).toBeVisible();

  await press(page, 'Switch child, now Ann Tan');
  await press(page, /^Cai Tan/);
  await expect(page.getByText(/^To add a guardian/)).toBeVisible();
});
