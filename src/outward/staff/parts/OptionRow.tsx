/*
 * Draws one pressable row with an optional picture, a name and an optional description, and leaves
 * the choosing to `onPress`.
 */
import { StyleSheet, View } from 'react-native';
import { Touch } from '../../../kit/base/Touch';
import { AvatarNavigator } from '../../../kit/pictures/AvatarNavigator';
import { photoOf, type Pictured } from '../photoOf';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';

export interface PicturedOption extends Pictured {
  name?: string;
  /**
   * Null or an empty text leaves the second line out.
   */
  description?: string | null;
}

interface OptionRowProps {
  option: PicturedOption;
  /**
   * Decides whether the avatar is drawn at all; what it gets is the result of `photoOf` and the
   * name as its text.
   */
  hasPhoto?: boolean;
  onPress: () => void;
}

/** Somebody or something to choose, in the list under a field. */
export const OptionRow = ({ option, hasPhoto, onPress }: OptionRowProps) => (
  <Touch style={styles.option} onPress={onPress}>
    {hasPhoto && (
      <AvatarNavigator
        useFirstLetter
        image_url={photoOf(option)}
        avathar_text={option.name}
        customWidth={36}
        customHeight={36}
        customFontSize={18}
      />
    )}
    <View style={styles.texts}>
      <StyledText h4 numberOfLines={1}>
        {option.name}
      </StyledText>
      {!!option.description && (
        <StyledText caption numberOfLines={1}>
          {option.description}
        </StyledText>
      )}
    </View>
  </Touch>
);

/**
 * A picture of 36 with 8 of padding above and below makes 52, so `minHeight` matters only for rows
 * without one.
 */
const styles = StyleSheet.create({
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 48,
    padding: 8,
    borderBottomWidth: 1,
    borderBottomColor: baseStyles.borderColor,
  },
  texts: { flex: 1 },
});
