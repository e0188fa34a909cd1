/*
 * Draws a heading with a star, a title, an optional count and a chevron, and shows its children
 * below while open. The block keeps its own open state; the host sets only how it starts. The
 * chevron is exported so that other rows that open can look the same.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';

interface DomainBlockProps {
  title?: string | null;
  /** How many of its goals are chosen; nothing shows for none. */
  count?: number;
  /**
   * Read on mount only. A later change does not open or close the block; a new key would.
   */
  isOpenAtFirst?: boolean;
  style?: StyleProp<ViewStyle>;
  /**
   * Mounted only while the block is open, so closing it drops any state inside. A sub-domain
   * opened within it, for instance, starts afresh the next time.
   */
  children: ReactNode;
}

/** A domain of learning goals that opens when its name is tapped. */
export function DomainBlock({ title, count = 0, isOpenAtFirst = false, style, children }: DomainBlockProps) {
  const [isOpen, setOpen] = useState(isOpenAtFirst);
  return (
    <View style={style}>
      <Touch aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} style={styles.head}>
        <Icon set="community" name="star" color={baseStyles.textGrey66Color} />
        <StyledText h4 style={styles.title}>
          {title}
        </StyledText>
        {count > 0 && (
          <View style={styles.badge}>
            <StyledText style={styles.count}>{count}</StyledText>
          </View>
        )}
        <Chevron isOpen={isOpen} />
      </Touch>
      {isOpen && children}
    </View>
  );
}

/**
 * Only a picture of the state: the press is handled by the `Touch` around it.
 */
export const Chevron = ({ isOpen }: { isOpen: boolean }) => (
  <Icon set="community" name={isOpen ? 'chevron-up' : 'chevron-down'} size={25} color={baseStyles.darkBlue} />
);

/**
 * The badge has a minimum width equal to its height and a radius of half that, so a short number
 * sits in a circle and a wider one stretches it.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 52, paddingHorizontal: 16 },
  title: { flex: 1 },
  badge: {
    minWidth: baseStyles.healthPointDiameter,
    height: baseStyles.healthPointDiameter,
    borderRadius: baseStyles.healthPointDiameter / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: baseStyles.darkBlue,
  },
  count: { color: baseStyles.white, fontFamily: baseStyles.latoBold, fontSize: baseStyles.bodyFontSize },
});
