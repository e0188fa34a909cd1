import { useState } from 'react';
import { late } from '../base/late';
import type { DateValue } from '../../core/dates';
import { correctPicked, getDateTimeValue, readBound, type PickerBounds } from './pickedDate';

export interface PickerWindowProps {
  mode: 'date' | 'time';
  value: Date;
  minimum?: Date;
  maximum?: Date;
  minuteInterval?: 1 | 2 | 3 | 4 | 5 | 6 | 10 | 12 | 15 | 20 | 30;
  confirmText: string;
  cancelText: string;
  onConfirm: (picked: Date) => void;
  onCancel: () => void;
}

const PickerWindow = late(() => import('./PickerWindow'));

export interface DatePickerProps extends PickerBounds {
  isVisible: boolean;
  dateTime?: DateValue;
  pickerMode?: 'date' | 'time';
  minInterval?: PickerWindowProps['minuteInterval'];
  confirmBtnText?: string;
  cancelBtnText?: string;
  /** Told the pick as text by `pickerFomat`, held within the bounds. */
  onDateTimeChange?: (text: string) => void;
  onClose: () => void;
}

/** The picker without a field, for whoever opens it in another way. */
export const DatePicker = ({ isVisible, ...props }: DatePickerProps) =>
  isVisible ? <OpenPicker {...props} /> : null;

function OpenPicker({ pickerMode = 'date', onClose, ...props }: Omit<DatePickerProps, 'isVisible'>) {
  const format = props.pickerFomat;
  // Without a date it starts at the present moment. Were that read anew, each redraw of the page would move the picker.
  const [value] = useState(() => getDateTimeValue(props.dateTime, format).toDate());
  return (
    <PickerWindow
      mode={pickerMode}
      value={value}
      minimum={readBound(props.minDate, format)?.toDate()}
      maximum={readBound(props.maxDate, format)?.toDate()}
      minuteInterval={props.minInterval}
      confirmText={props.confirmBtnText ?? 'Select'}
      cancelText={props.cancelBtnText ?? 'Cancel'}
      onCancel={onClose}
      onConfirm={picked => {
        onClose();
        props.onDateTimeChange?.(correctPicked(picked, props));
      }}
    />
  );
}
