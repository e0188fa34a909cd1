/*
 * Walks the app in a browser through check-in and check-out, by the code at the door and by link,
 * and compares what the screen says with the requests the backend received. Tests shape the
 * backend's data, in general before signing in, and plant a fault just before the step that should
 * meet it. Many move child 2 to centre 15: that leaves child 1 as the only one at centre 12, whose
 * code is held up, so no choice of children comes between scan and result. Where something must
 * not appear, tests first wait with `atRest`, because a check for absence passes at once.
 */
import { signOn } from './app';
import { doubleTap, expect, press, test } from './camera';
import { ADD, CENTRE_12, choose, fillMissingRecord, openRecord, record, scanFor, today } from './door';

const EXPIRED = 'old.ImEsYiwxMiI=.y';
const CHECK = 'check-valid-qr-code-expiration';

// The flag decides how records travel: `on` sends them as the GraphQL mutation, `off` to the
// service's own address. Both tests have to hold for either way.
for (const form of ['service', 'GraphQL']) {
  test(`a check-in whose reply is lost is one record and a success, ${form} form`, async ({
    page,
    signIn,
    holdCode,
    backend,
  }) => {
    const flags = { ms_attendance_parent_disabled: form === 'GraphQL' ? 'on' : 'off' };
    // An earlier visit of the day must not pass for this one.
    const checkIns = { ...record(9001, 1, 'check_in', '00:01'), ...record(9002, 1, 'check_out', '00:02') };
    await backend.control('data', { flags, checkIns, children: { 2: { fkCentre: 15 } } }, 'PATCH');
    // Counts today's check-ins of child 1 in the backend's own data. Record 9001 is one of them,
    // so the count starts at 1, not 0.
    const recorded = async () =>
      Object.values<any>((await backend.control('data')).checkIns).filter(
        ({ fkChild, type, date }) => fkChild === 1 && type === 'check_in' && date === today(),
      );
    await holdCode(CENTRE_12);
    await signIn();
    const match = form === 'GraphQL' ? 'addChildCheckInCheckOut' : ADD;

    // This request fails before anything is stored. The app then has to report a failure, although
    // the morning's check-in is there for it to find, and the count stays at 1.
    await backend.control('faults', { match, status: 500 });
    await scanFor(page, 'Check-In 登入');
    // The backend is asked several times, as the record may still come.
    await expect(page.getByText('Check-in Unsuccessful')).toBeVisible({ timeout: 25_000 });
    await press(page, 'OK');
    expect(await recorded()).toHaveLength(1);

    // Here the backend stores the record and only its answer gets lost. The app has to find the
    // record and report success; the count goes from 1 to 2, and a blind second sending would make
    // it 3.
    await backend.control('faults', { match, loseReply: true });
    await scanFor(page, 'Check-In 登入');
    await expect(page.getByText('Check-In Successful')).toBeVisible();
    await expect(page.getByText('Ann Tan', { exact: true })).toBeVisible();
    expect(await recorded()).toHaveLength(2);
  });

  test(`two children come and go by the code at the door, ${form} form`, async ({
    page,
    signIn,
    holdCode,
    backend,
  }) => {
    const isGraphQL = form === 'GraphQL';
    const flags = { ms_attendance_parent_disabled: isGraphQL ? 'on' : 'off' };
    await backend.control('data', { flags }, 'PATCH');
    await holdCode(CENTRE_12);
    await signIn();
    for (const text of ['Check-in / Check-out', 'Welcome back,', '欢迎', 'Mei Tan']) {
      await expect(page.getByText(text, { exact: true })).toBeVisible();
    }

    await scanFor(page, 'Check-In 登入');
    await choose(page, 'Ann Tan', 'Ben Tan');
    await press(page, 'Check in');
    await expect(page.getByText('Check-In Successful')).toBeVisible();
    await expect(page.getByText('Ann Tan\nBen Tan')).toBeVisible();
    await press(page, 'Done');

    // Only child 2 leaves, so the success must name that child alone; the exact match would not
    // accept the two names joined by a line break.
    await scanFor(page, 'Check-Out 退出');
    await choose(page, 'Ben Tan');
    await press(page, 'Check out');
    await expect(page.getByText('Check-Out Successful')).toBeVisible();
    await expect(page.getByText('Ben Tan', { exact: true })).toBeVisible();

    // One request carries the check-in of both children and one the check-out of child 2, which
    // makes 2. The other form has to stay at 0, so no record travels both ways.
    expect(await backend.requests(ADD)).toHaveLength(isGraphQL ? 0 : 2);
    expect(await backend.requests('addChildCheckInCheckOut')).toHaveLength(isGraphQL ? 2 : 0);
  });
}

