/*
 * Tests what becomes of a page when a link opens another one over it. The table of forms yields
 * one test per entry: a form is opened for child 1 and then for child 2 by way of links, and what
 * was typed for the one must neither show for the other nor get lost. The later tests follow links
 * over half-filled forms, or follow the same link twice, and check which page, child and values
 * come to the front. The helpers match visible elements alone, because a covered page may still
 * hold the same texts and labels.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, openFromMenu, openLink, press, test } from './app';

const follow = (page: Page, path: string) =>
  openLink(page, `OVMoreOptionsNavigator/OVMoreOptionRoutes/${path}`);
/**
 * With several visible matches Playwright's strict mode would fail, hence first(). With none the
 * locator is empty, which toBeHidden accepts, so the helper also serves to show that a text is
 * gone.
 */
const shown = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true }).first();
const field = (page: Page, label: string) => page.getByLabel(label).filter({ visible: true }).first();

/**
 * The names are pressed strictly one after another, as a later button may appear only through the
 * press before it.
 */
async function presses(page: Page, ...names: (string | RegExp)[]) {
  for (const name of names) await press(page, name);
}

interface Form {
  /** The link to the page on which it is opened. */
  list: string;
  open: (page: Page, isNew: boolean) => Promise<void>;
  entry: (page: Page) => Locator;
}

/**
 * The key becomes part of the test's title. In the list a "/1" stands for the child and is
 * replaced for child 2; a path without it relies on the child that is already in view.
 */
const forms: Record<string, Form> = {
  'a GIRO application': {
    list: 'GiroSetup/1',
    open: page => presses(page, /CDA \(Optional\)/, /^Other Banks/, 'Confirm'),
    entry: page => field(page, 'Contact No.'),
  },
  'a leave': {
    list: 'Calendar',
    open: page => presses(page, 'Add', 'Add Leave'),
    entry: page => field(page, 'Comments'),
  },
  'a reply': {
    list: 'EventList',
    async open(page) {
      await presses(page, /Family picnic/, 'Yes');
      await page.getByRole('radio', { name: 'Yes' }).click();
    },
    entry: page => field(page, 'Mobile Phone No.'),
  },
  'a withdrawal': {
    list: 'TabSwitcherComponent',
    async open(page) {
      await page.getByRole('tab', { name: 'Withdrawal', exact: true }).click();
      await press(page, 'Start Withdrawal Process');
    },
    entry: page => field(page, 'Bank Account No.'),
  },
  'a care entry': {
    list: 'CareJournal',
    // Continue is pressed for a new entry alone. On the return to child 1, where isNew is false,
    // Add must lead straight to the entry that was begun.
    open: (page, isNew) => presses(page, 'Add', ...(isNew ? ['Continue'] : [])),
    entry: page => field(page, 'Milk Amount'),
  },
  'an enquiry': {
    list: 'ParentInteraction',
    open: page => press(page, 'Notification of Absence'),
    entry: page => field(page, 'Notes'),
  },
};

for (const [name, { list, open, entry }] of Object.entries(forms)) {
  test(`${name} under a link: a press opens it for its own child alone`, async ({
    page,
    signIn,
    backend,
    atRest,
  }) => {
    // Ben has before him what Ann has.
    const { withdrawals, children, bankAccounts } = await backend.control('data');
    const { fkClass, fkLevel } = children[1];
    // Withdrawal 9 is a copy of withdrawal 1 under its own ID and for child 2.
    const ofBen = { 2: null, 9: { ...withdrawals[1], ID: 9, fkChild: 2 } };
    // Maps the ID of each known account to null: the keys 1 and 2 would give { 1: null, 2: null }.
    const none = Object.fromEntries(Object.keys(bankAccounts).map(id => [id, null]));
    await backend.control(
      'data',
      { withdrawals: ofBen, bankAccounts: none, children: { 2: { fkClass, fkLevel } } },
      'PATCH',
    );
    // Session storage holds strings, so the child's number is turned into one before it is
    // compared.
    const inView = () => page.evaluate(() => sessionStorage.getItem('device:currentChild'));
    // The Health link comes first: it brings the child into view and covers whatever form was
    // open. Only then is the list opened, so for child 2 "GiroSetup/1" becomes "GiroSetup/2",
    // while "Calendar" stays as it is.
    const pressFor = async (child: number, isNew = true) => {
      await follow(page, `Health/${child}`);
      await expect(page.getByRole('button', { name: 'Temperature' })).toBeVisible();
      await follow(page, list.replace('/1', `/${child}`));
      await open(page, isNew);
      await atRest();
      expect(await inView()).toBe(String(child));
    };
    await signIn();
    await expect(page.getByText('Welcome back,')).toBeVisible();
    await pressFor(1);
    await entry(page).fill('91');
    await pressFor(2);
    await expect(entry(page)).toHaveValue('');
    await entry(page).fill('92');
    // 91 was typed for child 1 and 92 for child 2. Opening the form for child 1 once more must
    // bring back 91, not an empty field and not 92.
    await pressFor(1, false);
    await expect(entry(page)).toHaveValue('91');
  });
}

