/*
 * Two text widgets that take their look from boolean flags. `StyledText` looks a flag up in
 * `textStyles` and passes other props on to `Text`; `StyledTextV2` uses the presets of
 * `baseStylesV2` and fills gaps with defaults. In both, the caller's `style` beats the flag.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, type StyleProp, type TextProps, type TextStyle } from 'react-native';
import { useOwnColour } from './ownColour';
import { textStyles } from './textStyles';
import { baseStylesV2 } from './theme';

/** Which text each flag picks; of several flags the first in this order wins. */
const textOfFlag = {
  h1: 'h1',
  h2: 'h2',
  h3: 'h3',
  h4: 'h4',
  h1albumTitle: 'albumTitleh1',
  h3albumTitle: 'albumTitleh3',
  h3albumCount: 'albumCount',
  iconText: 'iconText',
  caption: 'caption',
  h7: 'h7',
  temperature: 'temperature',
  imgCaption: 'imageCaption',
} as const;
/**
 * Keeps the order written above, on which the choice between several flags rests.
 */
const flags = Object.keys(textOfFlag) as (keyof typeof textOfFlag)[];

export type StyledTextProps = TextProps & { [flag in keyof typeof textOfFlag]?: boolean } & {
  isMandatory?: boolean;
};

/**
 * `style` and `children` are taken out of `props`, so the spread can't overwrite what is composed
 * here. `allowFontScaling` stands before the spread, so a caller may turn it on.
 */
export function StyledText({ style, children, isMandatory, ...props }: StyledTextProps) {
  const flag = flags.find(name => props[name]);
  const ownColour = useOwnColour();
  return (
    <Text
      allowFontScaling={false}
      {...props}
      style={[ownColour, flag && textStyles[textOfFlag[flag]], style]}
    >
      {children}
      {isMandatory && <Text style={styles.mandatory}>*</Text>}
    </Text>
  );
}

const presets = ['h1', 'h2', 'h3', 'h4', 'h5', 'h6', 'h7', 'h8', 'h9', 'h10'] as const;

export type StyledTextV2Props = { [preset in (typeof presets)[number]]?: boolean } & {
  style?: StyleProp<TextStyle>;
  children?: ReactNode;
};

/**
 * Only `style` and `children` reach the `Text`; the type admits nothing else but the presets.
 */
export function StyledTextV2({ style, children, ...props }: StyledTextV2Props) {
  const preset = presets.find(name => props[name]);
  // Flattened into one object so that the missing fields can be seen. With `h6` and a style of `{
  // fontSize: 20 }` the size is 20 and the rest comes from the preset.
  const merged: TextStyle = StyleSheet.flatten([preset && baseStylesV2.font[preset], style]) ?? {};
  // The defaults below replace empty values too: a `fontSize` of 0 becomes `size14`.
  const { color, fontSize, fontFamily } = merged;
  return (
    <Text
      allowFontScaling={false}
      style={{
        ...merged,
        color: color || baseStylesV2.baseColor.neutral.darkestGrey,
        fontSize: fontSize || baseStylesV2.fontSize.size14,
        fontFamily: fontFamily || baseStylesV2.fontFamily.bold,
      }}
    >
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({ mandatory: { color: baseStylesV2.baseColor.status.warning } });
