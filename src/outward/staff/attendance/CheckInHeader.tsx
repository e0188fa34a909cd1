/*
 * Greets the user by the time of day, above the current time and date. All three come from a
 * single reading of the clock, made on each render. Nothing here starts a timer, so the shown time
 * moves on when the parent renders the header again.
 */
import { StyleSheet, View } from 'react-native';
import { now } from '../../../core/dates';
import type { Translate } from '../../../i18n/t';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';

export interface CheckInHeaderProps {
  username: string;
  t?: Translate;
}

/** The afternoon begins an hour later here than in greetings to parents. */
function greetingAt(hour: number) {
  // The checks build on each other: 12 is still morning, 13 to 17 is afternoon, and 18 onwards is
  // evening. The hours after midnight count as morning.
  if (hour < 13) return ['common.goodMorning', 'Good Morning'];
  if (hour < 18) return ['common.goodAfternoon', 'Good Afternoon'];
  return ['common.goodEvening', 'Good Evening'];
}

export function CheckInHeader({ username, t }: CheckInHeaderProps) {
  // Read once, so that the greeting can't disagree with the time below it. That time has twelve
  // hours and no AM or PM: 17:05 appears as 05:05.
  const time = now();
  const [key, english] = greetingAt(time.hour());
  return (
    <View style={styles.header}>
      <View style={styles.row}>
        <StyledText h3 numberOfLines={3} style={styles.greeting}>
          {`${t ? t(key) : english} ${username}`}
        </StyledText>
        <Icon set="material" name="settings" size={24} color={baseStyles.darkBlue} />
      </View>
      <StyledText temperature>{time.format('hh:mm')}</StyledText>
      <StyledText caption>{time.format('dddd, MMMM DD')}</StyledText>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { padding: 16, gap: 4, backgroundColor: baseStyles.checkInHeader },
  row: { flexDirection: 'row', gap: 12 },
  greeting: { flex: 1 },
});
