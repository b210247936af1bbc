/*
 * Supplies two stateless pieces of the activity feed: a loading placeholder in the layout used for
 * notes, and a footer with the date the contact was added. A contact without a creation date gets
 * the current date, and when the formatter returns nothing the sentence is filled with an empty
 * string.
 */
import { StyleSheet, View } from 'react-native';
import Icon from '../../components/Icon.component';
import LoadingPlaceholder from '../../components/LoadingPlaceholder.component';
import { NOTES } from '../../components/PlaceholderLayouts';
import { formatMediumDate } from '../../formatting/dates';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';

export const FeedPlaceholder = () => (
  <LoadingPlaceholder customCardPadding customContainerPadding={spacing.s3} type={NOTES} />
);

/** The end of the feed: when the contact was added. */
export const DateCreated = ({ dateCreated }: { dateCreated: string | null }) => (
  <View style={styles.footer}>
    <Icon color={colors.colorGray80} name="add_contact" size={24} />
    <Typography.caption type="subtle">
      {translate('contactRecord.contactAdded', { date: formatMediumDate(dateCreated || new Date()) ?? '' })}
    </Typography.caption>
  </View>
);

const styles = StyleSheet.create({
  footer: { alignItems: 'center', gap: spacing.s1, paddingVertical: spacing.s5 },
});
