/*
 * Covers the lookup of a text, the filling of its placeholders, the fallbacks when no text is
 * found, and what is left after another table is installed.
 */
import { installTexts, t, type TextOptions } from './t';
import { en } from './tables/en';
import { zh } from './tables/zh';

// Later tests install other tables, and the table is shared by the whole module. Installing also
// clears the remembered results.
beforeEach(() => installTexts(en));

// Counts 3 and 4 show that results are remembered by key and options together. '{{date}}' filled
// with itself must survive, as filling takes one pass. 'constructor' and 'length' must find
// nothing: only own members of objects count, and a text is no object.
test.each<[string, TextOptions | undefined, string | false | RegExp]>([
  ['common.Cancel', undefined, 'Cancel'],
  ['common.maxCharacterLength', { Length: 20 }, 'Max. length allowed is 20 characters.'],
  ['event.showAllCount', { count: 3 }, 'Show All (3)'],
  ['event.showAllCount', { count: 4 }, 'Show All (4)'],
  [
    'survey.promptDescription',
    { date: '{{date}}' },
    'Please be reminded to complete the Parent Satisfaction Survey by {{date}}.',
  ],
  [
    'error.account_will_be_activated',
    undefined,
    "Your account will be activated on your child's first day of school. See you soon!",
  ],
  ["error.Network error: JSON Parse error: Unrecognized token '<'", undefined, /maintenance/],
  ['error.invalid date', { defaultValue: false }, false],
  ['error.constructor', { defaultValue: false }, false],
  ['error.defaultError.length', { defaultValue: false }, false],
  ['toString', { defaultValue: 'none' }, 'none'],
  ['common.documents', { defaultValue: 'Documents' }, 'Documents'],
  ['common.addSticker', undefined, 'Add Sticker'],
])('%s with %j reads %s', (key, options, text) => {
  const result = t(key, options);
  if (text instanceof RegExp) expect(result).toMatch(text);
  else expect(result).toBe(text);
});

test('an installed table replaces the texts as a whole', () => {
  expect(t('error.childNotFound', { defaultValue: false })).toBe('Child not found');
  expect(t('careJournal.requests', { count: 2 })).toBe('Requests (2)');
  installTexts(zh);
  // The same call has just given 'Child not found', so this fails if the remembered results
  // outlive the table. `false` comes back as it is, since only null and undefined fall through to
  // the next choice.
  expect(t('error.childNotFound', { defaultValue: false })).toBe(false);
  // This text has no placeholder, so the count is ignored.
  expect(t('careJournal.requests', { count: 2 })).toBe('要求');
  installTexts({ common: { 'a.b': 'never found' } });
  // The key is split at each dot into common, a and b, so a member named 'a.b' can't be reached.
  expect(t('common.a.b', { defaultValue: 'missing' })).toBe('missing');
});

test("a school's file replaces every text but those that the app has added", () => {
  installTexts({ common: { cancel: 'Leave it' } });
  expect(t('common.cancel')).toBe('Leave it');
  // 'event.events' was in the table replaced above and is gone with it, while 'event.replySaved'
  // is still found in `own`, which `t` asks second.
  expect(t('event.events', { defaultValue: 'none' })).toBe('none');
  expect(t('event.replySaved')).toBe('Your reply has been saved.');
});
