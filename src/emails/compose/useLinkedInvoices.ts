import { useEffect, useEffectEvent, useRef } from 'react';
import type { EmailDraft, EmailParams, LinkedInvoice } from '../unsentEmails';

const invoiceOf = ({ id, invoiceId, invoiceUrl = '' }: EmailParams): LinkedInvoice[] =>
  invoiceId ? [{ id: Number(invoiceId), url: invoiceUrl, contactId: Number(id) }] : [];

/**
 * The invoices whose letters were put into the e-mail, oldest first. One that was begun in the composer comes back as
 * new route parameters, and `onAdded` gets its letter. An invoice for another contact is ignored.
 */
export function useLinkedInvoices(
  start: EmailDraft,
  params: EmailParams,
  recipient: number | null,
  onAdded: (letter: EmailParams) => void,
): () => LinkedInvoice[] {
  const invoices = useRef(start.invoices ?? invoiceOf(start));
  const add = useEffectEvent(() => {
    const [invoice] = invoiceOf(params);
    if (invoices.current.some(({ id }) => id === invoice.id) || invoice.contactId !== recipient) return;
    invoices.current = [...invoices.current, invoice];
    onAdded(params);
  });
  useEffect(() => {
    if (params.invoiceId) add();
  }, [params.invoiceId]);
  return () => invoices.current;
}
