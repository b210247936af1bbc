/*
 * Small building blocks shared by the settings screens: links, a note box, a filler for tall pages
 * and a status label. They hold no state and take all they show from their props, the translations
 * and the theme. The styles stand at the end of the module, which works because the components
 * read them when they render, after the module has loaded.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Icon from '../../components/Icon.component';
import type { IconName } from '../../components/iconGlyphMap';
import Pressable, { type PressableProps } from '../../components/Pressable.component';
import { Column } from '../../components/RowOrColumn.component';
import { translate } from '../../i18n/translate';
import { spacing } from '../../theme/DesignSystem';
import { colors } from '../../theme/palette';
import { Typography } from '../../theme/Typography';

/**
 * Style and press effect can't be passed, so links look alike everywhere.
 */
type LinkProps = Pick<PressableProps, 'accessibilityLabel' | 'onPress' | 'trackId' | 'trackMeta'> & {
  /**
   * Also serves as the React key in `Shortcuts`, so two links in one list need different texts.
   */
  text: string;
  icon?: IconName;
};

/**
 * The visible text is the default accessibility label. The spread comes after it, so a caller's
 * own label replaces it, whereas `style` and `type` come later still and are fixed.
 */
export const TextLink = ({ text, icon, ...pressable }: LinkProps) => (
  <Pressable accessibilityLabel={text} {...pressable} style={styles.link} type="opacity">
    <Icon color={colors.colorLink} name={icon} size={18} />
    <Typography.body1 numberOfLines={2} style={styles.linkText} type="link">
      {text}
    </Typography.body1>
  </Pressable>
);

/** The links at the end of a screen. */
export const Shortcuts = ({ title, links }: { title: string; links: LinkProps[] }) => (
  <Column padding="s4">
    <Typography.body2 strong type="subtle">
      {title}
    </Typography.body2>
    {links.map((link) => (
      <TextLink key={link.text} {...link} />
    ))}
  </Column>
);

/** A rounded grey box for tips and notes. */
export const NoteBox = ({ children }: { children: ReactNode }) => <View style={styles.box}>{children}</View>;

/** Pushes what follows to the bottom of a page whose content has `fillPage`. */
export const Spacer = () => <View style={fillPage} />;
/**
 * Both the page content and `Spacer` need this style: the content first grows to the height of the
 * page, and the spacer then takes what is left over.
 */
export const fillPage = { flexGrow: 1 };

/** "Enabled" or "Disabled" at the end of a row. */
export function EnabledStatus({ isEnabled }: { isEnabled: boolean }) {
  // Icon, colour and word change together, so the state can be read without telling the colours
  // apart.
  return (
    <View style={styles.status}>
      <Icon
        color={isEnabled ? colors.colorGreenOrva : Typography.colors.error}
        name={isEnabled ? 'circle_checkmark' : 'slash'}
        size={12}
      />
      <Typography.body2 type={isEnabled ? 'brand' : 'error'}>
        {translate(isEnabled ? 'enabled' : 'disabled')}
      </Typography.body2>
    </View>
  );
}

/**
 * `linkText` may shrink because text in a React Native row otherwise keeps its full width, and a
 * long link would run past the edge instead of wrapping to its second line.
 */
const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', gap: spacing.s1, paddingVertical: spacing.s2 },
  linkText: { flexShrink: 1 },
  box: {
    margin: spacing.s3,
    padding: spacing.s3,
    gap: spacing.s0,
    borderRadius: 10,
    backgroundColor: colors.colorGray10,
  },
  status: { flexDirection: 'row', alignItems: 'center', gap: spacing.s0 },
});
