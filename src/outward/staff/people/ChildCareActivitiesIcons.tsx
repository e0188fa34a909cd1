/*
 * Draws a row of care activity icons, each with a dot coloured by its status and one of them
 * ringed if asked. The icons and their order come from CARE_JOURNAL_ACTIVITIES.
 */
import { StyleSheet, View } from 'react-native';
import { brand } from '../../../core/config';
import {
  CARE_JOURNAL_ACTIVITIES,
  CARE_JOURNAL_DUE_STATUS_COLOR,
  CARE_JOURNAL_STATUS,
  CARE_JOURNAL_UPCOMING_STATUS_COLOR,
} from '../../constants';
import { CareJournalIconList } from '../../../kit/carejournal/CareJournalIconList';
import { baseStylesV2 } from '../../../kit/theme';
import { StatusDot } from './StatusDot';

/**
 * The keys are the statuses of CARE_JOURNAL_STATUS, not the small-case ones that ChildAvatar uses.
 */
const dots = {
  [CARE_JOURNAL_STATUS.DUE]: CARE_JOURNAL_DUE_STATUS_COLOR,
  [CARE_JOURNAL_STATUS.UPCOMING]: CARE_JOURNAL_UPCOMING_STATUS_COLOR,
};

export interface ChildCareActivitiesIconsProps {
  milkStatus?: string;
  feedStatus?: string;
  diapperStatus?: string;
  sleepStatus?: string;
  /** The name of the icon that is ringed. */
  isSelected?: string;
}

export function ChildCareActivitiesIcons({ isSelected, ...props }: ChildCareActivitiesIconsProps) {
  const { MILK, FEED, DIAPPER, NAP } = CARE_JOURNAL_ACTIVITIES;
  // Keyed by activity name so that the loop below can look each one up. An activity added to the
  // constants but not here still gets its icon, with an empty status.
  const statuses: Record<string, string | undefined> = {
    [MILK]: props.milkStatus,
    [FEED]: props.feedStatus,
    [DIAPPER]: props.diapperStatus,
    [NAP]: props.sleepStatus,
  };
  return (
    <View style={styles.row}>
      {Object.values(CARE_JOURNAL_ACTIVITIES).map(name => (
        <View key={name} style={name === isSelected && styles.selected}>
          <StatusDot status={statuses[name] ?? ''} colors={dots} />
          <CareJournalIconList iconName={name} iconColor={brand.staffIconGround} />
        </View>
      ))}
    </View>
  );
}

/**
 * The ring's border pushes its icon down by 3, and top: -3 lifts it level with the others again.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-evenly' },
  selected: {
    top: -3,
    borderWidth: 3,
    borderRadius: 30,
    borderColor: baseStylesV2.baseColor.neutral.navy,
  },
});