test('the only child at the centre is checked in without a question', async ({
  page,
  signIn,
  holdCode,
  backend,
}) => {
  await backend.control('data', { children: { 2: { fkCentre: 15 } } }, 'PATCH');
  await holdCode(CENTRE_12);
  await signIn();
  await scanFor(page, 'Check-In 登入');
  await expect(page.getByText('Check-In Successful')).toBeVisible();
  await expect(page.getByText('Ann Tan', { exact: true })).toBeVisible();
  // Compares the whole body, so an additional field fails the test as well as a wrong one.
  expect((await backend.requests(ADD)).map(({ body }) => body)).toEqual([
    { centre_id: 12, check_in_out_type: 'check_in', child_ids: [1], dropped_by: 1101, source: 'qr_code' },
  ]);
});

test('a double tap does what one tap does, with the code in view all the time', async ({
  page,
  signIn,
  holdCode,
  backend,
  atRest,
}) => {
  await backend.control('data', { children: { 2: { fkCentre: 15 } } }, 'PATCH');
  await holdCode(CENTRE_12);
  await signIn();
  const scanner = page.getByRole('dialog', { name: 'Scan the code' });
  // Two taps must open one scanner. With the code still in view, a second one would scan it again
  // and send a second record.
  await doubleTap(page, page.getByRole('button', { name: 'Check-In 登入' }));
  await expect(scanner).toBeVisible();
  await expect(page.getByText('Check-In Successful')).toBeVisible();

  // The second tap can land on the screen that appears beneath the result, where it must not start
  // another scan.
  await doubleTap(page, page.getByRole('button', { name: 'Done' }));
  await expect(page.getByText('Welcome back,')).toBeVisible();
  // Gives a wrongly opened scanner the time to show up before the test looks for its absence.
  await atRest();
  await expect(scanner).toBeHidden();
  await expect(page.getByText('Welcome back,')).toBeVisible();
  expect(await backend.requests(ADD)).toHaveLength(1);
});

test('a foreign code and an expired one say what they are', async ({ page, signIn, holdCode, backend }) => {
  await holdCode('abc');
  await signIn();
  const button = page.getByRole('button', { name: 'Check-In 登入' });
  await expect(button).toBeEnabled();
  await button.click();
  await expect(page.getByText('QR Code is invalid.')).toBeVisible();
  await expect(page.getByText('Invalid QR Code. Please approach centre staff.')).toBeVisible();
  // The app turns this code down by itself; the backend is never asked about it.
  expect(await backend.requests(CHECK)).toHaveLength(0);
  await press(page, 'OK');

  await holdCode(EXPIRED);
  await button.click();
  await expect(page.getByText('Unsuccessful', { exact: true })).toBeVisible();
  await expect(page.getByText('You have scanned an expired QR Code. Please try again.')).toBeVisible();
  // Covers both codes: neither has led to a record.
  expect(await backend.requests(ADD)).toHaveLength(0);
});

