/*
 * Shows the time of a temperature reading and the reading itself, followed by a mark that says
 * whether it is below the fever threshold. The threshold comes from a hook, and as long as it is
 * undefined the reading stands without a mark.
 */
import { View } from 'react-native';
import { KitConstants } from '../../core/constants/kit';
import { formatDate } from '../../core/dates';
import type { Translate } from '../../i18n/t';
import { Icon } from '../Icon';
import { StyledText } from '../StyledText';
import { baseStylesV2 } from '../theme';
import { useFeverThreshold } from '../useFeverThreshold';
import { timeTemperatureInfoStyles as styles } from './timeTemperatureInfoStyles';
import { sign } from '../base/screenReader';

export interface TimeTemperatureInfoProps {
  /**
   * The time is read as "YYYY-MM-DD HH:mm:ss": "2024-03-01 15:05:00" shows as "03:05 PM".
   */
  item: { time: string; temperature?: number | string | null };
  /** For what a screen reader says of the mark. */
  t?: Translate;
}

export function TimeTemperatureInfo({ item: { time, temperature }, t }: TimeTemperatureInfoProps) {
  const threshold = useFeverThreshold();

  // A missing or zero temperature shows the default text and counts as 0 for the mark. The
  // threshold itself is already too high: with 37.5 as the threshold, 37.4 is normal and 37.5 is
  // high.
  return (
    <View style={styles.flexOne}>
      <StyledText style={styles.timeTextStyle}>
        {formatDate(time, 'hh:mm A', 'YYYY-MM-DD HH:mm:ss')}
      </StyledText>
      <View style={styles.temperatureView}>
        <StyledText style={styles.goodTempStyle}>
          {Number(temperature) ? `${temperature}ºC` : KitConstants.DEFAULT_BODY_TEMPERATURE}
        </StyledText>
        {threshold !== undefined && <Mark isGood={Number(temperature || 0) < threshold} t={t} />}
      </View>
    </View>
  );
}

const { success, error } = baseStylesV2.baseColor.status;

/**
 * The icon differs only in shape and colour, so the wrapper gives a screen reader the word for it.
 * Without t that word is the English one.
 */
const Mark = ({ isGood, t }: { isGood: boolean; t?: Translate }) => (
  <View {...sign(isGood ? (t?.('common.normal') ?? 'Normal') : 'High')}>
    <Icon
      set="material"
      name={isGood ? 'check-circle' : 'error'}
      size={20}
      color={isGood ? success : error}
    />
  </View>
);
