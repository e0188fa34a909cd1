/*
 * Lays out readings as cards in a wrapping grid, and draws nothing for an empty list, as the
 * component then returns false.
 */
import { StyleSheet, View } from 'react-native';
import type { Translate } from '../../../i18n/t';
import { TimeTemperatureInfo, type TimeTemperatureInfoProps } from '../../../kit/cards/TimeTemperatureInfo';
import { timeTemperatureInfoStyles } from '../../../kit/cards/timeTemperatureInfoStyles';

export interface TimeTemperatureListProps {
  /**
   * `ID` serves as the React key, so it has to be unique within the list.
   */
  lists: (TimeTemperatureInfoProps['item'] & { ID: number | string })[];
  t?: Translate;
}

/** Readings, two to a row. */
export const TimeTemperatureList = ({ lists, t }: TimeTemperatureListProps) =>
  lists.length > 0 && (
    <View style={[timeTemperatureInfoStyles.growContainer, styles.grid]}>
      {lists.map(reading => (
        <View key={reading.ID} style={[timeTemperatureInfoStyles.marginBottom15, styles.cell]}>
          <TimeTemperatureInfo item={reading} t={t} />
        </View>
      ))}
    </View>
  );

/**
 * Half the width for each cell makes the third reading start a new row; with five readings the
 * last row is half filled.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '50%' },
});
