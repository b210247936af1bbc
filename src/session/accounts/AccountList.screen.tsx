/*
 * Draws the accounts as a scrolling list of rows, each with a logo, its texts and a divider. It
 * holds no state: a press hands the whole account to onSelect, and the caller decides what
 * follows.
 */
import { FlatList, StyleSheet, View } from 'react-native';
import Divider from '../../components/Divider.component';
import ListItem from '../../components/listItem/ListItem.component';
import { LEADING_WIDTH } from '../../components/listItem/ListItemContent.component';
import { Logo } from '../../components/Logo.component';
import Page from '../../components/Page.component';
import type { Account } from '../../state/sessionTypes';
import { spacing } from '../../theme/DesignSystem';

const LOGO_SIZE = 40;

interface Props {
  accountList: Account[];
  onSelect: (account: Account) => void;
}

/** The accounts of a user who belongs to several. */
export function AccountListScreen({ accountList, onSelect }: Props) {
  const renderAccount = ({ item: account }: { item: Account }) => (
    <View>
      <ListItem
        description={account.name === account.legacyId ? undefined : account.legacyId}
        leading={
          <View style={styles.logo}>
            <Logo size={LOGO_SIZE} />
          </View>
        }
        onPress={() => onSelect(account)}
        title={account.name || account.legacyId}
      />
      <Divider style={styles.divider} />
    </View>
  );
  // The legacyId serves as the row key, so it must be unique within the list; two accounts sharing
  // one would confuse the list's row updates.
  return (
    <Page>
      <FlatList data={accountList} keyExtractor={({ legacyId }) => legacyId} renderItem={renderAccount} />
    </Page>
  );
}

/**
 * The divider's left margin is the list item's own leading width, so the line starts beside the
 * logo and follows if that width changes.
 */
const styles = StyleSheet.create({
  logo: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  divider: { marginLeft: LEADING_WIDTH, marginRight: spacing.s3 },
});
