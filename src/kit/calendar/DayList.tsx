import { memo, useEffect, useRef, useState, type ReactElement, type ReactNode } from 'react';
import { FlatList, StyleSheet, View, type RefreshControlProps, type ViewToken } from 'react-native';
import { formatDate, readDate } from '../../core/dates';
import { StyledText, StyledTextV2 } from '../StyledText';
import { baseStylesV2, SharedConfig } from '../theme';
import { DAY_KEY, isToday, type AgendaRow } from './agendaDays';

/** What a list may do its own way. */
export interface RowLook<Entry> {
  /** At the left of every entry, in place of the day that it is listed under. */
  renderDay?: (entry: Entry) => ReactNode;
  /** Says which entries look alike, so that none is drawn again for nothing. */
  looksAlike?: (before: Entry, after: Entry) => boolean;
}

export interface DayListProps<Entry> extends RowLook<Entry> {
  rows: AgendaRow<Entry>[];
  firstDay: string;
  renderItem: (entry: Entry) => ReactNode;
  hideEmptyDates?: boolean;
  emptyText: string;
  /** The list was scrolled to another day. */
  onDayChange: (dateString: string) => void;
  refreshControl: ReactElement<RefreshControlProps>;
}

/** The entries day by day, from the chosen day on. */
export function DayList<Entry>({ rows, firstDay, hideEmptyDates, ...props }: DayListProps<Entry>) {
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
          renderItem={props.renderItem as RowProps['renderItem']}
          renderDay={props.renderDay as RowProps['renderDay']}
          looksAlike={props.looksAlike as RowProps['looksAlike']}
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

interface RowProps extends RowLook<unknown> {
  row: AgendaRow<unknown>;
  renderItem: (entry: unknown) => ReactNode;
  emptyText: string;
}

/** The day's name over its number; empty without a readable date. */
export function DayColumn({ date }: { date?: string | false }) {
  const day = readDate(date || undefined);
  const colour = {
    color: isToday(day.format(DAY_KEY))
      ? SharedConfig.Colors.primaryColor
      : baseStylesV2.baseColor.neutral.darkestGrey,
  };
  return (
    <View style={styles.day}>
      {day.isValid() && (
        <>
          <StyledTextV2 h8 style={colour}>
            {day.format('ddd').toUpperCase()}
          </StyledTextV2>
          <StyledTextV2 h4 style={colour}>
            {day.date()}
          </StyledTextV2>
        </>
      )}
    </View>
  );
}

const alike = ({ row, looksAlike }: RowProps, before: unknown) =>
  !!looksAlike && row.entry !== undefined && before !== undefined && looksAlike(before, row.entry);

/** Drawn again only for another entry, whatever else its owner draws. */
const Row = memo(
  function Row({ row, renderItem, renderDay, emptyText }: RowProps) {
    const { dateString, entry, isFirst, isOfNewMonth } = row;
    return (
      <>
        {isOfNewMonth && (
          <StyledText role="heading" style={styles.month}>
            {formatDate(dateString, 'MMMM YYYY', DAY_KEY)}
          </StyledText>
        )}
        <View style={styles.row}>
          {renderDay && entry !== undefined ? renderDay(entry) : <DayColumn date={isFirst && dateString} />}
          <View style={styles.entry}>
            {entry === undefined ? <EmptyText text={emptyText} /> : renderItem(entry)}
          </View>
        </View>
      </>
    );
  },
  (before, after) =>
    (before.row.entry === after.row.entry || alike(after, before.row.entry)) &&
    before.row.dateString === after.row.dateString &&
    before.row.isFirst === after.row.isFirst &&
    before.row.isOfNewMonth === after.row.isOfNewMonth,
);

const EmptyText = ({ text }: { text: string }) => <StyledText style={styles.empty}>{text}</StyledText>;

const styles = StyleSheet.create({
  list: { flex: 1 },
  month: { ...baseStylesV2.font.h6, padding: 15, color: baseStylesV2.baseColor.neutral.darkestGrey },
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
