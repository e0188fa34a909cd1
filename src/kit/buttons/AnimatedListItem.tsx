/*
 * Fades one child of a list, each place waiting a multiple of `delay`, so that the list comes and
 * goes in sequence. A change of `visible` stops the running fade and starts another.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { Animated } from 'react-native';
import { animate } from '../base/animate';

export interface AnimatedListItemProps {
  index: number;
  itemLength: number;
  reverseOrder?: boolean;
  duration?: number;
  delay?: number;
  visible?: boolean;
  children?: ReactNode;
}

/** Fades in or out after a delay that grows along its list. */
export function AnimatedListItem({
  index,
  itemLength,
  duration = 600,
  delay = 350,
  ...props
}: AnimatedListItemProps) {
  const { visible = false, reverseOrder = false, children } = props;
  const [opacity] = useState(() => new Animated.Value(visible ? 1 : 0));
  // Of 3 in reverse order, place 1 waits 2 steps to appear and 1 to go; place 3 waits 0 and 3.
  const steps = visible === reverseOrder ? itemLength - index : index;

  useEffect(() => {
    const fade = animate(opacity, visible ? 1 : 0, duration, steps * delay);
    fade.start();
    return () => fade.stop();
  }, [opacity, visible, duration, delay, steps]);

  return <Animated.View style={{ opacity }}>{children}</Animated.View>;
}
