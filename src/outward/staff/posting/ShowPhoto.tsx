/*
 * Shows an event's picture with its title and, if given, its kind in capitals, centred on a
 * half-transparent veil. It draws from its props alone and holds no state.
 */
import { StyleSheet, View } from 'react-native';
import { pictureOf } from '../photoOf';
import { CachedImage } from '../../../kit/pictures/CachedImage';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2, scaledWidth, SharedConfig } from '../../../kit/theme';

export interface ShowPhotoProps {
  imageUri: string;
  eventTitle?: string;
  /** What kind of event it is. */
  event?: string;
}

/** An event's cover. */
export function ShowPhoto({ imageUri, eventTitle, event }: ShowPhotoProps) {
  const color = SharedConfig.Colors.secondaryTextColor;
  // `pictureOf` may find nothing, and the fallback keeps the source a string even then.
  return (
    <CachedImage source={pictureOf(imageUri) ?? ''} style={styles.picture}>
      <View style={styles.veil}>
        <StyledText style={[styles.title, { color }]}>{eventTitle}</StyledText>
        {!!event && <StyledText style={[styles.kind, { color }]}>{event.toUpperCase()}</StyledText>}
      </View>
    </CachedImage>
  );
}

const width = scaledWidth(360);

/**
 * The veil's `80` is the alpha pair of an eight-digit hex colour, 128 of 255 or about half. This
 * works only while the theme's grey is a six-digit hex value.
 */
const styles = StyleSheet.create({
  picture: { width, height: 0.65 * width },
  veil: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    backgroundColor: `${baseStylesV2.baseColor.neutral.darkestGrey}80`,
  },
  title: { textAlign: 'center', fontFamily: baseStyles.latoBold, fontSize: baseStylesV2.fontSize.size26 },
  kind: { fontFamily: baseStyles.latoBold, fontSize: baseStylesV2.fontSize.size14 },
});
