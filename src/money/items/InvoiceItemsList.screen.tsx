/*
 * Shows the catalogue rows in a recycling list, with the create button above and the line item
 * note below. It keeps no row data: changes, edits and creation go up to the container with the
 * key of the row, and new rows come back down. Its own state only records whether the list has
 * loaded, which the scrolling to a new product waits for.
 */
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Divider from '../../components/Divider.component';
import ErrorPage from '../../components/ErrorPage.component';
import HeaderShade from '../../components/HeaderShade.component';
import AddFieldButton from '../../components/inputs/AddFieldButton.component';
import Page from '../../components/Page.component';
import { ScrollListNames } from '../../components/ScrollListNames';
import { useReportListOpened, useScrollPosition } from '../../components/useScrollPosition';
import { translate } from '../../i18n/translate';
import { spacing } from '../../theme/DesignSystem';
import { InvoiceItemsListItem } from './InvoiceItemsListItem.component';
import type { ItemRow, RowChange } from './itemRows';
import { LineItemsInfo } from './LineItemsInfo.component';
import { useTaxChoices } from './TaxOptions.component';

interface Props {
  rows: ItemRow[];
  /**
   * Has an effect only while there are no rows. Rows that are already there stay visible after a
   * failed fetch.
   */
  hasFailed: boolean;
  /**
   * The change holds only the edited fields, which the container merges into what it already has
   * for that key.
   */
  onChange: (key: string, change: RowChange) => void;
  onEdit: (key: string) => void;
  onCreate: () => void;
}

// The animated list loses the row type.
const AnimatedFlashList = Animated.createAnimatedComponent(FlashList) as unknown as typeof FlashList;

export function InvoiceItemsListScreen({ rows, hasFailed, onChange, onEdit, onCreate }: Props) {
  const { scrollY, scrollHandler } = useScrollPosition();
  // Needed for scrolling by code; it is null until the list is mounted, hence the optional call in
  // the effect.
  const list = useRef<FlashListRef<ItemRow>>(null);
  // Set by the list's onLoad. Being a dependency of the effect, it also triggers one scroll to the
  // end right after loading if the count stays the same.
  const [isLoaded, setIsLoaded] = useState(false);
  // Read once here and handed to the rows, so that they share one set of choices.
  const taxChoices = useTaxChoices();

  useReportListOpened(ScrollListNames.PRODUCT_LIST, rows.length);

  // A new product is the last row.
  useEffect(() => {
    // Depends on the number of rows and not on their content: going from 12 to 13 rows scrolls
    // down, while typing in a row leaves the position alone.
    if (isLoaded) list.current?.scrollToEnd({ animated: true });
  }, [isLoaded, rows.length]);

  // onCreate commits the pending ticks and opens the form; the click is tracked after that.
  const create = () => {
    onCreate();
    Analytics.trackClick(AnalyticsEvents.CREATE_NEW_PRODUCT);
  };

  return (
    <Page>
      <HeaderShade scrollY={scrollY} />
      <AnimatedFlashList
        ListEmptyComponent={hasFailed ? <ErrorPage text={translate('errors.generic')} /> : null}
        ListFooterComponent={
          <View style={styles.info}>
            <LineItemsInfo />
          </View>
        }
        ListHeaderComponent={
          <>
            <View style={styles.create}>
              <AddFieldButton label={translate('invoicing.createItem')} onPress={create} />
            </View>
            <Divider />
          </>
        }
        data={rows}
        keyExtractor={({ key }) => key}
        keyboardShouldPersistTaps="handled"
        onLoad={() => setIsLoaded(true)}
        onScroll={scrollHandler}
        ref={list}
        renderItem={({ item: row }) => (
          // The key keeps a recycled cell from handing its focus and its expansion to another product.
          <View key={row.key}>
            <InvoiceItemsListItem
              onChange={(change) => onChange(row.key, change)}
              onEdit={() => onEdit(row.key)}
              row={row}
              taxChoices={taxChoices}
            />
            <Divider />
          </View>
        )}
        scrollEventThrottle={1}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  create: { paddingHorizontal: spacing.s4, paddingTop: spacing.s2 },
  info: { paddingHorizontal: spacing.s3 },
});
