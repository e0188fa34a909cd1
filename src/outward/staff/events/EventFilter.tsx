/*
 * Draws a bar that opens a window for choosing levels and classes. A press on a choice changes the
 * caller's own arrays, tells the caller through the save callbacks and redraws, so the choice
 * shows before it is applied. Applying hands both arrays over and then closes the window, Back
 * closes it and asks for the earlier selection, and a reset leaves it open. The visit ref ties
 * each closing to the opening it belongs to.
 */
import { useReducer, useRef, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Touch } from '../../../kit/base/Touch';
import { Window } from '../../../kit/base/Window';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, SharedConfig } from '../../../kit/theme';
import { BelowStatusBar } from '../parts/BelowStatusBar';
import { ALL_CLASSES, resetFilterData, selecetLevel, toggleClass } from './eventFilterSteps';
import { IndividualFilterComponent, type FilterOption } from './IndividualFilterComponent';

export type OptionID = FilterOption['ID'];

export interface EventFilterProps {
  eventTitle?: string;
  eventCount?: number;
  levelList: readonly FilterOption[];
  /** The one with the ID "allClasses" stands for all. */
  classList: readonly FilterOption[];
  /**
   * Must be an array that can be changed: presses push to it and splice it, which a frozen array
   * would answer by throwing.
   */
  levelSelected: OptionID[];
  classSelected: OptionID[];
  /**
   * Classes come first, then levels. Both have the same type, so the compiler won't notice them
   * swapped.
   */
  applyFilter: (classes: OptionID[], levels: OptionID[]) => unknown;
  filterToggleCB?: () => void;
  /** The filter was left: what was in force when it opened holds again. */
  setPreviousState: () => void;
  clearPreviousState: () => void;
  saveSelectedLevel: (levels: OptionID[]) => unknown;
  saveSelectedClass: (classes: OptionID[]) => unknown;
  /**
   * Called when a level is switched off, with that level already gone from the list: switching off
   * 2 in [1, 2] passes 2 and [1].
   */
  removeSelectedClass: (level: OptionID, levels: OptionID[]) => unknown;
  getLevelCb?: (isChanged: true) => void;
  headerComponent?: ReactNode;
}

/** Failures are the caller's to tell. */
const run = (steps: () => unknown) =>
  void Promise.resolve()
    .then(steps)
    .catch(() => {});

/** A bar over a list of events that opens the filter by levels and classes. */
export function EventFilter(props: EventFilterProps) {
  const { levelSelected, classSelected, filterToggleCB } = props;
  // A fresh object for each opening, undefined while closed. Being a ref, it is up to date within
  // the same tick, before any redraw.
  const visit = useRef<object>(undefined);
  const [showOptions, setShowOptions] = useState(false);
  const [selectAllClass, setSelectAllClass] = useState(false);
  const { bottom } = useSafeAreaInsets();
  // The lists are changed in place: a caller that stores the same one again draws nothing anew.
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  // Draws twice: once right after the steps have changed the arrays, so the press shows without
  // waiting, and again when the caller has finished saving. If saving fails, the second redraw is
  // skipped.
  const change = (steps: () => unknown) =>
    run(async () => {
      const saved = steps();
      redraw();
      await saved;
      redraw();
    });

  const toggleOptionsView = () => {
    // A second press before the window covers the bar would otherwise call filterToggleCB again
    // and start another visit.
    if (visit.current) return;
    visit.current = {};
    filterToggleCB?.();
    setShowOptions(true);
  };
  const closeModal = (restores: boolean, of = visit.current) => {
    // It was left while its selection was being applied, or left twice.
    if (!of || of !== visit.current) return;
    visit.current = undefined;
    // Told at both ends of a visit, so a caller that flips a flag here ends up where it began.
    filterToggleCB?.();
    if (restores) props.setPreviousState();
    setShowOptions(false);
  };
  const handleFilter = async () => {
    // Kept from before the wait. If the user goes back and opens the filter again meanwhile, the
    // late answer belongs to the old visit and leaves the new one open. A failed applyFilter never
    // reaches closeModal, so the window stays.
    const current = visit.current;
    await props.applyFilter(classSelected, levelSelected);
    closeModal(false, current);
  };
  // The array is changed before the save is called, so the caller gets the new selection. Pressing
  // the choice for all classes flips only the local flag, and the list is then saved unchanged.
  const selectClass = (ID: OptionID) => {
    setSelectAllClass(toggleClass(classSelected, ID, selectAllClass));
    change(() => props.saveSelectedClass(classSelected));
  };

  return (
    <>
      <Touch onPress={toggleOptionsView} style={styles.bar}>
        <StyledText h4 numberOfLines={1} style={styles.title}>
          {`${props.eventTitle || 'Upcoming'} (${props.eventCount ?? ''})`}
        </StyledText>
        <Icon set="community" name="filter-variant" size={24} color={baseStyles.darkBlue} />
      </Touch>
      <Window visible={showOptions} aria-label="Filter by">
        <View
          style={[styles.layer, { paddingBottom: bottom, backgroundColor: SharedConfig.Colors.primaryColor }]}
        >
          <BelowStatusBar>{props.headerComponent}</BelowStatusBar>
          <View style={styles.card}>
            <View style={styles.head}>
              <Touch label="Back" onPress={() => closeModal(true)} style={styles.back}>
                <Icon set="community" name="arrow-left" size={24} color={baseStyles.darkBlue} />
              </Touch>
              <StyledText h3 role="heading">
                Filter by
              </StyledText>
            </View>
            <StyledText h4>Level</StyledText>
            <View style={styles.grid}>
              <Choices
                options={props.levelList}
                isSelected={ID => levelSelected.includes(ID)}
                onPress={ID => change(() => selecetLevel(props, ID))}
              />
            </View>
            <StyledText h4>Classes</StyledText>
            <ScrollView contentContainerStyle={styles.grid}>
              <Choices
                options={props.classList}
                isSelected={ID => (ID === ALL_CLASSES ? selectAllClass : classSelected.includes(ID))}
                onPress={selectClass}
              />
            </ScrollView>
            <CommonButton type="primary" name="APPLY FILTER" handleClick={() => run(handleFilter)} />
            <CommonButton
              type="secondary"
              name="RESET FILTER"
              handleClick={() => run(() => resetFilterData(props))}
            />
          </View>
        </View>
      </Window>
    </>
  );
}

interface ChoicesProps {
  options: readonly FilterOption[];
  isSelected: (ID: OptionID) => boolean;
  onPress: (ID: OptionID) => void;
}

/**
 * Returns a bare array, so the chips become direct children of the wrapping grid. IDs must differ
 * as text, since 1 and "1" would give the same key.
 */
const Choices = ({ options, isSelected, onPress }: ChoicesProps) =>
  options.map(option => (
    <IndividualFilterComponent
      key={String(option.ID)}
      data={option}
      selected={isSelected(option.ID)}
      handleClick={onPress}
    />
  ));

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  title: { flex: 1 },
  layer: { flex: 1 },
  card: {
    flex: 1,
    gap: 12,
    padding: 16,
    borderTopLeftRadius: baseStyles.borderRadius15,
    borderTopRightRadius: baseStyles.borderRadius15,
    backgroundColor: baseStyles.white,
  },
  head: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  back: { position: 'absolute', left: 0, width: 44, height: 44, justifyContent: 'center' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', columnGap: '3%', rowGap: 6 },
});
