/*
 * Shows the signed-in parent's details as plain values and lets her replace the photo. A picked
 * image goes straight into the upload action, without a separate save. What is displayed is read
 * from the store and not from the pick, so the screen follows the user record there. Both ways of
 * getting an image, the picker and useLostPicture, end in the same send function.
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { DEFAULT_IMAGES } from '../../../core/constants/kit';
import { getFileUrl } from '../../../core/files';
import { getFullName } from '../../../core/text';
import { useBackKey } from '../../../frame/useBackKey';
import { t } from '../../../i18n/t';
import { useOnce } from '../../../kit/base/useOnce';
import { goBack } from '../../../kit/NavigationUtils';
import { CachedImage } from '../../../kit/pictures/CachedImage';
import { baseStyles, baseStylesV2, SharedConfig } from '../../../kit/theme';
import { picked } from '../../../kit/upload/picked';
import { useLostPicture } from '../../../kit/upload/useLostPicture';
import { pickImages, type PickedImage } from '../../../platform/imagePicker';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { getChildGuardianPhotoUploadURL } from '../actions/pictures';
import { ChangePhoto } from './GuardianPhoto';
import { ProfileSections } from './ProfileSections';
import { Value } from './ReviewSections';
import { TitleBar } from '../../../frame/TitleBar';
import { useProfileLoads } from './useProfileLoads';

/**
 * The circle is only an overlay for framing: the crop itself is 300 by 400, well within the 1024
 * limits, and the round shape on screen comes from the avatar style.
 */
const portrait = {
  mediaType: 'photo',
  cropping: true,
  width: 300,
  height: 400,
  cropperCircleOverlay: true,
  avoidEmptySpaceAroundImage: true,
  compressImageMaxWidth: 1024,
  compressImageMaxHeight: 1024,
} as const;

/** The signed-in parent's own profile. Only the photo can be changed. */
export default function EditProfile() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  // May be undefined while there is no user data, hence the optional chaining and the fallbacks
  // below.
  const me = useAppSelector(state => state.userDetails.data?.me);
  useProfileLoads(me?.parent?.identificationNo);
  useBackKey();

  // Takes the first image only. An empty list leaves image undefined, and nothing is dispatched.
  const send = async ([image]: PickedImage[]) => {
    if (image) await dispatch(getChildGuardianPhotoUploadURL(image, true));
  };
  // Picking and sending are awaited within one useOnce callback, so they count as a single action,
  // and its busy flag disables the button for changing the photo.
  const [handleImagePicker, isBusy] = useOnce(async () => {
    await send(await picked(pickImages(portrait, 'own portrait')));
  });
  // Uses the same label as pickImages above, so the two have to be changed together.
  useLostPicture('own portrait', send);

  return (
    <View style={styles.page}>
      <View style={[styles.strip, { backgroundColor: SharedConfig.Colors.primaryColor }]} />
      <TitleBar title={t('common.editProfile')} onBack={() => goBack(navigation)} />
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.photo}>
          <CachedImage
            source={getFileUrl(me?.imageKey || DEFAULT_IMAGES.DEFAULT_AVATAR_URL, me?.imageKeyPresignedURL)}
            alt={getFullName(me?.firstname, me?.lastname)}
            style={styles.avatar}
          />
          <ChangePhoto onPress={handleImagePicker} disabled={isBusy} />
        </View>
        <Value label={t('common.fullName')} text={getFullName(me?.firstname, me?.lastname)} />
        <Value
          label={t('common.contactNumber')}
          text={`${me?.mobilePhoneCountryCode ?? ''} ${me?.mobilePhone ?? ''}`}
        />
        <Value label={t('common.emailAddressGuardian')} text={me?.email ?? ''} />
        <ProfileSections nricNumber={me?.parent?.identificationNo} isNRICEdit />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: baseStyles.white },
  content: { padding: 20, gap: 15 },
  strip: { height: baseStyles.btnHeight },
  photo: { alignItems: 'center', gap: 12 },
  avatar: {
    width: 80,
    height: 80,
    borderRadius: 40,
    backgroundColor: baseStylesV2.baseColor.neutral.lighterGrey,
  },
});
