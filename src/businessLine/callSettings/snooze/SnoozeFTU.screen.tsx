/*
 * Explains the snooze features on one scrolling page and records that the introduction was
 * completed. Two ways out record it: the header's done action, and the button that leads on to the
 * auto-replies. Both go through the same dispatch, so they leave the same mark in the session.
 */
import { StyleSheet } from 'react-native';
import Button from '../../../components/Button.component';
import Divider from '../../../components/Divider.component';
import Page from '../../../components/Page.component';
import { Column } from '../../../components/RowOrColumn.component';
import { translate } from '../../../i18n/translate';
import { NavigationShortcuts } from '../../../navigation/NavigationShortcuts';
import { useHeaderActions } from '../../../navigation/useHeaderActions';
import { dispatch } from '../../../state/access';
import { SessionActions } from '../../../state/SessionActions';
import { SnoozePicture } from '../../../static/images/callSettingsPictures';
import { spacing } from '../../../theme/DesignSystem';
import { Typography } from '../../../theme/Typography';

/**
 * Sets the flag to true each time, so completing the introduction twice changes nothing.
 */
const completeFTU = () => dispatch(SessionActions.setBeacon('snooze-ftu', true));

/**
 * The flag is set before navigating, because the header's done action is not involved on this
 * path.
 */
function customizeReplies(): void {
  completeFTU();
  NavigationShortcuts.showAutoReplies();
}

/**
 * The name becomes part of the text keys: "snooze" reads `snooze.ftu.snoozeSection.title` and its
 * description. A new name needs both texts.
 */
const Section = ({ name }: { name: 'snooze' | 'nightlySnooze' | 'autoReplies' }) => (
  <Column margin="s1 0 s3 0">
    <Typography.body1 strong>{translate(`snooze.ftu.${name}Section.title`)}</Typography.body1>
    <Typography.body2 type="subtle">{translate(`snooze.ftu.${name}Section.description`)}</Typography.body2>
  </Column>
);

/** Introduces the snooze, the nightly snooze and the auto-replies. */
export function SnoozeFTUScreen() {
  useHeaderActions({ doneAction: completeFTU });
  return (
    <Page isScrollView padded>
      <Column center="horizontal" margin="0 0 s4 0">
        <SnoozePicture />
        <Typography.header3 center>{translate('snooze.ftu.introduction')}</Typography.header3>
      </Column>
      <Section name="snooze" />
      <Section name="nightlySnooze" />
      <Divider style={styles.rule} />
      <Typography.body2>{translate('snooze.ftu.autoRepliesSection.blurb')}</Typography.body2>
      <Section name="autoReplies" />
      <Button
        full
        onPress={customizeReplies}
        text={translate('snooze.ftu.button')}
        trackId="customize-replies"
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  rule: { height: 2 * StyleSheet.hairlineWidth, marginBottom: spacing.s3 },
});
