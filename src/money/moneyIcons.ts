/*
 * Picks an icon name by the app's currency and the kind of money: with EUR an invoice gives 'euro'
 * and a quote gives 'quote_euro'.
 */
import { getAppCurrency } from '../formatting/currency';
import type { MoneyKind } from './moneyTypes';

export const MoneyListItemIcon = {
  DOLLAR: 'dollar',
  EURO: 'euro',
  POUND: 'pound',
  QUOTE_DOLLAR: 'clipboard-quote',
  QUOTE_EURO: 'quote_euro',
  QUOTE_POUND: 'quote_pound',
} as const;

const CURRENCY_NAMES = { USD: 'DOLLAR', EUR: 'EURO', GBP: 'POUND' } as const;

export function getMoneyIcon(kind: MoneyKind) {
  const currency = CURRENCY_NAMES[getAppCurrency()];
  return MoneyListItemIcon[kind === 'invoice' ? currency : (`QUOTE_${currency}` as const)];
}
