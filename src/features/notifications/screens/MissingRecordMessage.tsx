import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';

/** What the alert says of a check-in that can't be added any more. */
export const missingRecordMessage = (text: string) => (
  <View style={styles.box}>
    <Icon set="material" name="error" size={40} color={baseStyles.darkRed} />
    <StyledText h4 style={styles.text}>
      {text}
    </StyledText>
  </View>
);

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: 12, paddingBottom: 8 },
  text: { textAlign: 'center' },
});
