/*
 * Opens gallery pages by the name in their address and checks both what they show and which
 * callbacks they make. The callbacks are written to a log on the page, and calls() turns that log
 * back into names with parsed arguments, so order and payload can be compared together. Input goes
 * through press() and pick(), which finish one step before starting the next. Where a callback may
 * come later than its click, the log is polled rather than read once.
 */
import type { Page } from '@playwright/test';
import { doubleTap, expect, test } from './app';

// The clock starts at 09:30 and runs on from there. The message "before 09:30 AM" and the date in
// "2024-03-05 08:00:00" both rest on this instant, so they change together.
test.beforeEach(({ page }) => page.clock.install({ time: new Date('2024-03-05T09:30:00+08:00') }));

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
/**
 * Chains the clicks on one promise: each starts when the one before has finished, and a failed
 * click stops the rest. "Fail the next save" before "Open" relies on that order.
 */
const press = (page: Page, ...names: string[]) =>
  names.reduce((before, name) => before.then(() => button(page, name).click()), Promise.resolve());

/**
 * The field name is matched as a part, so "Time" still finds the button once it reads "Time 08:20
 * AM". The value must be in the input's own form, HH:MM or YYYY-MM-DD. With two such inputs on the
 * page, fill() would refuse to choose.
 */
async function pick(page: Page, field: string, value: string) {
  await page.getByRole('button', { name: field }).first().click();
  await page.locator('input[type=time], input[type=date]').fill(value);
  await press(page, 'Select');
}

/** What was called, in order, with its argument. */
const calls = (page: Page) =>
  page
    .getByTestId('log')
    .locator('> *')
    .evaluateAll(lines =>
      lines.map(({ textContent }) => {
        // The first word is the name, the rest is JSON: a line with handleTemperature and "0.5"
        // gives that name and the string 0.5. Without an argument the list has one entry; an empty
        // line has no match and throws.
        const [, name, argument] = /^(\S+) ?(.*)$/.exec(textContent!)!;
        return argument ? [name, JSON.parse(argument)] : [name];
      }),
    );
const names = async (page: Page) => (await calls(page)).map(([name]) => name);

test("each child's own temperature is recorded, of those who were in school by then", async ({ page }) => {
  await page.goto('/?gallery=BulkTemperatureUpdateModal');
  await press(page, 'Open');
  await expect(button(page, 'Submit (3)')).toBeVisible();
  await pick(page, 'Time', '08:20');
  await expect(page.getByText('Child not in school at this time')).toHaveCount(1);

  const input = page.getByRole('button', { name: 'Temperature Input, Ann Lim' });
  await input.click();
  await press(page, '38', '2');
  await expect(input).toHaveAccessibleName(/38\.2°C, High/);
  await input.click();
  await page.getByRole('checkbox', { name: 'Ann Lim' }).click();
  await page.getByRole('checkbox', { name: 'Select All' }).click();
  await page.getByRole('checkbox', { name: 'Cai Ong' }).click();
  await doubleTap(page, button(page, 'Submit (2)'));

  await expect.poll(() => names(page)).toEqual(['getAllHealthRecords', 'handleBulkUpdate', 'closeModal']);
  const [, [, [records, time]]] = await calls(page);
  expect(time).toBe('08:20');
  // A typed reading arrives as the string "38.2", an untouched one as the number 36.5, and
  // toMatchObject tells the two types apart.
  expect(records).toMatchObject([
    { ID: 1, temperature: '38.2', markedTemperature: true },
    { ID: 4, temperature: 36.5, markedTemperature: true },
  ]);
});

test('temperatures that could not be saved are there at the next opening; Cancel drops them', async ({
  page,
}) => {
  await page.goto('/?gallery=BulkTemperatureUpdateModal');
  const input = page.getByRole('button', { name: 'Temperature Input, Ann Lim' });
  await press(page, 'Fail the next save', 'Open');
  await pick(page, 'Time', '08:20');
  await input.click();
  await press(page, '38', '2', 'Submit (2)');
  // The dialog closes although the save failed, so what was typed has to outlive it until the next
  // opening.
  await expect(page.getByRole('dialog')).toBeHidden();

  await press(page, 'Open');
  await expect(input).toHaveAccessibleName(/38\.2°C/);
  await expect(page.getByRole('button', { name: 'Time 08:20 AM' })).toBeVisible();
  await press(page, 'Cancel', 'Open');
  await expect(input).toHaveAccessibleName(/36\.5°C/);
  await expect(button(page, 'Submit (3)')).toBeVisible();
});

