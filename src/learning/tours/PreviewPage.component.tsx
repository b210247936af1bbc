/*
 * Renders a deck as a full-height pager, with each slide's picture above its caption and optional
 * button. The slides arrive with their text already translated and their button already built, so
 * nothing here depends on areas or routes. The picture is sized from the current window, while the
 * starting position is handed to the pager.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Pager from '../../components/Pager.component';
import { useAppWindow } from '../../host/useAppWindow';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { ScenePicture, type Scene } from '../pictures/Scene.component';

/** The largest share of the window's height that a slide's picture takes. */
const PICTURE_SHARE = 0.5;

type SlideProps = { image: Scene; text: string; button?: ReactNode };

/**
 * The picture's size is the smaller of the window's width and half its height. A 390 by 844 window
 * gives min(390, 422) = 390, and the same window turned sideways gives min(844, 195) = 195.
 */
export function PreviewSwiperItem({ button, image, text }: SlideProps) {
  const { height, width } = useAppWindow();
  return (
    <>
      <View style={styles.picture}>
        <ScenePicture scene={image} size={Math.min(width, height * PICTURE_SHARE)} />
      </View>
      <View style={styles.caption}>
        <Typography.header2Alt center>{text}</Typography.header2Alt>
        {button}
      </View>
    </>
  );
}

/**
 * `key` identifies a slide to React and is taken out before the other fields are spread as props.
 * Without `slides` the pager is empty.
 */
type Props = { slides?: (SlideProps & { key: string })[]; index?: number };

/** A deck of slides that are swiped sideways, starting at `index`. */
export default function PreviewPage({ index, slides = [] }: Props) {
  return (
    <View style={styles.page}>
      <Pager initialIndex={index}>
        {slides.map(({ key, ...slide }) => (
          <PreviewSwiperItem key={key} {...slide} />
        ))}
      </Pager>
    </View>
  );
}

/**
 * The picture and the caption share the height as 1 to 0.35, so the picture's area gets about 74
 * percent of it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.colorGray10 },
  picture: { flex: 1, justifyContent: 'center' },
  caption: { flex: 0.35, alignItems: 'center', paddingHorizontal: spacing.s3 },
});
