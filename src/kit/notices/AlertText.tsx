import { useSpoken } from '../base/spoken';
import { StyledText, type StyledTextProps } from '../StyledText';

/** What is wrong, in words that a screen reader says as soon as they stand there. */
export function AlertText(props: StyledTextProps & { children: string }) {
  useSpoken(props.children);
  return <StyledText role="alert" {...props} />;
}
