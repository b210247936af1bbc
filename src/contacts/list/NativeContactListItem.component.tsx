/*
 * Shows a contact of the phone's address book as a list row that imports it when pressed. There
 * are two variants with the same props: the plain one calls onSelect at once and shows nothing of
 * its own, while the other confirms the press first and calls onSelect after a pause. In the
 * second, a single isAdded flag drives the label, both fades and the guard against repeated
 * presses, and the result of onSelect decides whether it stays set.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import Icon from '../../components/Icon.component';
import ListItem from '../../components/listItem/ListItem.component';
import { Divider, LeadingAvatar } from '../../components/listItem/ListItemParts';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import { useTheme } from '../../theme/ThemeContext';
import { Typography } from '../../theme/Typography';
import type { ListedDeviceContact } from './contactsListQuery';
import { describeContact } from './describeContact';

/** How long "Added!" can be read before the contact opens. */
const NOTICE_MS = 1000;
/**
 * A changed opacity waits 1000 ms and then takes 500 ms, so the fade starts at about the moment
 * the import does and ends 1500 ms after the press.
 */
const FADE = { transitionProperty: 'opacity', transitionDelay: NOTICE_MS, transitionDuration: 500 } as const;
const TRACK_ID = 'native-contact-import';

interface Props {
  contact: ListedDeviceContact;
  /** Resolves to false if the import failed. */
  onSelect: (contact: ListedDeviceContact) => Promise<boolean>;
}

/** A contact of the phone's address book; a press imports it into the account. */
function PlainListItem({ contact, onSelect }: Props) {
  const { title, subtitle } = describeContact(contact);
  const { primary } = useTheme().colors;
  return (
    <ListItem
      description={subtitle}
      leading={<LeadingAvatar contact={contact} />}
      onPress={() => void onSelect(contact)}
      title={title}
      trackId={TRACK_ID}
      trailing={
        <View style={styles.trailing}>
          <Typography.button color={primary}>{translate('contactsList.addToOrva')}</Typography.button>
        </View>
      }
    />
  );
}

/** The same with feedback: the label confirms the press, then fades out as the picture fades in. */
function AnsweringListItem({ contact, onSelect }: Props) {
  const { title, subtitle } = describeContact(contact);
  const [isAdded, setIsAdded] = useState(false);
  const add = () => {
    // Without this, a second press during the pause would start a second import of the same
    // contact.
    if (isAdded) return;
    setIsAdded(true);
    // The flag is set before the pause so that the label changes immediately. When onSelect
    // resolves to true the flag simply stays set; false clears it, which brings the label back and
    // lets the contact be pressed again.
    setTimeout(() => void onSelect(contact).then(setIsAdded), NOTICE_MS);
  };
  // The avatar is hidden by its opacity and not left out, so it takes up its space from the start
  // and the title doesn't move when it appears.
  return (
    <>
      <ListItem
        description={subtitle}
        leading={
          <Animated.View style={[FADE, { opacity: isAdded ? 1 : 0 }]}>
            <LeadingAvatar contact={contact} />
            <View style={styles.mark}>
              <View style={styles.markDisc}>
                <Icon color={colors.colorWhite} name="contact_card" size={24} />
              </View>
            </View>
          </Animated.View>
        }
        onPress={add}
        title={title}
        trackId={TRACK_ID}
        trailing={
          <Animated.View style={[styles.trailing, FADE, { opacity: isAdded ? 0 : 1 }]}>
            <View style={styles.box}>
              <Typography.button strong type="link">
                {translate(isAdded ? 'contactsList.added' : 'contactsList.addToOrva')}
              </Typography.button>
            </View>
          </Animated.View>
        }
      />
      <Divider hasLeadingPadding />
    </>
  );
}

export const NativeContactListItem = memo(PlainListItem);
export const NewNativeContactListItem = memo(AnsweringListItem);

/**
 * The mark fills the avatar's wrapper and centres its disc over the picture, so both fade as one.
 */
const styles = StyleSheet.create({
  trailing: { justifyContent: 'center' },
  mark: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  markDisc: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: colors.colorGreenOrva,
  },
  box: {
    paddingHorizontal: spacing.s1,
    paddingVertical: spacing.s0,
    borderWidth: 1,
    borderRadius: spacing.s1,
    borderColor: colors.colorGray40,
  },
});
