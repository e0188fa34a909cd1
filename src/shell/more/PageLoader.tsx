import { useEffect, useState, type ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { baseStylesV2 } from '../../kit/theme';

const PATIENCE = 60_000;

interface Props {
  isLoading: boolean;
  /** In place of the spinner. */
  children?: ReactNode;
}

/**
 * Covers what a page shows until it has loaded, and never its header: the way out stays open. It goes by itself when
 * nobody says that the loading has ended.
 */
export function PageLoader({ isLoading, children }: Props) {
  const [isOverdue, setOverdue] = useState(false);
  useEffect(() => {
    if (!isLoading) return;
    const timer = setTimeout(setOverdue, PATIENCE, true);
    return () => {
      clearTimeout(timer);
      setOverdue(false);
    };
  }, [isLoading]);
  if (!isLoading || isOverdue) return null;
  return (
    <View style={[StyleSheet.absoluteFill, styles.cover]}>
      {children ?? <ActivityIndicator aria-label="Loading" size="large" color={neutral.grey} />}
    </View>
  );
}

const { neutral } = baseStylesV2.baseColor;

const styles = StyleSheet.create({
  cover: { alignItems: 'center', justifyContent: 'center', gap: 12, backgroundColor: neutral.white },
});
