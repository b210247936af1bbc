import { StyleSheet, View } from 'react-native';
import Divider from '../../components/Divider.component';
import LoadingPlaceholder from '../../components/LoadingPlaceholder.component';
import Page from '../../components/Page.component';
import { ACTIVITY_LIST_ITEM } from '../../components/PlaceholderLayouts';
import { translate } from '../../i18n/translate';
import { spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { MoneyListItem, type MoneyEntry, type MoneyEntryActions } from './MoneyListItem.component';

const DIVIDER_INDENT = 70;

type SectionProps = MoneyEntryActions & { title: string; entries: MoneyEntry[] };

function Section({ title, entries, ...actions }: SectionProps) {
  if (entries.length === 0) return null;
  const newestFirst = [...entries].sort((a, b) => b.number - a.number);
  return (
    <>
      <Typography.caption accessibilityRole="header" style={styles.title} type="subtle">
        {title}
      </Typography.caption>
      {newestFirst.map((entry) => (
        <View key={entry.id}>
          <MoneyListItem {...actions} entry={entry} />
          <Divider style={styles.divider} />
        </View>
      ))}
    </>
  );
}

type Props = MoneyEntryActions & { invoices: MoneyEntry[]; quotes: MoneyEntry[] };

export function MoneyListScreen({ invoices, quotes, ...actions }: Props) {
  if (invoices.length + quotes.length === 0)
    return <LoadingPlaceholder isListItem type={ACTIVITY_LIST_ITEM} />;
  return (
    <Page isScrollView>
      <Section {...actions} entries={invoices} title={translate('money.invoices')} />
      <Section {...actions} entries={quotes} title={translate('money.quotes')} />
    </Page>
  );
}

const styles = StyleSheet.create({
  title: { paddingHorizontal: spacing.s4, paddingTop: spacing.s4, paddingBottom: spacing.s1 },
  divider: { marginLeft: DIVIDER_INDENT },
});
