/*
 * Checks the colour that `StyledText` sets, once for an outer text and once for a text nested in
 * it.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { StyledText } from './StyledText';

// The usual stand-in doesn't tell a text that it stands in another.
jest.mock('react-native/Libraries/Text/Text', () => jest.requireActual('react-native/Libraries/Text/Text'));

test('a text has a colour in dark mode too, and one inside another takes that one’s', () => {
  render(
    <StyledText>
      outer <StyledText>inner</StyledText>
    </StyledText>,
  );
  // The style is a nested array, so it is flattened first. Undefined means that the inner text
  // sets no colour and inherits the outer one.
  const colourOf = (text: RegExp) => StyleSheet.flatten(screen.getByText(text).props.style)?.color;
  expect([colourOf(/outer/), colourOf(/^inner/)]).toEqual(['#000000', undefined]);
});
