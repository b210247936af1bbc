/*
 * Draws the illustrations for contact lists and for adding or importing contacts. The list
 * pictures stack Card rows, the add and added pictures are one Portrait with a different Badge,
 * and the import picture combines cards with a badge. These share a 200-unit box shown at SIZE, so
 * positions are in box units and not in layout units; AddressBookPicture alone has a 40-unit box
 * and a size from its caller. Later elements cover earlier ones, which is why badges and warning
 * marks come last.
 */
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import { colors } from '../../theme/DesignSystem';

/**
 * Rendered edge length. With the 200-unit viewBox one unit comes out as 0.9, so changing this
 * rescales the pictures without touching their coordinates.
 */
const SIZE = 180;

/**
 * Here avatar is a fill colour, and width is the length of the upper bar. The lower bar is 14
 * shorter, so 62 gives 48, and width therefore has to stay above 14. The bars start at 38 on a
 * card 120 wide, so anything over 82 would run off its edge.
 */
const Card = ({ y, avatar, width }: { y: number; avatar: string; width: number }) => (
  <G transform={`translate(40 ${y})`}>
    <Rect fill={colors.colorWhite} height={36} rx={8} width={120} x={0} y={0} />
    <Circle cx={20} cy={18} fill={avatar} r={10} />
    <Rect fill={colors.colorGray60} height={5} rx={2.5} width={width} x={38} y={11} />
    <Rect fill={colors.colorGray40} height={4} rx={2} width={width - 14} x={38} y={21} />
  </G>
);

/** A list of people with room for the next one. */
export const EmptyListPicture = () => (
  <Svg height={SIZE} viewBox="0 0 200 200" width={SIZE}>
    <Circle cx={100} cy={100} fill={colors.colorGreenLight} r={92} />
    <Card avatar={colors.colorYellow} width={62} y={40} />
    <Card avatar={colors.colorBlueMuted} width={50} y={82} />
    <G transform="translate(40 124)">
      <Rect
        fill="none"
        height={36}
        rx={8}
        stroke={colors.colorGreenOrva}
        strokeDasharray="6 5"
        strokeWidth={2}
        width={120}
      />
      <Circle cx={20} cy={18} fill={colors.colorGreenOrva} r={10} />
      <Path d="M20 13 v10 M15 18 h10" stroke={colors.colorWhite} strokeLinecap="round" strokeWidth={2.5} />
    </G>
  </Svg>
);

/** The same list, out of reach. */
export const FailedListPicture = () => (
  <Svg height={SIZE} viewBox="0 0 200 200" width={SIZE}>
    <Circle cx={100} cy={100} fill={colors.colorGray20} r={92} />
    <Card avatar={colors.colorGray40} width={62} y={46} />
    <Card avatar={colors.colorGray40} width={50} y={88} />
    <G transform="translate(140 138)">
      <Circle fill={colors.colorYellow} r={24} />
      <Path d="M0 -11 v13" stroke={colors.colorGray110} strokeLinecap="round" strokeWidth={5} />
      <Circle cy={11} fill={colors.colorGray110} r={3} />
    </G>
  </Svg>
);

/** Stands for the phone's own address book. */
export const AddressBookPicture = ({ size }: { size: number }) => (
  <Svg height={size} viewBox="0 0 40 40" width={size}>
    <Rect fill={colors.colorBlueMuted} height={40} rx={9} width={40} />
    <Circle cx={20} cy={15} fill={colors.colorWhite} r={6} />
    <Path d="M9 31 a11 9 0 0 1 22 0 z" fill={colors.colorWhite} />
  </Svg>
);

/**
 * The path is read relative to the disc's centre and has to fit its radius of 24. It is stroked
 * without a fill, since an open check mark would otherwise be filled in as a black shape.
 */
const Badge = ({ path }: { path: string }) => (
  <G transform="translate(146 140)">
    <Circle fill={colors.colorGreenOrva} r={24} />
    <Path
      d={path}
      fill="none"
      stroke={colors.colorWhite}
      strokeLinecap="round"
      strokeLinejoin="round"
      strokeWidth={5}
    />
  </G>
);

/**
 * Takes the badge as path data and hands it on to Badge. The disc is centred on x=146, exactly the
 * right edge of the white sheet (54 + 92), so it overlaps the corner and must be drawn after it.
 */
const Portrait = ({ badge }: { badge: string }) => (
  <Svg height={SIZE} viewBox="0 0 200 200" width={SIZE}>
    <Circle cx={100} cy={100} fill={colors.colorGreenLight} r={92} />
    <Rect fill={colors.colorWhite} height={116} rx={12} width={92} x={54} y={38} />
    <Circle cx={100} cy={72} fill={colors.colorYellow} r={16} />
    <Path d="M74 114 a26 21 0 0 1 52 0 z" fill={colors.colorBlueMuted} />
    <Rect fill={colors.colorGray40} height={5} rx={2.5} width={44} x={70} y={130} />
    <Badge path={badge} />
  </Svg>
);

/**
 * Two strokes of 22 units that cross at the badge's centre form a plus.
 */
export const AddContactPicture = () => <Portrait badge="M0 -11 v22 M-11 0 h22" />;

/**
 * The check mark runs from (-11, 1) down to (-3, 9) and up to (11, -8).
 */
export const ContactAddedPicture = () => <Portrait badge="M-11 1 l8 8 l14 -17" />;

/** People coming out of a phone. */
export const ImportContactsPicture = () => (
  <Svg height={SIZE} viewBox="0 0 200 200" width={SIZE}>
    <Circle cx={100} cy={100} fill={colors.colorGreenLight} r={92} />
    <Rect fill={colors.colorGray100} height={144} rx={14} width={80} x={46} y={28} />
    <Card avatar={colors.colorYellow} width={62} y={50} />
    <Card avatar={colors.colorBlueMuted} width={50} y={92} />
    <Badge path="M0 -11 v22 M-9 2 l9 9 l9 -9" />
  </Svg>
);
