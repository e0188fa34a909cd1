/*
 * Draws a wide pressable tile with a picture icon and the words "Upload photo". A press runs the
 * owner's action, or shows an alert if there is none.
 */
import { StyleSheet } from 'react-native';
import { showAlert } from '../../../platform/alert';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, scaledWidth } from '../../../kit/theme';

export const UploadImage = ({ uploadAction }: { uploadAction?: () => void }) => (
  <Touch onPress={() => (uploadAction ? uploadAction() : showAlert('image uploaded'))} style={styles.tile}>
    <Icon set="material" name="image" size={60} color={baseStyles.textGreyColor} />
    <StyledText style={styles.text}>Upload photo</StyledText>
  </Touch>
);

/**
 * The tile takes the same 0.45 share for its height as the banner in EditPhoto, 162 for a width of
 * 360, so one can replace the other without moving what lies below.
 */
const width = scaledWidth(360);

const styles = StyleSheet.create({
  tile: {
    width,
    height: 0.45 * width,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: baseStyles.lightGreyColor,
  },
  text: {
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.bodyFontSize,
    color: baseStyles.textColor,
  },
});
