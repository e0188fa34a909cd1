import { useEffect, useState } from 'react';
import { Animated, type ViewProps } from 'react-native';
import { animate } from '../base/animate';

/** Its content fades and grows in within 200 ms, and is gone at once when hidden. */
export function FadeHOC({ visible, style, children, ...props }: ViewProps & { visible: boolean }) {
  const [value] = useState(() => new Animated.Value(visible ? 1 : 0));

  useEffect(() => {
    const fade = animate(value, visible ? 1 : 0, 200);
    fade.start();
    return () => fade.stop();
  }, [visible, value]);

  return (
    <Animated.View {...props} style={[visible && style, { opacity: value, transform: [{ scale: value }] }]}>
      {visible && children}
    </Animated.View>
  );
}
