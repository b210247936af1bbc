import { useRoute } from '@react-navigation/native';
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Button from '../../components/Button.component';
import Pager from '../../components/Pager.component';
import { useAppWindow } from '../../host/useAppWindow';
import { translate } from '../../i18n/translate';
import { NavigationService } from '../../navigation/NavigationService';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { ScenePicture } from '../pictures/Scene.component';
import { decks, previewClick, type Area, type Slide } from './decks';

/** The most of the window's height that a slide's picture takes. */
const PICTURE_SHARE = 0.5;

function PreviewSwiperItem({ button, slide }: { slide: Slide; button?: ReactNode }) {
  const { height, width } = useAppWindow();
  return (
    <>
      <View style={styles.picture}>
        <ScenePicture scene={slide.image} size={Math.min(width, height * PICTURE_SHARE)} />
      </View>
      <View style={styles.caption}>
        <Typography.header2Alt center>{translate(slide.text)}</Typography.header2Alt>
        {button}
      </View>
    </>
  );
}

function NextButton({ area }: { area: Area }) {
  const { next } = decks[area];
  return (
    <Button
      bold
      grayscale
      onPress={() => NavigationService.navigate(decks[next.area].route, { index: 0 })}
      round
      text={translate(next.text)}
      trackId={previewClick(next.area)}
      trackMeta={{ source: AnalyticsEvents.PREVIEW_TYPE_MAP[area] }}
    />
  );
}

/** An area's slides. As part of the tour they open at the route's `index` and end in a button to the next area. */
export function PreviewPage({ area, isPeekPreview }: { area: Area; isPeekPreview: boolean }) {
  const params = useRoute().params as { index?: number } | undefined;
  const { slides } = decks[area];
  // The ring leads back to a deck that is still open; new parameters start it again.
  const [visit, setVisit] = useState({ params, count: 0 });
  if (visit.params !== params) setVisit({ params, count: visit.count + 1 });

  return (
    <View style={styles.page}>
      <Pager initialIndex={isPeekPreview ? params?.index : 0} key={visit.count}>
        {slides.map((slide) => (
          <PreviewSwiperItem
            button={isPeekPreview && slide === slides.at(-1) && <NextButton area={area} />}
            key={slide.text}
            slide={slide}
          />
        ))}
      </Pager>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.colorGray10 },
  picture: { flex: 1, justifyContent: 'center' },
  caption: { flex: 0.35, alignItems: 'center', paddingHorizontal: spacing.s3 },
});
