import { useState } from 'react';
import { pickImages, takePhoto } from '../../platform/imagePicker';
import { useOnce } from '../base/useOnce';
import { showAbove } from '../base/windowTurn';
import type { MediaUploaderProps } from './MediaUploader';
import { picked } from './picked';

export function useMediaUploader(props: MediaUploaderProps) {
  const { mediaType = 'photo', isCropping = true, freeStyleCropEnabled = true } = props;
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
    const [image] = await picked(
      showAbove(async () => (fromCamera ? takePhoto(options) : pickImages(options))),
    );
    if (!image) return;
    props.uploadCallback?.(image);
    props.showSubmitButton?.();
  });

  const close = () => setIsModalVisible(false);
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

export { useMediaUploader as MediaUploaderHandler };
