import { extraWithEnv, ShowErrorWithLog } from '../../../core/errors';
import { graphQLQueryOrMutation } from '../../../core/graphql';
import type { Dispatch } from '../../../core/types';

interface Request<Result> {
  name: string;
  module: string;
  mutation: string;
  variables: Record<string, unknown>;
  isRepeatable?: boolean;
  read: (data: any) => Result | undefined;
}

export interface Answer<Result> {
  answer?: Result;
  /** Why there is none, in the backend's own words; it doesn't always say. */
  reason?: string;
}

/** Asks the backend for a change, and for its words when it refuses, which the screen shows itself. */
export async function askForReason<Result>(
  dispatch: Dispatch,
  { name, module, mutation, variables, isRepeatable, read }: Request<Result>,
): Promise<Answer<Result>> {
  const params = { mutation, variables };
  try {
    const result = await graphQLQueryOrMutation({
      dispatch,
      params,
      query: false,
      moduleName: module,
      isRepeatable,
    });
    return { answer: (result && result.data && read(result.data)) || undefined };
  } catch (e: any) {
    ShowErrorWithLog({ e, extraData: extraWithEnv(params), module }, { functionName: name });
    return { reason: e.graphQLErrors?.[0]?.message };
  }
}
