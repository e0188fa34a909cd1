/*
 * Shows one bill of a statement as a row: label, number, date and amount, with a checkbox before
 * them when the bill can be ticked. The caller owns the ticks and the opening of documents; the
 * row reports taps and draws what it is given.
 */
import { StyleSheet, View } from 'react-native';
import { formatDate } from '../../../core/dates';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2, SharedConfig } from '../../../kit/theme';
import type { StatementDocument } from '../types';

const { neutral } = baseStylesV2.baseColor;

interface Props {
  document: StatementDocument;
  /**
   * Ready for display; it is printed without further formatting.
   */
  amount: string;
  onOpen: () => void;
  /** A box stands beside the bill while there is one to tick it. */
  onTick?: () => void;
  /**
   * Left out, it counts as unticked. Without onTick it has no effect.
   */
  isTicked?: boolean;
}

/**
 * Box and bill are separate touch areas, so ticking doesn't open the document. The box is named
 * after what is known of the bill: "Invoice" and "12" give "Invoice, 12", one of them missing
 * leaves the other alone, and with neither it is "Document".
 */
export const BillCard = ({ document, amount, onOpen, onTick, isTicked }: Props) => (
  <View style={styles.row}>
    {onTick && (
      <Touch
        role="checkbox"
        aria-checked={!!isTicked}
        label={[document.label, document.documentNo].filter(Boolean).join(', ') || 'Document'}
        style={styles.box}
        onPress={onTick}
      >
        <Icon
          set="community"
          name={isTicked ? 'checkbox-marked' : 'checkbox-blank-outline'}
          size={24}
          color={isTicked ? SharedConfig.Colors.primaryColor : neutral.grey}
        />
      </Touch>
    )}
    <Touch style={styles.card} onPress={onOpen}>
      <View style={styles.line}>
        <StyledText numberOfLines={2} style={styles.label}>
          {document.label}
        </StyledText>
        <Icon set="material" name="chevron-right" size={20} color={baseStyles.darkBlue} />
      </View>
      <View style={styles.line}>
        <StyledText numberOfLines={1} style={[styles.detail, styles.number]}>
          {document.documentNo}
        </StyledText>
        <StyledText style={styles.detail}>{formatDate(document.documentDate, 'DD/MM/YYYY')}</StyledText>
        <StyledText style={styles.amount}>{amount}</StyledText>
      </View>
    </Touch>
  </View>
);

/**
 * The number takes the room that date and amount leave, and is cut to one line when that is too
 * little.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  box: { width: 40 },
  card: { flex: 1, gap: 6, paddingVertical: 12, borderBottomWidth: 0.3, borderColor: neutral.grey },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: {
    flex: 1,
    fontFamily: baseStyles.latoBold,
    fontSize: baseStylesV2.fontSize.size14,
    color: neutral.darkestGrey,
  },
  detail: { ...baseStylesV2.font.h10, color: neutral.darkGrey },
  number: { flex: 1 },
  amount: {
    fontFamily: baseStyles.latoBold,
    fontSize: baseStylesV2.fontSize.size14,
    color: neutral.darkestGrey,
  },
});
