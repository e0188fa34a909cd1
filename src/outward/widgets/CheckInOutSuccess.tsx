/*
 * Draws a tick with a message, either in a row or stacked on a card. The layout, the icon size and
 * the text style all hang on one flag taken from type, so they change together. It keeps no state
 * and has no timer; it stays for as long as the caller renders it.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../kit/Icon';
import { StyledText } from '../../kit/StyledText';
import { baseStyles } from '../../kit/theme';

export interface CheckInOutSuccessProps {
  data: { message: string };
  /** "secondary" is one compact row; anything else a tall card. */
  type?: string;
}

export function CheckInOutSuccess({ data, type }: CheckInOutSuccessProps) {
  const isRow = type === 'secondary';
  return (
    <View role="status" style={styles.outer}>
      <View style={[styles.box, isRow ? styles.row : styles.card]}>
        <View style={isRow && styles.tick}>
          <Icon set="material" name="check-circle" size={isRow ? 24 : 52} color={baseStyles.statusColor} />
        </View>
        <StyledText style={[styles.message, isRow ? styles.rowMessage : styles.cardMessage]}>
          {data.message}
        </StyledText>
      </View>
    </View>
  );
}

/**
 * In the row, the tick's 20% and the message's 80% fill the width exactly, so a change to one
 * needs the opposite change to the other.
 */
const styles = StyleSheet.create({
  outer: { marginVertical: 10, marginHorizontal: baseStyles.paddingHorizontal },
  box: {
    alignItems: 'center',
    borderRadius: 4,
    backgroundColor: 'white',
    boxShadow: '0 2px 3.84px rgba(0, 0, 0, 0.25)',
  },
  row: { flexDirection: 'row', paddingVertical: 10 },
  card: { height: 144, paddingTop: 24 },
  tick: { width: '20%', alignItems: 'center' },
  message: {
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.titleFontSize,
    color: baseStyles.textColor,
  },
  rowMessage: { width: '80%', paddingRight: 10 },
  cardMessage: { marginTop: 26, textAlign: 'center' },
});
