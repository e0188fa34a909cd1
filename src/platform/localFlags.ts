export interface FlagClient {
  /** "on", "off", or "control" while the service has no answer. */
  getTreatment(flag: string, attributes?: object): string;
  getAttributes(): Record<string, any>;
  setAttributes(attributes: object): void;
  /** Resolves at once when the flags are there already; false when the service did not answer in time. */
  whenReady(): Promise<boolean>;
  /** Runs `listener` whenever answers may have changed, until the returned function is called. */
  onUpdate(listener: () => void): () => void;
}

export interface FlagConfig {
  core: { authorizationKey: string; key: string };
  impressionListener: { logImpression(data: { impression: { feature: string; treatment: string } }): void };
  debug: boolean;
  streamingEnabled: boolean;
}

/** Makes the client of a user. */
export type FlagFactory = (key: string) => FlagClient;

const READ_EVERY = 60_000;
const READY_WITHIN = 10_000;

/** Flags as the local backend has them, the same for every user. */
export function localFlagFactory(config: FlagConfig, backend: string): FlagFactory {
  let treatments: Record<string, string> | undefined;
  const listeners = new Set<() => void>();

  async function read() {
    try {
      const reply = await fetch(`${backend}/flags`);
      if (!reply.ok) return;
      const before = JSON.stringify(treatments);
      treatments = await reply.json();
      if (JSON.stringify(treatments) !== before) listeners.forEach(listener => listener());
    } catch {
      // The next reading may find the backend again.
    }
  }

  void read();
  if (config.streamingEnabled) {
    setInterval(read, READ_EVERY);
    globalThis.addEventListener?.('focus', read);
  }

  const onUpdate = (listener: () => void) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  };

  return () => {
    let attributes = {};
    return {
      getTreatment(feature) {
        const treatment = treatments?.[feature] ?? 'control';
        config.impressionListener.logImpression({ impression: { feature, treatment } });
        return treatment;
      },
      getAttributes: () => attributes,
      setAttributes: next => void (attributes = next),
      whenReady: () =>
        new Promise(resolve => {
          if (treatments) return resolve(true);
          void read();
          const finish = () => {
            clearTimeout(timeout);
            stop();
            resolve(treatments !== undefined);
          };
          const timeout = setTimeout(finish, READY_WITHIN);
          const stop = onUpdate(finish);
        }),
      onUpdate,
    };
  };
}
