/*
 * Turns the table definitions into the WatermelonDB schema from which the local database file is
 * created. Each definition carries a name and a map of columns; columnList flattens that map into
 * the array that tableSchema expects, and appSchema joins the tables under one version number. All
 * of this runs once, when the module is first imported.
 */
import { appSchema, tableSchema, type ColumnSchema } from '@nozbe/watermelondb';
import type { Table } from './columns';
import { ActivitySchema } from './tables/Activity';
import { AddressSchema } from './tables/Address';
import { AppointmentSchema } from './tables/Appointment';
import { AppointmentIntegrationSchema } from './tables/AppointmentIntegration';
import { AppointmentTypeSchema } from './tables/AppointmentType';
import { AuthorizationSchema } from './tables/Authorization';
import { BillSchema } from './tables/Bill';
import { BlockedNumberSchema } from './tables/BlockedNumber';
import { CommunicationTemplateSchema } from './tables/CommunicationTemplate';
import { CompanySchema } from './tables/Company';
import { ContactSchema } from './tables/Contact';
import { ContactCompanySchema } from './tables/ContactCompany';
import { ContactCustomFieldSchema } from './tables/ContactCustomField';
import { ContactTagSchema } from './tables/ContactTag';
import { CustomFieldSchema } from './tables/CustomField';
import { EmailSchema } from './tables/Email';
import { EmailAddressSchema } from './tables/EmailAddress';
import { FaxNumberSchema } from './tables/FaxNumber';
import { InvoiceSchema } from './tables/Invoice';
import { MergeFieldSchema } from './tables/MergeField';
import { MergeFieldCategorySchema } from './tables/MergeFieldCategory';
import { MoneyItemSchema } from './tables/MoneyItem';
import { MoneyItemTaxSchema } from './tables/MoneyItemTax';
import { NativeContactSchema } from './tables/NativeContact';
import { NoteSchema } from './tables/Note';
import { PaymentSchema } from './tables/Payment';
import { PerfEventSchema } from './tables/PerfEvent';
import { PhoneNumberSchema } from './tables/PhoneNumber';
import { ProductSchema } from './tables/Product';
import { ProductTaxSchema } from './tables/ProductTax';
import { QuoteSchema } from './tables/Quote';
import { SocialAccountSchema } from './tables/SocialAccount';
import { TagSchema } from './tables/Tag';
import { TaskSchema } from './tables/Task';
import { TaxSchema } from './tables/Tax';
import { TimelineSchema } from './tables/Timeline';
import { TimelineElementSchema } from './tables/TimelineElement';
import { UserSchema } from './tables/Users';

/**
 * Must rise with each change to a table or column, because WatermelonDB compares it with the
 * version stored in the file and leaves the tables alone when both are equal. A step from 17 to 18
 * also needs a migration that reaches 18; without one, WatermelonDB sets up the database anew and
 * the local rows are lost.
 */
const SCHEMA_VERSION = 17;

/** In the order in which a new file gets its tables. */
export const schemas = [
  ActivitySchema,
  AddressSchema,
  AppointmentSchema,
  AppointmentIntegrationSchema,
  AppointmentTypeSchema,
  AuthorizationSchema,
  BillSchema,
  BlockedNumberSchema,
  CommunicationTemplateSchema,
  CompanySchema,
  ContactCompanySchema,
  ContactCustomFieldSchema,
  ContactSchema,
  ContactTagSchema,
  CustomFieldSchema,
  EmailSchema,
  EmailAddressSchema,
  FaxNumberSchema,
  InvoiceSchema,
  MergeFieldSchema,
  MergeFieldCategorySchema,
  MoneyItemSchema,
  MoneyItemTaxSchema,
  NativeContactSchema,
  NoteSchema,
  PaymentSchema,
  PerfEventSchema,
  PhoneNumberSchema,
  ProductSchema,
  ProductTaxSchema,
  QuoteSchema,
  SocialAccountSchema,
  TaskSchema,
  TagSchema,
  TaxSchema,
  TimelineSchema,
  TimelineElementSchema,
  UserSchema,
];

/**
 * Moves each key into the name property, so that contact_id: column becomes { name: 'contact_id',
 * type, isOptional, isIndexed }. Other column properties, such as the isTime that recordModel.ts
 * reads, are dropped because they matter to records and not to the file.
 */
export const columnList = ({ columns }: Pick<Table, 'columns'>): ColumnSchema[] =>
  Object.entries(columns).map(([name, { type, isOptional, isIndexed }]) => ({
    name,
    type,
    isOptional,
    isIndexed,
  }));

/**
 * Tables are keyed by name, so names must be unique. WatermelonDB adds id, _status and _changed to
 * each table itself, which is why no definition lists them.
 */
export default appSchema({
  version: SCHEMA_VERSION,
  tables: schemas.map((table) => tableSchema({ name: table.name, columns: columnList(table) })),
});
