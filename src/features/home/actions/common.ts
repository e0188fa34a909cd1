import { FEATURE_FLAGS, MODULE_NAME } from '../../../core/constants/app';
import { ShowErrorWithLog } from '../../../core/errors';
import { runFlaggedForm } from '../../../core/flags';
import { graphQLQueryOrMutation, type GraphQLRequest } from '../../../core/graphql';
import type { Dispatch, GraphQLResult } from '../../../core/types';

type Form<Request, Result> = (dispatch: Dispatch, request: Request) => Promise<Result>;

/** Asks the backend in the form that the flag picks. Rejects when the flag client itself fails. */
export const askEitherForm = async <Request, Result>(
  dispatch: Dispatch,
  extraData: Request,
  forms: { monoHandler: Form<Request, Result>; msHandler: Form<Request, Result> },
): Promise<Result> =>
  runFlaggedForm(FEATURE_FLAGS.MS_PHASE_2B_CLASS_ACTIVITY_DISABLED, dispatch, forms, extraData);

export const logFailure = (e: unknown, functionName: string, extraData: object = {}) =>
  ShowErrorWithLog({ e, extraData, module: MODULE_NAME.CLASS_ACTIVITY }, { functionName });

/** A GraphQL request whose failure the request layer has shown; it gives nothing unless there is a sound answer. */
export async function askGraphQL(
  dispatch: Dispatch,
  functionName: string,
  request: Omit<GraphQLRequest, 'dispatch'>,
): Promise<GraphQLResult | undefined> {
  try {
    const result = await graphQLQueryOrMutation({ dispatch, ...request });
    return result && result.data && !result.errors?.length ? result : undefined;
  } catch (e) {
    logFailure(e, functionName, request.params);
  }
}
