import { deviceStorage } from '../platform/deviceStorage';
import { installation, secureStore } from '../platform/secureStore';
import { log } from './log';
import { withoutPrivate } from './privacy';
import { followSession, session } from './session';
import { checkIfJson } from './text';

export const AS_KEYS = {
  ONBOARDING_KEY: 'onboardingStatus',
  AUTH_TOKEN_KEY: 'authToken',
  AUTH_EP_TOKEN_KEY: 'authEPToken',
  SCHOOL_ID_KEY: 'schoolId',
  CURRENT_CHILD_KEY: 'currentChild',
  USER_DATA_KEY: 'userData',
  FK_LEVEL_KEY: 'fkLevel',
  FK_CENTRE_KEY: 'fkCentre',
  SCHOOL_CONFIG_KEY: 'schoolConfig',
  USER_CREDENTIAL_KEY: 'userCred',
  ACTIVE_CHILDREN_CENTRE_IDS: 'activeChildrenCentreIDs',
  OMNIGATE_REMINDER: 'omnigateReminder',
  SYSTEM_ANNOUNCEMENT_DATA: 'systemAnnouncementData',
  SIGNING_OUT: 'signingOut',
} as const;

export interface Credentials {
  userMail: string;
  userPass: string;
  /** The password that was asked for last. While nobody knows whether it was taken, either may be the right one. */
  nextPass?: string;
  /** The parent's address by her record, where it isn't the one that she typed: the centre may have changed it. */
  newMail?: string;
}

const SECRETS: string[] = [AS_KEYS.AUTH_TOKEN_KEY, AS_KEYS.AUTH_EP_TOKEN_KEY, AS_KEYS.USER_CREDENTIAL_KEY];
const KEPT_AT_SIGN_OUT: string[] = [AS_KEYS.ONBOARDING_KEY, AS_KEYS.OMNIGATE_REMINDER];

/** Stand beside the secrets: which installation they belong to, and that somebody has signed in over an old mark. */
const INSTALLATION = 'installation';
const SIGNED_IN_SINCE = 'signedInSince';

const isToken = (key: string) => key === AS_KEYS.AUTH_TOKEN_KEY;
const isSecret = (key: string) => SECRETS.includes(key);
const storeOf = (key: string) => (isSecret(key) ? secureStore : deviceStorage);

/**
 * What was stored or read since the start, as text; null for what was removed. It counts for as long as the app runs,
 * whether or not the phone could write it down.
 */
const held = new Map<string, string | null>();
/** The stores that may still hold an ended session: what they say doesn't count. */
const overtaken = new Set<object>();

async function attempt<T>(run: () => Promise<T>): Promise<T | null> {
  try {
    return await run();
  } catch (e) {
    log(String((e as Error)?.message), {}, 'error');
    return null;
  }
}

// The stores answer out of order, and a token written late would survive a sign-out. So whatever touches one key
// waits for what was asked before, and a sign-out stands between all that came before it and all that follows.
const started = attempt(forgetEndedSession);
let lastClear: Promise<unknown> = started;
const lastOf = new Map<string, Promise<unknown>>();

function inTurn<T>(key: string, run: () => Promise<T>): Promise<T | null> {
  const turn = (lastOf.get(key) ?? lastClear).then(() => attempt(run));
  lastOf.set(key, turn);
  return turn;
}

/** Whether the device's copies of what the parent saw are those of the session that goes on. */
export const isDeviceUpToDate = () => started.then(() => !overtaken.has(deviceStorage));

/**
 * Whoever installs the app again must not find the session of the parent who deleted it; nor does the next start find
 * that of a parent who closed the app while it was still signing out.
 */
async function forgetEndedSession() {
  const keys = await deviceStorage.getAllKeys();
  if (keys.includes(AS_KEYS.SIGNING_OUT)) {
    if (!(await secureStore.getItem(SIGNED_IN_SINCE))) return forgetSession();
    if (await emptyDevice()) await secureStore.removeItem(SIGNED_IN_SINCE);
    return;
  }
  // A phone without room has no keys either.
  const isNew =
    installation && !keys.length && (await secureStore.getItem(INSTALLATION)) !== (await installation());
  if (isNew) await Promise.all(SECRETS.map(secureStore.removeItem));
  // Not when they are next needed, which may be weeks from now.
  await Promise.all(keys.filter(isSecret).map(key => attempt(() => moveLeftSecret(key))));
}

const encode = (key: string, value: unknown): string =>
  isToken(key) ? String(value ?? '') : JSON.stringify(value ?? null, withoutPrivate);

const decode = (key: string, text: string | null): any => (isToken(key) ? text || null : checkIfJson(text));

/** Earlier versions kept the secrets in device storage, which anybody who has the phone can read. */
async function moveLeftSecret(key: string) {
  const left = await deviceStorage.getItem(key);
  const isNewer = (await secureStore.getItem(key)) !== null;
  const value = !isNewer && left !== null && decodeLeftSecret(key, left);
  if (value) await secureStore.setItem(key, encode(key, value));
  await deviceStorage.removeItem(key);
}

