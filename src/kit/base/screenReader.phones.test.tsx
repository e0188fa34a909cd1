/*
 * Renders a pressable option and finds it as a phone's screen reader would: a selected button.
 */
import { render, screen } from '@testing-library/react-native';
import { Touch } from './Touch';

test('what can be pressed is called a button, and what is chosen says so', () => {
  render(<Touch role="option" aria-pressed label="Sunflower" />);
  expect(screen.getByRole('button', { name: 'Sunflower', selected: true })).toBeTruthy();
});
