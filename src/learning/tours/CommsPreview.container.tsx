/*
 * Presents questions and answers about the business line around two links to its calling and
 * messaging tours. The content is split into a top and a bottom part, both exported, and the
 * default export puts the tour rows between them. Texts are looked up by section name through
 * `Block`, so the components carry structure and keys but no wording. The porting link opens a
 * help article and reports the click.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import Divider from '../../components/Divider.component';
import Form from '../../components/Form.component';
import { openHelpPage } from '../../device/openHelpPage';
import { translate } from '../../i18n/translate';
import { NavigationService } from '../../navigation/NavigationService';
import { RouteNames } from '../../navigation/routes';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { ClosePreview, FeaturePreview } from './AppPreview.container';

/**
 * Exported so that other code can open the same article without repeating its path.
 */
export const PORTING_FAQ = '/help/orva-mobile-business-line-phone-number-porting';

type BlockProps = {
  /**
   * The name is inserted into the text keys: `bottom.section3` reads
   * `explore.screen.bottom.section3.header` and the matching `body`. The union stops a misspelt
   * section at compile time.
   */
  name: 'top.section1' | 'top.section2' | `bottom.section${1 | 2 | 3}`;
  children?: ReactNode;
};

/** A question and its answer. The children continue the answer's paragraph. */
const Block = ({ children, name }: BlockProps) => (
  <View style={styles.block}>
    <Typography.body1 accessibilityRole="header" strong>
      {translate(`explore.screen.${name}.header`)}
    </Typography.body1>
    <Typography.body1>
      {translate(`explore.screen.${name}.body`)}
      {children}
    </Typography.body1>
  </View>
);

/**
 * Opens the article first and then reports the click, without waiting for the page to load.
 */
function openPortingArticle(): void {
  openHelpPage(PORTING_FAQ);
  Analytics.trackClick(eventName(AnalyticsEvents.PORTING, AnalyticsEvents.FAQ), {
    source: AnalyticsEvents.OBL_FAQ,
  });
}

/**
 * The two points sit between the sections as separate smaller texts, because children of `Block`
 * would run on within the answer's paragraph.
 */
export const CommsPreviewTop = () => (
  <>
    <Typography.header2Alt accessibilityRole="header">
      {translate('explore.screen.top.header')}
    </Typography.header2Alt>
    <Block name="top.section1" />
    <Typography.body2>{translate('explore.screen.top.section1.point1')}</Typography.body2>
    <Typography.body2>{translate('explore.screen.top.section1.point2')}</Typography.body2>
    <Block name="top.section2" />
  </>
);

/**
 * The explicit `{' '}` pieces are needed because JSX drops whitespace that contains a line break;
 * without them the link would stick to the words around it. The link is nested in the answer's
 * text, so it wraps with the sentence. The translated text is split into body, link and end for
 * this reason.
 */
export const CommsPreviewBottom = () => (
  <>
    <Block name="bottom.section1" />
    <Block name="bottom.section2" />
    <Block name="bottom.section3">
      {' '}
      <Typography.body1 accessibilityRole="link" onPress={openPortingArticle} type="link" underline>
        {translate('explore.screen.bottom.section3.link')}
      </Typography.body1>{' '}
      {translate('explore.screen.bottom.section3.end')}
    </Block>
  </>
);

/** What the business line is, and why it takes a new number. */
export default function CommsPreview({ navigation }: { navigation?: { pop?: () => void } }) {
  // The screen's own pop removes only this screen, also when it is tapped twice.
  const close = () => (navigation?.pop ?? NavigationService.back)();
  // The rows name their routes directly instead of taking them from `decks`. Both report the same
  // source, so clicks from this page can be told apart from those of the feature list.
  return (
    <Form backgroundColor={colors.colorGray10} padded>
      <ClosePreview onPress={close} />
      <CommsPreviewTop />
      <FeaturePreview
        onPress={() => NavigationService.navigate(RouteNames.COMMS_PREVIEW_CALLING)}
        section="calling"
        trackSource={AnalyticsEvents.OBL_FAQ}
      />
      <Divider />
      <FeaturePreview
        onPress={() => NavigationService.navigate(RouteNames.COMMS_PREVIEW_MESSAGING)}
        section="messaging"
        trackSource={AnalyticsEvents.OBL_FAQ}
      />
      <CommsPreviewBottom />
    </Form>
  );
}

/**
 * The vertical margin separates one question from the next, while the gap sets the distance
 * between a question and its answer.
 */
const styles = StyleSheet.create({ block: { gap: spacing.s0, marginVertical: spacing.s2 } });
