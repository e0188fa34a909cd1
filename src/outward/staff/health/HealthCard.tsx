/*
 * Draws a child's row with the day's temperatures below it and, when allowed, a button to add
 * another. It keeps no state: the readings are filtered and renamed on each render for
 * TimeTemperatureList. Pressing the button hands the child to the parent, which has to open the
 * entry sheet.
 */
import { StyleSheet, View } from 'react-native';
import { DATE_TIME_FORMAT } from '../../constants';
import { now, readDate } from '../../../core/dates';
import { Icon } from '../../../kit/Icon';
import { baseStyles } from '../../../kit/theme';
import { getChildName } from '../../Utils';
import { ChildRow } from '../people/ChildRow';
import { HealthButton } from './HealthButton';
import type { Temperature } from './temperatureEntry';
import { TimeTemperatureList, type TimeTemperatureListProps } from './TimeTemperatureList';
import type { TemperatureChild } from '../types';

export interface HealthCardProps extends Pick<TimeTemperatureListProps, 't'> {
  item: {
    child?: TemperatureChild | null;
    healthChecks?: { ID: number | string; time: string; value?: Temperature }[] | null;
  };
  /**
   * Called with true only, so closing is the parent's own matter.
   */
  toggleTemperatureModal: (open: true, child: TemperatureChild) => void;
  /** "DD MMM YYYY" */
  currentDate?: string;
}

/** A child's temperatures of a day; today another can be added, while the child is in the centre. */
export function HealthCard({ item: { child, healthChecks }, ...props }: HealthCardProps) {
  const day = readDate(props.currentDate, DATE_TIME_FORMAT.DD_MMM_YYYY);
  // A missing child, or a date that is left out or invalid, gives no button. Validity is asked
  // before the days are compared.
  const canAdd = !!child?.currentChildInCentre && day.isValid() && now().diff(day, 'day') === 0;
  // Number() turns undefined, null, an empty string and 0 into something falsy, and text that is
  // no number into NaN, so those checks are dropped while "37.6" stays. The kept value is copied
  // unconverted to temperature, the name the list reads, and the parent's records are not changed.
  const readings = (healthChecks ?? [])
    .filter(({ value }) => Number(value))
    .map(check => ({ ...check, temperature: check.value }));
  // The button is drawn only when there is a child, so the empty object in its handler serves the
  // type and is not reached in use.
  return (
    <View style={styles.card}>
      <ChildRow child={child} below={<TimeTemperatureList lists={readings} t={props.t} />}>
        {canAdd && (
          <HealthButton
            label={`Add a temperature for ${getChildName(child)}`}
            icon={
              <Icon set="material" name="add-circle-outline" size={28} color={baseStyles.darkCharcoalBlack} />
            }
            handleClick={() => props.toggleTemperatureModal(true, child ?? {})}
          />
        )}
      </ChildRow>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: 12, borderBottomWidth: 1, borderBottomColor: baseStyles.borderColor },
});
