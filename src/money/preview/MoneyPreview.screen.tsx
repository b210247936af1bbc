/*
 * Shows an invoice read-only, with its parties, lines, taxes and totals, from the parameters of
 * its route. `MoneyPreview` lists the ordinary lines through `Line` and gathers order taxes into
 * one row among the totals. Line totals, tax amounts and the subtotal come from shared helpers,
 * while the total paid and the total due are shown as the invoice carries them. Nothing is fetched
 * or saved here.
 */
import { StyleSheet, View } from 'react-native';
import Button from '../../components/Button.component';
import Divider from '../../components/Divider.component';
import Page from '../../components/Page.component';
import { Row } from '../../components/RowOrColumn.component';
import { formatCurrency, invoiceSubtotal } from '../../formatting/currency';
import { formatMediumDate } from '../../formatting/dates';
import { translate } from '../../i18n/translate';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { AmountRow } from '../AmountRow.component';
import { getTotalTaxFromItems, isOrderTaxLine, lineTotal, LineType, taxAmount } from '../invoiceLines';
import type { RemoteInvoice, RemoteItem } from '../moneyTypes';
import { ReceiptItem } from '../ReceiptItem.component';

/**
 * All three are optional, and a missing invoice is treated as an empty one, so the page still
 * renders with no lines.
 */
type Props = { invoice?: RemoteInvoice; contactName?: string; companyName?: string };

/**
 * Shows quantity and unit price below the line's total, so a quantity of 2 reads "2 x" and the
 * price, and a missing quantity reads as 0. Each tax gets its own row: a rate of 8.25 adds "
 * (8.25%)" to the label, while a null or zero rate adds no brackets.
 */
function Line({ item }: { item: RemoteItem }) {
  return (
    <View style={styles.line}>
      <Row justifyContent="space-between">
        <Typography.body1 numberOfLines={1} style={styles.name}>
          {item.name}
        </Typography.body1>
        <Typography.body1>{formatCurrency(lineTotal(item))}</Typography.body1>
      </Row>
      {Boolean(item.description) && <Typography.body2 type="subtle">{item.description}</Typography.body2>}
      <Typography.body2>{`${item.quantity ?? 0} x ${formatCurrency(item.price)}`}</Typography.body2>
      {item.orderItemTaxes?.map(({ id, name, rate }) => (
        <Row justifyContent="space-between" key={id}>
          <Typography.body2
            style={styles.name}
            type="subtle"
          >{`${translate('invoicing.taxLine', { name })}${rate ? ` (${rate}%)` : ''}`}</Typography.body2>
          <Typography.body2 type="subtle">{formatCurrency(taxAmount(item, rate))}</Typography.body2>
        </Row>
      ))}
    </View>
  );
}

/** The invoice as its recipient will see it. */
function MoneyPreview({ invoice = {}, contactName, companyName }: Props) {
  // The unfiltered list feeds the subtotal and the sales tax below, so order tax lines must stay
  // in it. They are dropped only where the lines are drawn.
  const items = invoice.items ?? [];
  // The helper sees just the type and price of each line, beside the invoice's total. A
  // calculation that needs quantities or line taxes would have to extend this mapping.
  const subtotal = invoiceSubtotal({
    total: invoice.total,
    items: items.map(({ type, price }) => ({ type, price })),
  });
  // The sales tax row appears only if at least one item has the type `LineType.TAX`, so an invoice
  // without such a line shows no row instead of a zero. The pay button is given no press handler.
  return (
    <Page contentContainerStyle={styles.content} isScrollView>
      <Typography.header3 strong>{companyName}</Typography.header3>
      <ReceiptItem label={translate('invoicing.paymentPreview.billedTo')} texts={[contactName]} />
      <ReceiptItem
        label={translate('invoicing.paymentPreview.dueBy')}
        texts={[invoice.dueDate && formatMediumDate(invoice.dueDate)]}
      />
      <Divider style={styles.line} />
      {items
        .filter((item) => !isOrderTaxLine(item))
        .map((item) => (
          <Line item={item} key={item.id} />
        ))}
      <Divider style={styles.line} />
      <View style={styles.totals}>
        <AmountRow amount={subtotal} label={translate('invoicing.subtotal')} />
        {items.some(({ type }) => type === LineType.TAX) && (
          <AmountRow
            amount={getTotalTaxFromItems(items)}
            label={translate('invoicing.invoicePreviewSalesTax')}
          />
        )}
        <AmountRow amount={invoice.totalPaid} label={translate('invoicing.amountPaid')} />
        <AmountRow amount={invoice.totalDue} label={translate('invoicing.totalDue')} strong />
      </View>
      {Boolean(invoice.notes) && (
        <ReceiptItem label={translate('invoicing.customerNotes')} texts={[invoice.notes]} />
      )}
      <Button disabledWithColor text={translate('invoicing.payNow')} />
    </Page>
  );
}

/**
 * The wrapper feeds route parameters in as props, so their names must match those that callers of
 * `showInvoicePreview` pass.
 */
export const MoneyPreviewScreen = routeParams(MoneyPreview);

/**
 * `line` spaces both the item blocks and the dividers, so changing it moves both.
 */
const styles = StyleSheet.create({
  content: { padding: spacing.s3 },
  line: { marginVertical: spacing.s1 },
  name: { maxWidth: '70%' },
  totals: { marginLeft: '33%' },
});
