/**
 * What widgets need from above the kit. The app registers it once, at start-up; until then a widget does without.
 */
export interface Outside {
  retrieveAsyncStorage: (key: string) => Promise<string | null>;
  storeAsyncStorage: (key: string, value: string) => Promise<void>;
}

export const outside: Partial<Outside> = {};

export const registerOutside = (parts: Partial<Outside>) => void Object.assign(outside, parts);
