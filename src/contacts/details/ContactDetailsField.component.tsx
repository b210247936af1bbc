/*
 * Shows one row of a contact's details: a muted field name with the value under it. Value looks at
 * the row's type and detail and picks the presentation: chosen options, a phone number, tags, a
 * link or plain text. Links and phone numbers share the Link component but differ on press: one
 * runs the row's own action or opens a web address, the other starts a call.
 */
import { StyleSheet, View } from 'react-native';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { FullStoryClasses } from '../../analytics/FullStoryService';
import BlockedNumberBadge from '../../businessLine/callSettings/BlockedNumberBadge.component';
import { makeCall } from '../../calling/makeCall';
import MultiSelect from '../../components/inputs/MultiSelect.component';
import { BottomSheetService } from '../../components/overlays/BottomSheetService';
import Pressable from '../../components/Pressable.component';
import type { Contact } from '../../database/models/Contact';
import { openUrlInApp } from '../../device/openUrl';
import { formatUrl } from '../../device/webAddresses';
import { getPhoneTypeName } from '../../formatting/phoneTypeName';
import { isSameNumber } from '../../formatting/transactionalNumber';
import { translate } from '../../i18n/translate';
import TagSelect from '../../tags/TagSelect.component';
import { spacing } from '../../theme/DesignSystem';
import { Typography, VTText } from '../../theme/Typography';
import type { ContactDetailRow } from '../contactDetailRows';
import type { PhoneEntry } from '../contactEntries';
import { CustomFields } from '../customFields/CustomFields';
import { isSampleContact, showSampleContactPhoneAlert } from '../sampleContactUtils';

const { CONTACT_DETAILS, SAMPLE_CONTACT, SEND_EMAIL } = AnalyticsEvents;
const { MASK } = FullStoryClasses;

interface Props {
  contact: Contact;
  row: ContactDetailRow;
  currentPhone?: string | null;
}

function Link({ text, tagName, onPress }: { text: string; tagName: string; onPress: () => void }) {
  return (
    <Pressable
      accessibilityRole="link"
      hitSlop={spacing.s1}
      onPress={onPress}
      style={styles.link}
      type="opacity"
    >
      <VTText fsClass={MASK} fsTagName={tagName} touchable>
        {text}
      </VTText>
    </Pressable>
  );
}

function followLink({ contact, row }: Props, text: string): void {
  if (isSampleContact(contact)) Analytics.trackEvent(eventName(SAMPLE_CONTACT, SEND_EMAIL));
  // The row's own onPress wins, and returning here keeps the text from being opened as well.
  // Without one, the text goes through formatUrl first.
  if (row.onPress) return row.onPress();
  // A stored text is only ever opened as a web address. A failure has been shown in an alert.
  openUrlInApp(formatUrl(text)).catch(() => undefined);
}

function PhoneValue({ contact, row, currentPhone }: Props) {
  // Value sends only rows with a non-string detail here, which the cast relies on. A missing
  // number becomes an empty text for the link and the badge, while the comparison with
  // currentPhone gets the number as stored.
  const { number, type } = row.detail as PhoneEntry;
  const phoneNumber = number ?? '';
  // The sheet is closed first because these details can be shown inside one. A sample contact then
  // gets an alert and never reaches makeCall.
  const call = () => {
    BottomSheetService.closeBottomSheet();
    if (isSampleContact(contact)) return showSampleContactPhoneAlert(contact, 'call');
    // The number in a custom field may be somebody else's.
    const owner = row.type === CustomFields.PHONE ? undefined : contact;
    void makeCall({ phoneNumber, contact: owner, trackSource: CONTACT_DETAILS });
  };
  const isRecent = isSameNumber(currentPhone, number);
  return (
    <View style={styles.phone}>
      <Link onPress={call} tagName="contact-details-field-touchable-phone-type" text={phoneNumber} />
      {Boolean(type) && (
        <VTText muted size={2}>
          {getPhoneTypeName(type)}
        </VTText>
      )}
      {isRecent && (
        <Typography.caption strong type="brandDark">
          {translate('contactsList.recent')}
        </Typography.caption>
      )}
      <BlockedNumberBadge phoneNumber={phoneNumber} trackSource={CONTACT_DETAILS} />
    </View>
  );
}

function Value(props: Props) {
  const { detail, isLink, type, value } = props.row;
  // This check comes first and reads value, not detail: 'red,blue' gives the options 'red' and
  // 'blue', without trimming. A missing value leaves selectedOptions undefined.
  if (type === CustomFields.MULTI_SELECT)
    return <MultiSelect fsClass={MASK} selectedOptions={value?.split(',')} />;
  // Any other detail that is not a string is taken for a phone entry, so a new kind of object
  // needs its own check above this line. Below it, detail is known to be a string.
  if (typeof detail !== 'string') return <PhoneValue {...props} />;
  if (type === 'tags') {
    // 'vip, new' becomes two tags, 'vip' and 'new'. The same list is passed as options and as
    // selection, so no tag is left unselected.
    const tags = detail.split(',').map((name) => ({ name: name.trim() }));
    return <TagSelect options={tags} selectedOptions={tags} />;
  }
  if (isLink) {
    return (
      <Link
        onPress={() => followLink(props, detail)}
        tagName="contact-details-field-string-touchable"
        text={detail}
      />
    );
  }
  return (
    <Typography.body1 fsClass={MASK} fsTagName="contact-details-field-string">
      {detail}
    </Typography.body1>
  );
}

export const ContactDetailsField = (props: Props) => (
  <View style={styles.field}>
    <VTText fsClass={MASK} fsTagName="contact-details-field" muted size={3}>
      {props.row.fieldName}
    </VTText>
    <Value {...props} />
  </View>
);

const styles = StyleSheet.create({
  field: { gap: spacing.s0 },
  link: { alignSelf: 'flex-start', maxWidth: '100%' },
  phone: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.s1 },
});
