/*
 * Renders a centred column of an optional header, the text, an optional image or drawing and an
 * optional retry button. It keeps no state: each optional part depends on its own prop, and
 * retrying is left to the caller.
 */
import { memo, type ReactNode } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { translate } from '../i18n/translate';
import { spacing } from '../theme/DesignSystem';
import { Header, VTText } from '../theme/Typography';
import Button from './Button.component';

type Props = {
  header?: string;
  text?: string;
  image?: ImageSourcePropType;
  /** A drawing in place of the image. */
  picture?: ReactNode;
  /** Adds a button that tries again. */
  onRetry?: () => void;
};

/** Shown instead of a list that failed to load. */
function ErrorPage({ header, text, image, picture, onRetry }: Props) {
  // Only undefined leaves the header out, so an empty string still takes up its margin.
  return (
    <View style={styles.page}>
      {header !== undefined && (
        <Header size={3} style={styles.header} weight="bold">
          {header}
        </Header>
      )}
      <VTText center style={styles.text}>
        {text}
      </VTText>
      {image && <Image source={image} />}
      {picture}
      {onRetry && <Button onPress={onRetry} text={translate('banners.tryAgain')} />}
    </View>
  );
}

/**
 * The comparison is shallow, so a `picture` or `onRetry` created inline renders the page again
 * with its parent.
 */
export default memo(ErrorPage);

const styles = StyleSheet.create({
  page: { alignItems: 'center', margin: spacing.s6 },
  header: { marginBottom: spacing.s2 },
  text: { marginBottom: spacing.s5 },
});
