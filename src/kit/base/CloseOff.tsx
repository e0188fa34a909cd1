import { useLayoutEffect, useSyncExternalStore } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useInert } from './inert';

let covers = 0;
const listeners = new Set<() => void>();

function count(step: 1 | -1) {
  covers += step;
  listeners.forEach(listener => listener());
}

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** While an alert or the busy screen lies above, what is behind can be neither read out nor typed in. */
export function useCover(isCovering: boolean) {
  useLayoutEffect(() => {
    if (!isCovering) return;
    count(1);
    return () => count(-1);
  }, [isCovering]);
}

/** What can lie behind an alert: the app's screens, and the content of each window. */
export function CloseOff(props: ViewProps) {
  const isBehind = useSyncExternalStore(subscribe, () => covers > 0);
  const inert = useInert(isBehind);
  return <View {...props} {...inert} style={[styles.all, props.style]} />;
}

const styles = StyleSheet.create({ all: { flex: 1 } });
