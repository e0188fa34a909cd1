/*
 * Computes the size of event cards that stand two in a row, following the window's width.
 */
import { useWindowDimensions } from 'react-native';
import type { EventCardProps } from '../../../kit/cards/EventCard';
import { baseStyles } from '../../../kit/theme';

/** The look of a card that stands beside another one. */
export function useGridCard(): Pick<EventCardProps, 'style' | 'imageHeight'> {
  const { width } = useWindowDimensions();
  // Three margins are left, middle and right. With a margin of 20 and a width of 380, a card is
  // (380 - 60) / 2 = 160 wide and its image 115.2 high.
  const cardWidth = (width - 3 * baseStyles.defaultMarginWidth) / 2;
  return {
    style: { width: cardWidth, marginLeft: baseStyles.defaultMarginWidth, marginBottom: 15 },
    imageHeight: 0.72 * cardWidth,
  };
}
