/*
 * Tests smaller widgets from the staff screens, mainly by the calls they report and the order of
 * those calls. The helpers below read the log either as a locator, whose checks retry, or as plain
 * texts, which need a poll around them. Several tests press again while something is still
 * running, such as a filter, a search or a sign-in, to show that it reports no more than it
 * should. Where a delay is part of the behaviour, the test moves the page's clock on instead of
 * waiting.
 */
import type { Page } from '@playwright/test';
import { comeBack, expect, press, test } from './app';

const open = (page: Page, name: string) => page.goto(`/?gallery=${name}`);
/** What the widget has reported, a line each. */
const lines = (page: Page) => page.getByRole('log').locator('> *');
/**
 * Reads the texts once and doesn't wait for more, so callers poll it unless the log has already
 * settled.
 */
const told = (page: Page) => lines(page).allTextContents();

test('a filter tells of a level in order, one step after the other', async ({ page }) => {
  await open(page, 'EventFilter');
  await press(page, 'Upcoming (3)');
  await expect(page.getByRole('heading', { name: 'Filter by' })).toBeVisible();
  await press(page, 'Nursery');
  await expect
    .poll(() => told(page))
    .toEqual(['filterToggleCB', 'removeSelectedClass [2,[1]]', 'saveSelectedLevel [1]', 'getLevelCb true']);
  await expect(page.getByRole('button', { name: 'Nursery' })).toHaveAttribute('aria-pressed', 'false');

  await press(page, 'All Classes');
  await press(page, 'Tulip');
  await expect(page.getByRole('button', { name: 'All Classes' })).toHaveAttribute('aria-pressed', 'false');
  await press(page, 'RESET FILTER');
  // Only the last two entries matter here, as the presses before have left their own.
  await expect
    .poll(async () => (await told(page)).slice(-2))
    .toEqual(['applyFilter [[],[]]', 'getLevelCb true']);
  // Left while it is still being applied.
  await press(page, 'APPLY FILTER');
  await press(page, 'Back');
  await expect(page.getByRole('dialog')).toBeHidden();
  // Gives an apply that was left halfway the time to finish. It must not close the filter again:
  // one filterToggleCB came from opening and one from leaving, and a late one would be the third.
  await page.clock.fastForward(1000);
  expect((await told(page)).filter(line => line === 'filterToggleCB')).toHaveLength(2);
});

