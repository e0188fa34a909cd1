import { fillSignIn, proceed } from './signIn.mjs';

const HELD = 500;

const controlOf =
  url =>
  (path, body, method = 'POST') =>
    fetch(`${url}/_control/${path}`, {
      method,
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(body),
    });

/**
 * How many requests wait for one another until `text` stands on the screen: the time by which it comes later when each
 * of them is held back, in units of that delay. `lead` brings a page to the first of them.
 */
async function requestsInARow(browser, url, data, lead, text) {
  const control = controlOf(url);
  async function timed(delayMs) {
    await control('reset', {});
    await control('data', data, 'PATCH');
    const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
    const page = await context.newPage();
    await fillSignIn(page, url);
    await page.waitForLoadState('networkidle');
    const hold = () => control('faults', { match: '', delayMs, times: 1000 });
    await lead(page, hold);
    const started = performance.now();
    // Looked for at every drawing; a locator would look only twice a second.
    await page.waitForFunction(wanted => document.body.innerText.includes(wanted), text, { polling: 'raf' });
    const time = performance.now() - started;
    await context.close();
    return time;
  }
  const free = await timed(0);
  return Math.round(((await timed(HELD)) - free) / HELD);
}

export const requestsOfSignIn = (browser, url) =>
  requestsInARow(
    browser,
    url,
    {},
    async (page, hold) => {
      await hold();
      await proceed(page);
    },
    'Welcome back,',
  );

/** The browser's camera has to see the code of centre 12, where one of the children is. */
export const requestsOfCheckIn = (browser, url, isGraphQL) =>
  requestsInARow(
    browser,
    url,
    {
      flags: { ms_attendance_parent_disabled: isGraphQL ? 'on' : 'off' },
      children: { 2: { fkCentre: 15 } },
    },
    async (page, hold) => {
      await proceed(page);
      const button = page.getByRole('button', { name: 'Check-In' }).and(page.locator(':enabled'));
      await button.waitFor();
      await page.waitForLoadState('networkidle');
      await hold();
      const isAsked = page.waitForRequest(request =>
        /find-?all-?children/i.test(request.url() + request.postData()),
      );
      await button.click();
      await isAsked;
    },
    'Check-In Successful',
  );
