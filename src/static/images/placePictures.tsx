import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { colors } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';

/** A map with a pin on it. */
export const AddressLookupPicture = () => (
  <Svg height={140} viewBox="0 0 180 180" width={140}>
    <Circle cx={90} cy={92} fill={colors.colorGreenLight} r={80} />
    <Rect fill={colors.colorWhite} height={84} rx={8} width={116} x={32} y={70} />
    <Path
      d="M32 110 l40 -14 l34 20 l42 -16 M72 70 v26 M106 116 v38"
      fill="none"
      stroke={colors.colorGray40}
      strokeWidth={6}
    />
    <Path
      d="M90 128 c-22 -26 -32 -40 -32 -56 a32 32 0 0 1 64 0 c0 16 -10 30 -32 56 z"
      fill={colors.colorGreenOrva}
    />
    <Circle cx={90} cy={72} fill={colors.colorWhite} r={12} />
  </Svg>
);

/** The maps provider asks to be named wherever its places are shown. */
export const PlacesAttribution = () => (
  <Typography.caption center type="subtle">
    Powered by <Typography.caption strong>Google</Typography.caption>
  </Typography.caption>
);
