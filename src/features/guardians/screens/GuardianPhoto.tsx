/*
 * Shows a guardian's photo or, without one, a large area for uploading; both lead to the same
 * chooser. On Android below 13 the storage permission is asked about first, with picking as the
 * next step, and elsewhere picking starts at once. The image goes to the caller through onPicked
 * and is not kept here, so it appears only when the caller passes it back as photo.
 */
import { StyleSheet, View } from 'react-native';
import { AppConstants } from '../../../core/constants/app';
import { KitConstants } from '../../../core/constants/kit';
import { getFileUrl } from '../../../core/files';
import { checkAppPermission } from '../../../core/media/permission';
import { t } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { useOnce } from '../../../kit/base/useOnce';
import { Icon } from '../../../kit/Icon';
import { CachedImage } from '../../../kit/pictures/CachedImage';
import { StyledTextV2 } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { isAndroidBelow13 } from '../../../platform/device';
import { picked } from '../../../kit/upload/picked';
import { useLostPicture } from '../../../kit/upload/useLostPicture';
import { pickImages, type PickedImage } from '../../../platform/imagePicker';

/**
 * The crop is 300 by 400, while the photo is drawn at 100 by 100 with a radius of 50, so only a
 * round part of it is seen here.
 */
const portrait = {
  width: 300,
  height: 400,
  cropping: true,
  cropperCircleOverlay: true,
  avoidEmptySpaceAroundImage: true,
  mediaType: 'photo',
  compressImageMaxWidth: AppConstants.DEFAULT_COMPRESS_IMAGE_WIDTH,
  compressImageMaxHeight: AppConstants.DEFAULT_COMPRESS_IMAGE_HEIGHT,
  compressImageQuality: AppConstants.DEFAULT_COMPRESS_IMAGE_QUALITY,
} as const;

interface GuardianPhotoProps {
  /** A stored photo's address or key, or one that was just picked. */
  photo?: string | PickedImage;
  /** Unless it may be replaced, only a missing photo can be picked. */
  canChange: boolean;
  /**
   * Called with one image at a time, and not at all when nothing was picked.
   */
  onPicked: (image: PickedImage) => void;
}

/** The guardian's face, by which the staff know her. */
export function GuardianPhoto({ photo, canChange, onPicked }: GuardianPhotoProps) {
  // An empty list gives undefined, and the photo stays as it was.
  const take = ([image]: PickedImage[]) => image && onPicked(image);
  // The label equals the one given to pickImages below and differs from the profile screen's "own
  // portrait"; keep it that way when changing either.
  useLostPicture('portrait', take);
  const [pick] = useOnce(async () => take(await picked(pickImages(portrait, 'portrait'))));
  // The void drops whatever the two branches return, so the handler fits an onPress that gives
  // nothing back.
  const chooseImage = () =>
    void (isAndroidBelow13() ? checkAppPermission(KitConstants.READ_EXTERNAL_STORAGE, pick, false) : pick());

  // An empty string counts as no photo, just like undefined. canChange is not asked here, since
  // nothing would be replaced.
  if (!photo) {
    return (
      <Touch label={t('common.uploadImage')} style={styles.empty} onPress={chooseImage}>
        <Icon set="material" name="insert-drive-file" size={40} color={baseStylesV2.baseColor.neutral.grey} />
        <StyledTextV2 h10>{t('common.maxUplaodSize2MB')}</StyledTextV2>
        <View style={styles.line}>
          <Icon set="community" name="upload" size={20} color={baseStyles.darkBlue} />
          <StyledTextV2 h8 style={styles.link}>
            {t('common.uploadImage')}
          </StyledTextV2>
        </View>
      </Touch>
    );
  }
  // A string is stored and has to go through getFileUrl, whereas a picked image brings a path that
  // can be shown directly.
  return (
    <View style={styles.chosen}>
      <CachedImage
        source={typeof photo === 'string' ? getFileUrl(photo) : photo.path}
        alt={t('common.guardianPhoto')}
        style={styles.photo}
      />
      {canChange && <ChangePhoto onPress={chooseImage} />}
    </View>
  );
}

/**
 * Used by the profile screen as well, which disables it while a photo is being picked and sent;
 * GuardianPhoto leaves disabled out.
 */
export const ChangePhoto = ({ onPress, disabled }: { onPress: () => void; disabled?: boolean }) => (
  <Touch style={styles.line} onPress={onPress} disabled={disabled}>
    <Icon set="material" name="add-circle-outline" size={20} color={baseStyles.darkBlue} />
    <StyledTextV2 h8 style={styles.link}>
      {t('common.changePhoto')}
    </StyledTextV2>
  </Touch>
);

const styles = StyleSheet.create({
  empty: {
    alignItems: 'center',
    gap: 12,
    padding: 30,
    borderRadius: 8,
    backgroundColor: baseStyles.lightGreyColor,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  link: { color: baseStyles.darkBlue },
  chosen: { alignItems: 'center', gap: 15 },
  photo: { width: 100, height: 100, borderRadius: 50 },
});
