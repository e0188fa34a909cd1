/*
 * Draws the picture at the head of an event's page, with the reply badge at the left and the close
 * button at the right laid over it. It renders without an event too, so the page can be closed
 * before a record is there.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { now } from '../../../core/dates';
import { Touch } from '../../../kit/base/Touch';
import { eventPicture, replyBadge } from '../../../kit/cards/eventCardTexts';
import { Icon } from '../../../kit/Icon';
import { CachedImage } from '../../../kit/pictures/CachedImage';
import { StyledText } from '../../../kit/StyledText';
import { baseStylesV2 } from '../../../kit/theme';
import { takesReplies } from '../eventTimes';
import type { EventRecord } from '../types';

interface Props {
  event?: EventRecord;
  /**
   * The detail page leaves this undefined when the event is no invitation.
   */
  status?: string | null;
  onClose: () => void;
}

export function EventCover({ event, status, onClose }: Props) {
  // The picture spans the window and is 0.76 times as high: a width of 400 gives a height of 304.
  const { width } = useWindowDimensions();
  // The current time is passed on only for an event that takes replies. When there is no badge an
  // empty view takes its place, since `space-between` would otherwise move the lone close button
  // to the left edge.
  const badge = replyBadge(status ?? undefined, event && takesReplies(event) ? now() : undefined);
  return (
    <View style={styles.ground}>
      <CachedImage
        source={eventPicture(event?.eventImageKeyPresignedURL || event?.eventImageKey?.trim())}
        style={[styles.picture, { width, height: 0.76 * width }]}
      />
      <View style={styles.over}>
        {badge ? (
          <View style={[styles.badge, { backgroundColor: badge.color }]}>
            <StyledText style={styles.badgeText}>{badge.caption}</StyledText>
          </View>
        ) : (
          <View />
        )}
        <Touch label="Close" style={styles.close} onPress={onClose}>
          <Icon set="material" name="clear" size={22} color={baseStylesV2.baseColor.neutral.darkestGrey} />
        </Touch>
      </View>
    </View>
  );
}

const { neutral } = baseStylesV2.baseColor;

const styles = StyleSheet.create({
  ground: { backgroundColor: neutral.darkGrey },
  picture: { opacity: 0.9 },
  over: {
    position: 'absolute',
    top: 40,
    left: 17,
    right: 17,
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
  },
  badge: { paddingHorizontal: 14, paddingVertical: 6, borderRadius: 30 },
  badgeText: { ...baseStylesV2.font.h9, color: neutral.white },
  close: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: neutral.white,
  },
});
