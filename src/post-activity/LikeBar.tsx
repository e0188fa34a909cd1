/*
 * Draws the row under a post with a heart and the like text, and reports a press to its caller. It
 * keeps no state: the count, the user's own like and the loading sign come in as props, so a press
 * changes nothing here until the caller passes new ones.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { Translate } from '../i18n/t';
import { Touch } from '../kit/base/Touch';
import { Icon } from '../kit/Icon';
import { likeText } from './postRules';
import { StyledText } from './StyledText';
import { baseStyles } from './theme';

interface LikeBarProps {
  /**
   * Undefined leaves the text empty, while 0 reads "0 Like".
   */
  count?: number;
  isSelfLike: boolean;
  /**
   * Swaps the heart for a spinner in a box of the same size, so the text beside it stays put.
   */
  isLoading?: boolean;
  /**
   * Without it the bar is disabled and only shows the count.
   */
  onPress?: () => void;
  t?: Translate;
}

export const LikeBar = ({ count, isSelfLike, isLoading, onPress, t }: LikeBarProps) => (
  <Touch
    style={styles.bar}
    disabled={!onPress}
    label={`${isSelfLike ? 'Unlike' : 'Like'}, ${likeText(count, isSelfLike, t)}`}
    onPress={() => onPress?.()}
  >
    <View style={styles.icon}>
      {isLoading ? (
        <ActivityIndicator size="small" color={baseStyles.darkBlue} aria-label="Loading" />
      ) : (
        <Icon
          set="community"
          name={isSelfLike ? 'heart' : 'heart-outline'}
          size={baseStyles.iconSmallWidth}
          color={isSelfLike ? baseStyles.declineRed : baseStyles.darkBlue}
        />
      )}
    </View>
    <StyledText style={styles.text}>{likeText(count, isSelfLike, t)}</StyledText>
  </Touch>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 40,
    marginTop: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: baseStyles.borderColor,
  },
  icon: { width: baseStyles.iconSmallWidth, height: baseStyles.iconSmallWidth },
  text: { fontFamily: baseStyles.latoRegular, fontSize: baseStyles.bodyFontSize, color: baseStyles.darkBlue },
});
