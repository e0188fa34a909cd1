/*
 * Draws a centred grey spinner for lists, or nothing at all, so that it takes no room while
 * hidden.
 */
import { ActivityIndicator, View, type StyleProp, type ViewStyle } from 'react-native';
import { baseStylesV2 } from '../theme';

interface FlatListLoaderProps {
  /**
   * Left out, it counts as hidden.
   */
  isVisible?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The foot of a list while its next page loads. */
export const FlatListLoader = ({ isVisible, style }: FlatListLoaderProps) =>
  isVisible ? (
    <View testID="flat-list-loader" style={[{ marginVertical: 20, alignItems: 'center' }, style]}>
      <ActivityIndicator color={baseStylesV2.baseColor.neutral.grey} aria-label="Loading" />
    </View>
  ) : null;
