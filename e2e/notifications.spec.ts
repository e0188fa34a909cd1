import type { Page } from '@playwright/test';
import { expect, test } from './app';

const current = (page: Page, child: string) =>
  page.getByRole('button', { name: `Switch child, now ${child} Tan` }).filter({ visible: true });

const attendance = 'zozivudavav://OVTabNavigator/OVMoreOptionsNavigator/OVMoreOptionRoutes/ClassAttendance/1';
const forBen = {
  messageId: 'm1',
  notification: { title: 'Attendance', body: 'Ben was absent yesterday.' },
  // The backend names all whom the message concerns, and others may be among them.
  data: { link: attendance, IDChild: '[77,2]' },
};
const chat = { sendbird: JSON.stringify({ message: 'Good morning', sender: { name: 'Miss Lim' } }) };

test('a push opens its screen for its child once it is tapped, and not before', async ({
  page,
  signIn,
  backend,
}) => {
  const push = (as: string, message: object = forBen) => backend.control('push', { message, as });
  await signIn();
  await expect(current(page, 'Ann')).toBeVisible();

  await push('background');
  await push('background', { data: chat });
  const strips = page.getByRole('status').getByRole('button');
  await expect(strips).toHaveText('New Message from Miss LimGood morning');
  await push('foreground');
  await expect(current(page, 'Ann')).toBeVisible();
  await strips.filter({ hasText: 'Ben was absent yesterday.' }).click();
  await expect(page.getByRole('heading', { name: 'Class Attendance' })).toBeVisible();
  await expect(current(page, 'Ben')).toBeVisible();

  await push('opened', { messageId: 'm2', data: { ...forBen.data, IDChild: 1 } });
  await expect(current(page, 'Ann')).toBeVisible();

  await page.goto(`/?push=${encodeURIComponent(JSON.stringify({ ...forBen, messageId: 'm3' }))}`);
  await expect(page.getByRole('heading', { name: 'Class Attendance' })).toBeVisible();
  await expect(current(page, 'Ben')).toBeVisible();

  await page.goto(`/?push=${encodeURIComponent(JSON.stringify({ messageId: 'm4', data: {} }))}`);
  await expect(page.getByText('Welcome back,')).toBeVisible();
});