test("a temperature never stands under the next child's name", async ({ page }) => {
  await page.goto('/?gallery=ChildHealthTempModal');
  const input = page.getByRole('button', { name: 'Temperature Input' });
  await press(page, 'For Ann');
  await input.click();
  await press(page, '38', '5');
  await expect(button(page, 'Submit')).toBeEnabled();
  await press(page, 'Cancel', 'For Ben');
  await expect(page.getByText('Ben Tan')).toBeVisible();
  await expect(input).toHaveAccessibleName(/36\.5°C/);
  await expect(button(page, 'Submit')).toBeDisabled();

  // Three picks around the limits: 10:00 lies after the clock's 09:30, 08:59 is too early for this
  // child, and 09:00 is taken. The pick has no seconds, yet handleCheckin gets 09:00:01.
  await pick(page, 'Time', '10:00');
  await expect(page.getByText('Please add a time before 09:30 AM.')).toBeVisible();
  await pick(page, 'Time', '08:59');
  await expect(page.getByText('Child not in school at this time')).toBeVisible();
  await pick(page, 'Time', '09:00');
  await input.click();
  await press(page, 'Submit');
  await expect.poll(() => calls(page)).toContainEqual(['handleCheckin', ['36.5', '09:00:01']]);
});

test('the keypad takes degrees and tenth in any order', async ({ page }) => {
  await page.goto('/?gallery=TemperaturePicker');
  // Five values come from four presses, as "0" is told before the first. Then "5" sets the tenth
  // (0.5), "38" the degrees (38.5), "0" replaces the tenth (38.0), and Cancel returns to "0".
  await press(page, '5', '38', '0', 'Cancel');
  const told = async () =>
    (await calls(page)).filter(([name]) => name === 'handleTemperature').map(([, value]) => value);
  await expect.poll(told).toEqual(['0', '0.5', '38.5', '38.0', '0']);
});

test("a child's missing check-in is stored once, of several only the whole counts as updated", async ({
  page,
}) => {
  await page.goto('/?gallery=MissingCheckinCheckout');
  await press(page, 'For Ann');
  await pick(page, 'Check-in Time', '08:00');
  await doubleTap(page, button(page, 'Update Record'));
  await expect.poll(() => names(page)).toContain('showRecordUpdatedMessage');
  expect(await calls(page)).toEqual([
    [
      'checkInOutUpdate',
      { time: '2024-03-05 08:00:00', fkCentre: 12, childID: 1, attendanceType: 'check_in' },
    ],
    ['closeCheckInOutModal'],
    ['showRecordUpdatedMessage'],
  ]);

  await page.goto('/?gallery=MissingCheckinCheckout');
  // With one save failing, the log must end in updateCheckInOutList and not in
  // showRecordUpdatedMessage, even if the other time was stored. The first two calls are left out
  // of the comparison.
  await press(page, 'Fail the next save', 'For staff');
  await pick(page, 'Check-in Time', '08:00');
  await pick(page, 'Check-out Time', '09:00');
  await page.getByLabel('Reason').fill('Forgot');
  await press(page, 'Update Record');
  await expect.poll(() => names(page)).toContain('updateCheckInOutList');
  expect((await calls(page)).slice(2)).toEqual([
    ['verifyCheckInOutForStaff', [{ id: 7 }, 'verified']],
    ['closeCheckInOutModal'],
    ['updateCheckInOutList'],
  ]);
});

test('an injury is placed where the finger fell, and is gone with its child', async ({ page }) => {
  await page.goto('/?gallery=Health');
  const figure = button(page, 'Body figure');
  // Both offsets come from the width: in a figure 300 wide the press lands at 75 and 150, and is
  // expected back as left 25 and top 50.
  const enter = async () => {
    const { width } = (await figure.boundingBox())!;
    await figure.click({ position: { x: width / 4, y: width / 2 } });
    await page.getByRole('checkbox', { name: 'Bump' }).click();
    await page.getByLabel('Remark(s)').fill('Hit a door');
  };
  await expect(page.getByText('Fell off the slide')).toBeVisible();
  await enter();
  const marker = page.getByRole('img', { name: 'New injury' });
  const { x } = (await marker.boundingBox())!;
  const { width } = (await figure.boundingBox())!;
  // Near enough to fall on the marker.
  await figure.click({ position: { x: width / 4 + 6, y: width / 2 } });
  await expect.poll(async () => (await marker.boundingBox())!.x).toBeCloseTo(x + 6, 0);
  await press(page, 'For Ben');
  await expect(marker).toBeHidden();
  await expect(page.getByText('Fell off the slide')).toBeHidden();
  await expect(button(page, 'Decline')).toBeDisabled();

  await press(page, 'For Ann', 'Fail the next save');
  await enter();
  // Refused, it is all still there to be sent again.
  await press(page, 'Decline', 'Decline');
  await expect.poll(() => names(page)).toContain('handleClose');
  const [, update] = (await calls(page)).findLast(([name]) => name === 'updateInjury')!;
  expect(update).toMatchObject({
    childId: 1,
    type: 'check_out',
    healthCheckDtos: [{ healthCheckType: 4, remarks: 'Hit a door' }],
  });
  expect(parseFloat(update.healthCheckDtos[0].point.left)).toBeCloseTo(25, 0);
  expect(parseFloat(update.healthCheckDtos[0].point.top)).toBeCloseTo(50, 0);
});

