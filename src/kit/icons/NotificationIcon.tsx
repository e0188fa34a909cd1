/*
 * Draws a notification's icon as a single path in a single colour. The name is first settled to
 * one that has a drawing, and both the drawing and the colour are then looked up by that settled
 * name, so an unknown kind gets the default drawing in the default colour. Being read overrides
 * the colour but not the shape.
 */
import Svg, { Path } from 'react-native-svg';
import { baseStylesV2, SharedConfig } from '../theme';
import { notificationDrawings } from './notificationDrawings';

/**
 * Taken once, as the module loads; the colours table below copies its values at that moment too.
 */
const { status, neutral } = baseStylesV2.baseColor;

/** What the backend calls them. */
export const NotificationIconNames = {
  APPROVED: 'approved',
  REJECTED: 'rejected',
  ALERT: 'alert',
  CANCEL: 'cancel',
  PENDING: 'pending',
  RETURN: 'return',
  EVENT: 'event',
  SCHEDULED: 'scheduled',
  CLOSURE: 'closure',
  BUS: 'bus',
  PROMOTION: 'promotion',
  DOCUMENTT: 'document',
  HEALTH: 'health',
  ANNOUNCEMENT: 'announcement',
  PHOTO: 'photo',
  DEFAULT: 'default',
} as const;

/**
 * DEFAULT has to be a key of notificationDrawings, since the fallback to it isn't checked again.
 */
const { ALERT, CANCEL, CLOSURE, REJECTED, APPROVED, PENDING, DEFAULT } = NotificationIconNames;

/**
 * Holds just the kinds with a status colour. For other names the lookup gives undefined, though
 * the type promises a string, and the component then takes the primary button colour.
 */
const colours: Record<string, string> = {
  [ALERT]: status.error,
  [CANCEL]: status.error,
  [CLOSURE]: status.error,
  [REJECTED]: status.error,
  [APPROVED]: status.success,
  [PENDING]: status.warning,
};

/** What kind of notification it is; grey once it has been read. */
export function NotificationIcon({ iconName, isRead }: { iconName: string; isRead: boolean }) {
  // Only the table's own keys count, so a name such as "constructor" falls back to DEFAULT too
  // instead of finding something inherited.
  const name = Object.hasOwn(notificationDrawings, iconName) ? iconName : DEFAULT;
  const { size, box, path } = notificationDrawings[name];
  const [width, height] = size;
  // Looked up by the settled name, not by iconName, so that shape and colour belong to the same
  // kind.
  const colour = colours[name] ?? SharedConfig.Colors.btnPrimaryBgColor;
  // Where box is given, the path is drawn in that square and scaled to the size: the announcement
  // is drawn in 24 by 24 and shown at 17 by 17, about 0.71 of its size. Otherwise one path unit is
  // one unit on the screen. The evenodd rule is what opens the holes: without it, a cross on a
  // disc could vanish into the disc.
  return (
    <Svg
      width={width}
      height={height}
      viewBox={`0 0 ${box ?? width} ${box ?? height}`}
      fill="none"
      aria-hidden
    >
      <Path d={path} fill={isRead ? neutral.grey : colour} fillRule="evenodd" />
    </Svg>
  );
}
