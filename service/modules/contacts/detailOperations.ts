/*
 * Serves the account's company list and the custom-field definitions joined with one contact's
 * values.
 */
import type { Schema } from '../../../src/generated/operations.generated.ts';
import type { Context } from '../../context.ts';
import { writeEntry } from '../../writeEntry.ts';
import { customFields } from './sampleContacts.ts';

/** Companies, custom fields and tags: what belongs to the account and is linked to its contacts. */
export const contactDetailOperations = {
  companyList: (_: unknown, { account }: Context): Schema['CompanyList'] => ({
    companies: account().companies,
  }),

  // Without an id, an exact name match returns the existing company unchanged, so no duplicate is
  // made. With an id the search matches nothing and writeEntry takes over.
  updateOrCreateCompany: (
    { company }: { company: Schema['CompanyInput'] },
    { account, state }: Context,
  ): Schema['Company'] =>
    account().companies.find(({ companyName }) => !company.id && companyName === company.companyName) ??
    writeEntry(account().companies, company, state),

  customFieldList: (
    { contactId }: { contactId?: number | null },
    { account }: Context,
  ): Schema['CustomFieldList'] => {
    // Without a contact the definitions are still listed, each with a null value.
    const values = contactId ? account().customValues.get(contactId) : undefined;
    return {
      customFields: customFields.map((field) => ({
        ...field,
        value: values?.get(field.customFieldId) ?? null,
      })),
    };
  },
};
