import { useRef, type ReactNode, type Ref } from 'react';
import {
  ScrollView,
  StyleSheet,
  TextInput,
  View,
  type BlurEvent,
  type StyleProp,
  type TextInputProps,
  type TextStyle,
} from 'react-native';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { plainInput, shadowStyles } from '../../../kit/styleSets';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2, SharedConfig } from '../../../kit/theme';

export interface ChipFieldProps extends Omit<TextInputProps, 'style'> {
  label?: string;
  labelStyle?: StyleProp<TextStyle>;
  isMandatory?: boolean;
  /** Puts the label before the chips, not above them. */
  isLabelInRow?: boolean;
  chips?: ReactNode;
  /** Takes as many lines as the chips need. */
  wraps?: boolean;
  /** A tap beside the chips. */
  onPressRow?: () => void;
  hidesInput?: boolean;
  /** At the right end of the text. */
  accessory?: ReactNode;
  isOpen: boolean;
  onOpen: () => void;
  onClose: () => void;
  /** The options, under the field while it is open. */
  children?: ReactNode;
  ref?: Ref<TextInput>;
}

/** What was chosen as chips, a text to type, and under it the options for as long as the field has the focus. */
export function ChipField({
  label,
  labelStyle,
  isMandatory,
  isLabelInRow,
  chips,
  wraps,
  onPressRow,
  hidesInput,
  accessory,
  isOpen,
  onOpen,
  onClose,
  children,
  ref,
  ...input
}: ChipFieldProps) {
  const box = useRef<View>(null);
  // In a browser the focus moves to the option that is tapped, or reached by key: that doesn't leave the field.
  const leave = ({ nativeEvent }: BlurEvent) => {
    const next = (nativeEvent as { relatedTarget?: unknown }).relatedTarget;
    const element = box.current as unknown as { contains(other: unknown): boolean } | null;
    if (!next || !element?.contains(next)) onClose();
  };
  const title = !!label && (
    <StyledText isMandatory={isMandatory} style={[styles.label, labelStyle]}>
      {label}
    </StyledText>
  );

  return (
    <View ref={box} onBlur={leave}>
      <View style={styles.field}>
        {!isLabelInRow && title}
        <View style={[styles.row, wraps && styles.wrapping]}>
          {onPressRow && (
            <Touch
              label={`${label ?? ''} Search`.trim()}
              style={StyleSheet.absoluteFill}
              onPress={onPressRow}
            />
          )}
          {isLabelInRow && title}
          {chips}
          {!hidesInput && (
            <View style={styles.input}>
              <TextInput
                ref={ref}
                allowFontScaling={false}
                autoCapitalize="none"
                autoCorrect={false}
                returnKeyType="done"
                aria-label={label}
                placeholderTextColor={baseStyles.dimGray}
                {...input}
                onFocus={onOpen}
                onBlur={leave}
                style={plainInput}
              />
              {accessory}
            </View>
          )}
        </View>
      </View>
      {isOpen && (
        <ScrollView
          nestedScrollEnabled
          bounces={false}
          tabIndex={-1}
          keyboardShouldPersistTaps="always"
          style={styles.panel}
        >
          {children}
        </ScrollView>
      )}
    </View>
  );
}

export interface ChipProps {
  name: string;
  color?: string;
  onRemove: () => void;
  onLayout?: (event: { nativeEvent: { layout: { width: number } } }) => void;
}

/** A chosen item; a tap anywhere on it gives it back. */
export const Chip = ({
  name,
  color = SharedConfig.Colors.btnPrimaryBgColor,
  onRemove,
  onLayout,
}: ChipProps) => (
  <Touch
    label={`Remove ${name}`}
    onLayout={onLayout}
    onPress={onRemove}
    style={[styles.chip, { backgroundColor: color }]}
  >
    <StyledText numberOfLines={1} style={styles.chipText}>
      {name}
    </StyledText>
    <Icon set="community" name="close-circle" size={18} color={baseStyles.white} />
  </Touch>
);

/** Where there are no options to show. */
export const NoOptions = ({ text = 'No data found' }: { text?: string }) => (
  <StyledText style={styles.none}>{text}</StyledText>
);

const styles = StyleSheet.create({
  field: { borderBottomWidth: 1, borderBottomColor: baseStyles.borderColor },
  label: {
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStylesV2.fontSize.size14,
    color: baseStyles.titleColor,
  },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44, gap: 8 },
  wrapping: { flexWrap: 'wrap', paddingVertical: 6 },
  input: { flex: 1, minWidth: 60, flexDirection: 'row', alignItems: 'center' },
  panel: {
    maxHeight: baseStyles.containerHeight,
    backgroundColor: baseStyles.white,
    ...shadowStyles.multiSelectShadow,
  },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    maxWidth: '70%',
    paddingVertical: 6,
    paddingHorizontal: 10,
    borderRadius: 16,
  },
  chipText: {
    flexShrink: 1,
    color: baseStyles.white,
    fontFamily: baseStyles.latoBold,
    fontSize: baseStylesV2.fontSize.size14,
  },
  none: { padding: 12, fontFamily: baseStyles.latoRegular, fontSize: baseStylesV2.fontSize.size14 },
});
