/*
 * Follows news to the parent along its two ways: pushes, and the lists of notifications and
 * announcements, which are put together from two backends. Most tests first shape the backend's
 * records or faults with backend.control, then sign in and go through the tabs as a parent would.
 * The helpers current, tab and entry find the child switcher, a tab and a visible text. Many
 * checks concern what must not happen, so they come after something that proves the screen has
 * arrived.
 */
import type { Page } from '@playwright/test';
import { expect, openLink, test } from './app';

/**
 * Screens beneath the open one may hold a switcher too, and a locator that finds two elements
 * fails.
 */
const current = (page: Page, child: string) =>
  page.getByRole('button', { name: `Switch child, now ${child} Tan` }).filter({ visible: true });

const attendance = 'zozivudavav://OVTabNavigator/OVMoreOptionsNavigator/OVMoreOptionRoutes/ClassAttendance/1';
/**
 * IDChild is the text of a list here: of 77 and 2, only 2 is a child of this parent, namely Ben.
 */
const forBen = {
  messageId: 'm1',
  notification: { title: 'Attendance', body: 'Ben was absent yesterday.' },
  // The backend names all whom the message concerns, and others may be among them.
  data: { link: attendance, IDChild: '[77,2]' },
};
/**
 * The chat's payload is a JSON text inside data, and there is no notification part: the strip's
 * words have to be made from the sender and the message.
 */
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
  // This also proves that the first push left no strip, as two buttons would fail the check. The
  // title and the message are separate elements, so their texts join without a space.
  await expect(strips).toHaveText('New Message from Miss LimGood morning');
  await push('foreground');
  // The strip for Ben is up by now, yet the child changes only with the tap below.
  await expect(current(page, 'Ann')).toBeVisible();
  await strips.filter({ hasText: 'Ben was absent yesterday.' }).click();
  await expect(page.getByRole('heading', { name: 'Class Attendance' })).toBeVisible();
  await expect(current(page, 'Ben')).toBeVisible();

  // Here the child is a bare number instead of a list in a text; both forms have to work.
  await push('opened', { messageId: 'm2', data: { ...forBen.data, IDChild: 1 } });
  await expect(current(page, 'Ann')).toBeVisible();

  // The child counts, wherever the link leads.
  await push('opened', { messageId: 'm5', data: { link: 'zozivudavav://nowhere', IDChild: 2 } });
  await expect(current(page, 'Ben')).toBeVisible();

  // Loads the page anew with the push in its address, so the app starts from the message instead
  // of being open already.
  await page.goto(`/?push=${encodeURIComponent(JSON.stringify({ ...forBen, messageId: 'm3' }))}`);
  await expect(page.getByRole('heading', { name: 'Class Attendance' })).toBeVisible();
  await expect(current(page, 'Ben')).toBeVisible();

  // A push without a link or a child must still lead to the home screen.
  await page.goto(`/?push=${encodeURIComponent(JSON.stringify({ messageId: 'm4', data: {} }))}`);
  await expect(page.getByText('Welcome back,')).toBeVisible();
});

const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const entry = (page: Page, text: string) => page.getByText(text, { exact: true }).filter({ visible: true });

test("a notification of Ben's announcement leads there, for Ben, and is read", async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  await tab(page, 'Notifications, 6 unread').click();
  await expect(page.getByRole('heading', { name: 'Earlier' })).toBeVisible();
  // The list may still move while it is measured. A missing box throws at ".y", and toPass then
  // tries the whole block again.
  await expect(async () => {
    const [recent, earlier] = await Promise.all(
      ['Attendance', 'Announcement for Ben'].map(async text => (await entry(page, text).boundingBox())!.y),
    );
    const heading = (await page.getByRole('heading', { name: 'Earlier' }).boundingBox())!.y;
    // Two separate results, so that a failure shows which of the rows lies on the wrong side of
    // the heading.
    expect([recent < heading, heading < earlier]).toEqual([true, true]);
  }).toPass();

  // A parent doesn't wait for the mark, and what was read looks so before it is in.
  await backend.control('faults', { match: 'markNotifications', delayMs: 30_000 });
  await entry(page, 'Announcement for Ben').click();
  await expect(page.getByRole('heading', { name: 'Visit to the farm' })).toBeVisible();
  await expect(current(page, 'Ben')).toBeVisible();
  for (const text of ['Wei Lim', 'Today • 09:05 AM', 'Farm visit.pdf', 'Dear parents of Bluebell,'])
    await expect(entry(page, text)).toBeVisible();
  // Six has become five while the mark is still held back for 30 seconds, so the app can't have
  // waited for the backend.
  await expect(tab(page, 'Notifications, 5 unread')).toBeVisible();

  await backend.control('faults', { match: '/notification/v1/count', status: 500 });
  await tab(page, 'Notifications').click();
  await entry(page, 'Little concert').click();
  // The first mark hasn't got through, and one backend doesn't count.
  await expect(tab(page, 'Notifications, 3 unread')).toBeVisible();
});

