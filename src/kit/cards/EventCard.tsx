/*
 * Draws an event as a card with a picture on top, a tab with month and day hanging over it, and
 * the texts below. `cardSlide` chooses between a small form and a large one, which differ in
 * height, type size and detail. The wording and colour of the reply badge and the choice of
 * picture come from `eventCardTexts`. With a press handler the whole card becomes one button;
 * without it, it is a plain view.
 */
import { StyleSheet, View, type DimensionValue, type StyleProp, type ViewStyle } from 'react-native';
import { formatDate, type DateValue } from '../../core/dates';
import { fromTo } from '../../core/text';
import { Touch } from '../base/Touch';
import { Icon, type IconProps } from '../Icon';
import { CachedImage } from '../pictures/CachedImage';
import { StyledText, StyledTextV2 } from '../StyledText';
import { baseStyles, baseStylesV2, scaledFont, SharedConfig } from '../theme';
import { eventPicture, replyBadge } from './eventCardTexts';

/**
 * Stands above the rest because the styles read it while the module loads.
 */
const { neutral } = baseStylesV2.baseColor;

export interface EventCardProps {
  heading?: string;
  eventType?: string;
  imageUri?: string | null;
  /**
   * The picture's starting height, 0 when missing; it grows from there to fill the room that the
   * texts leave.
   */
  imageHeight?: DimensionValue;
  /**
   * Used twice: in the line of times and in the tab with month and day.
   */
  from?: DateValue;
  /**
   * Only its time of day is written, so the card doesn't show on which day the event ends.
   */
  to?: DateValue;
  /**
   * Shown only in the large form.
   */
  location?: string;
  /**
   * Decides the badge together with `eventDeadline`.
   */
  eventStatus?: string;
  eventDeadline?: DateValue;
  /**
   * Chooses the large form, with a fixed height of 335, a line with the full date and one for the
   * place. The small form shows just the hours.
   */
  cardSlide?: boolean;
  /**
   * Comes first in the list of styles, so the card's own values win where both set the same one.
   * It suits margins or width, but can't change the background.
   */
  style?: StyleProp<ViewStyle>;
  /** Without it the card takes no press, and can stand inside what does. */
  handleCardClick?: () => void;
  /** Of the small form. */
  height?: number;
  /** A picture that fails to load is replaced by one that says so. */
  shouldHandleError?: boolean;
}

