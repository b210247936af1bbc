import { recordModel } from '../recordModel';
import { TaxSchema } from '../tables/Tax';

export class Tax extends recordModel(TaxSchema, {
  hasMany: { MoneyItemTaxes: 'tax_id', ProductTaxes: 'tax_id' },
}) {}
