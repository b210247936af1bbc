/*
 * Shows a picture, a heading and the address of the web app, with a link to the home page at the
 * bottom. The two texts with emphasized parts come from translateNode in pieces, which are put
 * into nested Typography elements so that they still flow as one sentence.
 */
import { StyleSheet, View } from 'react-native';
import Page from '../components/Page.component';
import { settings } from '../config/settings';
import { openUrl } from '../device/openUrl';
import { translate, translateNode } from '../i18n/translate';
import { DesktopPicture } from '../static/images/settingsPictures';
import { spacing } from '../theme/DesignSystem';
import { Typography } from '../theme/Typography';
import { logError } from '../utils/logError';

/**
 * The scheme is added here, so the setting must hold the host without one.
 */
function openHomePage(): void {
  openUrl(`https://${settings.webSite}`).catch((error) => logError('Unable to open the home page', error));
}

/** Tells the users of the mobile editions where the web app is. */
export function DesktopAccessScreen() {
  // The pieces are taken by position: before the address, the address, after it. A translation has
  // to keep this order, or the wrong piece is set in bold.
  const [goTo, address, logIn] = translateNode('moreScreen.desktopAccessScreen.subtitle');
  // The second piece becomes the link, so it must hold the text to press.
  const [blurb, webSite] = translateNode('moreScreen.desktopAccessScreen.blurb');
  return (
    <Page contentContainerStyle={styles.page} isScrollView>
      <View style={styles.top}>
        <DesktopPicture />
        <Typography.header3Alt accessibilityRole="header" center>
          {translate('moreScreen.desktopAccessScreen.title')}
        </Typography.header3Alt>
        <Typography.body1 center>
          {goTo}
          <Typography.body1 strong>{address}</Typography.body1>
          {logIn}
        </Typography.body1>
      </View>
      <Typography.body2 center type="subtle">
        {blurb}
        <Typography.body2
          accessibilityRole="link"
          onPress={openHomePage}
          strong
          style={styles.link}
          type="link"
        >
          {webSite}
        </Typography.body2>
      </Typography.body2>
    </Page>
  );
}

/**
 * flexGrow lets short content fill the page, and space-between then pushes the link text to the
 * bottom. When the content is taller than the page, gap still keeps the two blocks apart.
 */
const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    justifyContent: 'space-between',
    gap: spacing.s5,
    paddingHorizontal: spacing.s3,
    paddingVertical: spacing.s8,
  },
  top: { alignItems: 'center', gap: spacing.s3 },
  link: { textDecorationLine: 'underline' },
});
