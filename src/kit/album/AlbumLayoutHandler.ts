/*
 * Keeps the state that the tiles and the viewer of one album share. A tap on a tile calls
 * `imageViewer`, which sets the position and opens the viewer; `handleChangeIndex` and
 * `onImageSwipe` then move the position and the displayed number separately. Captions are edited
 * in a copy, which goes to the caller only through `submitCaptions`. `downloadImage` works on the
 * photo at `index`.
 */
import { useEffect, useState } from 'react';
import { KitConstants } from '../../core/constants/kit';
import { saveImageToDevice } from '../../core/media/download';
import { checkAppPermission } from '../../core/media/permission';
import { handleCheckIsPresignedUrlExpired, handleCheckIsUrlPresigned } from '../../core/media/presigned';
import { isAndroidBelow13 } from '../../platform/device';
import { host } from '../host';
import { useRetry } from '../pictures/retryPictures';
import { toCaptionItem } from './albumItems';
import type { AlbumLayoutProps } from './AlbumLayout';

const AUTH_TOKEN_KEY = 'authToken';

/** Where the viewer stands, the captions being edited, and what saves a photo to the phone. */
export function useAlbumLayout(props: AlbumLayoutProps) {
  const { imageArray = [] } = props;
  const [modalVissible, setModalVisible] = useState(false);
  const [index, setIndex] = useState<number>();
  // Counts from 1, unlike `index`: opening the tile at 2 sets this to 3.
  const [indicator, setIndicator] = useState(imageArray.length);
  const [isCaptionFocused, onCaptionFocusOrBlur] = useState(false);
  // Copied at the first render only; a later `imageArray` doesn't change it.
  const [imageList, setImageList] = useState(() => imageArray.map(toCaptionItem));
  // Undefined until the token has been read, null if reading it failed.
  const [userAuthorizationToken, setToken] = useState<string | null>();

  const readToken = () => void host.retrieveAsyncStorage(AUTH_TOKEN_KEY).then(setToken, () => setToken(null));
  useEffect(readToken, []);
  // The old one may be why a picture couldn't be had.
  useRetry(readToken);

  const imageViewer = (position: number) => {
    setModalVisible(true);
    setIndex(position);
    setIndicator(position + 1);
  };

  // Clears `index`, so no download can start from a closed viewer. A viewer opened by `isVisible`
  // closes only if the caller acts on `handleClose`.
  const modalClose = () => {
    setModalVisible(false);
    setIndex(undefined);
    props.handleClose?.();
  };

  // An album of one has nowhere to go, and a negative position is no photo; neither reaches the
  // caller.
  const handleChangeIndex = (position: number) => {
    if (imageArray.length < 2 || position < 0) return;
    setIndex(position);
    props.updateIndex?.(position);
  };

  const onImageSwipe = (position: number) => {
    if (imageArray.length > 1) setIndicator(position + 1);
  };

  // Without a `position` no item matches and the texts stay as they were.
  const handleUpdateIndividualImageCaption = (caption: string, position?: number) =>
    setImageList(list => list.map((item, at) => (at === position ? { ...item, caption } : item)));

  // Hands over the whole list, unchanged captions included, and closes without waiting for the
  // caller to store it.
  const submitCaptions = () => {
    props.createOrUpdateCaptionText?.(imageList);
    modalClose();
  };

  // Only an Android below 13 goes through the storage permission, with `save` handed to the check;
  // other phones save at once.
  const handleDownloadMedia = (url: string) => {
    const save = () => saveImageToDevice(url);
    return isAndroidBelow13() ? checkAppPermission(KitConstants.WRITE_EXTERNAL_STORAGE, save) : save();
  };

  const downloadImage = async () => {
    const { sourceURL, mediaKey } = imageArray[index ?? -1] ?? {};
    if (!sourceURL) return;
    const { refetchMediaDownloadUrl } = props;
    const isExpired = handleCheckIsUrlPresigned(sourceURL) && handleCheckIsPresignedUrlExpired(sourceURL);
    // An expired address is still tried when the caller offers no way to get a new one.
    if (!refetchMediaDownloadUrl || !isExpired) return handleDownloadMedia(sourceURL);
    // The caller tells of its own failures.
    const fresh = await Promise.resolve(refetchMediaDownloadUrl(mediaKey ?? '')).catch(() => undefined);
    // A refused or empty answer ends the download here without an error.
    if (fresh) await handleDownloadMedia(fresh);
  };

  return {
    modalVissible,
    index,
    indicator,
    isCaptionFocused,
    imageList,
    userAuthorizationToken,
    imageViewer,
    modalClose,
    handleChangeIndex,
    onImageSwipe,
    onCaptionFocusOrBlur,
    handleUpdateIndividualImageCaption,
    submitCaptions,
    downloadImage,
    handleDownloadMedia,
  };
}
