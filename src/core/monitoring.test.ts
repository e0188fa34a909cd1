/*
 * Checks which builds are monitored, the name their logs carry, and when a route change sets the
 * user. The cases overwrite the shared Config, which is put back after each test.
 */
import { Config } from './config';
import { DataDogHandler, getEnv, isEnvAllowedForDatadog } from './monitoring';
import { clearAll, setCurrentChildId, setUserData } from './storage';

const built = { ...Config };
afterEach(() => void Object.assign(Config, built));

const onDevelopment = (server: string) => ({
  APP_ENV: 'development',
  API_ENDPOINT: `https://${server}.api.${Config.DEVELOPMENT_DOMAIN}`,
});

// The two names are independent: dev99 has no monitoring environment but still labels its logs.
// The localhost address has no ".api" after its host, so the label falls back to the kind of
// build.
test.each([
  [{ APP_ENV: 'production', SCHOOL: 'KLO' }, 'klo-ov2-prod', 'production'],
  [{ APP_ENV: 'production', SCHOOL: 'DWA' }, null, 'production'],
  [{ APP_ENV: 'staging', SCHOOL: 'DWA' }, 'klo-ov2-sit', 'staging'],
  [onDevelopment('dev19'), 'pve-ov2-staging', 'dev19'],
  [onDevelopment('dev99'), null, 'dev99'],
  [{ APP_ENV: 'development', API_ENDPOINT: 'http://localhost:4000/api' }, null, 'development'],
])('%j is monitored as %s and logs as "%s"', (settings, monitored, env) => {
  Object.assign(Config, settings);
  expect(isEnvAllowedForDatadog()).toBe(monitored);
  expect(getEnv()).toBe(env);
});

test('a route change names the user only once there is one', async () => {
  await clearAll();
  globalThis.__monitoring = [];
  await DataDogHandler.setUserContextOnNavChange('login');
  // Without stored user data not even the view is recorded.
  expect(globalThis.__monitoring).toEqual([]);

  await setUserData({ ID: 7 });
  await setCurrentChildId(3);
  await DataDogHandler.setUserContextOnNavChange('home');
  expect(globalThis.__monitoring).toMatchObject([
    {
      view: 'home',
      context: { currentUser: '7', currentChild: '3', schoolId: '', fkLevel: '', SCHOOL: 'KLO' },
    },
  ]);
});
