/*
 * Shows a closed field that cannot be typed in, with a press area over it. A press measures the
 * field and opens a window at the same place, with a real text field and the list of matching
 * options. The anchor says whether the window is open, and the query filters the list. Choosing,
 * pressing the backdrop and the system's request to close all end in the same close step. The
 * choice itself belongs to the owner.
 */
import { useState, type ReactNode } from 'react';
import { Keyboard, ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { colorOpacity } from '../../../core/text';
import { useAnchor } from '../../../kit/base/AnchoredMenu';
import { Backdrop } from '../../../kit/base/Backdrop';
import { Touch } from '../../../kit/base/Touch';
import { Window } from '../../../kit/base/Window';
import { TextField } from '../../../kit/forms/TextField';
import { Icon } from '../../../kit/Icon';
import { shadowStyles } from '../../../kit/styleSets';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, SharedConfig } from '../../../kit/theme';

export interface AutoCompletionOption {
  name?: string;
  value?: string;
  /**
   * Marks the selected option, so it should be unique. An option without one can be chosen but is
   * not marked.
   */
  id?: number | string;
}

export interface AutoCompletionProps<Option extends AutoCompletionOption> {
  options: readonly Option[] | null;
  handleChange: (option: Option) => void;
  /**
   * Reports true when the inner field gets focus, and false when the window closes rather than
   * when the field loses focus.
   */
  onFocusOrBlur: (field: 'dropDownFocus', hasFocus: boolean) => void;
  label?: string;
  placeholder?: string;
  /**
   * The text of the closed field. It is not taken from selectedItem, which only marks a line in
   * the list, so an owner that wants both must pass both.
   */
  selectedValue?: string;
  selectedItem?: Option;
  /**
   * Draws an option in place of the default line. It must call select itself to make a choice;
   * close shuts the window without one.
   */
  renderItem?: (
    at: number,
    select: () => void,
    option: Option,
    style: StyleProp<ViewStyle>,
    close: () => void,
  ) => ReactNode;
  renderAccessory?: () => ReactNode;
  lineWidth?: number;
  baseColor?: string;
  tintColor?: string;
  /**
   * Lifts the box by this much: for a field at 300, an offset of 20 puts it at 280.
   */
  topOffset?: number;
  /**
   * Concerns typing in the opened field only. The window still opens, and options can still be
   * chosen.
   */
  editable?: boolean;
  /**
   * Applies to the outer view and to the opened box. In the box, the measured left and width come
   * later and win.
   */
  style?: StyleProp<ViewStyle>;
  itemStyle?: StyleProp<ViewStyle>;
}

/**
 * Ignores case and finds the query anywhere in the text. An empty query is in every text, even a
 * missing one, so it lets all options through.
 */
const holds = (text: string | undefined, query: string) =>
  (text ?? '').toLowerCase().includes(query.toLowerCase());

