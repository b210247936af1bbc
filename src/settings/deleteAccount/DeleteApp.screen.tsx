/*
 * Draws the page that explains what a deletion takes away and asks for a typed confirmation. The
 * typed text lives here as local state, while the request and the busy flag come from the parent.
 * The button passes a press on to `deleteOrvaApp`, and nothing on this page waits for the outcome.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Button from '../../components/Button.component';
import Divider from '../../components/Divider.component';
import Input from '../../components/inputs/Input.component';
import Page from '../../components/Page.component';
import { translate } from '../../i18n/translate';
import { useIsAdmin } from '../../session/sessionHooks';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';

/**
 * Each entry is the last part of a text key: 'login' becomes
 * 'deleteAppScreen.descriptionList.login', so a new entry needs a text of its own.
 */
const LOSSES = ['login', 'contact', 'number'] as const;

interface Props {
  deleteOrvaApp: () => void;
  isDeletingAccount: boolean;
}

export function DeleteAppScreen({ deleteOrvaApp, isDeletingAccount }: Props) {
  const [confirmation, setConfirmation] = useState('');
  // 'Delete' and 'DELETE' pass, but 'delete ' with a space does not, since the text is not
  // trimmed. `useIsAdmin` has to stay first: behind another `&&` operand the hook would be skipped
  // in some renders, which React does not allow.
  const canDelete = useIsAdmin() && confirmation.toLowerCase() === 'delete' && !isDeletingAccount;
  return (
    <Page isScrollView>
      <Divider />
      <View style={styles.band}>
        <Typography.body2 type="subtle">{translate('deleteAppScreen.description')}</Typography.body2>
        <View>
          {LOSSES.map((loss) => (
            <Typography.body2 key={loss}>
              {translate(`deleteAppScreen.descriptionList.${loss}`)}
            </Typography.body2>
          ))}
        </View>
      </View>
      <Divider />
      <View style={styles.form}>
        <Input
          autoCorrect={false}
          isRequired
          onChangeText={(text) => setConfirmation(text)}
          title={translate('deleteAppScreen.confirm')}
          value={confirmation}
        />
        <Button
          colorDestructive
          disabled={!canDelete}
          loading={isDeletingAccount}
          onPress={deleteOrvaApp}
          text={translate('deleteAppScreen.delete')}
          trackId={AnalyticsEvents.DELETE_APP_ID}
        />
      </View>
      <View style={styles.band}>
        <Typography.body2 center>{translate('deleteAppScreen.minutes')}</Typography.body2>
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  band: { gap: spacing.s3, padding: spacing.s3, backgroundColor: colors.colorGray10 },
  form: { padding: spacing.s3 },
});
