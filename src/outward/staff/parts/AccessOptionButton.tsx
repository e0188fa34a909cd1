/*
 * Draws two segments side by side, of which at most one is filled as the chosen one. A press only
 * reports its value through onChangeAccessLevel; the fill moves when the owner passes that value
 * back as accessLevel.
 */
import { StyleSheet, View } from 'react-native';
import type { Translate } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { StyledTextV2 } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';

const { navy, white } = baseStylesV2.baseColor.neutral;

/**
 * The order here is the order on screen. The values go to the owner and the texts are translation
 * keys; `as const` keeps the values literal, so that the callback's type follows this list.
 */
const levels = [
  { value: 'all_access', text: 'accountAndSettings.fullAccess' },
  { value: 'check_in_out', text: 'accountAndSettings.checkInOut' },
] as const;

export interface AccessOptionButtonProps {
  /**
   * Any string fits, but one that is not among the levels, or none, leaves both segments unchosen.
   */
  accessLevel?: string;
  onChangeAccessLevel?: (level: (typeof levels)[number]['value']) => void;
  t: Translate;
}

/** What a guardian may do. The owner keeps the choice. */
export const AccessOptionButton = ({ accessLevel, onChangeAccessLevel, t }: AccessOptionButtonProps) => (
  <View style={styles.block}>
    <StyledTextV2 h8>{t('accountAndSettings.userPermission')}</StyledTextV2>
    <View role="radiogroup" aria-label={t('accountAndSettings.userPermission')} style={styles.row}>
      {levels.map(({ value, text }, at) => {
        const isChosen = value === accessLevel;
        return (
          <Touch
            key={value}
            role="radio"
            aria-checked={isChosen}
            onPress={() => onChangeAccessLevel?.(value)}
            style={[styles.segment, at > 0 && styles.parted, isChosen && styles.chosen]}
          >
            <StyledTextV2 h8 style={{ color: isChosen ? white : navy }}>
              {t(text)}
            </StyledTextV2>
          </Touch>
        );
      })}
    </View>
  </View>
);

/**
 * The row's hidden overflow cuts the chosen segment's fill to the rounded corners.
 */
const styles = StyleSheet.create({
  block: { gap: 10 },
  row: {
    flexDirection: 'row',
    height: 40,
    borderWidth: 1,
    borderColor: baseStyles.darkBlue,
    borderRadius: baseStyles.borderRadius6,
    overflow: 'hidden',
  },
  segment: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  parted: { borderLeftWidth: 1, borderLeftColor: baseStyles.darkBlue },
  chosen: { backgroundColor: navy },
});
