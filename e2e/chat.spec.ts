/*
 * Drives the parents' chats through a browser: reading, writing, sending files, starting a chat
 * from a category, and what is left when the chat service is slow, fails or loses a reply. The
 * tests play the teacher by merging messages, typing and read marks into chat.channels of the
 * backend's data, which an open page has to pick up by itself. Ann's chat, chat-ann, exists from
 * the start; Ben's is made by the app or merged in. What was really sent is read from the backend,
 * since the page alone couldn't show that a message went out twice.
 */
import type { Page } from '@playwright/test';
import { comeBack, doubleTap, endSessionOfParent, expect, fillSignIn, openLink, press, test } from './app';

async function open(page: Page, path: string) {
  // The link is followed only once the first page is up, so that the sign-in or a reload is over.
  // It also means that open can't be used where a chat takes the place of that page.
  await expect(page.getByText('Welcome back,')).toBeVisible();
  await openLink(page, `OVMoreOptionsNavigator/OVMoreOptionRoutes/ParentInteraction/${path}`);
}
const field = (page: Page) => page.getByRole('textbox', { name: 'Message' });

/**
 * Replaces whatever stands in the field, and doesn't wait for the message to be sent. Callers look
 * for its mark or its failure themselves.
 */
async function write(page: Page, text: string) {
  await field(page).fill(text);
  await press(page, 'Send');
}

/** What a message says, how far it has come, and when it was written. */
const message = (page: Page, text: string) => page.getByText(text, { exact: true }).locator('../../../..');

test('a chat with the teachers', async ({ page, signIn, backend }) => {
  // PATCH merges into what is there, so the earlier messages stay. A key set to null is cleared,
  // as typing is below.
  const teacher = (channel: object) =>
    backend.control('data', { chat: { channels: { 'chat-ann': channel } } }, 'PATCH');
  await signIn();
  await open(page, 'ActiveChats');
  // The s flag lets the dots run across line breaks in the button's name, and the $ makes sure
  // that the name ends with the count.
  await press(page, /Chat with Class Teachers.*Ann Tan, Sunflower.*2 unread$/s);
  await expect(page.getByText('She swam on her own for the first time.').last()).toBeVisible();

  await write(page, 'Wonderful!');
  await expect(message(page, 'Wonderful!').getByRole('img', { name: 'Sent' })).toBeVisible();
  // A minute ahead, so that the read mark is later than the message just written even if the
  // clocks of page and test differ a little.
  await teacher({ typing: { 'staff-901': true }, read: { 'staff-901': Date.now() + 60_000 } });
  await expect(page.getByText('Miss Lim is typing…')).toBeVisible();
  await expect(message(page, 'Wonderful!').getByRole('img', { name: 'Read' })).toBeVisible();
  await teacher({ typing: null, messages: { 9: { from: 'staff-901', text: 'She beams.' } } });
  await expect(page.getByText('She beams.', { exact: true })).toBeVisible();
  await expect(page.getByText('is typing…')).toBeHidden();

  await press(page, 'Attach a file');
  // The wait starts before the press and is awaited after it. Begun later, it could miss the file
  // chooser.
  const chosen = page.waitForEvent('filechooser');
  await press(page, 'Photo Gallery');
  await (await chosen).setFiles('assets/brands/klo-icon.png');
  await expect(page.getByRole('button', { name: 'Open klo-icon.png' })).toBeEnabled();
  await press(page, 'Open klo-icon.png');
  await expect(page.getByRole('img', { name: 'Picture 1 of 1' })).toBeVisible();
  // The chat behind has a Back button too, so this one is looked for inside the dialog.
  await page.getByRole('dialog').getByRole('button', { name: 'Back' }).click();
  await expect(page.getByRole('dialog')).toBeHidden();

  const file = { key: 'chat/ball.mp4', name: 'ball.mp4', type: 'video/mp4' };
  await teacher({ messages: { 10: { from: 'staff-901', file } } });
  await press(page, 'Open ball.mp4');
  await expect(page.getByRole('dialog').locator('video')).toHaveAttribute('src', /ball\.mp4/);
  await page.getByRole('dialog').getByRole('button', { name: 'Back' }).click();

  // Key and name stay those of the video. The type alone turns ball.mp4 into a voice message.
  const spoken = { ...file, type: 'audio/mp4' };
  await teacher({
    messages: { 11: { from: 'staff-901', file: spoken }, 12: { from: 'staff-901', file: spoken } },
  });
  await expect(page.getByText('Voice message', { exact: true })).toHaveCount(2);
  // Playing replaces the label of the message. With two of them it shows that only the pressed one
  // changes: 2 labels become 1.
  await page.getByRole('button', { name: 'Play the voice message' }).first().click();
  await expect(page.getByText('Voice message', { exact: true })).toHaveCount(1);

  await press(page, 'Back');
  await expect(page.getByRole('button', { name: /Chat with Class Teachers/ })).not.toHaveAccessibleName(
    /unread$/,
  );
});

