/*
 * Draws one child of the bulk sheet: a row with a checkbox, a block with the temperature, and a
 * picker below it when open. It keeps no state; taps and entered values go up through the
 * callbacks and come back as new props. The text and the fever mark both come from the same
 * temperature, through temperatureEntry.
 */
import { StyleSheet, View } from 'react-native';
import type { Translate } from '../../../i18n/t';
import { Checkbox } from '../../../kit/forms/Checkbox';
import { baseStyles, SharedConfig } from '../../../kit/theme';
import { getChildName } from '../../Utils';
import { ChildRow } from '../people/ChildRow';
import { TemperatureBlock } from './TemperatureBlock';
import { isFever, shownTemperature, type Temperature } from './temperatureEntry';
import { TemperaturePicker } from './TemperaturePicker';
import type { TemperatureChild } from '../types';

export interface ChildCardProps {
  t: Translate;
  childData: TemperatureChild;
  temperature: Temperature;
  /**
   * Passed to isFever along with the temperature; it plays no part in the text shown.
   */
  thresholdTemperature?: number;
  selected: boolean;
  /**
   * Puts the "not in school" message on the block. Ticks and entered values are still passed up,
   * so the parent decides what they mean for such a child.
   */
  isDisabled: boolean;
  /**
   * The picker is mounted only while this is true. The value survives closing because the parent
   * holds it.
   */
  showTempPicker: boolean;
  handleSelectChild: () => void;
  handleTempPicker: () => void;
  /**
   * Told the entry as text, so turning it into a number is left to the receiver.
   */
  handleTemperature: (value: string) => void;
}

/** A child of the list, to tick and to give its own temperature. */
export const ChildCard = ({ t, childData, temperature, ...props }: ChildCardProps) => (
  <View style={styles.card}>
    <ChildRow child={childData}>
      <Checkbox
        isChecked={props.selected}
        label={getChildName(childData)}
        isLabelHidden
        iconColor={SharedConfig.Colors.primaryColor}
        onChecked={props.handleSelectChild}
      />
    </ChildRow>
    <TemperatureBlock
      t={t}
      name={getChildName(childData)}
      text={shownTemperature(temperature)}
      isFever={isFever(temperature, props.thresholdTemperature)}
      isOpen={props.showTempPicker}
      problem={props.isDisabled ? t('common.childNotInSchool') : undefined}
      onPress={props.handleTempPicker}
    />
    {props.showTempPicker && (
      <TemperaturePicker showKeyboard temperature={temperature} handleTemperature={props.handleTemperature} />
    )}
  </View>
);

const styles = StyleSheet.create({
  card: { padding: 16, gap: 4, borderBottomWidth: 1, borderBottomColor: baseStyles.borderColor },
});
