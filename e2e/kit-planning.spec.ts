/*
 * Covers the widgets in which staff plan and record things: goals, health checks, schedules,
 * check-ins, stickers, sorting and files. A test opens one widget, works it through the small
 * helpers below and compares the entries of the log, often all of them in order. Entries stay
 * there while a widget is closed and opened again, so some tests look at the last one only. The
 * clock is installed before the page loads, which gives the widgets a known day and lets a test
 * move time on by hand.
 */
import type { Page } from '@playwright/test';
import { expect, press, test } from './app';

const open = (page: Page, name: string) => page.goto(`/?gallery=${name}`);
/**
 * A click turns the box over, so a second call for the same name unticks it. The exact name keeps
 * Nursery apart from Nursery 2.
 */
const tick = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true }).click();
/**
 * Gives the entries one by one, so a list of expected texts is compared with them in number and
 * order.
 */
const log = (page: Page) => page.getByRole('log').locator('> *');

/** In the picker of a browser, which opens from a field. */
async function pick(page: Page, field: RegExp, value: string) {
  await page.getByRole('button', { name: field }).click();
  // One helper serves both kinds of field, as the dialog is called either Date or Time. Its button
  // may say Select or Next.
  const picker = page.getByRole('dialog', { name: /^(Date|Time)$/ });
  await picker.locator('input').fill(value);
  await picker.getByRole('button', { name: /^(Select|Next)$/ }).click();
}

// Months count from 0, so this is 5 March 2024 at 10:00 in the local time of the test run. Unlike
// a fixed time, an installed clock also controls the timers, which the dragging test below needs.
test.beforeEach(({ page }) => page.clock.install({ time: new Date(2024, 2, 5, 10) }));

test('goals and their sub-domain are ticked together; a cancelled choice is forgotten', async ({ page }) => {
  await open(page, 'AccordionSelector');
  await press(page, 'Open');
  await press(page, 'Language');
  await press(page, 'Goals of Listening');
  await tick(page, 'Listens to stories');
  await tick(page, 'Listens to others');
  // Both goals, 111 and 112, are ticked, and 11 goes out with them though nobody ticked it.
  await press(page, 'Submit');
  await press(page, 'Open');
  await page.getByRole('searchbox').fill('stories');
  await press(page, 'Language');
  // Unticks the goal within a search. Cancel has to throw this away, so the submit that follows
  // reports the same three numbers as the first.
  await tick(page, 'Listens to stories');
  await press(page, 'Cancel');
  await press(page, 'Open');
  await press(page, 'Submit');
  await expect(log(page)).toHaveText(['onSubmit [111,112,11]', 'onClose', 'onSubmit [111,112,11]']);
});

test('a health check is of the child on it, and not before the child came', async ({ page }) => {
  await open(page, 'RecordHealthData');
  await press(page, 'For Ann');
  // One minute makes the difference: 08:14 is refused and 08:15 is accepted. What is saved is
  // 08:15:43, with seconds that the picker was never given.
  await pick(page, /^Time/, '08:14');
  await expect(page.getByText('Child not in school at this time')).toBeVisible();
  await pick(page, /^Time/, '08:15');
  await tick(page, 'Rash');
  await press(page, 'Save');
  await expect(log(page).filter({ hasText: 'onSaveChange' }).last()).toHaveText(
    'onSaveChange {"selectedOptions":["rash"],"remarks":"","time":"08:15:43"}',
  );
  await press(page, 'For Ben');
  // What was ticked for Ann must not show up in the form for Ben.
  await expect(page.getByRole('checkbox', { name: 'Rash', checked: false })).toBeVisible();
  await press(page, 'Cancel');

  await press(page, 'Edit 37.5');
  await page.getByRole('button', { name: /^Temperature Input, 37.5/ }).click();
  await expect(page.getByRole('button', { name: 'Save' })).toBeEnabled();
  await press(page, 'Cancel');
  await press(page, 'Edit without temperature');
  await press(page, 'Save');
  // The save for Ann is still in the log, so only the last one is compared. The check retries
  // until the new entry has become the last.
  await expect(log(page).filter({ hasText: 'onSaveChange' }).last()).toHaveText(
    'onSaveChange {"selectedOptions":["rash"],"remarks":"On both arms","time":"10:00"}',
  );
});