test('a Word file of an announcement is saved, also when its address has run out', async ({
  page,
  signIn,
  backend,
}) => {
  const attachments = [{ ID: 1, fileKey: 'broadcasts/1/What to bring.docx', fileSize: 10 }];
  // Filed under the very key that the attachment names, or there would be nothing to download.
  const files = { [attachments[0].fileKey]: { type: 'application/msword', base64: 'QQ==' } };
  await backend.control(
    'data',
    { presignedSeconds: 1, files, broadcasts: { '65a1b2c3d4e5f60718293b01': { attachments } } },
    'PATCH',
  );
  await signIn();
  await tab(page, 'Notifications, 6 unread').click();
  await entry(page, 'Announcement for Ben').click();
  const file = page.getByRole('button', { name: 'Open What to bring.docx' });
  await expect(file).toBeVisible();
  // Two seconds outlast the one second that addresses are good for, so the one that came with the
  // first opening has run out.
  await page.waitForTimeout(2000);
  // Addresses given out from now on last ten minutes; the download can succeed only with a new
  // one.
  await backend.control('data', { presignedSeconds: 600 }, 'PATCH');
  await page.getByRole('button', { name: 'Back' }).click();
  await entry(page, 'Visit to the farm').click();
  // Listens before the click and is awaited after it, so that a quick download isn't missed.
  const saved = page.waitForEvent('download');
  await file.click();
  expect((await saved).suggestedFilename()).toBe('What to bring.docx');
  await expect(page.getByText(/have been downloaded/)).toBeVisible();
});

test("yesterday's notifications are there, though today's don't fill the window", async ({
  page,
  signIn,
  backend,
}) => {
  const { notifications } = await backend.control('data');
  const all = Object.values<any>(notifications).filter(({ person }) => person === 101);
  // A number as ID marks the records of one backend, a text those of the other; one of each is
  // taken.
  const [today] = all.filter(({ ID }) => typeof ID === 'number');
  const [sample] = all.filter(({ ID }) => typeof ID === 'string');
  // Gives UTC without a zone, as in "2027-03-01 09:05:00": the first 19 characters of the ISO
  // form, with a space for the T.
  const at = (days: number) =>
    new Date(Date.now() - days * 86_400_000).toISOString().slice(0, 19).replace('T', ' ');
  const older = [1, 15].map(days => {
    // Pads the number to 24 characters, the length of the other text IDs: 15 becomes 22 times "a"
    // and then "15".
    const ID = String(days).padStart(24, 'a');
    return [ID, { ...sample, ID, title: `${days} days ago`, createdAt: at(days) }];
  });
  // The comparison is by identity, which works because the values in "all" are the same objects as
  // in "notifications".
  const others = Object.keys(notifications).filter(key => notifications[key] !== today);
  // A null takes a record away, so only three notifications are left: today's, and those of 1 and
  // 15 days ago.
  await backend.control(
    'data',
    {
      notifications: { ...Object.fromEntries(others.map(key => [key, null])), ...Object.fromEntries(older) },
    },
    'PATCH',
  );
  await signIn();
  await tab(page, 'Notifications').click();
  for (const title of [today.title, '1 days ago', '15 days ago'])
    await expect(entry(page, title)).toBeVisible();

  // The header lies over the list: the spinner turns below it.
  await expect(page.getByTestId('flat-list-loader')).toHaveCount(0);
  // Holds the answer for a minute, so that the spinner is still there when it is measured.
  await backend.control('faults', { match: 'getNotifications', delayMs: 60_000, times: 9 });
  await page.mouse.move(200, 300);
  await page.mouse.down();
  // Pulls the list down by 300 pixels. The steps between matter, as a single jump may not be taken
  // for a drag.
  await page.mouse.move(200, 500, { steps: 5 });
  await page.mouse.up();
  const header = (await page.getByRole('heading', { name: 'Notifications' }).boundingBox())!;
  const place = async () => (await page.getByLabel('Refreshing').boundingBox())!.y;
  // Polled, because the spinner may still be on its way down. It has to start below the lower edge
  // of the header.
  await expect.poll(place).toBeGreaterThan(header.y + header.height);
});

