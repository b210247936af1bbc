/*
 * Lays out a dialer whose upper area shows people and whose lower panel holds the number field,
 * the clipboard offer and the keypad. The text itself lives in the parent: each key, paste,
 * clipboard or list choice goes up through `onUpdateContactQuery` and comes back as
 * `contactQuery`. This screen keeps only the text selection and the clipboard offer. `isDialer`
 * decides whether the panel is open or collapsed for searching.
 */
import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Divider from '../../components/Divider.component';
import Page from '../../components/Page.component';
import NewContactsSearchableList from '../../contacts/pickers/NewContactsSearchableList.component';
import { CommunicationsBanner } from '../../conversations/CommunicationsBanner.component';
import { hasLetter, STAR_KEY } from '../../formatting/callNumbers';
import { formatPhoneNumber } from '../../formatting/phoneNumbers';
import { stripNonNumeric } from '../../formatting/transactionalNumber';
import { useAppWindow } from '../../host/useAppWindow';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import { transformAndroidFonts, Typography } from '../../theme/Typography';
import { ClipboardOffer, useClipboardOffer } from './ClipboardOffer.component';
import { ContactChip } from './ContactChip.component';
import {
  deleteContactQuery,
  forDisplay,
  isWholeNumber,
  type DialerProps,
  type Selection,
} from './dialerText';
import { Dialer } from './ImprovedKeypad.component';
import { RecentTimelines } from './RecentTimelines.component';

const SLIDE_MS = 300;
/**
 * Above this height the panel gets a share of 2 against 1 for the upper area, so two thirds of
 * their common room. At 800 or below the share is 3, which makes three quarters.
 */
const TALL_WINDOW = 800;

type Props = DialerProps & { isDialer: boolean; toggleDialer: () => void };

/** The owner of a whole number, else the contacts that match, else the recent numbers. */
function UpperArea({ contactQuery, isDialer, onUpdateContactQuery }: Props) {
  // This test comes first and ignores `isDialer`, so a whole number replaces the search results
  // too.
  if (isWholeNumber(contactQuery)) return <ContactChip contactQuery={contactQuery} />;
  // An empty text shows recent people only with the keypad open. In search mode it falls through
  // to the contact list.
  if (isDialer && !contactQuery) {
    return (
      <RecentTimelines
        hideUntilNParticipants={3}
        limit={5}
        onPress={({ phoneNumber }) => onUpdateContactQuery(phoneNumber ?? '', true, 'Recent')}
      />
    );
  }
  // A query with a letter is searched as written. Otherwise the punctuation that number formatting
  // adds is stripped first, so it does not take part in the match.
  return (
    <NewContactsSearchableList
      type="call"
      onSelect={(phoneNumber) => onUpdateContactQuery(phoneNumber, true, 'Search Result')}
      query={hasLetter(contactQuery) ? contactQuery : stripNonNumeric(contactQuery)}
    />
  );
}

/** The improved dialer: its keypad slides away while the user searches. */
export default function ImprovedDialerScreen(props: Props) {
  const { contactQuery, isDialer, onSelectContactQuery, onUpdateContactQuery, toggleDialer } = props;
  const offer = useClipboardOffer();
  // Null until the field reports a selection, and again after each deletion.
  const [selection, setSelection] = useState<Selection | null>(null);
  const panelShare = useAppWindow().height > TALL_WINDOW ? 2 : 3;
  // While searching, the text is shown in the header's search field, so the collapsed number field
  // stays empty.
  const value = isDialer ? forDisplay(contactQuery) : '';

  const append = (digit: string) => {
    onUpdateContactQuery(contactQuery + digit, false, 'Dialed');
    offer.hide();
  };
  // The old positions belong to the text before the deletion, so they are dropped and not applied
  // to the shorter text.
  const deleteOne = () => {
    onUpdateContactQuery(deleteContactQuery(contactQuery, selection), false, 'Dialed');
    setSelection(null);
  };
  // The panel is never unmounted: searching shrinks its `flexGrow` to almost zero and moves it
  // down, which lets it slide both ways. The number field accepts a caret and pasted text but
  // opens no system keyboard, since the keypad below does the typing. Focusing it during a search
  // brings the keypad back. A plain star entered there is turned into `STAR_KEY`, the form used in
  // the stored text.
  return (
    <Page>
      <CommunicationsBanner types={['offline']} trackSource={AnalyticsEvents.DIALER} />
      <View style={styles.upper}>
        <UpperArea {...props} />
      </View>
      <Animated.View
        aria-hidden={!isDialer}
        style={[
          styles.panel,
          {
            flexGrow: isDialer ? panelShare : 0.0001,
            transform: [{ translateY: isDialer ? 0 : 2 * spacing.s8 }],
            transitionDuration: SLIDE_MS,
            transitionProperty: ['flexGrow', 'transform'],
          },
        ]}
      >
        <Divider style={styles.divider} />
        <TextInput
          accessibilityLabel={translate('callDetailsScreen.phone')}
          autoFocus
          inputMode="none"
          onChangeText={(text) => onUpdateContactQuery(text.replaceAll('*', STAR_KEY))}
          onFocus={() => isDialer || toggleDialer()}
          onSelectionChange={({ nativeEvent }) => setSelection(nativeEvent.selection)}
          selectionColor={colors.colorGreen}
          showSoftInputOnFocus={false}
          style={styles.number}
          testID="dialer-number"
          value={value}
        />
        <ClipboardOffer
          hiddenOffset={spacing.s5}
          offer={offer}
          onAccept={(text) => onUpdateContactQuery(text, false, 'Clipboard')}
          style={offer.isShown ? styles.offer : styles.hiddenOffer}
        >
          <Typography.body2 numberOfLines={1} strong type="link">
            {translate('addFromClipboard')} {formatPhoneNumber(offer.text)}
          </Typography.body2>
        </ClipboardOffer>
        <Dialer
          onCallPress={() => onSelectContactQuery(contactQuery)}
          onClearPress={() => onUpdateContactQuery('')}
          onDeletePress={deleteOne}
          onDigitPress={append}
          onMessagePress={() => onSelectContactQuery(contactQuery, 'message')}
          value={value}
        />
      </Animated.View>
    </Page>
  );
}

/**
 * With a `flexBasis` of 0 the panel's height comes from `flexGrow` alone, and `overflow` clips the
 * keys while it collapses. The hidden offer has no height, which leaves its room to the keys.
 */
const styles = StyleSheet.create({
  upper: { flex: 1 },
  panel: { flexBasis: 0, overflow: 'hidden' },
  divider: { marginHorizontal: spacing.s3 },
  number: {
    ...transformAndroidFonts({ fontWeight: 'bold' }),
    marginTop: spacing.s1,
    paddingTop: spacing.s3,
    paddingBottom: 0,
    fontSize: spacing.s6,
    textAlign: 'center',
    color: Typography.colors.normal,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  offer: { height: spacing.s6, marginTop: spacing.s1 },
  hiddenOffer: { height: 0 },
});
