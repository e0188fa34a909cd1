/*
 * Calls the touch handlers of a zoomable picture directly, with made-up events, to see when it
 * starts to keep touches from the scroll views around it.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Zoomable } from './Zoomable';

const touches = (...places: number[]) => ({
  nativeEvent: { touches: places.map(pageX => ({ pageX, pageY: 0 })) },
  touchHistory: { touchBank: [], numberActiveTouches: 0, mostRecentTimeStamp: 0 },
});

test('the album around a picture gets the swipe until two fingers land', () => {
  const onZoom = jest.fn();
  render(
    <Zoomable onZoom={onZoom}>
      <Text>picture</Text>
    </Zoomable>,
  );
  const { onResponderGrant, onResponderStart, onResponderMove } = screen.root.props;
  // What an Android's scroll views are kept from.
  expect(onResponderGrant(touches(10))).toBe(false);
  onResponderStart(touches(10, 60));
  expect(onZoom).toHaveBeenLastCalledWith(true);
  // The first move only records a gap of 50; the second gives 1 * 100 / 50, a zoom of 2.
  for (const apart of [50, 100]) {
    const move = touches(10, 10 + apart);
    // PanResponder skips a move whose time it has already counted, so each needs its own.
    move.touchHistory.mostRecentTimeStamp = apart;
    act(() => onResponderMove(move));
  }
  expect(onResponderGrant(touches(10))).toBe(true);
});
