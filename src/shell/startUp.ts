/*
 * Starts the app in two stages: prepare sets up the basic services at once, and startUp then works
 * through a list of named steps in the background, one after another. A step that fails is logged
 * and a slow one is left behind, so the list goes on. Steps that subscribe to something hand their
 * undoing to untilTheEnd, and the function that startUp returns runs what was collected there.
 */
import { newTrace, trackAppOpen } from '../core/analytics';
import { settleWithin } from '../core/async';
import { CustomConfig } from '../core/brandColors';
import { showErrorMessage } from '../core/errors';
import { FeatureFlagSdk } from '../core/flags';
import { LocalisationUtils } from '../core/localisation';
import { DataDogHandler } from '../core/monitoring';
import { refreshSchoolConfig } from '../core/schoolConfig';
import { t } from '../i18n/t';
import { SharedConfig } from '../kit/theme';
import { onConnectivityChange } from '../platform/connectivity';
import { onLocaleChange } from '../platform/locale';
import { hideSplash } from '../platform/splash';
import { store } from '../state/store';
import { permissionRules } from '../frame/permissionRules';
import { followTimeZone } from './followTimeZone';

/** No step may hold the app for longer, whatever it waits for. */
const PATIENCE = 15_000;

/** What must run before the first drawing. Nothing here waits. */
export function prepare() {
  LocalisationUtils.init();
  DataDogHandler.init();
  FeatureFlagSdk.init({ streamingEnabled: true });
  SharedConfig.setRules(permissionRules);
}

/**
 * Null and undefined count as offline too.
 */
function warnOffline(isConnected?: boolean | null) {
  if (!isConnected) store.dispatch(showErrorMessage(true, t('common.noInternet')));
}

/** Brings the app up behind its first screen, step by step. Answers what ends it all again. */
export function startUp(redraw: () => void): () => void {
  const endings: (() => unknown)[] = [];
  let isOver = false;
  // An ending that arrives after the app is over runs at once, instead of joining a list that has
  // already been worked off.
  const untilTheEnd = (ending: () => unknown) => (isOver ? void ending() : void endings.push(ending));

  // The ten steps run in this order, so with up to 15 s for each, the last one begins after 135 s
  // at worst.
  const steps: [name: string, run: () => unknown][] = [
    ['splash', hideSplash],
    [
      'locale',
      () =>
        untilTheEnd(
          onLocaleChange(() => {
            LocalisationUtils.init();
            redraw();
          }),
        ),
    ],
    ['app open', trackAppOpen],
    [
      'trace',
      async () => {
        const trace = newTrace();
        await trace.start();
        untilTheEnd(() => trace.stop());
      },
    ],
    ['flags', () => FeatureFlagSdk.waitForReady()],
    ['school settings', () => refreshSchoolConfig(store.dispatch)],
    ['theme', async () => SharedConfig.setTheme(await CustomConfig.fetchTheme(), { forceUpdate: redraw })],
    ['calendar', () => SharedConfig.initCalendar()],
    ['time zone', () => untilTheEnd(followTimeZone())],
    ['connectivity', () => untilTheEnd(onConnectivityChange(warnOffline))],
  ];

  (async () => {
    for (const [name, run] of steps) {
      // A step that fails is its own loss: those after it still run.
      const guarded = (async () => run())().catch(error =>
        DataDogHandler.log(`Start-up, ${name}: ${error?.message}`, {}, 'error'),
      );
      // Running out of time doesn't cancel a step: it goes on beside the next one, and guarded
      // still logs its failure.
      await settleWithin(PATIENCE, guarded);
    }
  })();

  return () => {
    isOver = true;
    // Each ending gets a promise of its own, so one that throws doesn't keep the others from
    // running.
    for (const ending of endings)
      Promise.resolve()
        .then(ending)
        .catch(() => {});
  };
}
