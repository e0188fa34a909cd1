import { t } from '../i18n/t';
import { firebaseLogEvent } from './analytics';
import { Config } from './config';
import { AppConstants, ERR_UNAUTHORISED_OMNIGATE } from './constants/app';
import { KitConstants } from './constants/kit';
import { SanitizeError, showCustomAlert, showErrorMessage, showLoader } from './errors';
import { isSuccess, refusedWith, send, UNREADABLE_REPLY } from './http';
import { masked } from './mask';
import { registered } from './registry';
import { followSession, session, watchSession } from './session';
import { getAuthToken, getLogCred, removeAuthToken, setAuthToken } from './storage';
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

class Failure extends Error implements GraphQLFailure {
  secrets?: string[];
  constructor(
    message: string,
    public graphQLErrors: GraphQLError[],
    public networkError?: GraphQLFailure['networkError'],
  ) {
    super(message);
  }
}

async function post(body: string, token: string | null): Promise<GraphQLResult | Failure> {
  const reply = await send({
    url: Config.API_URL,
    method: 'POST',
    headers: {
      'content-type': 'application/json',
      ...headers,
      ...(token && { authorization: `Bearer ${token}` }),
    },
    body,
  }).catch((e: Error) => new Failure(e.message, [], {}));
  if (reply instanceof Failure) return reply;
  const { status, data } = reply;
  if (!isSuccess(reply)) return new Failure(refusedWith(status), [], { statusCode: status, result: data });
  const isResult = typeof data === 'object' && data !== null && ('data' in data || 'errors' in data);
  return isResult ? data : new Failure(UNREADABLE_REPLY, [], { statusCode: status });
}

/** Asks once, and again when no readable answer came. */
async function request(
  { query, mutation, variables }: GraphQLRequest['params'],
  token: string | null,
): Promise<GraphQLResult | Failure> {
  const body = JSON.stringify({ query: query ?? mutation, variables });
  for (let attempt = 1; ; attempt++) {
    const answer = await post(body, token);
    if (!(answer instanceof Failure) || attempt === KitConstants.MAX_RETRY_ATTEMPTS) return answer;
    const longest = KitConstants.INITIAL_RETRY_DELAY_TIME * 2 ** attempt;
    await new Promise(resolve => setTimeout(resolve, Math.random() * longest));
  }
}

const raised = ({ errors = [] }: GraphQLResult) =>
  new Failure(errors.map(({ message }) => message).join('\n'), errors);

const isDown = ({ networkError }: Failure) =>
  networkError?.statusCode === AppConstants.SERVER_ERROR_STATUS_CODE ||
  networkError?.statusCode === AppConstants.SERVICE_UNAVAILABLE_STATUS_CODE;

const MOST_REPEATS = 3;
const REFUSALS = ['unauthorized', 'invalid or expired token', 'insufficient role to access this endpoint'];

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
  for (let repeats = 0; ; repeats++) {
    const token = auth ? await getAuthToken() : null;
    stopIfOver();
    let answer = await request(params, token);
    stopIfOver();

    if (!(answer instanceof Failure)) {
      if (!answer.errors?.length) return answer;
      if (query && auth) {
        if (repeats === MOST_REPEATS) return giveUp(answer, answer.errors, options);
        if (REFUSALS.includes(answer.errors[0].message)) await refreshToken(token);
        continue;
      }
      answer = raised(answer);
    }

    if (isDown(answer)) {
      registered.navigate('Maintenance');
      return false as Unavailable;
    }
    const isSignedIn = Boolean(await getAuthToken());
    const isRefusal = /status code 422|unauthorized/.test(answer.message);
    if (!isSignedIn || !isRefusal || repeats === MOST_REPEATS) throw explained(answer, isSignedIn, options);
    await refreshToken(token);
  }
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
 * them all, and a call that was refused with a token that has been replaced since has only to be repeated.
 */
export async function refreshToken(refused?: string | null): Promise<void> {
  if (!renewal && refused !== undefined && refused !== (await getAuthToken())) return;
  renewal ??= renewToken().finally(() => (renewal = undefined));
  await renewal;
}

async function renewToken(): Promise<void> {
  const { tokens } = session;
  const credentials = await getLogCred();
  const { userMail = '', userPass = '' } = credentials || {};
  const answer = credentials
    ? await request(
        { query: registered.loginQuery, variables: { email: userMail, password: userPass } },
        null,
      )
    : new Failure('No credentials are stored', []);
  if (answer instanceof Failure && isDown(answer)) registered.navigate('Maintenance');

  // The parent has signed out or in meanwhile: what is stored now is none of ours.
  if (tokens !== session.tokens) return;
  const outcome = answer instanceof Failure || !answer.errors?.length ? answer : raised(answer);
  const token = outcome instanceof Failure ? null : outcome.data?.login;
  await (token ? setAuthToken(token) : removeAuthToken());
  const error = outcome instanceof Failure ? outcome.message : '';
  firebaseLogEvent(Boolean(token), userMail, error).catch(() => {});
}
