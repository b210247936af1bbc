/*
 * Draws three scenes that scale with the size they are given. Two of them place the same Person
 * figure in a 240-unit box, and PeekPicture has its own 80-unit box. Paint order carries the
 * depth: a phone is a dark rectangle under a smaller white one, and the gate's ground bar comes
 * after the bars to hide their lower ends. PeekPicture lets its phone run to y=90, past the edge
 * of the box, so that its lower end is cut off.
 */
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import { colors } from '../../theme/DesignSystem';

/**
 * Shared props of the exported pictures.
 */
interface Size {
  /**
   * Edge length of the square picture. One drawing unit is size / 240 in the two large scenes and
   * size / 80 in the small one, so 120 shows the large ones at half scale.
   */
  size: number;
}

/**
 * The origin is the centre of the head, and the figure reaches from y=-13 at the hair to y=34 at
 * the hem of the shirt. Callers count from there: at y=158 the shirt ends at 192, exactly on the
 * ground line of the gate, and at y=66 it ends at 100, above the first bubble at 112. The hair
 * follows the head because it covers its upper part.
 */
const Person = ({ x, y, shirt }: { x: number; y: number; shirt: string }) => (
  <G transform={`translate(${x} ${y})`}>
    <Circle cx={0} cy={0} fill={colors.colorOrangeLightest} r={11} />
    <Path d="M-11 -2 a11 11 0 0 1 22 0 q-6 -6 -11 -5 q-5 1 -11 5 z" fill={colors.colorGray110} />
    <Path d="M-18 34 q0 -19 18 -19 q18 0 18 19 z" fill={shirt} />
  </G>
);

/** A phone with a conversation, a call and a contact around it. */
export const WelcomePicture = ({ size }: Size) => (
  <Svg height={size} viewBox="0 0 240 240" width={size}>
    <Circle cx={120} cy={124} fill={colors.colorGreenLight} r={104} />
    <Rect fill={colors.colorGray110} height={184} rx={18} width={100} x={70} y={30} />
    <Rect fill={colors.colorWhite} height={168} rx={12} width={86} x={77} y={38} />
    <Person shirt={colors.colorGreenOrva} x={120} y={66} />
    <Rect fill={colors.colorGray30} height={14} rx={7} width={50} x={84} y={112} />
    <Rect fill={colors.colorGreenOrva} height={14} rx={7} width={44} x={112} y={132} />
    <Rect fill={colors.colorGray30} height={14} rx={7} width={36} x={84} y={152} />
    <Rect fill={colors.colorGreenOrva} height={14} rx={7} width={56} x={100} y={172} />
    <G transform="translate(28 70)">
      <Path
        d="M0 10 q0 -10 10 -10 h44 q10 0 10 10 v20 q0 10 -10 10 h-32 l-12 11 v-11 q-10 0 -10 -10 z"
        fill={colors.colorDarkGreen}
      />
      <Rect fill={colors.colorWhite} height={5} rx={2.5} width={40} x={12} y={12} />
      <Rect fill={colors.colorGreen300} height={5} rx={2.5} width={26} x={12} y={23} />
    </G>
    <G transform="translate(190 150)">
      <Circle cx={0} cy={0} fill={colors.colorYellow} r={25} />
      <Path
        d="M-9 -11 q3 -3 6 1 l3 5 q1 3 -2 5 q3 6 8 8 q2 -3 5 -2 l5 3 q3 3 0 6 q-5 5 -13 0 q-9 -6 -13 -15 q-3 -7 1 -11 z"
        fill={colors.colorGray110}
      />
    </G>
  </Svg>
);

/** Somebody before a closed gate, and the way to the right one. */
export const UserGatePicture = ({ size }: Size) => (
  <Svg height={size} viewBox="0 0 240 240" width={size}>
    <Circle cx={120} cy={120} fill={colors.colorGreenLight} r={104} />
    <Path d="M84 194 v-92 a36 36 0 0 1 72 0 v92 z" fill={colors.colorGreenOrva} />
    <Path d="M94 194 v-90 a26 26 0 0 1 52 0 v90 z" fill={colors.colorWhite} />
    <Path
      d="M107 194 v-112 M120 194 v-116 M133 194 v-112 M94 140 h52"
      stroke={colors.colorDarkGreen}
      strokeWidth={4}
    />
    <Rect fill={colors.colorYellow} height={22} rx={4} width={26} x={107} y={130} />
    <Path d="M113 131 v-6 a7 7 0 0 1 14 0 v6" fill="none" stroke={colors.colorGray110} strokeWidth={4} />
    <Rect fill={colors.colorGray110} height={5} rx={2.5} width={148} x={46} y={192} />
    <Person shirt={colors.colorBlue} x={62} y={158} />
    <G transform="translate(182 112)">
      <Rect fill={colors.colorGray90} height={82} width={5} x={-2} y={0} />
      <Path d="M-20 -14 h34 l12 12 l-12 12 h-34 z" fill={colors.colorYellow} />
    </G>
  </Svg>
);

/** The corner of a phone that shows some of what the app does. */
export const PeekPicture = ({ size }: Size) => (
  <Svg height={size} viewBox="0 0 80 80" width={size}>
    <Rect fill={colors.colorGreenLight} height={80} rx={10} width={80} x={0} y={0} />
    <Rect fill={colors.colorGray110} height={76} rx={9} width={46} x={17} y={14} />
    <Rect fill={colors.colorWhite} height={70} rx={6} width={40} x={20} y={18} />
    <Circle cx={30} cy={31} fill={colors.colorGreen300} r={5} />
    <Rect fill={colors.colorGray40} height={4} rx={2} width={16} x={38} y={29} />
    <Circle cx={30} cy={46} fill={colors.colorYellow} r={5} />
    <Rect fill={colors.colorGray40} height={4} rx={2} width={18} x={38} y={44} />
    <Circle cx={30} cy={61} fill={colors.colorBlueMuted} r={5} />
    <Rect fill={colors.colorGray40} height={4} rx={2} width={14} x={38} y={59} />
  </Svg>
);