test("what one backend couldn't tell is asked for again before older news", async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  await expect(page.getByText('Welcome back,')).toBeVisible();
  const errors = [{ message: 'resting' }];
  // The failure comes with status 200 and shows only in the body, so a look at the status alone
  // would take it for an empty list.
  await backend.control('faults', { match: 'getNotifications', status: 200, body: { errors }, times: 4 });
  await tab(page, 'Notifications').click();
  await expect(entry(page, 'New photos')).toBeVisible();
  // Its backend is the one that failed; the news of the other is shown without waiting for it.
  await expect(entry(page, 'Little concert')).toBeHidden();
  await page.getByRole('button', { name: 'There is an error. Please try again.' }).click();
  await expect(entry(page, 'Little concert')).toBeVisible();
});

test('announcements of both backends are one list, and belong to one child', async ({
  page,
  signIn,
  backend,
}) => {
  const { broadcasts } = await backend.control('data');
  const sample = Object.values<any>(broadcasts)[0];
  const many = (count: number, subject: string, idOf: (n: number) => number | string) =>
    Array.from({ length: count }, (_, index) => {
      // Each record is a second older than the one before: the first is at :59, the 45th at :15.
      // The count can't go beyond 60, as the seconds would turn negative.
      const publishedDate = `2024-01-01 10:00:${String(59 - index).padStart(2, '0')}`;
      const ID = idOf(index + 1);
      return [ID, { ...sample, ID, children: [1], subject: `${subject} ${index + 1}`, publishedDate }];
    });
  // Clears the announcements that were there, then adds 45 with text IDs and 10 with numbers. The
  // keys all become texts, but the ID inside each record keeps its type, which tells the backends
  // apart.
  await backend.control(
    'data',
    {
      broadcasts: Object.fromEntries([
        ...Object.keys(broadcasts).map(ID => [ID, null]),
        ...many(45, 'News', n => String(n).padStart(24, 'a')),
        ...many(10, 'Letter', n => n),
      ]),
    },
    'PATCH',
  );
  await signIn();
  await tab(page, 'Messages').click();
  await expect(entry(page, 'News 1')).toBeVisible();
  // Any other row may be passed over before it is looked for.
  await expect(async () => {
    // The wheel turns what lies under the pointer, so the pointer has to be over the list first.
    await page.mouse.move(200, 500);
    await page.mouse.wheel(0, 3000);
    // The short limit lets the block scroll again soon, instead of waiting on a list that stands
    // still.
    await expect(entry(page, 'Letter 10')).toBeInViewport({ timeout: 300 });
  }).toPass();
  // Scrolling to the end must ask for each page once and in order, though the loop above may turn
  // the wheel many times.
  const asked = await backend.requests('child');
  expect(asked.filter(({ path }) => path.includes('/broadcast/')).map(({ query }) => query.page)).toEqual([
    '1',
    '2',
    '3',
  ]);

  // Both backends fail for Ben, so nothing that is shown for him can come from an answer.
  for (const match of ['/broadcast/v1/child/2', 'getBroadcasting'])
    await backend.control('faults', { match, status: 500, times: 9 });
  await current(page, 'Ann').click();
  await page.getByRole('button', { name: /^Ben Tan/ }).click();
  await expect(page.getByRole('button', { name: 'There is an error. Please try again.' })).toBeVisible();
  // Rows of Ann's must not stay under Ben's name, and an error must not be passed off as an empty
  // list.
  await expect(page.getByText(/^(News|Letter) \d/)).toHaveCount(0);
  await expect(page.getByText('You do not have any announcements.')).toHaveCount(0);
});

