/** Opens the app and fills in the seeded parent's sign-in; "Proceed" is left to press. */
export async function fillSignIn(page, url) {
  await page.goto(url);
  await page.getByRole('button', { name: 'Log In with Email' }).click();
  await page.getByLabel('Login ID').fill('parent@example.com');
  await page.getByLabel('Password', { exact: true }).fill('sandpit');
}

export const proceed = page => page.getByRole('button', { name: 'Proceed' }).click();
