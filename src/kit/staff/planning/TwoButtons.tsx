import { StyleSheet, View } from 'react-native';
import { CommonButton, type CommonButtonProps } from '../../buttons/CommonButton';

type ButtonProps = Pick<CommonButtonProps, 'name' | 'disabled' | 'handleClick'>;

/** Side by side under a form: the other way at the left, what completes it at the right. */
export const TwoButtons = ({ left, right }: { left: ButtonProps; right: ButtonProps }) => (
  <View style={styles.row}>
    <View style={styles.half}>
      <CommonButton type="secondary" textBold {...left} />
    </View>
    <View style={styles.half}>
      <CommonButton type="primary" textBold {...right} />
    </View>
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 12 }, half: { flex: 1 } });
