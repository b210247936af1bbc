/*
 * Tells the user to update and gives one button, which opens the app store. The heading includes
 * the first name if there is one, and the window's height decides how far down the list of
 * features starts.
 */
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import Button from '../components/Button.component';
import Icon from '../components/Icon.component';
import Page from '../components/Page.component';
import { Column, Row } from '../components/RowOrColumn.component';
import SectionDivider from '../components/SectionDivider.component';
import { openAppStore } from '../device/openUrl';
import { useAppWindow } from '../host/useAppWindow';
import { translate, translateNode } from '../i18n/translate';
import { useCurrentUser } from '../session/sessionHooks';
import { getUserFirstName } from '../session/userHelpers';
import { UpdatePicture } from '../static/images/updatePicture';
import { colors, spacing } from '../theme/DesignSystem';
import { Typography } from '../theme/Typography';

/**
 * Height beyond this becomes the margin above the feature list: a window of 800 gives 100, while
 * one of 640 gives 0 because `Math.max` keeps the margin from turning negative.
 */
const CONTENT_HEIGHT = 700;

/** Shown when the service no longer supports this version; the user can only update. */
export function UnsupportedVersionScreen() {
  const { height } = useAppWindow();
  // Start-up checks the version before it looks at the login, so this screen can appear with
  // nobody signed in and needs a heading that does without a name.
  const username = getUserFirstName(useCurrentUser());
  const heading = username
    ? translate('login.unsupported.betterExperience', { username })
    : translate('login.unsupported.betterExperienceNoUser');
  // The divider stands outside the scrolling page, so it does not scroll away with the content.
  // Each feature's text is its own key, so the translated list must not repeat an entry.
  return (
    <>
      <SectionDivider center description={translate('login.unsupported.subtitle')} />
      <Page isScrollView padded>
        <Column alignItems="center">
          <UpdatePicture />
          <Typography.header3Alt center>{heading}</Typography.header3Alt>
          <Typography.subtitle2 center style={styles.more} type="subtle">
            {translate('login.unsupported.moreFeatures')}
          </Typography.subtitle2>
          <Row alignItems="stretch">
            <Button
              full
              onPress={openAppStore}
              text={translate('login.unsupported.updateApp')}
              trackId={AnalyticsEvents.UPDATE_APP}
              trackMeta={{ source: AnalyticsEvents.UNSUPPORTED_SCREEN }}
            />
          </Row>
          <View style={{ marginTop: Math.max(0, height - CONTENT_HEIGHT) }}>
            {translateNode('login.unsupported.features').map((feature) => (
              <Row center="vertical" key={feature} margin="s0 0">
                <Icon color={colors.colorGreenOrva} name="checkmark" />
                <Typography.body2 style={styles.feature}>{feature}</Typography.body2>
              </Row>
            ))}
          </View>
        </Column>
      </Page>
    </>
  );
}

const styles = StyleSheet.create({
  more: { marginTop: spacing.s1 },
  feature: { marginLeft: spacing.s1 },
});
