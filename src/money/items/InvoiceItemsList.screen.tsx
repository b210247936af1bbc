import { memo, useEffect, useEffectEvent, useRef, type ComponentRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Divider from '../../components/Divider.component';
import HeaderShade from '../../components/HeaderShade.component';
import AddFieldButton from '../../components/inputs/AddFieldButton.component';
import Page from '../../components/Page.component';
import { ScrollEventsService } from '../../components/ScrollEventsService';
import { ScrollListNames } from '../../components/ScrollListNames';
import { useScrollPosition } from '../../components/useScrollPosition';
import { translate } from '../../i18n/translate';
import { spacing } from '../../theme/DesignSystem';
import { InvoiceItemsListItem } from './InvoiceItemsListItem.component';
import type { ItemRow, RowChange } from './itemRows';
import { LineItemsInfo } from './LineItemsInfo.component';
import { useTaxChoices, type TaxChoices } from './TaxOptions.component';

interface Props {
  rows: ItemRow[];
  onChange: (key: string, change: RowChange) => void;
  onEdit: (key: string) => void;
  onCreate: () => void;
}

type RowProps = Pick<Props, 'onChange' | 'onEdit'> & { row: ItemRow; taxChoices: TaxChoices };

function CatalogueRow({ row, taxChoices, onChange, onEdit }: RowProps) {
  return (
    <View>
      <InvoiceItemsListItem
        onChange={(change) => onChange(row.key, change)}
        onEdit={() => onEdit(row.key)}
        row={row}
        taxChoices={taxChoices}
      />
      <Divider />
    </View>
  );
}

/** Every key rebuilds the rows. An unticked one has no fields and no edit link, so it needn't follow. */
const Row = memo(
  CatalogueRow,
  ({ row: before }, { row }) =>
    !before.isTicked &&
    !row.isTicked &&
    before.line.name === row.line.name &&
    before.line.description === row.line.description,
);

export function InvoiceItemsListScreen({ rows, onChange, onEdit, onCreate }: Props) {
  const { scrollY, scrollHandler } = useScrollPosition();
  const scrollView = useRef<ComponentRef<typeof Animated.ScrollView>>(null);
  const laidOutCount = useRef(0);
  const taxChoices = useTaxChoices();

  const reportOpening = useEffectEvent(() =>
    ScrollEventsService.trackScrollEvent(0, rows.length, ScrollListNames.PRODUCT_LIST),
  );
  useEffect(() => reportOpening(), []);

  // A new product is the last row.
  const followNewRows = () => {
    if (laidOutCount.current !== rows.length) scrollView.current?.scrollToEnd({ animated: true });
    laidOutCount.current = rows.length;
  };
  const create = () => {
    onCreate();
    Analytics.trackClick(AnalyticsEvents.CREATE_NEW_PRODUCT);
  };

  return (
    <Page>
      <HeaderShade scrollY={scrollY} />
      <Animated.ScrollView
        keyboardShouldPersistTaps="handled"
        onContentSizeChange={followNewRows}
        onScroll={scrollHandler}
        ref={scrollView}
        scrollEventThrottle={1}
      >
        <View style={styles.create}>
          <AddFieldButton label={translate('invoicing.createItem')} onPress={create} />
        </View>
        <Divider />
        {rows.map((row) => (
          <Row key={row.key} onChange={onChange} onEdit={onEdit} row={row} taxChoices={taxChoices} />
        ))}
        <View style={styles.info}>
          <LineItemsInfo />
        </View>
      </Animated.ScrollView>
    </Page>
  );
}

const styles = StyleSheet.create({
  create: { paddingHorizontal: spacing.s4, paddingTop: spacing.s2 },
  info: { paddingHorizontal: spacing.s3 },
});
