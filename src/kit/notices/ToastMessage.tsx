/*
 * Draws a short message in a bubble, either floating at the bottom of its parent or standing in
 * the page as a tooltip with a triangle. `ToastMessage` picks one of three layouts from
 * `customToolTip`, and `Bubble` draws the content for all of them: icon, words and an optional
 * button. `Bubble` also hands the words to `useSpoken`.
 */
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { AboveKeyboard } from '../base/AboveKeyboard';
import { useSpoken } from '../base/spoken';
import { Touch } from '../base/Touch';
import { Icon, type IconProps } from '../Icon';
import { StyledTextV2 } from '../StyledText';
import { baseStyles, baseStylesV2, scaledWidth, SharedConfig } from '../theme';

const { neutral } = baseStylesV2.baseColor;
const light = baseStyles.whiteSmoke;

/** By `TOAST_MODE`. The message stands off from every icon but the pins. */
const icons: Record<string, IconProps & { pin?: boolean }> = {
  success: { set: 'community', name: 'checkbox-marked-circle', size: 18, color: baseStyles.parrotGreen },
  error: { set: 'community', name: 'close-circle', size: 15, color: baseStyles.darkRed },
  alert: { set: 'community', name: 'close-circle', size: 15, color: light },
  warning_toast: { set: 'community', name: 'alert-circle', size: 18, color: light },
  pinned_toast: { set: 'community', name: 'pin', size: 18, color: light, pin: true },
  unpinned_toast: { set: 'community', name: 'pin-off-outline', size: 18, color: light, pin: true },
};

export interface ToastMessageProps {
  desc: string;
  /**
   * A key of `icons`; without one, or with one that isn't there, the toast has no icon.
   */
  toastMode?: string;
  btnText?: string;
  /**
   * Runs on a press of the button, which is drawn only if `btnText` is there too.
   */
  navigationTo?: () => void;
  /**
   * Only for the floating toast; a tooltip ignores it.
   */
  bottomOffset?: number;
  /** Stands in the page and points at what lies under it ("section") or above it (any other value). */
  customToolTip?: boolean | 'section';
  /**
   * Takes the place of the triangle's own style, margins included, so it has to position the
   * triangle in full.
   */
  customToolTipStyle?: StyleProp<TextStyle>;
  /**
   * Translates the words before the reason in a tooltip; without it they are in English.
   */
  t?: (key: string) => string;
}

/** Shown for as long as it is drawn: it has no timer of its own. */
export function ToastMessage({
  customToolTip,
  customToolTipStyle,
  bottomOffset = 30,
  ...props
}: ToastMessageProps) {
  // The floating layer covers the whole parent but is `box-none`, so touches beside the bubble
  // still reach what lies under it.
  if (!customToolTip) {
    return (
      <AboveKeyboard style={styles.floating}>
        <View style={{ marginBottom: bottomOffset }}>
          <Bubble {...props} />
        </View>
      </AboveKeyboard>
    );
  }
  const triangle = (name: 'arrow-drop-up' | 'arrow-drop-down') => (
    <Icon
      set="material"
      name={name}
      size={40}
      color={baseStyles.toastBackground}
      style={customToolTipStyle ?? [styles.triangle, name === 'arrow-drop-up' ? styles.above : styles.below]}
    />
  );
  // The triangle comes after the bubble here and points down; in the other tooltip it comes before
  // the bubble and points up.
  if (customToolTip === 'section') {
    return (
      <View>
        <Bubble {...props} />
        {triangle('arrow-drop-down')}
      </View>
    );
  }
  // This tooltip gives the reason for a rejection, so its bubble gets a prefix, as in "Reason(s)
  // for rejection: The picture is too dark".
  return (
    <View style={styles.sides}>
      {triangle('arrow-drop-up')}
      <Bubble {...props} prefix={props.t?.('common.tooltipRejection') ?? 'Reason(s) for rejection'} />
    </View>
  );
}

function Bubble({ desc, toastMode, btnText, navigationTo, prefix }: ToastMessageProps & { prefix?: string }) {
  const icon = icons[toastMode ?? ''];
  // Prefix and message go out as one text; the filter drops a missing prefix, so no stray colon is
  // left in front.
  useSpoken([prefix, desc].filter(Boolean).join(': '));
  return (
    <View role="alert" style={styles.bubble}>
      <View style={styles.row}>
        {icon && <Icon {...icon} />}
        <StyledTextV2 h8 style={[styles.text, icon && !icon.pin && styles.setOff]}>
          {prefix && <StyledTextV2 h8 style={styles.prefix}>{`${prefix}: `}</StyledTextV2>}
          {desc}
        </StyledTextV2>
      </View>
      {btnText && navigationTo && (
        <Touch style={styles.link} onPress={navigationTo}>
          <StyledTextV2 style={{ color: SharedConfig.Colors.btnPrimaryBgColor }}>{btnText}</StyledTextV2>
        </Touch>
      )}
    </View>
  );
}

const sides = baseStyles.paddingHorizontal;

const styles = StyleSheet.create({
  floating: {
    ...StyleSheet.absoluteFill,
    zIndex: 10,
    justifyContent: 'flex-end',
    paddingHorizontal: sides,
    pointerEvents: 'box-none',
  },
  sides: { marginHorizontal: sides },
  bubble: { backgroundColor: neutral.darkerGrey, padding: 16, borderRadius: 8 },
  row: { flexDirection: 'row', alignItems: 'center' },
  text: { color: neutral.white, flexShrink: 1 },
  setOff: { paddingHorizontal: 16 },
  prefix: { color: neutral.grey },
  link: { marginTop: 16, alignSelf: 'flex-end' },
  triangle: { marginLeft: scaledWidth(360 * 0.7), alignSelf: 'flex-start' },
  above: { marginBottom: -17 },
  below: { marginTop: -17 },
});
