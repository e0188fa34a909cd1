/*
 * Checks how a caught failure turns into a log line and into what the parent sees. Log lines are
 * read from the global `__monitoring`, and dispatched actions from a small recording store, so the
 * real masking, translation and alert code runs in between. Texts are installed only by the last
 * test, just before it looks them up.
 */
import { installTexts } from '../i18n/t';
import { requestConfigToCurl, SanitizeError, showCustomAlert, ShowErrorWithLog } from './errors';

// `void` matters: Jest takes only undefined or a promise from a hook, and the assignment would
// return the array.
beforeEach(() => void (globalThis.__monitoring = []));

/**
 * A function, because the array is replaced before each test and a stored reference would go
 * stale.
 */
const lines = () => globalThis.__monitoring;

/**
 * Runs thunks at once with an empty state and records plain actions, so the steps inside
 * `showCustomAlert` appear in their order.
 */
function store() {
  const actions: any[] = [];
  const dispatch: any = (action: any) =>
    typeof action === 'function' ? action(dispatch, () => ({})) : actions.push(action);
  return { actions, dispatch };
}

test('a failed request becomes a command line without its bearer and its secrets', () => {
  const config = {
    method: 'post',
    url: '/login',
    headers: { Accept: 'json', authorization: 'Bearer abc' },
    params: { page: 1, token: 'abc' },
    data: '{"email":"a b","password":"hush"}',
  };
  // The brackets of the mask are percent-encoded in the parameters, which pass through
  // `URLSearchParams`, but stay as they are in the body.
  expect(requestConfigToCurl(config)).toBe(
    `curl -X post '/login' -H 'Accept: json' --data-urlencode 'page=1&token=%5BREDACTED%5D'` +
      ` -d '{"email":"a b","password":"[REDACTED]"}'`,
  );
  expect(requestConfigToCurl({ method: 'post', url: '/login', data: { pin: 1 } })).toContain(
    `'{"pin":"[REDACTED]"}'`,
  );
  expect(requestConfigToCurl()).toBe('');
});

test('without a store a failure is logged once, at the level of its caller', () => {
  ShowErrorWithLog({ e: { message: 'oops' }, extraData: { level: 'error' } }, { functionName: 'load' });
  expect(lines()).toMatchObject([
    {
      message: 'error.errorMessage: oops',
      level: 'error',
      context: { functionName: 'load', curl: '', resp: {} },
    },
  ]);
});

// The last row has no description and still gives the alert, because its message alone marks an
// invalid login.
test.each([
  [
    'a title alone gives the banner',
    { e: { message: 'oops' }, customMessage: 'Title' },
    'SHOW_ERROR_MESSAGE',
  ],
  [
    'a title with a text gives the alert',
    { e: { message: 'oops' }, customMessage: 'Title', customDescription: 'Text' },
    'SHOW_CUSTOM_ALERT',
  ],
  [
    'an unknown user gives the alert',
    { e: { graphQLErrors: [{ message: 'This user does not exist.' }] }, customMessage: 'Title' },
    'SHOW_CUSTOM_ALERT',
  ],
])('%s, and one line in the log', (_what, failure, type) => {
  const { actions, dispatch } = store();
  ShowErrorWithLog({ ...failure, dispatch });
  // Only the last action counts: an alert is preceded by the hidden loader and the closing of an
  // older alert.
  expect(actions.at(-1)).toMatchObject({ type, payload: { isVisible: true } });
  expect(lines()).toHaveLength(1);
});

test('a new alert closes the one that is open', () => {
  const { actions, dispatch } = store();
  dispatch(showCustomAlert(true, { title: 'New' }));
  expect(actions.map(({ type, payload }) => [type, payload.isVisible])).toEqual([
    ['SHOW_HIDE_LOADER', false],
    ['SHOW_CUSTOM_ALERT', false],
    ['SHOW_CUSTOM_ALERT', true],
  ]);
});

// Null in the last column leaves the wording of the log line unchecked. For the dotted row, "Bad
// value. Retry" isn't found as it stands, so its first dot becomes a space and the key with two
// spaces matches.
test.each([
  ['the text of a code', [{ message: 'x', extensions: { code: 'E1' } }], 'One', 'error.errorMessage_E1: x'],
  ['no text of the message beside a code', [{ message: 'known', extensions: { code: 'E2' } }], 'Known', null],
  ['the text of a message', [{ message: 'known' }], 'Known text', 'known'],
  ['the text of a message with a dot', [{ message: 'Bad value. Retry' }], 'Dotted text', 'Bad value. Retry'],
  ['the cleaned message', [{ message: 'GraphQL error: Type. Not found' }], 'Type  not found', null],
  ['the text of a label', 'known', 'Known text', 'error.errorMessage: known'],
  ['a cleaned label', 'constructor', 'Constructor', 'error.errorMessage: constructor'],
  ['nothing for no message', [], '', ''],
])('shows %s', (_what, errors, text, line) => {
  installTexts({
    error: { errorMessage_E1: 'One', known: 'Known text', 'Bad value  Retry': 'Dotted text' },
  });
  expect(SanitizeError(errors)).toBe(text);
  expect(lines()).toHaveLength(1);
  if (line !== null) expect(lines()).toMatchObject([{ message: line, level: 'info' }]);
});