test('a category leads to the one chat that a child has for it', async ({ page, signIn, backend }) => {
  // Asks the backend anew on each call, because the tests compare the chats before and after a
  // step.
  const channels = async () => Object.values<any>((await backend.control('data')).chat.channels);
  await signIn();
  await page.getByRole('tab', { name: 'More options' }).click();
  await press(page, 'Switch child, now Ann Tan');
  await press(page, /^Ben Tan/);
  await press(page, 'Get in Touch');
  await press(page, 'Chat with Class Teachers');
  await expect(page.getByText('You are starting a chat for Ben Tan. Proceed to start chat?')).toBeVisible();
  // A teacher who can't chat yet would never answer.
  const user = [{ id: 902, first_name: 'Mr', role: { name: 'teacher' } }];
  await backend.control('faults', { match: 'get-participants-for-chat-creation', body: { user } });
  await press(page, 'Proceed');
  await expect(page.getByText('There is an error. Please try again.')).toBeVisible();
  // Still only Ann's chat: the missing teacher was noticed before anything was made.
  expect(await channels()).toHaveLength(1);

  // The parent loses patience, goes back and tries again.
  await backend.control('faults', { match: 'get-participants-for-chat-creation', delayMs: 3000 });
  await press(page, 'Chat with Class Teachers');
  await press(page, 'Proceed');
  await press(page, 'Back');
  await press(page, 'Get in Touch');
  await press(page, 'Chat with Class Teachers');
  // The chat service fails for a moment, after it has made the chat.
  await backend.control('faults', { match: 'metadata', status: 500 });
  // Both taps together may make only one chat, though setting its metadata fails once on the way.
  await doubleTap(page, page.getByRole('button', { name: 'Proceed' }));
  await expect(page.getByText('Ben Tan, Bluebell')).toBeVisible();
  await write(page, 'Hello');
  await expect(message(page, 'Hello').getByRole('img', { name: 'Sent' })).toBeVisible();
  // The chat also holds a message with the family's names that is meant for the staff. It's found
  // in the backend below, but must not be shown to the parent.
  await expect(page.getByText('Name of Primary Applicant')).toBeHidden();

  await press(page, 'Back');
  await expect(page.getByRole('button', { name: 'Active Chats (1)' })).toBeVisible();
  // The same category again leads into the chat that exists, which the earlier Hello proves.
  await press(page, 'Chat with Class Teachers');
  await press(page, 'Proceed');
  await expect(page.getByText('Hello', { exact: true })).toBeVisible();
  const made = (await channels()).filter(({ metadata }) => metadata.childId === '2');
  // The whole list is compared, so an extra chat from the abandoned try, the double tap, the
  // failed metadata or the second visit would fail here. The child's id is text in the metadata,
  // hence '2'.
  expect(made).toEqual([
    expect.objectContaining({
      members: { 'parent-101': 'Mei Tan', 'parent-102': 'Jun Tan', 'staff-902': 'Mr Raj' },
    }),
  ]);
  expect(await channels()).toHaveLength(2);
  // Ordinary messages have no type, which becomes '' here, so only one marked staffOnly can match.
  const texts = Object.values<any>(made[0].messages).map(({ type, text }) => [type ?? '', text]);
  expect(texts).toContainEqual([
    'staffOnly',
    [
      'Category: Chat with Class Teachers',
      'Name of Primary Applicant: Mei Tan',
      'Name Of Spouse: Jun Tan',
      'Child Name: Ben Tan',
      'Child Class: Bluebell',
    ].join('\n'),
  ]);
});

