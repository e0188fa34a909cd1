/*
 * Lets staff send an announcement at once or choose a later day and half hour. The checkbox
 * switches between fixed texts and two pickers, and the time picker stays disabled until a day is
 * chosen. Checkbox and pickers all go through `choose`, which updates the state and tells the
 * owner in the same step. Times are moved on to a full or half hour by nextHalfHour before they
 * are stored.
 */
import { useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { KitConstants } from '../../../core/constants/kit';
import { formatDate, now } from '../../../core/dates';
import type { Translate } from '../../../i18n/t';
import { DateTimePicker } from '../../../kit/calendar/DateTimePicker';
import { Checkbox } from '../../../kit/forms/Checkbox';
import { StyledTextV2 } from '../../../kit/StyledText';
import { baseStylesV2 } from '../../../kit/theme';
import { DAY, nextHalfHour, TIME } from './halfHours';

export interface TimePickerProps {
  t: Translate;
  /**
   * This and the starting date and time are read on the first render only; later values don't
   * replace what was chosen.
   */
  scheduleCheckbox?: boolean;
  /** "DD-MM-YYYY" */
  scheduleDate?: string;
  /** "HH:mm:ss" */
  scheduleTime?: string;
  /** Told every change: "schedule", the date, the time, whether it is to be scheduled at all. */
  saveScheduleAndExpiry: (kind: string, date: string, time: string, isScheduled: boolean) => void;
}

const { status, neutral } = baseStylesV2.baseColor;

/** Today's earliest time. */
function earliest(today: string) {
  // Elsewhere than on iOS the current time itself is the limit, as a picked time is moved on to a
  // half hour afterwards anyway.
  const time = now().format(TIME);
  // An iPhone's picker has no seconds and offers what it can confirm.
  if (Platform.OS !== 'ios') return time;
  // At 10:10:00 this gives 10:30:00 today. At 23:40:00 it gives midnight of the next day, which as
  // a limit for today would lie before every time left, so the current time is used instead.
  const next = nextHalfHour(today, time);
  return next.day === today ? next.time : time;
}

/** When an announcement goes out: now, or at a full or half hour to come. */
export function TimePicker({ t, saveScheduleAndExpiry, ...props }: TimePickerProps) {
  const [isScheduled, setScheduled] = useState(!!props.scheduleCheckbox);
  const [{ day, time }, setChosen] = useState({
    day: props.scheduleDate ?? '',
    time: props.scheduleTime ?? '',
  });
  // Worked out on each render in the same format as `day`, so the two can be compared as strings.
  const today = now().format(DAY);

  // Sole way to change the choice, which keeps the owner in step with the screen. The owner also
  // hears of unfinished choices: after a day is picked the time is an empty string while
  // `willSchedule` is true, so a schedule is complete only when both are filled. Toggling the
  // checkbox empties both. A new day empties the time, since one that was allowed on a later day
  // may already have passed today. Picking 23:45 stores 00:00 and moves the day on by one.
  const choose = (next: { day: string; time: string }, willSchedule = isScheduled) => {
    setChosen(next);
    setScheduled(willSchedule);
    saveScheduleAndExpiry(KitConstants.schedule, next.day, next.time, willSchedule);
  };

  // The field captions are dimmed while nothing is scheduled.
  const label = { color: isScheduled ? neutral.darkestGrey : neutral.grey };
  return (
    <View style={styles.block}>
      <Checkbox
        label={t('common.scheduleSend')}
        isChecked={isScheduled}
        iconSize={baseStylesV2.icon.small}
        iconColor={neutral.navy}
        textStyle={styles.title}
        onChecked={() => choose({ day: '', time: '' }, !isScheduled)}
      />
      <StyledTextV2 h8 style={styles.quiet}>
        {t('common.setDateAndTime')}
      </StyledTextV2>
      <StyledTextV2 h8 style={label}>
        {t('message.date')}
      </StyledTextV2>
      {isScheduled ? (
        <DateTimePicker
          pickerMode="date"
          pickerFomat={DAY}
          dateTime={day}
          formattedDateTimeValue={formatDate(day, 'DD/MM/YYYY', DAY)}
          minDate={today}
          placeHolderText={t('common.selectDate')}
          customFieldLabel={t('message.date')}
          confirmBtnText={t('common.next')}
          calendarIcon
          customHeight
          onDateTimeChange={next => choose({ day: next, time: '' })}
        />
      ) : (
        <StyledTextV2 h7>{`${t('common.today')}, ${now().format('DD/MM/YYYY')}`}</StyledTextV2>
      )}
      <StyledTextV2 h8 style={label}>
        {t('common.time')}
      </StyledTextV2>
      {isScheduled ? (
        <DateTimePicker
          pickerMode="time"
          pickerFomat={TIME}
          dateTime={time}
          formattedDateTimeValue={formatDate(time, 'h:mm A', TIME)}
          minDate={day === today ? earliest(today) : undefined}
          pickerDisable={!day}
          placeHolderText={t('message.selectTime')}
          customFieldLabel={t('common.time')}
          calendarIcon
          calendarIconName="clock-time-four-outline"
          customHeight
          onDateTimeChange={next => choose(nextHalfHour(day, next))}
        />
      ) : (
        <StyledTextV2 h7>{t('common.now')}</StyledTextV2>
      )}
      <StyledTextV2 h8 style={styles.notice}>
        {t('message.announcementsScheduleMessage')}
      </StyledTextV2>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 10 },
  title: { fontFamily: baseStylesV2.fontFamily.bold, fontSize: baseStylesV2.fontSize.size18 },
  quiet: { color: neutral.darkGrey },
  notice: { color: status.error },
});
