/*
 * Draws a text in the card's styles: a boolean prop named after an entry of `textStyles`, such as
 * `h3`, picks that entry, and the caller's `style` overrides it.
 */
import type { Ref } from 'react';
import { Text, type TextProps } from 'react-native';
import { useOwnColour } from '../kit/ownColour';
import { textStyles } from './theme';

type Flag = keyof typeof textStyles;
const flags = Object.keys(textStyles) as Flag[];

export function StyledText({
  style,
  ...props
}: TextProps & { [flag in Flag]?: boolean } & { ref?: Ref<Text> }) {
  const flag = flags.find(name => props[name]);
  const ownColour = useOwnColour();
  return <Text allowFontScaling={false} {...props} style={[ownColour, flag && textStyles[flag], style]} />;
}