test('a check-out first completes the check-in that nobody confirmed', async ({
  page,
  signIn,
  holdCode,
  backend,
}) => {
  // Child 1's check-in still awaits confirmation, while child 2's was made without that status.
  // New check-ins start as pending too, so the check-out that follows a completed check-in must
  // not wait for somebody to confirm it.
  const checkIns = {
    ...record(9001, 1, 'check_in', '00:01', 'pending'),
    ...record(9002, 2, 'check_in', '00:01'),
  };
  await backend.control('data', { checkIns, newCheckInStatus: 'pending' }, 'PATCH');
  await holdCode(CENTRE_12);
  await signIn();
  await scanFor(page, 'Check-Out 退出');
  await choose(page, 'Ann Tan', 'Ben Tan');
  await press(page, 'Check out');
  await fillMissingRecord(page);
  await expect(page.getByText('Check-Out Successful')).toBeVisible();
  await expect(page.getByText('Ann Tan\nBen Tan')).toBeVisible();
  // Child 2 can leave at once, so that request comes first. For child 1 the form first sends the
  // missing check-in, and only then the check-out; the other order would check out a child who
  // isn't in.
  const sent = (await backend.requests(ADD)).map(({ body }) => [body.check_in_out_type, ...body.child_ids]);
  expect(sent).toEqual([
    ['check_out', 2],
    ['check_in', 1],
    ['check_out', 1],
  ]);
});

test('a child whose record was dismissed is not among the successful ones', async ({
  page,
  signIn,
  holdCode,
}) => {
  await holdCode(CENTRE_12);
  await signIn();
  await scanFor(page, 'Check-Out 退出');
  await choose(page, 'Ann Tan', 'Ben Tan');
  await press(page, 'Check out');
  await expect(page.getByText('Add Missing Record')).toBeVisible();
  // Neither child has a check-in here, so each gets a form. The success at the end names child 1
  // alone, so the form dismissed here is child 2's.
  await press(page, 'Back');
  // The first form has to be gone before the next is filled in, or the input could go into the one
  // that is closing.
  await expect(page.getByText('Add Missing Record')).toBeHidden();
  await fillMissingRecord(page);
  await expect(page.getByText('Check-Out Successful')).toBeVisible();
  await expect(page.getByText('Ann Tan', { exact: true })).toBeVisible();
});

test('who was checked out is told although the other child lacks a record and is dismissed', async ({
  page,
  signIn,
  holdCode,
  backend,
}) => {
  // Only child 2 has a check-in, so one check-out can go through while child 1 still needs a form.
  await backend.control('data', { checkIns: record(9002, 2, 'check_in', '00:01') }, 'PATCH');
  await holdCode(CENTRE_12);
  await signIn();
  await scanFor(page, 'Check-Out 退出');
  await choose(page, 'Ann Tan', 'Ben Tan');
  await press(page, 'Check out');
  await expect(page.getByText('Add Missing Record')).toBeVisible();
  // Waits until child 2's check-out has reached the backend, so that dismissing the form happens
  // with a record already sent, which the parent must still hear about.
  await expect.poll(() => backend.requests(ADD)).toHaveLength(1);
  await press(page, 'Back');
  await expect(page.getByText('Check-Out Successful')).toBeVisible();
  await expect(page.getByText('Ben Tan', { exact: true })).toBeVisible();
});

test('a check-in that fails never looks like one that worked', async ({
  page,
  context,
  signIn,
  holdCode,
  backend,
}) => {
  await backend.control('data', { children: { 2: { fkCentre: 15 } } }, 'PATCH');
  await holdCode(CENTRE_12);
  await signIn();
  const failed = page.getByText('Check-in Unsuccessful');
  // The second fault is an answer that arrives but says `value: false`. The app has to read the
  // body, not just notice that a reply came.
  for (const fault of [{ status: 500 }, { body: { value: false } }]) {
    await backend.control('faults', { match: ADD, ...fault });
    await scanFor(page, 'Check-In 登入');
    await expect(failed).toBeVisible();
    await expect(page.getByText(/Please try again or approach centre staff to update/)).toBeVisible();
    await press(page, 'OK');
  }

  let sent = 0;
  // Cuts the network at the moment the record is sent. Going offline before the abort makes any
  // later look at the backend fail as well, so the app can't learn what became of the record. The
  // request never reaches the backend, hence the counter here instead of `backend.requests`.
  await page.route(`**/${ADD}`, async route => {
    sent++;
    await context.setOffline(true);
    await route.abort();
  });
  await scanFor(page, 'Check-In 登入');
  await expect(failed).toBeVisible();
  await press(page, 'OK');
  const button = page.getByRole('button', { name: 'Check-In 登入' });
  // The app must not send the record again on its own.
  expect(sent).toBe(1);
  await expect(page.getByText('Check-In Successful')).toBeHidden();
  await expect(button).toBeEnabled();
});

