/*
 * Runs the picking for `MediaUploader`: whether the sheet is open, which picker is used and who is
 * told. An image reaches the caller through `take`, whether picked just now or recovered by
 * `useLostPicture`.
 */
import { useState } from 'react';
import { pickImages, takePhoto, type PickedImage } from '../../platform/imagePicker';
import { useOnce } from '../base/useOnce';
import { showAbove } from '../base/windowTurn';
import type { MediaUploaderProps } from './MediaUploader';
import { picked } from './picked';
import { useLostPicture } from './useLostPicture';

export function useMediaUploader(props: MediaUploaderProps) {
  const { mediaType = 'photo', isCropping = true, freeStyleCropEnabled = true } = props;
  const take = ([image]: PickedImage[]) => {
    // `picked` turns a failed or cancelled pick into an empty list, so then neither callback runs.
    if (!image) return;
    props.uploadCallback?.(image);
    props.showSubmitButton?.();
  };
  useLostPicture(props.title, take);
  const [isModalVisible, setIsModalVisible] = useState(false);

  const [pick, disableBtn] = useOnce(async (fromCamera: boolean) => {
    const options = {
      mediaType,
      cropping: isCropping,
      freeStyleCropEnabled,
      showCropFrame: false,
      showCropGuidelines: false,
      enableRotationGesture: true,
    };
    // Both pickers take the same options and place, so the source changes nothing else.
    const open = fromCamera ? takePhoto : pickImages;
    take(await picked(showAbove(async () => open(options, props.title))));
  });

  const close = () => setIsModalVisible(false);
  // The sheet is told to close before the picker starts, so it doesn't wait for the pick to end.
  const chooseSource = (fromCamera: boolean) => {
    close();
    void pick(fromCamera);
  };

  return {
    disableBtn,
    isModalVisible,
    openSourceChoice: () => (props.enableCamera ? setIsModalVisible(true) : void pick(false)),
    openGallery: () => chooseSource(false),
    openCamera: () => chooseSource(true),
    close,
  };
}
