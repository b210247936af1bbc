/*
 * Shows how far the business has come with verifying its outbound caller ID, and opens the form
 * while it may still be edited. One status, read by the container, drives both rows: the upper one
 * sums it up, the lower one picks the form's text, colours and whether a press does anything. A
 * status with a text in the locked table closes the form, so that table is both wording and rule.
 * Below them stands a note with a link to the help page.
 */
import { StyleSheet } from 'react-native';
import { Analytics } from '../../../analytics/Analytics';
import { AnalyticsEvents } from '../../../analytics/AnalyticsEvents';
import { eventName } from '../../../analytics/eventName';
import Button from '../../../components/Button.component';
import Divider from '../../../components/Divider.component';
import Icon from '../../../components/Icon.component';
import ListItem from '../../../components/listItem/ListItem.component';
import { LeadingIcon, TrailingChevron } from '../../../components/listItem/ListItemParts';
import Page from '../../../components/Page.component';
import { Column, Row } from '../../../components/RowOrColumn.component';
import SectionDivider from '../../../components/SectionDivider.component';
import { openHelpPage } from '../../../device/openHelpPage';
import type { TextKey } from '../../../i18n/textKeys';
import { translate, translateNode } from '../../../i18n/translate';
import { NavigationShortcuts } from '../../../navigation/NavigationShortcuts';
import { spacing } from '../../../theme/DesignSystem';
import { colors } from '../../../theme/palette';
import { Typography } from '../../../theme/Typography';
import { EnabledStatus, fillPage, NoteBox, Spacer } from '../settingsParts';
import { CallerVerificationStatus, useCallerVerificationStatus } from './verificationStatus';

/**
 * Left without a `string` annotation, so it keeps its literal type and keys such as
 * `${TEXTS}.submitted` can be checked against `TextKey`.
 */
const TEXTS = 'callerVerificationSettings';

/** The row's text for each status that locks the form. */
const LOCKED_TEXTS: Partial<Record<CallerVerificationStatus, TextKey>> = {
  'pending-review': `${TEXTS}.submitted`,
  'in-review': `${TEXTS}.submitted`,
  'twilio-approved': `${TEXTS}.verified`,
};

/**
 * Builds a new object for each use, so the form row and the help button do not share one.
 */
const trackMeta = () => ({ source: AnalyticsEvents.OUTBOUND_CALLER_ID });

/**
 * Records this click in addition to the row's own `trackId`, and runs only for an unlocked form.
 */
function onFormSelect(): void {
  Analytics.trackClick(AnalyticsEvents.CALLER_VERIFICATION_SETTINGS);
  NavigationShortcuts.showCallerVerificationForm();
}

function CallerIdStatus({ status }: { status?: CallerVerificationStatus }) {
  const { PENDING_REVIEW, IN_REVIEW, APPROVED } = CallerVerificationStatus;
  // An undefined status, a draft and a rejection all land here and show as not enabled; only
  // approval shows as enabled. Both review states go on to the text below.
  if (status !== PENDING_REVIEW && status !== IN_REVIEW)
    return <EnabledStatus isEnabled={status === APPROVED} />;
  return (
    <Column center="all">
      <Typography.body2 type="subtle">{translate(`${TEXTS}.inReview`)}</Typography.body2>
    </Column>
  );
}

function FormRow({ status }: { status?: CallerVerificationStatus }) {
  // Undefined for an unknown status, a draft or a rejection, which leaves the form open. Adding a
  // status to the table locks it here without further changes.
  const lockedText = status && LOCKED_TEXTS[status];
  // The locked text wins, then the draft text, then the call to complete the form. A rejected form
  // therefore shows that last text, with the error note below the row.
  const isDraft = status === CallerVerificationStatus.DRAFT;
  return (
    <>
      <ListItem
        description={translate(lockedText ?? (isDraft ? `${TEXTS}.formStarted` : `${TEXTS}.completeForm`))}
        descriptionType={lockedText ? 'subtle' : 'link'}
        hideTouchAnimation={Boolean(lockedText)}
        // A locked row still tracks its click.
        onPress={() => !lockedText && onFormSelect()}
        title={translate(`${TEXTS}.businessVerificationForm`)}
        trackId={AnalyticsEvents.VERIFICATION_FORM}
        trackMeta={trackMeta()}
        trailing={
          <Row center="vertical">
            {isDraft && <Icon color={colors.colorRed} name="edit_box" size={18} />}
            <TrailingChevron color={lockedText && colors.colorGray40} />
          </Row>
        }
      />
      {status === CallerVerificationStatus.REJECTED && (
        <NoteBox>
          <Row center="vertical">
            <Icon color={colors.colorRed} name="error" size={18} />
            <Typography.body2 style={styles.error} type="error">
              {translate(`${TEXTS}.formInsufficient`)}
            </Typography.body2>
          </Row>
          <Typography.body2 type="subtle">{translate(`${TEXTS}.formInsufficientBody`)}</Typography.body2>
        </NoteBox>
      )}
    </>
  );
}

/** The state of the outbound caller verification, and the way to its form. */
export function CallerVerificationContainer() {
  // Undefined is a valid value here: the upper row then shows as not enabled and the form can be
  // opened.
  const status = useCallerVerificationStatus();
  // The sentence comes in three parts so that the middle one can be green and bold. Translations
  // must keep that order, and a fourth part would not be shown.
  const [before, verified, after] = translateNode(`${TEXTS}.bottomInfoDescription`);
  return (
    <Page contentContainerStyle={fillPage} isScrollView>
      <SectionDivider description={translate(`${TEXTS}.banner`)} />
      <ListItem
        leading={<LeadingIcon name="phone_outgoing" />}
        title={translate('messagingAndPhoneScreen.callerIdOutbound')}
        trailing={<CallerIdStatus status={status} />}
      />
      <Divider />
      <FormRow status={status} />
      <Divider />
      <Spacer />
      <NoteBox>
        <Typography.body2 strong>{translate(`${TEXTS}.bottomInfoSubtitle`)}</Typography.body2>
        <Typography.body2>
          {before}
          <Typography.body2 color={colors.colorGreenOrva} strong>
            {verified}
          </Typography.body2>
          {after}
        </Typography.body2>
        <Button
          bold
          onPress={() => openHelpPage('/help/caller-verification')}
          outline
          small
          style={styles.learnMore}
          text={translate('messagingSetupScreen.learnMore')}
          trackId={eventName(AnalyticsEvents.CALLER_VERIFICATION, AnalyticsEvents.LEARN_MORE)}
          trackMeta={trackMeta()}
        />
      </NoteBox>
    </Page>
  );
}

/**
 * The help button takes 40% of the width of the box around it, whatever the length of its text.
 */
const styles = StyleSheet.create({ error: { marginLeft: spacing.s1 }, learnMore: { width: '40%' } });
