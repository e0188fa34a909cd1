/*
 * Shows a row that unfolds from a title with a guest count into a card with the guests. Being open
 * is the row's own state, while edit mode comes from the owner through enableEdit. The first press
 * on the head's button asks for it through handleEdit; once enableEdit matches this childID, the
 * same button calls removeAll. The guests shown change only when the owner passes new options.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KitConstants } from '../../../core/constants/kit';
import { Touch } from '../../../kit/base/Touch';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { Icon } from '../../../kit/Icon';
import { mainStyles } from './mainStyles';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2, SharedConfig } from '../../../kit/theme';
import { SlideDown } from './SlideDown';

const { navy } = baseStylesV2.baseColor.neutral;

export interface RsvpGuest {
  ID?: number;
  name?: string | null;
  /** The `ID` of the relationship. */
  fkRelation?: number | null;
  mobilePhone?: string | null;
}

/**
 * Compared strictly with enableEdit, so 3 and '3' are different children. The owner must hand back
 * the same type it gave.
 */
type ChildID = number | string;

export interface AnimatedDropDownProps<Guest extends RsvpGuest> {
  title?: string;
  options: readonly Guest[] | null;
  /** The row's place in its list. */
  index?: number;
  childID?: ChildID;
  /** The child whose row is being edited. */
  enableEdit?: ChildID;
  /**
   * Called with this row's childID by the EDIT button. Nothing switches over until the owner
   * passes that ID back as enableEdit.
   */
  handleEdit?: (childID?: ChildID) => void;
  /** Removes the child's whole attendance. */
  removeAll?: () => void;
  /**
   * Gets the guest as it was passed in, so the owner can use fields beyond those of RsvpGuest.
   */
  removeAttendance: (guest: Guest) => void;
  /** The status whose list is shown. */
  activeComponent?: string;
  /**
   * One of this and the two flags below is enough to allow editing.
   */
  centreScope?: boolean;
  isHQStaff?: boolean;
  isEventCreator?: boolean;
  guestRelationship?: readonly { ID: number; description: string }[] | null;
}

/** One child's guests at an event. The owner removes them, and keeps which row is being edited. */
export function AnimatedDropDown<Guest extends RsvpGuest>(props: AnimatedDropDownProps<Guest>) {
  const { title, index = 0, childID, removeAll } = props;
  // Null counts as no guests: the folded row shows 0 and the open card has only its head.
  const options = props.options ?? [];
  // Folding takes the whole card away but leaves enableEdit with the owner, so a row folded in
  // edit mode is still in it when unfolded.
  const [visible, setVisible] = useState(false);
  // Rows after the first drop their top border, because the bottom border of the row above already
  // draws that line.
  const frame = [styles.frame, index > 0 && styles.following];

  if (!visible)
    return (
      <Touch aria-expanded={false} onPress={() => setVisible(true)} style={[frame, styles.head]}>
        <StyledText numberOfLines={1} style={styles.title}>
          {title}
        </StyledText>
        <StyledText style={styles.text}>{options.length}</StyledText>
        <Icon set="community" name="chevron-down" color={navy} />
      </Touch>
    );

  // Two undefined values match as well, so a row needs a childID if it is to offer EDIT before
  // removal.
  const isEdited = props.enableEdit === childID;
  // The list of those not attending allows no editing, whatever the role. In another list,
  // centreScope alone makes this true. It governs the head's button and the close icon of each
  // guest.
  const mayChange =
    props.activeComponent !== KitConstants.NOT_ATTENDING &&
    !!(props.centreScope || props.isHQStaff || props.isEventCreator);

  return (
    <View style={[frame, styles.card]}>
      <SlideDown visible>
        <View style={styles.head}>
          <Touch
            label={title || 'Guests'}
            aria-expanded
            onPress={() => setVisible(false)}
            style={StyleSheet.absoluteFill}
          />
          <View style={[styles.wide, styles.passing]}>
            <StyledText numberOfLines={1} style={[styles.title, styles.bold]}>
              {title}
            </StyledText>
          </View>
          {removeAll && mayChange && (
            <CommonButton
              type="secondary"
              name={isEdited ? 'REMOVE ATTENDANCE' : 'EDIT'}
              buttonWidth="auto"
              buttonHeight={36}
              containerStyle={styles.action}
              handleClick={() => (isEdited ? removeAll() : props.handleEdit?.(childID))}
            />
          )}
          <View style={styles.passing}>
            <Icon set="community" name="chevron-up" color={navy} />
          </View>
        </View>
        {options.map((guest, at) => {
          // Without a list or a matching ID this is undefined. The text is then blank, but its
          // flex keeps the column's width, so the phone numbers stay in line.
          const relation = props.guestRelationship?.find(({ ID }) => ID === guest.fkRelation)?.description;
          // Shared by the delete and the close icon, so both report the same guest in the same
          // way.
          const remove = () => props.removeAttendance(guest);
          return (
            <View key={guest.ID ?? at} style={styles.guest}>
              <StyledText style={[styles.text, styles.wide]}>{guest.name}</StyledText>
              <StyledText style={[styles.text, styles.wide]}>{relation}</StyledText>
              <StyledText style={[styles.text, styles.wide]}>{guest.mobilePhone}</StyledText>
              <Touch label={`Delete ${guest.name ?? ''}`} onPress={remove} style={styles.control}>
                <Icon set="community" name="delete" color={navy} />
              </Touch>
              <View style={styles.control}>
                {mayChange && isEdited && (
                  <Touch label={`Remove ${guest.name ?? ''}`} onPress={remove} style={styles.control}>
                    <Icon set="community" name="close" color={SharedConfig.Colors.primaryTextColor} />
                  </Touch>
                )}
              </View>
            </View>
          );
        })}
      </SlideDown>
    </View>
  );
}

/**
 * The open head has a press area over its full size, drawn before the other parts so that the edit
 * button lies above it and gets its own presses. A guest's last control is always laid out with
 * its fixed width, even when empty; without that the columns would shift as edit mode starts.
 */
const styles = StyleSheet.create({
  frame: { borderWidth: 0.5, borderColor: baseStyles.borderColor },
  following: { borderTopWidth: 0 },
  card: mainStyles.shadowStyle,
  head: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 48, paddingHorizontal: 12 },
  /** Lies over the head's own press, and lets it through. */
  passing: { flexDirection: 'row', pointerEvents: 'none' },
  title: { flex: 1, fontFamily: baseStyles.latoRegular, fontSize: baseStyles.titleFontSize },
  bold: { fontFamily: baseStyles.latoBold, fontWeight: '700' },
  action: { paddingHorizontal: 10 },
  guest: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingLeft: 12 },
  wide: { flex: 1 },
  text: { fontFamily: baseStyles.latoRegular, fontSize: baseStyles.captionFontSize },
  control: { width: 36, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
