/*
 * Pins down the split at the last bar, also for an empty title, a missing bar and an empty
 * message.
 */
import { readPageMessage } from './pageMessage';

test.each([
  ['Sports day|example.com', 'Sports day', 'example.com'],
  ['News | Sunny Lane|example.com', 'News | Sunny Lane', 'example.com'],
  ['|example.com', '', 'example.com'],
  ['Sports day', 'Sports day', ''],
  ['', '', ''],
])('reads %j', (message, title, host) => expect(readPageMessage(message)).toEqual({ title, host }));
