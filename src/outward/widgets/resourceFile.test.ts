/*
 * Checks the kind and address that `linkOf` finds for storage keys, full addresses and empty rows.
 */
import { Config } from '../../core/config';
import { linkOf } from './resourceFile';

const stored = Config.CLOUD_FRONT_URL;

// A PDF's key has its slashes encoded while a picture's keeps them. A signed address stays as it
// is, and the dot in its query doesn't hide the ending. An ending in capitals gives no kind.
test.each([
  [{ uRL: 'class/12/plan.pdf' }, 'pdf', `${stored}/class%2F12%2Fplan.pdf`],
  [{ uRL: 'class/12/zoo.png' }, 'picture', `${stored}/class/12/zoo.png`],
  [
    { preSignedUrl: 'https://files.example/plan.pdf?X-Amz-Date=1.2', uRL: 'class/12/plan.pdf' },
    'pdf',
    'https://files.example/plan.pdf?X-Amz-Date=1.2',
  ],
  [{ uRL: 'class/PLAN.PDF' }, undefined, `${stored}/class/PLAN.PDF`],
  // Nothing but the web is opened outside the app.
  [{ preSignedUrl: 'intent://pay' }, undefined, `${stored}/intent://pay`],
])('%j is a %s at %s', (file, kind, address) => {
  expect(linkOf(file)).toEqual({ kind, address });
});

test('a row may have no file', () => expect(linkOf({ preSignedUrl: '', uRL: null })).toBeUndefined());
