/*
 * Lays out the form in which an invoice is edited: its lines with a subtotal, the due date, the
 * notes and two online payment methods. No invoice data is kept here. Values arrive as props, and
 * an edit goes out through `updateInvoice` as an object with just the changed field, so the
 * receiver has to merge it and pass the result back in before the form shows it. Lines take
 * another path: they are removed through `deleteItem`, while adding one or tapping one navigates
 * to the item list.
 */
import { StyleSheet, View } from 'react-native';
import { Analytics } from '../../analytics/Analytics';
import Divider from '../../components/Divider.component';
import Form from '../../components/Form.component';
import Icon from '../../components/Icon.component';
import AddFieldButton from '../../components/inputs/AddFieldButton.component';
import MultilineInput from '../../components/inputs/MultilineInput.component';
import OptionDatePicker from '../../components/inputs/OptionDatePicker.component';
import ListItem from '../../components/listItem/ListItem.component';
import ListItemSwipeableButton from '../../components/listItem/ListItemSwipeableButton.component';
import { BottomSheetService } from '../../components/overlays/BottomSheetService';
import Pressable from '../../components/Pressable.component';
import { Row } from '../../components/RowOrColumn.component';
import { formatCurrency } from '../../formatting/currency';
import { useToday } from '../../host/useCurrentTime';
import { translate } from '../../i18n/translate';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { AmountRow } from '../AmountRow.component';
import { getItemTotal, isOrderTaxLine, lineKey, lineTotal } from '../invoiceLines';
import { DUE_IN_DAYS, getInitialDueDateLabel } from '../invoicingHelpers';
import type { InvoiceFields, InvoiceLine } from '../moneyTypes';
import { PaymentMethodCard } from './PaymentMethodCard.component';

interface Props {
  localInvoice: InvoiceFields;
  invoiceItems: InvoiceLine[];
  /**
   * Decides only how the control for adding a line looks: a field button when true, a plain link
   * when false. It is passed in, not derived from `invoiceItems`.
   */
  hasInvoiceItem: boolean;
  isCCAllowed: boolean;
  isPayPalAllowed: boolean;
  updateInvoice: (changes: InvoiceFields) => void;
  /**
   * Receives the second argument of the picker's `onSelect`, after the date itself has been handed
   * to `updateInvoice`.
   */
  updateDateAnalytic: (id: string) => void;
  deleteItem: (line: InvoiceLine) => void;
}

/**
 * Enlarges the touch area of the 20-point icon without moving anything in the layout. The left
 * part reaches over the end of the neighbouring list item, so a larger value there takes taps away
 * from the line.
 */
const MORE_HIT_SLOP = { top: 20, bottom: 20, left: 20, right: 40 };

/**
 * Takes no arguments, so the press event that `onPress` supplies is not handed on to the
 * navigation. It also means that a tapped line is not passed along: the list opens the same way as
 * for adding one.
 */
const showItemsList = () => NavigationShortcuts.showInvoiceItemsList();

/**
 * The header role lets screen reader users jump from section to section.
 */
const Caption = ({ text }: { text: string }) => (
  <Typography.caption accessibilityRole="header" strong style={styles.caption}>
    {text}
  </Typography.caption>
);

/**
 * Offers deletion in two ways, by the swipe button and by the overflow menu. Both end in the same
 * `onDelete`, which `Items` has already bound to this line.
 */
function LineRow({ line, onDelete }: { line: InvoiceLine; onDelete: () => void }) {
  const showActions = () => {
    // `as const` keeps values such as 'trash' and 'error' as literal types. Without it they would
    // widen to `string`.
    const category = {
      label: translate('invoicing.deleteLineItem'),
      value: 'delete',
      iconName: 'trash',
      type: 'error',
      action: onDelete,
    } as const;
    BottomSheetService.showBottomSheet({ actionSheetSubmenu: { items: [{ category }] } });
  };
  // The menu button is a sibling of the list item, not its child, so pressing it does not also
  // open the item list. The amount is rounded to cents: 1.5 pieces at 0.67 make 1.005 and show as
  // 1.01.
  return (
    <Row center="vertical" style={styles.line}>
      <View style={styles.fill}>
        <ListItem
          description={line.description}
          onPress={showItemsList}
          rightButtons={[
            <ListItemSwipeableButton
              color={colors.colorDarkRed}
              key="delete"
              label={translate('delete')}
              onPress={onDelete}
            />,
          ]}
          title={line.name ?? ''}
          trailing={
            <Typography.body1 style={styles.amount}>{formatCurrency(lineTotal(line))}</Typography.body1>
          }
        />
      </View>
      <Pressable
        accessibilityLabel={`${translate('invoicing.deleteLineItem')}: ${line.name}`}
        hitSlop={MORE_HIT_SLOP}
        onPress={showActions}
        style={styles.more}
        trackId="Create invoice - line item overflow menu"
        type="opacity"
      >
        <Icon name="more_tabbar_inactive" size={20} />
      </Pressable>
    </Row>
  );
}

