import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { baseStyles } from '../theme';

export interface LoaderProps {
  isVisible?: boolean;
  customLoader?: ((isVisible: boolean) => ReactNode) | null;
}

/** Covers its parent. As the app's busy screen, wrap it in `AboveAll`, or a sheet would hide it. */
export function Loader({ isVisible, customLoader }: LoaderProps) {
  if (!isVisible) return null;
  if (customLoader) return customLoader(isVisible);
  return (
    <View style={[StyleSheet.absoluteFill, styles.backdrop]}>
      <View style={styles.box}>
        <ActivityIndicator color={baseStyles.white} size="large" aria-label="Loading" />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  backdrop: { backgroundColor: baseStyles.modalColor, alignItems: 'center', justifyContent: 'center' },
  box: { width: 100, height: 100, borderRadius: 10, alignItems: 'center', justifyContent: 'center' },
});
