import { MODULE_NAME } from '../../../core/constants/app';
import { ShowErrorWithLog } from '../../../core/errors';
import { graphQLQueryOrMutation } from '../../../core/graphql';
import type { GraphQLResult, Thunk } from '../../../core/types';
import { ActionTypes } from '../../../state/actionTypes';
import { gqlFindAllConfigByCategory as query } from '../documents';

export interface ConfigCode {
  ID: number;
  description: string;
  label: string;
}

type Codes = GraphQLResult<{ findAllConfigByCategory: { data: ConfigCode[] } }>;

/** The school's own list of choices of one kind, such as the kinds of health checks. */
export const findAllConfigCategory =
  (searchCategory: string, filter: object = {}): Thunk<Promise<Codes | undefined>> =>
  async dispatch => {
    const variables = { searchCategory, filter };
    try {
      const value = await graphQLQueryOrMutation({ dispatch, params: { query, variables } });
      dispatch({ type: ActionTypes.FIND_ALL_CONFIG_BY_CATEGORY, value });
      return value || undefined;
    } catch (e) {
      ShowErrorWithLog({ e, extraData: { query, variables }, module: MODULE_NAME.EVENTS, dispatch });
    }
  };
