import { memo, type ReactNode } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { spacing } from '../theme/DesignSystem';
import { Header, VTText } from '../theme/Typography';

type Props = {
  header?: string;
  text?: string;
  image?: ImageSourcePropType;
  /** A drawing in place of the image. */
  picture?: ReactNode;
};

/** Shown instead of a list that failed to load. */
function ErrorPage({ header, text, image, picture }: Props) {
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
    </View>
  );
}

export default memo(ErrorPage);

const styles = StyleSheet.create({
  page: { alignItems: 'center', margin: spacing.s6 },
  header: { marginBottom: spacing.s2 },
  text: { marginBottom: spacing.s5 },
});
