import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Touch } from '../kit/base/Touch';
import { Icon } from '../kit/Icon';
import { StyledText } from '../kit/StyledText';
import { baseStylesV2 } from '../kit/theme';

interface TitleBarProps {
  title: string;
  /** Whom the page is about. */
  subtitle?: string;
  onBack: () => void;
  disabled?: boolean;
  /** Stands on a card that keeps clear of the status bar itself. */
  isOnCard?: boolean;
  /** At the right; an empty place of the arrow's width keeps the title in the middle. */
  children?: ReactNode;
}

/** The plain head of a form, without the children to switch between. */
export function TitleBar({ title, subtitle, onBack, disabled, isOnCard, children }: TitleBarProps) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingTop: (isOnCard ? 0 : top) + 8 }]}>
      <View style={styles.side}>
        <Touch testID="back-button" label="Back" disabled={disabled} onPress={onBack} style={styles.back}>
          <Icon set="community" name="arrow-left" size={26} color={baseStylesV2.baseColor.neutral.navy} />
        </Touch>
      </View>
      <View style={styles.middle}>
        <StyledText h3 role="heading" style={styles.title}>
          {title}
        </StyledText>
        {!!subtitle && (
          <StyledText style={styles.subtitle} numberOfLines={3}>
            {subtitle}
          </StyledText>
        )}
      </View>
      <View style={[styles.side, styles.right]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12, paddingBottom: 8 },
  side: { width: 70, minHeight: 44, justifyContent: 'center' },
  right: { alignItems: 'flex-end' },
  back: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  middle: { flex: 1 },
  title: { textAlign: 'center' },
  subtitle: {
    textAlign: 'center',
    fontFamily: baseStylesV2.fontFamily.regular,
    fontSize: baseStylesV2.fontSize.size14,
    color: baseStylesV2.baseColor.neutral.darkGrey,
  },
});
