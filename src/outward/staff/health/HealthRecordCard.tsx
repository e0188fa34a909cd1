/*
 * Lays out one day's readings as a row: the date in capitals, a numbered line for each entry of
 * `tempList`, and a chevron at the right. Each line works out for itself whether its reading is
 * high, and that one answer picks the text colour, the icon and the icon's colour, so the three
 * cannot disagree. No state is kept; what is shown follows from the props.
 */
import { StyleSheet, View } from 'react-native';
import { KitConstants } from '../../../core/constants/kit';
import { formatDate, type DateValue } from '../../../core/dates';
import type { Translate } from '../../../i18n/t';
import { Icon } from '../../../kit/Icon';
import { StyledText, StyledTextV2 } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2, SharedConfig } from '../../../kit/theme';
import { TIME_OF_DAY } from '../attendance/checkTimes';
import type { Temperature } from './temperatureEntry';

const { status, neutral } = baseStylesV2.baseColor;

export interface HealthRecordCardProps {
  /**
   * With null or no list the card still shows its date, with no lines under it.
   */
  tempList?: { time?: string; temperature?: Temperature }[] | null;
  date: DateValue;
  /**
   * Without it the card falls back to English words.
   */
  t?: Translate;
}

/** A day's temperatures, each marked. Here the threshold is fixed, and itself still normal. */
export const HealthRecordCard = ({ tempList, date, t }: HealthRecordCardProps) => (
  <View style={styles.card}>
    <View style={styles.lines}>
      <StyledText h4 style={{ color: SharedConfig.Colors.primaryTextColor }}>
        {formatDate(date, 'ddd DD MMM YYYY').toUpperCase()}
      </StyledText>
      {tempList?.map(({ time, temperature }, at) => {
        // `Number` turns a missing or non-numeric temperature into NaN, which compares as false,
        // so such a line is not high. Its text, like that for 0, is the word for normal in place
        // of a figure.
        const isHigh = Number(temperature) > KitConstants.BAD_TEMPERATURE_THRESHOLD;
        return (
          <View key={at} style={styles.line}>
            <StyledTextV2 h8 style={styles.time}>
              {`${t ? t('health.temp') : 'Temp'}. ${at + 1} - ${formatDate(time, TIME_OF_DAY)}`}
            </StyledTextV2>
            <StyledTextV2 h8 style={{ color: isHigh ? status.error : neutral.darkerGrey }}>
              {Number(temperature) ? `${temperature}ºC` : t ? t('common.normal') : 'Normal'}
            </StyledTextV2>
            <Icon
              set="material"
              name={isHigh ? 'error' : 'check-circle'}
              color={isHigh ? status.error : status.success}
            />
          </View>
        );
      })}
    </View>
    <Icon set="material" name="chevron-right" size={24} />
  </View>
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: baseStyles.borderColor,
  },
  lines: { flex: 1, gap: 6 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  time: { flex: 1, color: neutral.darkerGrey },
});
