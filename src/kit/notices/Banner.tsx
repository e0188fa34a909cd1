/*
 * Lays a fading strip near the bottom of the app and hands its words over for speech. The owner
 * holds `visible`, and that one flag drives the speech, the fade and a layout effect.
 */
import { useLayoutEffect } from 'react';
import { StyleSheet, type ViewProps } from 'react-native';
import { AboveKeyboard } from '../base/AboveKeyboard';
import { useSpoken } from '../base/spoken';
import { changeUnderFinger } from '../base/tapTail';
import { useKeyboardShown } from '../base/useKeyboardShown';
import { AboveAll } from '../base/Window';
import { baseStyles } from '../theme';
import { FadeHOC } from './FadeHOC';

interface BannerProps extends ViewProps {
  visible: boolean;
  /** Its words, for a screen reader. */
  text?: string;
}

/** Over everything, clear of the tab bar or the keyboard; a screen reader says it at once. */
export function Banner({ style, text, ...props }: BannerProps) {
  // With the keyboard up the bottom margin falls from 120 to 16, as `styles.low` comes after
  // `styles.banner`. The owner's `style` comes last and can override both.
  const isTyping = useKeyboardShown();
  useSpoken(props.visible ? text : undefined);
  // Runs at mount and at each flip of `visible`, before the new picture is painted.
  useLayoutEffect(changeUnderFinger, [props.visible]);
  return (
    <AboveAll>
      <AboveKeyboard style={styles.area}>
        <FadeHOC role="alert" {...props} style={[styles.banner, isTyping && styles.low, style]} />
      </AboveKeyboard>
    </AboveAll>
  );
}

const styles = StyleSheet.create({
  area: {
    ...StyleSheet.absoluteFill,
    zIndex: 9999,
    justifyContent: 'flex-end',
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  banner: { width: '80%', minHeight: 60, marginBottom: 120, backgroundColor: baseStyles.dimGray },
  low: { marginBottom: 16 },
});
