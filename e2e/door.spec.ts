/*
 * Plays a parent's check-in and check-out at the centre's door while something else happens: other
 * people add records, replies get lost, a day passes or the device is abroad. A test usually sets
 * up the backend's data and the code held before the camera, signs in, scans, and then compares
 * what the page says with the requests that reached the backend. That count matters most, since a
 * record must not be made twice. Tests that move time install the page's clock before they sign
 * in.
 */
import { turn } from './app';
import { expect, press, test } from './camera';
import {
  ADD,
  CENTRE_12,
  choose,
  fillMissingRecord,
  openRecord,
  record,
  scanFor,
  sleepADay,
  today,
} from './door';

test('a child whom somebody else brings meanwhile is checked in once', async ({
  page,
  signIn,
  holdCode,
  backend,
}) => {
  await holdCode(CENTRE_12);
  await signIn();
  await scanFor(page, 'Check-In 登入');
  await choose(page, 'Ann Tan', 'Ben Tan');
  // Ann's record appears after the children were chosen, so the page's own list is out of date
  // when the button is pressed.
  await backend.control('data', { checkIns: record(9001, 1, 'check_in', '00:01') }, 'PATCH');
  await press(page, 'Check in');
  const notice = page.getByRole('alertdialog');
  await expect(notice).toContainText('Already Checked In');
  await expect(notice).toContainText('Ann Tan');
  await press(page, 'OK');
  await expect(page.getByText('Check-In Successful')).toBeVisible();
  await expect(page.getByText('Ben Tan', { exact: true })).toBeVisible();
  // One request with one child: Ann has been dropped from the choice, and Ben is still checked in.
  expect((await backend.requests(ADD)).map(({ body }) => body.child_ids)).toEqual([[2]]);
});

test('the only child at the centre is not recorded twice either', async ({
  page,
  signIn,
  holdCode,
  backend,
  atRest,
}) => {
  const notice = page.getByRole('alertdialog');
  // With Ben at centre 15, Ann is the only child for this door, so the scan goes ahead without a
  // choice of children.
  await backend.control('data', { children: { 2: { fkCentre: 15 } } }, 'PATCH');
  await holdCode(CENTRE_12);
  await signIn();
  await expect(page.getByRole('button', { name: 'Check-In 登入' })).toBeEnabled();
  // The page must have finished loading before the record is added. Otherwise it would know of the
  // check-in beforehand, and the scan would not be what finds it.
  await atRest();
  const checkIn = record(9001, 1, 'check_in', '00:01', 'pending');
  await backend.control('data', { checkIns: checkIn }, 'PATCH');
  await scanFor(page, 'Check-In 登入');
  await expect(notice).toContainText('Already Checked In');
  await expect(notice).toContainText('Ann Tan');
  await press(page, 'OK');
  // The second set also turns the check-in from pending to verified and adds a check-out one
  // minute later, so a scan for check-out finds nothing left to record.
  const checkIns = { ...record(9001, 1, 'check_in', '00:01'), ...record(9002, 1, 'check_out', '00:02') };
  await backend.control('data', { checkIns }, 'PATCH');
  await scanFor(page, 'Check-Out 退出');
  await expect(notice).toContainText('Already Checked Out');
  expect(await backend.requests(ADD)).toHaveLength(0);
});

test('a missing record that could not be sent is still filled in at the next scan', async ({
  page,
  signIn,
  holdCode,
  backend,
}) => {
  await backend.control('data', { children: { 2: { fkCentre: 15 } } }, 'PATCH');
  await holdCode(CENTRE_12);
  await signIn();
  // Two sends are answered with false, enough for the first scan to fail. The second scan then
  // meets a working backend.
  await backend.control('faults', { match: ADD, body: { value: false }, times: 2 });
  await scanFor(page, 'Check-Out 退出');
  await fillMissingRecord(page);
  await expect(page.getByText('Check-out Unsuccessful')).toBeVisible();
  await press(page, 'OK');
  await scanFor(page, 'Check-Out 退出');
  // The dialog opens again with the remark from the failed attempt, so the parent needn't write it
  // a second time.
  await expect(page.getByLabel('Remarks')).toHaveValue('Came by bus');
  await press(page, 'Add Records');
  await expect(page.getByText('Check-Out Successful')).toBeVisible();
  // The missing check-in is sent before the check-out, which makes it the last request but one.
  expect((await backend.requests(ADD)).at(-2).body).toMatchObject({
    remarks: 'Came by bus',
    dropped_by: 1101,
  });
});