test('a guardian’s form under a link is nobody else’s', async ({ page, signIn }) => {
  const edit = async (name: RegExp) => {
    await press(page, name);
    await page.getByRole('link', { name: 'Edit' }).click();
  };
  await signIn();
  await openFromMenu(page, 'Parents & Guardians');
  await edit(/^Bee Ong/);
  await field(page, 'Contact No.').fill('91234567');
  // The link leaves the changed form of Bee Ong unsaved underneath, and a new guardian is begun
  // over it.
  await follow(page, 'Guardians');
  await presses(page, 'Add', 'Continue');
  await field(page, 'NRIC/FIN/Passport Number').fill('S7654321Z');
  await field(page, "Guardian's Full Name").fill('Rosa Lim');
  await press(page, 'Add Guardian');
  await expect(page.getByRole('button', { name: 'Discard' })).toBeVisible();
  await expect(shown(page, 'Rosa Lim')).toBeVisible();
  await expect(shown(page, 'Bee Ong')).toBeHidden();

  // Now the new guardian's form is the one underneath. Editing Bee Ong must show her own name and
  // the Save button, not what was entered for Rosa Lim.
  await follow(page, 'Guardians');
  await edit(/^Bee Ong/);
  await expect(field(page, "Guardian's Full Name")).toHaveValue('Bee Ong');
  await expect(page.getByRole('button', { name: 'Save' })).toBeVisible();
});

for (const opener of ['a press', 'a link']) {
  test(`an application that ${opener} opened, finished after a link, leads back to the menu`, async ({
    page,
    signIn,
  }) => {
    await signIn();
    await openFromMenu(page);
    // The link goes straight to the form, whereas the presses pass through the pages before it.
    // Both must end at the same menu.
    if (opener === 'a link') await follow(page, 'OtherBank');
    else await presses(page, 'GIRO Payment', /Non-CDA/, /^Other Banks/);
    await field(page, 'Name of Applicant*').fill('Mei Tan');
    // Covers the half-filled application with another page. The applicant's name isn't typed again
    // after Back, so the submission depends on the form having kept it.
    await follow(page, 'GiroSetup/2');
    await expect(shown(page, '0123456789 DBS')).toBeVisible();
    await press(page, 'Back');
    await page.getByRole('combobox', { name: 'Bank Name*' }).click();
    await page.getByRole('option', { name: 'Maybank' }).click();
    await field(page, 'Bank Account Number*').fill('765432');
    await field(page, 'Contact No.').fill('91234567');
    await page.getByRole('checkbox').click();
    await presses(page, 'Submit', 'Download', 'OK', 'Got It');
    await expect(shown(page, '765432 Maybank')).toBeVisible();
    // A single Back from the finished application must reach the menu, without passing the form or
    // the pages that led to it.
    await press(page, 'Back');
    await expect(page.getByRole('heading', { name: 'Explore', exact: true })).toBeVisible();
  });
}

test('a second notice leads to its day, tab and month again', async ({ page, signIn }) => {
  await signIn();
  await expect(page.getByText('Welcome back,')).toBeVisible();
  const requests = page.getByRole('tab', { name: /^Requests/ });
  await follow(page, 'CareJournal/0/1');
  // Moves away from the linked day and tab by hand, so that following the same link again has
  // something to undo.
  await press(page, 'Previous');
  await requests.click();
  await follow(page, 'CareJournal/0/1');
  await expect(shown(page, ' - Formula Milk, 120ml')).toBeVisible();
  await expect(requests).toHaveAttribute('aria-selected', 'false');

  await follow(page, 'ClassAttendance/1/2024-03-05');
  await press(page, /^Previous/);
  await expect(shown(page, 'February 2024')).toBeVisible();
  // The address is the same as before, yet the page must return from February to the month in the
  // link.
  await follow(page, 'ClassAttendance/1/2024-03-05');
  await expect(shown(page, 'March 2024')).toBeVisible();
});

test('the same announcement opens for the sibling too', async ({ page, signIn, atRest }) => {
  await signIn();
  await expect(page.getByText('Welcome back,')).toBeVisible();
  // The index starts at 0 and the children at 1, so the links end in 1/1 for Ann and 2/1 for Ben:
  // the same announcement for two children.
  for (const [child, name] of ['Ann', 'Ben'].entries()) {
    await openLink(page, `OVMessageNavigator/OVMessageRoutes/MessageDetail/${child + 1}/1`);
    await expect(page.getByRole('button', { name: `Switch child, now ${name} Tan` })).toBeVisible();
    await atRest();
    await expect(page.getByRole('button', { name: 'Back' })).toBeVisible();
  }
});
