/*
 * Shows a voice message as a plain bubble that becomes a player when pressed. The module shares
 * closeFormer among all voice messages: it holds the way to shut the one opened last. A Player
 * starts on mount, and later presses toggle it.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStylesV2 } from '../../../kit/theme';
import { baseErrorCatch } from '../chatLog';
import { clockText, PlayerService } from '../voice';

interface VoiceMessageProps {
  address: string;
  colours: { background: string; color: string };
}

/**
 * Does nothing at first, so the first press needs no check.
 */
let closeFormer = () => {};

/** Only the one that was pressed last has a player: a long chat has more of them than a phone has players. */
export default function VoiceMessage(props: VoiceMessageProps) {
  const [isOpen, setOpen] = useState(false);
  function open() {
    // Must run before closeFormer is overwritten, or the way to the former player would be lost
    // and it would stay open.
    closeFormer();
    closeFormer = () => setOpen(false);
    setOpen(true);
  }
  // usePlayer is called in Player and not here, so a closed message doesn't run it.
  return isOpen ? <Player {...props} /> : <Bubble {...props} text="Voice message" onPress={open} />;
}

/** Plays from the moment it is there. */
function Player(props: VoiceMessageProps) {
  const { isPlaying, seconds, toggle } = PlayerService.usePlayer(props.address);
  const press = () => void toggle().catch(baseErrorCatch);
  const begin = useEffectEvent(press);
  // The empty list starts it once for each opening; begin still reaches the toggle of the latest
  // render.
  useEffect(() => begin(), []);
  return <Bubble {...props} isPlaying={isPlaying} text={clockText(seconds)} onPress={press} />;
}

interface BubbleProps extends VoiceMessageProps {
  /**
   * Left out while closed, which reads as not playing and gives the play icon and label.
   */
  isPlaying?: boolean;
  text: string;
  onPress: () => void;
}

const Bubble = ({ isPlaying, text, onPress, colours: { background, color } }: BubbleProps) => (
  <Touch
    label={`${isPlaying ? 'Pause' : 'Play'} the voice message`}
    style={[styles.box, { backgroundColor: background }]}
    onPress={onPress}
  >
    <Icon set="material" name={isPlaying ? 'pause' : 'play-arrow'} size={28} color={color} />
    <StyledText style={[styles.time, { color }]}>{text}</StyledText>
  </Touch>
);

const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', gap: 8, minWidth: 110, padding: 9, borderRadius: 18 },
  time: baseStylesV2.font.h7,
});
