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

export default function VoiceMessage({ address, colours: { background, color } }: VoiceMessageProps) {
  const { isPlaying, seconds, toggle } = PlayerService.usePlayer(address);
  return (
    <Touch
      label={`${isPlaying ? 'Pause' : 'Play'} the voice message`}
      style={[styles.box, { backgroundColor: background }]}
      onPress={() => void toggle().catch(baseErrorCatch)}
    >
      <Icon set="material" name={isPlaying ? 'pause' : 'play-arrow'} size={28} color={color} />
      <StyledText style={[styles.time, { color }]}>{clockText(seconds)}</StyledText>
    </Touch>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', gap: 8, minWidth: 110, padding: 9, borderRadius: 18 },
  time: baseStylesV2.font.h7,
});
