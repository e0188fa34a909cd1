import { dayText } from '../backend/core/time';
import { comeBack, expect, test, watchRequests } from './app';

// Looks at whatever the tab bar and the menu offer: a new screen joins by being there.

const HOUR = 3_600_000;
/** Texts of the backend's records, each of which is another one in the morning. */
const WORDS = /^(title|subject|message|remarks?|name|displayName|payerAccountName)$/;
/** What stands behind a tile of the menu, too. */
const BEHIND: Record<string, string[]> = { 'Child Health': ['Temperatures', 'Health Records'] };
/** The screens are shared out, so that they are looked at side by side. */
const SHARES = 8;

for (let share = 0; share < SHARES; share++) {
  test(`what was left open in the evening reads as if opened in the morning (${share + 1} of ${SHARES})`, async ({
    page,
    signIn,
    backend,
  }) => {
    // Each of its nights has two starts of the app.
    test.slow();
    const nothingAsked = watchRequests(page, 12);
    const loading = page.getByRole('progressbar').filter({ visible: true });
    const atRest = async () => {
      do await nothingAsked();
      while (await loading.count());
    };
    // What a screen says over itself is closed, as parents do.
    await page.addLocatorHandler(page.getByRole('dialog'), () => page.keyboard.press('Escape'));
    const tabs = page.getByRole('tab');
    const menu = page.getByRole('tab', { name: 'More options' });
    const tiles = page.getByTestId('MoreOptions.menu').getByRole('button');

    const evening = new Date();
    evening.setHours(19, 5, 0, 0);
    let ahead = evening.getTime() - Date.now();
    await backend.control('clock', { ahead });
    await page.clock.install({ time: evening });
    const pass = async (hours: number) => {
      ahead += hours * HOUR;
      await backend.control('clock', { ahead });
      await page.clock.fastForward(hours * HOUR);
    };

    let nights = 0;
    const sleep = async () => {
      const id = 90_000 + ++nights;
      await pass(13);
      const date = dayText(new Date(Date.now() + ahead));
      const ofAnn = { ID: id, fkChild: 1, fkCentre: 12, fkClass: 21, date, time: `${date} 08:00:00` };
      const world = JSON.stringify(await backend.control('data'), (key, value) =>
        WORDS.test(key) && value ? `${String(value).replace(/ \d+$/, '')} ${nights}` : value,
      );
      await backend.control('data', JSON.parse(world), 'PATCH');
      const news = {
        checkIns: { [id]: { ...ofAnn, type: 'check_in', status: 'verified' } },
        attendance: { [id]: { ...ofAnn, status: 'present' } },
        healthChecks: { [id]: { ...ofAnn, healthTypes: 'cough', value: 38.1 } },
      };
      await backend.control('data', news, 'PATCH');
      await comeBack(page);
    };

    const openAnew = async (open: () => Promise<void>) => {
      await page.reload();
      await expect(menu).toBeVisible();
      await atRest();
      await open();
      await atRest();
    };
    const read = async () => {
      await atRest();
      // The minutes go on while the screen is opened.
      return (await page.locator('body').ariaSnapshot()).replace(/(Last updated .*)\d\d:\d\d/g, '$1');
    };

    await signIn();
    await menu.click();
    await expect(tiles.first()).toBeVisible();
    await atRest();
    const screens = (await tabs.all()).map((tab, at) => ({
      name: `tab ${at + 1}`,
      open: () => tab.click(),
    }));
    for (const tile of await tiles.allTextContents()) {
      for (const name of [undefined, ...(BEHIND[tile] ?? [])]) {
        screens.push({
          name: name ?? tile,
          async open() {
            await menu.click();
            await tiles.filter({ hasText: tile }).click();
            if (name) await page.getByRole('button', { name, exact: true }).click();
          },
        });
      }
    }
    for (const { name, open } of screens.filter((_, at) => at % SHARES === share)) {
      await openAnew(open);
      await sleep();
      const left = await read();
      await openAnew(open);
      expect.soft(left, name).toBe(await read());
      await pass(11);
    }
  });
}
