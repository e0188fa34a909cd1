/*
 * Shows the name of the current choice in a field that, when pressed, opens a menu with a
 * ChoiceGrid in it. The anchor from useAnchor places that menu and also tells assistive technology
 * that it is expanded. A tick travels from the grid to the owner through handleChange and comes
 * back as selectedOption, which feeds both the field's text and the grid's tick.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Config } from '../../../core/config';
import { AnchoredMenu, useAnchor } from '../../../kit/base/AnchoredMenu';
import { Touch } from '../../../kit/base/Touch';
import { CachedImage } from '../../../kit/pictures/CachedImage';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { ChoiceGrid, type Choice, type ChoiceGridProps } from './ChoiceGrid';

export interface CheckboxDropdownProps<Option extends Choice> extends ChoiceGridProps<Option> {
  placeholder?: string;
  /**
   * Besides reaching the field, this takes the menu out of the tree, so an open menu goes away
   * when it turns true.
   */
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A field over a menu of check boxes, of which one can be ticked. The owner keeps the choice. */
export function CheckboxDropdown<Option extends Choice>({
  placeholder,
  disabled,
  style,
  selectedOption,
  handleChange,
  ...grid
}: CheckboxDropdownProps<Option>) {
  const { field, anchor, open, close } = useAnchor();
  // The empty string counts as no choice and is turned into undefined before item is read. A
  // choice whose item has no name also leaves the placeholder in the field, although the grid,
  // which compares ids, still ticks it.
  const chosen = (selectedOption || undefined)?.item?.name;
  return (
    <View style={style}>
      {!!chosen && <StyledText style={styles.label}>{placeholder}</StyledText>}
      <Touch
        ref={field}
        role="combobox"
        aria-expanded={!!anchor}
        label={[placeholder, chosen].filter(Boolean).join(', ') || 'Choose'}
        disabled={disabled}
        style={styles.field}
        onPress={open}
      >
        <StyledText numberOfLines={1} style={[styles.text, !chosen && styles.placeholder]}>
          {chosen || placeholder}
        </StyledText>
        <CachedImage source={`${Config.CDN_URL}/iconDown.png`} style={styles.down} resizeMode="contain" />
      </Touch>
      {!disabled && (
        <AnchoredMenu
          anchor={anchor}
          onClose={close}
          onBack={close}
          sameWidth
          label={placeholder}
          style={styles.menu}
        >
          <ChoiceGrid
            {...grid}
            selectedOption={selectedOption}
            handleChange={choice => {
              // The owner is told before the menu is asked to close, and ticking any box closes
              // it.
              handleChange?.(choice);
              close();
            }}
          />
        </AnchoredMenu>
      )}
    </View>
  );
}

const text = { fontFamily: baseStyles.latoRegular } as const;

const styles = StyleSheet.create({
  label: { ...text, fontSize: baseStylesV2.fontSize.size12, color: baseStyles.titleSecondaryColor },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    borderBottomWidth: 1,
    borderBottomColor: baseStyles.borderColor,
  },
  text: { ...text, flex: 1, fontSize: baseStylesV2.fontSize.size14, color: baseStyles.titleColor },
  placeholder: { color: baseStyles.titleSecondaryColor },
  down: { width: 15, height: 10 },
  menu: { borderWidth: 1, borderColor: baseStyles.borderColor },
});
