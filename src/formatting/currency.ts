import { getState } from '../state/access';
import { readAmount, roundToCents } from './amounts';

const SYMBOLS = { USD: '$', GBP: '£', EUR: '€' } as const;
export type AppCurrency = keyof typeof SYMBOLS;

type AccountSettings = { appCountryCode?: string | null; appCurrencyCode?: string | null };

/** Read on every call, because the account can change. */
const accountSettings = (): AccountSettings | undefined | null => getState().accountDetails?.details;

export const getCountryCode = (): string | undefined => accountSettings()?.appCountryCode ?? undefined;
export const isCountryUS = (): boolean => getCountryCode() === 'US';
export const getCurrencyCode = (): string | undefined => accountSettings()?.appCurrencyCode ?? undefined;

/** The account's currency among those that the app knows; every other one counts as dollars. */
export function getAppCurrency(): AppCurrency {
  const code = getCurrencyCode();
  return code === 'GBP' || code === 'EUR' ? code : 'USD';
}

export const getCurrencySymbol = (): string => SYMBOLS[getAppCurrency()];

/** An amount in the account's currency: $1,234.50. Grouping and decimal mark are the same for every currency. */
export function formatCurrency(amount: number | string | null = 0): string {
  const read = typeof amount === 'string' ? readAmount(amount, getCountryCode()) : amount;
  const value = Number.isFinite(read) ? roundToCents(Number(read)) : 0;
  const [whole, cents] = Math.abs(value).toFixed(2).split('.');
  return `${getCurrencySymbol()}${value < 0 ? '-' : ''}${whole.replace(/\B(?=(\d{3})+$)/g, ',')}.${cents}`;
}

export type InvoiceTotals = {
  total?: number | null;
  items?: readonly { id?: string | null; type?: string | null; price?: number | null }[] | null;
  totalTaxAmount?: number | null;
  discount?: { lineItemId?: string | null } | null;
};

/** What the invoice's items cost before taxes and discount. */
export function invoiceSubtotal(invoice?: InvoiceTotals | null): number {
  if (!invoice) return 0;
  const { total, items, totalTaxAmount, discount } = invoice;
  const taxes = (items ?? []).filter(({ type }) => type === 'Tax');
  const discounted = discount && items?.find(({ id }) => id === discount.lineItemId);
  const deducted = [...taxes.map(({ price }) => price), Math.max(0, totalTaxAmount ?? 0), discounted?.price];
  return deducted.reduce<number>((rest, amount) => rest - (amount ?? 0), total ?? 0);
}
