import { useEffect, useEffectEvent, useRef } from 'react';
import type { EmailParams } from '../EmailActions';

/**
 * The invoices that the e-mail carries, oldest first. One that was begun in the composer comes back as new route
 * parameters, and `onAdded` gets its letter. An invoice for another contact is ignored.
 */
export function useInvoiceIds(
  start: EmailParams,
  params: EmailParams,
  recipient: number | null,
  onAdded: (letter: EmailParams) => void,
): () => number[] {
  const ids = useRef(start.invoiceId ? [Number(start.invoiceId)] : []);
  const add = useEffectEvent((invoiceId: number) => {
    if (ids.current.includes(invoiceId) || Number(params.id) !== recipient) return;
    ids.current = [...ids.current, invoiceId];
    onAdded(params);
  });
  useEffect(() => {
    if (params.invoiceId) add(Number(params.invoiceId));
  }, [params.invoiceId]);
  return () => ids.current;
}
