/*
 * Holds a picture of a code before the camera of the test and checks that the scanner reports it
 * once.
 */
import { expect, test } from './camera';

test("the centre's code is read, and no second one", async ({ page, holdCode, backend }) => {
  const picture = await fetch(`${backend.url}/_control/qr/12`);
  await holdCode(Buffer.from(await picture.arrayBuffer()));
  await page.goto('/?gallery=ScanQR');
  const log = page.getByRole('log');

  await page.getByRole('button', { name: 'Scan', exact: true }).click();
  await expect(page.locator('video')).toBeVisible();
  await expect(log).toContainText('toggleState');
  const shownFor = () => page.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime);
  const read = await shownFor();
  // The video runs on for half a second after the first read, with the code still in view. A
  // second read would then add another toggleState and break the exact log below.
  await expect.poll(shownFor).toBeGreaterThan(read + 0.5);
  await page.getByRole('button', { name: 'Close' }).last().click();
  await expect(log).toHaveText(
    /^toggleState {"authToken":"[^"]+","scanMode":false}closeScanModal {"scanMode":false}$/,
  );
  await expect(page.locator('video')).toHaveCount(0);
});
