/*
 * Draws one pair of times, each either as fixed text or as a time picker, and for staff a field
 * for the reason. The row keeps its own picks, reason and latest pick for display, and reports
 * each change to the caller with the row's index or the side it concerns. A time has to be picked
 * before a reason can be typed, since the reason is reported together with the latest pick.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KitConstants } from '../../../core/constants/kit';
import { DATE_TIME_FORMAT } from '../../constants';
import { formatDate, type DateValue } from '../../../core/dates';
import type { Translate } from '../../../i18n/t';
import { DateTimePicker } from '../../../kit/calendar/DateTimePicker';
import { TextField } from '../../../kit/forms/TextField';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';
import type { CheckInOutPair } from './AttendanceUtils';
import { boundsOf, type Side } from './missingTimes';

/**
 * Picked times are strings in this format; the picker is given it and formatDate needs it to read
 * them back.
 */
const { HH_mm_ss } = DATE_TIME_FORMAT;
const { CHECK_IN, CHECK_OUT } = KitConstants;

export interface MultipleCheckinCheckoutProps {
  item: CheckInOutPair;
  idx: number;
  /** All rows: those beside this one bound its times. */
  multipleCheckInOutData: CheckInOutPair[];
  /**
   * Called on each pick, with the reason as typed so far, which may still be empty.
   */
  updateCheckInOutInfo: (time: string, type: Side, idx: number, reason: string) => void;
  /** Told the type and time of the row's latest pick, and whether the row had no record at all. */
  updateReason: (reason: string, time: string, type: Side | '', noCheckInOut: boolean) => void;
  t?: Translate;
  updateStaffLeave?: boolean;
  date?: DateValue;
  requiredField?: string[];
}

/** A check-in beside its check-out. What isn't recorded can be picked; staff say why it was missing. */
export function MultipleCheckinCheckout({ item, idx, t, ...props }: MultipleCheckinCheckoutProps) {
  // Picks stay apart from item: a time written into item would count as recorded and turn the
  // picker into fixed text.
  const [picked, setPicked] = useState<{ checkIn?: string; checkOut?: string }>({});
  const [reason, setReason] = useState('');
  // An empty type means nothing has been picked yet, which keeps the reason field disabled.
  const [latest, setLatest] = useState<{ type: Side | ''; time: string }>({ type: '', time: '' });
  const isMissing = !item.checkIn.time || !item.checkOut.time;

  // As const keeps each name a literal, so it can index both item and picked.
  const sides = [
    { type: CHECK_IN, name: 'checkIn', key: 'common.checkInTime', english: 'Check-in Time' },
    { type: CHECK_OUT, name: 'checkOut', key: 'common.checkOuttime', english: 'Check-out Time' },
  ] as const;

  return (
    <View style={styles.row}>
      {sides.map(({ type, name, key, english }) => {
        // A side named in requiredField gets an asterisk, as in "Check-in Time*".
        const label = (t ? t(key) : english) + (props.requiredField?.includes(type) ? '*' : '');
        const recorded = item[name].time;
        if (recorded)
          return (
            <View key={type}>
              <StyledText caption>{label}</StyledText>
              <StyledText h4>{formatDate(recorded, 'h:mm A')}</StyledText>
            </View>
          );
        return (
          <DateTimePicker
            key={type}
            pickerMode="time"
            pickerFomat={HH_mm_ss}
            labelText={label}
            dateTime={picked[name]}
            formattedDateTimeValue={formatDate(picked[name], 'h:mm A', HH_mm_ss)}
            currentDate={props.date}
            {...boundsOf(props.multipleCheckInOutData, idx, type, picked)}
            onDateTimeChange={time => {
              // The spread keeps the other side's pick, which boundsOf also receives to limit this
              // one.
              setPicked({ ...picked, [name]: time });
              props.updateCheckInOutInfo(time, type, idx, reason);
              setLatest({ type, time });
            }}
          />
        );
      })}
      {props.updateStaffLeave && isMissing && (
        <TextField
          label="Reason"
          placeholder="Required"
          disabled={!latest.type}
          value={reason}
          onChangeText={text => {
            setReason(text);
            // If the check-in is picked first and then the check-out, the text goes out with the
            // check-out's type and time. The last argument is true only when both recorded times
            // are empty; picks don't change it.
            props.updateReason(text, latest.time, latest.type, !item.checkIn.time && !item.checkOut.time);
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: 12, padding: 16, borderWidth: 1, borderRadius: 6, borderColor: baseStyles.borderColor },
});
