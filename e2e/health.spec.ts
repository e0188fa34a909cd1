/*
 * Checks the monthly pages for attendance, temperatures and health records: their counts, marks,
 * paging and what they say when an answer fails or comes late. The first two tests run once for
 * each of two request forms, chosen by a flag in the backend's data; the others leave the flag
 * alone and expect the service form.
 */
import { expect, openFromMenu, press, test } from './app';

// `asked` is the name under which health records are requested in that form, and counting those
// requests later proves that the flag took effect.
for (const [form, treatment, asked] of [
  ['service', 'off', 'get-child-health-records'],
  ['GraphQL', 'on', 'getChildHealthRecords'],
]) {
  test(`a month's attendance, by status, ${form} form`, async ({ page, signIn, backend }) => {
    // Set before the sign-in, so that the app starts with it.
    await backend.control('data', { flags: { ms_attendance_parent_disabled: treatment } }, 'PATCH');
    await signIn();
    await openFromMenu(page, 'Class Attendance');
    await press(page, 'Previous');
    // Used before and after filtering: choosing "Present" shortens the list but must not change
    // the numbers, 15 and 5 out of 20.
    const counts = async () => {
      for (const name of ['All (20)', 'Present (15)', 'Absent (5)']) {
        await expect(page.getByRole('button', { name, exact: true })).toBeVisible();
      }
    };
    await counts();
    await expect(page.getByText('ABSENT', { exact: true }).first()).toBeVisible();
    await expect(page.getByText(/^8:\d\d AM$/).first()).toBeVisible();

    await press(page, 'Present (15)');
    await expect(page.getByText('ABSENT', { exact: true })).toHaveCount(0);
    await expect(page.getByText('PRESENT', { exact: true }).first()).toBeVisible();
    await counts();
    // The service form must not send a single GraphQL request, or the flag would not have switched
    // anything.
    expect(await backend.requests('getClassAttendance')).toHaveLength(form === 'GraphQL' ? 3 : 0);
  });

  test(`a month's temperatures and health checks, ${form} form`, async ({ page, signIn, backend }) => {
    await backend.control('data', { flags: { ms_attendance_parent_disabled: treatment } }, 'PATCH');
    await signIn();
    await openFromMenu(page, 'Child Health', 'Temperatures');
    await press(page, 'Previous month');
    // Goes from the temperature up to its parent and looks for the mark there, so a mark in
    // another row doesn't count. The values used lie on both sides of the limit: 37.5 is normal,
    // 37.6 is high.
    const marked = (temperature: string, mark: string) =>
      page.getByText(temperature).locator('..').getByRole('img', { name: mark }).first();
    await expect(marked('37.5ºC', 'Normal')).toBeVisible();

    // The month's first days come with its second page.
    const days = page.getByText(/^\d\d \w{3} \d{4}$/);
    const before = await days.count();
    await days.last().scrollIntoViewIfNeeded();
    // The wheel acts on what lies under the pointer, so the pointer has to be over the list first.
    await page.mouse.move(200, 600);
    await page.mouse.wheel(0, 3000);
    await expect.poll(() => days.count()).toBeGreaterThan(before);
    await expect(marked('37.6ºC', 'High')).toBeVisible();
    // The month shown at first, the previous one and its second page make at least three.
    expect((await backend.requests(asked)).length).toBeGreaterThan(2);

    await press(page, 'Previous month');
    await expect(page.getByText('No Temperature Records for this month.')).toBeVisible();

    await press(page, 'Back');
    await press(page, 'Health Records');
    await press(page, 'Previous month');
    await expect(page.getByText('Cough', { exact: true }).first()).toBeVisible();
    await expect(page.getByText('Drank warm water and rested.').first()).toBeVisible();
  });
}

test('attendance belongs to the chosen child, however late the former one answers', async ({
  page,
  signIn,
  backend,
  atRest,
}) => {
  const { attendance } = await backend.control('data');
  const ofBen = Object.values<any>(attendance).filter(({ fkChild }) => fkChild === 2);
  // A null deletes a record, so Ben has no attendance left and any row shown under his name must
  // be Ann's.
  await backend.control(
    'data',
    { attendance: Object.fromEntries(ofBen.map(({ ID }) => [ID, null])) },
    'PATCH',
  );
  await signIn();
  // Holds back the answers for Ann until Ben has been chosen.
  await backend.control('faults', { match: 'get-class-attendance', delayMs: 1500, times: 2 });
  await openFromMenu(page, 'Class Attendance');
  await press(page, 'Switch child, now Ann Tan');
  await press(page, /^Ben Tan/);
  await expect(page.getByRole('button', { name: 'All (0)' })).toBeVisible();
  await atRest();
  // Asked again once all is quiet, as Ann's late answer could have replaced Ben's empty list in
  // the meantime.
  await expect(page.getByRole('button', { name: 'All (0)' })).toBeVisible();
  await expect(page.getByText(/^(PRESENT|ABSENT)$/)).toHaveCount(0);
});

test('a month that could not be fetched is not called empty', async ({ page, signIn, backend }) => {
  await signIn();
  await openFromMenu(page, 'Child Health', 'Temperatures');
  const asked = async () => (await backend.requests('get-child-health-records')).length;
  // The first month's request has to be out before the fault is set, or it would meet the fault
  // instead of the previous month's.
  await expect.poll(asked).toBe(1);
  await backend.control('faults', { match: 'get-child-health-records', status: 500 });
  await press(page, 'Previous month');
  await expect(page.getByText('There is an error. Please try again.')).toBeVisible();
  await expect(page.getByText('No Temperature Records for this month.')).toBeHidden();
  await press(page, 'There is an error. Please try again.');
  await expect(page.getByText('37.5ºC').first()).toBeVisible();
});

test('attendance that could not be loaded says so, counts nothing, and is tried again on the spot', async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  await backend.control('faults', { match: 'get-class-attendance', status: 500 });
  // A page of HTML with status 200 can't be read as a count, so the button has to say "All"
  // without a number, and not "All (0)".
  const updating = { status: 200, body: '<html><h1>We are being updated</h1></html>' };
  await backend.control('faults', { match: 'get-count-class-attendance', ...updating });
  await openFromMenu(page, 'Class Attendance');
  await expect(page.getByRole('button', { name: 'There is an error. Please try again.' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'All', exact: true })).toBeVisible();
  await press(page, 'There is an error. Please try again.');
  // The first digit must not be 0, so the retry has to bring a real count along with the list.
  await expect(page.getByRole('button', { name: /^All \([1-9]/ })).toBeVisible();
});
