/*
 * Turns an attendance status into a small coloured label. The table gives each known status its
 * translation key, English text, shape and colour; an empty status and an unknown one each have
 * their own fallback, so something is drawn in every case.
 */
import { StyleSheet, View } from 'react-native';
import type { Translate } from '../../i18n/t';
import { StyledText } from '../StyledText';
import { baseStyles, baseStylesV2 } from '../theme';

const { success, error, warning } = baseStylesV2.baseColor.status;
const { grey } = baseStylesV2.baseColor.neutral;

type Look = 'chip' | 'tag' | 'wideTag' | 'outline';

/**
 * The keys are matched exactly, capitals and spaces included, which is why the two spellings of a
 * late pick-up are separate entries.
 */
const labels: Record<string, [key: string, text: string, look: Look, colour: string]> = {
  present: ['common.PRESENT', 'PRESENT', 'chip', success],
  absent: ['common.ABSENT', 'ABSENT', 'chip', error],
  leave: ['common.ONLEAVE', 'ON LEAVE', 'chip', grey],
  sick: ['common.SICK', 'SICK', 'chip', baseStyles.brightPurple],
  pending: ['event.statusPending', 'PENDING', 'chip', warning],
  'LATE PICK UP': ['common.latePickUpCapsBold', 'LATE PICK-UP', 'tag', warning],
  'Late Pick-up': ['common.latePickUpCamel', 'Late Pick-up', 'tag', warning],
  'CHECKED OUT': ['common.checkOutCapsBold', 'CHECKED OUT', 'tag', grey],
  verified: ['common.checkedInCaps', 'CHECKED IN', 'wideTag', success],
  declined: ['common.declinedCaps', 'DECLINED', 'wideTag', error],
};

/** A day that has none. */
const none: (typeof labels)[string] = ['common.ABSENT', 'ABSENT', 'outline', 'white'];

export interface StatusLabelProps {
  status: string;
  /** Without it the label is in English. */
  t?: Translate;
}

export function StatusLabel({ status, t }: StatusLabelProps) {
  // Only the table's own keys count, so a word such as 'constructor' does not pick up something
  // every object inherits. An unknown 'half_day' becomes a grey chip reading "half day", which is
  // not translated.
  const known = Object.hasOwn(labels, status) ? labels[status] : status ? undefined : none;
  // The backend may know more of them than the app does: its own word is true.
  const [key, text, look, backgroundColor] = known ?? ['', status.replaceAll('_', ' '), 'chip', grey];
  return (
    <View style={[styles[look], { backgroundColor }]}>
      <StyledText numberOfLines={1} style={[styles.text, look === 'outline' && styles.red]}>
        {known && t ? t(key) : text}
      </StyledText>
    </View>
  );
}

/**
 * The outline's background is white, so its text needs the red style to be readable.
 */
const styles = StyleSheet.create({
  chip: {
    height: 22,
    justifyContent: 'center',
    paddingHorizontal: 12,
    marginLeft: '15%',
    borderRadius: 22,
  },
  tag: { padding: 5, borderRadius: 20 },
  wideTag: { paddingVertical: 5, paddingHorizontal: 10, borderRadius: 20 },
  outline: {
    height: 22,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: baseStyles.darkRed,
  },
  text: { ...baseStylesV2.font.h11, color: 'white', textAlign: 'center' },
  red: { color: baseStyles.darkRed },
});
