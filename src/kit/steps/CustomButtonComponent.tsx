import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { CommonButton, type CommonButtonProps } from '../buttons/CommonButton';
import { baseStyles } from '../theme';

export interface CustomButtonComponentProps extends CommonButtonProps {
  customContainerStyle?: StyleProp<ViewStyle>;
}

/** The button at the foot of a step. */
export const CustomButtonComponent = ({ customContainerStyle, ...button }: CustomButtonComponentProps) => (
  <View style={[styles.bar, customContainerStyle]}>
    <CommonButton {...button} />
  </View>
);

const styles = StyleSheet.create({
  bar: {
    padding: 20,
    backgroundColor: baseStyles.white,
    boxShadow: `0 -3px 3px ${baseStyles.shadowColor}`,
  },
});
