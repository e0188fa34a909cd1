import { t } from '../i18n/t';
import { firebaseLogEvent } from './analytics';
import { Config } from './config';
import { AppConstants, ERR_UNAUTHORISED_OMNIGATE } from './constants/app';
import { KitConstants } from './constants/kit';
import { SanitizeError, showCustomAlert, showErrorMessage, showLoader } from './errors';
import { isDown, isSuccess, isUnclear, refusedWith, send, UNREADABLE_REPLY, type HttpRequest } from './http';
import { masked } from './mask';
import { registered } from './registry';
import { followSession, session, SessionEnded, watchSession } from './session';
import { AS_KEYS, getAuthToken, getLogCred, removeAuthToken, removeItem, setAuthToken } from './storage';
import type { Dispatch, GraphQLError, GraphQLFailure, GraphQLResult } from './types';

export interface GraphQLRequest {
  /** Lets the call drive the loader, the banner and the sign-out; without it nothing is shown. */
  dispatch?: Dispatch | null;
  params: { query?: string; mutation?: string; variables?: Record<string, unknown> };
  /** False runs `params` as a mutation. */
  query?: boolean;
  shouldShowLoader?: boolean;
  showGenericError?: boolean;
  moduleName?: string;
  /** Sends the bearer token. */
  auth?: boolean;
  /** Raises `SessionEnded` when somebody has signed in or out before the answer; always so with the bearer. */
  ofSession?: boolean;
  /**
   * Sends the request again when no readable answer came. Only a mutation has to ask for it, and only one that may
   * happen twice: its lost reply can mean that it has happened.
   */
  isRepeatable?: boolean;
  /** In milliseconds, for all its repeats together. */
  timeout?: number;
  /** As in `HttpRequest`. */
  nulls?: string[];
  /** Names of variables, at any depth, that must never be logged. */
  secrets?: string[];
}

/** What a call answers once it has led to the maintenance screen. It reads like an empty result. */
type Unavailable = false & { data?: undefined; errors?: undefined };

const headers: Record<string, string> = {};

/** What the app says about itself with every GraphQL request; the app shell fills it at start-up. */
export const ExtraHeaderStore = {
  async setAdditionalHeader(name: string, value: string | Promise<string>): Promise<string> {
    return (headers[name] = await value);
  },
  getAdditionalHeaders: () => headers,
};

export const getGqlString = (document?: string) => document;

export class Failure extends Error implements GraphQLFailure {
  secrets?: string[];
  isUnclear: boolean;
  constructor(
    message: string,
    public graphQLErrors: GraphQLError[],
    public networkError?: GraphQLFailure['networkError'],
  ) {
    super(message);
    this.isUnclear = Boolean(networkError) && isUnclear(networkError?.statusCode);
  }
}

/** The header that a signed-in request carries. */
export const bearer = (token: string | null): Record<string, string> =>
  token ? { authorization: `Bearer ${token}` } : {};

async function post(
  body: string,
  token: string | null,
  common: Record<string, string>,
  limits: Pick<HttpRequest, 'timeout' | 'nulls'>,
): Promise<GraphQLResult | Failure> {
  const reply = await send({
    url: Config.API_URL,
    method: 'POST',
    headers: {
      'content-type': 'application/json',
      ...common,
      ...bearer(token),
    },
    body,
    ...limits,
  }).catch((e: Error) => new Failure(e.message, [], {}));
  if (reply instanceof Failure) return reply;
  const { status, data } = reply;
  if (!isSuccess(reply)) return new Failure(refusedWith(status), [], { statusCode: status, result: data });
  const isResult = typeof data === 'object' && data !== null && ('data' in data || 'errors' in data);
  return isResult ? data : new Failure(UNREADABLE_REPLY, [], { statusCode: status });
}

const documentOf = ({ query, mutation }: GraphQLRequest['params']) => query ?? mutation ?? '';

/** By its document, since some mutations are asked as queries and the other way round. */
const isChange = (params: GraphQLRequest['params']) => /^\s*mutation\b/.test(documentOf(params));

/** Nobody looks at a loader for longer. */
const PATIENCE = 30_000;
/** A connection that is silent for so long is given up for a new one, where the request may be repeated. */
const SILENCE = 15_000;
const FAIR_TRY = 5_000;

