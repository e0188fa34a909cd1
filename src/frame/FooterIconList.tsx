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

const icons = {
  HOME: HomeIcon,
  NOTIFICATION: NotificationIcon,
  BROADCAST: (props: TabIconProps) =>
    props.isActive ? <InactiveBroadcastIcon {...props} /> : <BroadcastIcon {...props} />,
  CALENDAR: CalendarIcon,
  MOREOPTIONS: MoreOptionsIcon,
  CHECK_IN_OUT: CheckInOutIcon,
};

export type FooterIconName = keyof typeof icons;

export function FooterIconList({ iconName, ...props }: { iconName: FooterIconName } & TabIconProps) {
  const Icon = icons[iconName];
  return Icon ? <Icon {...props} /> : null;
}
