/*
 * Draws four illustrations of appointment features from plain shapes in theme colours, with bars
 * in place of text. Each picture is a Frame with children placed in a space of 320 by 170 units.
 * Later children cover earlier ones, so a background comes before what lies on it: the swiped row
 * ends at 10 + 210 = 220 and hides the first 30 units of the card drawn at 190. The month has six
 * columns, 22 units apart, which puts day 9 at x 44 + 3 * 22 = 110 and y 64 + 22 = 86.
 */
import type { ReactNode } from 'react';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import { colors } from '../../theme/DesignSystem';

/**
 * The viewBox repeats this number as text, so the two must change together.
 */
const HEIGHT = 170;
/**
 * Without fill 'none' SVG would fill the area of an open path with black.
 */
const STROKE = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round', strokeWidth: 3 } as const;

type Box = { x: number; y: number; width: number; height?: number; fill?: string };

/**
 * The height is fixed and the width follows the parent, while SVG keeps the proportions. In a view
 * 280 wide the drawing shrinks to 0.875; at 360 it keeps its size, centred with 20 free on each
 * side.
 */
const Frame = ({ fill, children }: { fill: string; children: ReactNode }) => (
  <Svg height={HEIGHT} viewBox="0 0 320 170" width="100%">
    <Rect fill={fill} height={HEIGHT} rx={16} width={320} />
    {children}
  </Svg>
);

const Card = ({ height = 44, fill = colors.colorWhite, ...box }: Box) => (
  <Rect {...box} fill={fill} height={height} rx={10} />
);
/**
 * The height follows the spread, so one passed in has no effect.
 */
const TextLine = ({ fill = colors.colorGray40, ...box }: Box) => (
  <Rect {...box} fill={fill} height={6} rx={3} />
);

/**
 * The group is moved to x and y, so the parts keep fixed places within the row. The circle's
 * centre at 22 is half the card's default height of 44. The longer line ends at 46 + 104 = 150, so
 * a narrower row would let it stick out.
 */
const Row = ({ x, y, width }: Box) => (
  <G transform={`translate(${x} ${y})`}>
    <Card width={width} x={0} y={0} />
    <Circle cx={24} cy={22} fill={colors.colorBlueMuted} r={12} />
    <TextLine fill={colors.colorGray70} width={70} x={46} y={13} />
    <TextLine width={104} x={46} y={26} />
  </G>
);

/** A message with a booking link, and its reply. */
export const LinkSharingPicture = () => (
  <Frame fill={colors.colorBlueMuted}>
    <Card fill={colors.colorLink} height={68} width={190} x={100} y={22} />
    <TextLine fill={colors.colorWhite} width={150} x={116} y={38} />
    <TextLine fill={colors.colorWhite} width={110} x={116} y={52} />
    <TextLine fill={colors.colorYellow} width={130} x={116} y={70} />
    <Card width={140} x={30} y={104} />
    <Path {...STROKE} d="M46 126 l6 7 l11 -14" stroke={colors.colorGreenOrva} />
    <TextLine width={76} x={76} y={123} />
  </Frame>
);

/** An agenda with one row swiped aside. */
export const SwipeReminderPicture = () => (
  <Frame fill={colors.colorGreenLight}>
    <Row width={240} x={40} y={12} />
    <Card fill={colors.colorLink} width={90} x={190} y={63} />
    <Row width={210} x={10} y={63} />
    <Path {...STROKE} d="M240 85 l22 -10 l-8 21 l-4 -9 z" stroke={colors.colorWhite} />
    <Row width={240} x={40} y={114} />
  </Frame>
);

/** A month with a chosen day, beside its free times. */
export const BookingPicture = () => (
  <Frame fill={colors.colorOrangeLightest}>
    <Card height={126} width={150} x={24} y={22} />
    <TextLine fill={colors.colorGray70} width={56} x={71} y={36} />
    {Array.from({ length: 24 }, (_, day) => (
      <Circle
        cx={44 + (day % 6) * 22}
        cy={64 + Math.floor(day / 6) * 22}
        fill={day === 9 ? colors.colorLink : colors.colorGray30}
        key={day}
        r={day === 9 ? 9 : 5}
      />
    ))}
    {[22, 67, 112].map((y, slot) => (
      <G key={y}>
        <Card
          fill={slot === 1 ? colors.colorLink : colors.colorWhite}
          height={36}
          width={108}
          x={188}
          y={y}
        />
        <TextLine fill={slot === 1 ? colors.colorWhite : colors.colorGray40} width={60} x={212} y={y + 15} />
      </G>
    ))}
  </Frame>
);

/** A notification with its two buttons. */
export const NextStepPicture = () => (
  <Frame fill={colors.colorWarning}>
    <Card height={110} width={250} x={35} y={30} />
    <Row width={240} x={40} y={38} />
    <Card fill={colors.colorLink} height={32} width={104} x={50} y={94} />
    <TextLine fill={colors.colorWhite} width={56} x={74} y={107} />
    <Card fill={colors.colorGray20} height={32} width={104} x={166} y={94} />
    <TextLine fill={colors.colorGray70} width={56} x={190} y={107} />
  </Frame>
);
