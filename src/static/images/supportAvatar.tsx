import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { colors } from '../../theme/DesignSystem';

/** A member of the support team with a headset. */
export const SupportAvatar = ({ size }: { size: number }) => (
  <Svg height={size} viewBox="0 0 60 60" width={size}>
    <Circle cx={30} cy={30} fill={colors.colorGreenOrva} r={30} />
    <Path d="M12 54 q2 -13 18 -13 q16 0 18 13 a30 30 0 0 1 -36 0 z" fill={colors.colorWhite} />
    <Circle cx={30} cy={26} fill={colors.colorOrangeLightest} r={11} />
    <Path
      d="M17 26 a13 13 0 0 1 26 0 q0 9 -10 8"
      fill="none"
      stroke={colors.colorGray110}
      strokeLinecap="round"
      strokeWidth={2.5}
    />
    <Rect fill={colors.colorGray110} height={9} rx={2.5} width={5} x={15} y={22} />
    <Rect fill={colors.colorGray110} height={9} rx={2.5} width={5} x={40} y={22} />
  </Svg>
);
