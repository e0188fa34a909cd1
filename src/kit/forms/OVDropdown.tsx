/*
 * Shows the chosen option's name in a pressable field and offers the options in a menu anchored to
 * it. `useAnchor` holds whether the menu is open: a press on the field calls `open`, and a pick or
 * a dismissal calls `close`. The choice goes out through `handleChange` and comes back as
 * `selectedOption`. While there are no options and `load` is given, `LateOptions` stands in the
 * list and asks for them.
 */
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { AnchoredMenu, MenuOption, useAnchor } from '../base/AnchoredMenu';
import { Touch } from '../base/Touch';
import { Icon } from '../Icon';
import { StyledText } from '../StyledText';
import { baseStyles, baseStylesV2 } from '../theme';
import { LateOptions } from './LateOptions';

const { neutral } = baseStylesV2.baseColor;
/**
 * The two added digits are the opacity, hex 95 or 149 of 255, about 58%. This needs `darkerGrey`
 * to be a hex colour of six digits.
 */
const placeholderColor = `${neutral.darkerGrey}95`;

export interface OVDropdownProps<Option extends { name?: string }> {
  /**
   * Null, undefined and an empty list count alike.
   */
  options?: readonly Option[] | null;
  /**
   * Marked in the list by identity, while the field reads only its name: an equal copy shows its
   * name but marks no entry.
   */
  selectedOption?: Option | null;
  handleChange: (option: Option) => void;
  /** Asks for the options when the list is opened without any. */
  load?: () => Promise<unknown>;
  placeholder?: string;
  /** What a screen reader calls the field, when the placeholder doesn't name it. */
  label?: string;
  /**
   * Puts the placeholder into the field while nothing is chosen, instead of above it as a caption.
   */
  placeHolderasText?: boolean;
  disabled?: boolean;
  /**
   * Only greys the chosen name; the field still opens. `disabled` is what blocks the press and
   * leaves out the menu.
   */
  isValueDisabled?: boolean;
  dropArrowColor?: string;
  dropDownNewStyle?: boolean;
  itemStyle?: StyleProp<TextStyle>;
  placeHolderStyle?: StyleProp<TextStyle>;
  selectedOptionStyle?: StyleProp<TextStyle>;
  /**
   * Replaces the field's own style, so the row direction and the underline have to be set again
   * here. The caption, value and list styles are laid over the defaults instead.
   */
  touchableContainerStyle?: StyleProp<ViewStyle>;
  customOptionContainerStyle?: StyleProp<ViewStyle>;
}

/** One choice out of a list that opens under the field. The owner keeps the choice. */
export function OVDropdown<Option extends { name?: string }>({
  options,
  selectedOption,
  handleChange,
  placeholder,
  label = placeholder,
  placeHolderasText,
  disabled,
  load,
  ...look
}: OVDropdownProps<Option>) {
  const { field, anchor, open, close } = useAnchor();

  // A missing or empty name counts as no choice. For a screen reader the label "Relation" and the
  // choice "Mother" become "Relation, Mother"; with neither, the field is called "Choose".
  const chosen = selectedOption?.name;
  const chosenColor = look.isValueDisabled ? neutral.lightGrey : neutral.darkestGrey;

  return (
    <View>
      {!placeHolderasText && !!placeholder && (
        <StyledText style={[styles.caption, look.placeHolderStyle]}>{placeholder}</StyledText>
      )}
      <Touch
        ref={field}
        role="combobox"
        aria-expanded={!!anchor}
        label={[label, chosen].filter(Boolean).join(', ') || 'Choose'}
        disabled={disabled}
        onPress={open}
        style={look.touchableContainerStyle ?? styles.field}
      >
        <StyledText
          numberOfLines={1}
          style={[styles.value, { color: chosen ? chosenColor : placeholderColor }, look.selectedOptionStyle]}
        >
          {chosen || (placeHolderasText && placeholder) || ''}
        </StyledText>
        <Icon
          set="material"
          name="keyboard-arrow-down"
          size={25}
          color={look.dropArrowColor ?? baseStyles.textColor}
        />
      </Touch>
      {!disabled && (
        <AnchoredMenu
          anchor={anchor}
          onClose={close}
          sameWidth
          role="listbox"
          label={label}
          style={[styles.list, !look.dropDownNewStyle && styles.bordered, look.customOptionContainerStyle]}
        >
          {!!load && !options?.length && <LateOptions load={load} />}
          {options?.map((option, at) => (
            <MenuOption
              key={at}
              aria-selected={option === selectedOption}
              text={option.name}
              textStyle={look.itemStyle}
              onPress={() => {
                // The entry that is chosen already is reported again too, so the owner must accept
                // the same option twice.
                handleChange(option);
                close();
              }}
            />
          ))}
        </AnchoredMenu>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  caption: {
    color: placeholderColor,
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStylesV2.fontSize.size12,
  },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: baseStyles.borderColor,
  },
  value: {
    flex: 1,
    paddingVertical: 8,
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStylesV2.fontSize.size14,
  },
  list: { paddingVertical: 10 },
  bordered: { borderWidth: 1, borderColor: 'rgba(0, 0, 0, 0.5)', boxShadow: 'none' },
});
