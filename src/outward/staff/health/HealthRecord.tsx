/*
 * Draws a card for a child with the health checks of a day, each with its time, observations and
 * remark. describeChecks first joins the stored checks with the known observation types and
 * returns the labels to print; when it returns nothing, no card is drawn. The add button hands the
 * whole item to the parent and changes nothing here.
 */
import { StyleSheet, View } from 'react-native';
import { DATE_TIME_FORMAT } from '../../constants';
import { formatDate, now, readDate } from '../../../core/dates';
import { Icon } from '../../../kit/Icon';
import { StyledText, StyledTextV2 } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { getChildName } from '../../Utils';
import { TIME_OF_DAY } from '../attendance/checkTimes';
import { ChildRow } from '../people/ChildRow';
import { HealthButton } from './HealthButton';
import type { TemperatureChild } from '../types';
import { describeChecks, type HealthCheck } from './dayChecks';
import type { HealthObservationType } from './healthForm';

export interface HealthRecordItem {
  child?: TemperatureChild | null;
  /**
   * Null or left out is allowed and goes to describeChecks as it stands.
   */
  healthChecks?: HealthCheck[] | null;
}

export interface HealthRecordProps {
  item: HealthRecordItem;
  /** "DD MMM YYYY" */
  date?: string;
  /**
   * Used only to describe the checks; the number of types has no other effect on the card.
   */
  injuryTypes?: readonly HealthObservationType[] | null;
  /**
   * Gets the item and not just the child, so the parent also has the checks already made. Without
   * it the button still shows, but a press does nothing.
   */
  toggleHealthModal?: (open: true, item: HealthRecordItem) => void;
}

/** A child's health checks of a day; another can be added today, while the child is in the centre. */
export function HealthRecord({ item, date, injuryTypes, toggleHealthModal }: HealthRecordProps) {
  const checks = describeChecks(item.healthChecks, injuryTypes);
  // Leaves before the row and its button are built, so the button adds to a day that already has a
  // check; the first one has to be entered elsewhere.
  if (!checks.length) return null;
  // The date comes as text and is read in its fixed format before being compared with now. This is
  // worked out on each render, so a card left open changes only when it is drawn again.
  const isToday = now().diff(readDate(date, DATE_TIME_FORMAT.DD_MMM_YYYY), 'day') === 0;
  // The button needs both conditions: a child in the centre, and today's date. Labels are joined
  // with a comma and a space, so two observations share one line, and an empty remark becomes "-"
  // so that its line does not look forgotten.
  return (
    <View style={styles.card}>
      <ChildRow child={item.child}>
        {item.child?.currentChildInCentre && isToday && (
          <HealthButton
            label={`Add a health record for ${getChildName(item.child)}`}
            icon={
              <Icon set="material" name="add-circle-outline" size={25} color={baseStyles.darkCharcoalBlack} />
            }
            handleClick={() => toggleHealthModal?.(true, item)}
          />
        )}
      </ChildRow>
      {checks.map(({ ID, time, labels, remarks }) => (
        <View key={ID} style={styles.check}>
          <StyledTextV2 h8 style={styles.time}>
            {formatDate(time, TIME_OF_DAY)}
          </StyledTextV2>
          <StyledText style={styles.labels}>{labels.join(', ')}</StyledText>
          <StyledTextV2 h7 style={styles.remarks}>
            {remarks || '-'}
          </StyledTextV2>
        </View>
      ))}
    </View>
  );
}

/**
 * Checks stand 20 apart while the lines within one are 4 apart, which keeps each time visibly with
 * its own labels and remark.
 */
const styles = StyleSheet.create({
  card: { padding: 16, marginBottom: 5, backgroundColor: baseStyles.white },
  check: { marginTop: 20, gap: 4 },
  time: { color: baseStylesV2.baseColor.status.draft },
  labels: { fontFamily: baseStyles.latoBold, fontSize: 14, color: baseStyles.veryDarkGray },
  remarks: { color: baseStyles.textColor },
});
