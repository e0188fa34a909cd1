/*
 * Draws the icon of a footer tab from its name. The name type is derived from the constant object
 * and keys the icon table, so a name added to the first without an icon in the second fails type
 * checking.
 */
import type { ReactNode } from 'react';
import {
  BroadcastIcon,
  CalendarIcon,
  CheckInOutIcon,
  HomeIcon,
  InactiveBroadcastIcon,
  MoreOptionsIcon,
  NotificationIcon,
  type TabIconProps,
} from '../kit/icons/tabIcons';

export const footerIconNames = {
  HOME: 'HOME',
  NOTIFICATION: 'NOTIFICATION',
  BROADCAST: 'BROADCAST',
  CALENDAR: 'CALENDAR',
  MOREOPTIONS: 'MOREOPTIONS',
  CHECK_IN_OUT: 'CHECK_IN_OUT',
} as const;

export type FooterIconName = keyof typeof footerIconNames;

const icons: Record<FooterIconName, (props: TabIconProps) => ReactNode> = {
  HOME: HomeIcon,
  NOTIFICATION: NotificationIcon,
  BROADCAST: (props: TabIconProps) =>
    props.isActive ? <InactiveBroadcastIcon {...props} /> : <BroadcastIcon {...props} />,
  CALENDAR: CalendarIcon,
  MOREOPTIONS: MoreOptionsIcon,
  CHECK_IN_OUT: CheckInOutIcon,
};

export function FooterIconList({ iconName, ...props }: { iconName: FooterIconName } & TabIconProps) {
  // Needs a capitalised variable, since JSX takes a lower-case tag for a built-in element.
  const Icon = icons[iconName];
  // A name outside the table, which can only come from unchecked code, draws nothing instead of
  // breaking the render.
  return Icon ? <Icon {...props} /> : null;
}
