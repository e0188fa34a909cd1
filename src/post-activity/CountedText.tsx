import type { TextProps } from 'react-native';
import { StyledText } from './StyledText';

export interface CountedTextProps extends TextProps {
  lineHeight: number;
  /** How many lines the text takes, as far as they are laid out. */
  onLines: (count: number) => void;
}

export const CountedText = ({ lineHeight, onLines, style, ...props }: CountedTextProps) => (
  <StyledText
    {...props}
    style={[style, { lineHeight }]}
    onTextLayout={({ nativeEvent }) => onLines(nativeEvent.lines?.length ?? 0)}
  />
);
