/*
 * Shows the active child's temperatures of a month, one card a day with the readings in a grid.
 * The checks come page by page from useHealthMonth, are grouped by mapDataByDay and go to a paged
 * list, which gets the same hook result for its paging.
 */
import { Dimensions, StyleSheet, View } from 'react-native';
import { formatDate } from '../../../core/dates';
import { mapDataByDay } from '../healthDays';
import { t } from '../../../i18n/t';
import { TimeTemperatureInfo } from '../../../kit/cards/TimeTemperatureInfo';
import { PagedList } from '../../../kit/lists/PagedList';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';
import { dayCard } from './dayCardStyles';
import { HealthMonthPage } from './HealthMonthPage';
import { useHealthMonth } from './useHealthMonth';

type Day = ReturnType<typeof mapDataByDay>[number];

export default function Temperature() {
  // mapDataByDay orders the days itself but leaves the checks within a day as they came, so this
  // sort decides the order of the readings on a card.
  const month = useHealthMonth({ perPage: 20, sort: '-date,-time' });
  const days = mapDataByDay(
    month.date,
    month.records.map(record => ({ healthChecks: record.HealthCheckRecords })),
  );
  return (
    <HealthMonthPage
      title={t('health.temperatureText')}
      onMonthChange={month.setDate}
      state={month.state}
      onRetry={month.reload}
      emptyText={t('health.noTemperatureRecords')}
      isEmpty={!days.length}
      emptyLook={{ color: baseStyles.textLightGrey, backgroundColor: baseStyles.whiteSmoke }}
    >
      <PagedList
        data={days}
        keyExtractor={({ date }) => date}
        renderItem={({ item }) => <TemperatureRecord record={item} />}
        paging={month}
      />
    </HealthMonthPage>
  );
}

/**
 * Number() drops the checks without a usable reading: undefined gives NaN, and an empty text or 0
 * gives 0, while "36.6" stays.
 */
const TemperatureRecord = ({ record }: { record: Day }) => (
  <View style={dayCard.card}>
    <StyledText style={dayCard.boldDate}>{formatDate(record.date, 'DD MMM YYYY')}</StyledText>
    <View style={styles.grid}>
      {record.healthChecks
        .filter(({ temperature }) => Number(temperature))
        .map(({ time = '', temperature }, index) => (
          <View key={index} style={styles.cell}>
            <TimeTemperatureInfo item={{ time, temperature }} />
          </View>
        ))}
    </View>
  </View>
);

/**
 * Three cells fill a row: 40 is the card's padding of 20 on both sides, so a window 400 wide gives
 * (400 - 40) / 3 = 120 each.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 20, marginTop: 15 },
  cell: { width: (Dimensions.get('window').width - 40) / 3 },
});
