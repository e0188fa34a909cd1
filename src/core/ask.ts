import { extraWithEnv, isMistake, showErrorMessage, ShowErrorWithLog } from './errors';
import { orFindOut, sendOnce, type FindOut, type Watch } from './findOut';
import { runEitherForm } from './flags';
import { graphQLQueryOrMutation, isEmpty, raised, type GraphQLRequest } from './graphql';
import { NO_ANSWER } from './http';
import { SessionEnded } from './session';
import { getAuthToken } from './storage';
import type { Dispatch } from './types';

interface About<Result> {
  /** What the log calls the request. */
  name: string;
  /** The part of the app that it belongs to, for the log. */
  module?: string;
  /** Names of members, at any depth of what is sent, that must never be logged; `masked` knows passwords and tokens. */
  secrets?: string[];
  /** For a change: asks the backend whether it was made, when its reply is lost. */
  findOut?: FindOut<Result>;
  /** What the banner says of a failure; without it, the failure's own words. */
  explain?: (failure: Error) => string;
  /** Tells of a failure in an alert instead of the banner; given a function, only of those that it has words for. */
  alert?: Alert | ((failure: Error & { isUnclear?: boolean }) => Alert | undefined);
  /** A failure is only logged. */
  isQuiet?: boolean;
}

interface Alert {
  title: string;
  text: string;
}

interface GraphQLForm<Result> extends Pick<
  GraphQLRequest,
  'shouldShowLoader' | 'isRepeatable' | 'timeout' | 'nulls' | 'auth'
> {
  query?: string;
  mutation?: string;
  variables?: object;
  /**
   * Takes out of the answer what the caller wants. The compiler holds it to say what it reads. With `isPartial` the
   * backend tells of errors beside the data: what is missing may exist all the same. Where that would mislead the
   * parent, nothing is the answer, and the request has failed.
   */
  read: (data: never, isPartial: boolean) => Result | undefined;
}

interface ServiceForm<Result> {
  /** One request or several; what they raise is reported. */
  ms: () => Promise<Result>;
}

interface EitherForm<Result> extends ServiceForm<Result> {
  /** "on" picks the GraphQL backend, anything else the service. The log calls them "monoNAME" and "msNAME". */
  flag: string;
  /** May stand in the log under another `module`. */
  mono: GraphQLForm<Result> & Pick<About<Result>, 'module'>;
  /** A failure of the service is only logged, one of the GraphQL backend shown. */
  isServiceQuiet?: boolean;
}

type AnyForm<Result> = GraphQLForm<Result> | ServiceForm<Result> | EitherForm<Result>;

/** Asks the GraphQL backend. Resolves to nothing when it gave no sound answer, which is then shown and logged. */
export const askGraphQL = async <Result>(
  dispatch: Dispatch,
  ask: About<Result> & GraphQLForm<Result>,
): Promise<Result | undefined> => (await settle<Result>(dispatch, ask)).done;

const nobody = (() => {}) as Dispatch;

/**
 * Asks a REST service. Resolves to nothing after a failure, which is then shown and logged; without a `dispatch` only
 * logged.
 */
export const askService = async <Result>(
  dispatch: Dispatch | null,
  ask: About<Result> & ServiceForm<Result>,
): Promise<Result | undefined> =>
  (await settle<Result>(dispatch ?? nobody, dispatch ? ask : { ...ask, isQuiet: true })).done;

/** Asks whichever backend serves this at the moment. */
export const askEitherForm = async <Result>(
  dispatch: Dispatch,
  ask: About<Result> & EitherForm<Result>,
): Promise<Result | undefined> => (await settle<Result>(dispatch, ask)).done;

/** What became of a change: one of the three. */
export interface Outcome<Result> {
  /** It was made, and this is what it brought. */
  done?: Result;
  /** It was not made, for this reason: the backend's own words, or an empty text when it gave none. */
  refused?: string;
  /** The GraphQL backend's name for that reason. */
  errorCode?: string;
  /** The reason is too many requests, and nothing in this one. */
  isBusy?: boolean;
  /** Nobody could say whether it was made. */
  isUnanswered?: boolean;
}

