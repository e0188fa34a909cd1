/*
 * Shows one picture under its title, or a placeholder to tap while there is none. The parent owns
 * the picture: a tap goes through `useMediaUploader` to the picker, the result leaves by
 * `uploadCallback`, and the box changes only once the parent passes it back as `uploaded`. The
 * source sheet is always mounted, and the hook's `isModalVisible` decides whether it shows.
 */
import { StyleSheet, View } from 'react-native';
import { Config } from '../../core/config';
import { DEFAULT_IMAGES } from '../../core/constants/kit';
import type { PickedImage } from '../../platform/imagePicker';
import { Touch } from '../base/Touch';
import { Icon } from '../Icon';
import { CachedImage } from '../pictures/CachedImage';
import { StyledText } from '../StyledText';
import { baseStyles, baseStylesV2 } from '../theme';
import { useMediaUploader } from './useMediaUploader';
import { SourceSheet } from './SourceSheet';

export type { PickedImage } from '../../platform/imagePicker';

/** A picture of any origin. */
export interface CardImage {
  path?: string | null;
  uri?: string | null;
}

/**
 * Uses `||`, so an empty `path` gives way to `uri`: { path: '', uri: 'a.jpg' } gives 'a.jpg'. With
 * neither, the result is '', which the box takes for no picture.
 */
export const addressOfCard = (card?: CardImage | null): string => card?.path || card?.uri || '';

export type Translate = (key: string, options?: { defaultValue?: string }) => string;

export interface MediaUploaderProps {
  /**
   * Also the name of the place under which the hook opens the picker and asks for a lost picture,
   * so two uploaders with one title share a place.
   */
  title: string;
  uploaded?: CardImage | null;
  placeholderImage?: string;
  translate?: Translate;
  uploadCallback?: (image: PickedImage) => void;
  /**
   * Called right after `uploadCallback`, and like it only when there is an image.
   */
  showSubmitButton?: () => void;
  /**
   * Takes away the button over a shown picture; an empty box can still be tapped.
   */
  hideButton?: boolean;
  /**
   * Without it a tap opens the gallery at once, and the sheet with its two sources is never shown.
   */
  enableCamera?: boolean;
  mediaType?: 'photo' | 'any';
  /**
   * This and `freeStyleCropEnabled` count as true when left out; the defaults are set in
   * `useMediaUploader`.
   */
  isCropping?: boolean;
  freeStyleCropEnabled?: boolean;
}

/**
 * Built once while the module loads; used when no `placeholderImage` is given.
 */
const frontCard = `${Config.CLOUD_FRONT_URL}/${DEFAULT_IMAGES.NRIC_FRONT_CARD_IMAGE}`;

/** A box for one picture, taken or chosen here. It uploads nothing. */
export function MediaUploader(props: MediaUploaderProps) {
  const { title, translate, placeholderImage = frontCard } = props;
  const handler = useMediaUploader(props);
  const image = addressOfCard(props.uploaded);
  // The fallback stands in when there is no `translate`, or it returns null or undefined. An empty
  // translation is shown as it is.
  const text = (key: string, defaultValue: string) => translate?.(key, { defaultValue }) ?? defaultValue;

  return (
    <View style={styles.block}>
      <View style={styles.head}>
        <StyledText style={styles.title}>{title}</StyledText>
        {!!image && !props.hideButton && (
          <Touch
            label={`${translate?.('common.reupload') ?? 'Re-Upload'} ${title}`}
            disabled={handler.disableBtn}
            onPress={handler.openSourceChoice}
            style={styles.upload}
          >
            <UploadLabel text={translate?.('common.reupload') ?? 'Re-Upload'} />
          </Touch>
        )}
      </View>
      {image ? (
        <View style={styles.area}>
          <CachedImage source={image} alt={title} resizeMode="contain" style={styles.fill} />
        </View>
      ) : (
        <Touch
          label={`${translate?.('common.uploadImage') ?? 'Upload Image'} ${title}`}
          onPress={handler.openSourceChoice}
          style={[styles.area, styles.empty]}
        >
          <CachedImage source={placeholderImage} resizeMode="contain" style={styles.placeholder} />
          <View style={styles.upload}>
            <UploadLabel text={translate?.('common.uploadImage') ?? 'Upload Image'} />
          </View>
        </Touch>
      )}
      <SourceSheet
        visible={handler.isModalVisible}
        onClose={handler.close}
        label="Choose a picture"
        sources={[
          { text: text('common.photoGallery', 'Photo Gallery'), onPress: handler.openGallery },
          { text: text('common.camera', 'Camera'), onPress: handler.openCamera },
        ]}
        cancelText={text('common.cancel', 'Cancel')}
      />
    </View>
  );
}

/**
 * Shared by the button over a picture and the empty box, so it brings no touch area of its own: a
 * `Touch` around it takes the tap.
 */
const UploadLabel = ({ text }: { text: string }) => (
  <>
    <Icon set="community" name="upload" size={20} color={baseStyles.darkBlue} />
    <StyledText style={styles.label}>{text}</StyledText>
  </>
);

const styles = StyleSheet.create({
  block: { height: baseStyles.uploadAreaHeight, marginTop: 15, gap: 10 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 24 },
  title: { fontFamily: baseStyles.latoBold, fontSize: 18, color: baseStylesV2.baseColor.neutral.darkestGrey },
  upload: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  label: { fontFamily: baseStyles.latoRegular, fontSize: 14, color: baseStyles.darkBlue },
  area: { flex: 1, width: '100%', backgroundColor: baseStyles.lightGreyColor },
  empty: { alignItems: 'center', justifyContent: 'center', gap: 16 },
  fill: { width: '100%', height: '100%' },
  placeholder: { width: '100%', height: 80 },
});
