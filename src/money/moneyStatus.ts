/*
 * Turns the status text of an invoice or quote into a known status, and from that into a pill
 * colour and a translated label. Both go through toMoneyStatus, so letter case does not matter and
 * an unknown status is handled in one place.
 */
import { translate } from '../i18n/translate';
import type { MoneyKind } from './moneyTypes';

export const InvoiceStatus = { DRAFT: 'draft', SENT: 'sent', VIEWED: 'viewed', PAID: 'paid' } as const;
export const QuoteStatus = {
  SENT: 'sent',
  VIEWED: 'viewed',
  ACCEPTED: 'accepted',
  DECLINED: 'declined',
} as const;
export const MoneyStatus = { ...InvoiceStatus, ...QuoteStatus, OVERDUE: 'overdue' } as const;

type Status = (typeof MoneyStatus)[keyof typeof MoneyStatus];
type StoredStatus = string | null | undefined;

/** The service sends statuses in any letter case. */
export const toMoneyStatus = (status: StoredStatus): Status | undefined =>
  Object.values(MoneyStatus).find((known) => known === status?.toLowerCase());

export const isPaid = (status: StoredStatus): boolean => toMoneyStatus(status) === InvoiceStatus.PAID;

/**
 * A stored 'SENT' gives danger for an invoice but neutral for a quote. Unknown, absent and
 * remaining statuses are neutral.
 */
export function getPillStatus(status: StoredStatus, kind: MoneyKind): 'success' | 'danger' | 'neutral' {
  switch (toMoneyStatus(status)) {
    case MoneyStatus.PAID:
    case MoneyStatus.ACCEPTED:
      return 'success';
    case MoneyStatus.DECLINED:
      return 'danger';
    case MoneyStatus.SENT:
      return kind === 'invoice' ? 'danger' : 'neutral';
    default:
      return 'neutral';
  }
}

export function getMoneyStatusText(status: StoredStatus): string {
  const known = toMoneyStatus(status);
  // An unknown status gives an empty text, so translate is never asked for a key built from
  // undefined.
  return known ? translate(`money.status.${known}`) : '';
}
