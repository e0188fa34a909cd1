import { useState } from 'react';
import { showAlert } from '../../platform/alert';
import { isPhotoLibraryBlocked, pickImages, takePhoto } from '../../platform/imagePicker';
import { useOnce } from '../base/useOnce';
import { untilWindowsGone } from '../base/windowTurn';
import type { MediaUploaderProps } from './MediaUploader';

export function useMediaUploader(props: MediaUploaderProps) {
  const { mediaType = 'photo', isCropping = true, freeStyleCropEnabled = true, translate } = props;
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
    try {
      const image = fromCamera ? await takePhoto(options) : (await pickImages(options))[0];
      props.uploadCallback?.(image);
      props.showSubmitButton?.();
    } catch {
      const isBlocked = await isPhotoLibraryBlocked().catch(() => false);
      if (isBlocked) {
        showAlert(translate?.('common.storagePermissionDenied') ?? 'Storage Permission was denied');
      }
    }
  });

  const close = () => setIsModalVisible(false);
  const chooseSource = (fromCamera: boolean) => {
    close();
    void untilWindowsGone().then(() => pick(fromCamera));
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
