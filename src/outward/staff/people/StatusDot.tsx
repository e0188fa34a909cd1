import { View } from 'react-native';
import { sign } from '../../../kit/base/screenReader';

/** At the top right of what it tells about. A status without a colour has a dot all the same, which nobody sees. */
export const StatusDot = ({ status, colors }: { status: string; colors: Record<string, string> }) =>
  !!status && (
    <View
      {...sign(status)}
      style={{
        position: 'absolute',
        top: 0,
        right: 0,
        zIndex: 1,
        width: 13,
        height: 13,
        borderRadius: 6.5,
        backgroundColor: Object.hasOwn(colors, status) ? colors[status] : undefined,
      }}
    />
  );