test('announcements stay when their service fails once, and are asked for again', async ({
  page,
  signIn,
  backend,
}) => {
  const retry = page.getByRole('button', { name: 'There is an error. Please try again.' });
  await signIn();
  await expect(page.getByText('Welcome back,')).toBeVisible();
  await tab(page, 'Messages').click();
  await expect(entry(page, 'Lantern walk')).toBeVisible();
  await tab(page, 'Notifications').click();
  // Set while another tab is open, so that it is the return to Messages that meets it.
  await backend.control('faults', { match: '/broadcast/v1/child/1', status: 500 });
  const { broadcasts } = await backend.control('data');
  const [ID, first] = Object.entries<any>(broadcasts).find(([, { subject }]) => subject === 'Flu season')!;
  // Changes a subject behind the app's back: "Flu season" on screen means the old list was kept,
  // "Flu is over" that a new one has come.
  await backend.control('data', { broadcasts: { [ID]: { ...first, subject: 'Flu is over' } } }, 'PATCH');
  await tab(page, 'Messages').click();
  await expect(retry).toBeVisible();
  for (const subject of ['Lantern walk', 'Flu season', 'Nap time'])
    await expect(entry(page, subject)).toBeVisible();
  await retry.click();
  await expect(entry(page, 'Flu is over')).toBeVisible();
  await expect(retry).toBeHidden();
});

test('the links of an announcement lead where they say', async ({ page, signIn, backend, atRest }) => {
  // "visit" twenty times is a word of 100 letters with no place to break, wider than a phone
  // unless it is wrapped by force.
  const address = `https://farm.example/${'visit'.repeat(20)}`;
  const link = (to: string, text: string) => `<p><a href="${to}">${text}</a></p>`;
  // One link of each kind: web, mail, an address without a scheme, the app's own, and a scheme
  // that the app doesn't open.
  const description =
    link(address, address) +
    link('mailto:office@school.example', 'Write to us') +
    link('www.farm.example', 'The farm') +
    link('zozivudavav://OVTabNavigator/OVMoreOptionsNavigator/OVMoreOptionRoutes/Calendar', 'Our calendar') +
    link('intent://farm.example', 'Only words');
  await backend.control('data', { broadcasts: { '65a1b2c3d4e5f60718293b02': { description } } }, 'PATCH');
  await signIn();
  await tab(page, 'Messages').click();
  await entry(page, 'Flu season').click();
  const { x, width } = (await page.getByRole('link', { name: address }).boundingBox())!;
  // The right edge of the link has to stay within the screen.
  expect(x + width).toBeLessThanOrEqual(page.viewportSize()!.width);
  await expect(entry(page, 'Only words')).toBeVisible();
  // The text is kept, but there is nothing to press.
  await expect(page.getByRole('link', { name: 'Only words' })).toHaveCount(0);

  await page.getByRole('link', { name: 'Write to us' }).click();
  // Without this pause the count of zero would pass before a frame had time to appear.
  await atRest();
  await expect(page.locator('iframe')).toHaveCount(0);
  await page.getByRole('link', { name: 'The farm' }).click();
  // The address was written without a scheme and has gained https on the way.
  await expect(page.locator('iframe[src="https://www.farm.example"]')).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).click();
  await page.getByRole('link', { name: 'Our calendar' }).click();
  await expect(page.getByRole('heading', { name: 'Calendar' })).toBeVisible();
});