type Nothing = false | null | undefined;

type Change<Result> = About<Result | Nothing> &
  AnyForm<Result | Nothing> & {
    /** What the banner says of a refusal, given the backend's words; without it, those words. */
    explainRefusal?: (words: string) => string;
    /** In place of `findOut`, where it has to know what stood there before; see `newRecord`. */
    watch?: Watch<Result | Nothing>;
    /**
     * What tells this change from the next one of its name, beside its `variables`: what a service is sent, or the state
     * that the parent saw, where the same press means something else in another.
     */
    identity?: unknown;
  };

/**
 * Sends a change, to either backend or both, and says what became of it:
 *
 *     const { done } = await sendChange(dispatch, {
 *       name: 'cancelLeave',
 *       module,
 *       mutation: gqlCancelLeave,
 *       variables: { ID },
 *       read: (data: { cancelLeave?: boolean }) => data.cancelLeave,
 *       findOut: async () => (await dispatch(leavesNow()))?.every(leave => leave.ID !== ID),
 *     });
 *     if (done) …
 *
 * - It is sent once, unless `isRepeatable` says that twice does no harm.
 * - `read`, or `ms`, brings the result. An answer without one (null, false) is a refusal.
 * - When the reply is lost or late, `findOut` or `watch` asks the backend what is true, and once more before the same
 *   change is sent again. Give one wherever the backend can tell.
 * - All of it ends within half a minute.
 * - Whatever kept the change from being made has been shown and logged: the caller only stays where it is.
 */
export function sendChange<Result>(
  dispatch: Dispatch,
  { explainRefusal, watch, identity, ...change }: Change<Result>,
): Promise<Outcome<Result>> {
  const send = (findOut = change.findOut, isSent = false) =>
    settle(dispatch, { ...change, findOut }, { explainRefusal, isSent }) as Promise<Outcome<Result>>;
  const { variables } = 'mono' in change ? change.mono : { variables: undefined, ...change };
  const { findOut } = change;
  if (!variables && identity === undefined) return send();
  const key = JSON.stringify([change.name, variables, identity]);
  const watching = watch ?? (findOut && (async () => findOut));
  return sendOnce(key, watching, send, !!watch) as Promise<Outcome<Result>>;
}

/** The GraphQL backend is down: the maintenance page says so. It may have gone down over this very request. */
class Unavailable extends Error {
  isUnclear = true;
}

/** How long a change may take whose reply can be found out about. */
const PATIENCE = 15_000;
/** No question takes longer while the app is awake. */
const LONGEST = 60_000;
const TOO_MANY = 429;

async function answerOf<Result>(dispatch: Dispatch, ask: About<Result> & GraphQLForm<Result>) {
  const { module, secrets, findOut, mutation, read } = ask;
  const { shouldShowLoader, isRepeatable, timeout = findOut && PATIENCE, nulls, auth } = ask;
  const result = await graphQLQueryOrMutation({
    dispatch,
    params: paramsOf(ask),
    query: !mutation,
    moduleName: module,
    secrets,
    shouldShowLoader,
    isRepeatable,
    timeout,
    nulls,
    auth,
    // Shown by `report`, once it is certain.
    showGenericError: false,
  });
  if (result === false) throw new Unavailable();
  // A sign-on that was taken back: the parent is being signed out.
  if (!result) throw new SessionEnded();
  const { data, errors } = result;
  if (!errors?.length) return read(data as never, false);
  const found = isEmpty(data) ? undefined : read(data as never, true);
  if (found === undefined) throw raised(result);
  // Nothing has failed that a feature has words for.
  await report(dispatch, { ...ask, explain: undefined, alert: undefined }, raised(result));
  return found;
}

const paramsOf = ({ query, mutation, variables }: GraphQLForm<unknown>) => ({
  ...(mutation ? { mutation } : { query }),
  variables: { ...variables },
});