/** A field that opens, over itself, one to type in and the options that match. */
export function AutoCompletion<Option extends AutoCompletionOption>({
  options,
  label = '',
  renderItem,
  lineWidth = 1,
  baseColor = baseStyles.lightGrey,
  tintColor = baseStyles.grayishBlue,
  ...props
}: AutoCompletionProps<Option>) {
  const { field, anchor: place, open, close: hide } = useAnchor();
  const [queryText, setQueryText] = useState('');

  // The query goes back to its starting value, so that the next opening does not begin with the
  // old filter.
  const close = () => {
    setQueryText('');
    hide();
    props.onFocusOrBlur('dropDownFocus', false);
  };
  const accessory =
    props.renderAccessory ??
    (() => <Icon set="material" name="arrow-drop-down" size={24} color={baseStyles.inputLabelColor} />);
  // Shared by the closed and the opened field, so that the one seems to turn into the other.
  const look = {
    label,
    baseColor,
    tintColor,
    renderRightAccessory: accessory,
    inputContainerStyle: { borderBottomWidth: lineWidth },
  };
  // Either text is enough: with the fruits of the gallery, "an" keeps Banana, Mango and Orange.
  // The order of the options is kept.
  const matching = (options ?? []).filter(
    ({ name, value }) => holds(name, queryText) || holds(value, queryText),
  );
  // While the window is open, the field behind it follows the query instead of still showing the
  // old choice.
  const shown = place ? queryText : (props.selectedValue ?? '');

  return (
    <View style={props.style}>
      <View ref={field}>
        <View aria-hidden importantForAccessibility="no-hide-descendants" style={styles.closed}>
          <TextField {...look} editable={false} tabIndex={-1} value={shown} placeholder={props.placeholder} />
        </View>
        <Touch
          role="combobox"
          aria-expanded={!!place}
          label={[label, shown || props.placeholder].filter(Boolean).join(', ') || 'Choose'}
          style={StyleSheet.absoluteFill}
          onPress={() => {
            // Puts away a keyboard that another field has left up before the window opens with its
            // own focused field.
            Keyboard.dismiss();
            open();
          }}
        />
      </View>
      <Window visible={!!place} animationType="none" onRequestClose={close} aria-label={label}>
        <Backdrop onPress={close} />
        {/* It gives way where the keyboard or the screen's end leaves too little room below. */}
        {place && <View style={[styles.above, { height: place.y - (props.topOffset ?? 0) }]} />}
        {place && (
          <View style={[styles.box, props.style, { left: place.x, width: place.width }]}>
            <TextField
              {...look}
              autoFocus
              autoCorrect={false}
              editable={props.editable ?? true}
              value={queryText}
              onChangeText={setQueryText}
              onFocus={() => props.onFocusOrBlur('dropDownFocus', true)}
            />
            <ScrollView
              bounces={false}
              tabIndex={-1}
              keyboardDismissMode="on-drag"
              keyboardShouldPersistTaps="always"
              style={styles.list}
            >
              {matching.map((option, at) => {
                // The first test matters: without it, an option with no id would count as selected
                // whenever nothing is selected, since both sides would be undefined.
                const isSelected = option.id !== undefined && option.id === props.selectedItem?.id;
                const style = [
                  styles.option,
                  props.itemStyle,
                  isSelected && {
                    backgroundColor: colorOpacity(
                      SharedConfig.Colors.primaryColor,
                      baseStyles.disabledOpacity,
                    ),
                  },
                ];
                // The owner hears of the choice first and of the lost focus after it, so its blur
                // handling can already rely on the new choice having been reported.
                const select = () => {
                  props.handleChange(option);
                  close();
                };
                // The key is the value, else the id, else the position, so values should differ
                // between options. An id of 0 is falsy and falls through to the position.
                return (
                  <View key={option.value || option.id || at}>
                    {renderItem ? (
                      renderItem(at, select, option, style, close)
                    ) : (
                      <DefaultDropdownListItem name={option.name} style={style} onPress={select} />
                    )}
                  </View>
                );
              })}
            </ScrollView>
          </View>
        )}
      </Window>
    </View>
  );
}

interface ItemProps {
  name?: string;
  style: StyleProp<ViewStyle>;
  onPress: () => void;
}

export const DefaultDropdownListItem = ({ name, style, onPress }: ItemProps) => (
  <Touch style={style} onPress={onPress}>
    <StyledText style={styles.name}>{name ?? ''}</StyledText>
  </Touch>
);

/**
 * The box grows with its options up to its maximum height, after which the list scrolls. The
 * spacer above it takes no presses, so one there reaches the backdrop.
 */
const styles = StyleSheet.create({
  closed: { pointerEvents: 'none' },
  above: { flexShrink: 1, pointerEvents: 'none' },
  box: { maxHeight: 200, backgroundColor: baseStyles.white },
  list: { flexGrow: 0, backgroundColor: baseStyles.white, ...shadowStyles.multiSelectShadow },
  option: {
    minHeight: 44,
    paddingHorizontal: 10,
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderBottomColor: baseStyles.lightGrey,
  },
  name: {
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.titleFontSize,
    color: baseStyles.titleColor,
  },
});