/** The password stood there in Base64. */
function decodeLeftSecret(key: string, text: string) {
  const value = decode(key, text);
  if (key !== AS_KEYS.USER_CREDENTIAL_KEY || !value) return value;
  try {
    const bytes = Array.from(atob(value.userPass), c => '%' + c.charCodeAt(0).toString(16).padStart(2, '0'));
    return { ...value, userPass: decodeURIComponent(bytes.join('')) };
  } catch {
    return false;
  }
}

async function readText(key: string): Promise<string | null> {
  const isOver = followSession();
  const store = storeOf(key);
  const isLost = overtaken.has(store) && !KEPT_AT_SIGN_OUT.includes(key);
  const text = held.has(key) || isLost ? null : await store.getItem(key);
  // A locked phone may only give it out later.
  if (text !== null && !held.has(key) && !isOver()) held.set(key, text);
  return held.get(key) ?? text;
}

/** A read answers what was stored when it was asked for, however long the store takes. */
const read = async <T>(key: string, decodeText: (text: string | null) => T): Promise<T | null> =>
  held.has(key) ? decodeText(held.get(key)!) : inTurn(key, async () => decodeText(await readText(key)));

/** The value under the key; false when there is none, null for the bearer token or when the store fails. */
export const getItem = <T = any>(key: string): Promise<T> =>
  read(key, text => decode(key, text)) as Promise<T>;

/** Runs before each write and removal. */
function hold(key: string, text: string | null) {
  if (isToken(key)) session.tokens++;
  held.set(key, text);
}

export async function setItem(key: string, value: unknown): Promise<void> {
  const text = encode(key, value);
  hold(key, text);
  await inTurn(key, async () => {
    if (key === AS_KEYS.SIGNING_OUT) await attempt(() => secureStore.removeItem(SIGNED_IN_SINCE));
    await storeOf(key).setItem(key, text);
    if (isToken(key)) await vouch();
    if (isSecret(key)) await deviceStorage.removeItem(key);
  });
}

/** Keeps the next start from taking the session that has begun for one that was left over. */
async function vouch() {
  if (installation) await secureStore.setItem(INSTALLATION, await installation());
  if (overtaken.size) await secureStore.setItem(SIGNED_IN_SINCE, 'true');
}

export async function removeItem(key: string): Promise<void> {
  hold(key, null);
  await inTurn(key, () => removeEverywhere(key));
}

// A secret that an earlier version left in device storage would be moved back by the next read.
async function removeEverywhere(key: string) {
  if (isSecret(key)) await attempt(() => secureStore.removeItem(key));
  await deviceStorage.removeItem(key);
}

/**
 * Forgets the session at sign-out. Each step runs whatever became of the others, the secrets first. Says whether these
 * are gone; if not, the next start tries again, and lets nobody in by them.
 */
export async function clearAll(): Promise<boolean> {
  session.tokens++;
  session.signOuts++;
  for (const key of held.keys()) if (!KEPT_AT_SIGN_OUT.includes(key)) held.delete(key);
  const cleared = Promise.all([lastClear, ...lastOf.values()]).then(forgetSession);
  lastClear = cleared;
  lastOf.clear();
  return cleared;
}

async function forgetSession(): Promise<boolean> {
  await Promise.all(SECRETS.map(key => attempt(() => removeEverywhere(key))));
  // An iPhone doesn't say that it has kept one.
  const left = await Promise.all(SECRETS.map(key => secureStore.getItem(key)));
  const isSafe = left.every(secret => secret === null);
  if (isSafe) overtaken.delete(secureStore);
  else overtaken.add(secureStore);
  await emptyDevice(isSafe ? [] : [AS_KEYS.SIGNING_OUT]);
  await Promise.all(KEPT_AT_SIGN_OUT.map(key => attempt(() => settleMark(key))));
  return isSafe;
}

async function emptyDevice(kept: string[] = []): Promise<boolean> {
  const isEmpty = await attempt(async () => {
    const keys = await deviceStorage.getAllKeys();
    await deviceStorage.multiRemove(keys.filter(key => ![...KEPT_AT_SIGN_OUT, ...kept].includes(key)));
    return true;
  });
  if (isEmpty) overtaken.delete(deviceStorage);
  else overtaken.add(deviceStorage);
  return Boolean(isEmpty);
}

/**
 * Forgets a parent over whose session another one has signed in. What the new one brought stays, and so does what
 * belongs to the phone or the school.
 */
