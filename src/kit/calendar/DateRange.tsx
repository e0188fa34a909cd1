/*
 * Draws a pressable card with a title, the last day of a range or a word for no limit, and a
 * description below. It holds no state: the text follows from the dates passed in, and a press
 * anywhere on the card, not just on the word for editing, sends `childId` to `callBack`.
 */
import { StyleSheet, View } from 'react-native';
import { now, readDate } from '../../core/dates';
import type { Translate } from '../../i18n/t';
import { Touch } from '../base/Touch';
import { StyledTextV2 } from '../StyledText';
import { baseStyles, baseStylesV2, SharedConfig } from '../theme';

const { neutral, status } = baseStylesV2.baseColor;

export interface DateRangeProps<Id> {
  title: string;
  desc: string;
  /** Days as "DD/MM/YYYY". The first is never shown: without it there is no range. */
  fromDate?: string;
  toDate?: string;
  translation: Translate;
  /**
   * Goes back through `callBack` as it came, so one handler can serve several cards.
   */
  childId: Id;
  callBack: (childId: Id) => void;
}

/** Until when something is valid; a press asks for a change. */
export function DateRange<Id>({ fromDate, toDate, translation: t, ...props }: DateRangeProps<Id>) {
  // The last day still counts, as whole days are compared: on 05/03/2024 a `toDate` of 05/03/2024
  // isn't over, while one of 04/03/2024 is and takes the error colour.
  const isOver = !!toDate && readDate(toDate, 'DD/MM/YYYY').isBefore(now().startOf('day'));
  return (
    <Touch style={styles.card} onPress={() => props.callBack(props.childId)}>
      <View style={styles.row}>
        <StyledTextV2 h8 style={styles.text}>
          {props.title} {fromDate && toDate ? `${t('common.till')} ` : t('common.indefinite')}
          <StyledTextV2 h8 style={{ color: isOver ? status.error : neutral.darkestGrey }}>
            {toDate}
          </StyledTextV2>
        </StyledTextV2>
        <StyledTextV2 h8 style={{ color: SharedConfig.Colors.primaryTextColor }}>
          {t('common.edit')}
        </StyledTextV2>
      </View>
      <StyledTextV2 h10 style={styles.desc}>
        {props.desc}
      </StyledTextV2>
    </Touch>
  );
}

const styles = StyleSheet.create({
  card: { padding: 12, gap: 6, borderWidth: 1, borderRadius: 5, borderColor: baseStyles.borderColor },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 10 },
  text: { flex: 1 },
  desc: { color: neutral.darkGrey },
});
