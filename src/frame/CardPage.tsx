/*
 * Frames a screen as a curved card with a title bar, and keeps its content clear of the device's
 * edges. The top inset goes to the coloured container and the bottom space to the card, while
 * `AboveTabBar` tells the children that this has been dealt with.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AboveTabBar, useBottomBar } from '../kit/base/useBottomBar';
import { curvedCard } from '../kit/cards/curvedCardStyle';
import { TitleBar } from './TitleBar';

export interface CardPageProps {
  title: string;
  onBack: () => void;
  children: ReactNode;
}

/** A white card on the brand's colour, with the screen's title and the way back on it. */
export function CardPage({ title, onBack, children }: CardPageProps) {
  // The inset counts as at least 40, and 10 is added: an inset of 59 gives 69, one of 20 gives 50.
  const { top } = useSafeAreaInsets();
  const bottom = useBottomBar();
  return (
    <View style={[curvedCard.container, { paddingTop: Math.max(top, 40) + 10 }]}>
      <View style={[curvedCard.curvedContainer, styles.card, { paddingBottom: bottom }]}>
        <TitleBar isOnCard title={title} onBack={onBack} />
        <AboveTabBar value>{children}</AboveTabBar>
      </View>
    </View>
  );
}

/**
 * `overflow` clips the children to the card's outline, so scrolling content doesn't cover its
 * curved corners.
 */
const styles = StyleSheet.create({ card: { flex: 1, overflow: 'hidden' } });
