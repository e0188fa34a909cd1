/*
 * A button that shows whether a child's temperature or health is good or to be watched. The caller
 * owns the active state and changes it in onPress; the button itself remembers just that it was
 * pressed. Label, colours and mark are worked out on each render from these two and the
 * temperature.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { ExclamationActiveIcon, ExclamationIcon, HealthIcon } from './statusIcons';

const { neutral, status } = baseStylesV2.baseColor;

export interface CheckInStatusButtonProps {
  /** "temperature", or anything else for health. */
  buttonType?: string;
  /** To be watched; the caller decides. */
  active?: boolean;
  /** Given on a button that isn't active, it is flagged. */
  temperature?: string | number | null;
  disabled?: boolean;
  onPress?: () => void;
}

/** How a child's temperature or health is at the check-in. Its flag goes for good with the first press. */
export function CheckInStatusButton({ buttonType, active, temperature, ...props }: CheckInStatusButtonProps) {
  const { width } = useWindowDimensions();
  // Nothing sets it back to false, so it lasts until the button is unmounted. A list that reuses a
  // button for another child needs a key of its own for each child.
  const [pressed, setPressed] = useState(false);
  const isTemperature = buttonType === 'temperature';
  // A temperature of 0 counts as given, which a plain truth test would miss. The type of button
  // isn't asked, so a temperature passed to a health button flags it as well.
  const hasTemperature = temperature != null && temperature !== '';
  const color = active ? neutral.white : neutral.navy;

  // The label while the button isn't active: 38.2 on a temperature button that has it, otherwise
  // "Good".
  const good = isTemperature && hasTemperature ? temperature : 'Good';
  const watched = isTemperature ? 'monitor' : 'Monitor';

  // False when the button is neither active nor has a temperature, and then the tick takes its
  // place. The flag is drawn until the first press: a button with 38.2 starts with it and
  // afterwards has no mark at all, active or not. A button without a temperature gets its tick
  // back whenever it isn't active.
  const flag = active ? (
    <ExclamationActiveIcon color={color} />
  ) : (
    hasTemperature && <ExclamationIcon color={status.error} />
  );
  const tick = <Icon set="material" name="check-circle" size={20} color="green" />;

  return (
    <Touch
      disabled={props.disabled}
      aria-pressed={!!active}
      style={[styles.button, { width: width * 0.32, backgroundColor: active ? neutral.navy : neutral.white }]}
      onPress={() => {
        // Set whatever the caller does with the press, so the mark changes even if active stays
        // the same.
        setPressed(true);
        props.onPress?.();
      }}
    >
      {isTemperature ? (
        <Icon set="awesome" name="thermometer-half" size={35} color={color} />
      ) : (
        <HealthIcon color={color} />
      )}
      <StyledText style={styles.label}>{active ? watched : good}</StyledText>
      {pressed ? !active && !hasTemperature && tick : <View style={styles.raised}>{flag || tick}</View>}
    </Touch>
  );
}

const styles = StyleSheet.create({
  button: {
    height: baseStyles.btnHeight,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    borderWidth: 0.5,
    borderRadius: 6,
    borderColor: baseStyles.darkCharcoalBlack,
  },
  label: {
    color: neutral.grey,
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStylesV2.fontSize.size16,
  },
  raised: { marginTop: -20 },
});