/** Asks once, and again when no readable answer came to what may be repeated. */
export async function request(
  { params, timeout = PATIENCE, nulls, isRepeatable = !isChange(params) }: GraphQLRequest,
  token: string | null,
  common = headers,
): Promise<GraphQLResult | Failure> {
  const body = JSON.stringify({ query: documentOf(params), variables: params.variables });
  const attempts = isRepeatable ? KitConstants.MAX_RETRY_ATTEMPTS : 1;
  const end = Date.now() + timeout;
  for (let attempt = 1; ; attempt++) {
    const left = end - Date.now();
    const limit = attempt < attempts ? Math.min(left, SILENCE) : left;
    const answer = await post(body, token, common, { timeout: limit, nulls });
    if (!(answer instanceof Failure) || attempt === attempts) return answer;
    const pause = Math.random() * KitConstants.INITIAL_RETRY_DELAY_TIME * 2 ** attempt;
    if (Date.now() + pause >= end) return answer;
    await new Promise(resolve => setTimeout(resolve, pause));
  }
}

export const raised = ({ errors = [] }: GraphQLResult) =>
  new Failure(errors.map(({ message }) => message).join('\n'), errors);

/** Holds no more than counts, and lists that have lost their records. */
export const isEmpty = (answer: unknown): boolean =>
  typeof answer === 'object'
    ? Object.entries(answer ?? {}).every(([name, part]) => name === 'totalCount' || isEmpty(part))
    : answer === undefined;

const MOST_REPEATS = 3;
const REFUSED_TOKEN = /^(.*status code 401|unauthorized|invalid or expired token)$/m;
/** A new token may mend these, but they don't say that the old one is over. */
const REFUSED_REQUEST = /status code 422|unauthorized|insufficient role to access this endpoint/;

/** A token is good that brought data, whatever part of them was refused. */
const isWorthNewToken = async ({ message }: Failure, isServed: boolean): Promise<boolean> =>
  (REFUSED_TOKEN.test(message) && !isServed) ||
  (REFUSED_REQUEST.test(message) && Boolean(await getLogCred()));

/**
 * Asks the backend. A query with the bearer returns the server's errors in its result; a mutation, and every call
 * without the bearer, raises them.
 */
export async function graphQLQueryOrMutation<D = any>(
  options: GraphQLRequest,
): Promise<GraphQLResult<D> | Unavailable | undefined> {
  const dispatch = options.shouldShowLoader ? options.dispatch : null;
  dispatch?.(showLoader(true));
  try {
    return await ask(options);
  } finally {
    dispatch?.(showLoader(false));
  }
}

async function ask(options: GraphQLRequest): Promise<GraphQLResult | Unavailable | undefined> {
  const { params, query = true, auth = true, ofSession = auth } = options;
  const stopIfOver = ofSession ? watchSession() : () => {};
  const { timeout: patience = PATIENCE } = options;
  const end = Date.now() + patience;
  let partial: GraphQLResult | undefined;
  for (let repeats = 0; ; repeats++) {
    const token = auth ? await getAuthToken() : null;
    stopIfOver();
    // Who was refused late, and let in again, still gets a fair try.
    const timeout = repeats ? Math.max(end - Date.now(), FAIR_TRY) : patience;
    const answer = await request({ ...options, timeout }, token);
    stopIfOver();

    // What came with errors is better than nothing, when asking again brings none.
    if (partial?.errors && answer instanceof Failure) return giveUp(partial, partial.errors, options);
    const result = answer instanceof Failure ? undefined : answer;
    // Nobody asks again for a stranger: what came is all there is.
    if (result && (!result.errors?.length || (query && !auth && !isEmpty(result.data)))) return result;
    const failure = answer instanceof Failure ? answer : raised(answer);
    if (isDown(failure.networkError?.statusCode)) return goToMaintenance();

    const staysInResult = result?.errors && query && auth;
    const isServed = !isEmpty(result?.data);
    if (staysInResult && isServed) partial = result;
    const isSignedIn = Boolean(await getAuthToken());
    // Who refuses a token has done nothing yet: that alone makes even a change worth another try.
    const isRefused = auth && (staysInResult || isSignedIn) && (await isWorthNewToken(failure, isServed));
    if (repeats < MOST_REPEATS && Date.now() < end && (isRefused || (staysInResult && !isChange(params)))) {
      const unanswered = isRefused && (await refreshToken(token).catch(onlyFailures));
      if (!unanswered) continue;
      if (isDown(unanswered.networkError?.statusCode)) return goToMaintenance();
      throw explained(unanswered, isSignedIn, options);
    }
    if (staysInResult) return giveUp(partial ?? result, failure.graphQLErrors, options);
    throw explained(failure, isSignedIn, options);
  }
}

function goToMaintenance() {
  registered.navigate('Maintenance');
  return false as Unavailable;
}

function onlyFailures(raised: unknown): Failure {
  if (raised instanceof Failure) return raised;
  throw raised;
}

