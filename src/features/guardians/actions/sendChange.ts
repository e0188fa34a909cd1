import { MODULE_NAME } from '../../../core/constants/app';
import { extraWithEnv, ShowErrorWithLog } from '../../../core/errors';
import { orFindOut } from '../../../core/findOut';
import { graphQLQueryOrMutation } from '../../../core/graphql';
import type { Dispatch } from '../../../core/types';

/** Identity numbers and the guardian's PIN; `masked` knows the PIN by its usual names. */
export const secrets = ['identificationNo', 'nric', 'password', 'newPassword'];

interface Change<Result> {
  /** The field of the mutation, which brings the result. */
  field: string;
  mutation: string;
  variables: object;
  shouldShowLoader?: boolean;
  /** What the lost reply would have brought (see `orFindOut`). */
  findOut?: () => Promise<Result | null | undefined>;
}

export interface Outcome<Result> {
  /** Nothing when the change was not made; that has then been shown. */
  result?: Result;
  /** Nobody said what became of it. */
  isUnanswered?: boolean;
}

/** Sends a change once. */
export async function sendChange<Result>(
  dispatch: Dispatch,
  { field, mutation, variables, shouldShowLoader, findOut }: Change<Result>,
): Promise<Outcome<Result>> {
  const params = { mutation, variables: { ...variables } };
  const module = MODULE_NAME.ACCOUNTS_AND_SETTINGS;
  const sent = graphQLQueryOrMutation({
    ...{ dispatch, params, query: false, moduleName: module, secrets, shouldShowLoader },
    // It may still turn out that all went well; and a late reply is asked after like a lost one.
    ...{ showGenericError: false, timeout: findOut && 15_000 },
  });
  try {
    const result = await orFindOut<Result | null | false | undefined>(
      sent.then(reply => reply && ((reply.data?.[field] as Result | undefined) ?? null)),
      findOut ?? (async () => null),
    );
    return { result: result || undefined, isUnanswered: result === false || result === undefined };
  } catch (e: any) {
    ShowErrorWithLog({ e, dispatch, extraData: extraWithEnv(params), module }, { functionName: field });
    return { isUnanswered: Boolean(e?.isUnclear) };
  }
}
