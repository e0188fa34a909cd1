/*
 * Shows the field empty with a lower bound, as a time between two bounds, in error, and disabled
 * with a pale look. The first two feed each reported text back in as `dateTime`, which the field
 * needs in order to show a new pick.
 */
import { useState } from 'react';
import type { GalleryEntry } from '../gallery';
import { DateTimePicker } from './DateTimePicker';

const States: GalleryEntry['States'] = ({ log }) => {
  const [from, setFrom] = useState('');
  // Written in the field's own `pickerFomat`, by which it is read when the picker opens, and
  // within 02:00 PM to 06:00 PM.
  const [time, setTime] = useState('02:30 PM');
  return (
    <>
      <DateTimePicker
        labelText="From"
        placeHolderText="DD/MM/YYYY"
        dateTime={from}
        pickerFomat="DD/MM/YYYY"
        minDate="01/03/2024"
        calendarIcon
        onDateTimeChange={text => {
          log('from', text);
          setFrom(text);
        }}
      />
      <DateTimePicker
        labelText="Pick-up time"
        pickerMode="time"
        dateTime={time}
        pickerFomat="hh:mm A"
        minDate="02:00 PM"
        maxDate="06:00 PM"
        onDateTimeChange={text => {
          log('time', text);
          setTime(text);
        }}
      />
      <DateTimePicker labelText="Valid from" isError dateTime="05 Mar 2024" pickerFomat="DD MMM YYYY" />
      <DateTimePicker
        labelText="Check-in Time"
        pickerDisable
        disabledColor="grey"
        calendarIcon
        calendarIconName="clock-outline"
        dateTime="8:05 AM"
        pickerFomat="h:mm A"
      />
    </>
  );
};

export default { name: 'DateTimePicker', States } satisfies GalleryEntry;
