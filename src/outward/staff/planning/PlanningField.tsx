/*
 * Draws one field of a plan in one of two shapes, picked from isEmpty and disableEdit. An empty
 * field that may be edited becomes a bordered button with an optional hint below it. Otherwise the
 * children show, under a row with the heading and an edit button unless editing is disabled. The
 * component keeps no state: both buttons call onEdit, and the shape changes when the owner passes
 * a new isEmpty and new children.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';

/**
 * The empty shape reads label, addText and hint, the filled one heading and editText, so an owner
 * passes both sets at once.
 */
interface PlanningFieldProps {
  isEmpty: boolean;
  label: string;
  heading: string;
  isMandatory?: boolean;
  addText: string;
  canAdd?: boolean;
  hint?: string;
  editText: string;
  /** Nothing can be changed: only what is chosen shows. */
  disableEdit?: boolean;
  onEdit?: () => void;
  /** What is chosen. */
  children: ReactNode;
}

/** What a teacher plans for an activity: a large button while there is nothing, else the choice and a way to edit it. */
export function PlanningField({ isMandatory, canAdd = true, onEdit, ...props }: PlanningFieldProps) {
  // Colours the border, icon and text of the empty shape. The edit button of a filled field
  // ignores canAdd and stays dark blue and tappable.
  const color = canAdd ? baseStyles.darkBlue : baseStyles.lightGrayColor;
  // An empty field with disableEdit falls through to the second return, which then draws the
  // children alone, so a text for "nothing chosen" has to come from them.
  if (props.isEmpty && !props.disableEdit) {
    return (
      <View style={styles.field}>
        <StyledText caption isMandatory={isMandatory}>
          {props.label}
        </StyledText>
        <Touch disabled={!canAdd} onPress={() => onEdit?.()} style={[styles.add, { borderColor: color }]}>
          <Icon set="material" name="stars" size={35} color={color} />
          <StyledText h4 style={[styles.addText, { color }]}>
            {props.addText}
          </StyledText>
        </Touch>
        {!!props.hint && <StyledText style={styles.hint}>{props.hint}</StyledText>}
      </View>
    );
  }
  return (
    <View style={styles.field}>
      {!props.disableEdit && (
        <View style={styles.head}>
          <StyledText caption isMandatory={isMandatory} style={styles.heading}>
            {props.heading}
          </StyledText>
          <Touch label={`${props.editText} ${props.heading}`} onPress={() => onEdit?.()} style={styles.edit}>
            <Icon set="material" name="edit" color={baseStyles.darkBlue} />
            <StyledText style={styles.editText}>{props.editText}</StyledText>
          </Touch>
        </View>
      )}
      {props.children}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: 10 },
  add: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    width: '100%',
    minHeight: 60,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: baseStyles.borderRadius8,
  },
  addText: { flexShrink: 1 },
  hint: {
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.captionFontSize,
    color: baseStyles.avatharTextColor,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  heading: { flex: 1 },
  edit: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  editText: {
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.bodyFontSize,
    color: baseStyles.darkBlue,
  },
});
