/*
 * Stacks the top bar, avatar, name, company name and action row in a centred column. The record
 * and its actions come in as one flat set of props, from which this component works out the
 * display name, the company name and whether there is a number to call. The scroll offset is
 * handed down as a shared value, so scrolling moves the pieces without rendering them again. The
 * name and the company name are left out when they are empty.
 */
import { memo, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { getCompanyName, getContactDisplayName } from '../../formatting/contactNames';
import { useAppWindow } from '../../host/useAppWindow';
import { spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import ContactRecordActions from './ContactRecordActions.component';
import ContactRecordAvatar from './ContactRecordAvatar.component';
import ContactRecordTopBar from './ContactRecordTopBar.component';
import { HEADER_TOP_INSET, progress } from './headerGeometry';
import type { RecordActions } from './recordActions';
import type { ContactRecord } from './useContactRecord';

/** Where the name stands in the collapsed header: from the left edge, and above its first place. */
const X_OFFSET = 85;
const Y_OFFSET = 130;
/**
 * A transform scales after layout, so a box laid out 100 wide appears 75 wide once collapsed.
 * Widths meant for the collapsed state are therefore divided by this.
 */
const COLLAPSED_SCALE = 0.75;
/** What the top bar's buttons need at the right of the name. */
const BUTTONS_WIDTH = 100;

type Scrolled = { scrollOffsetY: SharedValue<number> };

/**
 * Moves in two phases over the 248 points of scroll distance: the box narrows up to offset 124,
 * then shifts and shrinks up to 248. The text is thus cut to its final width before it starts to
 * travel.
 */
const ContactRecordName = memo(function Name({
  displayName,
  scrollOffsetY,
}: Scrolled & { displayName: string }) {
  const { width } = useAppWindow();
  // Keeps the widest layout seen, because the box narrows while scrolling and a later, shorter
  // measurement would shift the name's target. The parent keys this component by the name, so a
  // new name starts again from 0.
  const [textWidth, setTextWidth] = useState(0);
  // The collapsed name must fit between X_OFFSET and the buttons. At a window width of 360 that is
  // 175 points, or 233 before scaling, which is less than 0.7 * 360 = 252 and so wins; at 400 the
  // limit is 280.
  const narrowWidth = Math.min(0.7 * width, (width - X_OFFSET - BUTTONS_WIDTH) / COLLAPSED_SCALE);
  const motion = useAnimatedStyle(() => {
    const moved = progress(scrollOffsetY.value, 0.5, 1);
    // Worked for a window of 400 and a text of 200: at offset 62 the box is 320 wide, halfway from
    // 360 to 280. Fully collapsed, the shift is -(200 - 70 - 85) = -45, which puts the centre at
    // 155 and the left edge of the scaled text at 80, close to X_OFFSET.
    return {
      width: 0.9 * width - (0.9 * width - narrowWidth) * progress(scrollOffsetY.value, 0, 0.5),
      transform: [
        { translateX: -(width / 2 - 0.35 * Math.min(textWidth, narrowWidth) - X_OFFSET) * moved },
        { translateY: -Y_OFFSET * moved },
        { scale: 1 - (1 - COLLAPSED_SCALE) * moved },
      ],
    };
  });
  return (
    <Animated.View style={[styles.name, motion]}>
      <Typography.header3
        accessibilityRole="header"
        center
        numberOfLines={1}
        onLayout={({ nativeEvent: { layout } }) => setTextWidth((widest) => Math.max(widest, layout.width))}
        strong
        testID="testid-contact-record-header"
      >
        {displayName}
      </Typography.header3>
    </Animated.View>
  );
});

const ContactRecordCompanyName = memo(function CompanyName(props: Scrolled & { companyName: string }) {
  const { companyName, scrollOffsetY } = props;
  // Gone after about 83 points of scrolling, well before the name sets off at 124.
  const fade = useAnimatedStyle(() => ({ opacity: 1 - progress(scrollOffsetY.value, 0, 1 / 3) }));
  return (
    <Animated.View style={[styles.company, fade]}>
      <Typography.body2 center numberOfLines={1}>
        {companyName}
      </Typography.body2>
    </Animated.View>
  );
});

interface Props extends ContactRecord, RecordActions, Scrolled {
  showMoreOptions: () => void;
}

/** Every piece derives its motion from the one scroll offset, on the UI thread. */
export default function ContactRecordHeader(props: Props) {
  const { contact, emailAddresses, phoneNumbers, scrollOffsetY, showMoreOptions } = props;
  const { id, givenName, familyName } = contact;
  // A changed record stays the same object, which the memoized avatar would not notice.
  const person = useMemo(
    () => ({ id, givenName, familyName, emailAddresses }),
    [id, givenName, familyName, emailAddresses],
  );
  const displayName = getContactDisplayName({ contact, emailAddresses });
  const companyName = getCompanyName(contact);
  // Entries with an empty number don't count, so a list of blanks hides the call button just as an
  // empty list does.
  const hasPhoneNumbers = phoneNumbers.some(({ number }) => number);
  // The action row reports this source and the top bar's call button another, which keeps the two
  // call buttons apart in analytics.
  const source = `${AnalyticsEvents.CONTACT_RECORD} ${AnalyticsEvents.ACTION_BUTTON}`;
  return (
    <View style={styles.header}>
      <ContactRecordTopBar
        contactType={contact.contactType}
        hasPhoneNumbers={hasPhoneNumbers}
        makeCall={() => props.makeCall(AnalyticsEvents.CONTACT_RECORD_HEADER)}
        onAssignContact={props.onAssignContact}
        scrollOffsetY={scrollOffsetY}
        showMoreOptions={showMoreOptions}
      />
      <ContactRecordAvatar contact={person} scrollOffsetY={scrollOffsetY} />
      {displayName ? (
        <ContactRecordName displayName={displayName} key={displayName} scrollOffsetY={scrollOffsetY} />
      ) : null}
      {companyName ? (
        <ContactRecordCompanyName companyName={companyName} scrollOffsetY={scrollOffsetY} />
      ) : null}
      <ContactRecordActions
        hasEmail={emailAddresses.some(({ email }) => email)}
        hasPhoneNumbers={hasPhoneNumbers}
        makeCall={() => props.makeCall(source)}
        scrollOffsetY={scrollOffsetY}
        sendEmail={() => props.sendEmail(source)}
        sendSms={() => props.sendSms(source)}
        showMoreOptions={showMoreOptions}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { alignItems: 'center', paddingTop: HEADER_TOP_INSET },
  // Collapsed, its box reaches over the back button.
  name: { alignItems: 'center', marginTop: spacing.s3, pointerEvents: 'none' },
  company: { maxWidth: '100%', marginTop: spacing.s0, paddingHorizontal: spacing.s3 },
});
