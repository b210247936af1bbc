/*
 * Lists the schema changes that bring an older database file up to date. WatermelonDB runs the
 * steps of each version above the stored one in ascending order, so a file at version 14 gets the
 * steps of 15, 16 and 17. Versions must follow each other without a gap, which is why version 5 is
 * listed although it changes nothing.
 */
import { addColumns, createTable, schemaMigrations } from '@nozbe/watermelondb/Schema/migrations';
import { flag, indexed, number, text, type Columns } from './columns';
import { columnList } from './schemas';

/**
 * Goes through the same `columnList` as the schema module, so both turn a column map into
 * WatermelonDB's list in one way. Rows that exist already get the column's default, not a computed
 * value.
 */
const added = (table: string, columns: Columns) => addColumns({ table, columns: columnList({ columns }) });
/**
 * For a table that older files lack entirely; columns that it gains in later versions need
 * `added`, as `taxTemplateId` on Taxes shows.
 */
const created = (name: string, columns: Columns) => createTable({ name, columns: columnList({ columns }) });

/** Each version's changes, frozen: later changes to a table must not alter these lists. */
export const migrations = schemaMigrations({
  migrations: [
    { toVersion: 3, steps: [added('Timelines', { lastElementCreateTime: number })] },
    { toVersion: 4, steps: [added('Timelines', { name: text })] },
    { toVersion: 5, steps: [] },
    { toVersion: 6, steps: [added('Contacts', { activityLoaded: flag })] },
    {
      toVersion: 7,
      steps: [
        added('Contacts', { emailAddressCount: number }),
        added('NativeContacts', { emailAddressCount: number }),
      ],
    },
    { toVersion: 8, steps: [added('TimelineElements', { errorStatusCode: number })] },
    { toVersion: 9, steps: [added('TimelineElements', { smartActionScore: number })] },
    { toVersion: 10, steps: [added('TimelineElements', { deliveryErrorCode: text, deliveryStatus: text })] },
    { toVersion: 11, steps: [added('Contacts', { cache_phoneNumbers: text })] },
    {
      toVersion: 12,
      steps: [
        created('Taxes', {
          taxIdFromCore: indexed(text),
          name: text,
          rate: number,
          createUser: number,
          dateCreated: text,
          modifyUser: number,
          lastUpdated: text,
          isRootTax: flag,
        }),
        created('MoneyItemTaxes', { money_item_id: text, tax_id: text }),
      ],
    },
    { toVersion: 13, steps: [created('ProductTaxes', { product_id: text, tax_id: text })] },
    { toVersion: 14, steps: [added('Taxes', { taxTemplateId: number })] },
    { toVersion: 15, steps: [added('Users', { casId: number })] },
    {
      toVersion: 16,
      steps: [added('AppointmentTypes', { user: text }), added('AppointmentIntegrations', { user: text })],
    },
    { toVersion: 17, steps: [added('Appointments', { isOrvaAppointment: flag })] },
  ],
});
