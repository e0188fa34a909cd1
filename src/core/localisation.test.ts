/*
 * Drives LocalisationUtils against a fake fetch and reads the result through t and the lines
 * collected in globalThis.__monitoring. The built-in texts must show first, and a school's table
 * replaces them only when the answer carries one. Installed texts outlive a test, so each test
 * that reads them installs its own first.
 */
import { t } from '../i18n/t';
import { LocalisationUtils } from './localisation';
import { removeItem, setSchoolId } from './storage';

const request = jest.fn();
/**
 * The spy keeps the real method running. It is here for its recorded results, because init starts
 * this call without handing its promise on.
 */
const fetching = jest.spyOn(LocalisationUtils, 'setRemoteLocalisationConfig');
const noInternet = () => t('common.noInternet', { defaultValue: 'missing' });
const BUILT_IN = 'No network found. Please check your internet connection.';

beforeEach(async () => {
  globalThis.fetch = request;
  globalThis.__monitoring = [];
  // With no stored id, fetchSchoolID falls back to the id of the bundle, the 1 that the refusal's
  // message names.
  await removeItem('schoolId');
});

const answer = (body: unknown, status = 200) =>
  new Response(typeof body === 'string' ? body : JSON.stringify(body), { status, statusText: 'Said so' });

test.each([
  [
    "the school's texts replace all others",
    answer({ Content: { common: { noInternet: 'Offline' } } }),
    'Offline',
    [],
  ],
  ['an empty table leaves nothing', answer({ Content: {} }), 'missing', []],
  [
    'no table',
    answer({ Content: null }),
    BUILT_IN,
    [['info', /^Remote localisation fetch did not return data\.content$/]],
  ],
  [
    'a refusal',
    answer({}, 404),
    BUILT_IN,
    [
      [
        'info',
        /^\n {10}API .* language: en with schoolID: 1,\n {10}returned http status: 404 with statusText: Said so\. /,
      ],
    ],
  ],
  ['no JSON', answer('<html>'), BUILT_IN, [['error', /JSON/]]],
  ['no network', new Error('Network request failed'), BUILT_IN, [['error', /^Network request failed$/]]],
] as const)('%s', async (_what, reply, text, lines) => {
  request.mockImplementation(async () => {
    if (reply instanceof Error) throw reply;
    return reply;
  });
  const installed = LocalisationUtils.init();
  // Nothing has been awaited yet: the English table is no promise, so it is installed before init
  // first yields.
  expect(noInternet()).toBe(BUILT_IN);
  await installed;
  // init may resolve before the school's answer is handled; the newest recorded promise is that of
  // this case.
  await fetching.mock.results.at(-1)?.value;
  expect(noInternet()).toBe(text);
  expect(globalThis.__monitoring).toEqual(
    lines.map(([level, message]) =>
      expect.objectContaining({ level, message: expect.stringMatching(message) }),
    ),
  );
});

test('the texts are those of the stored school, else of the build', async () => {
  request.mockImplementation(async () => answer({ Content: {} }));
  await LocalisationUtils.setRemoteLocalisationConfig();
  await setSchoolId(2);
  await LocalisationUtils.setRemoteLocalisationConfig();
  await LocalisationUtils.setRemoteLocalisationConfig('fr');
  // 'fr' has no built-in table and must cause no request. If it did, it would be among the last
  // two and push out school 1.
  const asked = request.mock.calls.slice(-2).map(([url]) => url.split('?')[1]);
  expect(asked).toEqual(['schoolID=1&language=en', 'schoolID=2&language=en']);
});

test('Chinese texts are fetched before they are installed', async () => {
  request.mockRejectedValue(new Error('Network request failed'));
  await LocalisationUtils.init('zh');
  expect(t('careJournal.wet')).toBe('尿湿');
  expect(noInternet()).toBe(BUILT_IN);
  expect(t('error.childNotFound', { defaultValue: false })).toBe(false);
});