test('a request that fails is no answer: the code still counts, and the buttons stay', async ({
  page,
  signIn,
  holdCode,
  backend,
  atRest,
}) => {
  await backend.control('data', { children: { 2: { fkCentre: 15 } } }, 'PATCH');
  await holdCode(CENTRE_12);
  await signIn();
  const button = page.getByRole('button', { name: 'Check-In 登入' });
  await expect(button).toBeEnabled();
  // Lets the requests of the start finish, so that the faults below meet the scan and not them.
  await atRest();
  for (const match of [CHECK, 'get-level-by-child-ids']) {
    await backend.control('faults', { match, status: 500 });
    await button.click();
    await expect(page.getByText('Check-in Unsuccessful')).toBeVisible();
    // A failed request says nothing about the code, so the parent must not read that it is invalid
    // or expired.
    await expect(page.getByText(/QR Code/)).toBeHidden();
    await press(page, 'OK');
    await expect(button).toBeEnabled();
  }
  // The same code, held up all along, is accepted once the backend answers again.
  await button.click();
  await expect(page.getByText('Check-In Successful')).toBeVisible();
});

test('on a small phone the note on the identity card leaves both buttons free', async ({
  page,
  signIn,
  backend,
}) => {
  await page.setViewportSize({ width: 320, height: 568 });
  const schoolConfig = { enable_guardian_nric_missing_alert: 'true' };
  await backend.control('data', { schoolConfig, people: { 101: { nricStatus: 'pending' } } }, 'PATCH');
  await signIn();
  await press(page, 'Later');
  // Repeats until the layout has settled. An element that isn't visible has no box, so reading its
  // position throws and leads to another try.
  await expect(async () => {
    const note = (await page.getByText(/You need to upload a photo/).boundingBox())!;
    const button = (await page.getByRole('button', { name: 'Check-Out 退出' }).boundingBox())!;
    // The button's lower edge may touch the note but not reach into it: a button at 400 with a
    // height of 60 ends at 460, so the note has to begin at 460 or below.
    expect(button.y + button.height).toBeLessThanOrEqual(note.y);
  }).toPass();
});

test('a start opens with the children of last time, and with none of their records', async ({
  page,
  signIn,
  backend,
  atRest,
}) => {
  // Gives children 1 to 3 a check-in each, with the ids 9001 to 9003. With everyone in, Check-In
  // is disabled and Check-Out enabled.
  const checkIns = Object.assign({}, ...[1, 2, 3].map(id => record(9000 + id, id, 'check_in', '00:01')));
  await backend.control('data', { checkIns }, 'PATCH');
  await signIn();
  const button = page.getByRole('button', { name: 'Check-In 登入' });
  await expect(page.getByRole('button', { name: 'Check-Out 退出' })).toBeEnabled();
  await expect(button).toBeDisabled();
  await atRest();
  // Holds answers back for 30 seconds, so what the reloaded page shows at first can only come from
  // the phone.
  await backend.control('faults', { match: '', delayMs: 30_000, times: 1000 });
  await page.reload();
  // Enabled, although all three children are checked in on the backend: the children are
  // remembered, their records are not. Remembered records would have left the button disabled, and
  // on another day wrongly so.
  await expect(button).toBeEnabled();
});

