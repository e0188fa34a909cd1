import { askEitherForm, askGraphQL } from '../../../core/ask';
import { hasRunOut } from '../../../core/media/presigned';
import type { Listed, Thunk } from '../../../core/types';
import { startRequest } from '../../../state/requests';
import { gqlClassActivityImages, gqlGetNewPresignedURLS } from '../documents';
import { ofClassActivity } from '../endpoints';
import { activityImagesByIdLoaded, activityImagesLoaded, photoAlbumLoaded } from '../slices';
import type { AlbumPhoto, ClassActivity, ClassActivityImagesRequest, FoundActivities } from '../types';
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
  (
    reqParam: ClassActivityImagesRequest,
    showLoader = false,
    isQuiet = false,
  ): Thunk<Promise<Listed<ClassActivity> | undefined>> =>
  async dispatch => {
    const list = await askEitherForm<Listed<ClassActivity> | undefined>(dispatch, {
      ...ofClassActivity,
      name: 'FetchClassActivityImages',
      isQuiet,
      mono: {
        query: gqlClassActivityImages,
        variables: imagesVariables(reqParam),
        shouldShowLoader: showLoader,
        read: (data: FoundActivities) => data.findClassActivities,
      },
      ms: () => msFetchClassActivityImages(reqParam),
    });
    return list ?? undefined;
  };

/** Puts a page of an album's photos into the store. Without photos it empties the album. */
export const dispatchPhotoAlbum =
  (value: AlbumPhoto[] = [], page = 1): Thunk<Promise<void>> =>
  async dispatch =>
    void dispatch(photoAlbumLoaded({ value, page }));

/** A post's pictures as an album holds them. */
export const albumPhotosOf = (post?: ClassActivity) =>
  (post?.classActivityImages?.data ?? []).map((image): AlbumPhoto => ({ ...image, imagePath: image.uRL }));

/**
 * The same, into the store, which keeps what it holds when they couldn't be had; with `byId` into a list of its own,
 * beside that of all albums. A page of images asked for by `imageFilter` goes into the open album.
 */
export const fetchClassActivityImages =
  (
    reqParam: ClassActivityImagesRequest,
    showLoader = true,
    byId = false,
  ): Thunk<Promise<{ data: FoundActivities } | undefined>> =>
  async dispatch => {
    const { idChildren, classActivityId, pageParams, imageFilter } = reqParam;
    const [list, loaded] = byId
      ? (['activityImagesById', activityImagesByIdLoaded] as const)
      : (['activityImages', activityImagesLoaded] as const);
    const owner = { child: idChildren?.[0], ...(byId && { activity: classActivityId }) };
    const request = startRequest(list, owner, pageParams?.page);
    const found = await dispatch(askClassActivityImages(reqParam, showLoader));
    if (!found) return undefined;
    const value = { data: { findClassActivities: found } };
    dispatch(loaded({ value, reqParam, request }));
    if (imageFilter?.page)
      await dispatch(dispatchPhotoAlbum(albumPhotosOf(found.data?.[0]), imageFilter.page));
    return value;
  };

/** Fresh addresses of stored files whose addresses have run out; none when they can't be had. */
export const getNewMeidaPresignedURLS =
  (mediaFileKey: string | string[]): Thunk<Promise<string[]>> =>
  async dispatch =>
    (await askGraphQL<string[]>(dispatch, {
      name: 'getNewMeidaPresignedURLS',
      module: ofClassActivity.module,
      query: gqlGetNewPresignedURLS,
      variables: { mediaFileKey: [mediaFileKey].flat() },
      read: (data: { s3PathToPresignedURLS?: string[] }) => data.s3PathToPresignedURLS ?? [],
    })) ?? [];

export interface SignedFile {
  address: string;
  /** Gives a fresh address when that one has run out. */
  key?: string;
}

/** The addresses by which files can be had now; nothing when they can't, which has been told. */
export const servingAddresses =
  (files: SignedFile[]): Thunk<Promise<string[] | undefined>> =>
  async dispatch => {
    const old = files.filter(({ address, key }) => key && hasRunOut(address));
    const fresh = old.length ? await dispatch(getNewMeidaPresignedURLS(old.map(({ key }) => key!))) : [];
    if (fresh.length < old.length) return undefined;
    return files.map(file => fresh[old.indexOf(file)] ?? file.address);
  };