function Items({ invoiceItems, hasInvoiceItem, deleteItem }: Props) {
  // Adds line totals that have already been rounded. Two lines of 1.005 count as 1.01 each and
  // give 2.02, where rounding only the sum would give 2.01.
  const subtotal = getItemTotal(invoiceItems);
  const addLabel = translate('invoicing.addLineItem');
  const addLine = () => {
    showItemsList();
    Analytics.trackClick('Create invoice - add line item');
  };
  // Tax lines are recognised by their name and left out of the list. `lineKey` gives a saved line
  // a key like `id-5` and an unsaved one a key like `product-7`, so a row keeps its identity when
  // one above it is deleted, which an index would not ensure. The subtotal is hidden at zero; the
  // comparison also yields a boolean, whereas a bare 0 would be rendered as text outside a text
  // component, which React Native rejects.
  return (
    <>
      <Caption text={translate('invoicing.items')} />
      {invoiceItems
        .filter((line) => !isOrderTaxLine(line))
        .map((line) => (
          <LineRow key={lineKey(line)} line={line} onDelete={() => deleteItem(line)} />
        ))}
      <View style={styles.section}>
        {hasInvoiceItem ? (
          <AddFieldButton label={addLabel} onPress={addLine} />
        ) : (
          <Pressable onPress={addLine} style={styles.link} type="opacity">
            <Typography.body1 type="link">{addLabel}</Typography.body1>
          </Pressable>
        )}
        {subtotal > 0 && <AmountRow amount={subtotal} label={translate('invoicing.subtotal')} strong />}
      </View>
    </>
  );
}

export function EditInvoiceScreen(props: Props) {
  const { localInvoice, updateInvoice } = props;
  // When this value changes, React discards the picker with whatever state it holds and mounts
  // another, which gets a newly computed `initialLabel`. The due date in `localInvoice` is not
  // touched by that.
  const today = useToday();
  // A null date is passed on as it is, so the receiver must accept it as a value and not take it
  // for a missing change.
  const selectDate = (dueDate: Date | null, analytic: string) => {
    updateInvoice({ dueDate });
    props.updateDateAnalytic(analytic);
  };
  // The day counts become option objects, for instance 7 would become `{ interval: 'days', amount:
  // 7 }`, and stand before the two named options. The payment flags may be unset, and `Boolean`
  // makes that count as off. The two switches are independent, since each reports its own field.
  return (
    <Form testID="testid-edit-invoice">
      <Items {...props} />
      <Divider />
      <View>
        <OptionDatePicker
          initialLabel={getInitialDueDateLabel(new Date(), localInvoice.dueDate)}
          // "In 7 days" holds for one day, and the picker keeps its label.
          key={today}
          onSelect={selectDate}
          optionType="text"
          options={[
            ...DUE_IN_DAYS.map((amount) => ({ interval: 'days' as const, amount })),
            'endOfMonth',
            'custom',
          ]}
          type="date"
        />
      </View>
      <Divider />
      <Caption text={translate('invoicing.customerNotes')} />
      <MultilineInput
        onChange={(notes) => updateInvoice({ notes })}
        placeholder={translate('invoicing.notesPlaceholder')}
        returnKeyType="done"
        submitBehavior="blurAndSubmit"
        value={localInvoice.notes}
      />
      <Divider />
      <Caption text={translate('invoicing.acceptOnlinePayments')} />
      <PaymentMethodCard
        isAllowed={props.isCCAllowed}
        isOn={Boolean(localInvoice.allowPayment)}
        kind="wePay"
        onChange={(allowPayment) => updateInvoice({ allowPayment })}
      />
      <PaymentMethodCard
        isAllowed={props.isPayPalAllowed}
        isOn={Boolean(localInvoice.allowPaypal)}
        kind="payPal"
        onChange={(allowPaypal) => updateInvoice({ allowPaypal })}
      />
    </Form>
  );
}

/**
 * The components above may refer to this constant because they read it only while rendering, when
 * the module has already run to its end. `fill` gives the list item the width that the menu button
 * leaves.
 */
const styles = StyleSheet.create({
  line: { backgroundColor: colors.colorWhite },
  fill: { flex: 1 },
  caption: { paddingHorizontal: spacing.s4, paddingTop: spacing.s3 },
  section: { paddingHorizontal: spacing.s4, paddingBottom: spacing.s2 },
  link: { paddingVertical: spacing.s2 },
  amount: { alignSelf: 'center' },
  more: { paddingRight: spacing.s4, paddingVertical: spacing.s2 },
});
