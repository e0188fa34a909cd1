/*
 * Checks the widgets that show, save and send media: albums, attachments, pickers, the identity
 * card form and the in-app browser. Downloads and file choosers are events of the page, so the
 * tests start waiting for them before the press that sets them off. Some tests reach past the page
 * to the backend, to make a request fail or to fetch a picture. The last one reads the scripts
 * that the start page loads.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './app';

const open = (page: Page, name: string) => page.goto(`/?gallery=${name}`);

test('a post with eight photos shows five tiles and pages through all', async ({ page }) => {
  await open(page, 'AlbumLayout');
  const fifth = page.getByRole('button', { name: 'Photo 5 of 8' });
  // Five of the eight photos have a tile, so the last tile counts the three that are left.
  await expect(fifth).toHaveText('3+');
  await fifth.click();
  await expect(page.getByText('5 / 8')).toBeVisible();
  await expect(page.getByText('Picture 5: what we painted')).toBeVisible();

  // Swipe to the sixth, which has no caption.
  await page.getByRole('img', { name: 'Picture 5' }).evaluate(picture => {
    let pager = picture.parentElement!;
    // Climbs from the picture to the nearest ancestor whose content is clearly wider than itself,
    // which is the one that scrolls. With eight pages of 390 pixels, that one has a scroll width
    // of 3120. The 10 pixels pass over elements that overflow by a hair.
    while (pager.scrollWidth <= pager.clientWidth + 10) pager = pager.parentElement!;
    // The width of the pager is one page, so this moves on by exactly one photo.
    pager.scrollBy({ left: pager.clientWidth });
  });
  await expect(page.getByText('6 / 8')).toBeVisible();
  await expect(page.getByText('Picture 5: what we painted')).toBeHidden();
  // The index counts from 0, so the sixth photo is 5.
  await expect(page.getByTestId('log')).toHaveText('updateIndex 5');
});

test('a photo whose address has expired is saved from a fresh one', async ({ page }) => {
  await open(page, 'AlbumLayout');
  await page.getByRole('button', { name: 'Photo 1 of 3' }).click();
  // Must come before the click. A download that began earlier than the wait would be missed, and
  // the test would hang until its time is up.
  const download = page.waitForEvent('download');
  await page.getByRole('button', { name: 'Download' }).click();
  expect((await download).suggestedFilename()).toBe('photo3.png');
  await expect(page.getByText('Image downloaded.')).toBeVisible();
  await expect(page.getByTestId('log')).toContainText('refetchMediaDownloadUrl "class/photo3.png"');
});

test('a video that cannot be played says so on its own page', async ({ page }) => {
  await open(page, 'AlbumLayout');
  await page.getByRole('button', { name: 'Video 3 of 3' }).click();
  await expect(page.getByText('Action Needed')).toBeVisible();
});

test('an attachment is shown, and its download never passes an error page for it', async ({
  page,
  backend,
}) => {
  await open(page, 'PdfList');
  const row = page.getByRole('button', { name: 'Open Sports-day' });
  await expect(row).toContainText('Sports-day-plans-24...');
  await expect(row).toContainText('1.50 KB');
  await row.click();
  await expect(page.getByRole('img', { name: 'Page 1 of 1' })).toBeVisible();

  const save = page.getByRole('button', { name: 'Download' });
  // One failure is asked for and no later call lifts it, yet the second press below is expected to
  // succeed.
  await backend.control('faults', { match: 'media', status: 404 });
  await save.click();
  await expect(page.getByText('The document download has failed. Please try again.')).toBeVisible();

  const download = page.waitForEvent('download');
  await save.click();
  // The row shortens the name, but the saved file has all of it.
  expect((await download).suggestedFilename()).toBe('Sports-day-plans-24.pdf');
  await expect(page.getByText('Document have been downloaded')).toBeVisible();
});

test('large photos arrive small, and one of several picked together can be removed', async ({ page }) => {
  await open(page, 'CustomPicker');
  // Draws a photo of 2400 by 1200 in the page, so no large file has to be kept. What follows the
  // comma of a data address is the Base64 content, which is turned back into bytes below.
  const photo = await page.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 2400, height: 1200 });
    canvas.getContext('2d')!.fillRect(0, 0, 900, 900);
    return canvas.toDataURL('image/jpeg').split(',')[1];
  });
  const files = ['one.jpg', 'two.jpg'].map(name => ({
    name,
    mimeType: 'image/jpeg',
    buffer: Buffer.from(photo, 'base64'),
  }));

  await page.getByRole('button', { name: 'Attach' }).click();
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Photo Library' }).click();
  await (await chooser).setFiles(files);
  await expect(page.getByText('two.jpg', { exact: true })).toBeVisible();
  // Reads the size of the image data itself and not the size at which it is laid out. From 2400 by
  // 1200 it must come down to 1000 by 500, which keeps the shape of two to one.
  const size = () =>
    page
      .locator('img')
      .first()
      .evaluate((image: HTMLImageElement) => [image.naturalWidth, image.naturalHeight]);
  await expect.poll(size).toEqual([1000, 500]);

  await page.getByRole('button', { name: 'Remove one.jpg' }).click();
  await expect(page.getByText('one.jpg', { exact: true })).toBeHidden();
  await expect(page.getByText('two.jpg', { exact: true })).toBeVisible();
});

test('an identity card can be sent once both sides are there', async ({ page, backend }) => {
  await open(page, 'NRICUpload');
  await page.getByRole('button', { name: 'New card' }).click();
  const submit = page.getByRole('button', { name: 'Submit' });
  await expect(submit).toBeDisabled();

  // Fetched by the test itself and not by the page, then handed to the chooser as bytes.
  const picture = await fetch(`${backend.url}/media/card.png`);
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Upload Image Back Card' }).click();
  const buffer = Buffer.from(await picture.arrayBuffer());
  await (await chooser).setFiles({ name: 'card.png', mimeType: 'image/png', buffer });
  // Only the back was uploaded here, and the click waits until that has enabled the button.
  await submit.click();
  await expect(page.getByTestId('log')).toContainText('handleSubmit');
});

test('the in-app browser follows its page, and opens web addresses only', async ({ page }) => {
  await open(page, 'CustomWebView');
  const address = page.getByLabel('Address');
  const inside = page.frameLocator('iframe');
  await expect(address).toHaveValue(/\/chat/);
  await expect(page.getByRole('button', { name: 'Back' })).toBeDisabled();
  // A page left before all of it has come is no step to go back to.
  await expect(inside.getByRole('heading', { name: 'How can we help?' })).toBeVisible();
  await expect.poll(() => inside.locator(':root').evaluate(() => document.readyState)).toBe('complete');

  await address.fill(new URL('/enrichment', page.url()).href);
  await expect(inside.getByRole('heading', { name: 'Programmes' })).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(inside.getByRole('heading', { name: 'How can we help?' })).toBeVisible();
  await expect(address).toHaveValue(/\/chat/);

  // If this address ran, it would replace the text of the page around the frame. The heading
  // inside the frame would then be gone and the word would show.
  await address.fill("javascript:parent.document.body.textContent='taken'");
  await expect(inside.getByRole('heading', { name: 'How can we help?' })).toBeVisible();
  await expect(page.getByText('taken')).toBeHidden();
});

test('documents, videos and calendars are not in the first files', async ({ page }) => {
  const scripts: Promise<string>[] = [];
  // One that is still on its way when the test ends isn't among the first.
  page.on('response', reply => {
    // Keeps the promise without waiting, so that no reply holds up the next. A body that can't be
    // read counts as empty, as one rejection would otherwise fail the whole Promise.all.
    if (reply.url().endsWith('.js')) scripts.push(reply.text().catch(() => ''));
  });
  await page.goto('/');
  await expect(page.getByRole('button', { name: 'Log In with Email' })).toBeVisible();
  const code = (await Promise.all(scripts)).join('\n');
  // Proves that scripts were collected at all. With no code, the checks below would pass without
  // testing anything.
  expect(code).toContain('Log In with Email');
  for (const library of ['workerPort', 'staysActiveInBackground', 'hideExtraDays']) {
    // Compares a boolean and gives the word as the message, so a failure names the word instead of
    // printing all of the code.
    expect(code.includes(library), library).toBe(false);
  }
});
