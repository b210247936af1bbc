/*
 * Shows whether callers are named on this device, with a note on what to do when they are not.
 * Whether the phone account has a number picks the wording and the kind of placeholder, while the
 * hook's answer sets the status and decides if the note appears.
 */
import Divider from '../../../components/Divider.component';
import ListItem from '../../../components/listItem/ListItem.component';
import { LeadingIcon } from '../../../components/listItem/ListItemParts';
import Page from '../../../components/Page.component';
import PermissionPlaceholder from '../../../components/PermissionPlaceholder.component';
import SectionDivider from '../../../components/SectionDivider.component';
import { translate } from '../../../i18n/translate';
import { usePhoneAccount } from '../../phoneAccountSelectors';
import { EnabledStatus, NoteBox } from '../settingsParts';
import { useCallerIdEnabled } from './useCallerIdEnabled';

/** With a line, callers are recognised through its address-book entry, which needs the contacts permission. */
export function CallerIdScreen() {
  const isOblSetup = Boolean(usePhoneAccount()?.phoneNumber);
  // Passing true makes the hook request the contacts permission as soon as the screen opens. Its
  // answer starts as false, so the note can show briefly until the first check returns.
  const isCallerIdEnabled = useCallerIdEnabled(isOblSetup);
  return (
    <Page isScrollView>
      {isOblSetup && <SectionDivider description={translate('callerIdSettings.description')} />}
      <ListItem
        leading={<LeadingIcon name="phone_incoming" />}
        title={translate('messagingAndPhoneScreen.callerId')}
        trailing={<EnabledStatus isEnabled={isCallerIdEnabled} />}
      />
      {!isCallerIdEnabled && (
        <NoteBox>
          <PermissionPlaceholder hideButton={!isOblSetup} type={isOblSetup ? 'oblCallerId' : 'callerId'} />
        </NoteBox>
      )}
      <Divider />
    </Page>
  );
}
