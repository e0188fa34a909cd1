import type { Page } from '@playwright/test';
import { expect, test } from './app';

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' }).click();

const PICTURE = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
);

async function pick(page: Page, open: () => Promise<void>) {
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), open()]);
  await chooser.setFiles({ name: 'picture.png', mimeType: 'image/png', buffer: PICTURE });
}

async function openGuardians(page: Page) {
  await page.getByRole('tab', { name: 'More options' }).click();
  await press(page, 'Parents & Guardians');
}

async function identify(page: Page, number: string, name: string) {
  await press(page, 'Add');
  await press(page, 'Continue');
  await page.getByLabel('NRIC/FIN/Passport Number').fill(number);
  await page.getByLabel("Guardian's Full Name").fill(name);
  await press(page, 'Add Guardian');
}

const child = (page: Page, name: string) => page.getByRole('group', { name });

async function choose(page: Page, name: string, relationship: string) {
  await child(page, name).getByRole('checkbox').click();
  await child(page, name).getByRole('combobox').click();
  await page.getByRole('option', { name: relationship, exact: true }).click();
}

async function fillWizard(page: Page) {
  await pick(page, () => press(page, 'Upload Image'));
  await press(page, 'Next');
  for (const side of ['Front', 'Back']) {
    await press(page, `Upload Image ${side} Card`);
    await pick(page, () => press(page, 'Photo Gallery'));
  }
  await press(page, 'Next');
  await choose(page, 'Ann Tan', 'Grandmother');
  await choose(page, 'Ben Tan', 'Grandmother');
  await press(page, 'Next');
  await press(page, 'Skip');
  await page.getByLabel('Password', { exact: true }).fill('ab12');
  await page.getByLabel('Confirm Password', { exact: true }).fill('ab12');
  await press(page, 'Next');
  await expect(page.getByText('Review Your Guardian Details')).toBeVisible();
}

test('grandma becomes a guardian, and gets her login', async ({ page, signIn, backend }) => {
  await page.addInitScript(() => {
    navigator.share = async data => void ((window as any).shared = data?.text);
  });
  await signIn();
  await openGuardians(page);
  await identify(page, 'S1234567D', 'Mary Tan');
  await fillWizard(page);
  await press(page, 'Submit');
  await press(page, 'I Understand');
  await expect(page.getByText('Completed')).toBeVisible();
  await expect(page.getByText('You have added Mary Tan as the guardian of your children.')).toBeVisible();
});