test('closing the scanner ends its scan, and switches the camera off', async ({
  page,
  signIn,
  holdCode,
  backend,
  atRest,
}) => {
  // Runs before the page's own scripts on every load, so the app only ever gets the wrapped
  // `getUserMedia`. The camera counts as on while any track handed out is still live; stopping a
  // track ends it. The original is bound because browser methods fail without their object.
  await page.addInitScript(() => {
    const { mediaDevices } = navigator;
    const open = mediaDevices.getUserMedia.bind(mediaDevices);
    const tracks: MediaStreamTrack[] = [];
    Object.assign(window, { isCameraOn: () => tracks.some(({ readyState }) => readyState === 'live') });
    mediaDevices.getUserMedia = async wish => {
      const stream = await open(wish);
      tracks.push(...stream.getTracks());
      return stream;
    };
  });
  // Keeps the answer about the code back for 8 seconds, which leaves time to close the scanner
  // while its scan is still under way.
  const holdUpCheck = () => backend.control('faults', { match: CHECK, delayMs: 8000 });
  const isCameraOn = () => page.evaluate(() => (window as any).isCameraOn());
  await backend.control('data', { children: { 2: { fkCentre: 15 } } }, 'PATCH');
  await holdCode(CENTRE_12);
  await signIn();
  await holdUpCheck();
  await scanFor(page, 'Check-In 登入');
  // Without this wait the scanner could be closed before it has read the code, and there would be
  // no scan to end.
  await expect.poll(() => backend.requests(CHECK)).toHaveLength(1);
  expect(await isCameraOn()).toBe(true);
  await page.getByRole('button', { name: 'Close' }).last().click();
  await expect.poll(isCameraOn).toBe(false);

  // The code is still held up; only the new scan counts, and it is a check-out.
  await scanFor(page, 'Check-Out 退出');
  // The children have no check-in, so a check-out leads to this form. A check-in coming out of the
  // closed scan would show a result instead.
  await expect(page.getByText('Add Missing Record')).toBeVisible();
  await expect.poll(isCameraOn).toBe(false);

  await press(page, 'Back');
  await holdUpCheck();
  await scanFor(page, 'Check-In 登入');
  await expect.poll(isCameraOn).toBe(true);
  // The app takes links from the page's hash. One that leads elsewhere has to end the scan and the
  // camera just as Close does.
  await page.evaluate(() => (location.hash = 'link=zozivudavav://PageNotFound'));
  await expect.poll(isCameraOn).toBe(false);

  await atRest();
  // Neither of the two check-ins that were cut short may have been recorded.
  expect(await backend.requests(ADD)).toHaveLength(0);
});

test("a link completes today's check-in, and no other day's or child's", async ({
  page,
  signIn,
  backend,
  atRest,
}) => {
  await signIn();
  await expect(page.getByText('Welcome back,')).toBeVisible();
  // A past day, a day to come and another family's child are tried first. Each has to be turned
  // down before today's link is followed.
  await openRecord(page, 1, '2026-01-05');
  await expect(page.getByText('You cannot add a missing records for a past date.')).toBeVisible();
  await press(page, 'OK');
  await openRecord(page, 1, '2099-01-05');
  await expect(page.getByText('By the clock of your phone, this day has not begun.')).toBeVisible();
  await press(page, 'OK');
  await openRecord(page, 4, today());
  // This refusal shows no message to wait for, so the test waits for rest before it looks for the
  // form.
  await atRest();
  await expect(page.getByText('Add Missing Record')).toBeHidden();

  // The child's people are asked for again when the list is opened without any.
  await backend.control('faults', { match: 'childByID', status: 500 });
  await openRecord(page, 1, today());
  await expect(page.getByText('Add Missing Record')).toBeVisible();
  await atRest();
  await fillMissingRecord(page);
  await expect(page.getByText('Check-In Successful')).toBeVisible();
  const sent = (await backend.requests(ADD)).map(({ body }) => body);
  // Exactly one request, so the links turned down have sent nothing. `manual` tells a typed record
  // from a scanned one, which carries `qr_code`.
  expect(sent).toMatchObject([
    { check_in_out_type: 'check_in', child_ids: [1], source: 'manual', remarks: 'Came by bus' },
  ]);
});

