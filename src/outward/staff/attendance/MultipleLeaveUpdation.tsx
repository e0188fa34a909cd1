/*
 * Edits one leave range: its first and last day, the reason and a remark. It holds no state; each
 * change goes to the caller as index, value and field name, and the new leaveData comes back
 * through props. The fields open in steps: the end date needs a start date, and the remark needs a
 * reason.
 */
import { StyleSheet, View } from 'react-native';
import { DATE_TIME_FORMAT } from '../../constants';
import { Touch } from '../../../kit/base/Touch';
import { DateTimePicker } from '../../../kit/calendar/DateTimePicker';
import { CustomKeyboard } from '../../../kit/forms/CustomKeyboard';
import { TextField } from '../../../kit/forms/TextField';
import { Icon } from '../../../kit/Icon';
import { baseStyles, SharedConfig } from '../../../kit/theme';
import { CheckboxDropdown } from '../parts/CheckboxDropdown';
import type { CheckboxChoice, Choice } from '../parts/ChoiceGrid';

/**
 * Both pickers use this format, and the dates in LeaveRange are strings in it.
 */
const { DD_MMM_YYYY } = DATE_TIME_FORMAT;

export interface LeaveRange {
  /** "DD MMM YYYY" */
  from?: string;
  to?: string;
  /**
   * An empty string means no reason, the same as undefined.
   */
  reason?: CheckboxChoice | '';
  remark?: string;
}

export interface MultipleLeaveUpdationProps {
  leaveData: LeaveRange;
  idx: number;
  reasons: Choice[];
  /**
   * The field names the key of LeaveRange to set: a choice object for the reason, a string for the
   * others.
   */
  updateLeaveObject: (idx: number, value: string | CheckboxChoice, field: keyof LeaveRange) => void;
  deleteLeaveRange: (idx: number) => void;
}

/** One range of leave out of a list that the caller keeps. */
export function MultipleLeaveUpdation({ leaveData, idx, reasons, ...props }: MultipleLeaveUpdationProps) {
  const { from, to, reason, remark } = leaveData;
  // Curried so that each input gets a handler bound to its field: update('from') called with a
  // date becomes updateLeaveObject(idx, date, 'from').
  const update = (field: keyof LeaveRange) => (value: string | CheckboxChoice) =>
    props.updateLeaveObject(idx, value, field);
  // As const keeps the mode the literal 'date' rather than a plain string. The end date adds
  // minDate to these shared props, so it can't be picked before the start.
  const picker = { pickerMode: 'date', pickerFomat: DD_MMM_YYYY } as const;
  return (
    <CustomKeyboard keyboardVerticalOffset={100}>
      <View style={styles.box}>
        <Touch label="Delete leave" style={styles.delete} onPress={() => props.deleteLeaveRange(idx)}>
          <Icon set="material" name="delete" size={24} color={SharedConfig.Colors.btnPrimaryBgColor} />
        </Touch>
        <DateTimePicker {...picker} labelText="From Date" dateTime={from} onDateTimeChange={update('from')} />
        <DateTimePicker
          {...picker}
          labelText="To Date"
          dateTime={to}
          minDate={from}
          pickerDisable={!from}
          onDateTimeChange={update('to')}
        />
        <CheckboxDropdown
          options={reasons}
          selectedOption={reason || ''}
          placeholder="Absent Reason"
          iconSize={30}
          iconColor={SharedConfig.Colors.primaryTextColor}
          handleChange={update('reason')}
        />
        {!!reason && <TextField label="Remarks" value={remark ?? ''} onChangeText={update('remark')} />}
      </View>
    </CustomKeyboard>
  );
}

const styles = StyleSheet.create({
  box: { gap: 12, padding: 16, borderWidth: 1, borderRadius: 6, borderColor: baseStyles.borderColor },
  delete: { alignSelf: 'flex-end' },
});
