/*
 * Shows the steps for giving the line's calls their own ringtone and offers a button that leads to
 * the contact involved. The texts, the hint at step 3 and the pictures depend on the platform.
 * Pressing the button searches the device's contacts for the line's entry and then opens that
 * entry on iOS, or the contacts app on Android.
 */
import { ScrollView } from 'react-native';
import { Analytics } from '../../../analytics/Analytics';
import { AnalyticsEvents } from '../../../analytics/AnalyticsEvents';
import { eventName } from '../../../analytics/eventName';
import Button from '../../../components/Button.component';
import Icon from '../../../components/Icon.component';
import Page from '../../../components/Page.component';
import { Column, Row } from '../../../components/RowOrColumn.component';
import { NativeContacts } from '../../../contacts/device/NativeContacts';
import { ifIOS, isIOS } from '../../../device/appInfo';
import { openUrl } from '../../../host/linking';
import { translate } from '../../../i18n/translate';
import { getState } from '../../../state/access';
import { ContactCardPicture } from '../../../static/images/callSettingsPictures';
import { Typography } from '../../../theme/Typography';
import { logError } from '../../../utils/logError';
import { ENTRY_NAME } from '../../OBLContacts';

/**
 * A content address of Android's contacts, which names the whole list and no single entry.
 */
const CONTACTS_APP = 'content://com.android.contacts/contacts';
/**
 * The const assertion keeps the exact names, so the text keys built from them stay checkable by
 * type. The array order is the order on screen.
 */
const STEPS = ['step1', 'step2', 'step3', 'step4'] as const;

/** Android cannot open the entry for editing its ringtone, so it gets the contacts app's list. */
async function handleOpenOrvaContact(): Promise<void> {
  // Read when the button is pressed, so an id stored after the screen was opened is still found.
  const recordId = getState().session.oplIncomingContactRecordId;
  // The name helps when the stored id is absent or no longer fits. The first contact that meets
  // either condition is taken.
  const entry = (await NativeContacts.getContacts()).find(
    ({ recordID, givenName }) => recordID === recordId || givenName === ENTRY_NAME,
  );
  // Without an entry nothing opens and no event is tracked.
  if (!entry) return;
  if (isIOS()) await NativeContacts.openDeviceContact(entry);
  else openUrl(CONTACTS_APP).catch((error) => logError('Unable to open the contacts app', error));
  // On Android this does not wait for the contacts app, whose failure is only logged, so the event
  // counts the attempt.
  Analytics.trackEvent(AnalyticsEvents.NATIVE_CONTACT_APP, { source: AnalyticsEvents.CALL_SOUNDS });
}

/**
 * Rendered under step 3 on Android only, because its wording and icons describe that platform's
 * menu.
 */
const RingtoneHint = () => (
  <Row center="vertical" margin="0 0 0 s4">
    <Typography.body2 italic>
      {translate('callSounds.changeToneSteps.android.step3Subtitle')}
    </Typography.body2>
    <Typography.body2 strong>{translate('callSounds.edit')}</Typography.body2>
    <Icon name="edit" size={14} />
    <Typography.body2 italic>{translate('or')}</Typography.body2>
    <Icon name="more_vertical" size={14} />
  </Row>
);

/** Explains how to give the line's calls a ringtone of their own. */
export function CallSoundsScreen() {
  // The lower-case name is part of the text keys, as in
  // 'callSounds.changeToneSteps.android.step3'. The name shown to the user, 'iOS' or 'Android', is
  // chosen separately.
  const platform = ifIOS('ios' as const, 'android' as const);
  return (
    <Page isScrollView padded>
      <Column margin="0 0 s3 0">
        <Typography.body1 center type="subtle">
          {translate('callSounds.description1')}
          <Typography.body1 strong>{translate('callSounds.orvaPhoneCall')}</Typography.body1>
          {translate('callSounds.description2', { platform: ifIOS('iOS', 'Android') })}
        </Typography.body1>
      </Column>
      {STEPS.map((step) => (
        <Column key={step} margin="s1 s4">
          <Typography.body1>{translate(`callSounds.changeToneSteps.${platform}.${step}`)}</Typography.body1>
          {platform === 'android' && step === 'step3' && <RingtoneHint />}
        </Column>
      ))}
      <Button
        onPress={handleOpenOrvaContact}
        text={translate(`callSounds.button.${platform}`)}
        trackId={eventName(AnalyticsEvents.CALL_SOUNDS, AnalyticsEvents.OPEN_ORVA_PHONE_CONTACT)}
      />
      <Row center="vertical" margin="s3 0">
        <Icon name="alert_triangle" size={24} />
        <Column flex={1} margin="0 0 0 s3">
          <Typography.body2>{translate('callSounds.doNotEdit')}</Typography.body2>
        </Column>
      </Row>
      {platform === 'ios' && (
        <ScrollView horizontal showsHorizontalScrollIndicator={false}>
          <ContactCardPicture highlight="edit" />
          <ContactCardPicture highlight="ringtone" />
        </ScrollView>
      )}
    </Page>
  );
}
