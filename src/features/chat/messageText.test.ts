/*
 * Tests how names after "@" are recognised in a text, drawn, suggested and turned into member ids.
 */
import { mentionedIn, suggestedMentions, textParts, withMention } from './messageText';

test.each<[string, object[]]>([
  ['Hello', [{ text: 'Hello' }]],
  [
    'See www.zoo.example/day?a=1, please.',
    [
      { text: 'See ' },
      { text: 'www.zoo.example/day?a=1', href: 'https://www.zoo.example/day?a=1' },
      { text: ', please.' },
    ],
  ],
  ['@Miss Lim: hi', [{ text: '@Miss Lim', isMention: true }, { text: ': hi' }]],
  ['@Miss Limbo', [{ text: '@Miss', isMention: true }, { text: ' Limbo' }]],
  ['mail me@example.com', [{ text: 'mail me@example.com' }]],
])('%s', (text, parts) => {
  expect(textParts(text, ['Miss', 'Miss Lim'])).toEqual(parts);
});

test.each([
  ['@Miss Lim Hui, thanks', ['t2']],
  ['@miss lim and @Miss Lim Hui', ['t1', 't2']],
  ['@Miss Limbo', []],
])('"%s" tells %j', (text, told) => {
  expect(mentionedIn(text, { t1: 'Miss Lim', t2: 'Miss Lim Hui', p1: '' })).toEqual(told);
});

test('an "@" offers the people in the chat until one is chosen', () => {
  const people = { t1: 'Miss Lim', p2: 'Jun Tan' };
  expect(suggestedMentions('Thanks @', people)).toEqual(['Miss Lim', 'Jun Tan']);
  expect(suggestedMentions('Thanks @mi', people)).toEqual(['Miss Lim']);
  // An "@" inside a word, as in a mail address, begins no mention.
  expect(suggestedMentions('me@mi', people)).toEqual([]);
  const text = withMention('Thanks @mi', 'Miss Lim');
  expect(text).toBe('Thanks @Miss Lim ');
  // The text now ends in "Miss Lim " with its space, and no name starts with that.
  expect(suggestedMentions(text, people)).toEqual([]);
  expect(mentionedIn(text, people)).toEqual(['t1']);
});
