import equal from 'fast-deep-equal';
import type { SelectOption } from '../components/inputs/SelectOption';
import { storedEntries } from '../database/storedEntries';
import type { Schema } from '../generated/operations.generated';
import type { RouteParams } from '../navigation/routeParams';
import type { Modals } from '../navigation/routes';
import { getState } from '../state/access';
import { logError } from '../utils/logError';
import { sendEmail, textOf } from './emailApi';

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

/** The given e-mail, or else the newest one to the address, if it could not be sent. */
export async function findUnsent({
  emailAddress: to,
  unsentId: wantedId,
}: EmailParams): Promise<EmailDraft | undefined> {
  const waiting = Object.entries(await readUnsent()).filter(
    ([id, { userId }]) => !sending.has(id) && userId === getUserId(),
  );
  const drafts = waiting.map(([, { draft }]) => draft);
  if (wantedId) return drafts.find(({ unsentId }) => unsentId === wantedId);
  return drafts.findLast(({ emailAddress }) => emailAddress && emailAddress === to);
}

/** Keeps the e-mail until the service has taken it. */
export async function deliverEmail(id: string, unsent: Pick<UnsentEmail, 'draft' | 'email'>): Promise<void> {
  sending.add(id);
  try {
    const earlier = (await readUnsent())[id];
    const isSame = earlier && equal(textOf(earlier.email), textOf(unsent.email));
    const attemptedAt = isSame ? earlier.startedAt : undefined;
    await unsentEmails
      .set(id, { ...unsent, startedAt: attemptedAt ?? Date.now(), userId: getUserId() })
      .catch((error) => logError('Unable to keep an unsent e-mail', error));
    await sendEmail(unsent.email, attemptedAt);
    await unsentEmails
      .remove(id)
      .catch((error) => logError('Unable to remove an e-mail that was sent', error));
  } finally {
    sending.delete(id);
  }
}
