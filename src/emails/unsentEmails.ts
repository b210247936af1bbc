import equal from 'fast-deep-equal';
import type { SelectOption } from '../components/inputs/SelectOption';
import { storedEntries } from '../database/storedEntries';
import type { Schema } from '../generated/operations.generated';
import type { RouteParams } from '../navigation/routeParams';
import type { Modals } from '../navigation/routes';
import { getState } from '../state/access';
import { logError } from '../utils/logError';
import { contentOf, sendEmail } from './emailApi';

export type EmailParams = RouteParams[typeof Modals.EMAIL_FORM];

/** An invoice whose link was put into the e-mail. */
export interface LinkedInvoice {
  id: number;
  url: string;
  /** The service's id. */
  contactId: number;
}

/** What the composer starts from. */
export interface EmailDraft extends EmailParams {
  from?: SelectOption;
  invoices?: LinkedInvoice[];
}

export interface UnsentEmail {
  draft: EmailDraft;
  email: Schema['SendEmailInput'];
  /** When its first attempt began. */
  startedAt: number;
  /** Whoever wrote it. It isn't offered to other users of the account. */
  userId?: string | null;
}

const getUserId = () => getState().accountDetails.details?.casId;

/** Each e-mail from its first attempt until the service has taken it or the user discards it. */
export const unsentEmails = storedEntries<UnsentEmail>('unsent-emails');

/** An e-mail can be written and sent even if the kept ones can't be read. */
const readUnsent = (): Promise<Record<string, UnsentEmail>> =>
  unsentEmails.read().catch((error) => {
    logError('Unable to read the unsent e-mails', error);
    return {};
  });

/** The ids of the e-mails that are being sent now. */
const sending = new Set<string>();

/** Whether the kept e-mail is the user's and could not be sent. */
const isWaiting = ([id, { userId }]: [string, UnsentEmail]): boolean =>
  !sending.has(id) && userId === getUserId();

const readWaiting = async (): Promise<EmailDraft[]> =>
  Object.entries(await readUnsent())
    .filter(isWaiting)
    .map(([, { draft }]) => draft);

export const findNewestUnsent = async (): Promise<EmailDraft | undefined> => (await readWaiting()).at(-1);

/** The given e-mail, or else the newest one with the invoice or to the address, if it could not be sent. */
export async function findUnsent({
  emailAddress: to,
  invoiceId,
  unsentId: wantedId,
}: EmailParams): Promise<EmailDraft | undefined> {
  const drafts = await readWaiting();
  if (wantedId) return drafts.find(({ unsentId }) => unsentId === wantedId);
  if (invoiceId)
    return drafts.findLast(({ invoices }) => invoices?.some(({ id }) => id === Number(invoiceId)));
  return drafts.findLast(({ emailAddress }) => emailAddress && emailAddress === to);
}

/** Keeps the e-mail until the service has taken it. */
export async function deliverEmail(id: string, unsent: Pick<UnsentEmail, 'draft' | 'email'>): Promise<void> {
  sending.add(id);
  try {
    const content = contentOf(unsent.email);
    // The same e-mail has another id if it was opened anew, such as a reminder of an appointment.
    const attempts = Object.entries(await readUnsent()).filter(
      (kept) => (kept[0] === id || isWaiting(kept)) && equal(contentOf(kept[1].email), content),
    );
    const startedAt = Math.min(Date.now(), ...attempts.map(([, kept]) => kept.startedAt));
    await unsentEmails
      .set(id, { ...unsent, startedAt, userId: getUserId() })
      .catch((error) => logError('Unable to keep an unsent e-mail', error));
    await sendEmail(unsent.email, attempts.length > 0 ? startedAt : undefined);
    for (const sentId of [id, ...attempts.map(([attemptId]) => attemptId)])
      await unsentEmails
        .remove(sentId)
        .catch((error) => logError('Unable to remove an e-mail that was sent', error));
  } finally {
    sending.delete(id);
  }
}
