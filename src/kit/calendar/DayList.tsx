import { memo, useEffect, useMemo, useRef, useState, type ReactElement, type ReactNode } from 'react';
import { FlatList, StyleSheet, View, type RefreshControlProps, type ViewToken } from 'react-native';
import { readDate } from '../../core/dates';
import { StyledText, StyledTextV2 } from '../StyledText';
import { baseStylesV2, SharedConfig } from '../theme';
import { isToday, rowsFrom, type AgendaItems, type AgendaRow } from './agendaDays';

export interface DayListProps<Entry> {
  items: AgendaItems<Entry>;
  firstDay: string;
  renderItem: (entry: Entry) => ReactNode;
  hideEmptyDates?: boolean;
  emptyText: string;
  /** The list was scrolled to another day. */
  onDayChange: (dateString: string) => void;
  refreshControl: ReactElement<RefreshControlProps>;
}

/** The entries day by day, from the chosen day on. */
export function DayList<Entry>({ items, firstDay, hideEmptyDates, ...props }: DayListProps<Entry>) {
  const rows = useMemo(() => rowsFrom(items, firstDay, hideEmptyDates), [items, firstDay, hideEmptyDates]);
  const top = useRef(firstDay);
  const isScrolled = useRef(false);

  const follow = ({ viewableItems: [first] }: { viewableItems: ViewToken<AgendaRow<Entry>>[] }) => {
    // The first report tells what the list opened with, which nobody scrolled to.
    if (!isScrolled.current || !first || first.item.dateString === top.current) return;
    top.current = first.item.dateString;
    props.onDayChange(top.current);
  };
  // The list takes one function for good.
  const latest = useRef(follow);
  useEffect(() => void (latest.current = follow));
  const [followLatest] = useState(() => (info: Parameters<typeof follow>[0]) => latest.current(info));

  return (
    <FlatList
      data={rows}
      keyExtractor={(row, at) => `${row.dateString} ${at}`}
      renderItem={({ item: row }) => (
        <Row
          row={row}
          renderItem={props.renderItem as (entry: unknown) => ReactNode}
          emptyText={props.emptyText}
        />
      )}
      ListEmptyComponent={hideEmptyDates ? null : <EmptyText text={props.emptyText} />}
      onScroll={event => {
        if (event.nativeEvent.contentOffset.y > 0) isScrolled.current = true;
      }}
      onViewableItemsChanged={followLatest}
      viewabilityConfig={{ itemVisiblePercentThreshold: 50 }}
      refreshControl={props.refreshControl}
      style={styles.list}
    />
  );
}

interface RowProps {
  row: AgendaRow<unknown>;
  renderItem: (entry: unknown) => ReactNode;
  emptyText: string;
}

/** Drawn again only for another entry, whatever else its owner draws. */
const Row = memo(
  function Row({ row: { dateString, entry, isFirst }, renderItem, emptyText }: RowProps) {
    const date = readDate(dateString);
    const colour = {
      color: isToday(dateString)
        ? SharedConfig.Colors.primaryColor
        : baseStylesV2.baseColor.neutral.darkestGrey,
    };
    return (
      <View style={styles.row}>
        <View style={styles.day}>
          {isFirst && (
            <>
              <StyledTextV2 h8 style={colour}>
                {date.format('ddd').toUpperCase()}
              </StyledTextV2>
              <StyledTextV2 h4 style={colour}>
                {date.date()}
              </StyledTextV2>
            </>
          )}
        </View>
        <View style={styles.entry}>
          {entry === undefined ? <EmptyText text={emptyText} /> : renderItem(entry)}
        </View>
      </View>
    );
  },
  (before, after) =>
    before.row.entry === after.row.entry &&
    before.row.dateString === after.row.dateString &&
    before.row.isFirst === after.row.isFirst,
);

const EmptyText = ({ text }: { text: string }) => <StyledText style={styles.empty}>{text}</StyledText>;

const styles = StyleSheet.create({
  list: { flex: 1 },
  row: { flexDirection: 'row' },
  day: { width: '20%', height: 80, alignItems: 'center', justifyContent: 'center' },
  entry: { flex: 1, justifyContent: 'center' },
  empty: {
    ...baseStylesV2.font.h8,
    color: baseStylesV2.baseColor.neutral.darkGrey,
    padding: 15,
    textAlign: 'center',
  },
});