test('a check-in that the staff add while the parent writes is not added again', async ({
  page,
  signIn,
  holdCode,
  backend,
}) => {
  await backend.control('data', { children: { 2: { fkCentre: 15 } } }, 'PATCH');
  await holdCode(CENTRE_12);
  await signIn();
  await scanFor(page, 'Check-Out 退出');
  await expect(page.getByRole('dialog', { name: 'Add Missing Record, Ann Tan' })).toBeVisible();
  // The staff's record comes while the dialog is already open, so the app has to look again after
  // the parent has filled it in.
  await backend.control('data', { checkIns: record(9001, 1, 'check_in', '00:01') }, 'PATCH');
  await fillMissingRecord(page);
  await expect(page.getByText('Check-Out Successful')).toBeVisible();
  // The parent's own version of the check-in is dropped and the check-out alone is sent.
  expect((await backend.requests(ADD)).map(({ body }) => body.check_in_out_type)).toEqual(['check_out']);
});

test("the other parent's check-in doesn't pass for the one whose reply is lost", async ({
  page,
  signIn,
  holdCode,
  backend,
}) => {
  await backend.control('data', { children: { 2: { fkCentre: 15 } } }, 'PATCH');
  await holdCode(CENTRE_12);
  await signIn();
  // In place of the parent's request, a check-in by somebody else is stored, and the request is
  // then broken off. The app finds a record for the right child and must tell by its creator, 102
  // instead of 101, that it isn't the one it sent.
  await page.route(`**/${ADD}`, async route => {
    const fathers = record(9001, 1, 'check_in', '00:01', 'pending');
    Object.assign(fathers[9001], { createdBy: 102 });
    await backend.control('data', { checkIns: fathers }, 'PATCH');
    await route.abort();
  });
  await scanFor(page, 'Check-In 登入');
  // The backend is asked several times, as the record may still come.
  await expect(page.getByText('Check-in Unsuccessful')).toBeVisible({ timeout: 25_000 });
  await expect(page.getByText('Check-In Successful')).toBeHidden();
});

test('a check-in that was made unnoticed, the network being gone, is not made again', async ({
  page,
  signIn,
  holdCode,
  backend,
}) => {
  await backend.control('data', { children: { 2: { fkCentre: 15 } } }, 'PATCH');
  await holdCode(CENTRE_12);
  await signIn();
  // The request does reach the backend through fetch, but the app gets no reply. The list of
  // children is cut off before that, so the app can't find out that the check-in was made.
  await page.route(`**/${ADD}`, async route => {
    await page.route('**/find-all-children-by-parent', gone => gone.abort());
    await route.fetch();
    await route.abort();
  });
  await scanFor(page, 'Check-In 登入');
  await expect(page.getByText('Check-in Unsuccessful')).toBeVisible({ timeout: 25_000 });
  await press(page, 'OK');
  // Gives the network back before the second scan, which can now see the earlier record.
  await page.unrouteAll();
  await scanFor(page, 'Check-In 登入');
  await expect(page.getByText('Already Checked In')).toBeVisible();
  // Both scans together have led to a single request, the one whose reply was lost.
  expect(await backend.requests(ADD)).toHaveLength(1);
});

test("yesterday's success greets nobody, and yesterday's records keep no button pale", async ({
  page,
  signIn,
  holdCode,
  backend,
  atRest,
}) => {
  const checkIns = { ...record(9002, 2, 'check_in', '00:01'), ...record(9003, 3, 'check_in', '00:01') };
  await backend.control('data', { checkIns, children: { 2: { fkCentre: 15 } } }, 'PATCH');
  // The clock has to be installed before the app starts, so that its timers and dates follow the
  // jump of a day.
  await page.clock.install();
  await holdCode(CENTRE_12);
  await signIn();
  await scanFor(page, 'Check-In 登入');
  await expect(page.getByText('Check-In Successful')).toBeVisible();
  await atRest();
  // Replies are held back for a minute, so the checks after the sleep see what the app shows by
  // itself, before fresh records could correct it.
  await backend.control('faults', { match: '', delayMs: 60_000, times: 1000 });
  await sleepADay(page, atRest);
  await expect(page.getByText('Welcome back,')).toBeVisible();
  await expect(page.getByText('Check-In Successful')).toBeHidden();
  await expect(page.getByRole('button', { name: 'Check-In 登入' })).toBeEnabled();
});

