/*
 * Shows a card near the foot of the screen that explains one step at a time. Its arrows and dots
 * all end in one function, which stores the step and then navigates to the step's route. The
 * current step is kept here, outside the `Window`, so hiding the tour does not reset it. The
 * parent owns the visibility.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Touch } from '../../../kit/base/Touch';
import { Window } from '../../../kit/base/Window';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';

const { neutral } = baseStylesV2.baseColor;

export interface OnboardStep {
  /** From 1, without gaps. */
  stepNo: number;
  title: string;
  desc: string;
  /** The screen that the step explains. */
  route: string;
}

export interface OnboardingProps {
  onboardVisible: boolean;
  handleClose: () => void;
  onboardData: readonly OnboardStep[] | null;
  navigation: { navigate: (route: string) => void };
}

/** A card that walks through the screens it explains. Shown again, it stands where it was left. */
export function Onboarding({ onboardVisible, handleClose, navigation, ...props }: OnboardingProps) {
  const onboardData = props.onboardData ?? [];
  // The card follows the window: 360 wide with margins of 20 gives 320 by 192.
  const width = useWindowDimensions().width - 2 * baseStyles.defaultMarginWidth;
  // Starts with the first entry of the list as step 1. It is read on the first render only, and
  // the screen behind stays as it is until an arrow or a dot is pressed.
  const [step, setStep] = useState(() => ({ ...onboardData[0], stepNo: 1 }));

  // Pressing the dot of the current step comes here too and navigates to its route again.
  const onNavClick = (next: OnboardStep) => {
    setStep(next);
    navigation.navigate(next.route);
  };
  // The arrows call it through functions of their own, so that what a press hands over cannot pass
  // for `isBack`.
  const onPressNext = (isBack = false) => {
    const target = step.stepNo + (isBack ? -1 : 1);
    // From step 2 of 3, back looks for 1 and forward for 3. Where no step has the number, nothing
    // changes.
    const next = onboardData.find(({ stepNo }) => stepNo === target);
    if (next) onNavClick(next);
  };

  return (
    <Window visible={onboardVisible} aria-label="Tour">
      <View testID="Onboarding.container" style={styles.screen}>
        <View style={[styles.card, { width, height: 0.6 * width }]}>
          <View style={styles.row}>
            <StyledText h2 role="heading" style={styles.title}>
              {step.title}
            </StyledText>
            <Touch
              testID="Onboarding.closeButton"
              label="Close"
              onPress={() => handleClose()}
              style={styles.side}
            >
              <Icon set="material" name="close" size={20} color={neutral.darkGrey} />
            </Touch>
          </View>
          <StyledText numberOfLines={4} style={styles.desc}>
            {step.desc}
          </StyledText>
          <View style={styles.row}>
            <View style={styles.side}>
              {step.stepNo !== 1 && (
                <Touch label="Back" onPress={() => onPressNext(true)}>
                  <Icon set="community" name="chevron-left" size={20} color={neutral.darkGrey} />
                </Touch>
              )}
            </View>
            <View style={styles.dots}>
              {onboardData.map(one => {
                // Compared by number, since the first `step` is a copy and not the entry itself.
                const isCurrent = one.stepNo === step.stepNo;
                return (
                  <Touch
                    key={one.stepNo}
                    label={`Step ${one.stepNo}`}
                    aria-current={isCurrent ? 'step' : undefined}
                    onPress={() => onNavClick(one)}
                    style={styles.dotArea}
                  >
                    <View style={[styles.dot, !isCurrent && styles.pale]} />
                  </Touch>
                );
              })}
            </View>
            <View style={styles.side}>
              {step.stepNo !== onboardData.length && (
                <Touch label="Next" onPress={() => onPressNext()}>
                  <Icon set="community" name="chevron-right" size={20} color={neutral.darkGrey} />
                </Touch>
              )}
            </View>
          </View>
        </View>
      </View>
    </Window>
  );
}

/**
 * The sides keep their 10% even without an arrow, so the 80% of dots stay centred; the title's
 * left padding of 10% offsets the close button in the same way. A dot is 7 wide but takes presses
 * on 28.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', paddingBottom: 100 },
  card: {
    justifyContent: 'space-evenly',
    borderRadius: baseStyles.borderRadius10,
    backgroundColor: baseStyles.white,
    boxShadow: '0 2px 10px rgba(0, 0, 0, 0.4)',
  },
  row: { flexDirection: 'row', alignItems: 'center' },
  title: { width: '90%', paddingLeft: '10%', textAlign: 'center', color: neutral.darkestGrey },
  side: { width: '10%', alignItems: 'center' },
  desc: {
    paddingHorizontal: 20,
    textAlign: 'center',
    lineHeight: 18,
    letterSpacing: 0.75,
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.bodyFontSize,
    color: neutral.darkGrey,
  },
  dots: { width: '80%', flexDirection: 'row', justifyContent: 'center' },
  dotArea: { width: 28, height: 28, alignItems: 'center', justifyContent: 'center' },
  dot: { width: 7, height: 7, borderRadius: 3.5, backgroundColor: neutral.darkGrey },
  pale: { opacity: 0.3 },
});
