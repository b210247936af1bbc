import Svg, { Circle, Ellipse, Path, Rect } from 'react-native-svg';
import { colors } from '../../theme/DesignSystem';

/** A hot-air balloon between two clouds. */
export const BalloonPicture = () => (
  <Svg height={160} viewBox="0 0 220 160" width={220}>
    <Rect fill={colors.colorBlueMuted} height={22} rx={11} width={70} x={0} y={92} />
    <Rect fill={colors.colorBlueMuted} height={18} rx={9} width={56} x={164} y={34} />
    <Path
      d="M110 4c-32 0-52 22-52 48 0 26 26 44 38 64h28c12-20 38-38 38-64 0-26-20-48-52-48z"
      fill={colors.colorGreenOrva}
    />
    <Ellipse cx={110} cy={60} fill={colors.colorYellow} rx={18} ry={56} />
    <Path d="M98 116l3 20M122 116l-3 20" stroke={colors.colorGray90} strokeWidth={2} />
    <Rect fill={colors.colorGray90} height={18} rx={4} width={26} x={97} y={136} />
  </Svg>
);

/** A monitor that shows a conversation. */
export const DesktopPicture = () => (
  <Svg height={170} viewBox="0 0 240 170" width={240}>
    <Rect fill={colors.colorGray110} height={136} rx={10} width={220} x={10} y={2} />
    <Rect fill={colors.colorWhite} height={120} rx={4} width={204} x={18} y={10} />
    <Rect fill={colors.colorGreenLight} height={120} rx={4} width={56} x={18} y={10} />
    {[30, 58, 86].map((y) => (
      <Circle cx={46} cy={y} fill={colors.colorGreenOrva} key={y} r={9} />
    ))}
    <Rect fill={colors.colorGray20} height={24} rx={10} width={84} x={84} y={24} />
    <Rect fill={colors.colorLink} height={24} rx={10} width={96} x={116} y={58} />
    <Rect fill={colors.colorGray20} height={24} rx={10} width={60} x={84} y={92} />
    <Path d="M104 138h32l4 22h20v8H80v-8h20z" fill={colors.colorGray50} />
  </Svg>
);

/** A street map with a pin. */
export const MapPicture = () => (
  <Svg height={80} viewBox="0 0 80 80" width={80}>
    <Rect fill={colors.colorGreenLight} height={80} rx={10} width={80} />
    <Path d="M0 58l80-14M22 0l12 80M62 0v80" stroke={colors.colorWhite} strokeWidth={6} />
    <Path d="M44 52c-8-11-13-16-13-23a13 13 0 0 1 26 0c0 7-5 12-13 23z" fill={colors.colorRed} />
    <Circle cx={44} cy={29} fill={colors.colorWhite} r={5} />
  </Svg>
);
