import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { plainInput } from '../../../kit/styleSets';
import { baseStyles } from '../../../kit/theme';

// As high as it is told, not as there is room.
const { flex: _room, ...input } = plainInput;

/** A framed box for a few lines of text. */
export const RemarksBox = ({ style, ...props }: TextInputProps) => (
  <TextInput
    multiline
    allowFontScaling={false}
    placeholderTextColor={baseStyles.dimGray}
    {...props}
    style={[input, styles.box, style]}
  />
);

const styles = StyleSheet.create({
  box: {
    paddingVertical: 10,
    paddingHorizontal: 10,
    textAlignVertical: 'top',
    fontSize: baseStyles.bodyFontSize,
    borderWidth: 1,
    borderColor: baseStyles.borderColor,
    borderRadius: baseStyles.borderRadius,
  },
});
