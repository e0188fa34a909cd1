/*
 * Lists children found by a search, along with its spinner and its empty message. A press on a row
 * hands the child's ID to childProfileRouting, after closing the surrounding modal if there is
 * one.
 */
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { Touch } from '../../../kit/base/Touch';
import { untilWindowsGone } from '../../../kit/base/windowTurn';
import type { Pictured } from '../photoOf';
import { ChildRow } from './ChildRow';
import type { Named } from '../types';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';

export interface ChildListEntry extends Named, Pictured {
  /**
   * Keys the row as well, so it must be unique within the list.
   */
  ID: number;
  currentClass?: { class?: { label?: string | null } | null } | null;
}

export interface ChildListProps {
  list?: readonly ChildListEntry[] | null;
  childProfileRouting?: (ID: number) => void;
  /** Closes the modal around the list, then calls back. */
  disableModal?: (done: () => void) => void;
  isStaffList?: boolean;
  /**
   * An empty list shows its message only once done is set; before that the box stays blank.
   */
  searchStatus?: { loading?: boolean; done?: boolean };
  emptyResultText?: string;
}

/** The children that a search has found. */
export function ChildList({ list, searchStatus, isStaffList, disableModal, ...props }: ChildListProps) {
  // With disableModal the order is: the modal closes, 400 ms pass, untilWindowsGone resolves, and
  // then the route is taken. Without it the route is taken at once.
  const open = (ID: number) => {
    const route = () => props.childProfileRouting?.(ID);
    // A host's own window takes its time to go, too.
    if (disableModal) disableModal(() => void setTimeout(() => void untilWindowsGone().then(route), 400));
    else route();
  };
  // "handled" lets the first tap on a row count while the keyboard is up, rather than just putting
  // the keyboard away.
  return (
    <View style={[styles.box, !isStaffList && styles.low]}>
      <ScrollView nestedScrollEnabled keyboardShouldPersistTaps="handled" style={styles.white}>
        {searchStatus?.loading && (
          <ActivityIndicator aria-label="Loading" color={baseStyles.primaryColor} style={styles.spinner} />
        )}
        {searchStatus?.done && !list?.length && (
          <View style={[styles.low, styles.empty]}>
            <StyledText h4 style={{ color: baseStyles.lightGrey }}>
              {props.emptyResultText || 'No Children'}
            </StyledText>
          </View>
        )}
        {list?.map(child => (
          <Touch key={child.ID} onPress={() => open(child.ID)} style={styles.row}>
            <ChildRow child={{ ...child, childClassAt: isStaffList ? undefined : child.currentClass }} />
          </Touch>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * The height of 273 is three rows of 91. A staff list goes without it and grows with its rows,
 * which also show no class.
 */
const styles = StyleSheet.create({
  box: { width: '100%' },
  low: { height: 273 },
  white: { backgroundColor: baseStyles.white },
  spinner: { padding: 10 },
  empty: { alignItems: 'center', justifyContent: 'center' },
  row: {
    height: 91,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderWidth: 2,
    borderColor: '#e8e8e8',
  },
});
