import { Config } from './config';
import { log } from './log';

/** The environment that a log context names: a development server by its host, any other by its kind. */
export function getEnv(): string {
  const server = Config.APP_ENV === 'development' && /\/\/(.*)\.api/.exec(Config.API_ENDPOINT)?.[1];
  return server || Config.APP_ENV;
}

export const DataDogHandler = { log };
