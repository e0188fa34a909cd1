/*
 * Checks how a push message is read: the title and defaults of a chat notification, the chat part
 * of the data as text or as a record, and the link with the ids of the children.
 */
import { chatNotification, chatPayloadOf, targetOf } from './pushMessage';

const title = (payload: object) => chatNotification(payload, {}).title;

test('a chat message is announced under the best name there is', () => {
  const channel = { name: 'Immunisation' };
  expect(title({ sender: { name: 'Ann' }, push_title: 'x', channel })).toBe('New Message from Ann');
  // An empty push_title still wins over the channel's name, because ?? falls through on null and
  // undefined alone.
  expect(title({ push_title: '', channel })).toBe('');
  expect(title({ channel })).toBe('Immunisation');
  expect(chatNotification({ channel: { channel_url: 'c1' } }, {})).toMatchObject({
    icon: undefined,
    body: '',
  });
});

test.each([
  [{ sendbird: '{"message":"Hi"}' }, { message: 'Hi' }],
  [{ sendbird: { message: 'Hi' } }, { message: 'Hi' }],
  [{ sendbird: 'broken' }, undefined],
  [{ link: 'x' }, undefined],
  [undefined, undefined],
])('the chat part of %j', (data, payload) => expect(chatPayloadOf(data)).toEqual(payload));

// Ids are picked out as runs of digits, so a list and its text form give the same result. In the
// last row data has no link, so link and child both come from notification.data and child 1 is
// ignored.
test.each([
  [{ data: { link: 'x', IDChild: '12' } }, [12]],
  [{ data: { link: 'x', IDChild: [5, 7] } }, [5, 7]],
  [{ data: { link: 'x', IDChild: '[5,7]' } }, [5, 7]],
  [{ data: { link: 'x' } }, []],
  [{ data: { IDChild: 1 }, notification: { data: { link: 'x', IDChild: 2 } } }, [2]],
])('the children of %j', (message, children) => expect(targetOf(message)).toEqual({ link: 'x', children }));
