/*
 * Small round icons for a status: a glyph centred in a bordered circle of fixed size, with the
 * colour set by the caller. `size` scales the glyph alone, so a large value can outgrow its
 * circle.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../kit/Icon';
import { baseStyles } from '../../../kit/theme';

export interface StatusIconProps {
  color: string;
  size?: number;
}

export const ExclamationIcon = ({ color, size = 16 }: StatusIconProps) => (
  <View style={[styles.badge, { borderColor: color, backgroundColor: color }]}>
    <Icon set="community" name="exclamation" size={size} color={baseStyles.white} />
  </View>
);

/**
 * Here `color` reaches just the border; the glyph stays dark red on white.
 */
export const ExclamationActiveIcon = ({ color, size = 16 }: StatusIconProps) => (
  <View style={[styles.badge, { borderColor: color, backgroundColor: baseStyles.white }]}>
    <Icon set="community" name="exclamation" size={size} color={baseStyles.darkRed} />
  </View>
);

export const HealthIcon = ({ color, size = 25 }: StatusIconProps) => (
  <View style={[styles.ring, { borderColor: color }]}>
    <Icon set="community" name="human" size={size} color={color} />
  </View>
);

/**
 * Shared by both frames, whose radius is half their width, which makes them circles.
 */
const centred = { alignItems: 'center', justifyContent: 'center', borderWidth: 1 } as const;

const styles = StyleSheet.create({
  badge: { ...centred, width: 18, height: 18, borderRadius: 9 },
  ring: { ...centred, width: 30, height: 30, borderRadius: 15 },
});
