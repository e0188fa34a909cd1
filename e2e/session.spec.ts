import { expect, fillSignIn, test } from './app';

test('a parent signs in with a password, stays signed in over a restart, and signs out', async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  await expect(page.getByText('Welcome back,')).toBeVisible();
  await expect(page.getByText('Mei Tan')).toBeVisible();

  const stored = await page.evaluate(() => JSON.stringify({ ...localStorage }));
  const { tokens } = await backend.control('data');
  for (const secret of ['sandpit', ...Object.keys(tokens)]) expect(stored).not.toContain(secret);

  await page.reload();
  await expect(page.getByText('Welcome back,')).toBeVisible();

  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByRole('button', { name: 'My Profile' }).click();
  await page.getByRole('button', { name: 'Sign Out' }).click();
  await expect(page.getByText('Parent Sign-In')).toBeVisible();
  await page.reload();
  await expect(page.getByText('Parent Sign-In')).toBeVisible();
});

test('a wrong password keeps what was typed, and two quick taps ask once', async ({ page, backend }) => {
  await page.goto('/');
  await fillSignIn(page, 'nobody@example.com', 'sandpit');
  await expect(page.getByText('This user does not exist')).toBeVisible();
  await expect(page.getByLabel('Login ID')).toHaveValue('nobody@example.com');

  await backend.control('reset', {});
  await backend.control('faults', { match: 'login', delayMs: 500 });
  await page.getByLabel('Login ID').fill('parent@example.com');
  await page.getByRole('button', { name: 'Proceed' }).dblclick();
  await expect(page.getByText('Welcome back,')).toBeVisible();
  expect(await backend.requests('login')).toHaveLength(1);
});

test('a token that the backend refuses is renewed without a word', async ({ page, signIn, backend }) => {
  await signIn();
  await expect(page.getByText('Welcome back,')).toBeVisible();
  const { tokens } = await backend.control('data');
  await backend.control(
    'data',
    { tokens: Object.fromEntries(Object.keys(tokens).map(token => [token, null])) },
    'PATCH',
  );
  await page.reload();
  await expect(page.getByText('Welcome back,')).toBeVisible();
  expect((await backend.requests('login')).length).toBe(2);
});

test('an outage leads to the maintenance page after three tries', async ({ page, signIn, backend }) => {
  await signIn();
  await expect(page.getByText('Welcome back,')).toBeVisible();
  await backend.control('reset', {});
  await backend.control('faults', { match: 'me', status: 503, times: 9 });
  await page.reload();
  await expect(page.getByText(/Site Under/)).toBeVisible();
  expect(await backend.requests('me')).toHaveLength(3);
});
