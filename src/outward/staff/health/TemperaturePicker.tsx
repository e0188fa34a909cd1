/*
 * Lets a temperature be entered with two presses, one for the degrees and one for the tenth, and
 * tells the caller of each change. The entry is state of the component: it is read from
 * `temperature` at mount, replaced by `press`, and handed on through `report`. The key table
 * drives the drawing as well as the entry, since a key's `keyType` picks both its width and the
 * part of the entry that it sets. A later change of the `temperature` prop does not reach an open
 * keypad.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touch } from '../../../kit/base/Touch';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import {
  isWhole,
  noEntry,
  readEntry,
  writeEntry,
  type Temperature,
  type TemperatureEntry,
} from './temperatureEntry';
import { TextBox } from './TextBox';

interface Key {
  id: number;
  keyName: string;
  keyValue?: number;
  /**
   * Also names the field a key fills: 'temp' sets `tempVal`, 'decimal' sets `decimalVal`. 'cancel'
   * has no such field and is handled apart.
   */
  keyType: 'temp' | 'decimal' | 'cancel';
}

/**
 * Degrees first, then two tenths. The key table relies on three values a row: at index 3 stands
 * 37, and 3 % 3 is 0, so it becomes a degrees key, while 3 and 4 after it become tenths.
 */
const rows = [
  [36, 1, 2],
  [37, 3, 4],
  [38, 5, 6],
  [39, 7, 8],
  [40, 9, 0],
];

export const temperatureDigitalKeys: Key[] = [
  ...rows.flat().map((value, at) => ({
    id: at + 1,
    keyName: String(value),
    keyValue: value,
    keyType: at % 3 ? ('decimal' as const) : ('temp' as const),
  })),
  { id: 16, keyName: 'Cancel', keyType: 'cancel' },
];

export interface TemperaturePickerProps {
  /** Told the entry at the start and after every key: "38.5" once it is whole, "38" or "0.5" before. */
  handleTemperature: (value: string) => void;
  /**
   * Called with whole entries only, and before `handleTemperature` gets the same entry as text.
   */
  setTemperatureMarked?: (entry: TemperatureEntry) => void;
  temperature?: Temperature;
  showKeyboard?: boolean;
  showInput?: boolean;
  /**
   * Its presence also decides whether the Cancel key is drawn.
   */
  goBack?: () => void;
  marginBetween?: number;
}

/** Degrees with one key, the tenth with another, in any order. */
export function TemperaturePicker({
  temperature,
  showKeyboard = false,
  showInput = true,
  goBack,
  marginBetween = baseStyles.margin40,
  ...props
}: TemperaturePickerProps) {
  const [entry, setEntry] = useState(() => readEntry(temperature));
  // `showKeyboard` counts at mount only; after that a press on the boxes opens the keys, and
  // nothing here closes them.
  const [hasKeys, setHasKeys] = useState(showKeyboard);

  const report = (next: TemperatureEntry) => {
    if (isWhole(next)) props.setTemperatureMarked?.(next);
    props.handleTemperature(writeEntry(next));
  };
  // Tells the empty entry first, then what was read: 37.6 gives "0", then "37.6". The comparison
  // is by identity and works because `readEntry` returns the shared `noEntry` when there is no
  // temperature.
  const reportStart = useEffectEvent(() => {
    report(noEntry);
    if (entry !== noEntry) report(entry);
  });
  useEffect(() => reportStart(), []);

  const press = ({ keyType, keyValue }: Key) => {
    // Worked out once for both the state and the report, since `entry` keeps its old value until
    // the next render. `??` lets the key 0 through as a number, where `||` would turn it into a
    // missing tenth.
    const next =
      keyType === 'cancel'
        ? noEntry
        : { ...entry, [`${keyType}Val` as keyof TemperatureEntry]: keyValue ?? '' };
    setEntry(next);
    if (keyType === 'cancel') goBack?.();
    report(next);
  };

  return (
    <View>
      {showInput && (
        <Touch style={styles.boxes} aria-expanded={hasKeys} onPress={() => setHasKeys(true)}>
          <TextBox value={entry.tempVal} placeholder="36" fieldWidth={90} />
          <StyledText temperature>.</StyledText>
          <TextBox value={entry.decimalVal} placeholder="5" fieldWidth={50} />
          <StyledText temperature>°C</StyledText>
        </Touch>
      )}
      {hasKeys && (
        <View style={[styles.keys, { marginTop: marginBetween }]}>
          {temperatureDigitalKeys
            .filter(({ keyType }) => goBack || keyType !== 'cancel')
            .map(key => (
              <KeyButton
                key={key.id}
                {...key}
                isChosen={key.keyType !== 'cancel' && entry[`${key.keyType}Val`] === key.keyValue}
                onPress={() => press(key)}
              />
            ))}
        </View>
      )}
    </View>
  );
}

const KeyButton = ({ keyName, keyType, isChosen, onPress }: Key & { isChosen: boolean; onPress(): void }) => (
  <View style={[styles.cell, widths[keyType]]}>
    <Touch
      aria-pressed={isChosen}
      onPress={onPress}
      style={[styles.key, { backgroundColor: isChosen ? navy : paleGrey }]}
    >
      <StyledText h3 style={{ color: isChosen ? paleGrey : navy }}>
        {keyName}
      </StyledText>
    </Touch>
  </View>
);

/**
 * Read only while a component draws, by when the module has run to its end, so these constants can
 * stand below their users.
 */
const { navy, lightGrey } = baseStylesV2.baseColor.neutral;
const paleGrey = `${lightGrey}90`;

/**
 * One degrees key and two tenths fill a line, 50 + 25 + 25, so the wrapping keeps the rows of the
 * table. Cancel takes a line of its own.
 */
const widths = { temp: { width: '50%' }, decimal: { width: '25%' }, cancel: { width: '100%' } } as const;

const styles = StyleSheet.create({
  boxes: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'center', gap: 6 },
  keys: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { padding: 4 },
  key: { minHeight: 48, alignItems: 'center', justifyContent: 'center', borderRadius: 6 },
});
