/*
 * Reads the app's source as text and compares the text keys found in it with the English tables.
 * Two patterns collect the keys, `missingKeys` picks those that nothing answers, and a table of
 * small snippets tests that search before it is let loose on the whole source. The last test
 * follows the imports from the entry file and holds what it reaches to the smaller set of texts
 * that is there at the start.
 */
import { existsSync, readdirSync, readFileSync } from 'fs';
import { dirname, join } from 'path';
import { en } from './tables/en';
import { own } from './tables/en/own';
import { start } from './tables/en/start';

/** Only a school's own table may hold these; their callers bring the text that shows without it. */
const NOT_BUILT_IN = new Set([
  ...['mlText', 'pastMilkFeeds', 'serving'].map(key => `careJournal.${key}`),
  ...['documents', 'selectTerm', 'noLessonPlansAreAvailable', 'SICK', 'addSticker'].map(
    key => `common.${key}`,
  ),
  ...['learnigOutcomeInfoText', 'learningGoalChineeseText', 'learningObjectiveChdText'].map(
    key => `common.${key}`,
  ),
  ...['addLearningObjectivesChd', 'addLearningGoalPVE', 'addLearningOutcomesChdPVE'].map(
    key => `common.${key}`,
  ),
  ...['enableLessonAreaPVE', 'learningOutcomeChdTextPVE', 'showMore', 'showLess'].map(key => `common.${key}`),
  'survey.dismissText',
]);

/**
 * Goes two levels deep, "group.key". A group nested further counts by its own name alone, not by
 * the texts in it.
 */
const keys = [en, own]
  .flatMap(Object.entries<object>)
  .flatMap(([group, texts]) => Object.keys(texts).map(key => `${group}.${key}`));
const groups = Object.keys(en).join('|');

/** Keys stand in calls and in tables of data alike, so every text of the code that looks like one counts. */
const KEY = new RegExp(`(['"\`])((?:${groups})\\.[\\w!]*)(\\1(?!\\s*\\+)|\\1\\s*\\+|\\$\\{)`, 'g');
/**
 * Finds what `KEY` can't: a call whose group doesn't exist, such as 'comon.cancel'. Its three
 * captures stand in the same order as those of `KEY`, since both are read by one filter.
 */
const CALL = /\b(?:t|translate|translation)(?:\?\.)?\(\s*(['"`])([^'"`$]+)(\1)\s*[,)]/g;

/** What the code asks for and no table answers. Of a key that is completed at run time, its beginning must fit. */
function missingKeys(code: string): string[] {
  // A closing quote equal to the opening one means a whole key, which must exist. Any other ending
  // means that more is added at run time: `error.errorMessage_${code}` gives
  // "error.errorMessage_", and one known key that begins so is enough.
  return [...code.matchAll(KEY), ...code.matchAll(CALL)]
    .filter(([, quote, key, end]) =>
      end === quote
        ? !keys.includes(key) && !NOT_BUILT_IN.has(key)
        : !keys.some(known => known.startsWith(key)),
    )
    .map(([, , key]) => key);
}

test.each([
  ["t('common.cancel')", []],
  ["t('common.cancle')", ['common.cancle']],
  ["{ title: 'giro.nothing' }", ['giro.nothing']],
  ["translate?.(\n 'comon.cancel', { count })", ['comon.cancel']],
  ['t(`error.errorMessage_${code}`)', []],
  ['t(`statementOfAccounts.payStatus${Config.SCHOOL}`)', ['statementOfAccounts.payStatus']],
  ["t('error.' + message)", []],
  ["t('common.documents', { defaultValue: 'Documents' })", []],
])('%s lacks %j', (code, missing) => {
  // Both patterns find 'common.cancle' in its call, so it is reported twice; the set makes it one.
  expect([...new Set(missingKeys(code))]).toEqual(missing);
});

test('every text that the app asks for exists', () => {
  const src = join(__dirname, '..');
  // Tests are left out because they name wrong keys on purpose, and `i18n` because it holds the
  // tables themselves.
  const missing = readdirSync(src, { recursive: true, encoding: 'utf8' })
    .filter(file => /\.tsx?$/.test(file) && !/\.test\.tsx?$|^i18n/.test(file))
    .flatMap(file => missingKeys(readFileSync(join(src, file), 'utf8')).map(key => `${file}: ${key}`));
  expect([...new Set(missing)]).toEqual([]);
});

test('what loads before the sign-in form finds its texts there', () => {
  const files = new Set<string>();
  const follow = (path: string) => {
    // The first ending that exists wins, so a web variant is followed in place of the general
    // file.
    const file = ['.web.tsx', '.web.ts', '.tsx', '.ts'].map(ending => path + ending).find(existsSync);
    // Without the check for files already seen, two that import each other would recurse without
    // end.
    if (!file || files.has(file)) return;
    files.add(file);
    // Type imports are passed over, as they load nothing. A line that begins with a brace is the
    // end of an import over several lines. A call of `import()` isn't followed, because the
    // closing quote must stand right before the semicolon.
    const imports = /^(?:import|export|\}) (?!type )[^;]*?'(\.[^']+)';|^import '(\.[^']+)';/gm;
    for (const [, named, bare] of readFileSync(file, 'utf8').matchAll(imports))
      follow(join(dirname(file), named ?? bare));
  };
  follow(join(__dirname, '../../index'));
  // If the pattern stopped matching, hardly a file would be visited and the list below would be
  // empty for the wrong reason.
  expect(files.size).toBeGreaterThan(150);
  const missing = [...files]
    .filter(file => !file.startsWith(__dirname))
    .flatMap(file =>
      [...readFileSync(file, 'utf8').matchAll(/['"`]common\.(\w+)/g)]
        .filter(([, key]) => !(key in start.common) && !(key in own.common))
        .map(([, key]) => `${file}: ${key}`),
    );
  expect(missing).toEqual([]);
});
