import { recordModel } from '../recordModel';
import { CompanySchema } from '../tables/Company';

export class Company extends recordModel(CompanySchema, {
  hasMany: { ContactCompany: 'company_id' },
}) {}
