/*
 * Checks the date and id rules of the notifications against a clock fixed at noon on 10 March
 * 2024, UTC+8. Covered are the span that a page leaves to the service, the short time text, the
 * form of a service's id and the refusal of an outdated check-in link.
 */
import { missingRecordAlert } from './missingRecordAlert';
import { spanOf } from './mergeNotifications';
import { notificationTime } from './notificationTime';
import { isObjectId } from './twoBackends';

beforeAll(() => void jest.useFakeTimers({ now: new Date('2024-03-10T12:00+08:00') }));
afterAll(() => void jest.useRealTimers());

const at = (createdAt: string) => ({ ID: 1, createdAt });

// In the third row the last held entry is of 12:00:00 on 1 March, so the span ends one second
// earlier. Two empty pages make it 10 * (1 + 2) = 30 days long, which leads back over 29 February
// to 31 January. The second row shows that page 1 ignores what is held and counts 10 days back
// from now.
test.each([
  ['the first page, up to now', 1, [at('2024-03-10 08:00:00')], {}, '2024-03-10 08:00:00', undefined],
  ['an empty first page', 1, [], { data: [at('2024-01-01 08:00:00')] }, '2024-02-29 12:00:00', undefined],
  [
    'an empty later page, after two without an entry',
    3,
    [],
    { data: [at('2024-03-01 12:00:00')], emptyResponseCount: 2 },
    '2024-01-31 11:59:59',
    '2024-03-01 11:59:59',
  ],
])('the service fills the span of %s', (_, page, entries, held, fromDate, toDate) =>
  expect(spanOf(page, entries, held)).toEqual({ fromDate, toDate }),
);

test.each([
  ['2024-03-10 11:30:00', '30m'],
  ['2024-03-05 10:00:00', '05 Mar'],
  [undefined, ''],
])('a notification of %s says "%s"', (createdAt, text) => expect(notificationTime(createdAt)).toBe(text));

test.each([
  ['65a1b2c3d4e5f60718293a0F', true],
  ['65a1b2c3d4e5f60718293a0', false],
  ['65a1b2c3d4e5f60718293a0g', false],
  [12, false],
])('%s is an id of the service: %s', (id, is) => expect(isObjectId(id)).toBe(is));

const present = { ID: 1, checkInOuts: { data: [{ type: 'check_in', status: 'verified' }] } } as any;
const past = 'common.missingCheckInErrorMessagePastDay';

// Child 1 has a verified check-in and child 2 has no records, hence the different answers for the
// same day. A fourth part after the date ends the check early, even for a past day.
test.each([
  ['1/12/2024-03-09', past],
  ['1/12/2024-03-10', 'common.missingCheckInErrorMessageSameDay'],
  ['2/12/2024-03-10', undefined],
  // Abroad, the school may be a day ahead.
  ['1/12/2024-03-11', undefined],
  ['1/12/2024-03-09/77', undefined],
  ['1/12/then', undefined],
])('a link to add a missing check-in, %s', (path, text) =>
  expect(missingRecordAlert(`x://OVCheckInOutRoutes/Home/${path}`, [present, { ID: 2 }])).toBe(text),
);
