import { askEitherForm, askGraphQL } from '../../../core/ask';
import type { Listed, Thunk } from '../../../core/types';
import { startRequest } from '../../../state/requests';
import { gqlClassActivityImages, gqlGetNewPresignedURLS } from '../documents';
import { ofClassActivity } from '../endpoints';
import { activityImagesLoaded } from '../slices';
import type { ClassActivity, ClassActivityImagesRequest } from '../types';
import { msFetchClassActivityImages } from './classOps';

function imagesVariables(request: ClassActivityImagesRequest) {
  const { mediaTypes, From, To, classActivityId, pageParams, imageFilter, filterSort } = request;
  return {
    types: request.types ?? [],
    idChildren: request.idChildren ?? [],
    idTags: request.idTags ?? [],
    idClasses: request.idClasses ?? [],
    idUsers: [],
    status: request.status ?? [],
    ...(mediaTypes && { mediaTypes }),
    ...(From && { from: From }),
    ...(To && { to: To }),
    ...(classActivityId && { classActivityId }),
    page: pageParams?.page ?? 1,
    perPage: pageParams?.perPage ?? 20,
    filterPage: imageFilter?.page ?? 1,
    ...(imageFilter?.perPage && { filterPerPage: imageFilter.perPage }),
    ...(filterSort && { filterSort }),
  };
}

/** One page of posts with their pictures. Resolves to nothing when they couldn't be had. */
export const askClassActivityImages =
  (reqParam: ClassActivityImagesRequest): Thunk<Promise<Listed<ClassActivity> | undefined>> =>
  async dispatch => {
    const list = await askEitherForm<Listed<ClassActivity>>(dispatch, {
      ...ofClassActivity,
      name: 'FetchClassActivityImages',
      mono: {
        query: gqlClassActivityImages,
        variables: imagesVariables(reqParam),
        read: data => data.findClassActivities,
      },
      ms: () => msFetchClassActivityImages(reqParam),
    });
    return list ?? undefined;
  };

/** The same, into the store, which keeps what it holds when they couldn't be had. */
export const fetchClassActivityImages =
  (reqParam: ClassActivityImagesRequest): Thunk<Promise<Listed<ClassActivity> | undefined>> =>
  async dispatch => {
    const child = reqParam.idChildren?.[0];
    const request = startRequest('activityImages', { child }, reqParam.pageParams?.page);
    const list = await dispatch(askClassActivityImages(reqParam));
    if (list)
      dispatch(activityImagesLoaded({ value: { data: { findClassActivities: list } }, reqParam, request }));
    return list;
  };

/** Fresh addresses of a stored file whose address has run out; none when they can't be had. */
export const getNewMeidaPresignedURLS =
  (mediaFileKey: string): Thunk<Promise<string[]>> =>
  async dispatch =>
    (await askGraphQL<string[]>(dispatch, {
      name: 'getNewMeidaPresignedURLS',
      module: ofClassActivity.module,
      query: gqlGetNewPresignedURLS,
      variables: { mediaFileKey: [mediaFileKey] },
      read: data => data.s3PathToPresignedURLS,
    })) ?? [];
