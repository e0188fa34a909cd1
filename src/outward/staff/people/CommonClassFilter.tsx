/*
 * Draws a bar with the current filter's name and a button, and below it a row of options that
 * scrolls sideways while the filter is active. It keeps no state: a press calls handleToggleFilter
 * or handleChangeFilter, and the view changes when the owner passes new props.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';

export interface CommonClassFilterProps<Option extends { label: string }> {
  /** Per cent of the bar. */
  filterWidth: number;
  /**
   * Labels key the options and decide which is marked, so they must differ from one another. Null
   * leaves the unfolded row empty.
   */
  options: readonly Option[] | null;
  /**
   * Takes the place of the spacer that otherwise fills the rest of the bar, so it should bring its
   * own width. With filterWidth 30 the spacer is 70%.
   */
  renderLeftItem?: ReactNode;
  /** The label of the option in force. */
  filterName?: string;
  filterActive?: boolean;
  /**
   * Choosing does not fold the row; an owner who wants that must clear filterActive as well.
   */
  handleChangeFilter: (option: Option) => void;
  /**
   * Gets no argument, so the owner flips its own value.
   */
  handleToggleFilter: () => void;
}

/** A bar that unfolds a row of options. Its owner keeps which one holds, and whether the row shows. */
export function CommonClassFilter<Option extends { label: string }>(props: CommonClassFilterProps<Option>) {
  const { filterWidth, filterName, filterActive } = props;
  return (
    <View>
      <View style={styles.bar}>
        {props.renderLeftItem ?? <View style={{ width: `${100 - filterWidth}%` }} />}
        <View style={[styles.filter, { width: `${filterWidth}%` }]}>
          {!!filterName && (
            <StyledText numberOfLines={1} style={styles.text}>
              {filterName}
            </StyledText>
          )}
          <Touch
            label="Filter"
            aria-expanded={!!filterActive}
            onPress={() => props.handleToggleFilter()}
            style={styles.toggle}
          >
            <Icon
              set="community"
              name={filterActive ? 'close' : 'filter-variant'}
              size={24}
              color={baseStyles.darkBlue}
            />
          </Touch>
        </View>
      </View>
      {filterActive && (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
          {props.options?.map(option => {
            // Without a filterName no option is marked, and the bar shows the button alone.
            const isMarked = option.label === filterName;
            return (
              <Touch
                key={option.label}
                aria-pressed={isMarked}
                onPress={() => props.handleChangeFilter(option)}
                style={[styles.option, isMarked && styles.marked]}
              >
                <StyledText style={[styles.text, isMarked && styles.markedText]}>{option.label}</StyledText>
              </Touch>
            );
          })}
        </ScrollView>
      )}
    </View>
  );
}

/**
 * The text may shrink, so a long filter name is cut to its one line and leaves the button its 44.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  filter: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 8 },
  toggle: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  row: { gap: 8, paddingVertical: 4 },
  option: { minWidth: 44, minHeight: 44, paddingHorizontal: 16, justifyContent: 'center', borderRadius: 22 },
  marked: { backgroundColor: baseStyles.textColord5d5d5 },
  text: {
    flexShrink: 1,
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.bodyFontSize,
    color: baseStyles.textColor,
  },
  markedText: { color: baseStyles.textColorBlack },
});
