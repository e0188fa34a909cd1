/*
 * Decides whether this build is monitored, starts the monitoring, and tells it at each route
 * change who is using the app and where. The build's settings give a label, which must have an
 * entry in DATA_DOG_ENV for anything to start. The user's context is read from storage each time,
 * so a change of child or school shows at the next route.
 */
import { askToTrack, setMonitoringContext, startMonitoring } from '../platform/monitoring';
import { getAppVersion } from '../platform/device';
import { Config, developmentServer } from './config';
import { APP_ENVIRONMENTS, DATA_DOG_ENV } from './constants/app';
import { log } from './log';
import { getCurrentChildId, getFkLevel, getSchoolId, getUserData } from './storage';

/**
 * In milliseconds.
 */
const START_DELAY = 300;

/** The monitoring environment of this build; a build without one is not monitored. */
export function isEnvAllowedForDatadog(): string | null {
  return DATA_DOG_ENV.find(({ env }) => env === environmentLabel())?.value ?? null;
}

/**
 * SCHOOL counts only in the last case: "KLO" gives "klo-prod", while staging has one label for all
 * schools.
 */
function environmentLabel(): string {
  if (Config.APP_ENV === APP_ENVIRONMENTS.dev) return developmentServer();
  if (Config.APP_ENV === APP_ENVIRONMENTS.stg) return 'stg';
  return `${Config.SCHOOL.toLowerCase()}-prod`;
}

/** The environment that a log context names: a development server by its host, any other by its kind. */
export function getEnv(): string {
  const server = Config.APP_ENV === APP_ENVIRONMENTS.dev && /\/\/(.*)\.api/.exec(Config.API_ENDPOINT)?.[1];
  return server || Config.APP_ENV;
}

/**
 * A stored 0 becomes an empty string too.
 */
const textOf = (stored: unknown): string => (stored ? String(stored) : '');

export const DataDogHandler = {
  async init(): Promise<void> {
    await new Promise(resolve => setTimeout(resolve, START_DELAY));
    // The answer isn't used, and a failed question is only logged, so neither keeps the monitoring
    // from starting.
    await askToTrack().catch(() => console.log('Not able to get trackingStatus'));
    const envName = isEnvAllowedForDatadog();
    if (envName) await DataDogHandler.initDataDog(envName);
  },

  initDataDog: (envName: string): Promise<void> =>
    startMonitoring({
      clientToken: Config.DATA_DOG_CLIENT_ID,
      applicationId: Config.DATA_DOG_APP_ID,
      env: envName,
      version: getAppVersion(),
      service: 'zi-rirido',
    }),

  async setUserContextOnNavChange(currentScreen: string): Promise<void> {
    const [userData, currentChild, schoolId, fkLevel] = await Promise.all([
      getUserData(),
      getCurrentChildId(),
      getSchoolId(),
      getFkLevel(),
    ]);
    // An empty record counts as no user; the context set before then stays as it was.
    if (!userData || Object.keys(userData).length === 0) return;
    const currentUser = textOf(userData.ID);
    setMonitoringContext(currentUser, {
      currentScreen,
      currentChild: textOf(currentChild),
      schoolId: textOf(schoolId),
      fkLevel: textOf(fkLevel),
      APP_NAME: Config.APP_NAME,
      SCHOOL: Config.SCHOOL,
      currentUser,
    });
  },

  log,
};
