import { extraWithEnv, ShowErrorWithLog } from './errors';
import { orFindOut } from './findOut';
import { runEitherForm } from './flags';
import { graphQLQueryOrMutation, type GraphQLRequest } from './graphql';
import { SessionEnded } from './session';
import { getAuthToken } from './storage';
import type { Dispatch } from './types';

interface About<Result> {
  /** What the log calls the request. */
  name: string;
  /** The part of the app that it belongs to, for the log. */
  module?: string;
  /** Names of members, at any depth of what is sent, whose numbers must never be logged. Texts never are. */
  secrets?: string[];
  /**
   * For a change: asks the backend whether it was made, when its reply is lost, and answers what that would have said;
   * see `orFindOut`.
   */
  findOut?: () => Promise<Result | null | undefined>;
  /** What the banner says of a failure; without it, the failure's own words. */
  explain?: (failure: Error) => string;
  /** Tells of a failure in an alert instead of the banner; given a function, only of those that it has words for. */
  alert?: Alert | ((failure: Error) => Alert | undefined);
}

interface Alert {
  title: string;
  text: string;
}

function report<Result>(e: any, about: About<Result>, sent: object, dispatch: Dispatch | null) {
  const { name, module = '', secrets, explain } = about;
  const alert = typeof about.alert === 'function' ? about.alert(e) : about.alert;
  if (secrets) Object.assign(e, { secrets });
  const isExplained = explain && !(e instanceof SessionEnded);
  ShowErrorWithLog(
    {
      e: isExplained ? { message: explain(e), config: e.config, secrets: e.secrets } : e,
      dispatch,
      extraData: extraWithEnv(sent),
      module,
      customMessage: alert?.title,
      customDescription: alert?.text,
    },
    { functionName: name },
  );
}

interface GraphQLForm<Result> extends Pick<
  GraphQLRequest,
  'shouldShowLoader' | 'showGenericError' | 'isRepeatable' | 'timeout'
> {
  query?: string;
  mutation?: string;
  variables?: object;
  /** Takes out of the answer what the caller wants. */
  read: (data: any) => Result;
}

/** Asks the GraphQL backend. Resolves to nothing when it gave no sound answer, which is then shown and logged. */
export async function askGraphQL<Result>(
  dispatch: Dispatch,
  ask: About<Result> & GraphQLForm<Result>,
): Promise<Result | undefined> {
  const { name, module, secrets, findOut, explain, alert, query, mutation, variables, read, ...options } =
    ask;
  const params = { ...(mutation ? { mutation } : { query }), variables: { ...variables } };
  // Nothing is said before it is certain; and a late reply is asked after like a lost one.
  const patient = findOut && { showGenericError: false, timeout: 15_000 };
  const request = { dispatch, params, query: !mutation, moduleName: module, secrets, ...patient, ...options };
  try {
    const answer = async () => {
      const result = await graphQLQueryOrMutation(request);
      return result && result.data && !result.errors?.length ? read(result.data) : undefined;
    };
    return await (findOut ? orFindOut(answer(), findOut) : answer());
  } catch (e) {
    // The request layer has shown any other failure in its own words.
    report(e, ask, params, findOut || explain || alert ? dispatch : null);
  }
}

interface ServiceForm<Result> extends About<Result> {
  /** One request or several; what they raise is reported. */
  ms: () => Promise<Result>;
  /** A failure is only logged. */
  isQuiet?: boolean;
}

/** Asks a REST service. Resolves to nothing after a failure, which is then shown and logged. */
export async function askService<Result>(
  dispatch: Dispatch,
  { ms, isQuiet, ...about }: ServiceForm<Result>,
): Promise<Result | undefined> {
  const { findOut } = about;
  try {
    return await (findOut ? orFindOut(ms(), findOut) : ms());
  } catch (e: any) {
    const { params, data } = e.config ?? {};
    // Whoever is signed out has been told so.
    const isTold = !isQuiet && (await getAuthToken());
    report(e, about, { params, data }, isTold ? dispatch : null);
  }
}

interface EitherForm<Result> extends ServiceForm<Result> {
  /** "on" picks the GraphQL backend, anything else the service. */
  flag: string;
  mono: GraphQLForm<Result>;
}

/** Asks whichever backend serves this at the moment; the log calls it "monoNAME" or "msNAME". */
export const askEitherForm = <Result>(
  dispatch: Dispatch,
  { flag, mono, ms, isQuiet, ...about }: EitherForm<Result>,
): Promise<Result | undefined> =>
  runEitherForm(flag, {
    mono: () => askGraphQL(dispatch, { ...mono, ...about, name: `mono${about.name}` }),
    ms: () => askService(dispatch, { ms, isQuiet, ...about, name: `ms${about.name}` }),
  });
