/*
 * Drives the date, time and agenda widgets of the gallery and reads what they report from the log
 * on the page. The clock stands at 5 March 2024 before each test, and the expected bounds, months
 * and day counts follow from it. Entries stand in the log without a separator, so the expected
 * texts run them together.
 */
import { expect, test } from './app';

// Only the time that the page reads is fixed. Its timers go on running, so delays and animations
// still end.
test.beforeEach(({ page }) => page.clock.setFixedTime(new Date('2024-03-05T14:00:00+08:00')));

test('a date or time field reports what was picked, held within its bounds', async ({ page }) => {
  await page.goto('/?gallery=DateTimePicker');
  const log = page.getByRole('log');
  const pick = async (field: string, input: string, value: string) => {
    await page.getByRole('button', { name: field }).click();
    await expect(page.getByRole('dialog', { name: input })).toBeVisible();
    // The dialog goes by the same name as its field, so the label is narrowed down to the input
    // element.
    await page.getByLabel(input, { exact: true }).and(page.locator('input')).fill(value);
  };

  await pick('From DD', 'Date', '2024-03-20');
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toBeHidden();
  // A date that was filled in but left with Escape is not reported.
  await expect(log).toBeEmpty();

  // 10 February lies before the lower bound, so 1 March is taken in its place.
  await pick('From DD', 'Date', '2024-02-10');
  await page.getByRole('button', { name: 'Select' }).click();
  await expect(page.getByRole('button', { name: 'From 01/03/2024' })).toBeFocused();

  await pick('Pick-up time', 'Time', '15:05');
  await page.getByRole('button', { name: 'Select' }).click();
  // The button now carries the value picked before. 10:00 is earlier than allowed and comes back
  // as 02:00 PM, the hour at which the clock stands.
  await pick('Pick-up time 03:05 PM', 'Time', '10:00');
  await page.getByRole('button', { name: 'Select' }).click();
  await expect(log).toHaveText('from "01/03/2024"time "03:05 PM"time "02:00 PM"');
});

test('a date dialog that nothing shows is opened by its owner', async ({ page }) => {
  await page.goto('/?gallery=RNDatePicker');
  await page.getByRole('button', { name: 'Another way' }).click();
  await expect(page.locator('input[type=date]')).toHaveValue('2024-03-05');
  await page.locator('input[type=date]').fill('2024-02-10');
  await page.getByRole('button', { name: 'Select' }).click();
  await expect(page.getByRole('log')).toHaveText('onDateChange "01-03-2024"');
  await expect(page.getByRole('button', { name: 'Date 01-03-2024' })).toBeVisible();
});

test('the agenda follows its calendar, its list and its child', async ({ page }) => {
  await page.goto('/?gallery=AgendaComponent');
  const log = page.getByRole('log');
  // Few entries: it looks for more in the months that follow.
  await expect(log).toContainText('loadItemsForMonth ["2024-03",false]loadItemsForMonth ["2024-04",false]');
  await expect(page.getByText('Swimming')).toBeVisible();

  await page.getByRole('button', { name: 'Open the calendar' }).click();
  await page.getByRole('button', { name: 'Next month' }).click();
  await expect(log).toContainText('loadItemsForMonth ["2024-04",false]');
  await page.getByRole('button', { name: /14 April/ }).click();
  await expect(log).toContainText('onDayPress "2024-04-14"');
  await expect(page.getByRole('heading', { name: 'April' })).toBeVisible();
  // 26 days are left in March after the 5th, and 14 more in April make 40.
  await expect(page.getByText('In 40 days')).toBeVisible();
  await expect(page.getByText('Swimming')).toBeHidden();

  await page.getByRole('button', { name: 'Next child' }).click();
  await expect(log).toContainText('loadItemsForMonth ["2024-04",true]');

  await page.getByRole('button', { name: 'Go to a date' }).click();
  await page.locator('input[type=date]').fill('2024-03-01');
  await page.getByRole('button', { name: 'Select' }).click();
  await expect(page.getByText('Swimming')).toBeVisible();
  // The wheel turns whatever lies under the pointer, so the pointer is first put on the list.
  await page.getByText('In 8 days').hover();
  await page.mouse.wheel(0, 300);
  // The day is left open, as it depends on how far the list has scrolled.
  await expect(log).toContainText('onDayChange "2024-03-');
});

test("an agenda with the entries' last days asks for the current month, by another day than today", async ({
  page,
}) => {
  await page.goto('/?gallery=RNAgenda');
  await expect(page.getByRole('log').locator('> *').first()).toContainText('"dateString":"2024-03-01"');
});
