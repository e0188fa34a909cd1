import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { t } from '../../i18n/t';
import { Touch } from '../base/Touch';
import { Icon } from '../Icon';
import { StyledText } from '../StyledText';
import { baseStylesV2 } from '../theme';
import { FlatListLoader } from './FlatListLoader';

export interface EmptyListProps {
  state: 'loading' | 'failed' | 'known';
  onRetry: () => unknown;
  /** What to say, or to draw, when there are truly no entries. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Stands where a list has nothing to show: it is still loading, couldn't be loaded, or is empty. */
export function EmptyList({ state, onRetry, children, style }: EmptyListProps) {
  if (state === 'loading') return <FlatListLoader isVisible />;
  if (state === 'failed') {
    return (
      <Touch style={[styles.box, style]} onPress={() => void onRetry()}>
        <Icon set="material" name="refresh" size={32} color={baseStylesV2.baseColor.neutral.grey} />
        <StyledText h4 style={styles.text}>
          {t('error.defaultError')}
        </StyledText>
      </Touch>
    );
  }
  return (
    <View style={[styles.box, style]}>
      {typeof children === 'string' ? (
        <StyledText h4 style={styles.text}>
          {children}
        </StyledText>
      ) : (
        children
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', gap: 8, padding: 24 },
  text: { textAlign: 'center' },
});
