/*
 * Draws a TextInput with a label that lies in the empty field and moves up, growing smaller, once
 * there is focus, text or a placeholder. The wrapped handlers keep the focus and the text in
 * state, `floats` is worked out from them at each render, and an effect animates `rise` between 0
 * and 1. The label's offset and scale both follow from `rise`. Other TextInput props pass through
 * to the input.
 */
import { useEffect, useState, type ReactNode, type Ref } from 'react';
import {
  Animated,
  StyleSheet,
  Text,
  TextInput,
  View,
  type StyleProp,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { animate } from '../base/animate';
import { plainInput } from '../styleSets';
import { baseStyles, baseStylesV2, SharedConfig } from '../theme';

export interface TextFieldProps extends TextInputProps {
  label: string;
  disabled?: boolean;
  required?: boolean;
  baseColor?: string;
  tintColor?: string;
  /**
   * Room above the text for the raised label. The label's box rests at `labelHeight` + 10 and
   * rises by `labelHeight` + 6, so it ends 4 below the top: with 20, it goes from 30 to 4.
   */
  labelHeight?: number;
  /**
   * Concerns the bottom line only; the outlined look draws its frame either way.
   */
  lineType?: 'solid' | 'none';
  /** A tinted ground over the line, or a frame in place of it. */
  look?: 'filled' | 'outlined';
  inputContainerStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  labelTextStyle?: StyleProp<TextStyle>;
  /**
   * Called as a plain function during render, not mounted as a component, so hooks in it would
   * count as this field's own.
   */
  renderRightAccessory?: () => ReactNode;
  ref?: Ref<TextInput>;
}

/**
 * Scale of the raised label. At 0.75 the `floating` style allows a width of 100 / 0.75, about
 * 133%, and a `right` of about -33%; drawn at 0.75 from the left, that fills 100% again.
 */
const SMALL = 0.75;

/** A text field whose label floats above the text and rests in its place while there is none. */
export function TextField({
  label,
  disabled,
  required,
  baseColor = baseStyles.inputLabelColor,
  tintColor = SharedConfig.Colors.primaryColor,
  labelHeight = 20,
  lineType = 'solid',
  look,
  style,
  inputContainerStyle,
  containerStyle,
  labelTextStyle,
  renderRightAccessory,
  ...input
}: TextFieldProps) {
  // Tracks the text of a field that has no `value`, or the label would drop onto the text when the
  // focus leaves.
  const [typed, setTyped] = useState(input.defaultValue ?? '');
  const [hasFocus, setHasFocus] = useState(false);
  // A given `value` counts before `typed`, even an empty one, since `??` passes over only null and
  // undefined. A placeholder keeps the label up because both would lie in the same place.
  const floats = hasFocus || !!(input.value ?? typed) || !!input.placeholder;
  // Starts at the end position, so a field that is filled from the beginning shows no movement.
  const [rise] = useState(() => new Animated.Value(floats ? 1 : 0));
  const colour = hasFocus ? tintColor : baseColor;

  useEffect(() => {
    // Stopped when `floats` turns or the field goes, so that two animations don't pull at one
    // value.
    const move = animate(rise, floats ? 1 : 0, 150);
    move.start();
    return () => move.stop();
  }, [floats, rise]);

  return (
    <View style={[disabled && styles.disabled, containerStyle]}>
      <View
        style={[
          styles.row,
          { paddingTop: labelHeight },
          lineType === 'solid' && { borderBottomWidth: hasFocus ? 2 : 1, borderBottomColor: colour },
          look && styles[look],
          look === 'outlined' && { borderWidth: hasFocus ? 2 : 1, borderColor: colour },
          inputContainerStyle,
        ]}
      >
        <Animated.Text
          allowFontScaling={false}
          aria-hidden
          numberOfLines={1}
          style={[
            styles.label,
            { top: labelHeight + 10, color: colour },
            look && styles.inside,
            floats && styles.floating,
            labelTextStyle,
            {
              pointerEvents: 'none',
              transform: [
                { translateY: rise.interpolate({ inputRange: [0, 1], outputRange: [0, -labelHeight - 6] }) },
                { scale: rise.interpolate({ inputRange: [0, 1], outputRange: [1, SMALL] }) },
              ],
            },
          ]}
        >
          {label}
          {required && <Text style={styles.mandatory}> *</Text>}
        </Animated.Text>
        <TextInput
          allowFontScaling={false}
          aria-label={label}
          aria-required={required}
          editable={!disabled}
          selectionColor={tintColor}
          placeholderTextColor={baseStylesV2.baseColor.neutral.grey}
          {...input}
          style={[plainInput, style]}
          onChangeText={text => {
            // The three handlers stand after the spread of `input`; before it, the caller's own
            // would replace them and the label would miss the change. Props set ahead of the
            // spread, such as `placeholderTextColor`, are defaults that a caller can override.
            setTyped(text);
            input.onChangeText?.(text);
          }}
          onFocus={event => {
            setHasFocus(true);
            input.onFocus?.(event);
          }}
          onBlur={event => {
            setHasFocus(false);
            input.onBlur?.(event);
          }}
        />
        {renderRightAccessory?.()}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  mandatory: { color: baseStylesV2.baseColor.status.warning },
  // Drawn smaller, it has room for more of its words.
  floating: { right: `${100 - 100 / SMALL}%`, maxWidth: `${100 / SMALL}%` },
  filled: {
    paddingHorizontal: 12,
    borderTopLeftRadius: baseStyles.borderRadius6,
    borderTopRightRadius: baseStyles.borderRadius6,
    backgroundColor: baseStyles.lightGreyColor,
  },
  outlined: { paddingHorizontal: 12, borderRadius: baseStyles.borderRadius6 },
  inside: { left: 12 },
  disabled: { opacity: baseStyles.disabledOpacity },
  row: { flexDirection: 'row', alignItems: 'center' },
  label: {
    position: 'absolute',
    left: 0,
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.titleFontSize,
    transformOrigin: 'left',
  },
});