test('a guardian who brought the child is named to the centre', async ({ page, signIn, backend }) => {
  const guardian = { ID: 7, firstname: 'Lian', lastname: 'Goh' };
  // Replaces the child's people with a single guardian, so the form has somebody to offer who
  // isn't a parent.
  const childByID = { ID: 1, guardianChildRelations: { data: [{ guardian }] } };
  const answer = { status: 200, body: { data: { childByID } } };
  await backend.control('faults', { match: 'childByID', ...answer, times: 9 });
  await signIn();
  await expect(page.getByText('Welcome back,')).toBeVisible();
  await openRecord(page, 1, today());
  await fillMissingRecord(page, 'Lian Goh (Guardian)');
  // A guardian's record gets its own wording, goes to its own address, and names its source in
  // `check_in_out_source` instead of `source`.
  await expect(page.getByText('Successful Check-in')).toBeVisible();
  await expect(page.getByText('Check-In Successful')).toBeHidden();
  expect((await backend.requests(`guardian-${ADD}`)).map(({ body }) => body)).toMatchObject([
    { guardian_id: 7, check_in_out_source: 'manual', child_ids: [1] },
  ]);
});

test('a link asks for no check-in that is just being recorded', async ({
  page,
  signIn,
  holdCode,
  backend,
}) => {
  await backend.control('data', { children: { 2: { fkCentre: 15 } } }, 'PATCH');
  await holdCode(CENTRE_12);
  await signIn();
  // The record takes 1.5 seconds, which leaves time to open the link while the app doesn't yet
  // know whether it succeeded.
  await backend.control('faults', { match: ADD, delayMs: 1500 });
  await scanFor(page, 'Check-In 登入');
  // The link must come after the request has gone out; earlier, there would be no recording under
  // way.
  await expect.poll(() => backend.requests(ADD)).toHaveLength(1);
  await openRecord(page, 1, today());
  await expect(page.getByText('Check-In Successful')).toBeVisible();
  // The link is answered from the outcome of the scan, so the parent isn't asked to type in a
  // check-in that has just been made.
  await expect(page.getByText(/A check-in record exists for today/)).toBeVisible();
  await expect(page.getByText('Add Missing Record')).toBeHidden();
});

test('what was typed about one child never goes with another', async ({ page, signIn, backend }) => {
  await signIn();
  await expect(page.getByText('Welcome back,')).toBeVisible();
  await openRecord(page, 1, today());
  await page.getByRole('combobox').click();
  await page.getByRole('option', { name: 'Mei Tan (Parent)' }).click();
  await page.getByLabel('Remarks').fill('Ann came late');
  // The form holds unsent input about child 1, so a link for child 2 first asks. Cancel stays with
  // child 1 and keeps the remarks; Proceed opens child 2 with an empty field.
  await openRecord(page, 2, today());
  await press(page, 'Cancel');
  await expect(page.getByLabel('Remarks')).toHaveValue('Ann came late');
  await openRecord(page, 2, today());
  await press(page, 'Proceed');
  await expect(page.getByText('Ben Tan', { exact: true })).toBeVisible();
  await expect(page.getByLabel('Remarks')).toHaveValue('');
  await fillMissingRecord(page);
  await expect(page.getByText('Check-In Successful')).toBeVisible();
  const sent = (await backend.requests(ADD)).map(({ body }) => [body.remarks, ...body.child_ids]);
  // One request, for child 2, with the remarks typed in its own form; nothing about child 1 was
  // sent.
  expect(sent).toEqual([['Came by bus', 2]]);
});

