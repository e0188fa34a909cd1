/*
 * Shows samples of both text widgets: `StyledText` with its flags and the star of a mandatory
 * field, `StyledTextV2` with its numbered presets. Nothing here reports an event, so `log` goes
 * unused.
 */
import type { GalleryEntry } from './gallery';
import { StyledText, StyledTextV2 } from './StyledText';

const States = () => (
  <>
    <StyledText h1>Heading 1, 你好</StyledText>
    <StyledText h2>Heading 2</StyledText>
    <StyledText h4 isMandatory>
      Heading 4
    </StyledText>
    <StyledText caption>Caption</StyledText>
    <StyledText temperature>36.5</StyledText>
    <StyledTextV2 h3>Regular, 26</StyledTextV2>
    <StyledTextV2 h6>Bold, 16</StyledTextV2>
    <StyledTextV2 h8>Regular, 14</StyledTextV2>
  </>
);

export default { name: 'StyledText', States } satisfies GalleryEntry;
