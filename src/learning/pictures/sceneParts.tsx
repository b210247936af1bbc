/*
 * Small presentational pieces that imitate rows, bubbles, buttons and call screens. They hold no
 * state and handle no presses. Nearly all their text goes through Word, and their fixed sizes suit
 * the phone frame of ScenePicture, which scales the finished drawing as a whole. Its inner width
 * is 156: 184 less 10 of padding and 4 of border on both sides.
 */
import { StyleSheet, View } from 'react-native';
import Icon from '../../components/Icon.component';
import type { IconName } from '../../components/iconGlyphMap';
import QRCode from '../../components/QRCode.component';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';

// The parts from which the pictures of the app's screens are put together.

const Word = ({
  children,
  isLight,
  isStrong,
}: {
  /**
   * A single string. Font scaling is switched off for it, since a larger system font would outgrow
   * the fixed layout.
   */
  children: string;
  /**
   * For text on a dark or coloured background, such as an own bubble or an action.
   */
  isLight?: boolean;
  isStrong?: boolean;
}) => (
  <Typography.caption
    allowFontScaling={false}
    strong={isStrong}
    style={styles.word}
    type={isLight ? 'reversed' : 'normal'}
  >
    {children}
  </Typography.caption>
);

/**
 * The wrapper centres the word, which would otherwise start at the left edge of the phone's
 * column.
 */
export const Heading = ({ text }: { text: string }) => (
  <View style={styles.centered}>
    <Word isStrong>{text}</Word>
  </View>
);

/** A row of a list or a menu. A marked one is what the text beside the picture speaks of. */
export const Line = ({ icon, text, isMarked }: { icon: IconName; text: string; isMarked?: boolean }) => (
  <View style={[styles.line, isMarked && styles.marked]}>
    <Icon color={isMarked ? colors.colorDarkGreen : colors.colorGray80} name={icon} size={16} />
    <Word isStrong={isMarked}>{text}</Word>
  </View>
);

/**
 * An own message sits on the right in light text, a received one on the left. The width stops at
 * 88%, about 137 of the 156 available, so the side stays recognisable even with long translations.
 */
export const Bubble = ({ text, isOwn }: { text: string; isOwn?: boolean }) => (
  <View style={[styles.bubble, isOwn && styles.ownBubble]}>
    <Word isLight={isOwn}>{text}</Word>
  </View>
);

/**
 * Only looks like a button; it has no press handler.
 */
export const Action = ({ text }: { text: string }) => (
  <View style={styles.action}>
    <Word isLight isStrong>
      {text}
    </Word>
  </View>
);

/**
 * Icon names serve as keys, so a list must not repeat one. If marked is left out or is not in the
 * list, no tool is highlighted.
 */
export const Tools = ({ icons, marked }: { icons: IconName[]; marked?: IconName }) => (
  <View style={styles.tools}>
    {icons.map((name) => (
      <View key={name} style={[styles.tool, name === marked && styles.marked]}>
        <Icon color={name === marked ? colors.colorDarkGreen : colors.colorGray80} name={name} size={16} />
      </View>
    ))}
  </View>
);

/** A large symbol over a caption, as on a call screen or a profile. */
export const Hero = ({ icon, text }: { icon: IconName; text: string }) => (
  <View style={styles.centered}>
    <View style={styles.avatar}>
      <Icon color={colors.colorWhite} name={icon} size={26} />
    </View>
    <Word isStrong>{text}</Word>
  </View>
);

/**
 * The string is spread into twelve keys, and the row breaks come from the width alone: three keys
 * of 34 and two gaps of 6 make exactly 114, so the fourth key wraps. Changing a key's width or the
 * gap means changing the keypad's width too.
 */
export const Keypad = () => (
  <View style={styles.keypad}>
    {[...'123456789*0#'].map((key) => (
      <View key={key} style={styles.key}>
        <Word>{key}</Word>
      </View>
    ))}
  </View>
);

/**
 * Bar heights in points, drawn from left to right.
 */
