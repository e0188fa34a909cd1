/*
 * Serves the album's layout, viewer and caption editor from one hook. Opening sets the position,
 * swiping moves it, and closing clears it; captions are edited in a copy that reaches the caller
 * only through submitCaptions.
 */
import { useState } from 'react';
import { saveImageToDevice } from '../../core/media/download';
import { maySaveFiles } from '../../core/media/permission';
import { hasRunOut } from '../../core/media/presigned';
import { useAuthToken } from '../pictures/useAuthToken';
import { toCaptionItem } from './albumItems';
import type { AlbumLayoutProps } from './AlbumLayout';

/** Where the viewer stands, the captions being edited, and what saves a photo to the phone. */
export function useAlbumLayout(props: AlbumLayoutProps) {
  const imageArray = props.imageArray ?? [];
  const [modalVissible, setModalVisible] = useState(false);
  // Counts from 0 and is undefined while no photo is open; indicator is the same position counted
  // from 1, for display.
  const [index, setIndex] = useState<number>();
  const [indicator, setIndicator] = useState(imageArray.length);
  const [isCaptionFocused, onCaptionFocusOrBlur] = useState(false);
  // Filled on the first render only, so a later imageArray does not overwrite captions being
  // typed.
  const [imageList, setImageList] = useState(() => imageArray.map(toCaptionItem));
  const userAuthorizationToken = useAuthToken();

  const imageViewer = (position: number) => {
    setModalVisible(true);
    setIndex(position);
    setIndicator(position + 1);
  };

  const modalClose = () => {
    setModalVisible(false);
    setIndex(undefined);
    props.handleClose?.();
  };

  const handleChangeIndex = (position: number) => {
    if (imageArray.length < 2 || position < 0) return;
    setIndex(position);
    props.updateIndex?.(position);
  };

  const onImageSwipe = (position: number) => {
    if (imageArray.length > 1) setIndicator(position + 1);
  };

  // Makes a new list and a new item, so React sees the change; without a position nothing matches
  // and the captions stay as they are.
  const handleUpdateIndividualImageCaption = (caption: string, position?: number) =>
    setImageList(list => list.map((item, at) => (at === position ? { ...item, caption } : item)));

  // Hands over the whole list, unchanged captions included, before modalClose calls handleClose.
  const submitCaptions = () => {
    props.createOrUpdateCaptionText?.(imageList);
    modalClose();
  };

  const handleDownloadMedia = async (url: string) => (await maySaveFiles()) && saveImageToDevice(url);

  const downloadImage = async () => {
    const { sourceURL, mediaKey } = imageArray[index ?? -1] ?? {};
    if (!sourceURL) return;
    const { refetchMediaDownloadUrl } = props;
    // A link that still works is saved directly, and so is any link when the caller cannot fetch a
    // new one. Otherwise the mediaKey buys a fresh link, and if that fails nothing is saved.
    if (!refetchMediaDownloadUrl || !hasRunOut(sourceURL)) return handleDownloadMedia(sourceURL);
    // The caller tells of its own failures.
    const fresh = await Promise.resolve(refetchMediaDownloadUrl(mediaKey ?? '')).catch(() => undefined);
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
