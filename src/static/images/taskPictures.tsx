/*
 * Draws a checklist in two states, ticked on a green backdrop and unticked on a grey one with a
 * warning mark. Sheet lays down the backdrop and the paper, and the Line rows go on top; the paper
 * is opaque, so it has to come first. Both pictures use the same rows, 28 units apart, so they
 * look like one list.
 */
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import { colors } from '../../theme/DesignSystem';

const SIZE = 180;

/**
 * Here y is the top of the tick box and width the length of the bar beside it. The bar starts at
 * 62 + 24 = 86 and the paper ends at 150, so width has to stay below 64. Without isDone the box is
 * only outlined.
 */
const Line = ({ y, width, isDone }: { y: number; width: number; isDone?: boolean }) => (
  <G transform={`translate(62 ${y})`}>
    <Rect
      fill={isDone ? colors.colorGreenOrva : colors.colorWhite}
      height={14}
      rx={4}
      stroke={isDone ? colors.colorGreenOrva : colors.colorGray60}
      strokeWidth={2}
      width={14}
    />
    {isDone && (
      <Path
        d="M3.5 7 l2.5 3 l4.5 -6"
        fill="none"
        stroke={colors.colorWhite}
        strokeLinecap="round"
        strokeWidth={2}
      />
    )}
    <Rect fill={colors.colorGray40} height={5} rx={2.5} width={width} x={24} y={5} />
  </G>
);

/**
 * The yellow clip spans y=37 to 51 and so straddles the paper's top edge at 44.
 */
const Sheet = ({ background }: { background: string }) => (
  <>
    <Circle cx={100} cy={100} fill={background} r={92} />
    <Rect fill={colors.colorWhite} height={116} rx={10} width={100} x={50} y={44} />
    <Rect fill={colors.colorYellow} height={14} rx={7} width={44} x={78} y={37} />
  </>
);

/** A list on which everything is ticked. */
export const NoTasksPicture = () => (
  <Svg height={SIZE} viewBox="0 0 200 200" width={SIZE}>
    <Sheet background={colors.colorGreenLight} />
    <Line isDone width={48} y={68} />
    <Line isDone width={36} y={96} />
    <Line isDone width={44} y={124} />
  </Svg>
);

/** The same list, out of reach. */
export const FailedTasksPicture = () => (
  <Svg height={SIZE} viewBox="0 0 200 200" width={SIZE}>
    <Sheet background={colors.colorGray20} />
    <Line width={48} y={68} />
    <Line width={36} y={96} />
    <Line width={44} y={124} />
    <G transform="translate(146 146)">
      <Circle fill={colors.colorYellow} r={22} />
      <Path d="M0 -10 v12" stroke={colors.colorGray110} strokeLinecap="round" strokeWidth={5} />
      <Circle cy={10} fill={colors.colorGray110} r={3} />
    </G>
  </Svg>
);
