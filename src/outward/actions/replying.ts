import type { Outcome } from '../../core/ask';
import { within } from '../../core/async';
import { showLoader } from '../../core/errors';
import { runEitherForm } from '../../core/flags';
import type { Thunk } from '../../core/types';

// Other apps call our actions by name, arguments and answer as these were once agreed. Where a screen of ours needs
// something else, the feature's file beside this one keeps to that.

export interface Reply<Name extends string, Value> {
  data: Record<Name, Value>;
}

/** A value as the GraphQL backend answers it: under the operation's name. */
export const reply = <Name extends string, Value>(name: Name, value: Value) =>
  ({ data: { [name]: value } }) as Reply<Name, Value>;

/** Wraps what an action answers, or what `read` takes out of that. After a failure there is no answer. */
export const replying =
  <Name extends string, Answer, Value = NonNullable<Answer>>(
    name: Name,
    action: Thunk<Promise<Answer>>,
    read = (answer: Answer) => answer as unknown as Value | undefined,
  ): Thunk<Promise<Reply<Name, Value> | undefined>> =>
  async dispatch => {
    const value = read(await dispatch(action));
    return value === undefined ? undefined : reply(name, value);
  };

export const doneOf = <Result>({ done }: Outcome<Result>) => done;

/** For changes that answer false when they weren't made. */
export const isDone = (done?: boolean) => done || undefined;

const PATIENCE = 5000;

/**
 * Makes a change of which a lost reply is found out about by what there was before. Whoever can't be told that in time
 * makes it all the same.
 */
export const knowing =
  <Known, Answer>(
    ask: Thunk<Promise<Known | undefined>>,
    change: (known?: Known) => Thunk<Promise<Answer>>,
  ): Thunk<Promise<Answer>> =>
  async dispatch =>
    dispatch(change(await within(PATIENCE, dispatch(ask))));

/** For a change that doesn't say whose it is: a lost reply is looked for among all of the parent's children. */
export const ofAnyChild =
  <Answer>(change: (children: number[]) => Thunk<Promise<Answer>>): Thunk<Promise<Answer>> =>
  (dispatch, getState) =>
    dispatch(change(getState().childList.map(({ child }) => child.ID)));

export const isGraphQL = (flag: string) => runEitherForm(flag, { mono: () => true, ms: () => false });

export const underLoader =
  <Answer>(action: Thunk<Promise<Answer>>, isShown = true): Thunk<Promise<Answer>> =>
  async dispatch => {
    if (isShown) dispatch(showLoader(true));
    try {
      return await dispatch(action);
    } finally {
      if (isShown) dispatch(showLoader(false));
    }
  };
