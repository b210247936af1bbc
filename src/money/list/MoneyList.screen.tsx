/*
 * Lays out invoices and quotes as two titled sections of one list, with a divider under each row.
 * The actions it receives are passed on untouched to the rows, which decide which of them apply.
 * It keeps no state and does no loading itself.
 */
import { StyleSheet } from 'react-native';
import Divider from '../../components/Divider.component';
import ListPage from '../../components/ListPage.component';
import LoadingPlaceholder from '../../components/LoadingPlaceholder.component';
import { ACTIVITY_LIST_ITEM } from '../../components/PlaceholderLayouts';
import type { TextKey } from '../../i18n/textKeys';
import { translate } from '../../i18n/translate';
import { spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { MoneyListItem, type MoneyEntry, type MoneyEntryActions } from './MoneyListItem.component';

const DIVIDER_INDENT = 70;

type Props = MoneyEntryActions & { invoices: MoneyEntry[]; quotes: MoneyEntry[] };

/**
 * Sorts by the service's number, highest first: 3, 12, 7 become 12, 7, 3. The array is copied
 * because `sort` works in place and would reorder the caller's prop.
 */
const toSection = (title: TextKey, entries: MoneyEntry[]) => ({
  title: translate(title),
  data: [...entries].sort((a, b) => b.number - a.number),
});

export function MoneyListScreen({ invoices, quotes, ...actions }: Props) {
  // No entries are shown as loading here, not as an empty list. The container shows an error page
  // first if a fetch failed or the device is offline, and leaves the screen once the service has
  // confirmed that there is nothing.
  if (invoices.length + quotes.length === 0)
    return <LoadingPlaceholder isListItem type={ACTIVITY_LIST_ITEM} />;
  // Sections without entries are filtered out, so a contact with quotes alone gets no heading for
  // invoices.
  return (
    <ListPage
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <>
          <MoneyListItem {...actions} entry={item} />
          <Divider style={styles.divider} />
        </>
      )}
      renderSectionHeader={({ section: { title } }) => (
        <Typography.caption accessibilityRole="header" style={styles.title} type="subtle">
          {title}
        </Typography.caption>
      )}
      sections={[toSection('money.invoices', invoices), toSection('money.quotes', quotes)].filter(
        ({ data }) => data.length > 0,
      )}
    />
  );
}

const styles = StyleSheet.create({
  title: { paddingHorizontal: spacing.s4, paddingTop: spacing.s4, paddingBottom: spacing.s1 },
  divider: { marginLeft: DIVIDER_INDENT },
});