export async function clearFormerUser(): Promise<void> {
  // The former one's record is overwritten in the end; until then it tells that there is something to forget.
  const kept = [...SECRETS, ...KEPT_AT_SIGN_OUT, AS_KEYS.SCHOOL_CONFIG_KEY, AS_KEYS.USER_DATA_KEY];
  const keys = [...((await attempt(() => deviceStorage.getAllKeys())) ?? []), ...held.keys()];
  // The store's own entries follow the store, which its caller empties.
  const isGone = (key: string) => !kept.includes(key) && !key.startsWith('root:');
  await Promise.all([...new Set(keys)].filter(isGone).map(removeItem));
}

async function settleMark(key: string) {
  if ((await deviceStorage.getItem(key)) === null) await deviceStorage.setItem(key, 'false');
}

const isZero = (value: unknown) => value === 0;
const isEmpty = (value: unknown) => !value || Object.keys(value).length === 0;

/** A setter that stores whatever it is given, and reports a value that no caller should have stored. */
const setter =
  <T>(key: string, isWrong: (value: T) => boolean, complaint: string) =>
  async (value: T) => {
    await setItem(key, value);
    if (isWrong(value)) log(complaint, {}, 'error');
  };

export const setSchoolId = setter<number>(AS_KEYS.SCHOOL_ID_KEY, isZero, 'schoolId value 0');
export const getSchoolId = () => getItem<number | false>(AS_KEYS.SCHOOL_ID_KEY);
export const setCurrentChildId = setter<number>(AS_KEYS.CURRENT_CHILD_KEY, isZero, 'currentChild value is 0');
export const getCurrentChildId = () => getItem<number | false>(AS_KEYS.CURRENT_CHILD_KEY);
export const setUserData = setter<object>(AS_KEYS.USER_DATA_KEY, isEmpty, 'userData is empty');
export const getUserData = () => getItem(AS_KEYS.USER_DATA_KEY);
export const setFkLevel = setter<number>(AS_KEYS.FK_LEVEL_KEY, isZero, 'fkLevel value is 0');
export const getFkLevel = () => getItem<number | false>(AS_KEYS.FK_LEVEL_KEY);
export const setFkCentre = setter<number>(AS_KEYS.FK_CENTRE_KEY, isZero, 'fkCentre value is 0');

export const setAuthToken = setter<string>(AS_KEYS.AUTH_TOKEN_KEY, isEmpty, 'token do not have value');
export const getAuthToken = () => getItem<string | null>(AS_KEYS.AUTH_TOKEN_KEY);
export const removeAuthToken = () => removeItem(AS_KEYS.AUTH_TOKEN_KEY);
export const setAuthEPToken = setter<string>(AS_KEYS.AUTH_EP_TOKEN_KEY, isEmpty, 'token do not have value');
export const getAuthEPToken = () => getItem<string | false>(AS_KEYS.AUTH_EP_TOKEN_KEY);
export const setLogCred = (credentials: Credentials) => setItem(AS_KEYS.USER_CREDENTIAL_KEY, credentials);
export const getLogCred = () => getItem<Credentials | false>(AS_KEYS.USER_CREDENTIAL_KEY);

export async function followMail(newMail?: string): Promise<void> {
  const isOver = followSession();
  const credentials = await getLogCred();
  if (!isOver() && credentials && newMail && newMail.toLowerCase() !== credentials.userMail.toLowerCase())
    await setLogCred({ ...credentials, newMail });
}

export const setSchoolConfigPersistStorage = setter<object>(
  AS_KEYS.SCHOOL_CONFIG_KEY,
  isEmpty,
  'schoolConfig is empty',
);
export const getSchoolConfigPersistStorage = () => getItem(AS_KEYS.SCHOOL_CONFIG_KEY);
export const setActiveChildrenCentreIDs = setter<number[]>(
  AS_KEYS.ACTIVE_CHILDREN_CENTRE_IDS,
  isEmpty,
  'centre IDs are empty',
);
export const getActiveChildrenCentreIDs = () => getItem<number[] | false>(AS_KEYS.ACTIVE_CHILDREN_CENTRE_IDS);
export const setOmnigateReminder = (reminder: { userID: number }) =>
  setItem(AS_KEYS.OMNIGATE_REMINDER, reminder);
export const getOmnigateReminder = () => getItem<{ userID: number } | false>(AS_KEYS.OMNIGATE_REMINDER);

/** Plain texts, which some features keep without the JSON form. Their failures are nobody's business. */
export async function storeAsyncStorage(key: string, value: unknown): Promise<void> {
  if (isToken(key)) return setAuthToken(String(value));
  hold(key, String(value));
  await inTurn(key, () => deviceStorage.setItem(key, String(value)).catch(() => {}));
}

export const retrieveAsyncStorage = (key: string): Promise<string | null> =>
  isToken(key) ? getAuthToken() : read(key, text => text);

export async function removeItemValue(key: string): Promise<boolean> {
  if (isToken(key)) return removeAuthToken().then(() => true);
  hold(key, null);
  const remove = () =>
    deviceStorage.removeItem(key).then(
      () => true,
      () => false,
    );
  return (await inTurn(key, remove)) === true;
}
