/*
 * Joins a pressable line showing a date to the shared date dialog. Only the open state is kept
 * here; the date belongs to the caller, so a picked day appears in the line once onDateChange has
 * led to a new date prop.
 */
import { useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import { Touch } from '../../kit/base/Touch';
import { Icon } from '../../kit/Icon';
import { StyledText } from '../../kit/StyledText';
import { baseStyles } from '../../kit/theme';
import { DatePicker, type DatePickerProps } from '../../kit/calendar/DatePicker';

export interface RNDatePickerProps extends Pick<
  DatePickerProps,
  'minDate' | 'maxDate' | 'confirmBtnText' | 'cancelBtnText'
> {
  /** As text in `format`, like all its days. */
  date?: string;
  mode?: DatePickerProps['pickerMode'];
  /**
   * Tells the dialog how to read and write days; the line shows date as given, without
   * reformatting it.
   */
  format?: string;
  /** Without icon and text nothing is drawn; the dialog is opened through the handle. */
  showIcon?: boolean;
  hideText?: boolean;
  onDateChange?: (date: string) => void;
  ref?: Ref<{ onPressDate: () => void }>;
}

/** The date dialog, and the day in a line of text that opens it. */
export function RNDatePicker({
  date,
  mode,
  format = 'YYYY-MM-DD',
  showIcon = true,
  hideText,
  onDateChange,
  ref,
  ...dialog
}: RNDatePickerProps) {
  const [isOpen, setOpen] = useState(false);
  // The one way to open the dialog, shared by the line and the handle.
  const onPressDate = () => setOpen(true);
  useImperativeHandle(ref, () => ({ onPressDate }));
  // The dialog stands outside the condition, so the handle still works when the line isn't drawn.
  return (
    <>
      {(showIcon || !hideText) && (
        <Touch label={`Date ${date ?? ''}`.trim()} onPress={onPressDate} style={styles.line}>
          {!hideText && <StyledText style={styles.text}>{date ?? ''}</StyledText>}
          {showIcon && <Icon set="community" name="calendar-range" color={baseStyles.darkBlue} />}
        </Touch>
      )}
      <DatePicker
        {...dialog}
        isVisible={isOpen}
        dateTime={date}
        pickerMode={mode}
        pickerFomat={format}
        onDateTimeChange={onDateChange}
        onClose={() => setOpen(false)}
      />
    </>
  );
}

/**
 * minHeight keeps the line tall enough to press when the date is empty.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  text: { flex: 1, fontFamily: baseStyles.latoRegular, fontSize: baseStyles.inputFontSize },
});
