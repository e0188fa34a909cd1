/*
 * Shows rows that are reordered by a long press and a drag, with DragList doing the dragging. The
 * order lives in the data state: SortableItem starts a drag, DragList reports the drop to
 * onDragItem, and that stores the new order and tells the owner. The taken ref links both ends of
 * a drag, so that a row dropped back where it was is reported too. When resources are sorted,
 * section rows cannot be taken up, but resources can be moved past them.
 */
import { useRef, useState } from 'react';
import {
  Pressable,
  StyleSheet,
  View,
  type FlatListProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import DragList, { type DragListRenderItemInfo } from 'react-native-draglist';
import { KitConstants } from '../../../core/constants/kit';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';

const { RESOURCE, SECTION } = KitConstants;

/**
 * The ID must be unique within the list, since the row keys are made from it.
 */
export interface SortableRow {
  ID: number | string;
  title?: string;
  /** "section" or "resource" */
  type?: string;
}

export interface SortableListProps<Row extends SortableRow> {
  /** In their order at the start; from then on the list keeps it. */
  lists?: readonly Row[] | null;
  /**
   * Gets the whole list in its new order, the old index of the row and its index in the new list.
   * The two are equal when the row was dropped where it had been.
   */
  onDragCallback?: (rows: Row[], from: number, to: number) => void;
  /** "resource" sorts resources under their sections, anything else all rows alike. */
  sortType?: string;
  /** Heads the list of resources. */
  firstSection?: Row;
  /**
   * Whether rows can be taken up at all, not whether one is moving now; true when left out.
   */
  isDragging?: boolean;
  delayLongPressTime?: number;
  activeColor?: string;
  activeTextColor?: string;
  activeIconColor?: string;
  description?: string;
  sortContainerStyle?: StyleProp<ViewStyle>;
  /**
   * Spread last onto DragList, so a prop given here wins over one set by this component, such as
   * extraData. Passing an object also replaces the default, and with it bounces: false.
   */
  flatListProps?: Partial<Omit<FlatListProps<Row>, 'data' | 'renderItem' | 'keyExtractor'>>;
}

/** Rows that are put in order by hand: hold one, and drop it elsewhere. */
export function SortableList<Row extends SortableRow>({
  lists,
  flatListProps = { bounces: false },
  ...props
}: SortableListProps<Row>) {
  // The copy is made on the first render and keeps the owner's array untouched. To show other rows
  // later, the owner has to remount the list, for example with a new key. Null or missing lists
  // give an empty list.
  const [data, setData] = useState(() => [...(lists ?? [])]);
  const [firstSection] = useState(props.firstSection);
  const sortsResources = props.sortType === RESOURCE;

  /** The row that was taken up; none once it has been put elsewhere. */
  const taken = useRef<number>(undefined);

  const onDragItem = (from: number, to: number) => {
    // Marks the drag as dealt with, so that the timeout in onDragEnd does not report it a second
    // time.
    taken.current = undefined;
    // Without the moved row, the target index is also its final index. Moving A in A, B, C from 0
    // to 2 leaves B, C, and inserting at 2 gives B, C, A; a target of 3 is cut to 2 and gives the
    // same.
    const rows = data.filter((_, at) => at !== from);
    // Below the last row the list counts one place too many.
    const place = Math.min(to, rows.length);
    // Changes the fresh array made by filter, not the one in state; data still holds the old order
    // here, so the row is read from it.
    rows.splice(place, 0, data[from]);
    setData(rows);
    props.onDragCallback?.(rows, from, place);
  };

  return (
    <View style={[styles.container, props.sortContainerStyle]}>
      {!!props.description && <StyledText style={styles.description}>{props.description}</StyledText>}
      {sortsResources && !!firstSection && (
        <StyledText role="heading" style={[styles.heading, styles.section]}>
          {firstSection.title}
        </StyledText>
      )}
      <DragList
        data={data}
        keyExtractor={({ ID }) => `draggable-${ID}`}
        extraData={props.sortType}
        onReordered={onDragItem}
        // Told before the new place, where there is one.
        onDragEnd={() =>
          void setTimeout(() => {
            // Still set here means that no reorder came. The row is then put back at its own
            // index, which leaves the order as it was but still calls onDragCallback. Without the
            // timeout this check would run before onReordered could clear the ref.
            if (taken.current !== undefined) onDragItem(taken.current, taken.current);
          })
        }
        containerStyle={styles.list}
        renderItem={info => (
          <SortableItem
            {...props}
            {...info}
            onDragStart={() => {
              // Kept in a ref, since nothing drawn depends on it and the timeout must read its
              // latest value.
              taken.current = info.index;
              info.onDragStart();
            }}
            next={data[info.index + 1]}
            sortsResources={sortsResources}
          />
        )}
        {...flatListProps}
      />
    </View>
  );
}

type SortableItemProps<Row extends SortableRow> = Omit<SortableListProps<Row>, 'lists' | 'flatListProps'> &
  Pick<DragListRenderItemInfo<Row>, 'item' | 'isActive' | 'onDragStart' | 'onDragEnd'> & {
    /**
     * The row below in the present order, undefined for the last one. It decides on the line under
     * a row and on the closing band.
     */
    next?: Row;
    sortsResources: boolean;
  };

function SortableItem<Row extends SortableRow>({
  item,
  isActive,
  next,
  sortsResources,
  isDragging = true,
  activeColor = baseStyles.darkBlue,
  activeTextColor = baseStyles.white,
  activeIconColor = baseStyles.textGrey66Color,
  ...props
}: SortableItemProps<Row>) {
  // Both flags stay false unless resources are sorted, so in a plain list of sections the rows
  // look alike and can be dragged.
  const isSection = sortsResources && item.type === SECTION;
  const isResource = sortsResources && item.type === RESOURCE;
  // Among resources, the line is drawn where another resource follows. In Songs, Menu, Outings,
  // where Outings is a section, Songs gets a line and Menu does not, because the band of the
  // section parts them already. A row being dragged has a shadow instead.
  const isRuled = !sortsResources || (!isSection && next?.type === RESOURCE);
  return (
    <View>
      {isSection && <View style={styles.band} />}
      <Pressable
        onLongPress={isDragging && !isSection ? props.onDragStart : undefined}
        // The press also ends when the list takes the row over, which a browser tells before it does so.
        onPressOut={() => setTimeout(props.onDragEnd)}
        delayLongPress={props.delayLongPressTime ?? 400}
        style={[
          styles.row,
          { backgroundColor: isActive ? activeColor : baseStyles.white },
          isActive ? styles.raised : isRuled && styles.ruled,
        ]}
      >
        <StyledText
          selectable={false}
          style={[
            styles.title,
            isResource && styles.resource,
            isSection && styles.section,
            isActive && { color: activeTextColor },
          ]}
        >
          {item.title}
        </StyledText>
        {!isSection && (
          <Icon
            set="material"
            name="drag-handle"
            size={30}
            color={isActive ? activeIconColor : baseStyles.lightGrey}
          />
        )}
      </Pressable>
      {isResource && !next && <View style={styles.band} />}
    </View>
  );
}

/**
 * Needs to be a six-digit hex colour, because the band style appends two more digits to it as its
 * opacity (4f, about 31 percent).
 */
const { lighterGrey } = baseStylesV2.baseColor.neutral;

const styles = StyleSheet.create({
  container: { flex: 1 },
  list: { flex: 1 },
  description: {
    padding: 16,
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.bodyFontSize,
    color: baseStyles.textColor,
    backgroundColor: baseStyles.whiteSmoke,
    borderBottomWidth: 1,
    borderBottomColor: lighterGrey,
  },
  heading: { padding: 16, color: baseStyles.veryDarkGray },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 52, paddingHorizontal: 16 },
  ruled: { borderBottomWidth: 1, borderBottomColor: lighterGrey },
  raised: { boxShadow: `0 2px 8px ${baseStyles.lightGrey}` },
  title: {
    flex: 1,
    paddingVertical: 10,
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.titleFontSize,
    color: baseStyles.veryDarkGray,
  },
  resource: { fontFamily: baseStyles.latoSemiBold, fontSize: baseStylesV2.fontSize.size14 },
  section: { fontFamily: baseStyles.latoBold, fontSize: baseStylesV2.fontSize.size18 },
  band: { height: 5, backgroundColor: `${lighterGrey}4f` },
});
