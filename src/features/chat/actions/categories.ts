import { askEitherForm } from '../../../core/ask';
import type { ChildRelation, Thunk } from '../../../core/types';
import { startRequest } from '../../../state/requests';
import { activeChild } from '../../../state/selectors';
import { gqlParentInteractionCategoriesList } from '../documents';
import { ofParentInteraction, PIM_SERVICE_ENDPOINTS, pimService } from '../endpoints';
import { modifyConfigResponse } from '../serviceReplies';
import { enquiryCategoriesLoaded, type Categories } from '../slices';
import type { PimCentreGetInTouchConfig } from '../types';

/** The id under which a child's centre hears from parents: its own there if it has one. */
export const pimCentreOf = (relation: ChildRelation | undefined): number | undefined => {
  const centre = relation?.child.currentLevel?.centre;
  return centre?.pimCentre?.ID ?? centre?.ID;
};

export const categoriesOwner = (child: unknown, pimCentreID: number) => ({
  child: Number(child),
  pimCentreID,
});

/**
 * Fetches into the store what the active child's centre may be asked. A reply that couldn't be had has `errors`; the
 * store then holds those of this centre that it held before, if any.
 */
export const getParentInteractionCategoriesListByCentreId =
  (pimCentreID: number): Thunk<Promise<Categories>> =>
  async (dispatch, getState) => {
    const child = activeChild(getState());
    const request = startRequest('enquiryCategories', categoriesOwner(child, pimCentreID));
    const config = await askEitherForm<PimCentreGetInTouchConfig>(dispatch, {
      ...ofParentInteraction,
      name: 'GetParentInteractionCategoriesListByCentreId',
      isServiceQuiet: true,
      mono: {
        query: gqlParentInteractionCategoriesList,
        variables: { pimCentreID },
        read: (data: { getPimCentreGetInTouchConfig?: PimCentreGetInTouchConfig }) =>
          data.getPimCentreGetInTouchConfig ?? {},
      },
      ms: async () =>
        modifyConfigResponse(
          (await pimService().get(PIM_SERVICE_ENDPOINTS.GET_PIM_CENTRE_GET_IN_TOUCH_CONFIG, { pimCentreID }))
            .data,
        ),
    });
    const value: Categories = {
      data: { getPimCentreGetInTouchConfig: config ?? {} },
      ...(!config && { errors: [{ message: 'No categories' }] }),
    };
    dispatch(enquiryCategoriesLoaded({ value, request }));
    return value;
  };
