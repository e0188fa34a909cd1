import { findChild } from '../../core/children';
import { activeChild } from '../../state/selectors';
import { useAppDispatch, useAppSelector } from '../../state/store';
import { useLoaded } from '../../state/useLoaded';
import {
  categoriesOwner,
  getParentInteractionCategoriesListByCentreId,
  pimCentreOf,
} from './actions/categories';
import { TOUCH_LEVEL, type PimCentreGetInTouchConfig } from './types';

/** The names of the categories that open a chat at this centre, in its order. */
export const highTouchNamesOf = ({ pimCentreCategory = [] }: PimCentreGetInTouchConfig = {}): string[] =>
  pimCentreCategory
    .filter(({ isShown, touchLevel }) => isShown && touchLevel === TOUCH_LEVEL.HIGH)
    .map(({ name }) => name);

/** What the active child's centre can be asked, as it is configured there; asked again at each visit. */
export function useCategories() {
  const dispatch = useAppDispatch();
  const child = useAppSelector(activeChild);
  const relation = useAppSelector(state => findChild(child, state.childList));
  const pimCentreID = pimCentreOf(relation);
  const { categoryList, categoryOwner } = useAppSelector(state => state.parentInteractionReducer);
  const categories = useLoaded({
    owner: child && pimCentreID ? categoriesOwner(child, pimCentreID) : undefined,
    held: {
      owner: categoryOwner,
      data: 'data' in categoryList ? categoryList.data?.getPimCentreGetInTouchConfig : undefined,
    },
    async load() {
      if (!pimCentreID) return undefined;
      const { data, errors } = await dispatch(getParentInteractionCategoriesListByCentreId(pimCentreID));
      return errors ? undefined : data;
    },
    isFresh: () => false,
  });
  // Without a centre there is nobody to ask, and nothing to wait for.
  return { ...categories, state: relation && !pimCentreID ? ('known' as const) : categories.state };
}
