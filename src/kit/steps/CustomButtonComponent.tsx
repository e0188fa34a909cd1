/*
 * Sets a button in a white bar that keeps clear of whatever lies at the bottom of the screen.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useBottomBar } from '../base/useBottomBar';
import { CommonButton, type CommonButtonProps } from '../buttons/CommonButton';
import { baseStyles } from '../theme';

export interface CustomButtonComponentProps extends CommonButtonProps {
  /**
   * Applied last, so it can override the padding too.
   */
  customContainerStyle?: StyleProp<ViewStyle>;
}

/** The button at the foot of a step. */
export function CustomButtonComponent({ customContainerStyle, ...button }: CustomButtonComponentProps) {
  // Below the button there is never less than the 20 of the other sides: 0 gives max(20, 10) = 20,
  // and 34 gives 44.
  const bottom = useBottomBar();
  return (
    <View style={[styles.bar, { paddingBottom: Math.max(20, bottom + 10) }, customContainerStyle]}>
      <CommonButton {...button} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    padding: 20,
    backgroundColor: baseStyles.white,
    boxShadow: `0 -3px 3px ${baseStyles.shadowColor}`,
  },
});
