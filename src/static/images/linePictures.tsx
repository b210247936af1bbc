/*
 * Draws flags, decorations and a computer for the screens around phone lines. The flags and the
 * computer take their size from the caller, while ConfirmNumberBackground and CircleShadow are
 * laid over their parent with absoluteFill and so belong before the content they sit behind. The
 * background uses slice, which crops instead of leaving bands: in a parent of 390 by 600, 100
 * units are lost at the top and at the bottom, and the dot at y=70 with them. Burst turns around
 * (80, 20), the middle of its box, so the turned rays stay inside it.
 */
import { StyleSheet } from 'react-native';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import { colors } from '../../theme/DesignSystem';

/**
 * Here size is the height, and the width follows from the 21 by 14 box, so 14 gives 21. Four red
 * strokes, 2 thick and centred on y=1, 5, 9 and 13, leave three white gaps and make seven stripes.
 * The dashes of 1 on and 1 off turn each 7-unit line into four small squares.
 */
export const UsFlag = ({ size }: { size: number }) => (
  <Svg height={size} viewBox="0 0 21 14" width={size * 1.5}>
    <Rect fill={colors.colorWhite} height={14} width={21} />
    <Path d="M0 1h21M0 5h21M0 9h21M0 13h21" stroke={colors.colorRed} strokeWidth={2} />
    <Rect fill={colors.colorDarkBlue} height={8} width={10} />
    <Path d="M1.5 2.5h7M1.5 5.5h7" stroke={colors.colorWhite} strokeDasharray="1 1" />
  </Svg>
);

/**
 * Shares the other flag's box and ratio, so both line up at the same size. The white band leaves 5
 * units of red on either side, and the leaf mirrors around x=10.5.
 */
export const CanadianFlag = ({ size }: { size: number }) => (
  <Svg height={size} viewBox="0 0 21 14" width={size * 1.5}>
    <Rect fill={colors.colorRed} height={14} width={21} />
    <Rect fill={colors.colorWhite} height={14} width={11} x={5} />
    <Path d="M10.5 2l1.3 3.5 2.7-.5-1 4.5h-2.6V12h-.8V9.5H7.5L6.5 5l2.7.5z" fill={colors.colorRed} />
  </Svg>
);

/** Rays that fan out above a headline, or below it when turned. */
export const Burst = ({ isTurned }: { isTurned?: boolean }) => (
  <Svg height={40} viewBox="0 0 160 40" width={160}>
    <Path
      d="M80 34V6M54 35 44 10M106 35l10-25M30 37 10 20M130 37l20-17"
      stroke={colors.colorDarkYellow}
      strokeLinecap="round"
      strokeWidth={4}
      transform={isTurned ? 'rotate(180 80 20)' : undefined}
    />
  </Svg>
);

/** Confetti that fills its parent. */
export const ConfirmNumberBackground = () => (
  <Svg
    height="100%"
    preserveAspectRatio="xMidYMid slice"
    style={StyleSheet.absoluteFill}
    viewBox="0 0 390 800"
    width="100%"
  >
    <Rect fill={colors.colorGray15} height={800} width={390} />
    <Circle cx={352} cy={70} fill={colors.colorYellow} r={9} />
    <Circle cx={24} cy={190} fill={colors.colorGreen300} r={6} />
    <Circle cx={26} cy={440} fill={colors.colorYellow} r={7} />
    <Circle cx={368} cy={420} fill={colors.colorPurple80} r={5} />
  </Svg>
);

/** A white disc with a soft edge that fills its parent. */
export const CircleShadow = () => (
  <Svg height="100%" style={StyleSheet.absoluteFill} viewBox="0 0 200 200" width="100%">
    <Circle cx={100} cy={102} fill={colors.colorShadow} opacity={0.15} r={98} />
    <Circle cx={100} cy={100} fill={colors.colorWhite} r={97} />
  </Svg>
);

/** A computer that shows a conversation. */
export const MessengerPicture = ({ height }: { height: number }) => (
  <Svg height={height} viewBox="0 0 200 200" width={height}>
    <Circle cx={100} cy={100} fill={colors.colorGreenLight} r={92} />
    <Rect fill={colors.colorGray100} height={88} rx={8} width={128} x={36} y={52} />
    <Rect fill={colors.colorWhite} height={76} rx={4} width={116} x={42} y={58} />
    <Rect fill={colors.colorGray60} height={8} rx={4} width={152} x={24} y={140} />
    <G fill={colors.colorGray30}>
      <Rect height={16} rx={8} width={56} x={50} y={66} />
      <Rect height={16} rx={8} width={40} x={50} y={110} />
    </G>
    <Rect fill={colors.colorGreenOrva} height={16} rx={8} width={60} x={90} y={88} />
  </Svg>
);
