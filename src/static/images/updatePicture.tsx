import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { colors } from '../../theme/DesignSystem';

/** A phone that gets something new. */
export const UpdatePicture = () => (
  <Svg height={180} viewBox="0 0 180 180" width={180}>
    <Circle cx={90} cy={92} fill={colors.colorGreenLight} r={80} />
    <Rect fill={colors.colorGray110} height={136} rx={14} width={76} x={52} y={22} />
    <Rect fill={colors.colorWhite} height={122} rx={9} width={64} x={58} y={29} />
    <Rect fill={colors.colorGray30} height={8} rx={4} width={44} x={68} y={42} />
    <Rect fill={colors.colorGray30} height={8} rx={4} width={30} x={68} y={56} />
    <Circle cx={90} cy={104} fill={colors.colorGreenOrva} r={24} />
    <Path
      d="M90 91 v24 M80 106 l10 10 l10 -10"
      fill="none"
      stroke={colors.colorWhite}
      strokeLinecap="round"
      strokeLinejoin="round"
      strokeWidth={5}
    />
  </Svg>
);
