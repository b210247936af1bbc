import type { Contact } from '../database/models/Contact';
import type { Schema } from '../generated/operations.generated';

export type MoneyKind = 'invoice' | 'quote';

/** Any field may be absent: lists, notifications and saves each carry a different selection. */
type Selection<Type> = Type extends (infer Entry)[]
  ? Selection<Entry>[]
  : Type extends object
    ? { [Field in keyof Type]?: Selection<Type[Field]> }
    : Type;

export type RemoteInvoice = Selection<Schema['Invoice']>;
export type RemoteQuote = Selection<Schema['Quote']>;
export type RemoteItem = Selection<Schema['MoneyItem']>;
export type RemoteProduct = Selection<Schema['Product']>;
export type RemoteTax = Selection<Schema['Tax'] & Schema['OrderItemTax']>;

/** `id` is the local id, `contactId` the service's. */
export interface ContactKeys {
  id?: string | number | null;
  contactId?: number | null;
}

/** Receives the saved record, or null when the save has failed. */
export type OnSettled<Saved> = (saved: Saved | null) => void;

export interface TaxEntry {
  taxIdFromCore: number;
  name: string | null;
  /** In percent. */
  rate: number | null;
  /** The account tax that it was copied from. */
  taxTemplateId: number;
}

/** A number is a stored value and stays exact; a text was typed by the user. */
export type Amount = number | string | null;

/** A line of the invoice that is being edited. */
export interface InvoiceLine {
  name: string | null;
  description: string | null;
  price: Amount;
  quantity: Amount;
  type?: string | null;
  productId?: number | null;
  /** The service's id of the line. Absent until the line is saved. */
  moneyItemId?: number;
  /** Set once a line is saved while the editor stays open: the key that it had before. */
  key?: string;
  /** Null once the user has cleared them. */
  orderItemTaxes?: TaxEntry[] | null;
  /** The taxes that the user has chosen while editing. */
  product?: { defaultTaxes: TaxEntry[] | null };
}

export interface InvoiceFields {
  /** Absent until the invoice is saved. */
  invoiceId?: number;
  /** The saved invoice that the editing began from. */
  base?: RemoteInvoice;
  /** The client's key of a new invoice, the same each time that the user tries to save it. Not sent. */
  kid?: string;
  dueDate?: Date | string | null;
  title?: string | null;
  notes?: string | null;
  allowPayment?: boolean | null;
  allowPaypal?: boolean | null;
}

export interface InvoiceDraft extends InvoiceFields {
  contactId: number | null;
  /** The stored contact: without a `contactId`, the save waits until it is uploaded. */
  contact?: Contact;
  items: InvoiceLine[];
}

type ProductInput = Schema['ProductInput'];

/** A product for the catalogue, with the quantity and taxes of its line on the open invoice. */
export interface NewProduct extends ProductInput, Pick<InvoiceLine, 'orderItemTaxes'> {
  quantity: number;
}
