/*
 * Draws a notice box in the theme's banner colours, with a title row and an optional row of
 * actions that sits beside or below it. `bannerIcon` settles the glyph and its colour from the
 * flags, and `Action` turns each label into a pressable text. The caller owns visibility:
 * dismissing merely calls back, and the banner goes away when `active` turns false. Props that the
 * banner does not use itself pass on to the outer View.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { translate } from '../i18n/translate';
import { spacing, theme as constants } from '../theme/DesignSystem';
import { useTheme } from '../theme/ThemeContext';
import { VTText } from '../theme/Typography';
import Icon from './Icon.component';
import type { IconName } from './iconGlyphMap';
import Pressable from './Pressable.component';

type BannerIcon = { icon?: IconName; iconColor?: string; info?: boolean; warning?: boolean };

type Props = ViewProps &
  BannerIcon & {
    active?: boolean;
    title?: string;
    /** Draws the whole title row. */
    renderTitle?: () => ReactNode;
    /** Title and actions side by side. */
    inline?: boolean;
    /**
     * Applied after the theme's border width, so it removes the top edge and leaves the other
     * three.
     */
    noTopBorder?: boolean;
    /**
     * Aligns the text of the `link` action to the right. An inline banner does this anyway, and
     * the other two actions stay centred.
     */
    buttonRight?: boolean;
    /** Without it there are no actions, not even Dismiss. */
    link?: string;
    onLinkClick?: () => void;
    /**
     * Shown after `link` and never without it, since the whole action row depends on `link`.
     */
    secondLink?: string;
    onSecondLinkClick?: () => void;
    onDismiss?: () => void;
  };

/** The warning style wins over the info style; a custom icon keeps that colour. */
function bannerIcon({ icon, iconColor, info, warning }: BannerIcon): { name?: IconName; color: string } {
  if (warning) return { name: icon ?? 'error', color: constants.errorColor };
  if (info) return { name: icon ?? 'info', color: constants.colorPrimary };
  // No default glyph exists here, so without `icon` the name stays undefined and the title row
  // leaves out the icon box. `iconColor` counts in this case alone.
  return { name: icon, color: iconColor ?? constants.textColorStrong };
}

/**
 * The press handler sits on the Pressable, which has the full touch height, and not on the text.
 * `isRight` moves the text within its minimum width of 106.
 */
function Action({ text, onPress, isRight }: { text: string; onPress?: () => void; isRight?: boolean }) {
  return (
    <Pressable onPress={onPress} style={styles.action} type="opacity">
      <VTText size={2} style={[styles.actionText, isRight && styles.right]} touchable>
        {text}
      </VTText>
    </Pressable>
  );
}

/** A notice inside a screen, with up to three actions. */
export default function Banner(props: Props) {
  const {
    active,
    title,
    renderTitle,
    icon,
    iconColor,
    info,
    warning,
    inline,
    noTopBorder,
    buttonRight,
    ...rest
  } = props;
  // These are taken out so that they don't reach the View through `others`. `style` is held back
  // as well, because it must come last in the style array to override the banner's own look.
  const { link, onLinkClick, secondLink, onSecondLinkClick, onDismiss, style, ...others } = rest;
  const theme = useTheme();
  // The early return has to stay below `useTheme`, since hooks must run in the same order on every
  // render. An empty title counts as no title.
  if (!active || !(title || renderTitle)) return null;

  const { backgroundColor, borderColor, borderWidth, color } = theme.components.banner;
  // Computed even when `renderTitle` is given, but then unused: a custom title row replaces the
  // icon as well as the text.
  const glyph = bannerIcon({ icon, iconColor, info, warning });
  return (
    <View
      {...others}
      style={[
        { backgroundColor, borderColor, borderWidth },
        noTopBorder && styles.noTopBorder,
        inline ? styles.inline : styles.stacked,
        style,
      ]}
    >
      {renderTitle ? (
        renderTitle()
      ) : (
        <View style={[styles.title, !inline && styles.titleAbove]}>
          {glyph.name && (
            <View style={styles.icon}>
              <Icon color={glyph.color} name={glyph.name} size={20} />
            </View>
          )}
          <VTText size={2} style={[styles.titleText, { color }]}>
            {title}
          </VTText>
        </View>
      )}
      {Boolean(link) && (
        <View style={[styles.actions, !inline && styles.actionsBelow]}>
          {onDismiss && <Action onPress={onDismiss} text={translate('banners.dismiss')} />}
          <Action isRight={inline || buttonRight} onPress={onLinkClick} text={link ?? ''} />
          {secondLink && <Action onPress={onSecondLinkClick} text={secondLink} />}
        </View>
      )}
    </View>
  );
}

/**
 * `flexShrink` on the title and its text lets long wording wrap instead of pushing the icon or
 * inline actions out of the row. The row of actions wraps too when the labels don't fit side by
 * side.
 */
const styles = StyleSheet.create({
  noTopBorder: { borderTopWidth: 0 },
  inline: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: spacing.s3,
  },
  stacked: { padding: spacing.s4 },
  title: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, paddingRight: spacing.s3 },
  titleAbove: { paddingBottom: spacing.s3 },
  titleText: { flexShrink: 1 },
  icon: { marginRight: spacing.s1 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end' },
  actionsBelow: { paddingHorizontal: spacing.s1 },
  // A full touch target that takes no more room than its text.
  action: { flexDirection: 'row', alignItems: 'center', minHeight: 44, marginVertical: -spacing.s2 },
  actionText: { minWidth: 106, textAlign: 'center' },
  right: { textAlign: 'right' },
});
