/*
 * Keeps an account's e-mails and the files uploaded for them. Samples are made from the contacts
 * at the start; later messages, sent by the user or arriving from outside, go through `store`,
 * which adds the id and time and appends them. Bodies are held as base64 of the HTML, so code that
 * reads one has to decode it. Files are uploaded first and then named by id when a message is
 * sent.
 */
import type { Schema } from '../../../src/generated/operations.generated.ts';
import { OperationError, userIdOf, type Context } from '../../context.ts';
import type { OutsideEvent, ServiceModule } from '../../serviceModule.ts';
import type { AccountData } from '../../state.ts';

/**
 * `attachments` holds file names, not ids or contents.
 */
type Email = Schema['Email'] & { attachments?: string[] };

declare module '../../state.ts' {
  interface AccountData {
    /** Oldest first. */
    emails: Email[];
    emailFiles: Map<number, Schema['UploadedFile']>;
  }
}

const DAY_MS = 24 * 60 * 60_000;
/**
 * Sample ids are this number plus the place in `samples`, 9001 to 9004. Later e-mails take theirs
 * from `state.lastId`.
 */
const FIRST_ID = 9001;

const encode = (html: string): string => Buffer.from(html).toString('base64');
const addressOf = (contact?: Schema['Contact']) => contact?.emailAddresses?.[0]?.email;
/**
 * Only a contact's first address counts: one whose first entry is empty is left out even if a
 * second exists.
 */
const reachable = ({ contacts }: AccountData) => [...contacts.values()].filter(addressOf);

// prettier-ignore
const samples: [contact: number, daysAgo: number, direction: 'opened' | 'sent' | 'received', subject: string, html: string][] = [
  [0, 9, 'opened', 'Our tasting menu', '<p>Hello,</p><p>Here is what you can taste on Saturday:</p><ul><li>Lemon and elderflower</li><li>Dark chocolate</li><li>Crème brûlée</li></ul><p>The prices are on <a href="https://www.example.com/cakes">our site</a>.</p>'],
  [0, 8, 'received', 'Re: Our tasting menu', '<p>All three, please! We will be there at 10.</p><blockquote>Here is what you can taste on Saturday</blockquote>'],
  [0, 1, 'sent', 'Pickup times for the holidays', '<p>We are open <b>from 6 to 2</b> on the 24th and closed on the 25th.</p>'],
  [1, 4, 'opened', 'Your office breakfast', '<p>Thank you for your order: 40 croissants and 2 urns of coffee.</p>'],
];

/**
 * The first column of `samples` is a place in the reachable contacts, not a contact id. A sample
 * whose contact doesn't exist is skipped, and the ids of the others stay the same because they
 * follow the sample's index.
 */
function makeEmails(account: AccountData, now: Date): Email[] {
  const contacts = reachable(account);
  return samples.flatMap(([place, daysAgo, direction, subject, html], index) => {
    const contact = contacts[place];
    if (!contact) return [];
    const sentDate = new Date(now.getTime() - daysAgo * DAY_MS).toISOString();
    const addresses = [account.companyProfile.email, addressOf(contact)];
    // The pair starts as company, then contact; a received message turns it round, so the contact
    // becomes the sender.
    const [sentFromAddress, sentToAddress] = direction === 'received' ? addresses.reverse() : addresses;
    // A null date marks a message not opened yet, which here applies to `sent` alone; `opened` and
    // `received` use the sending time.
    const openedDate = direction === 'sent' ? null : sentDate;
    return {
      id: FIRST_ID + index,
      contactId: contact.id,
      subject,
      sentDate,
      openedDate,
      sentFromAddress,
      sentToAddress,
      htmlContent: encode(html),
    };
  });
}

/**
 * Replaces placeholders such as `[[contact.first_name]]`. An unknown path or a missing value
 * becomes empty text, so no brackets reach the reader. The lazy `.*?` ends at the nearest `]]`,
 * which keeps two placeholders on one line apart. A `<` in a value is escaped so that a name can't
 * open a tag in the HTML.
 */
function fillIn(html: string, { companyProfile }: AccountData, contact?: Schema['Contact']): string {
  const values = new Map([
    ['contact.first_name', contact?.givenName],
    ['contact.last_name', contact?.familyName],
    ['contact.job_title', contact?.jobTitle],
    ['company.name', companyProfile.companyName],
    ['company.website', companyProfile.website],
  ]);
  return html.replace(/\[\[(.*?)\]\]/g, (_, path: string) => values.get(path)?.replaceAll('<', '&lt;') ?? '');
}

/**
 * Sets the id and date after spreading the message, and appends at the end, which is what
 * `emailsOf` and its callers rely on when they take the last one as the newest. The id counter is
 * shared with uploaded files.
 */
