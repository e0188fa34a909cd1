/*
 * Draws a round picture with a title and subtitle beside it, in a row whose size the caller may
 * set.
 */
import { StyleSheet, View, type DimensionValue } from 'react-native';
import { CachedImage } from '../../../kit/pictures/CachedImage';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';

export interface AvatarTitleCardProps {
  imageUrl?: string;
  title?: string;
  subTitle?: string;
  /**
   * A number or a string such as a percentage; left out, the card takes its parent's full width
   * and a height of 100.
   */
  width?: DimensionValue;
  height?: DimensionValue;
}

export const AvatarTitleCard = ({
  imageUrl = '',
  title = '',
  subTitle = '',
  width = '100%',
  height = 100,
}: AvatarTitleCardProps) => (
  <View style={[styles.row, { width, height }]}>
    <CachedImage source={imageUrl} style={styles.picture} />
    <View style={styles.texts}>
      <StyledText h4>{title}</StyledText>
      <StyledText caption>{subTitle}</StyledText>
    </View>
  </View>
);

/**
 * Serves as width and height, and half of it as the radius, which keeps the picture a circle.
 */
const size = baseStyles.imageAvatarWidth;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  picture: { width: size, height: size, borderRadius: size / 2 },
  texts: { flex: 1 },
});
