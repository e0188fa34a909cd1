import { askGraphQL } from '../../../core/ask';
import { MODULE_NAME } from '../../../core/constants/app';
import type { ConfigCode, Listed, Thunk } from '../../../core/types';
import { gqlFindAllConfigByCategory as query } from '../documents';
import { configCategoryLoaded } from '../slices';

/** The school's own list of choices of one kind; nothing when it couldn't be had. */
export const askConfigCategory =
  (searchCategory: string, filter: object = {}): Thunk<Promise<ConfigCode[] | undefined>> =>
  dispatch =>
    askGraphQL<ConfigCode[] | undefined>(dispatch, {
      name: 'findAllConfigCategory',
      module: MODULE_NAME.EVENTS,
      query,
      variables: { searchCategory, filter },
      read: (data: { findAllConfigByCategory?: Listed<ConfigCode> }) => data.findAllConfigByCategory?.data,
    });

/** Keeps the choices in the store, such as the kinds of health checks. */
export const findAllConfigCategory =
  (searchCategory: string, filter?: object): Thunk<Promise<ConfigCode[] | undefined>> =>
  async dispatch => {
    const data = await dispatch(askConfigCategory(searchCategory, filter));
    if (data) dispatch(configCategoryLoaded({ value: { data: { findAllConfigByCategory: { data } } } }));
    return data;
  };
