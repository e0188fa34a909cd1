import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { isFollowing, isTapTail } from './tapTail';
import { endPickers } from './windowTurn';

/** Takes the tail of a double tap from everything inside, open windows included, before a button sees it. */
export const TapGuard = ({ children }: { children: ReactNode }) => (
  <View
    style={styles.all}
    onStartShouldSetResponderCapture={({ nativeEvent }) => {
      endPickers();
      return isTapTail(
        isFollowing({ time: nativeEvent.timestamp, x: nativeEvent.pageX, y: nativeEvent.pageY }),
      );
    }}
  >
    {children}
  </View>
);

const styles = StyleSheet.create({ all: { flex: 1 } });