test('chosen children fold away; a press on another one picks it', async ({ page }) => {
  await open(page, 'MultiChildSelect');
  const chips = page.getByRole('button', { name: /^Remove / });
  // Three chips and one more behind the button make four chosen children.
  await expect(chips).toHaveCount(3);
  await press(page, '+1 more');
  await expect(chips).toHaveCount(4);
  await expect(page.getByRole('button', { name: 'Show less' })).toBeVisible();

  // Beside the chips.
  const row = (await page.getByRole('button', { name: 'Children Search' }).boundingBox())!;
  await page.mouse.click(row.x + row.width - 10, row.y + row.height - 10);
  // Typed without naming a field, so the click on the row must have put the focus in the search.
  await page.keyboard.type('ev');
  // Waits until the search has taken effect, so that Eve is picked from the filtered list.
  await expect(page.getByRole('button', { name: 'Fay' })).toBeHidden();
  await page.getByRole('button', { name: 'Eve' }).click();
  await expect(page.getByRole('button', { name: 'Remove Eve' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Fay' })).toBeHidden();
});

test('several picks from one open list, and one given back', async ({ page }) => {
  await open(page, 'MultiSelect');
  await page.getByRole('textbox').click();
  await press(page, 'Water');
  // The list stays open meanwhile, so Sand can be picked again at once. Each report holds the
  // whole choice and not just the change, and Sand comes back at the end, after Water.
  await press(page, 'Remove Sand');
  await press(page, 'Sand');
  await expect
    .poll(() => told(page))
    .toEqual([
      'handleChange [{"name":"Sand"},{"name":"Water"}]',
      'handleChange [{"name":"Water"}]',
      'handleChange [{"name":"Water"},{"name":"Sand"}]',
    ]);
  await page.getByRole('heading').click();
  await expect(page.getByRole('button', { name: 'Paint' })).toBeHidden();
});

test('letters typed quickly are one search, and the way back ends one that still waits', async ({ page }) => {
  // Must come before the page opens, so that the timers of the widget run on this clock from the
  // start.
  await page.clock.install();
  await open(page, 'SearchHeader');
  const field = page.getByRole('searchbox');
  await expect(field).toBeVisible();
  // However long the typing takes.
  await page.clock.pauseAt(Date.now() + 60_000);
  await field.pressSequentially('ann');
  // Three letters have been typed, but after the pause they make a single report of "ann".
  await page.clock.runFor(600);
  await expect(lines(page)).toHaveText(['handleChangeTextCallback "ann"']);
  await field.pressSequentially('a');
  await page.getByRole('button', { name: 'Back' }).click();
  // The last letter made the field "anna", but Back came before the pause was over. Even after a
  // full second that search is not reported; the log has an empty one instead, and then goBack.
  await page.clock.runFor(1000);
  await expect(lines(page)).toHaveText([
    'handleChangeTextCallback "ann"',
    'handleChangeTextCallback ""',
    'goBack',
  ]);
});

test('an app that comes back twice during one check signs in once', async ({ page }) => {
  await page.clock.install();
  await open(page, 'AutoLoginComp');
  await expect(page.getByRole('button', { name: 'Without a token' })).toBeVisible();
  await comeBack(page);
  // The second return falls into the check that the first has started. Another round would repeat
  // its steps, and the comparison with the whole log would fail.
  await comeBack(page);
  const check = ['authToken', 'loginCred', 'fetchUserDetails', 'loginUser ["grace@example.com","sandpit"]'];
  await expect.poll(() => told(page)).toEqual(check);

  await press(page, 'Without a token');
  // The last step of the check before takes its time too.
  await page.clock.fastForward(1000);
  await comeBack(page);
  // Without a token the check still goes through its first two steps, then signs out instead of
  // fetching the user.
  await expect.poll(() => told(page)).toEqual([...check, 'authToken', 'loginCred', 'signOut']);
});

test('the photo that is looked at is the one that is saved', async ({ page }) => {
  await open(page, 'ImageGridCard');
  await expect(page.getByText('+3')).toContainText('images');
  await page.getByRole('button', { name: 'Photo 3 of 7' }).click();
  await expect(page.getByText('3 / 7')).toBeVisible();
  // Both start together, so the wait is already there when the press sets off the download.
  const [download] = await Promise.all([page.waitForEvent('download'), press(page, 'Download')]);
  expect(download.suggestedFilename()).toContain('photo3');
});

test('a photo that is looked at keeps its presses from the card beneath', async ({ page }) => {
  await open(page, 'ImageGridCard');
  await page.getByRole('button', { name: 'Photo 1 of 3' }).click();
  // Skips the checks on what would receive the click and presses at that spot anyway. The empty
  // log below shows that the card has reported nothing.
  await page.getByRole('img', { name: 'Picture 1 of 3' }).click({ force: true });
  await press(page, 'Close');
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(lines(page)).toHaveCount(0);
});

test('a page can be left while it loads, and its address copied', async ({ page, context, backend }) => {
  // The test itself reads the clipboard further down, which the browser allows only with this
  // permission.
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await open(page, 'InAppBrowser');
  await press(page, 'Open');
  await press(page, 'Options');
  await page.getByRole('menuitem', { name: 'Copy Link' }).click();
  await expect(page.getByText('copied!')).toBeVisible();
  await expect(page.getByText('copied!')).toBeHidden();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toContain('/chat');
  await press(page, 'Close');
  await expect(page.getByRole('dialog')).toBeHidden();

  // The handler neither answers the request nor passes it on, so the page keeps loading for as
  // long as the test needs.
  await page.route(`${backend.url}/chat*`, () => {});
  await press(page, 'Open');
  await expect(page.getByRole('progressbar', { name: 'Loading' })).toBeVisible();
  await press(page, 'Close');
  await expect(page.getByRole('dialog')).toBeHidden();
});

test('a tour goes to the screen of each step', async ({ page }) => {
  await open(page, 'Onboarding');
  await press(page, 'Open');
  const [back, next] = ['Back', 'Next'].map(name => page.getByRole('button', { name }));
  await expect(back).toBeHidden();
  await next.click();
  await expect(back).toBeVisible();
  await next.click();
  await expect(page.getByRole('heading', { name: 'Messages' })).toBeVisible();
  await expect(next).toBeHidden();
  await expect(back).toBeVisible();
  // Two presses of Next give two entries; the first step goes nowhere by itself.
  await expect(lines(page)).toHaveText(['navigate "CheckIn"', 'navigate "Messages"']);
});

test('a month is summed up in shares, also one without a working day', async ({ page }) => {
  await open(page, 'Summary');
  await expect(page.getByText('26%')).toBeVisible();
  // The exact text matters, as 10% or 20% would also contain 0%. A month without working days has
  // nothing to divide by and must still show a number.
  await expect(page.getByText('0%', { exact: true })).toBeVisible();
});

test('what failed can be deleted, however many videos there are', async ({ page }) => {
  await open(page, 'AddClassActivityPhoto');
  await expect(page.getByRole('button', { name: 'Videos' })).toBeDisabled();
  await press(page, 'Delete All Failed Media');
  // The label counts from 1 and the report from 0, so Photo 2 goes out as index 1.
  await page.getByRole('button', { name: 'Photo 2: upload again' }).click();
  await press(page, 'Add Photo or Video');
  await expect(lines(page)).toHaveText([
    'removeMedia [0,"failed",true]',
    'handleMediaReupload ["photo",1,1]',
    'handleAddMedia "All"',
  ]);
});

test('photos are picked, marked and removed', async ({ page }) => {
  await open(page, 'ImagePicker');
  const chooser = page.waitForEvent('filechooser');
  await press(page, 'Add photos');
  const [icon, logo] = ['klo', 'pve'].map(brand => `assets/brands/${brand}-icon.png`);
  await (await chooser).setFiles([icon, logo]);
  await expect(page.getByText('2 items')).toBeVisible();
  await page.getByRole('checkbox', { name: 'Photo 1' }).click();
  await press(page, 'Delete');
  await expect(page.getByText('1 items')).toBeVisible();
  // The check accepts a single box only, so it also proves that one photo is left. The mark of the
  // deleted photo must not pass to it.
  await expect(page.getByRole('checkbox')).not.toBeChecked();
});

test('content that is hidden and shown again at once stays', async ({ page }) => {
  await open(page, 'AddButton');
  await press(page, 'Hide');
  await press(page, 'Show');
  const content = page.getByText('It slides');
  // Compares the height as drawn with the height as laid out, since a transform changes only the
  // first. Text 20 pixels high that is drawn at 10 gives 0.5, and content that is fully back gives
  // 1.
  const scale = (text: HTMLElement) => text.getBoundingClientRect().height / text.offsetHeight;
  await expect.poll(() => content.evaluate(scale)).toBeCloseTo(1);
  await expect(content).toBeVisible();
  await press(page, 'Hide');
  await expect(page.getByText('It slides')).toBeHidden();

  await press(page, 'Add');
  await page.getByRole('menuitem', { name: 'Create message' }).click();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(lines(page)).toHaveText(['createCallback']);
});

test('a guest list folds at a press on its title, not on the button beside it', async ({ page }) => {
  await open(page, 'AnimatedDropDown');
  const title = page.getByText('Ann Lim', { exact: true });
  await title.click();
  // This button lies beside the title, and pressing it must leave the list open.
  await press(page, 'EDIT');
  await expect(page.getByText('Joanne Lim')).toBeVisible();
  // What is pressed lies under the title.
  await title.click({ force: true });
  await expect(page.getByText('Joanne Lim')).toBeHidden();
});

test('a refresh that fails ends its spinner', async ({ page }) => {
  await open(page, 'RNAgenda');
  // Of the other months the list asks by itself.
  const today = new Date().toLocaleDateString('sv');
  // Swedish dates are written as year, month and day, such as 2024-03-05, which is how the log has
  // them. Counting only entries with today's date leaves out the rest.
  const pulls = async () => (await told(page)).filter(text => text.includes(today));
  await press(page, 'Fail the next save');
  const pull = async () => {
    // Measured anew for each pull, as the list may have moved since the last.
    const { x, y } = (await page.getByText('Starts in 0 days').boundingBox())!;
    await page.mouse.move(x, y);
    await page.mouse.down();
    // Goes down 120 pixels in six moves of 20, so the page sees a drag and not one jump.
    await page.mouse.move(x, y + 120, { steps: 6 });
    await page.mouse.up();
  };
  await pull();
  await expect.poll(pulls).toHaveLength(1);
  await expect(page.getByRole('progressbar', { name: 'Refreshing' })).toBeHidden();
  // The list takes no other pull while it refreshes.
  await pull();
  // The first pull failed, so a second entry proves that the list has stopped refreshing and takes
  // pulls again.
  await expect.poll(pulls).toHaveLength(2);
});
