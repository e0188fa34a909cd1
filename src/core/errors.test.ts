import { requestConfigToCurl, SanitizeError, showCustomAlert, ShowErrorWithLog } from './errors';

beforeEach(() => void (globalThis.__monitoring = []));

const lines = () => globalThis.__monitoring;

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

test('a message without a translation is shown cleaned', () => {
  expect(SanitizeError([{ message: 'GraphQL error: Payment type Not found' }])).toBe(
    'Payment type not found',
  );
  expect(SanitizeError([])).toBe('');
});
