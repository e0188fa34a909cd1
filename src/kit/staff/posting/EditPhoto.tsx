/*
 * Draws a picture with a badge in its top right corner. Only the badge takes the press, which runs
 * `editAction`, or does nothing when there is none.
 */
import { StyleSheet } from 'react-native';
import { Touch } from '../../base/Touch';
import { eventPicture } from '../../cards/eventCardTexts';
import { Icon } from '../../Icon';
import { CachedImage } from '../../pictures/CachedImage';
import { StyledText } from '../../StyledText';
import { baseStyles, scaledWidth } from '../../theme';

/** Always over the picture that events have by default. */
export const EditPhoto = ({ editAction }: { editAction?: () => void }) => (
  <CachedImage source={eventPicture()} style={styles.picture}>
    <Touch onPress={() => editAction?.()} style={styles.badge}>
      <Icon set="material" name="edit" size={16} color={baseStyles.white} />
      <StyledText style={styles.text}>Edit photo</StyledText>
    </Touch>
  </CachedImage>
);

/**
 * Worked out once, when the module loads, so a window that changes its size later leaves the
 * picture as it was. It must stand above the styles, which read it at once.
 */
const width = scaledWidth(360);

/**
 * The height follows the width: 360 wide would be 162 high.
 */
const styles = StyleSheet.create({
  picture: { width, height: 0.45 * width },
  badge: {
    position: 'absolute',
    top: 10,
    right: 10,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingVertical: 6,
    paddingHorizontal: 10,
    borderRadius: 16,
    backgroundColor: baseStyles.modalBackgroundColor,
  },
  text: { color: baseStyles.white, fontFamily: baseStyles.latoBold, fontSize: baseStyles.captionFontSize },
});
