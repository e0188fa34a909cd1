import Svg, { Path, type SvgProps } from 'react-native-svg';
import { baseStylesV2 } from '../theme';

/** An envelope on its way. */
export const SendEmailIcon = (props: SvgProps) => (
  <Svg width={18} height={10} viewBox="0 0 18 10" {...props}>
    <Path
      d="M7 0H17L12 4.2ZM6.5 .9 12 5.5 17.5 .9V9C17.5 9.6 17.1 10 16.5 10H7.5C6.9 10 6.5 9.6 6.5 9ZM2 1.5H5.5V2.7H2ZM0 4.4H5.5V5.6H0ZM2 7.3H5.5V8.5H2Z"
      fill={baseStylesV2.baseColor.neutral.grey}
    />
  </Svg>
);
