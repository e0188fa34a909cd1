import { askEitherForm, askGraphQL } from '../../../core/ask';
import type { GraphQLResult, Thunk } from '../../../core/types';
import { startRequest, type RequestMark } from '../../../state/requests';
import { gqlClassActivityImages, gqlGetNewPresignedURLS } from '../documents';
import { ofClassActivity } from '../endpoints';
import { activityImagesByIdLoaded, activityImagesLoaded, photoAlbumLoaded } from '../slices';
import type { ClassActivityImage, ClassActivityImagesRequest } from '../types';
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

/** Posts with their pictures, a page at a time. Resolves to nothing when they couldn't be had, and keeps those held. */
export const fetchClassActivityImages =
  (
    reqParam: ClassActivityImagesRequest,
    showLoader = true,
    byId = false,
  ): Thunk<Promise<GraphQLResult | undefined>> =>
  async dispatch => {
    const loaded = byId ? activityImagesByIdLoaded : activityImagesLoaded;
    const owner = { child: reqParam.idChildren?.[0], activity: reqParam.classActivityId };
    const request = startRequest(loaded.type, owner, reqParam.pageParams?.page ?? reqParam.imageFilter?.page);
    const value = await askEitherForm<GraphQLResult>(dispatch, {
      ...ofClassActivity,
      name: 'FetchClassActivityImages',
      mono: {
        query: gqlClassActivityImages,
        variables: imagesVariables(reqParam),
        shouldShowLoader: showLoader,
        read: data => ({ data }),
      },
      ms: () => msFetchClassActivityImages(reqParam),
    });
    if (!value) return;
    dispatch(loaded({ value, reqParam, request }));
    const albumPage = reqParam.imageFilter?.page;
    if (albumPage) {
      const images: ClassActivityImage[] =
        value.data.findClassActivities?.data?.[0]?.classActivityImages?.data ?? [];
      const album = images.map(image => ({ ...image, imagePath: image.uRL }));
      await dispatch(dispatchPhotoAlbum(album, albumPage, request));
    }
    return value;
  };

/** Sets the photos of the opened album, or adds a later page to them; without photos it empties the album. */
export const dispatchPhotoAlbum =
  (value: ClassActivityImage[] = [], page = 1, request?: RequestMark): Thunk<Promise<void>> =>
  async dispatch => {
    dispatch(photoAlbumLoaded({ value, page, request }));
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
