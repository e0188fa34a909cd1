import { FEATURE_FLAGS } from '../src/core/constants/app';
import { expect, test, watchRequests } from './app';
import { barriers } from './axe';

// Opens whatever the tab bar and the menu offer: a new screen joins by being there.

/** Flags that ask for the GraphQL form of every call; without them it is the services'. */
const graphQL = Object.fromEntries(
  Object.values(FEATURE_FLAGS)
    .filter(name => /_disabled$/.test(name))
    .map(name => [name, 'on']),
);
const everyTile = {
  schoolConfig: { about_us_enabled: '1', enable_by_pass_login_ep: '1' },
  flags: { care_journal_parent_enabled_FE: 'on' },
};
const worlds = {
  'as it is': {},
  'as it is, GraphQL form': { flags: graphQL, schoolConfig: { pim_enable: '0' } },
  'with records that lack parts': { nulls: 'records' },
  'with records that lack parts, GraphQL form': { nulls: 'records', flags: graphQL },
  'with answers missing': { nulls: 'answers' },
  'with answers missing, GraphQL form': { nulls: 'answers', flags: graphQL },
};
/** Each world's screens are shared out, so that they are looked at side by side. */
const SHARES = 3;

for (const [name, world] of Object.entries(worlds)) {
  for (let share = 0; share < SHARES; share++) {
    test(`every screen stands, also after a restart, in a world ${name} (${share + 1} of ${SHARES})`, async ({
      page,
      signIn,
      backend,
    }) => {
      // Some dozens of screens.
      test.slow();
      const errors: string[] = [];
      page.on('pageerror', error => errors.push(error.message));
      // What a screen says over itself is closed, as parents do.
      await page.addLocatorHandler(page.getByRole('dialog'), () => page.keyboard.press('Escape'));
      const atRest = watchRequests(page);
      await backend.control('data', everyTile, 'PATCH');
      await backend.control('data', world, 'PATCH');

      const tabs = page.getByRole('tab');
      const tiles = page.getByTestId('MoreOptions.menu').getByRole('button');
      const menu = page.getByRole('tab', { name: 'More options' });
      const look = async (screen: string, isFirst: boolean) => {
        await atRest();
        await expect.soft(page.getByText("This page couldn't load."), screen).toBeHidden();
        expect.soft(errors.splice(0), `errors on ${screen}`).toEqual([]);
        if (isFirst) expect.soft(await barriers(page), `barriers on ${screen}`).toEqual([]);
      };
      const mine = (_: unknown, index: number) => index % SHARES === share;

      await signIn();
      for (const isFirst of [true, false]) {
        await expect(menu).toBeVisible();
        await atRest();
        for (const tab of (await tabs.all()).filter(mine)) {
          await tab.click();
          await look((await tab.getAttribute('aria-label')) ?? '', isFirst);
        }
        await menu.click();
        await expect(tiles.first()).toBeVisible();
        await atRest();
        for (const tile of (await tiles.allTextContents()).filter(mine)) {
          await tiles.filter({ hasText: tile }).click();
          await look(tile, isFirst);
          await page.goBack();
          await expect(tiles.first()).toBeVisible();
        }
        if (isFirst) await page.reload();
      }
    });
  }
}

test('the way in has no barriers', async ({ page }) => {
  await page.goto('/');
  const withEmail = page.getByRole('button', { name: 'Log In with Email' });
  await expect(withEmail).toBeVisible();
  expect(await barriers(page)).toEqual([]);
  await withEmail.click();
  await expect(page.getByLabel('Login ID')).toBeVisible();
  expect(await barriers(page)).toEqual([]);
});