test('a message that was not sent stays and can be sent again; one whose reply is lost is sent once', async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  await open(page, 'GroupChannel/chat-ann');
  await expect(field(page)).toBeVisible();
  // Fails one request. The press on the message that was not sent then gets through.
  await backend.control('faults', { match: 'messages', status: 500 });
  await write(page, 'Is it raining?');
  await press(page, 'Not sent. Press to send again.');
  await expect(message(page, 'Is it raining?').getByRole('img', { name: 'Sent' })).toBeVisible();

  // Here the backend keeps the message and only the reply is lost, so sending it blindly again
  // would make two of it.
  await backend.control('faults', { match: 'messages', loseReply: true });
  await write(page, 'Her coat is in her bag.');
  await expect(message(page, 'Her coat is in her bag.').getByRole('img', { name: 'Sent' })).toBeVisible();
  const { chat } = await backend.control('data');
  const texts = Object.values<any>(chat.channels['chat-ann'].messages).map(({ text }) => text);
  // The last two, in order, also reveal a double: had the coat been sent twice, both places would
  // hold it and the rain would be missing.
  expect(texts.slice(-2)).toEqual(['Is it raining?', 'Her coat is in her bag.']);
});

test('a text waits for nothing, and is there whatever becomes of the photo before it', async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  await open(page, 'GroupChannel/chat-ann');
  // Both requests that the photo may need are held up for six seconds. The text has to be sent
  // while the photo is still under way.
  await backend.control('faults', { match: 'metadata', delayMs: 6000 });
  await backend.control('faults', { match: 'files', delayMs: 6000 });
  await press(page, 'Attach a file');
  const chosen = page.waitForEvent('filechooser');
  await press(page, 'Photo Gallery');
  await (await chosen).setFiles('assets/brands/klo-icon.png');
  await expect(page.getByRole('button', { name: 'Open klo-icon.png' })).toBeVisible();
  await write(page, 'Two drops of it at noon');
  await expect(message(page, 'Two drops of it at noon').getByRole('img', { name: 'Sent' })).toBeVisible();
  // The app ends before the photo has gone.
  await page.reload();
  await open(page, 'GroupChannel/chat-ann');
  // Only the text is looked for. Whether the photo survives the reload is left open.
  await expect(page.getByText('Two drops of it at noon', { exact: true })).toBeVisible();
});

test('older messages load upwards, and whoever writes sees what they wrote', async ({
  page,
  signIn,
  backend,
}) => {
  const at = Date.now() - 3_600_000;
  const line = (n: number) => [`n${n}`, { from: 'staff-901', text: `Line ${n}`, at: at + n }];
  const messages = Object.fromEntries(Array.from({ length: 60 }, (_, n) => line(n)));
  await backend.control('data', { chat: { channels: { 'chat-ann': { messages } } } }, 'PATCH');
  await signIn();
  await open(page, 'GroupChannel/chat-ann');
  await expect(page.getByText('Line 59')).toBeInViewport();
  // The wheel acts on what lies under the mouse, so the pointer must be over the list first.
  await page.getByText('Line 59').hover();
  // Older messages come in while scrolling, so no single distance would do. Each round goes up by
  // 900 pixels and looks for at most 200 ms before the next.
  await expect(async () => {
    await page.mouse.wheel(0, -900);
    await expect(page.getByText('Ann has her swimming things')).toBeInViewport({ timeout: 200 });
  }).toPass();
  // Written while the list is far up among the old messages, it must still bring the new one into
  // view.
  await write(page, 'Hello');
  await expect(page.getByText('Hello', { exact: true })).toBeInViewport();
});

