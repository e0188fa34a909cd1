/*
 * Opens widgets of the gallery one at a time and checks how they handle focus, presses and
 * closing, mostly by the calls they leave in the log. The first test differs: it loads the whole
 * gallery at once and measures all of its controls. Where a press is doubled or a key comes late,
 * the exact text of the log proves that nothing was reported twice.
 */
import type { Page } from '@playwright/test';
import { doubleTap, expect, press, test } from './app';
import { barriers } from './axe';

const open = (page: Page, name: string) => page.goto(`/?gallery=${name}`);

test('every widget can be read aloud, and hit with a thumb', async ({ page, atRest }) => {
  await page.goto('/?gallery');
  await expect(page.getByRole('heading', { name: 'NRICUpload' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Stored card' })).toBeVisible();
  await atRest();

  expect(await barriers(page)).toEqual([]);

  // Controls inside a hidden part are left out, as nobody can reach them there.
  const controls = page
    .locator('button, input, textarea, [role=button]')
    .and(page.locator(':not([aria-hidden=true] *)'));
  // Gives back the markup of each control that is too small, so a failure shows which ones they
  // are. Width and height are taken from the largest box of each: a button 20 pixels wide passes
  // if a part inside it is 44 by 44.
  const tooSmall = await controls.evaluateAll(elements =>
    elements
      .filter(element => {
        // The part of a control that takes presses may reach over its edges.
        const boxes = [element, ...element.querySelectorAll('*')].map(part => part.getBoundingClientRect());
        return (
          Math.max(...boxes.map(box => box.width)) < 43 || Math.max(...boxes.map(box => box.height)) < 43
        );
      })
      .map(element => element.outerHTML),
  );
  expect(tooSmall).toEqual([]);
});

test('a code goes out once, as soon as it is whole, and leaves empty boxes', async ({ page }) => {
  await open(page, 'OtpComp');
  const boxes = page.getByRole('textbox');
  await boxes.first().click();
  await page.keyboard.type('12345');
  // The boxes hold 1, 2, 3, 4, 5 and the second turns into 7. The focus then goes to the sixth
  // box, the one still empty, and not to the third. The 6 completes 173456, and the Enter after it
  // must not send the code again.
  await boxes.nth(1).fill('7');
  await expect(boxes.nth(5)).toBeFocused();
  await page.keyboard.type('6');
  await page.keyboard.press('Enter');
  await expect(boxes.first()).toBeFocused();
  expect(await boxes.evaluateAll(all => all.map(box => (box as HTMLInputElement).value))).toEqual(
    Array(6).fill(''),
  );
  await expect(page.getByRole('log')).toHaveText('onOtpSubmit "173456"');

  // The focus stands in the third box after two digits. The first Backspace only steps back to the
  // second box and leaves its 2, and the next one clears it.
  await page.keyboard.type('12');
  await page.keyboard.press('Backspace');
  await expect(boxes.nth(1)).toBeFocused();
  await expect(boxes.nth(1)).toHaveValue('2');
  await page.keyboard.press('Backspace');
  await expect(boxes.nth(1)).toHaveValue('');
});

test('a pasted code fills every box', async ({ page }) => {
  await open(page, 'OtpComp');
  await page.getByRole('textbox').first().click();
  // Arrives as one input without key presses, as a paste does. The space is dropped from the code.
  await page.keyboard.insertText('123 456');
  await expect(page.getByRole('log')).toHaveText('onOtpSubmit "123456"');
});

test("a missing photo shows in its place, and never in that of the next child's", async ({ page }) => {
  await open(page, 'CachedImage');
  const address = () => page.getByRole('img', { name: 'A photo of Ann' }).getAttribute('src');
  await expect.poll(address).toMatch(/broken_image/);
  await press(page, 'Another source');
  await expect.poll(address).toMatch(/event_image/);

  await open(page, 'AvatarNavigator');
  await expect(page.getByText('B', { exact: true })).toBeVisible();
});

test('what a button of an alert does may show the next alert', async ({ page }) => {
  await open(page, 'CustomAlert');
  await press(page, 'Then another');
  await press(page, 'CHECK OUT');
  await expect(page.getByRole('alertdialog', { name: 'Goodbye, Ann' })).toBeVisible();
  await press(page, 'OK');
  await expect(page.getByRole('alertdialog')).toBeHidden();
});

test('a list near the edge moves up until all of it can be chosen', async ({ page }) => {
  await open(page, 'OVDropdown');
  const list = page.getByRole('listbox');
  const field = page.getByRole('combobox', { name: 'Near the edge' });
  await field.click();
  const foot = async () => {
    const { y, height } = (await list.boundingBox())!;
    // The lower edge of the list: with a top at 600 and a height of 300 it is 900, too low until
    // the list has moved up to 544.
    return y + height;
  };
  await expect.poll(foot).toBeLessThanOrEqual(844);
  await page.keyboard.press('Escape');
  await expect(list).toBeHidden();
  await field.click();
  await expect(list.getByRole('option').first()).toBeFocused();
  await page.getByRole('option', { name: 'Other', exact: true }).click();
  await expect(list).toBeHidden();
  await expect(page.getByRole('combobox', { name: 'Near the edge, Other' })).toBeVisible();
});

test('a question stays until it is answered, a banner lies over whatever is open', async ({ page }) => {
  await open(page, 'ModalCard');
  const log = page.getByRole('log');
  await press(page, 'With a field');
  await page.keyboard.press('Escape');
  await page.mouse.click(10, 10);
  // Neither Escape nor a click in the corner may add a closing entry to the one for opening.
  await expect(log).toHaveText('handleModal true');
  await press(page, 'CONFIRM');
  await expect(page.getByRole('dialog')).toBeHidden();
  // The action is reported before the closing.
  await expect(log).toHaveText('handleModal trueprimaryClickhandleModal false');

  await open(page, 'ErrorAlert');
  await press(page, 'Above a window');
  await press(page, 'Fail');
  await press(page, 'Your note was not sent');
  await expect(page.getByText('Your note was not sent')).toBeHidden();
});

test('the choices of the add button lead on, and close behind them', async ({ page }) => {
  await open(page, 'FAB');
  await page.getByRole('button', { name: 'Add' }).last().click();
  const choice = page.getByRole('button', { name: 'Health record' });
  // A trial waits until the choice can be clicked but doesn't click it, so the double tap doesn't
  // start while the menu is still opening.
  await choice.click({ trial: true });
  await doubleTap(page, choice);
  await expect(page.getByRole('dialog')).toBeHidden();
  // Two taps, yet one action and one closing.
  await expect(page.getByRole('log')).toHaveText(
    'handleFABPress trueaction "Health record"handleFABPress false',
  );
});
