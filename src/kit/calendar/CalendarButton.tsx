/*
 * Shows a date as text between two arrows and opens a picker when the text is pressed. The button
 * itself owns only whether the picker is open. The date belongs to the screen, which gets a picked
 * one through `onDateChange` and has to pass it back as `date` for it to show. The arrows only
 * call the screen, and moving the date is up to it.
 */
import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { now, type DateValue } from '../../core/dates';
import { Touch } from '../base/Touch';
import { Icon } from '../Icon';
import { StyledText } from '../StyledText';
import { baseStylesV2, defaultTheme, scaledWidth } from '../theme';
import { DatePicker } from './DatePicker';

export interface CalendarButtonProps {
  /** Written by `format`. */
  date: string;
  onDateChange: (date: string) => void;
  onLeftArrowClicked?: (() => void) | false;
  onRightArrowClicked?: (() => void) | false;
  /**
   * Describes `date` to the picker too, so the two must agree: `YYYY` goes with `2024`.
   */
  format?: string;
  /**
   * A year before now unless given. `maxDate` falls back to now, so later days need one of their
   * own.
   */
  minDate?: DateValue;
  maxDate?: DateValue;
  /**
   * Blocks the field alone; the arrows stay pressable.
   */
  disabled?: boolean;
  iconColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
  datePickerStyle?: StyleProp<ViewStyle>;
  datePickerCustomStyles?: DateStyles;
}

interface DateStyles {
  dateInput?: StyleProp<ViewStyle>;
  dateText?: StyleProp<TextStyle>;
}

/** A date to pick, between arrows that its screen answers. A screen hides an arrow by giving it no function. */
export function CalendarButton({
  date,
  format = 'DD MMM YYYY',
  iconColor = defaultTheme.textColorBlack,
  ...props
}: CalendarButtonProps) {
  const [isOpen, setIsOpen] = useState(false);
  // Given styles replace the default ones as a whole, so an object without `dateText` also drops
  // the font and `iconColor` from the text.
  const custom: DateStyles = props.datePickerCustomStyles ?? {
    dateText: [baseStylesV2.font.h4, styles.date, { color: iconColor }],
  };
  return (
    <View style={[styles.row, props.containerStyle]}>
      <Arrow label="Previous" glyph="chevron-left" color={iconColor} onPress={props.onLeftArrowClicked} />
      <Touch
        disabled={props.disabled}
        style={[styles.field, props.datePickerStyle]}
        onPress={() => setIsOpen(true)}
      >
        <View style={custom.dateInput}>
          <StyledText numberOfLines={1} style={custom.dateText}>
            {date}
          </StyledText>
        </View>
        <Icon set="material" name="date-range" size={20} color={iconColor} />
      </Touch>
      <Arrow label="Next" glyph="chevron-right" color={iconColor} onPress={props.onRightArrowClicked} />
      <DatePicker
        isVisible={isOpen}
        dateTime={date}
        pickerFomat={format}
        minDate={props.minDate ?? now().subtract(1, 'year')}
        maxDate={props.maxDate ?? now()}
        onDateTimeChange={props.onDateChange}
        onClose={() => setIsOpen(false)}
      />
    </View>
  );
}

interface ArrowProps {
  label: string;
  glyph: 'chevron-left' | 'chevron-right';
  color: string;
  onPress?: (() => void) | false;
}

/**
 * Draws nothing without a function. The press event isn't passed on.
 */
const Arrow = ({ label, glyph, color, onPress }: ArrowProps) =>
  onPress ? (
    <Touch label={label} onPress={() => onPress()}>
      <Icon set="community" name={glyph} size={32} color={color} />
    </Touch>
  ) : null;

const styles = StyleSheet.create({
  row: {
    maxWidth: scaledWidth(180),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  field: { flexDirection: 'row', alignItems: 'center', gap: 5, marginHorizontal: 4 },
  date: { fontSize: 16, fontWeight: '700' },
});