const WAVE = [8, 16, 28, 20, 34, 14, 24, 32, 12, 22, 30, 16, 8];

/**
 * Bars are keyed by position because heights such as 8 and 16 occur twice; the list is fixed, so
 * positions are stable. Centring makes each bar grow both up and down from the middle line.
 */
export const Wave = () => (
  <View style={styles.wave}>
    {WAVE.map((height, position) => (
      <View key={position} style={[styles.bar, { height }]} />
    ))}
  </View>
);

/** A row that is swiped to the left, with the actions behind it. */
export const Swiped = ({ text }: { text: string }) => (
  <View style={styles.swiped}>
    <Word>{text}</Word>
    <View style={[styles.swipeAction, styles.firstSwipeAction]}>
      <Icon color={colors.colorWhite} name="unread" size={16} />
    </View>
    <View style={styles.swipeAction}>
      <Icon color={colors.colorWhite} name="trash" size={16} />
    </View>
  </View>
);

/**
 * The same sample name, business and number appear in the `scanned` scene, which shows the result
 * of scanning this card, so change them together.
 */
export const PaperCard = () => (
  <View style={styles.paper}>
    <Word isStrong>Ana Ruiz</Word>
    <Word>Ruiz Gardens</Word>
    <Word>(503) 555-0123</Word>
  </View>
);

/**
 * At 100 points the code fits the inner width of 156 with room on both sides.
 */
export const Code = () => (
  <QRCode accessibilityLabel="" size={100} value="BEGIN:VCARD FN:Ana Ruiz END:VCARD" />
);

/**
 * Some values depend on each other. A tool is a circle because 16 of icon and 6 of padding on both
 * sides make 28, twice its radius of 14. The auto margin on the first swipe action pushes both
 * actions to the right end, and the row's hidden overflow cuts them to its rounded corners. The
 * shrink on word lets long text wrap inside a row instead of running out of it.
 */
const styles = StyleSheet.create({
  word: { flexShrink: 1 },
  centered: { alignItems: 'center', gap: spacing.s0 },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.s1,
    padding: spacing.s1,
    borderRadius: 8,
    backgroundColor: colors.colorGray15,
  },
  marked: { backgroundColor: colors.colorGreenOrvaLight },
  bubble: {
    alignSelf: 'flex-start',
    maxWidth: '88%',
    padding: spacing.s1,
    borderRadius: 12,
    backgroundColor: colors.colorGray20,
  },
  ownBubble: { alignSelf: 'flex-end', backgroundColor: colors.colorLink },
  action: {
    alignItems: 'center',
    padding: spacing.s1,
    borderRadius: 16,
    backgroundColor: colors.colorDarkGreen,
  },
  tools: { flexDirection: 'row', justifyContent: 'space-around' },
  tool: { padding: 6, borderRadius: 14 },
  avatar: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 52,
    height: 52,
    borderRadius: 26,
    backgroundColor: colors.colorGreenOrva,
  },
  keypad: { flexDirection: 'row', flexWrap: 'wrap', alignSelf: 'center', gap: 6, width: 114 },
  key: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 34,
    height: 28,
    borderRadius: 14,
    backgroundColor: colors.colorGray20,
  },
  wave: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spacing.s0 },
  bar: { width: 5, borderRadius: 3, backgroundColor: colors.colorGreenOrva },
  swiped: {
    flexDirection: 'row',
    alignItems: 'center',
    overflow: 'hidden',
    paddingLeft: spacing.s1,
    borderRadius: 8,
    backgroundColor: colors.colorGray15,
  },
  swipeAction: { padding: 10, backgroundColor: colors.colorRed },
  firstSwipeAction: { marginLeft: 'auto', backgroundColor: colors.colorLink },
  paper: {
    gap: 2,
    padding: spacing.s2,
    borderWidth: 2,
    borderRadius: 6,
    borderColor: colors.colorDarkYellow,
    backgroundColor: colors.colorWarning,
  },
});