/** The one road of every request. `change` is there for a change, whose answer must bring something. */
async function settle<Result>(
  dispatch: Dispatch,
  ask: About<Result> & AnyForm<Result>,
  change?: Pick<Change<Result>, 'explainRefusal'> & { isSent?: boolean },
): Promise<Outcome<Result>> {
  // A feature's shared settings may hold a flag that this request doesn't follow.
  if ('mono' in ask) {
    const { flag, mono, ms, isServiceQuiet, ...about } = ask;
    const isQuiet = about.isQuiet || isServiceQuiet;
    return runEitherForm(flag, {
      mono: () => settle(dispatch, { ...about, ...mono, name: `mono${about.name}` }, change),
      ms: () => settle(dispatch, { ms, ...about, isQuiet, name: `ms${about.name}` }, change),
    });
  }
  const asked = Date.now();
  const answer = async () => {
    if (change?.isSent) throw Object.assign(new Error(NO_ANSWER), { isUnclear: true });
    const result = await ('ms' in ask ? ask.ms() : answerOf(dispatch, ask));
    if (change && !result) throw new Error('defaultError');
    return result;
  };
  try {
    return { done: await (ask.findOut ? orFindOut(answer(), ask.findOut) : answer()) };
  } catch (failure: any) {
    const isRefused = !(failure.isUnclear || failure instanceof SessionEnded || isMistake(failure));
    const words = isRefused ? wordsOf(failure) : '';
    // The request's own failure names no more than a status here.
    const serviceWords = 'ms' in ask && !ask.explain && !ask.alert && words;
    const told = change && isRefused && (change.explainRefusal?.(words) ?? serviceWords);
    // The phone has slept over a question, and whatever is in view at the return asks anew.
    const isQuiet = ask.isQuiet || (!change && Date.now() - asked > LONGEST);
    if (!(failure instanceof Unavailable)) await report(dispatch, { ...ask, isQuiet }, failure, told);
    if (!isRefused) return { isUnanswered: true };
    const errorCode = failure.graphQLErrors?.[0]?.extensions?.errorCode;
    const isBusy = (failure.response?.status ?? failure.networkError?.statusCode) === TOO_MANY;
    return { refused: words, ...(errorCode && { errorCode }), ...(isBusy && { isBusy }) };
  }
}

/** The backend's own words for a refusal. */
function wordsOf({ graphQLErrors, response }: any): string {
  const words = graphQLErrors?.[0]?.message ?? response?.data?.message ?? response?.data?.error;
  return typeof words === 'string' ? words : '';
}

/** How grave a refusal is, the server says itself. */
const levelOf = ({ graphQLErrors, networkError }: any): string | undefined =>
  (graphQLErrors?.[0] ?? networkError?.result?.errors?.[0])?.extensions?.level;

/** Logs a failure and tells the parent, in the words given or in those that belong to it. */
async function report(
  dispatch: Dispatch,
  ask: About<unknown> & (GraphQLForm<unknown> | ServiceForm<unknown>),
  failure: any,
  told?: string | false,
) {
  const { name, module = '', secrets, explain } = ask;
  const alert = typeof ask.alert === 'function' ? ask.alert(failure) : ask.alert;
  const { params, data } = failure.config ?? {};
  if (secrets) Object.assign(failure, { secrets });
  // Whoever is signed out has been told so.
  const isTold = !ask.isQuiet && (('auth' in ask && ask.auth === false) || (await getAuthToken()));
  const isExplained = explain && !isMistake(failure) && !(failure instanceof SessionEnded);
  ShowErrorWithLog(
    {
      e: isExplained
        ? { message: explain(failure), config: failure.config, secrets: failure.secrets }
        : failure,
      dispatch: isTold && !told ? dispatch : null,
      extraData: extraWithEnv('ms' in ask ? { params, data } : paramsOf(ask), levelOf(failure)),
      module,
      customMessage: alert?.title,
      customDescription: alert?.text,
    },
    { functionName: name },
  );
  if (isTold && told) dispatch(showErrorMessage(true, told));
}
