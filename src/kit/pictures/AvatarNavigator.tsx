/*
 * Draws a picture of someone through CachedImage, or a coloured letter from initialOf. The photo's
 * address is the given one or the default avatar, and a load error that CachedImage reports is
 * stored by address, which turns the next render to the letter. The same content is then put in a
 * plain view, or in a link when there is a route to go to.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Config } from '../../core/config';
import { DEFAULT_IMAGES } from '../../core/constants/kit';
import { Touch } from '../base/Touch';
import { Icon } from '../Icon';
import { avatarStyles } from '../styleSets';
import { StyledTextV2 } from '../StyledText';
import { baseStyles } from '../theme';
import { CachedImage } from './CachedImage';
import { initialOf } from './initialOf';

const defaultAvatar = `${Config.CLOUD_FRONT_URL}/${DEFAULT_IMAGES.DEFAULT_AVATAR_URL}`;

export interface AvatarNavigatorProps {
  image_url?: string | null;
  avathar_text?: string | null;
  useFirstLetter?: boolean;
  customHeight?: number;
  customWidth?: number;
  customFontSize?: number;
  navigation?: { navigate: (route: string, params?: object) => void };
  navigateTo?: string;
  navigateParams?: object;
}

/** A photo, or the coloured first letter of the name; with `navigateTo` it leads to that screen. */
export function AvatarNavigator({
  image_url,
  avathar_text,
  customHeight = 0,
  customWidth = 0,
  ...props
}: AvatarNavigatorProps) {
  const [failedPhoto, setFailedPhoto] = useState<string>();
  const { useFirstLetter, navigateTo, navigation } = props;

  const address = image_url || defaultAvatar;
  // The error counts only for the address it happened to, so a new image_url is tried without any
  // reset. Without useFirstLetter a failure never leads to the letter.
  const failed = !!useFirstLetter && failedPhoto === address;
  // With neither address nor name there is no letter to draw, so the default avatar is asked for;
  // a name alone goes straight to its letter.
  const hasPhoto = !failed && (!!image_url || !avathar_text);
  const initial = initialOf(avathar_text);
  // A custom side of 0 spreads nothing and leaves what the shared style sets. The radius is half
  // the longer side: 80 by 60 gives 40, and no custom size gives 0, so 30.
  const size = {
    ...avatarStyles.attendanceAvathar,
    ...(customHeight && { height: customHeight }),
    ...(customWidth && { width: customWidth }),
    borderRadius: Math.max(customHeight, customWidth) / 2 || 30,
  };

  const content = (
    <>
      {hasPhoto ? (
        <CachedImage
          source={address}
          alt={navigateTo ? undefined : (avathar_text ?? undefined)}
          style={[styles.fill, { borderRadius: size.borderRadius }]}
          shouldHandleError={useFirstLetter}
          onErrorProp={() => setFailedPhoto(address)}
        />
      ) : (
        <View style={[styles.fill, styles.letter, { ...initial.style, borderRadius: size.borderRadius }]}>
          <StyledTextV2 style={{ color: baseStyles.white, fontSize: props.customFontSize || 26 }}>
            {initial.letter}
          </StyledTextV2>
        </View>
      )}
      {navigateTo && (
        <View style={styles.badge}>
          <Icon set="awesome" name="male" size={20} color={baseStyles.white} />
        </View>
      )}
    </>
  );

  if (!navigateTo) return <View style={size}>{content}</View>;
  return (
    <Touch
      style={size}
      role="link"
      label={avathar_text || 'Profile'}
      onPress={() => navigation?.navigate(navigateTo, props.navigateParams ?? {})}
    >
      {content}
    </Touch>
  );
}

const styles = StyleSheet.create({
  fill: { width: '100%', height: '100%' },
  letter: { alignItems: 'center', justifyContent: 'center' },
  badge: {
    position: 'absolute',
    top: 30,
    right: 0,
    width: 25,
    height: 25,
    borderRadius: 12.5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: baseStyles.textLightGreen,
  },
});
