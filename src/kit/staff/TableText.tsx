/*
 * Lays out pairs of texts as cells that wrap onto further rows.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { StyledText } from '../StyledText';
import { baseStyles } from '../theme';

export interface TableTextProps {
  /**
   * Null or undefined still draws the container, with its top margin.
   */
  dataList?: { title?: string; subTitle?: string }[] | null;
  /**
   * Must be above zero: 2 makes each cell 50% wide, so a third entry starts a second row.
   */
  numColumns?: number;
  /** Not needed: the columns share the room that there is. */
  width?: number;
  style?: StyleProp<ViewStyle>;
}

/** Values under their titles, in columns. */
export const TableText = ({ dataList, numColumns = 2, style }: TableTextProps) => (
  <View style={[styles.table, style]}>
    {dataList?.map(({ title, subTitle }, at) => (
      <View key={at} style={{ width: `${100 / numColumns}%` }}>
        <StyledText caption>{title}</StyledText>
        <StyledText h4>{subTitle}</StyledText>
      </View>
    ))}
  </View>
);

/**
 * No gap between columns: the cells' widths already add up to the whole row.
 */
const styles = StyleSheet.create({
  table: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 12, marginTop: baseStyles.defaultMarginWidth },
});
