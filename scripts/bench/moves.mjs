import { fillSignIn, proceed } from './signIn.mjs';

const ROUNDS = 3;

/** From the press to the frame that shows a new text, measured inside the page: a look from outside takes time itself. */
const pressToText = button =>
  button.evaluate(
    element =>
      new Promise((resolve, reject) => {
        const isShown = each => each.checkVisibility({ visibilityProperty: true });
        const texts = () =>
          [...document.querySelectorAll('h1, div')].filter(
            each => !each.childElementCount && each.textContent,
          );
        const before = new Set(texts().filter(isShown));
        const started = performance.now();
        const look = () =>
          requestAnimationFrame(() => {
            const time = performance.now() - started;
            if (texts().some(each => !before.has(each) && isShown(each))) resolve(time);
            else if (time > 10_000) reject(new Error('A press shows nothing new'));
            else look();
          });
        element.click();
        look();
      }),
  );

/** How long a parent waits for each tab's and each menu tile's screen: {name: [ms]}. */
export async function timeMoves(browser, url, slowdown = 4) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  await fillSignIn(page, url);
  await proceed(page);
  await page.getByText('Welcome back,').waitFor();
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });

  const times = {};
  const press = async (name, button) => {
    await page.waitForTimeout(1000); // what the last move has left to do is done by then
    (times[name] ??= []).push(await pressToText(button));
  };
  const menu = page.getByTestId('MoreOptions.menu').getByRole('button');
  const tabs = await page.getByRole('tab').all();
  for (let round = 0; round < ROUNDS; round++) {
    for (const tab of [...tabs.slice(1), tabs[0]]) await press(await tab.getAttribute('aria-label'), tab);
    await tabs.at(-1).click();
    await menu.first().waitFor();
    for (const name of await menu.allTextContents()) {
      await press(name, menu.filter({ hasText: name }));
      await page.goBack();
      await menu.first().waitFor();
    }
  }
  await context.close();
  return times;
}
