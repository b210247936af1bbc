/*
 * Draws a pressable card that opens the app's preview tour. A press navigates first and then
 * records a click whose name joins the sign-up and peek-features events. The card takes no props
 * and keeps no state, so its parent alone decides when it appears.
 */
import { StyleSheet, View } from 'react-native';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import Icon from '../../components/Icon.component';
import Pressable from '../../components/Pressable.component';
import { translate } from '../../i18n/translate';
import { NavigationService } from '../../navigation/NavigationService';
import { RouteNames } from '../../navigation/routes';
import { PeekPicture } from '../../static/images/sessionPictures';
import { colors, spacing } from '../../theme/DesignSystem';
import { elevationStyle } from '../../theme/elevation';
import { getTypography, Typography } from '../../theme/Typography';

/**
 * Created once at module level: a component made during render would be a new type each time, and
 * React would remount the title.
 */
const Title = getTypography({ size: 22 });

function openTour(): void {
  NavigationService.navigate(RouteNames.APP_PREVIEW_PEEK);
  Analytics.trackClick(eventName(AnalyticsEvents.SIGN_UP, AnalyticsEvents.PEEK_FEATURES));
}

export default function PeekCard() {
  // The left chevron is turned by 180 degrees to point right. The texts have flex 1, so they fill
  // the room between picture and chevron.
  return (
    <Pressable accessibilityLabel="peek-card-button" onPress={openTour} style={styles.card} type="opacity">
      <View style={styles.content}>
        <PeekPicture size={80} />
        <View style={styles.texts}>
          <Title>{translate('login.peekCard.title')}</Title>
          <Typography.body1 color={colors.colorBlack} style={styles.subtitle} weight="500">
            {translate('login.peekCard.subtitle')}
          </Typography.body1>
        </View>
        <Icon color={colors.colorGray60} name="chevron_left" transform={[{ rotate: '180deg' }]} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { ...elevationStyle(2), borderRadius: 10, backgroundColor: colors.colorOffWhite },
  content: { flexDirection: 'row', alignItems: 'center', gap: spacing.s1, paddingRight: spacing.s1 },
  texts: { flex: 1, paddingVertical: spacing.s1, paddingLeft: spacing.s0 },
  subtitle: { opacity: 0.6 },
});