test('a menu of an announcement keeps its columns, and its poster can be enlarged', async ({
  page,
  signIn,
  backend,
}) => {
  const row = (...cells: string[]) => `<tr>${cells.map(cell => `<td>${cell}</td>`).join('')}</tr>`;
  // Each row has six cells, two of them empty: the corner and Tuesday's lunch. If empty cells were
  // dropped, "Rice" would slide under Tuesday.
  const description = `<table>${row('', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri')}
    ${row('Lunch', 'Mushroom soup', '', 'Rice', 'Noodles', 'Porridge')}
    ${row('Tea', 'Fruit', 'Carrot cake', 'Yoghurt', 'Biscuits', 'Pancakes')}</table>
    <p>Made with love <img alt="heart" height="18" src="${backend.url}/media/sign.png"></p>
    <p><img alt="the poster" src="${backend.url}/media/poster.png"></p>`;
  await backend.control('data', { broadcasts: { '65a1b2c3d4e5f60718293b02': { description } } }, 'PATCH');
  // Six columns hardly fit into 320 pixels, so the last one may have to be scrolled to.
  await page.setViewportSize({ width: 320, height: 568 });
  await signIn();
  await tab(page, 'Messages').click();
  await entry(page, 'Flu season').click();
  const place = async (text: string) => (await page.getByText(text, { exact: true }).boundingBox())!;
  await expect(async () => {
    const { x } = await place('Carrot cake');
    // The same left edge means the same column: the cake belongs to Tuesday, to the right of
    // Monday's soup.
    expect(x).toBe((await place('Tue')).x);
    expect(x).toBeGreaterThan((await place('Mushroom soup')).x);
  }).toPass();
  await page.getByText('Pancakes', { exact: true }).scrollIntoViewIfNeeded();
  // A ratio of 1 asks for the whole word, not just an edge of it.
  await expect(page.getByText('Pancakes', { exact: true })).toBeInViewport({ ratio: 1 });

  await expect(async () => {
    const sign = (await page.getByRole('img', { name: 'heart' }).boundingBox())!;
    expect(sign.height).toBe(18);
    // The small picture stands in the line of its words: with the text at 400 it has to begin
    // above 418, where a picture on a line of its own would not.
    expect(sign.y).toBeLessThan((await place('Made with love')).y + 18);
  }).toPass();
  const poster = page.getByRole('button', { name: 'Enlarge the poster' });
  // The poster has no size of its own in the HTML, so it is polled until it has loaded and takes
  // up most of the 320 pixels.
  await expect.poll(async () => (await poster.boundingBox())!.width).toBeGreaterThan(250);
  await poster.click();
  await expect(page.getByRole('dialog', { name: 'the poster' })).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).click();
  await expect(poster).toBeVisible();
});

test('an announcement that was recalled says so; one that could not be fetched does not', async ({
  page,
  signIn,
  backend,
}) => {
  // The two digits complete the ID of an announcement.
  const link = (id: string) =>
    `OVMessageNavigator/OVMessageRoutes/MessageDetail/1/65a1b2c3d4e5f60718293b${id}`;
  await signIn();
  await expect(current(page, 'Ann')).toBeVisible();
  await openLink(page, link('04'));
  await expect(page.getByText('This announcement is no longer available.')).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(entry(page, 'Flu season')).toBeVisible();

  // A failure of the server is not a recall: the screen has to offer another try, and that try has
  // to succeed.
  await backend.control('faults', { match: 'id', status: 500 });
  await openLink(page, link('05'));
  const again = page.getByRole('button', { name: 'There is an error. Please try again.' });
  await again.click();
  await expect(page.getByRole('heading', { name: 'Lantern walk' })).toBeVisible();
  // The mark for "Flu season" is held for a minute, longer than the rest of the test needs.
  await backend.control('faults', { match: '/broadcast/v1/read', delayMs: 60_000 });
  await openLink(page, link('02'));
  await expect(page.getByRole('heading', { name: 'Flu season' })).toBeVisible();
  await expect(page.getByText('This announcement is no longer available.')).toHaveCount(0);

  // What was read stays read in the list, and the list is there at once, however late the mark gets through.
  const { broadcasts } = await backend.control('data');
  const ID = '65a1b2c3d4e5f60718293bff';
  // Already read, so that the newcomer doesn't bring an unread sign that the last check would
  // count.
  const news = { ...broadcasts['65a1b2c3d4e5f60718293b05'], ID, subject: 'Just in', isRead: true };
  await backend.control('data', { broadcasts: { [ID]: news } }, 'PATCH');
  await page.getByRole('button', { name: 'Back' }).filter({ visible: true }).click();
  // Only a freshly fetched list can hold this one, so the check for unread signs isn't made on the
  // old rows.
  await expect(entry(page, 'Just in')).toBeVisible();
  await expect(entry(page, 'Flu season')).toBeVisible();
  await expect(page.getByRole('img', { name: 'Unread' }).filter({ visible: true })).toHaveCount(0);
});
