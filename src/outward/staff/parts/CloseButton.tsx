import { StyleSheet } from 'react-native';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { baseStyles } from '../../../kit/theme';

/** The way out of a sheet, at its top right. */
export const CloseButton = ({ onPress }: { onPress: () => void }) => (
  <Touch label="Close" style={styles.button} onPress={() => onPress()}>
    <Icon set="material" name="cancel" size={30} color={baseStyles.darkBlue} />
  </Touch>
);

const styles = StyleSheet.create({ button: { alignSelf: 'flex-end' } });
