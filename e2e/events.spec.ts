import type { Page } from '@playwright/test';
import { expect, test } from './app';

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' }).click();

async function openFromMenu(page: Page, name: string) {
  await page.getByRole('tab', { name: 'More options' }).click();
  await press(page, name);
}

for (const [form, treatment] of [
  ['service', 'off'],
  ['GraphQL', 'on'],
]) {
  test(`an invitation is answered with a guest, ${form} form`, async ({ page, signIn, backend }) => {
    await backend.control(
      'data',
      { flags: { ms_phase_2d_event_resource_parent_disabled: treatment } },
      'PATCH',
    );
    await signIn();
    await openFromMenu(page, 'Events');
    await expect(page.getByText('Latest Events')).toBeVisible();
    await expect(page.getByText("Ann Tan's Upcoming Events")).toBeVisible();
    await press(page, 'Show All (5)');
    await page.getByRole('button', { name: /Family picnic.*To RSVP/ }).click();
    await expect(page.getByText('Would your child be joining us?')).toBeVisible();
    await press(page, 'Yes');
    await expect(page.getByText('Will your child be accompanied by any guest?')).toBeVisible();
    await page.getByRole('radio', { name: 'Yes' }).click();
    const guest = page.getByRole('group', { name: 'Guest 1' });
    await guest.getByLabel('Name').fill('Grandpa Lim');
    await guest.getByLabel('Mobile Phone No.').fill('6512345');
    await expect(guest.getByText('Please enter a valid phone no.')).toBeVisible();
    await guest.getByRole('combobox', { name: 'Relationship to Child' }).click();
    await page.getByRole('option', { name: 'Grandparent' }).click();
    await expect(page.getByRole('button', { name: 'SAVE RSVP' })).toBeDisabled();
    await guest.getByLabel('Mobile Phone No.').fill('91234567');
    await press(page, 'SAVE RSVP');
    await expect(page.getByText('Attending', { exact: true }).last()).toBeVisible();
    await expect(page.getByRole('button', { name: 'CHANGE RSVP' })).toBeVisible();
    const { rsvps } = await backend.control('data');
    expect(Object.values<any>(rsvps).find(each => each.fkEvent === 1 && each.fkChild === 1)).toMatchObject({
      status: 'attending',
      guests: [{ name: 'Grandpa Lim', mobilePhone: '91234567', fkRelation: 1 }],
    });
  });
}
