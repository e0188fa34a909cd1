import { MODULE_NAME } from '../../../core/constants/app';
import { ShowErrorWithLog } from '../../../core/errors';
import { graphQLQueryOrMutation } from '../../../core/graphql';
import type { ConfigCode, GraphQLResult, Thunk } from '../../../core/types';
import { gqlFindAllConfigByCategory as query } from '../documents';
import { configCategoryLoaded } from '../slices';

type Codes = GraphQLResult<{ findAllConfigByCategory: { data: ConfigCode[] } }>;

/** The school's own list of choices of one kind, such as the kinds of health checks. */
export const findAllConfigCategory =
  (searchCategory: string, filter: object = {}): Thunk<Promise<Codes | undefined>> =>
  async dispatch => {
    const variables = { searchCategory, filter };
    try {
      const value = await graphQLQueryOrMutation({ dispatch, params: { query, variables } });
      dispatch(configCategoryLoaded({ value }));
      return value || undefined;
    } catch (e) {
      ShowErrorWithLog({ e, extraData: { query, variables }, module: MODULE_NAME.EVENTS, dispatch });
    }
  };