test('a health check of several children waits until all of them were there', async ({ page }) => {
  await open(page, 'RecordMultipleHealthData');
  await press(page, 'Open');
  await tick(page, 'Rash');
  const field = page.getByRole('textbox', { name: 'Child/Children Affected' });
  await field.fill('ann');
  await press(page, 'Ann Lim');
  // After a pick the search is closed again, and this button brings its field back.
  await page.getByRole('button', { name: 'Child/Children Affected Search' }).click();
  await field.fill('ben');
  await press(page, 'Ben Tan');
  await pick(page, /^Time/, '08:00');
  await expect(page.getByText('Ann Lim not in school at this time')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Save' })).toBeDisabled();
  // Ann alone stood in the way of 08:00. Without her the same time can be saved, and the list that
  // goes out begins with Ben, whose ID is 2.
  await press(page, 'Remove Ann Lim');
  await press(page, 'Save');
  const saved = log(page).filter({ hasText: 'onSaveChange' });
  await expect(saved).toHaveText(/"selectedChildData":\[{"ID":2,.*}],"time":"08:00","remarks":""}$/);
});

test('an announcement goes out at the next half hour, after midnight on the next day', async ({ page }) => {
  await open(page, 'TimePicker');
  await tick(page, 'Schedule Send');
  await pick(page, /^Date/, '2027-01-05');
  // 09:31 is moved up to 10:00. The next pick, 23:45, is moved up to 00:00, which belongs to the
  // following day, so the date goes from 5 to 6 January as well.
  await pick(page, /^Time/, '09:31');
  await pick(page, /^Time/, '23:45');
  await expect(page.getByRole('button', { name: 'Date 06/01/2027' })).toBeVisible();
  await expect(log(page)).toHaveText([
    'saveScheduleAndExpiry ["schedule","","",true]',
    'saveScheduleAndExpiry ["schedule","05-01-2027","",true]',
    'saveScheduleAndExpiry ["schedule","05-01-2027","10:00:00",true]',
    'saveScheduleAndExpiry ["schedule","06-01-2027","00:00:00",true]',
  ]);
});

test('check-ins are filtered by level and time', async ({ page }) => {
  await open(page, 'ChildCheckInOutFilter');
  await press(page, 'Open');
  await tick(page, 'Nursery');
  // Ticking the level ticks its classes too, so the filter holds classes 11 and 12 beside level 1.
  await expect(page.getByRole('checkbox', { name: 'Nursery 2', checked: true })).toBeVisible();
  await pick(page, /^From/, '09:05');
  await pick(page, /^To/, '21:05');
  await press(page, 'Apply');
  // The day comes from the clock. The start gets 00 seconds and the end gets 59, so that the last
  // minute counts in full.
  await expect(log(page).last()).toHaveText(
    'onFilterChange {"classes":[11,12],"levels":[1],"fromDate":"2024-03-05 09:05:00","toDate":"2024-03-05 21:05:59"}',
  );
});

test('a check-in is declined once, for a reason, and never for the next child', async ({ page }) => {
  await open(page, 'DeclineCheckIn');
  await press(page, 'For Ann');
  const decline = page.getByRole('button', { name: 'Decline Check-in' });
  await page.getByRole('combobox').click();
  await page.getByRole('option', { name: 'Unwell' }).click();
  // A reason alone isn't enough; the remarks must be filled in too.
  await expect(decline).toBeDisabled();
  await page.getByRole('textbox', { name: 'Remarks' }).fill(' late ');
  await page.getByRole('button', { name: 'Back' }).last().click();
  await press(page, 'For Ben');
  // The reason and remarks left behind for Ann must be gone, or they could be sent for Ben.
  await expect(page.getByRole('textbox', { name: 'Remarks' })).toHaveValue('');
  await expect(decline).toBeDisabled();
  await page.getByRole('button', { name: 'Back' }).last().click();

  await press(page, 'For Ann');
  await page.getByRole('combobox').click();
  await page.getByRole('option', { name: 'Unwell' }).click();
  await page.getByRole('textbox', { name: 'Remarks' }).fill(' late ');
  // The second click of the pair must not send again, so the log may hold one onSaveChange only.
  // The remarks go out with the spaces around them.
  await decline.dblclick();
  await expect(log(page)).toHaveText([
    'loadDeclineReasons',
    'toggleDeclineModal',
    'toggleDeclineModal',
    'toggleDeclineModal',
    'onSaveChange {"remarks":" late ","selectedOption":{"ID":1,"name":"Unwell"}}',
  ]);
});

