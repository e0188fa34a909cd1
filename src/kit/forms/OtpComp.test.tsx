/*
 * Tests the code entry in two ways: tables run `typeInBox` by itself, for what the boxes hold and
 * where the focus goes, and one test drives the rendered boxes through a refused check.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { OtpComp } from './OtpComp';
import { typeInBox } from './otpEntry';

// Boxes count from 0 here. In a filled box, two characters lose the held one once: "27" over 2
// leaves 7, and "22" leaves 2.
test.each([
  [['', '', '', '', '', ''], 0, '123456', '123456'],
  [['', '9', '', '', '', ''], 1, '123 456', '123456'],
  [['1', '', '', '', '', ''], 1, '234', '1234'],
  [['1', '2', '', '', '', ''], 1, '27', '17'],
  [['1', '2', '', '', '', ''], 1, '22', '12'],
])('%j, box %i to "%s": the boxes hold %s', (boxes, at, text, held) => {
  expect(typeInBox(boxes, at, text).boxes.join('')).toBe(held);
});

// In the first row the last filled box is 4, so the focus goes to 5 and not to the box after the
// typed one.
test.each([
  [['1', '', '3', '4', '5', ''], 1, '2', 5],
  [['1', '', '', '', '', ''], 1, '2', 2],
  [['1', '2', '', '', '', ''], 1, '', 1],
  [['1', '2', '3', '4', '5', ''], 5, '6', 5],
])('%j, box %i to "%s": the focus goes to box %i', (boxes, at, text, focus) => {
  expect(typeInBox(boxes, at, text).focus).toBe(focus);
});

test('a code is checked once, and the boxes are empty after a refusal', async () => {
  let refuse = () => {};
  const check = jest.fn(() => new Promise((_, reject) => (refuse = () => reject(new Error('refused')))));
  render(<OtpComp onOtpSubmit={check} />);
  const box = (at: number) => screen.getByLabelText(`Character ${at} of 6`);

  for (let at = 1; at <= 6; at++) fireEvent.changeText(box(at), String(at));
  // The sixth character has already started the check. This submit and the "9", which makes a full
  // 193456, both come while it runs and must not start another.
  fireEvent(box(6), 'submitEditing');
  fireEvent.changeText(box(2), '9');
  expect(check.mock.calls).toEqual([['123456']]);

  await act(async () => refuse());
  expect([1, 2, 3, 4, 5, 6].map(at => box(at).props.value).join('')).toBe('');
});
