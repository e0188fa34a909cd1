import { changeUnderFinger, isFollowing, isTapTail } from './tapTail';

const tap = (time: number, x = 200, y = 700) => isTapTail(isFollowing({ time, x, y }));

test('a press counts for what the finger saw', () => {
  const another = changeUnderFinger;
  expect(tap(1000)).toBe(false);
  expect(tap(1200)).toBe(false); // on the same screen, as often as the parent likes
  another();
  expect(tap(1350)).toBe(true);
  expect(tap(1500)).toBe(true);
  expect(tap(1900)).toBe(false); // has seen the new screen

  another();
  expect(tap(2000, 200, 600)).toBe(false); // aims at something else
  another();
  expect(tap(3000)).toBe(false);
});
