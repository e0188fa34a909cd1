/*
 * Lets several items be chosen from a list and shows them as chips in the field. Both lists live
 * in one state, filled from the props on the first render; a choice or a removal then moves an
 * item between them and hands the whole new selection to the parent. The width that a drawn chip
 * reports decides how many chips stay visible. The typed text is only held for the field and does
 * not narrow the list.
 */
import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import {
  StyleSheet,
  type LayoutChangeEvent,
  type StyleProp,
  type TextInput,
  type ViewStyle,
} from 'react-native';
import { Touch } from '../../../kit/base/Touch';
import { Chip, ChipField, NoOptions } from './ChipField';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, scaledWidth, SharedConfig } from '../../../kit/theme';

export interface MultiSelectProps<Item extends { name: string }> {
  /** Taken once, as `selectedItems` are. */
  options: readonly Item[] | null;
  selectedItems?: readonly Item[] | null;
  handleChange: (chosen: Item[]) => void;
  placeholder?: string;
  /**
   * Its result goes straight into a list, so it should set its own `key`.
   */
  renderChip?: (
    index: number,
    choose: () => void,
    item: Item,
    chipStyle: StyleProp<ViewStyle>,
    containerStyle: StyleProp<ViewStyle>,
  ) => ReactNode;
  /**
   * Has to pass `onLayout` to what it draws: while no width is measured, all chosen chips show.
   */
  renderSelectedChip?: (
    index: number,
    remove: () => void,
    item: Item,
    chipStyle: StyleProp<ViewStyle>,
    onLayout: (event: LayoutChangeEvent) => void,
  ) => ReactNode;
}

/**
 * With a room of 234 and chips 80 wide, 2 fit; of 5 chosen, 2 show and the text says + 3 more.
 */
const ROOM = 0.65 * scaledWidth(360);

/** How many chips of one width the row has room for. Until one is measured, all show. */
export const chipsThatFit = (count: number, width: number, room = ROOM) =>
  width ? Math.min(count, Math.floor(room / width)) : count;

/** Several choices as chips in a row. Items of one name are one item. */
export function MultiSelect<Item extends { name: string }>({
  placeholder,
  handleChange: tell,
  ...props
}: MultiSelectProps<Item>) {
  // One object for both lists, so that an item leaves one and enters the other in the same update.
  // Null lists become empty ones.
  const [{ options, selected }, setItems] = useState(() => ({
    options: [...(props.options ?? [])],
    selected: [...(props.selectedItems ?? [])],
  }));
  const [selectedOption, setSelectedOption] = useState('');
  const [showOptions, setShowOptions] = useState(false);
  const input = useRef<TextInput>(null);
  // 0 means not measured yet. One width stands for all chips, the one reported last.
  const [cardViewWidth, setCardViewWidth] = useState(0);

  // The list stays open for as long as the field has the focus, which a browser gives to the option.
  const keepOpen = useEffectEvent(() => {
    if (showOptions) input.current?.focus();
  });
  // The effect event reads the latest `showOptions` without being a dependency, so only a new
  // selection brings the focus back, and a closed list leaves it alone, as on the first render.
  useEffect(() => keepOpen(), [selected]);

  const isChosen = ({ name }: Item) => selected.some(item => item.name === name);
  // Items chosen from the start may also be among `options`, so they are left out by name.
  const offered = options.filter(item => !isChosen(item));
  const shown = chipsThatFit(selected.length, cardViewWidth);
  const onLayout = (event: LayoutChangeEvent) => setCardViewWidth(event.nativeEvent.layout.width);

  const change = (next: { options: Item[]; selected: Item[] }) => {
    setItems(next);
    // The state shows the change only at the next render, so the parent is given `next`.
    tell(next.selected);
  };
  const handleChange = (item: Item) => {
    setSelectedOption('');
    // With water, paint and blocks on offer and sand chosen, choosing paint leaves water and
    // blocks and makes the selection sand, paint.
    change({ options: options.filter(other => other !== item), selected: [...selected, item] });
  };
  const removeItem = (item: Item) => {
    const at = selected.findIndex(({ name }) => name === item.name);
    // An item that is no longer chosen changes nothing and is not reported.
    if (at < 0) return;
    // One that was chosen from the start may still stand among the options.
    change({
      options: [...options.filter(other => JSON.stringify(other) !== JSON.stringify(item)), item],
      selected: selected.filter((_, index) => index !== at),
    });
  };

  const chipStyle = [styles.chip, { backgroundColor: SharedConfig.Colors.btnPrimaryBgColor }];
  const drawOption = (item: Item, at: number) => {
    const choose = () => handleChange(item);
    if (props.renderChip) return props.renderChip(at, choose, item, chipStyle, styles.option);
    return (
      <Touch key={at} onPress={choose} style={styles.option}>
        <StyledText style={[chipStyle, styles.name]}>{item.name}</StyledText>
      </Touch>
    );
  };
  const drawChosen = (item: Item, at: number) => {
    const remove = () => removeItem(item);
    if (props.renderSelectedChip) return props.renderSelectedChip(at, remove, item, chipStyle, onLayout);
    return <Chip key={item.name} name={item.name} onRemove={remove} onLayout={onLayout as never} />;
  };

  return (
    <ChipField
      ref={input}
      isLabelInRow
      label={placeholder}
      value={selectedOption}
      onChangeText={setSelectedOption}
      isOpen={showOptions}
      onOpen={() => setShowOptions(true)}
      onClose={() => setShowOptions(false)}
      chips={
        <>
          {selected.slice(0, shown).map(drawChosen)}
          {selected.length > shown && (
            <StyledText style={styles.more}>{` + ${selected.length - shown} more`}</StyledText>
          )}
        </>
      }
    >
      {offered.length ? offered.map(drawOption) : <NoOptions />}
    </ChipField>
  );
}

const styles = StyleSheet.create({
  option: { minHeight: 44, alignItems: 'flex-start', justifyContent: 'center', paddingHorizontal: 10 },
  chip: { paddingVertical: 6, paddingHorizontal: 12, borderRadius: 16, overflow: 'hidden' },
  name: { color: baseStyles.white, fontFamily: baseStyles.latoBold, fontSize: baseStyles.bodyFontSize },
  more: { fontFamily: baseStyles.latoRegular, fontSize: baseStyles.bodyFontSize },
});
