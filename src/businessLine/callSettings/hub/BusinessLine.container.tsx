/*
 * Lists the settings of the business line, followed by a shortcut to the learning screen. The
 * container gathers what decides the rows, namely whether there is a phone number, the caller ID
 * state and the greeting hint, and `businessLineOptions` turns it into list item props. The
 * account is loaded again on mounting, and the rows follow the store when it changes.
 */
import { useEffect } from 'react';
import { AnalyticsEvents } from '../../../analytics/AnalyticsEvents';
import Button from '../../../components/Button.component';
import ListItem from '../../../components/listItem/ListItem.component';
import Page from '../../../components/Page.component';
import { Column, Row } from '../../../components/RowOrColumn.component';
import { translate } from '../../../i18n/translate';
import { isGreetingHintOpen } from '../../../navigation/moreBadge';
import { NavigationShortcuts } from '../../../navigation/NavigationShortcuts';
import { dispatch } from '../../../state/access';
import { useAppSelector } from '../../../state/hooks';
import { SessionActions } from '../../../state/SessionActions';
import { LearningPicture } from '../../../static/images/callSettingsPictures';
import { Typography } from '../../../theme/Typography';
import { PhoneAccountActions } from '../../PhoneAccountActions';
import { usePhoneAccount } from '../../phoneAccountSelectors';
import { useCallerIdEnabled } from '../callerId/useCallerIdEnabled';
import { NoteBox } from '../settingsParts';
import { businessLineOptions } from './businessLineOptions';

/**
 * Stands below the rows whether or not the line has a number.
 */
const LearningShortcut = () => (
  <NoteBox>
    <Row center="vertical">
      <LearningPicture />
      <Column flex={1} margin="0 s2">
        <Typography.body1 strong>{translate('settingsBusinessLine.questions.title')}</Typography.body1>
        <Typography.body2>{translate('settingsBusinessLine.questions.description')}</Typography.body2>
      </Column>
      <Button
        bold
        onPress={NavigationShortcuts.showLearnBasicsScreen}
        small
        text={translate('settingsBusinessLine.questions.viewButton')}
        trackId={AnalyticsEvents.LEARN_MORE}
        trackMeta={{ source: AnalyticsEvents.SETTINGS_BUSINESS_LINE }}
      />
    </Row>
  </NoteBox>
);

/** The hub of the line's settings. */
export function BusinessLineContainer() {
  // A colleague may have changed the settings since the app started.
  useEffect(() => void dispatch(PhoneAccountActions.load()), []);
  // Computed on each render, so a number that arrives with the reload brings the other rows
  // without further work. Until then the list holds just the caller ID.
  const options = businessLineOptions({
    hasLine: Boolean(usePhoneAccount()?.phoneNumber),
    isCallerIdEnabled: useCallerIdEnabled(),
    hasGreetingHint: useAppSelector(({ session, voicemailGreetings }) =>
      isGreetingHintOpen(voicemailGreetings.data, session.ftuAlerts),
    ),
    // Called by the greetings row after it has navigated. The badge itself is derived from the
    // greetings and the alerts in the store, so no copy of it is held here.
    onGreetingsOpened: () => dispatch(SessionActions.setFtuAlert('voiceGreetings')),
  });
  // `key` is taken out of the props because React wants it passed directly and not through a
  // spread.
  return (
    <Page isScrollView>
      {options.map(({ key, ...option }) => (
        <ListItem key={key} {...option} />
      ))}
      <LearningShortcut />
    </Page>
  );
}
