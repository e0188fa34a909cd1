/*
 * Draws one picked file as a row: an icon for its kind, its name, its size and a button to take it
 * away. It keeps no state: the caller owns the list, and `onRemove` is called without naming the
 * file. `disabled` stops the button alone.
 */
import { StyleSheet, View } from 'react-native';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { sizeText } from '../attachments';
import type { EnquiryFile } from '../types';

/**
 * The default covers only an undefined type; 'video/mp4' ends at 'file-text-o', like whatever is
 * neither a picture nor a PDF.
 */
function iconOf(type = 'image/jpeg') {
  if (type.startsWith('image/')) return 'file-image-o';
  return type === 'application/pdf' ? 'file-pdf-o' : 'file-text-o';
}

interface Props {
  file: EnquiryFile;
  disabled: boolean;
  onRemove: () => void;
}

export const UploadedFileListItem = ({ file, disabled, onRemove }: Props) => (
  <View style={styles.row}>
    <Icon set="awesome" name={iconOf(file.type)} size={28} color={baseStyles.darkBlue} />
    <StyledText style={styles.name} numberOfLines={2}>
      {file.name}
    </StyledText>
    <StyledText style={styles.size}>{sizeText(file)}</StyledText>
    <Touch label={`Remove ${file.name}`} disabled={disabled} onPress={onRemove}>
      <Icon set="ion" name="close-circle" size={28} color={neutral.darkGrey} />
    </Touch>
  </View>
);

/**
 * Stands before `styles`, which reads it while the module loads; the component above reads it only
 * on rendering.
 */
const { neutral } = baseStylesV2.baseColor;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  // A browser would leave a long name as wide as it is, and push the button over the edge.
  name: { flex: 1, minWidth: 0, ...baseStylesV2.font.h8, color: neutral.darkestGrey },
  size: { ...baseStylesV2.font.h8, color: neutral.darkGrey },
});
