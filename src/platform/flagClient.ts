import { SplitFactory } from '@splitsoftware/splitio-browserjs';
import { localFlagFactory, type FlagConfig, type FlagFactory } from './localFlags';

/** The key of builds that have no flag service of their own. */
const LOCAL = 'localhost';

export function makeFlagFactory(config: FlagConfig, backend: string): FlagFactory {
  if (config.core.authorizationKey === LOCAL) return localFlagFactory(config, backend);
  const factory = SplitFactory(config);

  return key => {
    const client = factory.client(key);
    // The SDK hands out the same client for the same user, with what an earlier sign-in left in it.
    client.clearAttributes();
    return {
      getTreatment: (flag, attributes) => client.getTreatment(flag, attributes as SplitIO.Attributes),
      getAttributes: () => client.getAttributes(),
      setAttributes(attributes) {
        // One empty value and the SDK refuses them all.
        const known = Object.entries(attributes).filter(([, value]) => value !== undefined && value !== null);
        client.setAttributes(Object.fromEntries(known));
      },
      whenReady: () =>
        client.whenReady().then(
          () => true,
          () => false,
        ),
      onUpdate(listener) {
        const events: SplitIO.Event[] = [client.Event.SDK_UPDATE];
        if (!client.getStatus().isReady) events.push(client.Event.SDK_READY);
        events.forEach(event => client.on(event, listener));
        return () => events.forEach(event => client.off(event, listener));
      },
    };
  };
}
