/*
 * Lays out a child's photo beside the name and class, with room for the caller's own content at
 * the right end and underneath. The name feeds both the heading and the avatar's text.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KitConstants } from '../../../core/constants/kit';
import { AvatarNavigator } from '../../../kit/pictures/AvatarNavigator';
import { photoOf } from '../photoOf';
import { StyledText } from '../../../kit/StyledText';
import { getChildName } from '../../Utils';
import type { TemperatureChild } from '../types';

/**
 * Sizes the photo and is also the least height of the head, so the name stays centred beside the
 * photo while content below adds height underneath.
 */
const { PROFILE_SIZE } = KitConstants;

export interface ChildRowProps {
  child?: TemperatureChild | null;
  /** At the right end. */
  children?: ReactNode;
  /** Under the name and class. */
  below?: ReactNode;
}

/** A child's photo, name and class. */
export const ChildRow = ({ child, children, below }: ChildRowProps) => (
  <View style={styles.row}>
    <AvatarNavigator
      useFirstLetter
      image_url={photoOf(child)}
      avathar_text={getChildName(child)}
      customWidth={PROFILE_SIZE}
      customHeight={PROFILE_SIZE}
    />
    <View style={styles.text}>
      <View style={styles.head}>
        <View style={styles.text}>
          <StyledText h4>{getChildName(child)}</StyledText>
          <StyledText caption>{child?.childClassAt?.class?.label ?? ''}</StyledText>
        </View>
        {children}
      </View>
      {below}
    </View>
  </View>
);

/**
 * "text" serves twice: outside it fills the width beside the photo, inside it pushes the children
 * to the right end.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  text: { flex: 1, justifyContent: 'center' },
  head: { flexDirection: 'row', alignItems: 'center', minHeight: PROFILE_SIZE, gap: 12 },
});
