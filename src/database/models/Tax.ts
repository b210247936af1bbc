/*
 * A tax that money items and products reach through two join tables; updateRecord passes its list
 * of changes on to updateFields.
 */
import { recordModel } from '../recordModel';
import { updateFields, type AttributeChange } from '../recordWriters';
import { TaxSchema } from '../tables/Tax';

export class Tax extends recordModel(TaxSchema, {
  hasMany: { MoneyItemTaxes: 'tax_id', ProductTaxes: 'tax_id' },
}) {
  updateRecord(changes: AttributeChange[]) {
    return updateFields(this, changes);
  }
}