test("a parent without photo and number isn't shown with the guardian's", async ({ page }) => {
  await open(page, 'DismissCheckOut');
  await press(page, 'Open');
  const sheet = page.getByRole('dialog');
  // A letter stands in for the photo and a dash for the number.
  await expect(sheet.getByText('M', { exact: true })).toBeVisible();
  await expect(sheet.getByText('-', { exact: true })).toBeVisible();
  await expect(sheet.getByText('Mother')).toBeVisible();
  await press(page, 'Dismiss Child');
  await expect(log(page)).toHaveText(['getData', 'toggleDismissModal', 'onSaveChange']);
});

test('stickers are picked, and their pages asked for one by one', async ({ page }) => {
  await open(page, 'StickerModal');
  await press(page, 'Open');
  await expect(page.getByRole('button', { name: 'Cancel' })).toBeFocused();
  await tick(page, 'Sticker 1');
  await tick(page, 'Sticker 2');
  // Ticked a second time, the first sticker is given back, so only 2 is handed over below.
  await tick(page, 'Sticker 1');
  await page.getByRole('checkbox', { name: 'Sticker 30' }).hover();
  await page.mouse.wheel(0, 2000);
  // It only has to exist, as a sticker from the next page may still lie below the visible part.
  await expect(page.getByRole('checkbox', { name: 'Sticker 60' })).toBeAttached();
  // Clicked twice, yet the log holds one handleDone.
  await page.getByRole('button', { name: 'Done' }).dblclick();
  await expect(log(page)).toHaveText([
    'loadStickerData 1',
    'loadStickerData 1',
    'loadStickerData 2',
    'handleDone [2]',
    'handleClose',
    'loadStickerData 1',
  ]);
});

test('a row that is held can be dropped elsewhere', async ({ page }) => {
  await open(page, 'SortableList');
  const place = async (text: string) => (await page.getByText(text, { exact: true }).boundingBox())!;
  // Both rows are measured before the drag starts, since rows may shift once one of them is held.
  const [a, c] = [await place('A'), await place('C')];
  await page.mouse.move(c.x + 5, c.y + 10);
  await page.mouse.down();
  // Lets half a second pass on the page's clock with the button down, so the press counts as a
  // hold without a real wait.
  await page.clock.runFor(500);
  await page.mouse.move(c.x + 5, c.y, { steps: 3 });
  // Ends 5 pixels above the top of A, so C is dropped before it. The callback then gives the order
  // C, A, B and the move from index 2 to index 0.
  await page.mouse.move(a.x + 5, a.y - 5, { steps: 10 });
  await page.mouse.up();
  await expect(log(page)).toHaveText([/^onDragCallback \[\[{"ID":"C".*"ID":"A".*"ID":"B".*\],2,0\]$/]);
});

test('the picture on screen is the one that is saved', async ({ page }) => {
  await open(page, 'ImageViewModal');
  await press(page, 'Open');
  await page.mouse.move(200, 400);
  await page.mouse.wheel(390, 0);
  // Waits until the whole second picture is in view. A download started during the scroll could
  // still be that of the first.
  await expect(page.getByRole('img', { name: 'Picture 2 of 3' })).toBeInViewport({ ratio: 1 });
  const download = page.waitForEvent('download');
  await press(page, 'Download');
  expect((await download).suggestedFilename()).toMatch(/frontcase/);
  await expect(page.getByRole('alert')).toHaveText(/have been downloaded/);
});

test('the last three files of a post open by their kind', async ({ page }) => {
  await open(page, 'ResourceComponent');
  await expect(page.getByRole('button', { name: /^View / })).toHaveCount(3);
  await press(page, 'View Lesson plan');
  // A document leads to another screen, with the slashes of its path encoded as %2F, while a
  // picture opens in place.
  await expect(log(page)).toHaveText(/^navigate \["PDFViewer",.*\/class%2F12%2Fplan.pdf"/);
  await press(page, 'View The zoo');
  await expect(page.getByRole('img', { name: 'Picture 1 of 1' })).toBeVisible();
});
