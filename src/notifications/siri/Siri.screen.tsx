/*
 * Lays out the Siri page: a description, a row with the status, and a box with a phrase to try
 * out. It keeps no state of its own. The one flag it receives drives both the status and the
 * permission placeholder, so the two can't disagree.
 */
import { StyleSheet, View } from 'react-native';
import { EnabledStatus } from '../../businessLine/callSettings/settingsParts';
import Divider from '../../components/Divider.component';
import Page from '../../components/Page.component';
import PermissionPlaceholder from '../../components/PermissionPlaceholder.component';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { SiriPhrase, SiriPicture } from './siriParts';

/**
 * The placeholder is left out once Siri is enabled, while the box with the phrase is shown in both
 * cases.
 */
export const SiriScreen = ({ isSiriEnabled }: { isSiriEnabled: boolean }) => (
  <Page isScrollView>
    <Divider />
    <View style={styles.band}>
      <Typography.body2 center type="subtle">
        {translate('siri.screen.description')}
      </Typography.body2>
    </View>
    <Divider />
    <View style={styles.row}>
      <Typography.body1 style={styles.title}>{translate('siri.heySiri')}</Typography.body1>
      <EnabledStatus isEnabled={isSiriEnabled} />
    </View>
    <Divider />
    {!isSiriEnabled && <PermissionPlaceholder type="siri" />}
    <View style={styles.box}>
      <SiriPicture />
      <Typography.body2 type="subtle">{translate('siri.screen.tryItOut')}</Typography.body2>
      <SiriPhrase strong />
    </View>
  </Page>
);

/**
 * `flex: 1` gives the title the free width of its row, which pushes the status to the far edge.
 * The band has a minimum height, not a fixed one, so a longer translation can make it grow.
 */
const styles = StyleSheet.create({
  band: {
    minHeight: 60,
    justifyContent: 'center',
    paddingHorizontal: spacing.s3,
    backgroundColor: colors.colorGray10,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.s0, padding: spacing.s3 },
  title: { flex: 1 },
  box: {
    alignItems: 'center',
    gap: spacing.s1,
    margin: spacing.s3,
    padding: spacing.s3,
    borderRadius: 10,
    backgroundColor: colors.colorGray10,
  },
});
