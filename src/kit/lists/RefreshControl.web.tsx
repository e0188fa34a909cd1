/*
 * Adds pull-to-refresh around a list in the browser. Touch and mouse listeners measure how far the
 * list is dragged down from its top, and the state pulled opens the spinner by that much. Letting
 * go closes it again and calls onRefresh if the drag was long enough; from then on the refreshing
 * prop keeps the spinner open.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View, type RefreshControlProps } from 'react-native';
import { baseStylesV2 } from '../theme';

/**
 * Also the most that pulled can be: 70 / 1.4 opens the spinner to 50, its height while refreshing.
 */
const FAR_ENOUGH = 70;

/** Browsers have no pull-to-refresh of their own: drag the top of the list down, by finger or mouse. */
export function RefreshControl({
  refreshing,
  onRefresh,
  enabled = true,
  progressViewOffset: top = 0,
  style,
  children,
}: RefreshControlProps) {
  const box = useRef<View>(null);
  const [pulled, setPulled] = useState(0);
  // As an effect event it reads the current refreshing and onRefresh, without the listeners having
  // to be attached anew when those change.
  const release = useEffectEvent((distance: number) => {
    setPulled(0);
    if (distance >= FAR_ENOUGH && !refreshing) onRefresh?.();
  });

  useEffect(() => {
    const element = box.current as unknown as HTMLElement;
    // The children come after the spinner, so the last element is the list whose scrollTop counts.
    const list = element.lastElementChild!;
    let from: number | undefined;
    let distance = 0;

    const yOf = (event: Event) =>
      'touches' in event ? (event as TouchEvent).touches[0]?.clientY : (event as MouseEvent).clientY;
    const start = (event: Event) => {
      // Undefined means that no drag is on: move and end then do nothing, as when the list was
      // already scrolled at the start.
      from = enabled && list.scrollTop <= 0 ? yOf(event) : undefined;
      distance = 0;
    };
    const move = (event: Event) => {
      if (from === undefined) return;
      // A drag from 200 to 250 gives 50; one upwards, or with the list no longer at its top, gives
      // 0.
      distance = list.scrollTop <= 0 ? Math.max(0, (yOf(event) ?? from) - from) : 0;
      // Dragging with the mouse would otherwise select the text it passes over.
      if (distance) window.getSelection()?.removeAllRanges();
      setPulled(Math.min(distance, FAR_ENOUGH));
    };
    const end = () => {
      if (from === undefined) return;
      from = undefined;
      release(distance);
    };
    // With the distance at 0 first, end closes the spinner but starts no refresh.
    const cancel = () => {
      distance = 0;
      end();
    };

    // Mouse moves and releases are heard on the window, so a drag goes on, and ends, outside the
    // element too.
    const listeners = [
      [element, 'touchstart', start],
      [element, 'touchmove', move],
      [element, 'touchend', end],
      // A browser that takes the drag over, for a scroll or a gesture of its own, tells of no end.
      [element, 'touchcancel', cancel],
      [element, 'mousedown', start],
      [window, 'mousemove', move],
      [window, 'mouseup', end],
    ] as const;
    listeners.forEach(([target, name, run]) => target.addEventListener(name, run, { passive: true }));
    return () => listeners.forEach(([target, name, run]) => target.removeEventListener(name, run));
  }, [enabled]);

  return (
    <View ref={box} style={[style, styles.box]}>
      <View style={[styles.spinner, { top, height: refreshing ? 50 : pulled / 1.4 }]}>
        <ActivityIndicator
          aria-label={refreshing ? 'Refreshing' : undefined}
          aria-hidden={!refreshing}
          animating={refreshing || pulled > 0}
          color={baseStylesV2.baseColor.neutral.grey}
        />
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  spinner: { justifyContent: 'center', overflow: 'hidden' },
});
