/*
 * Draws the form for one line and keeps no draft of its own. Each field reports its change through
 * updateMoneyItem and gets its new value back through item. Taxes are offered for a new product or
 * a line with a product id, and the general line item note appears only for existing lines.
 */
import Form from '../../components/Form.component';
import Input from '../../components/inputs/Input.component';
import MultilineInput from '../../components/inputs/MultilineInput.component';
import NumberInput from '../../components/inputs/NumberInput.component';
import { Column, Row } from '../../components/RowOrColumn.component';
import { translate } from '../../i18n/translate';
import { spacing } from '../../theme/DesignSystem';
import { priceText, settleQuantity } from '../invoiceLines';
import type { InvoiceLine } from '../moneyTypes';
import { LineItemsInfo } from './LineItemsInfo.component';
import { TaxOptions, useTaxChoices } from './TaxOptions.component';

interface Props {
  /**
   * The quantity may be half-typed text, because it is passed on as typed and settled only when
   * the field loses focus. Correcting it on each key would change the text under the cursor.
   */
  item: InvoiceLine;
  isNewProduct: boolean;
  /**
   * Takes only the changed fields. The container merges them over its current draft, so two quick
   * changes to different fields both survive.
   */
  updateMoneyItem: (change: Partial<InvoiceLine>) => void;
}

export function EditMoneyItemScreen({ item, isNewProduct, updateMoneyItem }: Props) {
  // Called even when no tax options are drawn, since a hook may not depend on a condition.
  const taxChoices = useTaxChoices();
  return (
    <Form padded>
      <Input
        isRequired
        onChangeText={(name) => updateMoneyItem({ name })}
        testID="edit-money-item-name"
        title={translate('invoicing.name')}
        value={item.name}
      />
      <MultilineInput
        label={translate('invoicing.description')}
        onChange={(description) => updateMoneyItem({ description })}
        trackId="edit-money-item-description"
        value={item.description}
      />
      <Row style={{ gap: spacing.s3 }}>
        <Column flex={1}>
          <NumberInput
            decimal
            isRequired
            label={translate('invoicing.price')}
            onChangeText={(price) => updateMoneyItem({ price })}
            type="Currency"
            value={priceText(item)}
          />
        </Column>
        <Column flex={1}>
          <Input
            isRequired
            keyboardType="number-pad"
            onBlur={() => updateMoneyItem({ quantity: settleQuantity(item) })}
            onChangeText={(quantity) => updateMoneyItem({ quantity })}
            title={translate('invoicing.quantity')}
            value={String(item.quantity ?? '')}
          />
        </Column>
      </Row>
      {(isNewProduct || Boolean(item.productId)) && (
        <TaxOptions choices={taxChoices} line={item} onChange={updateMoneyItem} prefer="link" />
      )}
      {!isNewProduct && <LineItemsInfo />}
    </Form>
  );
}
