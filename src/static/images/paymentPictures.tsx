/*
 * Draws a receipt and the round icons for the ways to send something. Both pictures spread the
 * same line style into their stroked paths and set only colour and thickness themselves.
 */
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { colors } from '../../theme/DesignSystem';

/**
 * The as const keeps 'round' a literal type; widened to string it would no longer match the stroke
 * props of Path.
 */
const line = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/** A receipt with a check mark. */
export const PaymentPicture = () => (
  <Svg height={140} viewBox="0 0 180 180" width={140}>
    <Circle cx={90} cy={90} fill={colors.colorGreenLight} r={82} />
    <Path
      d="M52 28 h76 v124 l-12.7 -8 l-12.6 8 l-12.7 -8 l-12.7 8 l-12.6 -8 l-12.7 8 z"
      fill={colors.colorWhite}
    />
    <Rect fill={colors.colorGray110} height={9} rx={4} width={34} x={63} y={44} />
    <Path
      {...line}
      d="M66 70 h26 M108 70 h7 M66 86 h20 M108 86 h7 M66 102 h28"
      stroke={colors.colorGray30}
      strokeWidth={6}
    />
    <Circle cx={126} cy={122} fill={colors.colorGreenOrva} r={23} />
    <Path {...line} d="M115 122 l8 8 l14 -15" stroke={colors.colorWhite} strokeWidth={5} />
  </Svg>
);

/**
 * Outlines for a 50-unit box. They are stroked and never filled, so inner lines such as the
 * envelope's flap stay visible.
 */
const SEND_OPTION_PATHS = {
  text: 'M14 16 h22 v15 h-12 l-6 5 v-5 h-4 z M20 23.5 h10',
  email: 'M13 17 h24 v16 h-24 z M13 17 l12 9 l12 -9',
  share: 'M37 14 l-25 10 l10 4 l4 10 z M22 28 l15 -14',
};

/**
 * The accepted values of way come from the keys of the table, so a new entry there is enough to
 * offer another icon.
 */
export const SendOptionPicture = ({ way }: { way: keyof typeof SEND_OPTION_PATHS }) => (
  <Svg height={50} viewBox="0 0 50 50" width={50}>
    <Circle cx={25} cy={25} fill={colors.colorGreenOrva} r={25} />
    <Path {...line} d={SEND_OPTION_PATHS[way]} stroke={colors.colorWhite} strokeWidth={2} />
  </Svg>
);
