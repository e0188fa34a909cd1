/*
 * Shows a child's check-in or check-out card or, with `swipeable`, a row around `children` with
 * comment and delete actions behind it. SwipeableCard only chooses between the two: the row gets
 * its movement from SwipeRow and its buttons from Action, while Card lays out names, pictures,
 * time and status. The two forms read different props, so a prop meant for the other form has no
 * effect. No state is kept here; presses go straight to the caller's handlers.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatDate } from '../../../core/dates';
import { StatusLabel } from '../../../kit/attendance/StatusLabel';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { AvatarNavigator } from '../../../kit/pictures/AvatarNavigator';
import { pictureOf } from '../photoOf';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { getFullName } from '../../Utils';
import { SwipeRow } from './SwipeRow';

export interface SwipeableCardProps {
  /** A row around `children` that slides open, in place of the card. */
  swipeable?: boolean;
  children?: ReactNode;
  hasCardEdit?: boolean;
  handleCardEdit?: () => void;
  hasCardDelete?: boolean;
  handleCardDelete?: () => void;
  /**
   * Also takes the actions out of the tree, as SwipeRow draws them only while it isn't disabled,
   * so keyboard focus can't land on them either.
   */
  disableSwipeLeft?: boolean;
  /**
   * Undefined or 0 falls back to the theme's width. It sets only how far the row opens: each
   * action stays half the theme's width.
   */
  customSwipeableWidth?: number;
  childFirstName?: string | null;
  childLastName?: string | null;
  /** Of a stored picture, or its whole address. */
  childImageKey?: string | null;
  className?: string;
  /**
   * A dash is shown when formatDate gives an empty result for it.
   */
  checkInOutTime?: string;
  guardianName?: string;
  guardianImageKey?: string | null;
  /**
   * Reads "Late Pick-up" when undefined; an empty string is passed on as it is.
   */
  statusLabel?: string;
  hideEditView?: boolean;
  handleEdit?: () => void;
}

export const SwipeableCard = ({ swipeable, ...props }: SwipeableCardProps) =>
  swipeable ? (
    <SwipeRow
      width={props.customSwipeableWidth || baseStyles.swipeableWidth}
      disabled={props.disableSwipeLeft}
      actions={
        <>
          {props.hasCardEdit && <Action label="Comment" icon="comment" onPress={props.handleCardEdit} />}
          {props.hasCardDelete && <Action label="Delete" icon="delete" onPress={props.handleCardDelete} />}
        </>
      }
    >
      {props.children}
    </SwipeRow>
  ) : (
    <Card {...props} />
  );

interface ActionProps {
  label: string;
  icon: 'comment' | 'delete';
  onPress?: () => void;
}

/**
 * The arrow around `onPress` makes a press without a handler do nothing, and keeps whatever Touch
 * passes from reaching the handler.
 */
const Action = ({ label, icon, onPress }: ActionProps) => (
  <Touch label={label} style={styles.action} onPress={() => onPress?.()}>
    <Icon set="material" name={icon} size={26} color={baseStyles.darkBlue} />
  </Touch>
);

function Card({ guardianName = '', statusLabel = 'Late Pick-up', ...props }: SwipeableCardProps) {
  // One full name serves the heading, the avatar and the edit button's label, so the edit buttons
  // of several cards can be told apart by screen reader.
  const name = getFullName(props.childFirstName, props.childLastName);
  const { guardianImageSize } = baseStyles;
  return (
    <View style={styles.card}>
      <AvatarNavigator useFirstLetter image_url={pictureOf(props.childImageKey)} avathar_text={name} />
      <View style={styles.texts}>
        <View style={styles.row}>
          <StyledText h4 numberOfLines={3} style={styles.name}>
            {name}
          </StyledText>
          {!props.hideEditView && (
            <Touch label={`Edit ${name}`} onPress={() => props.handleEdit?.()}>
              <Icon set="material" name="create" size={22} color={baseStyles.darkBlue} />
            </Touch>
          )}
        </View>
        {!!props.className && <StyledText caption>{props.className}</StyledText>}
        <StyledText caption>{formatDate(props.checkInOutTime, 'HH:mm A') || '-'}</StyledText>
        <View style={styles.row}>
          <AvatarNavigator
            useFirstLetter
            image_url={pictureOf(props.guardianImageKey)}
            avathar_text={guardianName}
            customWidth={guardianImageSize}
            customHeight={guardianImageSize}
            customFontSize={16}
          />
          <StyledText h7 style={[styles.name, styles.guardian]}>
            {guardianName}
          </StyledText>
          <StatusLabel status={statusLabel} />
        </View>
      </View>
    </View>
  );
}

/**
 * Two actions of half the theme's width fill the default opening exactly; a single one fills its
 * right half.
 */
const styles = StyleSheet.create({
  action: { width: baseStyles.swipeableWidth / 2, alignItems: 'center', justifyContent: 'center' },
  card: { flexDirection: 'row', gap: 12, padding: 16 },
  texts: { flex: 1, gap: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1 },
  guardian: { color: baseStylesV2.baseColor.status.success, textDecorationLine: 'underline' },
});
