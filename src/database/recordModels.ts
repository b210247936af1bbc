/*
 * Gathers the record class of every table into one array, the form in which a WatermelonDB
 * database takes its model classes. WatermelonDB files each class under its static table name, so
 * a collection is found by that name and not by position here. The child lists built in
 * recordModel.ts rely on this, because they ask for the child's collection by name only when the
 * member is first read.
 */
import { Activity } from './models/Activity';
import { Address } from './models/Address';
import { Appointment } from './models/Appointment';
import { AppointmentIntegration } from './models/AppointmentIntegration';
import { AppointmentType } from './models/AppointmentType';
import { Authorization } from './models/Authorization';
import { Bill } from './models/Bill';
import { BlockedNumber } from './models/BlockedNumber';
import { CommunicationTemplate } from './models/CommunicationTemplate';
import { Company } from './models/Company';
import { Contact } from './models/Contact';
import { ContactCompany } from './models/ContactCompany';
import { ContactCustomField } from './models/ContactCustomField';
import { ContactTag } from './models/ContactTag';
import { CustomField } from './models/CustomField';
import { Email } from './models/Email';
import { EmailAddress } from './models/EmailAddress';
import { FaxNumber } from './models/FaxNumber';
import { Invoice } from './models/Invoice';
import { MergeField } from './models/MergeField';
import { MergeFieldCategory } from './models/MergeFieldCategory';
import { MoneyItem } from './models/MoneyItem';
import { MoneyItemTax } from './models/MoneyItemTax';
import { NativeContact } from './models/NativeContact';
import { Note } from './models/Note';
import { Payment } from './models/Payment';
import { PerfEvent } from './models/PerfEvent';
import { PhoneNumber } from './models/PhoneNumber';
import { Product } from './models/Product';
import { ProductTax } from './models/ProductTax';
import { Quote } from './models/Quote';
import { SocialAccount } from './models/SocialAccount';
import { Tag } from './models/Tag';
import { Task } from './models/Task';
import { Tax } from './models/Tax';
import { Timeline } from './models/Timeline';
import { TimelineElement } from './models/TimelineElement';
import { Users } from './models/Users';

/**
 * A new table needs its class here as well as its schema in schemas.ts, since the two lists are
 * kept by hand. A schema alone gives the table columns but no collection, and a lookup of its name
 * then finds nothing to query. The order has no effect on lookups.
 */
export const recordModels = [
  Activity,
  Address,
  Appointment,
  AppointmentIntegration,
  AppointmentType,
  Authorization,
  Bill,
  BlockedNumber,
  CommunicationTemplate,
  Company,
  Contact,
  ContactCompany,
  ContactCustomField,
  ContactTag,
  CustomField,
  Email,
  EmailAddress,
  FaxNumber,
  Invoice,
  MergeField,
  MergeFieldCategory,
  MoneyItem,
  MoneyItemTax,
  NativeContact,
  Note,
  Payment,
  PerfEvent,
  PhoneNumber,
  Product,
  ProductTax,
  Quote,
  SocialAccount,
  Tag,
  Task,
  Tax,
  Timeline,
  TimelineElement,
  Users,
];
