import { StyleSheet, View } from 'react-native';
import { CommonButton, type CommonButtonProps } from '../../../kit/buttons/CommonButton';

type ButtonProps = Pick<CommonButtonProps, 'name' | 'disabled' | 'handleClick'>;

export interface FormButtonsProps extends Pick<CommonButtonProps, 'buttonHeight'> {
  left: ButtonProps;
  right: ButtonProps;
}

/** Side by side under a form: the other way at the left, what completes it at the right. */
export const FormButtons = ({ left, right, buttonHeight }: FormButtonsProps) => (
  <View style={styles.row}>
    <View style={styles.half}>
      <CommonButton type="secondary" textBold buttonHeight={buttonHeight} {...left} />
    </View>
    <View style={styles.half}>
      <CommonButton type="primary" textBold buttonHeight={buttonHeight} {...right} />
    </View>
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 12 }, half: { flex: 1 } });
