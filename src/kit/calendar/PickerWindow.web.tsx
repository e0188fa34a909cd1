import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatDate, readDate } from '../../core/dates';
import { Backdrop } from '../base/Backdrop';
import { Window } from '../base/Window';
import { TextButton } from '../notices/TextButton';
import { baseStylesV2, SharedConfig } from '../theme';
import type { PickerWindowProps } from './DatePicker';

const { neutral } = baseStylesV2.baseColor;

const patterns = { date: 'YYYY-MM-DD', time: 'HH:mm' };

/** The browser's own date or time input. */
export default function PickerWindow({ mode, onConfirm, onCancel, ...props }: PickerWindowProps) {
  const pattern = patterns[mode];
  const [text, setText] = useState(() => formatDate(props.value, pattern));
  const picked = readDate(text, pattern);
  const name = mode === 'time' ? 'Time' : 'Date';

  return (
    <Window onRequestClose={onCancel} aria-label={name}>
      <View style={styles.window}>
        <Backdrop color="rgba(0,0,0,0.4)" onPress={onCancel} />
        <View style={styles.card}>
          <input
            type={mode}
            aria-label={name}
            autoFocus
            value={text}
            min={formatDate(props.minimum, pattern)}
            max={formatDate(props.maximum, pattern)}
            step={mode === 'time' && props.minuteInterval ? props.minuteInterval * 60 : undefined}
            onChange={event => setText(event.target.value)}
            style={input}
          />
          <View style={styles.buttons}>
            <TextButton text={props.cancelText} textStyle={{ color: neutral.darkGrey }} onPress={onCancel} />
            <TextButton
              text={props.confirmText}
              disabled={!picked.isValid()}
              textStyle={{ color: SharedConfig.Colors.primaryTextColor }}
              onPress={() => onConfirm(picked.toDate())}
            />
          </View>
        </View>
      </View>
    </Window>
  );
}

const input = {
  font: `${baseStylesV2.fontSize.size18}px ${baseStylesV2.fontFamily.regular}`,
  color: neutral.darkestGrey,
  padding: 12,
  border: `1px solid ${neutral.lightGrey}`,
  borderRadius: baseStylesV2.borderRadius.radius6,
};

const styles = StyleSheet.create({
  window: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  card: { width: 300, padding: 20, paddingBottom: 10, borderRadius: 8, backgroundColor: neutral.white },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', columnGap: 20, marginTop: 10 },
});