function store({ account, state }: Context, email: Omit<Email, 'id'>): void {
  account().emails.push({ ...email, id: (state.lastId += 1), sentDate: new Date().toISOString() });
}

function sendEmail({ email }: { email: Schema['SendEmailInput'] }, context: Context) {
  const account = context.account();
  // Needs something before the @ and a dot after it, so `ann@example` is refused. The refusal is
  // an ordinary answer with `success: false`, and nothing is stored.
  if (!/^\S+@\S+\.\S+$/.test(email.to ?? '')) return { success: false };
  const contact = account.contacts.get(email.recipient ?? 0);
  // An unknown or missing `userId` falls back to the user making the request.
  const sender = context.state.users.find((user) => userIdOf(user) === email.userId) ?? context.user;
  // Swaps the ids for file names while the files still exist, so deleting a file later doesn't
  // change e-mails already sent. A missing file throws before `store` runs, so no half-made
  // message is kept.
  const attachments = (email.attachmentIds ?? []).map((id) => {
    const file = account.emailFiles.get(id);
    if (!file) throw new OperationError(404, 'There is no such file');
    return file.fileName ?? '';
  });
  // The placeholders have to be filled in before encoding, because they can't be found in base64.
  // Without a matching contact, the contact's placeholders turn into empty text.
  const htmlContent = encode(fillIn(email.body ?? '', account, contact));
  store(context, {
    contactId: contact?.id,
    subject: email.subject,
    sentFromAddress: sender.email,
    sentToAddress: email.to,
    htmlContent,
    attachments,
  });
  return { success: true };
}

/**
 * Keeps the stored order, so a negative slice in `emailList` takes the latest entries; with no
 * limit, `slice(-Infinity)` returns the whole list.
 */
const emailsOf = ({ account }: Context, id: number) =>
  account().emails.filter(({ contactId }) => contactId === id);

const operations = {
  emailList: ({ contactId, limit = Infinity }: { contactId: number; limit?: number }, context: Context) => ({
    emails: emailsOf(context, contactId).slice(-limit),
  }),
  email: ({ emailId }: { emailId: number }, { account }: Context) =>
    account().emails.find(({ id }) => id === emailId),
  sendEmail,
  // Records the file's name, contact and dates, but no content. The id returned is the one
  // `sendEmail` expects in `attachmentIds`.
  uploadFile: (
    { file: { contactId, fileName } }: { file: Schema['FileInput'] },
    { account, state }: Context,
  ) => {
    const now = new Date().toISOString();
    const uploaded = { id: (state.lastId += 1), contactId, fileName, dateCreated: now, lastUpdated: now };
    account().emailFiles.set(uploaded.id, uploaded);
    return uploaded;
  },
  // Answers true if the file existed and false if it didn't.
  deleteFile: ({ fileId }: { fileId: number }, { account }: Context) => account().emailFiles.delete(fileId),
};

const outside: Record<string, OutsideEvent> = {
  'An e-mail arrives': {
    fields: {
      subject: 'Is the rye back?',
      html: '<p>Hello, do you bake the <b>rye</b> again this week?</p>',
    },
    // Comes from the first contact with an address and goes to the signed-in user's own address.
    // The body is encoded like that of a sent message, so both kinds read back the same way.
    run: ({ subject, html }, context) => {
      const [contact] = reachable(context.account());
      if (!contact) return 'No contact has an e-mail address';
      store(context, {
        contactId: contact.id,
        subject,
        sentFromAddress: addressOf(contact),
        sentToAddress: context.user.email,
        htmlContent: encode(html),
      });
      return `From ${contact.givenName} ${contact.familyName}`;
    },
  },
  'Read the newest e-mail': {
    run: (_values, { account }) => {
      const email = account().emails.at(-1);
      if (!email) return 'There is none';
      const html = Buffer.from(email.htmlContent ?? '', 'base64').toString();
      return [
        `From ${email.sentFromAddress} to ${email.sentToAddress}`,
        email.subject,
        html,
        ...(email.attachments ?? []),
      ].join(' · ');
    },
  },
};

export const emailsModule: ServiceModule = {
  operations,
  outside,
  // Reads the contacts and the company profile, so both must be in the account before this runs.
  seed: (account, { now }) => ({ emails: makeEmails(account, now), emailFiles: new Map() }),
  // Gives one entry per contact, not one per message: it shows the last e-mail, while `completed`
  // counts them all. A contact without e-mails gets no entry.
  activity: ({ id }, context) => {
    const emails = emailsOf(context, id);
    const newest = emails.at(-1);
    return newest
      ? [
          {
            type: 'EMAILS',
            body: newest.subject,
            metadata: 'Sent',
            referenceTime: newest.sentDate,
            upcoming: 0,
            completed: emails.length,
          },
        ]
      : [];
  },
};
