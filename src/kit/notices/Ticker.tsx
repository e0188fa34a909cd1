/*
 * Shows a line of text and, when asked to and when it is too long, moves it sideways without end.
 * The layout callbacks measure the room and the text, `runs` is worked out from both, and the
 * effect starts or stops the loop to match.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, Text, View, type StyleProp, type TextStyle } from 'react-native';
import { animate } from '../base/animate';

const ROUND = 8000;
const PAUSE = 1000;
const GAP = 300;
const SLIGHTLY_TOO_LONG = 10;

/** One line of text. With `isMoving`, a text that doesn't fit runs past like a train, round after round. */
export function Ticker({
  text,
  style,
  isMoving,
}: {
  text: string;
  style: StyleProp<TextStyle>;
  isMoving: boolean;
}) {
  const [place] = useState(() => new Animated.Value(0));
  const [room, setRoom] = useState(0);
  const [length, setLength] = useState(0);
  // Both widths start at 0, so nothing runs before both are measured. In a room of 300, a text of
  // 310 stays still and one of 311 runs.
  const runs = isMoving && room > 0 && length > room + SLIGHTLY_TOO_LONG;

  useEffect(() => {
    if (!runs) return;
    // The second copy starts `length + GAP` after the first. Moved by that much, it stands where
    // the first one began, so the loop starts over unseen: a text of 400 goes to -700.
    const rounds = Animated.loop(animate(place, -(length + GAP), ROUND, PAUSE, Easing.linear));
    rounds.start();
    return () => {
      rounds.stop();
      // Without this, a text that stops running would stay shifted to the left.
      place.setValue(0);
    };
  }, [runs, length, place]);

  if (!isMoving) {
    return (
      <Text allowFontScaling={false} numberOfLines={1} style={[styles.still, style]}>
        {text}
      </Text>
    );
  }
  // A text that fits is centred by padding, as the train is far wider than the room: 200 in a room
  // of 300 gets 50.
  return (
    <View style={styles.room} onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)}>
      <Animated.View
        style={[
          styles.train,
          !runs && { paddingLeft: Math.max(0, (room - length) / 2) },
          { transform: [{ translateX: place }] },
        ]}
      >
        <Text
          allowFontScaling={false}
          style={[styles.line, style]}
          onLayout={({ nativeEvent }) => setLength(nativeEvent.layout.width)}
        >
          {text}
        </Text>
        {runs && (
          <Text allowFontScaling={false} aria-hidden style={[style, styles.line, styles.next]}>
            {text}
          </Text>
        )}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  still: { flex: 1, textAlign: 'center' },
  room: { flex: 1, overflow: 'hidden' },
  // Wider than any text, which would wrap otherwise.
  train: { flexDirection: 'row', width: 5000 },
  line: { flexShrink: 0 },
  next: { marginLeft: GAP },
});
