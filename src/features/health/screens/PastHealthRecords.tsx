/*
 * Lists the active child's health checks of a month by day, with the school's own descriptions of
 * what was found. The checks come from useHealthMonth and are grouped by mapDataByDay; the
 * descriptions come from config codes that are fetched separately. Either may arrive first, and
 * the cards fill in once both are there.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ConfigCode } from '../../../core/types';
import { AppConstants } from '../../../core/constants/app';
import { formatDate } from '../../../core/dates';
import { getSchoolId } from '../../../core/storage';
import { mapDataByDay } from '../healthDays';
import { t } from '../../../i18n/t';
import { CustomScrollView } from '../../../kit/lists/CustomScrollView';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { findAllConfigCategory } from '../../events/actions/findAllConfigCategory';
import { hasHealthRecord, shownChecks } from '../shownChecks';
import { dayCard } from './dayCardStyles';
import { HealthMonthPage } from './HealthMonthPage';
import { useHealthMonth } from './useHealthMonth';

type Day = ReturnType<typeof mapDataByDay>[number];

export default function PastHealthRecords() {
  const dispatch = useAppDispatch();
  const month = useHealthMonth();
  const codes = useAppSelector(state => state.allConfigCategory.data?.data?.findAllConfigByCategory?.data);

  // A text rather than the Dayjs object, which may be a new one on each render and would then run
  // the effect again. Two days of the same month give the same text, so the codes are fetched once
  // on opening and again when the month changes.
  const shownMonth = month.date.format('YYYY-MM');
  useEffect(() => {
    const fetchHealthCheckTypes = async () => {
      // The school's ID is read asynchronously and has to be there before the codes can be asked
      // for.
      const fkSchool = Number(await getSchoolId());
      await dispatch(findAllConfigCategory(AppConstants.HEALTH_CHECK_TYPE, { fkSchool }));
    };
    void fetchHealthCheckTypes();
  }, [dispatch, shownMonth]);

  // mapDataByDay reads only the first group. The filter must therefore come before it, so that
  // this group is one with a check other than "others". If none is left, there are no days and the
  // page shows its empty text.
  const days = mapDataByDay(
    month.date,
    month.records.filter(hasHealthRecord).map(record => ({ healthChecks: record.HealthCheckRecords })),
  );
  return (
    <HealthMonthPage
      title={t('health.healthRecords')}
      onMonthChange={month.setDate}
      state={month.state}
      onRetry={month.reload}
      emptyText={t('health.noHealthRecords')}
      isEmpty={!days.length}
    >
      <CustomScrollView>
        {days.map(day => (
          <HealthRecord key={day.date} item={day} allConfigCategory={codes ?? []} />
        ))}
      </CustomScrollView>
    </HealthMonthPage>
  );
}

/**
 * One day's card. Until the codes have come it gets an empty list, shownChecks finds no
 * descriptions and only the date is drawn. The index is the key because mapDataByDay doesn't carry
 * the checks' IDs over. Missing or empty remarks show as "-".
 */
const HealthRecord = ({ item, allConfigCategory }: { item: Day; allConfigCategory: ConfigCode[] }) => (
  <View style={dayCard.card}>
    <StyledText style={dayCard.date}>{formatDate(item.date, 'DD MMM YYYY')}</StyledText>
    {shownChecks(item.healthChecks, allConfigCategory).map(({ time, descriptions, remarks }, index) => (
      <View key={index} style={styles.check}>
        <StyledText style={styles.time}>{formatDate(time, 'hh:mm A')}</StyledText>
        <StyledText style={styles.types}>{descriptions.join(', ')}</StyledText>
        <StyledText style={styles.remarks}>{remarks || '-'}</StyledText>
      </View>
    ))}
  </View>
);

const { font, baseColor } = baseStylesV2;

const styles = StyleSheet.create({
  check: { marginTop: 20, gap: 4 },
  time: { ...font.h8, color: baseStyles.textLightGrey },
  types: { ...font.h6, color: baseColor.neutral.darkestGrey },
  remarks: { ...font.h8, color: baseColor.neutral.darkestGrey },
});
