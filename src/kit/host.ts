import { KitConstants } from '../core/constants/kit';

/** What widgets need from outside the kit. The app sets it at start-up; until then the defaults hold. */
export const host = {
  retrieveAsyncStorage: async (_key: string): Promise<string | null> => null,
  storeAsyncStorage: async (_key: string, _value: unknown): Promise<void> => {},
  removeItemValue: async (_key: string): Promise<boolean> => false,
  getBadTemperatureThreshold: async (): Promise<string | number> => KitConstants.BAD_TEMPERATURE_THRESHOLD,
};

export const setHost = (parts: Partial<typeof host>) => void Object.assign(host, parts);
