/*
 * Draws the default event picture as a banner with a small "Edit photo" badge in its top right
 * corner. A press on the badge runs the owner's callback, and does nothing if none was given. It
 * holds no state, so what follows the press is up to the owner.
 */
import { StyleSheet } from 'react-native';
import { Touch } from '../../../kit/base/Touch';
import { eventPicture } from '../../../kit/cards/eventCardTexts';
import { Icon } from '../../../kit/Icon';
import { CachedImage } from '../../../kit/pictures/CachedImage';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, scaledWidth } from '../../../kit/theme';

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
 * Declared below the component but read only when it renders, after the module has loaded. The
 * height follows from it: 360 wide gives 0.45 * 360 = 162 high.
 */
const width = scaledWidth(360);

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
