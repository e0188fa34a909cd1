import { KitConstants } from '../core/constants/kit';

/** What widgets need from outside the kit. The app sets it at start-up; until then the defaults hold. */
export const host = {
  getBadTemperatureThreshold: async (): Promise<string | number> => KitConstants.BAD_TEMPERATURE_THRESHOLD,
};

export const setHost = (parts: Partial<typeof host>) => void Object.assign(host, parts);
