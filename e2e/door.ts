/*
 * Supplies the steps and data with which the door tests play a parent's visit: a scan, the choice
 * of children, the dialog for a missing record, and a night's sleep. Dates are reckoned at UTC+8
 * whatever the zone of the machine, so that records, links and expected values agree.
 */
import type { Page } from '@playwright/test';
import { expect, openLink, press, turn } from './app';

export const CENTRE_12 = 'x.ImEsYiwxMiI=.y';
export const ADD = 'add-child-check-in-out';

/**
 * Adds eight hours and then reads the UTC date: 17:00 UTC on 5 March becomes 01:00 on 6 March and
 * gives the 6th.
 */
export const today = () => new Date(Date.now() + 8 * 3600_000).toISOString().slice(0, 10);

export const scanFor = (page: Page, way: 'Check-In 登入' | 'Check-Out 退出') => press(page, way);

/**
 * A click toggles, so the named children must not be ticked yet.
 */
export async function choose(page: Page, ...names: string[]) {
  await expect(page.getByText('Select Children')).toBeVisible();
  for (const name of names) await page.getByRole('checkbox', { name }).click();
}

/** A record of today, before the parent comes. */
export const record = (ID: number, fkChild: number, type: string, clock: string, status = 'verified') => ({
  [ID]: {
    ...{ ID, fkChild, type, status, fkCentre: 12, date: today(), time: `${today()} ${clock}:00` },
    ...{ remarks: '', source: 'qr_code', createdBy: 101, droppedBy: 1101, guardianID: null, onLeave: false },
  },
});

/**
 * Add Records must be disabled at first, so this can't be used on a dialog that is already
 * complete.
 */
export async function fillMissingRecord(page: Page, person = 'Mei Tan (Parent)') {
  await expect(page.getByText('Add Missing Record')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Add Records' })).toBeDisabled();
  await page.getByRole('combobox').click();
  await page.getByRole('option', { name: person }).click();
  await page.getByLabel('Remarks').fill('Came by bus');
  await press(page, 'Add Records');
}

export const openRecord = (page: Page, child: number, day: string) =>
  openLink(page, `OVCheckInOutNavigator/OVCheckInOutRoutes/Home/${child}/12/${day}`);

/** The app lies in a pocket until the same time of the next day. What it was still waiting for would have failed by then. */
export async function sleepADay(page: Page, atRest: () => Promise<void>) {
  await atRest();
  await turn(page, 'hidden');
  // The jump happens while the app is hidden, so it meets the new day on its return.
  await page.clock.fastForward('24:00:00');
  await turn(page, 'visible');
}
