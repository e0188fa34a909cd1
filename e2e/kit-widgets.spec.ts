/*
 * Checks three gallery widgets by what they show and by their log, whose entries run together
 * without separators when it is read as one text.
 */
import { expect, test } from './app';

test('a short list of actions opens beside its button, by touch and by key', async ({ page }) => {
  await page.goto('/?gallery=ActionListModal');
  const log = page.getByRole('log');
  const more = page.getByRole('button', { name: 'More' });
  const menu = page.getByRole('menu');

  await more.click();
  await page.getByRole('menuitem', { name: 'Remove' }).click();
  await expect(menu).toBeHidden();

  await more.focus();
  await page.keyboard.press('Enter');
  // Both boxes are read again until they fit, as the menu may still be moving. Its right and top
  // edges lie 20 from the button's left and top.
  await expect(async () => {
    const [button, list] = [await more.boundingBox(), await menu.boundingBox()];
    expect(list!.x + list!.width).toBeCloseTo(button!.x + 20, 0);
    expect(list!.y).toBeCloseTo(button!.y + 20, 0);
  }).toPass();
  await page.keyboard.press('Escape');
  await expect(menu).toBeHidden();
  await expect(log).toHaveText('pressed "Remove"handleClose');
});

test('tabs tell of the first one and of every press', async ({ page }) => {
  await page.goto('/?gallery=TabHeader');
  const invoices = page.getByRole('tab', { name: 'Invoices' });
  await invoices.click();
  await invoices.click();
  await expect(invoices).toHaveAttribute('aria-selected', 'true');
  // One call comes before any press, and pressing the tab that is already open is told again: 1,
  // then 2 twice.
  await expect(page.getByRole('log')).toHaveText('onTabChanged 1onTabChanged 2onTabChanged 2');
});

test('a reading is marked against the threshold, which itself is too high', async ({ page }) => {
  await page.goto('/?gallery=TimeTemperatureInfo');
  await expect(page.getByText('03:05 PM')).toBeVisible();
  await expect(page.getByRole('img')).toHaveCount(3);
  expect(await page.getByRole('img').evaluateAll(marks => marks.map(mark => mark.ariaLabel))).toEqual([
    'Normal',
    'High',
    'Normal',
  ]);
});
