/*
 * Asks for a date or time through an HTML input inside a dialog. The input's text is the state; it
 * starts from `value`, is parsed on each draw, and goes to `onConfirm` as a `Date` when confirmed.
 * Cancelling, going back and a tap outside all end in `onCancel`, without a pick.
 */
import { useState } from 'react';
import { formatDate, readDate } from '../../core/dates';
import { Dialog } from '../base/Dialog';
import { TextButton } from '../notices/TextButton';
import { baseStylesV2, SharedConfig } from '../theme';
import type { PickerWindowProps } from './DatePicker';

const { neutral } = baseStylesV2.baseColor;

/**
 * The forms in which HTML inputs exchange their value, whatever the browser displays: 2:30 PM is
 * "14:30". With another pattern the input would stay blank.
 */
const patterns = { date: 'YYYY-MM-DD', time: 'HH:mm' };

/** The browser's own date or time input. */
export default function PickerWindow({ mode, onConfirm, onCancel, ...props }: PickerWindowProps) {
  const pattern = patterns[mode];
  const [text, setText] = useState(() => formatDate(props.value, pattern));
  // A cleared input gives an empty text, which is no valid date, so confirming is blocked until it
  // is filled again.
  const picked = readDate(text, pattern);
  const name = mode === 'time' ? 'Time' : 'Date';

  return (
    <Dialog
      label={name}
      onBack={onCancel}
      onTapOutside={onCancel}
      buttons={
        <>
          <TextButton text={props.cancelText} textStyle={{ color: neutral.darkGrey }} onPress={onCancel} />
          <TextButton
            text={props.confirmText}
            disabled={!picked.isValid()}
            textStyle={{ color: SharedConfig.Colors.primaryTextColor }}
            onPress={() => onConfirm(picked.toDate())}
          />
        </>
      }
    >
      <input
        type={mode}
        aria-label={name}
        value={text}
        min={formatDate(props.minimum, pattern)}
        max={formatDate(props.maximum, pattern)}
        step={mode === 'time' && props.minuteInterval ? props.minuteInterval * 60 : undefined}
        onChange={event => setText(event.target.value)}
        style={input}
      />
    </Dialog>
  );
}

const input = {
  font: `${baseStylesV2.fontSize.size18}px ${baseStylesV2.fontFamily.regular}`,
  color: neutral.darkestGrey,
  padding: 12,
  border: `1px solid ${neutral.lightGrey}`,
  borderRadius: baseStylesV2.borderRadius.radius6,
};
