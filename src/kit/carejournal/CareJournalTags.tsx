/*
 * Draws one tag as a rounded pill with its name in it. Without a name the pill is still drawn,
 * only empty.
 */
import { StyleSheet, View } from 'react-native';
import { StyledText } from '../StyledText';
import { baseStylesV2 } from '../theme';

/** One of a child's tags, such as what it mustn't eat. */
export const CareJournalTags = ({ name = '' }: { name?: string }) => (
  <View style={styles.row}>
    <View style={styles.pill}>
      <StyledText style={styles.name}>{name}</StyledText>
    </View>
  </View>
);

/**
 * The row keeps the pill as wide as its text; directly in a column it would stretch to the full
 * width.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  pill: { paddingHorizontal: 12, paddingVertical: 5, borderRadius: 20, backgroundColor: '#FFF1D9' },
  name: {
    color: '#333333',
    fontFamily: baseStylesV2.fontFamily.regular,
    fontSize: baseStylesV2.fontSize.size14,
    fontWeight: baseStylesV2.fontWeight.weight400,
  },
});
