/*
 * Sets title and value pairs side by side in columns of equal width, wrapping to a new row when
 * one is full. The width is first assumed and then measured by the layout, after which the cells
 * are sized again.
 */
import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';

export interface TableTextProps {
  dataList?: { title?: string; subTitle?: string }[] | null;
  /** The first one stays. */
  numColumns?: number;
  /** What the columns share until the table knows its own width. */
  width?: number;
  style?: StyleProp<ViewStyle>;
}

/** Values under their titles, in columns. */
export function TableText({ dataList, numColumns = 2, width = 200, style }: TableTextProps) {
  // No setter is taken, so a later `numColumns` has no effect while the table stays mounted.
  const [columns] = useState(numColumns);
  // Cell widths are rounded down so that a full row fits: 200 in 3 columns gives 66 each, 198
  // together. Rounded up to 67 they would need 201, and the third would wrap.
  const [room, setRoom] = useState(width);
  return (
    <View style={[styles.table, style]} onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)}>
      {dataList?.map(({ title, subTitle }, at) => (
        <View key={at} style={{ width: Math.floor(room / columns) }}>
          <StyledText caption>{title}</StyledText>
          <StyledText h4>{subTitle}</StyledText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  table: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 12, marginTop: baseStyles.defaultMarginWidth },
});
