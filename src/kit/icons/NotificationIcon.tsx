import Svg, { Path } from 'react-native-svg';
import { baseStylesV2, SharedConfig } from '../theme';
import { notificationDrawings } from './notificationDrawings';

const { status, neutral } = baseStylesV2.baseColor;

const colours: Record<string, string> = {
  alert: status.error,
  cancel: status.error,
  closure: status.error,
  rejected: status.error,
  approved: status.success,
  pending: status.warning,
};

/** What kind of notification it is; grey once it has been read. */
export function NotificationIcon({ iconName, isRead }: { iconName: string; isRead: boolean }) {
  const name = Object.hasOwn(notificationDrawings, iconName) ? iconName : 'default';
  const { size, box, path } = notificationDrawings[name];
  const [width, height] = size;
  const colour = colours[name] ?? SharedConfig.Colors.btnPrimaryBgColor;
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
