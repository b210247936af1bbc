/*
 * Lays out the tours' slides as a browsable page: a heading, then one sideways-scrolling row of
 * cards for each area in `AREAS`. Both the rows and their order come from `decks`, so a slide
 * added there appears here without a change to this code. Pressing a card navigates to its area's
 * route with the card's position as `index`, which the tour reads to open at the same slide. The
 * page keeps no state of its own.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import Page from '../../components/Page.component';
import Pressable from '../../components/Pressable.component';
import { translate } from '../../i18n/translate';
import { NavigationService } from '../../navigation/NavigationService';
import type { RouteName } from '../../navigation/routes';
import { colors, spacing } from '../../theme/DesignSystem';
import { elevationStyle } from '../../theme/elevation';
import { getTypography, Typography } from '../../theme/Typography';
import { ScenePicture } from '../pictures/Scene.component';
import { AREAS, decks, type Area, type Slide } from './decks';

/**
 * Made once at module level, so that React sees the same component type on each render of the
 * screen.
 */
const Title = getTypography({ size: 22, face: 'IvarSoft-Bold' });

/**
 * `index` must be the slide's position in its deck, because the tour opens at that position: the
 * caller ID card, second in the calling deck, passes 1. The visible title is cut to one line, so
 * the accessibility label carries the whole text. A slide without `cardText` uses its full caption
 * for both.
 */
const SectionCard = ({ index, item, route }: { item: Slide; index: number; route: RouteName }) => (
  <Pressable
    accessibilityLabel={translate(item.cardText ?? item.text)}
    onPress={() => NavigationService.navigate(route, { index })}
    style={styles.card}
  >
    <ScenePicture scene={item.image} size={112} />
    <Typography.overline allowFontScaling={false} numberOfLines={1} strong>
      {translate(item.cardText ?? item.text)}
    </Typography.overline>
  </Pressable>
);

function Section({ area }: { area: Area }) {
  // The row and the tour read the same `slides` array, which keeps card positions and tour
  // positions equal. Filtering or sorting the array only here would make cards open the wrong
  // slide.
  const { route, slides, title } = decks[area];
  return (
    <>
      <Typography.subtitle1 accessibilityRole="header" style={styles.sectionTitle} weight="700">
        {translate(title)}
      </Typography.subtitle1>
      <ScrollView contentContainerStyle={styles.cards} horizontal showsHorizontalScrollIndicator={false}>
        {slides.map((item, index) => (
          <SectionCard index={index} item={item} key={item.text} route={route} />
        ))}
      </ScrollView>
    </>
  );
}

/** Every slide of the tours as a card, for visitors who have not signed up yet. */
export default function PeekPreviewScreen() {
  return (
    <Page backgroundColor={colors.colorWhite} isScrollView>
      <View style={styles.heading}>
        <Title accessibilityRole="header" center>
          {translate('login.peekPreview.title')}
        </Title>
        <Typography.subtitle1 center color={colors.colorGreenOrva} weight="500">
          {translate('login.peekPreview.subtitle')}
        </Typography.subtitle1>
      </View>
      {AREAS.map((area) => (
        <Section area={area} key={area} />
      ))}
    </Page>
  );
}

/**
 * A card has a fixed size: 136 wide less 6 of padding on each side leaves 124 for a picture of
 * size 112. The height does not grow with its content, which is why the card's title turns font
 * scaling off.
 */
const styles = StyleSheet.create({
  heading: { gap: spacing.s0, padding: spacing.s3 },
  sectionTitle: { marginHorizontal: spacing.s3 },
  cards: { gap: spacing.s2, padding: spacing.s3 },
  card: {
    ...elevationStyle(4),
    justifyContent: 'space-between',
    width: 136,
    height: 145,
    padding: 6,
    borderRadius: 10,
    backgroundColor: colors.colorWhite,
  },
});
