import { StyleSheet, Text, type StyleProp, type TextStyle } from 'react-native';
import { glyphs } from './glyphs';

type Glyphs = typeof glyphs;

export type IconProps = {
  [set in keyof Glyphs]: { set: set; name: keyof Glyphs[set] };
}[keyof Glyphs] & { size?: number; color?: string; style?: StyleProp<TextStyle> };

/** One glyph. It says nothing to a screen reader: what it stands on has the name. */
export function Icon({ set, name, size = 20, color = 'black', style }: IconProps) {
  const code = (glyphs[set] as Record<string, number>)[name as string];
  return (
    <Text
      aria-hidden
      importantForAccessibility="no"
      allowFontScaling={false}
      selectable={false}
      style={[styles.glyph, { fontFamily: `icons-${set}`, fontSize: size, lineHeight: size, color }, style]}
    >
      {String.fromCodePoint(code)}
    </Text>
  );
}

const styles = StyleSheet.create({
  glyph: { fontWeight: 'normal', fontStyle: 'normal', textAlign: 'center' },
});