export function EventCard({
  heading,
  eventType,
  from,
  to,
  location,
  cardSlide,
  style,
  ...props
}: EventCardProps) {
  // May be empty, in which case no badge is drawn.
  const badge = replyBadge(props.eventStatus, props.eventDeadline);
  const monthAndDay = { color: SharedConfig.Colors.primaryColor, fontWeight: '700' } as const;
  // `height` counts only for the small form, which is 225 high without it.
  const frame = [
    style,
    styles.card,
    cardSlide ? styles.slide : [styles.compact, { height: props.height ?? 225 }],
  ];
  // The tab comes last and is placed absolutely, so it is drawn over the picture. The badge sits
  // at the lower end of a box that reaches from the top of the picture to 6 above its bottom, but
  // is at most 148 high, or 108 in the small form. On a large card, a picture 200 high leaves 194,
  // so the limit puts the badge's lower edge at 148; one 100 high leaves 94, and the badge moves
  // up with it.
  const content = (
    <>
      <View style={styles.texts}>
        <StyledTextV2 style={[styles.grey, { fontSize: scaledFont(cardSlide ? 12 : 9) }]}>
          {eventType}
        </StyledTextV2>
        {!!heading && (
          <StyledText
            numberOfLines={2}
            style={[styles.heading, { fontSize: scaledFont(cardSlide ? 24 : 14) }]}
          >
            {heading}
          </StyledText>
        )}
        {cardSlide ? (
          <>
            <Line icon={{ set: 'community', name: 'calendar-range' }}>
              {fromTo(formatDate(from, 'DD MMM YYYY, hh:mm A'), formatDate(to, 'hh:mm A'))}
            </Line>
            {!!location && <Line icon={{ set: 'material', name: 'location-on' }}>{location}</Line>}
          </>
        ) : (
          <StyledTextV2 h10 style={{ color: neutral.darkGrey }}>
            {fromTo(formatDate(from, 'hh:mm A'), formatDate(to, 'hh:mm A'))}
          </StyledTextV2>
        )}
      </View>
      <View style={styles.picture}>
        <CachedImage
          source={eventPicture(props.imageUri)}
          shouldHandleError={props.shouldHandleError}
          style={[styles.fill, { height: props.imageHeight ?? 0 }, cardSlide && styles.topCorners]}
        />
        {badge && (
          <View style={[styles.badgePlace, { maxHeight: cardSlide ? 148 : 108 }]}>
            <View style={[styles.badge, { backgroundColor: badge.color }]}>
              <StyledTextV2 h9 style={styles.badgeText}>
                {badge.caption}
              </StyledTextV2>
            </View>
          </View>
        )}
      </View>
      <View style={styles.tab}>
        <StyledTextV2 h9 style={monthAndDay}>
          {formatDate(from, 'MMM')}
        </StyledTextV2>
        <StyledTextV2 h6 style={monthAndDay}>
          {formatDate(from, 'DD')}
        </StyledTextV2>
      </View>
    </>
  );
  // A plain view takes no press, so one around the card receives it. The content is the same in
  // both cases, and so is the frame.
  if (!props.handleCardClick) return <View style={frame}>{content}</View>;
  return (
    <Touch style={frame} onPress={props.handleCardClick}>
      {content}
    </Touch>
  );
}

/**
 * An icon with its text, for the large form. It can be declared below the card that uses it, since
 * it is looked up only when the card renders.
 */
const Line = ({ icon, children }: { icon: IconProps; children: string }) => (
  <View style={styles.line}>
    <Icon {...icon} size={20} color={neutral.navy} />
    <StyledTextV2 h8 style={styles.lineText}>
      {children}
    </StyledTextV2>
  </View>
);

/**
 * `card` holds what both forms share; `compact` or `slide` is added to it. The large form rounds
 * only its upper corners, and `topCorners` repeats that on the picture, which would otherwise
 * cover them with square ones.
 */
const styles = StyleSheet.create({
  // The picture stands above the texts, and its badge is read after them.
  card: {
    flexDirection: 'column-reverse',
    backgroundColor: neutral.white,
    borderWidth: 0.5,
    borderColor: baseStyles.borderColor,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.2)',
  },
  compact: { borderRadius: baseStyles.borderRadius },
  slide: { height: 335, borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  topCorners: { borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  picture: { flex: 1, overflow: 'hidden' },
  // Grows, as a phone would take a percentage of the whole card.
  fill: { width: '100%', flexGrow: 1 },
  texts: { padding: 10, gap: 4 },
  grey: { color: neutral.darkGrey, fontWeight: '700' },
  heading: { fontFamily: baseStyles.latoBold, fontWeight: '700', color: neutral.darkestGrey },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  // A browser would leave a long address as wide as it is.
  lineText: { color: neutral.darkGrey, flexShrink: 1, minWidth: 0 },
  tab: {
    position: 'absolute',
    top: 0,
    left: 10,
    paddingHorizontal: 10,
    paddingVertical: 4,
    alignItems: 'center',
    backgroundColor: neutral.white,
    borderBottomLeftRadius: 6,
    borderBottomRightRadius: 6,
  },
  // Long texts leave the picture less room, and the badge stays on it.
  badgePlace: { position: 'absolute', top: 0, left: 10, bottom: 6, justifyContent: 'flex-end' },
  badge: { paddingHorizontal: 12, paddingVertical: 4, borderRadius: 30 },
  badgeText: { color: neutral.white, fontWeight: '700' },
});