test('every chat belongs to its child', async ({ page, signIn, backend }) => {
  await signIn();
  await open(page, 'ActiveChats');
  const chat = page.getByRole('button', { name: /Ann Tan, Sunflower/ });
  await expect(chat).toBeVisible();
  await press(page, 'Switch child, now Ann Tan');
  await press(page, /^Ben Tan/);
  await expect(page.getByText(/^No active chats\./)).toBeVisible();

  // A tapped message of the chat brings Ann back.
  const sendbird = JSON.stringify({ message_id: 7, channel: { channel_url: 'chat-ann' } });
  // This one reaches the app while it's running, with Ben chosen and no chat of his in the list.
  await backend.control('push', { message: { data: { sendbird } }, as: 'opened' });
  await expect(page.getByText('Ann Tan, Sunflower')).toBeVisible();
  // So does one that starts the app.
  await press(page, 'Back');
  await press(page, 'Switch child, now Ann Tan');
  await press(page, /^Ben Tan/);
  // The choice of Ben has to be made before the page is left, or Ann's chat would open without any
  // switch.
  await expect(page.getByRole('button', { name: 'Switch child, now Ben Tan' })).toBeVisible();
  // The first 7 in the text is the message's id, so this is another message than the one tapped
  // before. Its channel stays the same.
  const tapped = JSON.stringify({ data: { sendbird: sendbird.replace('7', '8') } });
  await page.goto(`/?push=${encodeURIComponent(tapped)}`);
  await expect(page.getByText('Ann Tan, Sunflower')).toBeVisible();

  // And another one, over the open chat, Ben.
  const ben = {
    name: 'x',
    members: { 'parent-101': 'Mei Tan' },
    metadata: { childId: '2', childName: 'Ben Tan' },
  };
  await backend.control('data', { chat: { channels: { 'chat-ben': ben } } }, 'PATCH');
  // Filled in but not sent: it must neither turn up in Ben's chat nor be lost to Ann's.
  await field(page).fill('For Ann');
  await openLink(page, 'OVMoreOptionsNavigator/OVMoreOptionRoutes/ParentInteraction/GroupChannel/chat-ben');
  await expect(page.getByText('Ben Tan', { exact: true })).toBeVisible();
  await expect(field(page)).toHaveValue('');
  await press(page, 'Back');
  // Opening Ben's chat has switched the child for the whole app, not just for the chat.
  await expect(page.getByRole('button', { name: 'Switch child, now Ben Tan' })).toBeVisible();
  // What was being written waits where it was written.
  await openLink(page, 'OVMoreOptionsNavigator/OVMoreOptionRoutes/ParentInteraction/GroupChannel/chat-ann');
  await expect(field(page)).toHaveValue('For Ann');
});

test('a chat that cannot be opened says so, and can be tried again or left', async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  await backend.control('faults', { match: 'get-user-sendbird', status: 500 });
  await open(page, 'GroupChannel/chat-ann');
  const failure = page.getByRole('button', { name: 'There is an error. Please try again.' });
  // The button has to lie within an alert, so that a screen reader announces the failure without
  // being asked.
  await expect(page.getByRole('alert').filter({ has: failure })).toBeVisible();
  await failure.first().click();
  await expect(page.getByText('Ann Tan, Sunflower')).toBeVisible();
});

test('nobody reads the chats of the parent before them on this phone', async ({ page, signIn, backend }) => {
  // The second parent signs in on the same page, where anything that the first one left behind
  // would still be found.
  await endSessionOfParent({ page, signIn, backend });
  await fillSignIn(page, 'unlinked@example.com', 'sandpit');
  await open(page, 'ActiveChats');
  await expect(page.getByText(/^No active chats\./)).toBeVisible();
});

test('a chat that waits since the last time opens in place of the first page, once', async ({
  page,
  signIn,
}) => {
  await signIn();
  await expect(page.getByText('Welcome back,')).toBeVisible();
  // Runs in the page. The stored childList shows that the app has begun to save its state, and its
  // entry lends the new one its form; only the slice is replaced. Until then it returns false, and
  // the poll asks again.
  const wait = () => {
    const known = sessionStorage.getItem('device:root:childList');
    if (!known) return false;
    const entry = { ...JSON.parse(known), slice: { sendbirdChannelUrl: 'chat-ann' } };
    sessionStorage.setItem('device:root:parentInteractionReducer', JSON.stringify(entry));
    return true;
  };
  await expect.poll(() => page.evaluate(wait)).toBe(true);
  await page.reload();
  // The chat comes up with no link and no tap, from the stored entry alone.
  await expect(page.getByText('She swam on her own for the first time.').last()).toBeVisible();
  await press(page, 'Back');
  await expect(page.getByText('She swam on her own for the first time.')).toBeHidden();
  // The second start must find nothing waiting, or the parent would be led into this chat each
  // time.
  await page.reload();
  await expect(page.getByText('Welcome back,')).toBeVisible();
});

