import { useState, type ReactNode } from 'react';
import { Animated, PanResponder, StyleSheet, type GestureResponderEvent } from 'react-native';

const MOST = 4;

const fingersApart = ({ nativeEvent: { touches } }: GestureResponderEvent) =>
  Math.hypot(touches[0].pageX - touches[1].pageX, touches[0].pageY - touches[1].pageY);

/** Two fingers zoom, one moves what is zoomed, two quick taps zoom in or back. */
function makeZoom(onZoom: (isZoomed: boolean) => void) {
  const scale = new Animated.Value(1);
  const shift = new Animated.ValueXY();
  let zoom = 1;
  let start = { zoom: 1, apart: 0, x: 0, y: 0 };
  let at = { x: 0, y: 0 };
  let lastTap = 0;

  const set = (nextZoom: number, x: number, y: number) => {
    zoom = Math.min(MOST, Math.max(1, nextZoom));
    at = zoom === 1 ? { x: 0, y: 0 } : { x, y };
    scale.setValue(zoom);
    shift.setValue(at);
  };
  const wantsMove = (event: GestureResponderEvent) => event.nativeEvent.touches.length === 2 || zoom > 1;

  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onMoveShouldSetPanResponder: wantsMove,
    onMoveShouldSetPanResponderCapture: wantsMove,
    // A swipe to the next picture may take over until this one is zoomed.
    onPanResponderTerminationRequest: () => zoom === 1 && !start.apart,
    // An Android gives a blocked touch to no scroll view around, and the album couldn't be swiped.
    onShouldBlockNativeResponder: () => zoom > 1,
    // The album must not move under a pinch.
    onPanResponderStart: event => event.nativeEvent.touches.length === 2 && onZoom(true),
    onPanResponderGrant: () => void (start = { zoom, apart: 0, ...at }),
    onPanResponderMove: (event, { dx, dy }) => {
      if (event.nativeEvent.touches.length === 2) {
        const apart = fingersApart(event);
        if (!start.apart) start = { ...start, zoom, apart };
        set((start.zoom * apart) / start.apart, at.x, at.y);
      } else if (zoom > 1 && !start.apart) {
        set(zoom, start.x + dx, start.y + dy);
      }
    },
    onPanResponderRelease: (_event, { dx, dy }) => {
      const isTap = !start.apart && Math.hypot(dx, dy) < 8;
      if (isTap && Date.now() - lastTap < 300) set(zoom > 1 ? 1 : 2, 0, 0);
      lastTap = isTap ? Date.now() : 0;
      start.apart = 0;
      onZoom(zoom > 1);
    },
    onPanResponderTerminate: () => {
      start.apart = 0;
      onZoom(zoom > 1);
    },
  });

  return { panHandlers, transform: [...shift.getTranslateTransform(), { scale }] };
}

export function Zoomable({ children, onZoom }: { children: ReactNode; onZoom: (isZoomed: boolean) => void }) {
  const [{ panHandlers, transform }] = useState(() => makeZoom(onZoom));
  return (
    <Animated.View {...panHandlers} style={[styles.fill, { transform }]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
