/*
 * Draws one product as a row that opens when it is ticked and then offers price, quantity, total
 * and taxes. The tick, the open state and the field values all come from the row, so nothing is
 * stored here. Input goes up through onChange as a partial change, and the rebuilt row comes back
 * with the next render. The edit button exists only on ticked rows.
 */
import { StyleSheet, View } from 'react-native';
import Divider from '../../components/Divider.component';
import Icon from '../../components/Icon.component';
import Input from '../../components/inputs/Input.component';
import NumberInput from '../../components/inputs/NumberInput.component';
import ListItem from '../../components/listItem/ListItem.component';
import { LeadingIcon } from '../../components/listItem/ListItemParts';
import Pressable from '../../components/Pressable.component';
import { Row } from '../../components/RowOrColumn.component';
import { formatCurrency } from '../../formatting/currency';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import { useTheme } from '../../theme/ThemeContext';
import { Typography } from '../../theme/Typography';
import { lineTotal, priceText, settleQuantity } from '../invoiceLines';
import type { ItemRow, RowChange } from './itemRows';
import { TaxOptions, type TaxChoices } from './TaxOptions.component';

interface Props {
  row: ItemRow;
  taxChoices: TaxChoices;
  /**
   * Already bound to this row by the list, so the change needs no key.
   */
  onChange: (change: RowChange) => void;
  onEdit: () => void;
}

/**
 * Shared by the price and quantity fields, so that their figures look alike.
 */
const FIGURES_FONT = 'EryMono-Regular';

/**
 * Works on the line as it is being typed. The quantity goes up as raw text and is settled when the
 * field loses focus, while the total is worked out at each render and follows the typing. Taxes
 * are shown only for a line with a product id.
 */
function LineFields({ row: { line }, taxChoices, onChange }: Props) {
  // Only an empty text counts as missing. Clearing a quantity of 2 gives '' and turns on the
  // error, and typing 3 turns it off. A null quantity also shows an empty field, but without the
  // error.
  const isQuantityMissing = line.quantity === '';
  // The caption above the field carries the error message, which is why the input hides its own.
  // The accessibility label stays the same in both states.
  const quantityLabel = translate(isQuantityMissing ? 'invoicing.quantityRequired' : 'invoicing.quantity');
  return (
    <View style={styles.fields}>
      <Divider />
      <Row style={styles.columns}>
        <View style={styles.price}>
          <Typography.caption>{translate('invoicing.price')}</Typography.caption>
          <View style={styles.priceField}>
            <NumberInput
              accessibilityLabel={translate('invoicing.price')}
              decimal
              inputFontFamily={FIGURES_FONT}
              onChangeText={(price) => onChange({ price })}
              returnKeyType="done"
              trackId="invoice-item-price"
              type="Currency"
              value={priceText(line)}
            />
          </View>
        </View>
        <View>
          <Typography.caption type={isQuantityMissing ? 'error' : undefined}>
            {quantityLabel}
          </Typography.caption>
          <Input
            accessibilityLabel={translate('invoicing.quantity')}
            error={isQuantityMissing ? quantityLabel : undefined}
            inputFontFamily={FIGURES_FONT}
            isErrorHidden
            keyboardType="number-pad"
            onBlur={() => onChange({ quantity: settleQuantity(line) })}
            onChangeText={(quantity) => onChange({ quantity })}
            returnKeyType="done"
            style={styles.quantity}
            testID="invoice-item-quantity"
            value={String(line.quantity ?? '')}
          />
        </View>
        <View style={styles.total}>
          <Typography.caption>{translate('invoicing.total')}</Typography.caption>
          <Typography.monoNumber strong style={styles.totalAmount}>
            {formatCurrency(lineTotal(line))}
          </Typography.monoNumber>
        </View>
      </Row>
      {Boolean(line.productId) && (
        <TaxOptions choices={taxChoices} line={line} onChange={onChange} prefer="select" />
      )}
    </View>
  );
}

/**
 * A press on the row and a press on the checkbox run the same toggle. All props are passed on to
 * the fields, so they report through the same onChange.
 */
export function InvoiceItemsListItem(props: Props) {
  const { isTicked, line } = props.row;
  const theme = useTheme();
  // Tick and quantity change together, so no render sees a ticked row that still has the 0 of an
  // unticked one. The old quantity is not remembered: a row with 5 becomes 0 when unticked and 1
  // when ticked again. The change names no price or taxes, so edits to those stay in the
  // container's changes.
  const toggle = () => props.onChange({ isTicked: !isTicked, quantity: isTicked ? '0' : '1' });
  return (
    <ListItem
      description={line.description}
      expanded={isTicked}
      headerNumberOfLines={isTicked ? 3 : 1}
      leading={
        <Pressable
          accessibilityLabel={line.name ?? ''}
          accessibilityRole="checkbox"
          aria-checked={isTicked}
          onPress={toggle}
          trackId="Product - edit product"
        >
          <LeadingIcon color={isTicked ? theme.colors.primary : colors.colorGray40} name="checkmark" />
        </Pressable>
      }
      onPress={toggle}
      renderExpanded={() => <LineFields {...props} />}
      title={line.name}
      trailing={
        isTicked && (
          <Pressable
            accessibilityLabel={`${translate('edit')} ${line.name}`}
            accessibilityRole="link"
            hitSlop={{ left: 20, right: 20 }}
            onPress={props.onEdit}
            style={styles.edit}
            testID="invoice-item-edit"
            type="opacity"
          >
            <Icon name="edit_box" size={16} />
          </Pressable>
        )
      }
    />
  );
}

/**
 * Price and quantity have fixed widths, so the columns line up from row to row, and the total
 * takes the remaining width at the right edge.
 */
const styles = StyleSheet.create({
  fields: { paddingHorizontal: spacing.s4 },
  columns: { gap: spacing.s3, paddingTop: spacing.s2 },
  price: { width: 120 },
  // Cancels the side margins of a field without a label.
  priceField: { marginHorizontal: -spacing.s3 },
  quantity: { width: 70 },
  total: { flex: 1, alignItems: 'flex-end' },
  totalAmount: { marginTop: spacing.s6 },
  edit: { justifyContent: 'center', paddingHorizontal: spacing.s1 },
});
