import { makeFlagFactory } from '../platform/flagClient';
import { localBackendOrigin } from '../platform/localBackend';
import type { FlagClient, FlagConfig, FlagFactory } from '../platform/localFlags';
import { recordFlag } from '../platform/monitoring';
import { Config } from './config';
import { log } from './log';
import type { Dispatch } from './types';

const ANONYMOUS = 'anonymous';

const config: FlagConfig = {
  core: { authorizationKey: Config.SPLIT_AUTHORIZATIONKEY, key: ANONYMOUS },
  impressionListener: {
    logImpression: ({ impression }) => recordFlag(impression.feature, impression.treatment),
  },
  debug: false,
  streamingEnabled: false,
};

let factory: FlagFactory | undefined;
const followers = new Set<() => void>();

export const FeatureFlagSdk = {
  /** Stays true once the flags have been there, also while the next user's are on their way. */
  isReady: false,
  /** Until then a centre's or a class's own flags don't count. */
  isParentKnown: false,
  config,
  client: undefined as FlagClient | undefined,

  init({ debug = false, streamingEnabled = false } = {}): void {
    Object.assign(config, { debug, streamingEnabled });
    factory = makeFlagFactory(config, localBackendOrigin(Config.BACKEND_URL));
    FeatureFlagSdk.client = factory(config.core.key);
  },

  async waitForReady(): Promise<void> {
    const { client } = FeatureFlagSdk;
    if (!client || (await client.whenReady())) {
      FeatureFlagSdk.isReady = true;
      return;
    }
    log('Split SDK initializing timeout', { userId: config.core.key, app: Config.APP_NAME }, 'error');
  },

  async updateUserId(id: string | number): Promise<void> {
    config.core.key = String(id);
    FeatureFlagSdk.client = factory?.(config.core.key);
    await FeatureFlagSdk.waitForReady();
  },

  /** Every later evaluation counts them in. */
  setAttributes(attributes: object = {}): void {
    const { client } = FeatureFlagSdk;
    client?.setAttributes({ ...client.getAttributes(), ...attributes });
    FeatureFlagSdk.isParentKnown = true;
    followers.forEach(tell => tell());
  },

  /** Calls `tell` when other flags count, as the app knows better who is signed in; answers how to stop. */
  onUser(tell: () => void): () => void {
    followers.add(tell);
    return () => void followers.delete(tell);
  },
};

type Handler<E, R> = (dispatch: Dispatch, extraData: E) => R;

interface SwitchOptions<E, R> {
  dispatch?: Dispatch;
  attributes?: object;
  msHandler?: Handler<E, R>;
  monoHandler?: Handler<E, R>;
  extraData?: E;
}

/** Runs the GraphQL ("mono") form of an action when the flag is "on", and its REST ("ms") form otherwise. */
export function actionHandlerWithFeatureFlag<E, R>(
  client: Pick<FlagClient, 'getTreatment'> | undefined,
  flagKey = '',
  { dispatch, attributes = {}, msHandler, monoHandler, extraData = {} as E }: SwitchOptions<E, R> = {},
): R {
  const isMono = flagKey !== '' && client?.getTreatment(flagKey, attributes) === 'on';
  return (isMono ? monoHandler : msHandler)?.(dispatch as Dispatch, extraData) as R;
}

/** Runs one of the two forms of a request, by the signed-in parent's own flags. */
export const runEitherForm = <Result>(
  flag: string,
  forms: { mono: () => Result; ms: () => Result },
): Result =>
  actionHandlerWithFeatureFlag(FeatureFlagSdk.client, flag, {
    attributes: FeatureFlagSdk.client?.getAttributes(),
    monoHandler: forms.mono,
    msHandler: forms.ms,
  });