test('a child is checked in for a guardian of its own', async ({ page }) => {
  // Replaces the fixed start with the present time. pauseAt() below is given the test's own
  // Date.now() and moves the clock forward, so both must run on the same time.
  await page.clock.install();
  await page.goto('/?gallery=ChildCheckIn');
  await press(page, 'Open');
  const guardian = page.getByRole('textbox', { name: 'Select Guardian' });
  const choose = async (name: string) => {
    await page.getByRole('textbox', { name: 'Select Child' }).click();
    await page.getByText(name, { exact: true }).click();
  };
  await choose('Ann Lim');
  await guardian.fill('ann');
  await page.getByText('Anna Lim').click();
  await press(page, 'Remove Ann Lim');
  // Until Ben's guardians come, Ann's aren't offered in their place.
  await page.clock.pauseAt(Date.now() + 60_000);
  // The clock now stands still, so an answer that waits on a page timer cannot arrive and the
  // empty list can be seen; resume() lets it come. Otherwise the list might fill before it is
  // checked.
  await choose('Ben Tan');
  await guardian.click();
  await expect(page.getByText('No data found')).toBeVisible();
  await page.clock.resume();
  await page.getByText('Siti Tan').click();

  await pick(page, 'Time', '00:30');
  await pick(page, 'Date', '2024-01-05');
  await page.getByLabel('Remark(s)').fill(' Late bus');
  await press(page, 'Check-in');
  await expect.poll(() => names(page)).toContain('childCheckIn');
  expect((await calls(page)).slice(-2)).toMatchObject([
    ['handleClose'],
    [
      'childCheckIn',
      {
        selectedChild: { ID: 2 },
        selectedGuardian: { name: 'Siti Tan' },
        time: '2024-01-05 00:30:00',
        remarks: ' Late bus',
      },
    ],
  ]);
});

test('teachers on duty are added once, renamed and saved', async ({ page }) => {
  await page.goto('/?gallery=LatePickUp');
  await press(page, 'For Ann');
  await expect(button(page, 'Save')).toBeDisabled();
  // Typing goes to whatever has the focus, so the search box must have it before the keys are
  // sent.
  const add = async () => {
    await page.getByRole('combobox').click();
    await expect(page.getByRole('textbox', { name: 'Teacher on Duty' })).toBeFocused();
    await page.keyboard.type('RAJ');
    await press(page, 'Add Raj Pillai');
  };
  await add();
  await add();
  await page.getByRole('textbox', { name: 'Teacher 1' }).fill('Raj');
  await press(page, 'Save');
  await expect
    .poll(() => calls(page))
    .toContainEqual([
      'handleSubmit',
      { selectedItems: [{ name: 'Raj', value: 'staff-9', Id: 9 }], remarks: '', selectedOption: {} },
    ]);
});

test("a row can be pressed anywhere but on another's control", async ({ page }) => {
  await page.goto('/?gallery=AttendanceListItem');
  await page.getByText('CHECKED IN').click({ force: true });
  await expect.poll(() => names(page)).toEqual(['onListItemClick']);
});

test('a row slides open to the left, unless it may not', async ({ page }) => {
  await page.goto('/?gallery=SwipeableCard');
  // The drag starts a little inside the text and moves in two legs of four steps, giving the card
  // a run of moves. With -140 it ends 120 left of the text's edge.
  const swipe = async (name: string, by: number) => {
    const { x, y } = (await page.getByText(name, { exact: true }).last().boundingBox())!;
    await page.mouse.move(x + 20, y + 5);
    await page.mouse.down();
    await page.mouse.move(x + 20 + by / 2, y + 5, { steps: 4 });
    await page.mouse.move(x + 20 + by, y + 5, { steps: 4 });
    await page.mouse.up();
  };
  await swipe('Ann Lim', -140);
  await button(page, 'Delete').first().click();
  await expect.poll(() => names(page)).toEqual(['handleCardDelete']);
  const before = await page.getByText('Ben Tan').boundingBox();
  await swipe('Ben Tan', -140);
  expect(await page.getByText('Ben Tan').boundingBox()).toEqual(before);
});
