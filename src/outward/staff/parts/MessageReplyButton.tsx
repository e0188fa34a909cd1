/*
 * Draws a reply icon as a toggle whose look comes wholly from its props: it holds no state, so the
 * parent has to change `active` after a press.
 */
import { StyleSheet } from 'react-native';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { baseStyles, baseStylesV2, scaledWidth } from '../../../kit/theme';

const { navy, white } = baseStylesV2.baseColor.neutral;

export interface MessageReplyButtonProps {
  /**
   * Left out it counts as false: a navy icon on white, and `aria-pressed` still says false.
   */
  active?: boolean;
  disabled?: boolean;
  /** Needed unless the button is disabled. */
  onPress?: () => void;
}

export const MessageReplyButton = ({ active, disabled, onPress }: MessageReplyButtonProps) => (
  <Touch
    label="Reply"
    aria-pressed={!!active}
    disabled={disabled}
    onPress={() => onPress?.()}
    style={[styles.button, { backgroundColor: active ? navy : white }]}
  >
    <Icon set="community" name="message-reply-text" size={35} color={active ? white : navy} />
  </Touch>
);

/**
 * The width is 17% of a 360 wide layout, so 61.2 before scaling.
 */
const styles = StyleSheet.create({
  button: {
    width: scaledWidth(0.17 * 360),
    height: baseStyles.btnHeight,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 0.5,
    borderColor: baseStyles.darkCharcoalBlack,
    borderRadius: baseStyles.borderRadius6,
  },
});
