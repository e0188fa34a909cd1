/*
 * Draws a status as a coloured pill. One table gives each known status its look-up key, English
 * text, colour and shape. A status outside the table still gets a label: its own name in capitals,
 * in the colour and shape of "pending". Two switches of the caller add the icon or leave out the
 * words, and both work for certain statuses only.
 */
import { StyleSheet, View } from 'react-native';
import type { Translate } from '../i18n/t';
import { Icon } from '../kit/Icon';
import { StyledText } from './StyledText';
import { baseStyles } from './theme';

const { brightCyan, strongRed, declineRed, lightGray, brightPurple, statusGrey, textGrey66Color } =
  baseStyles;

interface Look {
  key: string;
  /** What stands there without a look-up. */
  text: string;
  color: string;
  /**
   * Names an entry of `styles` below, so the two have to change together. "wide" takes 70% of the
   * width, the others fit their content.
   */
  shape: 'wide' | 'round' | 'padded';
}

/**
 * Keys match exactly, capitals included: "Attending" is found, while "attending" falls through to
 * the default look and reads "ATTENDING". "draft_failed" looks the same as "draft", and only its
 * icon tells them apart.
 */
const looks: Record<string, Look> = {
  present: { key: 'common.PRESENT', text: 'PRESENT', color: brightCyan, shape: 'wide' },
  absent: { key: 'common.ABSENT', text: 'ABSENT', color: strongRed, shape: 'wide' },
  leave: { key: 'common.ONLEAVE', text: 'ON LEAVE', color: lightGray, shape: 'wide' },
  sick: { key: 'common.SICK', text: 'SICK', color: brightPurple, shape: 'wide' },
  'LATE PICK UP': {
    key: 'common.latePickUpCapsBold',
    text: 'LATE PICK UP',
    color: statusGrey,
    shape: 'round',
  },
  'CHECKED OUT': { key: 'common.checkOutCapsBold', text: 'CHECKED OUT', color: lightGray, shape: 'round' },
  verified: { key: 'common.checkedInCaps', text: 'CHECKED IN', color: brightCyan, shape: 'padded' },
  declined: { key: 'common.declinedCaps', text: 'DECLINED', color: declineRed, shape: 'padded' },
  rejected: { key: 'common.rejected', text: 'Rejected', color: declineRed, shape: 'padded' },
  pending: { key: 'common.pending', text: 'Pending', color: statusGrey, shape: 'round' },
  draft: { key: 'common.draft', text: 'Draft', color: textGrey66Color, shape: 'padded' },
  ToRSVP: { key: 'common.ToRSVP', text: 'To RSVP', color: statusGrey, shape: 'round' },
  Attending: { key: 'common.attending', text: 'Attending', color: brightCyan, shape: 'padded' },
  notAttending: {
    key: 'common.notAttending',
    text: 'Not Attending',
    color: textGrey66Color,
    shape: 'padded',
  },
  in_progress: { key: 'common.uploading', text: 'Uploading', color: statusGrey, shape: 'round' },
  draft_failed: { key: 'common.draft', text: 'Draft', color: textGrey66Color, shape: 'padded' },
  approved: { key: 'common.approved', text: 'Approved', color: brightCyan, shape: 'padded' },
};

interface StatusLabelProps {
  status: string;
  t?: Translate;
  /** Marks a rejected post with an icon that promises the reason. */
  showIcon?: boolean;
  /**
   * Leaves out the words, but only for "rejected" and "pending"; the coloured pill stays.
   */
  hidelabel?: boolean;
}

export function StatusLabel({ status, t, showIcon, hidelabel }: StatusLabelProps) {
  // Only the table's own keys count: a plain look-up of a status such as "constructor" would find
  // what objects inherit and take it for a look.
  const look = Object.hasOwn(looks, status) ? looks[status] : undefined;
  // The English text steps in when `t` is missing or gives null or undefined. An unknown status
  // isn't looked up at all.
  const caption = look ? (t?.(look.key) ?? look.text) : status.toUpperCase();
  const isHidden = hidelabel && (status === 'rejected' || status === 'pending');
  const hasIcon = status === 'draft_failed' || (status === 'rejected' && showIcon);
  // With its words hidden, "rejected" can still show its icon, but "pending" has nothing inside.
  // `empty` therefore raises the padding from 5 to 15, which leaves a dot of 30 by 30.
  return (
    <View
      style={[
        styles[look?.shape ?? 'round'],
        { backgroundColor: look?.color ?? statusGrey },
        isHidden && status === 'pending' && styles.empty,
      ]}
    >
      {!isHidden && <StyledText style={styles.caption}>{caption}</StyledText>}
      {hasIcon && (
        <Icon set="material" name="info" size={baseStyles.iconSmallWidth} color={baseStyles.white} />
      )}
    </View>
  );
}

/**
 * Shared by `round` and `padded`. Without `as const`, values such as 'row' would widen to
 * `string`, which the style types don't accept.
 */
const round = {
  padding: 5,
  borderRadius: 20,
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'center',
} as const;

/**
 * In `padded` the horizontal padding wins over the general one: 10 at the sides, 5 above and
 * below. The caption adds 5 more on each side.
 */
const styles = StyleSheet.create({
  wide: {
    width: '70%',
    marginLeft: '25%',
    height: 22,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
  },
  round,
  padded: { ...round, paddingHorizontal: 10 },
  empty: { padding: 15 },
  caption: {
    color: baseStyles.white,
    fontFamily: baseStyles.latoBold,
    fontSize: baseStyles.labelSize10,
    paddingHorizontal: 5,
  },
});
