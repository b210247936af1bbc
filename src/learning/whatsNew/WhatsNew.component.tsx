/*
 * Shows the release announcement as a scrolling page with two illustrated items, the first of
 * which has a button to the business card. Opening the page reports a screen view. Pressing the
 * button records the release as viewed, leaves the page, reports the click and then opens the card
 * after a short delay. The recorded version comes from `WhatsNew`, while the texts and pictures
 * are chosen here, so a new release means editing both.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import Button from '../../components/Button.component';
import Divider from '../../components/Divider.component';
import Icon from '../../components/Icon.component';
import type { IconName } from '../../components/iconGlyphMap';
import Page from '../../components/Page.component';
import { isIOS } from '../../device/appInfo';
import { useAppWindow } from '../../host/useAppWindow';
import { translate } from '../../i18n/translate';
import { NavigationService } from '../../navigation/NavigationService';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { useRunOnce } from '../../utils/useRunOnce';
import { ScenePicture, type Scene } from '../pictures/Scene.component';
import { scenes } from '../pictures/scenes';
import { WhatsNew } from './WhatsNew';

/**
 * The wait between asking to go back and opening the business card, so that the two navigation
 * steps are not started in the same moment.
 */
const NAVIGATION_DELAY_MS = 200;
/**
 * The window width above which the page uses wider side margins.
 */
const WIDE_WINDOW = 400;

/**
 * One announced feature: an icon with a heading, then the text and a picture. `header` and `body`
 * are finished texts, not translation keys, so the caller translates them. The heading is set
 * strong on iOS only.
 */
const Item = ({
  body,
  header,
  icon,
  scene,
}: {
  icon: IconName;
  header: string;
  body: string;
  scene: Scene;
}) => (
  <View style={styles.item}>
    <View style={styles.header}>
      <Icon name={icon} size={16} />
      <Typography.title accessibilityRole="header" strong={isIOS()}>
        {header}
      </Typography.title>
    </View>
    <Typography.body1 type="subtle">{body}</Typography.body1>
    <ScenePicture scene={scene} size={240} />
  </View>
);

/** The announcement of the current release. */
export function WhatsNewPage() {
  // The comparison is strict: a window 400 wide still gets 5 percent on each side, which is 20,
  // while one 430 wide gets 10 percent, which is 43. The value is read on each render, so it
  // follows a change of the window's size.
  const paddingHorizontal = useAppWindow().width > WIDE_WINDOW ? '10%' : '5%';
  // The empty dependency list ties the report to mounting, so later renders, such as those after a
  // rotation, do not count as new views.
  useEffect(() => Analytics.trackScreen(AnalyticsEvents.WHATS_NEW), []);

  // The page is left before the card is opened, because `back` called after the card was shown
  // would act on the card and not on this page. This press is the only place in the component that
  // records the release as viewed; opening the page alone does not.
  const showBusinessCard = useRunOnce(async () => {
    WhatsNew.setViewed();
    NavigationService.back();
    Analytics.trackClick(eventName(AnalyticsEvents.WHATS_NEW, AnalyticsEvents.SHARE_BUSINESS_CARD_INFO));
    // The timer outlives this page on purpose.
    setTimeout(NavigationShortcuts.showOrvaBusinessCard, NAVIGATION_DELAY_MS);
    return true;
  });

  return (
    <Page contentContainerStyle={{ paddingHorizontal }} isScrollView testID="testid-whats-new-modal">
      <Typography.header2Alt accessibilityRole="header">
        {translate('whatsNewModal.title')}
      </Typography.header2Alt>
      <Item
        body={translate('whatsNewModal.cardText')}
        header={translate('whatsNewModal.cardTitle')}
        icon="contact_card"
        scene={scenes.qrCode}
      />
      <Button onPress={showBusinessCard} text={translate('whatsNewModal.cardButton')} />
      <Divider dividerColor={colors.colorGreenOrva} />
      <Item
        body={translate('whatsNewModal.suggestionsText')}
        header={translate('whatsNewModal.suggestionsTitle')}
        icon="messages_bubble"
        scene={scenes.suggestions}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  item: { gap: spacing.s1, marginVertical: spacing.s3 },
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing.s1 },
});
