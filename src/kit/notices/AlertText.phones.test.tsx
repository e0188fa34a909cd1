/*
 * Checks that an alert text and an opening window are each announced once on a phone, even when
 * the page is drawn twice.
 */
import { render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, Text } from 'react-native';
import { Window } from '../base/Window';
import { AlertText } from './AlertText';

test('a phone says what went wrong and which window has opened, each once', () => {
  const say = jest
    .spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions')
    .mockImplementation(() => {});
  const page = (
    <>
      <AlertText>Too large</AlertText>
      <Window aria-label="Filters">
        <Text>Type</Text>
      </Window>
    </>
  );
  render(page);
  // A second draw with unchanged words must add no call to `say`.
  screen.rerender(page);
  expect(say.mock.calls.map(([text]) => text)).toEqual(['Too large', 'Filters']);
});
