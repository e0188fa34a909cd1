/*
 * Wraps an icon in a touchable area with a spoken label, for adding a record. The press event is
 * not passed on, and without a handler a press does nothing.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Touch } from '../../../kit/base/Touch';

export interface HealthButtonProps {
  icon?: ReactNode;
  /** What a screen reader says. */
  label?: string;
  disabled?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * Applied before the centring style, so it can set size or colour but cannot change how the icon
   * is aligned.
   */
  iconContainerStyle?: StyleProp<ViewStyle>;
  handleClick?: () => void;
}

/** Adds a record. */
export const HealthButton = ({ icon, label = 'Add', handleClick, ...props }: HealthButtonProps) => (
  <Touch label={label} disabled={props.disabled} style={props.containerStyle} onPress={() => handleClick?.()}>
    <View style={[props.iconContainerStyle, styles.centredItemStyle]}>{icon}</View>
  </Touch>
);

const styles = StyleSheet.create({ centredItemStyle: { alignItems: 'center', justifyContent: 'center' } });
