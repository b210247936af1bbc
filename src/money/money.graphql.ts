/*
 * Defines the GraphQL documents that read and write invoices, quotes, products and taxes.
 * Selections used by several operations are kept as fragments, and a document that spreads a
 * fragment also has to interpolate its definition, or the name after the dots is unknown to the
 * server. An exported document takes its type from the Documents entry with the same name, so a
 * changed selection and the generated types have to move together.
 */
import { gql } from '@apollo/client';
import type { Documents } from '../generated/operations.generated';

const taxFields = gql`
  fragment TaxFields on Tax {
    id
    name
    rate
    createUser
    dateCreated
    modifyUser
    lastUpdated
  }
`;

/**
 * Carries the definition of TaxFields with it, so a document that interpolates this fragment must
 * not list the tax fragment separately.
 */
const productFields = gql`
  fragment ProductFields on Product {
    id
    productName
    productDesc
    productPrice
    defaultTaxes {
      ...TaxFields
    }
  }
  ${taxFields}
`;

const invoiceFields = gql`
  fragment InvoiceFields on Invoice {
    id
    contactId
    dateCreated
    dueDate
    lastUpdated
    notes
    status
    terms
    title
    total
    totalDue
    totalPaid
    discountAmount
    discountMethod
    invoiceUrl
    allowPayment
    allowPaypal
    items {
      id
      name
      type
      quantity
      price
      cost
      description
      product {
        id
      }
      orderItemTaxes {
        id
        orderItemId
        name
        rate
        taxTemplateId
      }
    }
    payments {
      id
      amount
      note
      payDate
      payStatus
      lastUpdated
    }
  }
`;

/**
 * GraphQL merges repeated selections of one field, so an item tax arrives with the id, name and
 * rate from InvoiceFields and with the amount added here.
 */
const fullInvoiceFields = gql`
  fragment FullInvoiceFields on Invoice {
    ...InvoiceFields
    items {
      orderItemTaxes {
        amount
      }
    }
    taxSummaryItems {
      name
      rate
      amount
    }
  }
  ${invoiceFields}
`;

const quoteFields = gql`
  fragment QuoteFields on Quote {
    id
    title
    contactId
    status
    total
    dateCreated
    lastUpdated
    quoteDate
  }
`;

export const taxListQuery: Documents['taxListQuery'] = gql`
  {
    taxList {
      taxes {
        ...TaxFields
      }
    }
  }
  ${taxFields}
`;

export const invoiceListQuery: Documents['invoiceListQuery'] = gql`
  query ($contactId: Int, $shouldReturnFullInvoice: Boolean) {
    invoiceList(contactId: $contactId, shouldReturnFullInvoice: $shouldReturnFullInvoice) {
      invoices {
        ...FullInvoiceFields
      }
    }
  }
  ${fullInvoiceFields}
`;

export const invoiceByIdQuery: Documents['invoiceByIdQuery'] = gql`
  query ($invoiceId: Int) {
    invoice(invoiceId: $invoiceId) {
      ...FullInvoiceFields
    }
  }
  ${fullInvoiceFields}
`;

/**
 * Answers with InvoiceFields only, so the saved invoice comes back without tax amounts or
 * taxSummaryItems. In return its items carry the default taxes of their product, merged with the
 * product id that the fragment selects.
 */
export const createOrUpdateInvoiceMutation: Documents['createOrUpdateInvoiceMutation'] = gql`
  mutation ($invoice: InvoiceInput) {
    createOrUpdateInvoice(invoice: $invoice) {
      ...InvoiceFields
      items {
        product {
          defaultTaxes {
            id
            name
            rate
          }
        }
      }
    }
  }
  ${invoiceFields}
`;

/**
 * The result has no sub-selection, so it is a plain value and the invoice has to be fetched again
 * to see its new status.
 */
export const setInvoiceToSentMutation: Documents['setInvoiceToSentMutation'] = gql`
  mutation setInvoiceToSent($invoiceId: Int) {
    setInvoiceToSent(invoiceId: $invoiceId)
  }
`;

export const deleteInvoiceMutation: Documents['deleteInvoiceMutation'] = gql`
  mutation deleteInvoice($id: Int) {
    deleteInvoice(id: $id)
  }
`;

export const productListQuery: Documents['productListQuery'] = gql`
  {
    productList {
      products {
        ...ProductFields
      }
    }
  }
  ${productFields}
`;

export const createOrUpdateProductMutation: Documents['createOrUpdateProductMutation'] = gql`
  mutation createOrUpdateProduct($product: ProductInput) {
    createOrUpdateProduct(product: $product) {
      ...ProductFields
    }
  }
  ${productFields}
`;

export const quoteListQuery: Documents['quoteListQuery'] = gql`
  query ($contactId: Int) {
    quoteList(contactId: $contactId) {
      quotes {
        ...QuoteFields
      }
    }
  }
  ${quoteFields}
`;

/**
 * Notes, terms and items are selected here and not in quoteListQuery. A quote from the list
 * therefore lacks these keys, which says nothing about whether the quote has them.
 */
export const quoteByIdQuery: Documents['quoteByIdQuery'] = gql`
  query ($quoteId: Int) {
    quote(quoteId: $quoteId) {
      ...QuoteFields
      notes
      terms
      items {
        id
        name
        type
        quantity
        price
        cost
        description
      }
    }
  }
  ${quoteFields}
`;