test('a photo whose address cannot be had keeps no family at the door', async ({
  page,
  signIn,
  holdCode,
  backend,
}) => {
  const ann = {
    ...{ ID: 1, firstname: 'Ann', lastname: 'Tan', imageKey: 'ann.jpg', imageKeyPresignedURL: null },
    currentLevel: { ID: 3, fkCentre: 12 },
    childRelations: { data: [{ ID: 1, parent: { ID: 1101 } }] },
    checkInOuts: { data: [] },
  };
  // GraphQL can return data and errors in one answer with status 200. The missing photo address
  // must cost the photo, not the list of children.
  const errors = [{ message: 'No address for ann.jpg' }];
  const body = { data: { findAllChildrenByParent: { data: [ann] } }, errors };
  // Has the app use GraphQL, where the answer planted below applies.
  await backend.control('data', { flags: { ms_attendance_parent_disabled: 'on' } }, 'PATCH');
  await backend.control('faults', { match: 'findAllChildrenByParent', status: 200, body, times: 100 });
  await holdCode(CENTRE_12);
  await signIn();
  await scanFor(page, 'Check-In 登入');
  await expect(page.getByText('Check-In Successful')).toBeVisible();
});

test('a sign-in that ran out while the app lay open holds nobody up at the door', async ({
  page,
  signIn,
  holdCode,
  backend,
  atRest,
}) => {
  await backend.control('data', { children: { 2: { fkCentre: 15 } } }, 'PATCH');
  await holdCode(CENTRE_12);
  await signIn();
  await expect(page.getByRole('button', { name: 'Check-In 登入' })).toBeEnabled();
  // Ending the tokens only after the start is over makes the scan the first to run into it.
  await atRest();
  await backend.endTokens();
  await scanFor(page, 'Check-In 登入');
  await expect(page.getByText('Check-In Successful')).toBeVisible();
  // One record request, answered with 200: by the time the record was sent, the sign-in had been
  // renewed, so it was neither refused nor repeated.
  expect((await backend.requests(ADD)).map(({ status }) => status)).toEqual([200]);
});

test('a scanner that could not load opens once the network is back', async ({
  page,
  context,
  signIn,
  holdCode,
  atRest,
}) => {
  await holdCode(CENTRE_12);
  await signIn();
  await expect(page.getByRole('button', { name: 'Check-In 登入' })).toBeEnabled();
  await atRest();
  // Cut off before the first scan, while the scanner still has to be loaded.
  await context.setOffline(true);
  await scanFor(page, 'Check-In 登入');
  await expect(page.getByText('There is an error. Please try again.')).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).last().click();
  await context.setOffline(false);
  // The failed load must not stick: opening the scanner again has to load it anew, without a
  // restart of the app.
  await scanFor(page, 'Check-In 登入');
  // Both children are at the centre here, so a scan that worked leads to the choice between them.
  await expect(page.getByText('Select Children')).toBeVisible();
});

test('only a parent who is known to have no Omnigate account is asked to connect one', async ({
  page,
  signIn,
  atRest,
}) => {
  await signIn('unlinked@example.com');
  const question = page.getByText('Connect Account With Your Omnigate');
  await expect(question).toBeVisible();
  await press(page, 'Dismiss');
  // A dismissed question has to stay away after a restart, and the wait for rest below gives it
  // the chance to come back wrongly.
  await page.reload();
  await expect(page.getByText('Welcome back,')).toBeVisible();
  await atRest();
  await expect(question).toBeHidden();
});

test('a sign-in that cannot be renewed leads to Login with the reason, not with a word of the code', async ({
  page,
  holdCode,
  backend,
  atRest,
}) => {
  await holdCode(CENTRE_12);
  await page.goto('/');
  // Signs in by another button than the email login, giving a sign-in that, once its tokens end,
  // the app cannot renew.
  await signOn(page, 'Log In with Omnigate', 'parent@example.com');
  await expect(page.getByRole('button', { name: 'Check-In 登入' })).toBeEnabled();
  await atRest();
  await backend.endTokens();
  await scanFor(page, 'Check-In 登入');
  await expect(page.getByText('Account access expired or invalid. Please try to login again.')).toBeVisible();
  await atRest();
  // The scan failed because of the sign-in, so no message about the code or a status may join the
  // reason. A count of 0 also copes with several matches, which `toBeHidden` would reject.
  await expect(page.getByText(/QR Code|status code/i)).toHaveCount(0);
  await press(page, 'Okay');
  await page.getByRole('button', { name: 'Log In with Email' }).click();
  await expect(page.getByLabel('Login ID')).toBeVisible();
});
