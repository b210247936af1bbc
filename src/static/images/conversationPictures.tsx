/*
 * Draws a pair of chat bubbles and a star, each in a 200-unit box that is scaled to the rendered
 * size. The bubbles differ in their one square corner, bottom left for the first and bottom right
 * for the second, and the three dots are spaced 18 apart around the middle of the second, x=123.
 */
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { colors } from '../../theme/DesignSystem';

/** A question and its reply. */
export const ChatBubblesPicture = ({ size = 180 }: { size?: number }) => (
  <Svg height={size} viewBox="0 0 200 200" width={size}>
    <Circle cx={100} cy={100} fill={colors.colorGreenLight} r={92} />
    <Path
      d="M46 52 h70 a12 12 0 0 1 12 12 v22 a12 12 0 0 1 -12 12 h-82 v-34 a12 12 0 0 1 12 -12 z"
      fill={colors.colorWhite}
    />
    <Rect fill={colors.colorGray40} height={6} rx={3} width={64} x={48} y={65} />
    <Rect fill={colors.colorGray40} height={6} rx={3} width={40} x={48} y={79} />
    <Path
      d="M92 110 h62 a12 12 0 0 1 12 12 v28 h-74 a12 12 0 0 1 -12 -12 v-16 a12 12 0 0 1 12 -12 z"
      fill={colors.colorGreenOrva}
    />
    {[105, 123, 141].map((x) => (
      <Circle cx={x} cy={130} fill={colors.colorWhite} key={x} r={5} />
    ))}
  </Svg>
);

/**
 * The outline has the same colour as the fill: its round joins blunt the points and make the star
 * 4 units larger on every side.
 */
export const StarPicture = () => (
  <Svg height={140} viewBox="0 0 200 200" width={140}>
    <Circle cx={100} cy={100} fill={colors.colorWarning} r={92} />
    <Path
      d="M100 50 l15 32 l35 5 l-25 24 l6 35 l-31 -17 l-31 17 l6 -35 l-25 -24 l35 -5 z"
      fill={colors.colorTangerine}
      stroke={colors.colorTangerine}
      strokeLinejoin="round"
      strokeWidth={8}
    />
  </Svg>
);
