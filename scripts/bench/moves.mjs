import { fillSignIn, proceed } from './signIn.mjs';

const ROUNDS = 5;

/** From the press to the frame that shows the text, measured inside the page: a look from outside takes time itself. */
const pressToText = (button, text) =>
  button.evaluate(
    (element, wanted) =>
      new Promise(resolve => {
        const isShown = () =>
          [...document.querySelectorAll('h1, div')].some(
            each =>
              !each.childElementCount &&
              each.textContent === wanted &&
              each.checkVisibility({ visibilityProperty: true }),
          );
        const started = performance.now();
        const look = () =>
          requestAnimationFrame(() => (isShown() ? resolve(performance.now() - started) : look()));
        element.click();
        look();
      }),
    text,
  );

/** How long a parent waits for another tab, and for the page of a menu tile, each time in ms. */
export async function timeMoves(browser, url, slowdown = 4) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  await fillSignIn(page, url);
  await proceed(page);
  await page.getByText('Welcome back,').waitFor();
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });

  const press = async (button, text) => {
    await page.waitForTimeout(1500); // what the last move has left to do is done by then
    return pressToText(button, text);
  };
  const tab = name => page.getByRole('tab', { name, exact: true });
  const tile = page.getByTestId('MoreOptions.menu').getByRole('button', { name: 'Child Health' });
  const times = { tabs: [], tiles: [] };
  for (let round = 0; round < ROUNDS; round++) {
    times.tabs.push(await press(tab('Home'), 'Home Feed'));
    times.tabs.push(await press(tab('More options'), 'Explore'));
    times.tiles.push(await press(tile, 'Temperatures'));
    await press(tab('More options'), 'Explore');
  }
  await context.close();
  return times;
}
