/*
 * Builds its pictures from parts that share one 200-unit coordinate system. Disc supplies the Svg
 * and the backdrop; BusinessCard, Viewfinder and Label render bare shapes and therefore work only
 * inside it. The exported pictures choose the parts, their order, the colours and the size.
 */
import type { ReactNode } from 'react';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import { colors } from '../../theme/palette';

const Disc = ({
  size = 180,
  color = colors.colorGreenLight,
  children,
}: {
  size?: number;
  color?: string;
  /**
   * Painted after the circle, in box units whatever the size.
   */
  children: ReactNode;
}) => (
  <Svg height={size} viewBox="0 0 200 200" width={size}>
    <Circle cx={100} cy={100} fill={color} r={92} />
    {children}
  </Svg>
);

const BusinessCard = ({ portrait = colors.colorYellow }: { portrait?: string }) => (
  <>
    <Rect fill={colors.colorWhite} height={72} rx={8} width={120} x={40} y={64} />
    <Circle cx={68} cy={100} fill={portrait} r={14} />
    <Path
      d="M96 88 h46 M96 101 h32 M96 114 h40"
      stroke={colors.colorGray50}
      strokeLinecap="round"
      strokeWidth={5}
    />
  </>
);

/**
 * The corners span 28 to 172 by 52 to 148, which leaves 12 units around the card. Moving the card
 * means moving these too.
 */
const Viewfinder = ({ color }: { color: string }) => (
  <Path
    d="M28 72 v-20 h20 M152 52 h20 v20 M172 128 v20 h-20 M48 148 h-20 v-20"
    fill="none"
    stroke={color}
    strokeLinecap="round"
    strokeLinejoin="round"
    strokeWidth={6}
  />
);

/**
 * The origin is the pointed tip, so with "translate(116 122) rotate(30)" the label turns around
 * its tip and the tip stays at (116, 122).
 */
const Label = ({ transform }: { transform: string }) => (
  <G transform={transform}>
    <Path d="M0 0 l16 -16 h44 v32 h-44 z" fill={colors.colorGreenOrva} />
    <Circle cx={16} fill={colors.colorWhite} r={4} />
  </G>
);

export const BusinessCardPicture = () => (
  <Disc size={72}>
    <BusinessCard />
  </Disc>
);

export const TaggedContactPicture = () => (
  <Disc>
    <BusinessCard />
    <Label transform="translate(116 122) rotate(30)" />
  </Disc>
);

export const TagSearchPicture = () => (
  <Disc size={72}>
    <Circle cx={92} cy={92} fill={colors.colorWhite} r={48} stroke={colors.colorGray100} strokeWidth={9} />
    <Path d="M128 128 l30 30" stroke={colors.colorGray100} strokeLinecap="round" strokeWidth={13} />
    <Label transform="translate(60 92)" />
  </Disc>
);

/**
 * Without a size, undefined reaches Disc and its default of 180 applies.
 */
export const ScanCardPicture = ({ size }: { size?: number }) => (
  <Disc size={size}>
    <BusinessCard />
    <Viewfinder color={colors.colorGreenOrva} />
  </Disc>
);

export const UnreadCardPicture = () => (
  <Disc color={colors.colorGray20}>
    <BusinessCard portrait={colors.colorGray40} />
    <Viewfinder color={colors.colorYellow} />
  </Disc>
);
