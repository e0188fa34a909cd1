/*
 * Draws one child's card in the list from which a child is chosen, with a tick on the selected
 * one. It keeps no state of its own: the texts and the picture are the fields that childCard
 * returns, while the list around it decides which card is selected and what a press does. Its
 * sizes follow the window's width, so they adapt when the phone is turned.
 */
import { Image } from 'expo-image';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Config } from '../core/config';
import { AvatarNavigator } from '../kit/pictures/AvatarNavigator';
import { StyledText } from '../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../kit/theme';
import type { childCard } from './childCard';

/**
 * Taken from childCard's return type, so that a field renamed or dropped there shows up here as a
 * type error.
 */
type Props = ReturnType<typeof childCard> & {
  childSelected: boolean;
  enableCheckinCheckoutChild?: boolean;
  handleChildSelection: () => void;
};

export function SwitchChildCard({
  childName,
  childClass,
  centreLabel,
  enrollmentStatus,
  accessLabel,
  isCompanionOnly,
  childImageAvatar,
  childSelected,
  enableCheckinCheckoutChild,
  handleChildSelection,
}: Props) {
  // All sizes come from this: a window 390 wide gives 356, hence a picture of 71.2 and a wrapper
  // at least 135.28 high.
  const width = useWindowDimensions().width - 34;
  // A companion-only child can be pressed only where the caller sets the flag; left undefined, it
  // counts as off. If such a card is selected too, its grey wins over the selected colour, because
  // that style comes last.
  const disabled = isCompanionOnly && !enableCheckinCheckoutChild;
  const text = { color: childSelected ? white : darkGrey };
  // The spoken label leaves out empty texts before joining, so a child without a class or centre
  // leaves no stray commas.
  return (
    <View style={{ minHeight: width * 0.38, paddingBottom: 12 }}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={[childName, childClass, centreLabel, enrollmentStatus, accessLabel]
          .filter(Boolean)
          .join(', ')}
        accessibilityState={{ selected: childSelected, disabled }}
        disabled={disabled}
        style={[styles.card, childSelected && styles.selected, disabled && styles.disabled]}
        onPress={handleChildSelection}
      >
        <AvatarNavigator
          image_url={childImageAvatar}
          avathar_text={childName}
          useFirstLetter
          customWidth={width * 0.2}
          customHeight={width * 0.2}
          customFontSize={30}
        />
        <View style={styles.texts}>
          {/* Brothers differ at the end of their names. */}
          <StyledText numberOfLines={3} style={[styles.name, text]}>
            {childName}
          </StyledText>
          {[childClass, centreLabel].filter(Boolean).map(line => (
            <StyledText key={line} numberOfLines={1} style={[styles.line, text]}>
              {line}
            </StyledText>
          ))}
          <StyledText style={[styles.line, text]}>{enrollmentStatus}</StyledText>
          <StyledText style={[styles.relation, text]}>{accessLabel}</StyledText>
        </View>
        {childSelected && (
          <Image
            source={`${Config.CDN_URL}/IconSuccess/iconSuccess.png`}
            style={styles.tick}
            contentFit="contain"
            accessibilityLabel=""
          />
        )}
      </Pressable>
    </View>
  );
}

/**
 * Must stay above the styles, which read these colours while the module loads. The component reads
 * them only when it renders, so it may stand before them.
 */
const { white, darkGrey, grey } = baseStylesV2.baseColor.neutral;

const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    width: '92%',
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: baseStyles.borderRadius5,
    backgroundColor: white,
  },
  selected: { backgroundColor: '#008493' },
  disabled: { backgroundColor: grey },
  texts: { flex: 1 },
  name: baseStylesV2.font.h6,
  line: baseStylesV2.font.h10,
  relation: { marginTop: 5, ...baseStylesV2.font.h9 },
  tick: { width: 33, height: 33 },
});
