/*
 * Stacks a title, a subtitle and a line of allergies, leaving out whichever has nothing to show.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';

export interface CareJournalLabelsProps {
  title?: string;
  subTitle?: string;
  allergies?: readonly string[] | null;
}

/**
 * The double negations matter: an empty allergies list has length 0, and React Native fails on a
 * bare 0 outside a text. ['Nuts', 'Egg'] reads "Nuts, Egg".
 */
export const CareJournalLabels = ({ title, subTitle, allergies }: CareJournalLabelsProps) => (
  <>
    {!!title && <StyledText style={styles.title}>{title}</StyledText>}
    {!!subTitle && <StyledText style={styles.subTitle}>{subTitle}</StyledText>}
    {!!allergies?.length && (
      <View style={styles.row}>
        <Icon set="community" name="alert-circle" size={16} />
        <StyledText style={styles.label}>{'Allergies: '}</StyledText>
        <StyledText style={styles.names}>{allergies.join(', ')}</StyledText>
      </View>
    )}
  </>
);

/**
 * Without "as const" the weight would widen to string, which the text style type refuses.
 */
const regular = { fontFamily: baseStyles.latoRegular, fontWeight: '400' } as const;
const bold = { fontFamily: baseStyles.latoBold, fontWeight: '700' } as const;

/**
 * The names may shrink, so a long list wraps inside the row.
 */
const styles = StyleSheet.create({
  title: { ...bold, fontSize: 18 },
  subTitle: { ...regular, fontSize: 12 },
  row: { flexDirection: 'row', marginVertical: 10 },
  label: { ...bold, fontSize: 14, marginLeft: 5 },
  names: { ...regular, fontSize: 14, flexShrink: 1 },
});
