/*
 * Draws two call illustrations as plain SVG, with no state and no props. Both are assembled from
 * Handset, a coloured disc with a receiver on it, and RoutedCallPicture adds one Person at the end
 * of its dotted line. Elements paint in source order, so the backdrop circle has to come first and
 * the phone's white screen after its dark body.
 */
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import { colors } from '../../theme/DesignSystem';

/**
 * Only the opening M is absolute, so the receiver stays centred near (0, 0) and fits a disc of
 * radius 22.
 */
const HANDSET = 'M-9 -11 l5 -1 l3 7 l-3 3 q2 4 6 6 l3 -3 l7 3 l-1 5 q-1 3 -5 2 q-14 -4 -17 -17 q-1 -4 2 -5 z';

/**
 * Dividing r by the native radius 22 gives the scale, so r=11 halves the drawing. Translate has to
 * stand before scale: the other way round, x=66 would land at 33.
 */
const Handset = ({ x, y, r, fill }: { x: number; y: number; r: number; fill: string }) => (
  <G transform={`translate(${x} ${y}) scale(${r / 22})`}>
    <Circle fill={fill} r={22} />
    <Path d={HANDSET} fill={colors.colorWhite} />
  </G>
);

const Person = ({ x, y }: { x: number; y: number }) => (
  <G transform={`translate(${x} ${y})`}>
    <Circle fill={colors.colorYellow} r={22} />
    <Circle cy={-6} fill={colors.colorWhite} r={7} />
    <Path d="M-12 13 q12 -18 24 0 z" fill={colors.colorWhite} />
  </G>
);

/** A phone that calls the routing number, which passes the call on to a person. It scales to its container. */
export const RoutedCallPicture = () => (
  <Svg height="100%" viewBox="0 0 240 240" width="100%">
    <Circle cx={120} cy={120} fill={colors.colorGreenLight} r={112} />
    <Rect fill={colors.colorGray110} height={132} rx={12} width={72} x={30} y={56} />
    <Rect fill={colors.colorWhite} height={120} rx={7} width={62} x={35} y={62} />
    <Rect fill={colors.colorGray100} height={6} rx={3} width={44} x={44} y={84} />
    <Rect fill={colors.colorGray40} height={4} rx={2} width={28} x={52} y={97} />
    <Handset fill={colors.colorRed} r={11} x={66} y={160} />
    <Path
      d="M108 110 q6 -32 24 -36 M176 82 q18 14 14 48"
      fill="none"
      stroke={colors.colorGray100}
      strokeDasharray="1 7"
      strokeLinecap="round"
      strokeWidth={3}
    />
    <Handset fill={colors.colorGreenOrva} r={20} x={155} y={72} />
    <Person x={186} y={156} />
  </Svg>
);

/**
 * The bubble's tail ends at (112, 102), about 42 units from the handset's centre, so it just
 * clears the disc of radius 38.
 */
export const NoCallsPicture = () => (
  <Svg height={180} viewBox="0 0 200 200" width={180}>
    <Circle cx={100} cy={100} fill={colors.colorGreenLight} r={92} />
    <Path
      d="M104 46 h52 q10 0 10 10 v24 q0 10 -10 10 h-30 l-14 12 v-12 h-8 q-10 0 -10 -10 v-24 q0 -10 10 -10"
      fill={colors.colorWhite}
    />
    <Rect fill={colors.colorGray40} height={5} rx={2.5} width={46} x={107} y={59} />
    <Rect fill={colors.colorGray40} height={5} rx={2.5} width={30} x={107} y={72} />
    <Handset fill={colors.colorGreenOrva} r={38} x={76} y={124} />
  </Svg>
);
