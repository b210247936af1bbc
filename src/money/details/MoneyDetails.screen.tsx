/*
 * Draws an invoice or a quote as a receipt: amount and status on top, then the product lines, the
 * sums, and last the notes, terms, payments and a button. The sections take the screen's full
 * props and pick what they need, so one spread feeds them all. `receipt.kind` selects the
 * translation keys and decides whether a paid amount is shown, which lets both kinds share the
 * layout. After a failed request only the header remains above the error, because its values come
 * from the record itself.
 */
import { StyleSheet, View } from 'react-native';
import Button from '../../components/Button.component';
import Divider from '../../components/Divider.component';
import ErrorPage from '../../components/ErrorPage.component';
import LoadingPlaceholder from '../../components/LoadingPlaceholder.component';
import Page from '../../components/Page.component';
import Pill from '../../components/Pill.component';
import { APPOINTMENT_SLOTS } from '../../components/PlaceholderLayouts';
import { Row } from '../../components/RowOrColumn.component';
import type { MoneyItem } from '../../database/models/MoneyItem';
import type { Payment } from '../../database/models/Payment';
import { formatCurrency } from '../../formatting/currency';
import { formatMediumDate } from '../../formatting/dates';
import { translate } from '../../i18n/translate';
import { spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { capitalize } from '../../utils/capitalize';
import { AmountRow } from '../AmountRow.component';
import { calculateSubTotalforInvoice, getTotalTaxFromItems, LineType } from '../invoiceLines';
import { getMoneyStatusText, getPillStatus } from '../moneyStatus';
import type { MoneyKind } from '../moneyTypes';
import { ReceiptItem } from '../ReceiptItem.component';
import type { MoneyAction } from './moneyDetailsActions';

interface Props {
  receipt: {
    kind: MoneyKind;
    number: number;
    date: string | null;
    status: string | null;
    notes: string | null;
    terms: string | null;
    /** What is left after the payments; for a quote, its total. */
    totalDue: number | null;
    /**
     * Left out for a quote, whose sums have no paid row.
     */
    totalPaid?: number | null;
  };
  items: MoneyItem['_raw'][];
  payments: Payment['_raw'][];
  /**
   * Null while the recipient is unknown or when the status allows no action; the footer then has
   * no button.
   */
  action: MoneyAction | null;
  isLoading?: boolean;
  /** The lines, notes and terms are unknown, because their request failed. */
  hasFailed?: boolean;
}

/**
 * A status without a translated text falls back to its capitalized raw value. A missing date keeps
 * its caption, with an empty line below it.
 */
function MoneyHeader({ receipt: { kind, number, date, status, totalDue } }: Props) {
  return (
    <>
      <Row center="vertical" justifyContent="space-between">
        <Typography.header2 strong style={styles.amount}>
          {formatCurrency(totalDue)}
        </Typography.header2>
        <View>
          <Pill label={getMoneyStatusText(status) || capitalize(status)} type={getPillStatus(status, kind)} />
        </View>
      </Row>
      <ReceiptItem
        label={translate('money.labels.number', { type: translate(`money.${kind}Title`) })}
        texts={[String(number)]}
      />
      <ReceiptItem label={translate(`money.${kind}.date`)} texts={[date && formatMediumDate(date)]} />
    </>
  );
}

/**
 * Lists product lines only, while PaymentInfo gets the unfiltered items for its subtotal and tax.
 * A quantity of 3 reads "3 x" and the formatted price; a missing quantity reads "0 x". The
 * placeholder replaces just this section, so the sums and the footer stay on screen during
 * loading.
 */
function MoneyItems({ items, isLoading }: Props) {
  if (isLoading) return <LoadingPlaceholder isCentered type={APPOINTMENT_SLOTS} />;
  return (
    <ReceiptItem label={translate('money.for')}>
      {items
        .filter(({ type }) => type === LineType.PRODUCT)
        .map(({ id, name, description, price, quantity }) => (
          <View key={id} style={styles.entry}>
            <Typography.body1>{name}</Typography.body1>
            {Boolean(description) && <Typography.body2 type="subtle">{description}</Typography.body2>}
            <Typography.body2>{`${quantity ?? 0} x ${formatCurrency(price)}`}</Typography.body2>
          </View>
        ))}
    </ReceiptItem>
  );
}

/**
 * The figures have two sources: subtotal and tax are computed from the lines, while paid and due
 * are taken from the receipt. During loading the container passes an empty list, so the first two
 * don't cover any lines yet.
 */
const PaymentInfo = ({ receipt: { kind, totalDue, totalPaid }, items }: Props) => (
  <>
    <Divider style={styles.divider} />
    <AmountRow amount={calculateSubTotalforInvoice(items)} label={translate('money.subtotal')} />
    <AmountRow amount={getTotalTaxFromItems(items)} label={translate('money.totalTax')} />
    {kind === 'invoice' && <AmountRow amount={totalPaid} label={translate('money.amountPaid')} />}
    <AmountRow amount={totalDue} label={translate('money.totalDue')} strong />
    <Divider style={styles.divider} />
  </>
);

/**
 * `||` makes an empty note or term read as "none", just like null. A payment states its amount
 * only if its status contains PAID or APPROVED; otherwise, and for a null status, its first line
 * is empty and only the date shows. The two button branches exclude each other, since an action
 * has one type.
 */
const MoneyDetailsFooter = ({ receipt: { kind, notes, terms }, payments, action }: Props) => (
  <>
    <ReceiptItem label={translate('money.notes')} texts={[notes || translate('none')]} />
    <ReceiptItem label={translate('money.terms')} texts={[terms || translate('none')]} />
    {payments.length > 0 && (
      <ReceiptItem label={translate('money.payments')}>
        {payments.map(({ id, amount, payDate, payStatus }) => (
          <View key={id} style={styles.entry}>
            <Typography.body1>
              {/PAID|APPROVED/.test(payStatus ?? '')
                ? translate('money.payment', { amount: formatCurrency(amount) })
                : ''}
            </Typography.body1>
            <Typography.body2 type="subtle">{payDate && formatMediumDate(payDate)}</Typography.body2>
          </View>
        ))}
      </ReceiptItem>
    )}
    {action?.type === 'thank' && <Button onPress={action.run} text={translate(`money.${kind}.action`)} />}
    {action?.type === 'edit' && (
      <Button iconName="edit_box" onPress={action.run} outline secondary text={translate('edit')} />
    )}
  </>
);

export const MoneyDetailsScreen = (props: Props) => (
  <Page contentContainerStyle={styles.content} isScrollView>
    <MoneyHeader {...props} />
    {props.hasFailed ? (
      <ErrorPage text={translate('errors.generic')} />
    ) : (
      <>
        <MoneyItems {...props} />
        <PaymentInfo {...props} />
        <MoneyDetailsFooter {...props} />
      </>
    )}
  </Page>
);

/**
 * `flexShrink` on the amount lets a long figure give way, so that it doesn't push the status pill
 * out of the row.
 */
const styles = StyleSheet.create({
  content: { padding: spacing.s3 },
  amount: { flexShrink: 1 },
  entry: { marginBottom: spacing.s1 },
  divider: { marginVertical: spacing.s2 },
});
