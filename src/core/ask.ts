import { extraWithEnv, ShowErrorWithLog } from './errors';
import { orFindOut } from './findOut';
import { runFlaggedForm } from './flags';
import { graphQLQueryOrMutation, type GraphQLRequest } from './graphql';
import type { Dispatch } from './types';

interface Report<Result> {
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
  {
    name,
    module = '',
    secrets,
    findOut,
    query,
    mutation,
    variables,
    read,
    ...options
  }: Report<Result> & GraphQLForm<Result>,
): Promise<Result | undefined> {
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
    ShowErrorWithLog({ e, extraData: extraWithEnv(params), module }, { functionName: name });
  }
}

interface EitherForm<Result> extends Report<Result> {
  /** "on" picks the GraphQL backend, anything else the service. */
  flag: string;
  mono: GraphQLForm<Result>;
  /** One request or several; what they raise is reported. */
  ms: () => Promise<Result>;
  /** A failure of the service is only logged. */
  isQuiet?: boolean;
}

/**
 * Asks whichever backend serves this at the moment. Resolves to nothing after a failure, which is then shown and
 * logged, as "monoNAME" or "msNAME".
 */
export async function askEitherForm<Result>(
  dispatch: Dispatch,
  { flag, mono, ms, isQuiet, ...report }: EitherForm<Result>,
): Promise<Result | undefined> {
  const { name, module = '', secrets, findOut } = report;
  const msHandler = () => (findOut ? orFindOut(ms(), findOut) : ms());
  const monoHandler = () => askGraphQL(dispatch, { ...mono, ...report, name: `mono${name}` });
  try {
    return await runFlaggedForm(flag, dispatch, { monoHandler, msHandler }, undefined);
  } catch (e: any) {
    const { params, data } = e.config ?? {};
    ShowErrorWithLog(
      {
        e: secrets ? Object.assign(e, { secrets }) : e,
        dispatch: isQuiet ? null : dispatch,
        extraData: extraWithEnv({ params, data }),
        module,
      },
      { functionName: `ms${name}` },
    );
  }
}
