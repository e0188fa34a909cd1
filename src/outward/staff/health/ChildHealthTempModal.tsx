/*
 * Takes one child's temperature and the time it was measured, and hands both to the caller. The
 * outer component only keys the form by child ID, so a different child starts with fresh state.
 * The form checks its temperature and time again on each render, and sends them through
 * useSaveAndClose, which also supplies the way to close.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { KitConstants } from '../../../core/constants/kit';
import type { Translate } from '../../../i18n/t';
import { Sheet } from '../../../kit/base/Sheet';
import { DateTimePicker } from '../../../kit/calendar/DateTimePicker';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';
import {
  futureTimeMessage,
  presenceAt,
  readingTime,
  TIME_OF_DAY,
  timeNow,
  today,
} from '../attendance/checkTimes';
import { ChildRow } from '../people/ChildRow';
import { FormButtons } from '../parts/FormButtons';
import { isTemperature } from './temperatureEntry';
import { TemperaturePickerView } from './TemperaturePickerView';
import type { TemperatureChild } from '../types';
import { useSaveAndClose } from '../parts/useSave';

export interface ChildHealthTempModalProps {
  visible: boolean;
  closeModal: () => void;
  /** Told the temperature and the time of day; the day is the caller's own. */
  handleCheckin: (temperature: string | undefined, time: string) => unknown;
  childData: TemperatureChild;
  /** "DD MMM YYYY"; today unless said. */
  date?: string;
  t: Translate;
}

/** One child's temperature. What is entered stays while the sheet is hidden, but never passes to another child. */
export const ChildHealthTempModal = (props: ChildHealthTempModalProps) => (
  <Form key={props.childData?.ID} {...props} />
);

/**
 * The default date is worked out on each render, not once, so without the prop the day follows the
 * clock.
 */
function Form({
  visible,
  closeModal,
  handleCheckin,
  childData,
  date = today(),
  t,
}: ChildHealthTempModalProps) {
  // Undefined until the picker reports a value. The default body temperature shown meanwhile is
  // for display; submit sends this state and never that default.
  const [temperature, setTemperature] = useState<string>();
  // timeNow is passed as a function, so it runs once when the form mounts. A later render, or
  // showing the sheet again while the form is still mounted, keeps the time that was there.
  const [time, setTime] = useState(timeNow);
  // The chosen time goes through readingTime with the child before it is sent, so the caller gets
  // that result and not the raw state. closeModal is wrapped so that it is called without
  // arguments.
  const { submit, isSaving, close } = useSaveAndClose(
    () => handleCheckin(temperature, readingTime(time, childData)),
    () => closeModal(),
    visible,
  );
  // Presence is judged at the chosen time, not at the present moment, so changing the time can
  // raise or clear the message.
  const isHere = presenceAt(date, time, childData) === 'here';
  // A future time is named ahead of absence, so one message shows even when both apply. An empty
  // string means no problem: it hides the text and leaves the other conditions to decide about
  // submit.
  const problem = futureTimeMessage(t, time) || (isHere ? '' : t('common.childNotInSchool'));
  // Submit needs a valid temperature, no problem and no save under way; the last keeps a second
  // tap from sending the same reading twice.
  return (
    <Sheet
      visible={visible}
      isTall
      title="Add Temperature"
      onArrow={close}
      contentStyle={styles.content}
      footer={
        <FormButtons
          buttonHeight={baseStyles.btnHeight42}
          left={{ name: t('common.cancel'), handleClick: close }}
          right={{
            name: t('common.submit'),
            disabled: !isTemperature(temperature) || !!problem || isSaving,
            handleClick: submit,
          }}
        />
      }
    >
      <ChildRow child={childData} />
      <DateTimePicker
        pickerMode="time"
        pickerFomat={TIME_OF_DAY}
        dateTime={time}
        placeHolderText={t('common.time')}
        labelText={t('common.time')}
        onDateTimeChange={setTime}
      />
      {!!problem && <StyledText style={styles.error}>{problem}</StyledText>}
      <TemperaturePickerView
        t={t}
        temperature={temperature ?? KitConstants.DEFAULT_BODY_TEMPERATURE}
        handleChange={setTemperature}
        setButtonStatus={() => {}}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12 },
  error: { color: baseStyles.darkRed, fontFamily: baseStyles.latoRegular, fontSize: baseStyles.bodyFontSize },
});
