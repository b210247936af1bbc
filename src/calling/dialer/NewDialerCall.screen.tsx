/*
 * Shows the typed number, a clipboard offer and a keypad with large round keys. It keeps no text:
 * every key press computes a new text from `contactQuery` and sends it to the parent, which
 * renders the screen again with the result. The call key hands the current text to
 * `onSelectContactQuery`. The local `Dialer` only adds looks and a bottom row to the shared
 * `Keypad`.
 */
import { StyleSheet, View } from 'react-native';
import Icon from '../../components/Icon.component';
import Page from '../../components/Page.component';
import { CommunicationsBanner } from '../../conversations/CommunicationsBanner.component';
import { formatPhoneNumber } from '../../formatting/phoneNumbers';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import { elevationStyle } from '../../theme/elevation';
import { Typography } from '../../theme/Typography';
import { ClipboardOffer, useClipboardOffer } from './ClipboardOffer.component';
import { deleteLastDigit, forDisplay, type DialerProps } from './dialerText';
import { Key, Keypad, SIDE_KEY_HIT_SLOP, type KeypadActions } from './Keypad.component';

/**
 * The upper limit for a key's height, also used for its rounding and for the preferred height of
 * the keypad.
 */
const KEY_SIZE = 74;

function Dialer({ onDigitPress, onDeletePress, onClearPress, onCallPress }: KeypadActions) {
  const { cell } = styles;
  // Letters are spread with spaces, so 'ABC' is printed as 'A B C'. The blank caption of the 1 key
  // is a space and therefore truthy, so its line is still rendered and keeps the digit level with
  // its neighbours. An undefined caption, as on a short keypad, renders no line.
  const renderKey = (value: string, caption?: string) => (
    <Key
      accessibilityLabel={value}
      feedback="impactMedium"
      key={value}
      onPress={() => onDigitPress(value)}
      style={[cell, styles.digit]}
    >
      <Typography.header2 allowFontScaling={false} style={styles.value}>
        {forDisplay(value)}
      </Typography.header2>
      {caption && (
        <Typography.caption allowFontScaling={false} type="subtle">
          {[...caption].join(' ')}
        </Typography.caption>
      )}
    </Key>
  );
  // The empty view takes the place of a left key, without which the call key would not be centred.
  // A long press on delete clears the whole text.
  return (
    <Keypad renderKey={renderKey} rowStyle={styles.row} style={styles.keypad}>
      <View style={cell} />
      <Key
        accessibilityLabel={translate('call')}
        feedback="impactHeavy"
        onPress={onCallPress}
        style={[cell, styles.call]}
      >
        <Icon color={colors.colorWhite} name="call_filled" size={32} />
      </Key>
      <Key
        accessibilityLabel={translate('delete')}
        feedback="impactMedium"
        hitSlop={SIDE_KEY_HIT_SLOP}
        onLongPress={onClearPress}
        onPress={onDeletePress}
        style={cell}
      >
        <Icon color={colors.colorGray100} name="delete" size={20} />
      </Key>
    </Keypad>
  );
}

/** The basic dialer. Its search is another screen. */
export default function NewDialerCallScreen({
  contactQuery,
  onSelectContactQuery,
  onUpdateContactQuery,
}: DialerProps) {
  const offer = useClipboardOffer();
  // No input method is passed, so the parent stores null for it. Typing also withdraws the
  // clipboard offer, as the user has chosen another way to enter a number.
  const append = (value: string) => {
    onUpdateContactQuery(contactQuery + value);
    offer.hide();
  };
  // The number is shown without spaces and cut at its head, so the digits typed last stay visible.
  // An empty text is replaced by a non-breaking space, which keeps the line's height and stops the
  // layout from jumping at the first digit.
  return (
    <Page>
      <CommunicationsBanner types={['offline']} />
      <View style={styles.content}>
        <View>
          <Typography.monoNumberHeader2 center ellipsizeMode="head" numberOfLines={1} testID="dialer-number">
            {forDisplay(contactQuery).replaceAll(' ', '') || '\u00a0'}
          </Typography.monoNumberHeader2>
          <ClipboardOffer
            hiddenOffset={10}
            offer={offer}
            onAccept={(text) => onUpdateContactQuery(text)}
            style={styles.offer}
          >
            <Typography.body2 strong type="link">
              {translate('addFromClipboard')}
            </Typography.body2>
            <Typography.body2 numberOfLines={1} strong style={styles.offered}>
              {formatPhoneNumber(offer.text, false)}
            </Typography.body2>
          </ClipboardOffer>
        </View>
        <Dialer
          onCallPress={() => onSelectContactQuery(contactQuery)}
          onClearPress={() => onUpdateContactQuery('')}
          onDeletePress={() => onUpdateContactQuery(deleteLastDigit(contactQuery))}
          onDigitPress={append}
        />
      </View>
    </Page>
  );
}

/**
 * The keypad's basis counts five rows, four of digits and one with the call key, each 74 high plus
 * spacing above and below. When there is less room, the rows shrink and `aspectRatio` keeps the
 * keys round.
 */
const styles = StyleSheet.create({
  content: { flex: 1, justifyContent: 'space-evenly', paddingBottom: spacing.s1 },
  offer: { paddingVertical: spacing.s2 },
  offered: { flexShrink: 1 },
  // On a short screen the keys shrink, so that the call key stays visible.
  keypad: { flexBasis: 5 * (KEY_SIZE + 2 * spacing.s1), flexShrink: 1, paddingHorizontal: spacing.s6 },
  row: { flex: 1, marginVertical: spacing.s0 },
  cell: { height: '100%', maxHeight: KEY_SIZE, aspectRatio: 1, borderRadius: KEY_SIZE },
  digit: { ...elevationStyle(2), backgroundColor: colors.colorGray20 },
  value: { lineHeight: 36 },
  call: { ...elevationStyle(2), backgroundColor: colors.colorGreen },
});
