/*
 * Lists requests of either kind in a scroll view that can be pulled to reload, ordered by the time
 * that the caller's `timeOf` picks. With no requests it shows an `EmptyList` instead.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { EmptyList, type EmptyListProps } from '../../../kit/lists/EmptyList';
import { RefreshControl } from '../../../kit/lists/RefreshControl';

interface Props<Draft> {
  requests: {
    data?: Draft[];
    state: EmptyListProps['state'];
    isReloading: boolean;
    reload: () => Promise<void>;
  };
  /** What to say when there are none. */
  none: string;
  /** For the time of a draft, by which they are ordered. */
  timeOf: (draft: Draft) => string | undefined;
  /**
   * Goes to `map` as it is, so the node it returns must bring its own key.
   */
  children: (draft: Draft) => ReactNode;
}

/** The latest request first. */
export function RequestList<Draft>({ requests, none, timeOf, children }: Props<Draft>) {
  const { data = [], state, isReloading, reload } = requests;
  // Copied first, because `sort` would reorder the caller's array in place. Times are compared as
  // text, so they need a format that sorts that way, with the year first; a draft without a time
  // counts as '' and ends up last.
  const sorted = [...data].sort((a, b) => (timeOf(b) ?? '').localeCompare(timeOf(a) ?? ''));
  return (
    <ScrollView
      tabIndex={0}
      style={styles.list}
      contentContainerStyle={styles.content}
      refreshControl={<RefreshControl refreshing={isReloading} onRefresh={reload} />}
    >
      {sorted.length ? (
        sorted.map(children)
      ) : (
        <EmptyList state={state} onRetry={reload} style={styles.none}>
          {none}
        </EmptyList>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { flexGrow: 1, gap: 12, paddingVertical: 12, paddingBottom: 90 },
  none: { flexGrow: 1 },
});
