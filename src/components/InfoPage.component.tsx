/*
 * Lays out a centred, scrolling page: image or drawing, header, text, custom content and buttons,
 * in that order and each optional. The window height decides whether the caller's top margin is
 * applied, and each button entry is turned into its look by its `type`.
 */
import { memo, type ReactNode } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { useAppWindow } from '../host/useAppWindow';
import { spacing } from '../theme/DesignSystem';
import { Typography, VTText } from '../theme/Typography';
import Button from './Button.component';
import Page from './Page.component';
import Pressable from './Pressable.component';

/** Below this height a top margin would push the text and the buttons out of sight. */
const LOW_WINDOW = 720;

/**
 * Only the types `primary` and `secondary` are drawn.
 */
type InfoButton = { type?: string; text: string; onPress?: () => void };

type Props = {
  image?: ImageSourcePropType;
  /** A drawing in place of the image. */
  picture?: ReactNode;
  /**
   * An empty string counts as missing, as it does for `text`. The `Boolean` test also keeps the
   * empty string itself from becoming a child of the page, where React Native does not accept bare
   * text.
   */
  header?: string;
  text?: string;
  renderView?: () => ReactNode;
  /**
   * The key is built from type and text, so two buttons on one page must differ in at least one of
   * them.
   */
  buttons?: InfoButton[];
  /**
   * Replaced by 0 in a low window: at a height of 700 it has no effect, at 720 it applies.
   */
  marginTop?: number;
  paddingBottom?: number;
};

/**
 * The text of a primary button doubles as its test id and accessibility label, so changing the
 * wording also changes what tests look for.
 */
function InfoPageButton({ type, text, onPress }: InfoButton) {
  if (type === 'primary') {
    return (
      <View accessibilityLabel={text} style={styles.primary} testID={text}>
        <Button full onPress={onPress} text={text} />
      </View>
    );
  }
  if (type !== 'secondary') return null;
  return (
    <View style={styles.secondary}>
      <Pressable onPress={onPress} style={styles.link}>
        <VTText touchable>{text}</VTText>
      </Pressable>
    </View>
  );
}

/** An empty state, or the introduction to a feature at its first use. */
function InfoPageScreen({
  image,
  picture,
  header,
  text,
  renderView,
  buttons,
  marginTop,
  paddingBottom,
}: Props) {
  const isLow = useAppWindow().height < LOW_WINDOW;
  return (
    <Page
      contentContainerStyle={[styles.content, { marginTop: isLow ? 0 : marginTop, paddingBottom }]}
      isScrollView
    >
      {image && <Image source={image} style={styles.image} />}
      {picture && <View style={styles.image}>{picture}</View>}
      {Boolean(header) && (
        <Typography.header3Alt center style={styles.header}>
          {header}
        </Typography.header3Alt>
      )}
      {Boolean(text) && (
        <Typography.body2 center style={styles.text} type="subtle">
          {text}
        </Typography.body2>
      )}
      {renderView?.()}
      {buttons?.map((button) => (
        <InfoPageButton key={`${button.type}${button.text}`} {...button} />
      ))}
    </Page>
  );
}

/**
 * The comparison is shallow, so a `buttons` array or `renderView` written inline makes the page
 * render with its parent.
 */
export default memo(InfoPageScreen);

const styles = StyleSheet.create({
  content: { alignItems: 'center', marginHorizontal: spacing.s3 },
  image: { marginTop: spacing.s4 },
  header: { marginTop: spacing.s4, marginBottom: spacing.s3, marginHorizontal: spacing.s7 },
  text: { marginBottom: spacing.s5, marginHorizontal: spacing.s7 },
  primary: {
    flexDirection: 'row',
    alignSelf: 'stretch',
    paddingTop: spacing.s5,
    paddingHorizontal: spacing.s6,
  },
  secondary: {
    flexDirection: 'row',
    alignSelf: 'stretch',
    justifyContent: 'center',
    marginTop: spacing.s3,
    paddingVertical: spacing.s1,
    paddingHorizontal: spacing.s6,
  },
  link: { minHeight: 44, justifyContent: 'center' },
});
