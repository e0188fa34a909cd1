/*
 * Shows a date or time as a form field, or as whatever the owner passes as `customField`, and
 * opens the picker on a press. The drawn field takes no part in input: a touch area laid over it
 * receives the press and carries the spoken name. The press sets `showDatePicker`, `DatePicker`
 * then mounts its window, and a confirmed pick closes that first and reaches the owner as text
 * through `onDateTimeChange`.
 */
import { useState, type ReactNode } from 'react';
import {
  StyleSheet,
  View,
  type ColorValue,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Config } from '../../core/config';
import { formatDate } from '../../core/dates';
import { Touch } from '../base/Touch';
import { TextField } from '../forms/TextField';
import type { glyphs } from '../glyphs';
import { Icon } from '../Icon';
import { CachedImage } from '../pictures/CachedImage';
import { textfieldStyles } from '../styleSets';
import { baseStylesV2, defaultTheme } from '../theme';
import { DatePicker, type DatePickerProps } from './DatePicker';

export interface DateTimePickerProps extends Omit<DatePickerProps, 'isVisible' | 'onClose'> {
  /**
   * Shown in place of `dateTime` when it isn't empty; the picker still opens at `dateTime`.
   */
  formattedDateTimeValue?: string;
  labelText?: string;
  placeHolderText?: string;
  placeholderTextColor?: ColorValue;
  customPlaceholderTexColor?: ColorValue;
  pickerDisable?: boolean;
  /**
   * Just its truth counts, not the colour it names: with `pickerDisable` it swaps the text field's
   * own disabled look for a pale one.
   */
  disabledColor?: unknown;
  isError?: boolean;
  baseColor?: string;
  tintColor?: string;
  /** Hides the icon, whatever its name says. */
  showIcon?: boolean;
  calendarIcon?: boolean;
  calendarIconName?: keyof (typeof glyphs)['community'];
  calendarIconColor?: string;
  customField?: ReactNode;
  /** What a screen reader calls a field without a `labelText`, or a `customField` without a text. */
  customFieldLabel?: string;
  customHeight?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  inputContainerStyle?: StyleProp<ViewStyle>;
  /**
   * Applied after `inputTextStyle`, so it wins where both set the same thing; the pale colour wins
   * over both.
   */
  pickerStyle?: StyleProp<TextStyle>;
  inputTextStyle?: StyleProp<TextStyle>;
  testID?: string;
}

const { lightGrey } = baseStylesV2.baseColor.neutral;

/** A date or time that opens the phone's picker when touched. It keeps no value: pass the new one back. */
export function DateTimePicker({ customField, testID, ...props }: DateTimePickerProps) {
  // Going back to false unmounts the open picker, so the next opening reads `dateTime` anew.
  const [showDatePicker, setShowDatePicker] = useState(false);
  const text = shownText(props);
  // Shared by both forms of the field, so `pickerDisable` blocks a `customField` too.
  const press = { disabled: props.pickerDisable, onPress: () => setShowDatePicker(true) };
  return (
    <View style={styles.outer} testID={testID}>
      {customField ? (
        <Touch {...press} label={props.customFieldLabel}>
          {customField}
        </Touch>
      ) : (
        <>
          <Field {...props} text={text} />
          <Touch
            {...press}
            label={[props.labelText || props.customFieldLabel, text || props.placeHolderText]
              .filter(Boolean)
              .join(' ')}
            style={StyleSheet.absoluteFill}
          />
        </>
      )}
      <DatePicker {...props} isVisible={showDatePicker} onClose={() => setShowDatePicker(false)} />
    </View>
  );
}

/**
 * Text is shown as it stands, even if it doesn't match `pickerFomat`; other values are formatted,
 * so a `Date` of 5 March 2024 with "DD/MM/YYYY" gives "05/03/2024". An empty
 * `formattedDateTimeValue` counts as none.
 */
const shownText = ({ formattedDateTimeValue, dateTime, pickerFomat }: DateTimePickerProps) =>
  formattedDateTimeValue || (typeof dateTime === 'string' ? dateTime : formatDate(dateTime, pickerFomat));

function Field({ text, ...props }: DateTimePickerProps & { text: string }) {
  // A disabled field has two looks. With `disabledColor` it is drawn pale and the text field isn't
  // told that it is disabled, so the two don't mix; without it the text field applies its own. For
  // the base colour, `baseColor` goes before the error colour, and that before the pale one.
  const isPale = !!props.pickerDisable && !!props.disabledColor;
  const paleColour = isPale ? defaultTheme.lightGreyColor : defaultTheme.textGrey66Color;
  return (
    <View style={styles.field} aria-hidden importantForAccessibility="no-hide-descendants">
      <TextField
        label={props.labelText ?? ''}
        tintColor={props.tintColor ?? defaultTheme.inputLabelColor}
        baseColor={props.baseColor ?? (props.isError ? defaultTheme.errorColor : paleColour)}
        labelHeight={defaultTheme.primaryLabelHeight}
        editable={false}
        tabIndex={-1}
        disabled={props.pickerDisable && !isPale}
        value={text}
        placeholder={props.dateTime ? undefined : props.placeHolderText}
        placeholderTextColor={
          props.placeholderTextColor ?? props.customPlaceholderTexColor ?? defaultTheme.textGrey66Color
        }
        style={[styles.text, props.inputTextStyle, props.pickerStyle, isPale && { color: lightGrey }]}
        inputContainerStyle={props.pickerDisable && styles.thinLine}
        containerStyle={[
          textfieldStyles.defaultTextfield,
          !props.customHeight && styles.fixedHeight,
          props.inputContainerStyle,
          props.containerStyle,
        ]}
        renderRightAccessory={props.showIcon ? undefined : () => <FieldIcon {...props} isPale={isPale} />}
      />
    </View>
  );
}

/**
 * A pale field ignores `calendarIconColor`. Without `calendarIcon` there is a down arrow loaded
 * from the CDN, and `calendarIconName` has no effect.
 */
const FieldIcon = ({ isPale, ...props }: DateTimePickerProps & { isPale: boolean }) =>
  props.calendarIcon ? (
    <Icon
      set="community"
      name={props.calendarIconName ?? 'calendar-range'}
      size={22}
      color={isPale ? lightGrey : (props.calendarIconColor ?? defaultTheme.darkBlue)}
    />
  ) : (
    <CachedImage source={`${Config.CDN_URL}/iconDown.png`} style={styles.down} resizeMode="contain" />
  );

const styles = StyleSheet.create({
  outer: { width: '100%' },
  field: { pointerEvents: 'none' },
  text: {
    color: defaultTheme.textColorBlack,
    fontSize: defaultTheme.inputFontSize,
    fontFamily: defaultTheme.latoSemiBold,
  },
  thinLine: { borderBottomWidth: 0.5 },
  fixedHeight: { height: defaultTheme.inputPlaceHeight },
  down: { width: 15, height: 10 },
});