test('what a scan or a link has opened ends with its day', async ({
  page,
  signIn,
  holdCode,
  backend,
  atRest,
}) => {
  await page.clock.install();
  await holdCode(CENTRE_12);
  await signIn();
  await scanFor(page, 'Check-Out 退出');
  await choose(page, 'Ben Tan');
  await sleepADay(page, atRest);
  await expect(page.getByText('Select Children')).toBeHidden();
  await sleepADay(page, atRest);
  // The page's clock is two days ahead by now, but today() reads the real one. The two days are
  // added by hand: 2024-03-05 becomes 2024-03-07.
  const day = new Date(Date.parse(today()) + 2 * 86_400_000).toISOString().slice(0, 10);
  await openRecord(page, 1, day);
  await expect(page.getByText('Add Missing Record')).toBeVisible();
  await sleepADay(page, atRest);
  await expect(page.getByText('Add Missing Record')).toBeHidden();
  expect(await backend.requests(ADD)).toHaveLength(0);
});

test('a notice that is heard before the return keeps its form open', async ({ page, signIn, atRest }) => {
  // Triples the time limit, as the app is sent away and brought back three times.
  test.slow();
  const form = page.getByRole('dialog', { name: 'Add Missing Record, Ann Tan' });
  // Hides the app for ten minutes of its own clock. What is passed as meanwhile happens after that
  // time but before the app is visible again.
  const stayAway = async (meanwhile?: () => Promise<void>) => {
    await atRest();
    await turn(page, 'hidden');
    await page.clock.fastForward('10:00');
    await meanwhile?.();
    await turn(page, 'visible');
    await atRest();
  };
  const tapNotice = async () => {
    // The wait begins before the link is opened, as a quick response could otherwise be missed.
    const asked = page.waitForResponse('**/get-by-children-id');
    await openRecord(page, 1, today());
    await asked;
    await atRest();
    await expect(form).toBeVisible();
  };
  // Starting at nine, three absences of ten minutes end at about half past nine, so no change of
  // day can be what closes the form.
  await page.clock.install({ time: new Date(`${today()}T09:00:00+08:00`) });
  await signIn();
  await expect(page.getByText('Welcome back,')).toBeVisible();
  await stayAway(tapNotice);
  await page.getByLabel('Remarks').fill('Came by bus');
  // Also where the same form was left open.
  await stayAway(tapNotice);
  await expect(page.getByLabel('Remarks')).toHaveValue('Came by bus');
  // The same absence without a notice does close the form, which shows that the notice had kept it
  // open before.
  await stayAway();
  await expect(form).toBeHidden();
});

test.describe('abroad', () => {
  // This zone is two and a half hours behind the school's: when it is 09:05 there, the device says
  // 06:35.
  test.use({ timezoneId: 'Asia/Kolkata' });

  test("a missing check-in is added by the school's clock", async ({ page, signIn, backend }) => {
    const time = page.getByRole('button', { name: 'Drop off time' });
    const pick = async (clock: string) => {
      await time.click();
      await page.locator('input[type=time]').fill(clock);
      await press(page, 'Select');
    };
    await page.clock.install({ time: new Date(`${today()}T09:05:00+08:00`) });
    await signIn();
    await expect(page.getByText('Welcome back,')).toBeVisible();
    await openRecord(page, 1, today());
    await expect(time).toHaveAccessibleName('Drop off time 09:05 AM');
    await pick('09:30');
    // 09:30 lies after the present 09:05 and is refused. The pattern allows any minute up to
    // 09:09, since the clock runs on during the test.
    await expect(page.getByRole('alert').getByText(/before 09:0\d AM/)).toBeVisible();
    await pick('08:30');
    // Opens the picker again to see that it holds the chosen time, and leaves by Cancel so that
    // nothing changes.
    await time.click();
    await expect(page.locator('input[type=time]')).toHaveValue('08:30');
    await press(page, 'Cancel');
    await fillMissingRecord(page);
    await expect(page.getByText('Check-In Successful')).toBeVisible();
    // The time is sent as the school's wall clock, without a zone; the device's zone must not
    // shift it.
    expect((await backend.requests(ADD)).map(({ body }) => body.at)).toEqual([`${today()} 08:30:00`]);
  });
});
