/*
 * Draws a pill-shaped switch whose colour, text and knob side follow its state. A tap flips it at
 * once and tells the owner the new value; the owner need not pass that value back. The state comes
 * from useGiven, so the owner can still overrule it by changing `tapEnabled`.
 */
import { StyleSheet, View } from 'react-native';
import { Touch } from '../../../kit/base/Touch';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';
import { useGiven } from './useGiven';

export interface ToggleSwitchProps {
  /** Another value than before replaces what taps have made of it. */
  tapEnabled?: boolean;
  primaryText?: string;
  secondaryText?: string;
  primaryColor?: string;
  secondaryColor?: string;
  /** Follows the text while it is off. */
  adornment?: string;
  /**
   * Told the value after the tap, not the one before it.
   */
  handleToggle: (isOn: boolean) => void;
}

/** On is where the knob stands at the left. */
export function ToggleSwitch({
  tapEnabled = false,
  primaryText = '',
  secondaryText = '',
  primaryColor = baseStyles.textLightGreen,
  secondaryColor = baseStyles.textSuvaGrey,
  adornment,
  handleToggle,
}: ToggleSwitchProps) {
  // After a tap has turned it on, an owner that goes on passing false leaves it on. Only a change
  // of `tapEnabled`, say to true and later back to false, sets it again.
  const [isOn, setIsOn] = useGiven(tapEnabled);
  const color = isOn ? primaryColor : secondaryColor;
  // Filtering drops empty parts, so a missing text or adornment leaves no stray space: "Off" and
  // "today" give "Off today", "Off" alone stays "Off". With no text at all, the label for screen
  // readers falls back to "Switch".
  const text = isOn ? primaryText : [secondaryText, adornment].filter(Boolean).join(' ');
  const toggle = () => {
    setIsOn(!isOn);
    handleToggle(!isOn);
  };
  return (
    <Touch
      role="switch"
      aria-checked={isOn}
      label={text || 'Switch'}
      onPress={toggle}
      style={[styles.pill, { borderColor: color, flexDirection: isOn ? 'row' : 'row-reverse' }]}
    >
      <View style={styles.knob} />
      <StyledText style={[styles.text, { color }]}>{text}</StyledText>
    </Touch>
  );
}

/**
 * The radii are half the heights, 16 of 32 for the pill and 12 of 24 for the knob, which makes the
 * ends and the knob round; change them together.
 */
const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    alignItems: 'center',
    gap: 8,
    minWidth: 60,
    height: 32,
    paddingHorizontal: 4,
    borderWidth: 1,
    borderRadius: 16,
  },
  knob: {
    width: 24,
    height: 24,
    borderRadius: 12,
    backgroundColor: baseStyles.bgColor,
    boxShadow: '0 1px 3px rgba(0, 0, 0, 0.4)',
  },
  text: { fontFamily: baseStyles.latoBold, fontSize: baseStyles.captionFontSize, marginHorizontal: 6 },
});