test('what happens in a chat is heard, and why a message was not sent', async ({ page, signIn, backend }) => {
  // A day old, so that the list has two days, each with a heading of its own.
  const at = Date.now() - 24 * 3_600_000;
  const yesterday = { old: { from: 'staff-901', text: 'See you tomorrow', at } };
  const teacher = (messages: object) =>
    backend.control('data', { chat: { channels: { 'chat-ann': { messages } } } }, 'PATCH');
  await teacher(yesterday);
  await signIn();
  await open(page, 'GroupChannel/chat-ann');
  // Exactly one, so that something announced twice fails as well as something not announced.
  const heard = (text: string) =>
    expect(page.getByRole('status').getByText(text, { exact: true })).toHaveCount(1);
  await expect(field(page)).toBeVisible();
  await teacher({ 20: { from: 'staff-901', text: 'She beams.' } });
  await heard('Miss Lim: She beams.');

  // The newest message is heard first: each day is named before its own.
  const list = await page
    .getByText('See you tomorrow')
    .locator('xpath=ancestor::*[.//*[text()="She beams."]][1]')
    .ariaSnapshot();
  // Each text is looked for behind the place of the one before: with the first at 40, the second
  // counts only from 41 on. A text that is missing or out of order gives -1, which stays among the
  // places even though the search then starts from the top.
  const places = ['heading "Today"', 'She beams.', 'heading "', 'See you tomorrow'].reduce<number[]>(
    (found, text) => [...found, list.indexOf(text, (found.at(-1) ?? -1) + 1)],
    [],
  );
  expect(places).not.toContain(-1);

  // A refusal with a message of its own, which the page has to show as the reason.
  await backend.control('faults', { match: 'messages', status: 403, body: { message: 'You are muted.' } });
  await write(page, 'Ann has a fever');
  await heard('Not sent: Ann has a fever');
  await expect(page.getByRole('alert').getByText('You are muted.')).toBeVisible();
  // The button under the finger has become another one.
  await expect(field(page)).toBeFocused();
  // The fault was used up by the first try, so this one succeeds and is announced too.
  await press(page, 'Not sent. Press to send again.');
  await heard('Sent');
});

test('topics that are asked for again without network stay', async ({ page, signIn, backend }) => {
  const asked = async () => (await backend.requests('get-pim-centre-get-in-touch-config')).length;
  await signIn();
  await page.getByRole('tab', { name: 'More options' }).click();
  await press(page, 'Get in Touch');
  await press(page, 'Active Chats (1)');
  await expect(page.getByRole('button', { name: /Ann Tan, Sunflower/ })).toBeVisible();
  await backend.control('faults', { match: 'get-pim-centre-get-in-touch-config', status: 500, times: 9 });
  // Counted after the fault is set, so that whatever exceeds it has met the failure.
  const before = await asked();
  await press(page, 'Back');
  // Without this wait the topics could be seen before the new request had failed, and the check
  // would prove nothing.
  await expect.poll(asked).toBeGreaterThan(before);
  await expect(page.getByRole('button', { name: 'Active Chats (1)' })).toBeVisible();
  await press(page, 'Active Chats (1)');
  // At least two requests since the count, so the list of chats has lived through a failure as
  // well.
  await expect.poll(asked).toBeGreaterThan(before + 1);
  await expect(page.getByRole('button', { name: /Ann Tan, Sunflower/ })).toBeVisible();
});

test('a child without a centre has no chats', async ({ page, signIn, backend }) => {
  // Only the child's centre changes. Ann's chat is still in the data, and yet it must not be
  // listed.
  await backend.control('data', { children: { 1: { fkCentre: 99 } } }, 'PATCH');
  await signIn();
  await open(page, 'ActiveChats');
  await expect(page.getByText(/^No active chats\./)).toBeVisible();
});

test('a chat that lies open overnight says of which day its messages are', async ({
  page,
  signIn,
  backend,
}) => {
  // The message is written at 20:59 and the chat is looked at from 21:00, both on 5 March.
  const evening = new Date('2026-03-05T21:00:00+08:00').getTime();
  const message = { from: 'staff-901', text: 'No water today', at: evening - 60_000 };
  await backend.control(
    'data',
    { chat: { channels: { 'chat-ann': { messages: { water: message } } } } },
    'PATCH',
  );
  await signIn();
  await open(page, 'GroupChannel/chat-ann');
  // Sets what the page takes for now, while its timers go on running. The chat is already open, as
  // it would be in the evening.
  await page.clock.setSystemTime(evening);
  await expect(page.getByRole('heading', { name: 'Today' })).toBeVisible();
  // Eleven hours after 21:00 is 08:00 on 6 March, so the same message now belongs to the day
  // before.
  await page.clock.setSystemTime(evening + 11 * 3_600_000);
  // Nothing new has arrived in the chat, so it's the return to the app that has to make the page
  // name its days afresh.
  await comeBack(page);
  await expect(page.getByRole('heading', { name: '05 March 2026' })).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Today' })).toBeHidden();
});