/** Shows the errors that stayed in a result, which the caller then gets as it is. */
function giveUp(result: GraphQLResult, errors: GraphQLError[], options: GraphQLRequest) {
  const { dispatch } = options;
  if (!dispatch) return result;
  if (errors[0].extensions?.errorCode === ERR_UNAUTHORISED_OMNIGATE) {
    dispatch(showErrorMessage(true, t('auth.omnigateNotAvailableError')));
    // Several calls may have been refused; the last one's turn must not end the next parent's session.
    const isOver = followSession();
    setTimeout(() => isOver() || dispatch(registered.signOutUser()), 1500);
    return undefined;
  }
  dispatch(showCustomAlert(false, {}));
  showBanner(errors, errors[0].extensions?.level, options);
  return result;
}

const SHOWN_BY_THE_CALLER: string[] = [AppConstants.INVALID_LOGIN, AppConstants.SYSTEM_ANNOUNCEMENT_ERROR];

/** Shows a failure where that is due, and gives it back to be raised. */
function explained(failure: Failure, isSignedIn: boolean, options: GraphQLRequest): Failure {
  const { graphQLErrors, networkError, message } = failure;
  failure.secrets = options.secrets;
  const [first] = graphQLErrors;
  if (first?.message === AppConstants.CHANGE_PASSWORD_ERROR) {
    first.message = AppConstants.CHANGE_PASSWORD_ERROR_FE;
  }
  const { dispatch, showGenericError = true } = options;
  if (
    dispatch &&
    showGenericError &&
    isSignedIn &&
    !SHOWN_BY_THE_CALLER.includes(first?.message ?? message)
  ) {
    dispatch(showCustomAlert(false, {}));
    const level = networkError?.result?.errors?.[0]?.extensions?.level;
    showBanner(first ? graphQLErrors : message, level, options);
  }
  return failure;
}

function showBanner(errors: GraphQLError[] | string, level: string | undefined, options: GraphQLRequest) {
  const { dispatch, showGenericError = true, moduleName = '', params, secrets } = options;
  if (!showGenericError) return;
  const extraData = {
    query: getGqlString(params.query ?? params.mutation),
    variables: masked(params.variables, secrets),
  };
  dispatch?.(showErrorMessage(true, SanitizeError(errors, { module: moduleName, extraData, level })));
}

let renewal: Promise<void> | undefined;

/**
 * Signs in again with the stored credentials, unseen. However many calls are refused at once, one login serves
 * them all, and a call that was refused with a token that has been replaced since has only to be repeated. Raises the
 * failure of a login that nobody answered, and `SessionEnded` when the parent has to sign in by hand.
 */
export async function refreshToken(refused?: string | null): Promise<void> {
  if (!renewal && refused !== undefined && refused !== (await getAuthToken())) return;
  renewal ??= renewToken().finally(() => (renewal = undefined));
  await renewal;
}

/** Resolves to the new token, or to what kept it back. */
async function logIn(email: string, password: string): Promise<string | Failure> {
  const params = { query: registered.loginQuery, variables: { email, password } };
  const answer = await request({ params }, null);
  if (answer instanceof Failure) return answer;
  if (answer.errors?.length) return raised(answer);
  return answer.data?.login || new Failure(UNREADABLE_REPLY, [], {});
}

/** Too many parents at one door, or a guard before the backend, say nothing about a password. */
const isRefusal = (outcome: string | Failure): outcome is Failure =>
  outcome instanceof Failure && (!outcome.networkError || outcome.networkError.statusCode === 401);

async function renewToken(): Promise<void> {
  const { tokens } = session;
  const [held, credentials] = await Promise.all([getAuthToken(), getLogCred()]);
  const { userMail = '', newMail, userPass = '', nextPass } = credentials || {};
  let outcome: string | Failure = new Failure('No credentials are stored', []);
  for (const password of credentials ? [userPass, nextPass] : []) {
    for (const email of [userMail, newMail]) {
      if (email && password && isRefusal(outcome)) outcome = await logIn(email, password);
    }
  }
  // The parent has signed out or in meanwhile: what is stored now is none of ours.
  if (tokens !== session.tokens) return;

  const isIn = typeof outcome === 'string';
  firebaseLogEvent(isIn, userMail, isIn ? '' : (outcome as Failure).message).catch(() => {});
  if (typeof outcome === 'string') return setAuthToken(outcome);
  // The refused token stays: the next call finds out whether the backend is back.
  if (!isRefusal(outcome)) throw outcome;
  if (held) {
    // Whoever asks while the parent is being signed out need not try the refused password again.
    const forgotten = [removeAuthToken(), removeItem(AS_KEYS.USER_CREDENTIAL_KEY)];
    session.signOuts++;
    registered.endSession();
    await Promise.all(forgotten);
  }
  throw new SessionEnded();
}
