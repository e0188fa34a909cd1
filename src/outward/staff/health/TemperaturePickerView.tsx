/*
 * Shows a temperature as a block that opens and closes a keypad below it. Only the open state
 * lives here; the value goes from the keypad to the caller through `handleChange` and comes back
 * as `temperature`. The keypad is mounted anew at each opening, which is when it reads the current
 * temperature.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { Translate } from '../../../i18n/t';
import { defaultTheme } from '../../../kit/theme';
import { useFeverThreshold } from '../../../kit/useFeverThreshold';
import { TemperatureBlock } from './TemperatureBlock';
import { isFever, shownTemperature, type Temperature, type TemperatureEntry } from './temperatureEntry';
import { TemperaturePicker } from './TemperaturePicker';

export interface TemperaturePickerViewProps {
  t: Translate;
  /** The caller keeps it: pass back what `handleChange` reports. */
  temperature?: Temperature;
  handleChange: (value: string) => void;
  /** Told each entry that can be recorded. */
  setButtonStatus: (entry: TemperatureEntry) => void;
  /** Told whether the keypad was open before the press. */
  toggleAction?: (wasOpen: boolean) => void;
  /**
   * Leaves the text empty while there is no temperature, in place of the default one.
   */
  hideDefaultTemp?: boolean;
}

/** A temperature with its keypad under it. */
export function TemperaturePickerView({
  t,
  temperature,
  hideDefaultTemp,
  ...props
}: TemperaturePickerViewProps) {
  // While this is undefined no value counts as fever; a value equal to it does.
  const threshold = useFeverThreshold();
  const [isOpen, setOpen] = useState(false);
  return (
    <View>
      <TemperatureBlock
        t={t}
        text={hideDefaultTemp && !temperature ? '' : shownTemperature(temperature)}
        isFever={isFever(temperature, threshold)}
        isOpen={isOpen}
        onPress={() => {
          // Both lines use the `isOpen` of this render: the first press tells false and then opens
          // the keypad.
          props.toggleAction?.(isOpen);
          setOpen(!isOpen);
        }}
      />
      {isOpen && (
        <TemperaturePicker
          temperature={temperature}
          showInput={false}
          showKeyboard
          marginBetween={defaultTheme.margin25}
          handleTemperature={props.handleChange}
          setTemperatureMarked={props.setButtonStatus}
        />
      )}
    </View>
  );
}
