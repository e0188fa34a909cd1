/*
 * Draws a progress bar and, under it, the step's number and title. The owner holds the step and
 * passes it in; a new `stepNo` redraws both parts and moves the focus to the words. The same
 * phrase is written, spoken with the title, and used as the bar's label, so a screen reader gets
 * the step from one of the two parts and not from both.
 */
import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { Translate } from '../../i18n/t';
import { takeFocus } from '../base/spoken';
import { changeUnderFinger } from '../base/tapTail';
import { StyledText } from '../StyledText';
import { baseStyles, baseStylesV2 } from '../theme';

export interface StepperProps {
  stepNo?: number;
  /**
   * Sets the words and the bar's spoken maximum, but not its length: that comes from `flexValue`,
   * so the two must be changed together. Five steps go with 0.2, and four with 0.25.
   */
  finalStep?: number;
  title?: string;
  t: Translate;
  /** The share of the bar that one step fills. */
  flexValue?: number;
  showProgressBar?: boolean;
  /**
   * Without it no focus is moved, and the bar itself becomes what a screen reader can reach.
   */
  showTitleContent?: boolean;
  customSubContainerStyle?: StyleProp<ViewStyle>;
}

/** How far a form of several steps has come. */
export function Stepper({
  stepNo = 1,
  finalStep = 5,
  title = '',
  t,
  flexValue = 0.2,
  showProgressBar = true,
  showTitleContent = true,
  customSubContainerStyle,
}: StepperProps) {
  const heading = useRef<View>(null);
  // Runs after the heading is in place and before the browser paints, so the ref is already set.
  // It runs at the first render as well as at a new step.
  useLayoutEffect(() => {
    if (!showTitleContent) return;
    // Comes before the focus moves, and also when there is no heading to take it.
    changeUnderFinger();
    // What `takeFocus` returns becomes the effect's cleanup, run before the next step's effect and
    // when the stepper goes. The title is not among the dependencies: a new title in the same step
    // leaves the focus where it is.
    return heading.current ? takeFocus(heading.current) : undefined;
  }, [showTitleContent, stepNo]);
  // Joined in this fixed order, for example 'Step 2 of 5' with English words.
  const step = [t('common.step'), stepNo, t('common.of'), finalStep].join(' ');
  return (
    <>
      {showProgressBar && (
        <View
          role="progressbar"
          // Else its words follow.
          accessible={!showTitleContent}
          aria-label={step}
          aria-valuemin={0}
          aria-valuemax={finalStep}
          aria-valuenow={stepNo}
          style={styles.track}
        >
          <View style={[styles.bar, { width: `${Math.min(1, flexValue * stepNo) * 100}%` }]} />
        </View>
      )}
      {showTitleContent && (
        <View style={[styles.content, customSubContainerStyle]}>
          <View style={styles.ring} aria-hidden importantForAccessibility="no-hide-descendants">
            <StyledText style={styles.number}>{stepNo}</StyledText>
          </View>
          {/* What lay here before has gone: a screen reader begins anew with the step. */}
          <View
            ref={heading}
            accessible
            tabIndex={-1}
            role="heading"
            aria-label={[step, title].filter(Boolean).join(', ')}
            style={styles.words}
          >
            <StyledText style={styles.step}>{step}</StyledText>
            {!!title && (
              <StyledText h4 style={styles.title}>
                {title}
              </StyledText>
            )}
          </View>
        </View>
      )}
    </>
  );
}

const { neutral, status } = baseStylesV2.baseColor;

const styles = StyleSheet.create({
  track: { width: '100%', backgroundColor: neutral.lightGrey },
  bar: { height: 4, backgroundColor: status.success },
  content: { flexDirection: 'row', paddingHorizontal: 20, marginTop: 20 },
  ring: {
    width: 45,
    height: 45,
    borderRadius: 23,
    borderWidth: 3,
    borderColor: status.success,
    alignItems: 'center',
  },
  number: {
    fontSize: 32,
    lineHeight: 38,
    fontFamily: baseStyles.latoBold,
    fontWeight: '600',
    color: status.success,
  },
  words: { flex: 1, marginLeft: 15, gap: 5 },
  step: { fontSize: 14, fontFamily: baseStyles.latoRegular, fontWeight: '400', color: neutral.grey },
  title: { color: neutral.darkestGrey, fontWeight: '700' },
});
