import type { Dispatch, GraphQLResult, Thunk } from '../../../core/types';
import { startRequest, type RequestMark } from '../../../state/requests';
import { gqlClassActivityImages, gqlGetNewPresignedURLS } from '../documents';
import { activityImagesByIdLoaded, activityImagesLoaded, photoAlbumLoaded } from '../slices';
import type { ClassActivityImage, ClassActivityImagesRequest } from '../types';
import { msFetchClassActivityImages } from './classOps';
import { askEitherForm, askGraphQL, logFailure } from './common';

function monoFetchClassActivityImages(
  dispatch: Dispatch,
  { showLoader, ...request }: ClassActivityImagesRequest & { showLoader: boolean },
) {
  const { mediaTypes, From, To, classActivityId, pageParams, imageFilter, filterSort } = request;
  return askGraphQL(dispatch, 'monoFetchClassActivityImages', {
    shouldShowLoader: showLoader,
    params: {
      query: gqlClassActivityImages,
      variables: {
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
      },
    },
  });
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
    try {
      const value = await askEitherForm<any, GraphQLResult | undefined>(
        dispatch,
        { ...reqParam, showLoader },
        { monoHandler: monoFetchClassActivityImages, msHandler: msFetchClassActivityImages },
      );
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
    } catch (e) {
      logFailure(e, 'fetchClassActivityImages', reqParam);
    }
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
  async dispatch => {
    const result = await askGraphQL(dispatch, 'getNewMeidaPresignedURLS', {
      params: { query: gqlGetNewPresignedURLS, variables: { mediaFileKey: [mediaFileKey] } },
    });
    return result?.data.s3PathToPresignedURLS ?? [];
  };
