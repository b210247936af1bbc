/*
 * Lays out one suggestion as a pin beside two lines of text, the name and a smaller caption. For a
 * query that is not blank, the name goes through SearchableText, which is given one renderer for
 * the matching pieces and another for the rest, both with the same letter spacing.
 */
import { StyleSheet, View } from 'react-native';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import Icon from '../Icon.component';
import SearchableText from './SearchableText.component';

const LetterSpacing = { TOP_ROW: 0.3, BOTTOM_ROW: 0.27 };

type Props = { line1: string; line2: string; query: string };

/** A suggested place; what was typed stands out in its name. */
export default function AddressItem({ line1, line2, query }: Props) {
  // The query arrives as typed, so "Mill " has to be cut to "Mill" to match a name that ends
  // there. A blank query becomes empty and takes the plain branch below.
  const search = query.trim();
  return (
    <View style={styles.row}>
      <View style={styles.pin}>
        <Icon color={colors.colorGray125} name="address_pin" />
      </View>
      <View style={styles.lines}>
        {search ? (
          <SearchableText
            renderMatchedText={(piece) => (
              <Typography.body1 strong style={styles.top}>
                {piece}
              </Typography.body1>
            )}
            renderText={(piece) => <Typography.body1 style={styles.top}>{piece}</Typography.body1>}
            search={search}
            text={line1}
          />
        ) : (
          <Typography.body1 style={styles.top}>{line1}</Typography.body1>
        )}
        <Typography.caption style={styles.bottom}>{line2}</Typography.caption>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginVertical: spacing.s0,
    marginHorizontal: spacing.s4,
  },
  pin: { marginRight: spacing.s3 },
  lines: { flex: 1, marginVertical: spacing.s1 },
  top: { letterSpacing: LetterSpacing.TOP_ROW },
  bottom: { marginTop: spacing.s0, letterSpacing: LetterSpacing.BOTTOM_ROW },
});
