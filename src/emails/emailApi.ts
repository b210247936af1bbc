import { createOnce, type IsNew } from '../api/createOnce';
import { requireField, requireNoErrors, requireSuccess } from '../api/requireField';
import { VTGraphQL } from '../api/VTGraphQL';
import { mergePage } from '../database/mergePage';
import type { Merge } from '../database/merges';
import { primitivesOf } from '../database/recordHelpers';
import { selectColumn } from '../database/selectRows';
import { CONTACT_TABLE_NAME } from '../database/tables/Contact';
import { EMAIL_TABLE_NAME } from '../database/tables/Email';
import type { Schema } from '../generated/operations.generated';
import { EMAIL_COLUMNS } from './contactEmails';
import {
  deleteFileMutation,
  getEmailListQuery,
  getEmailQuery,
  sendEmailMutation,
  uploadFileMutation,
} from './emails.graphql';

const LIST_LIMIT = 1000;

/** A field that a response lacks keeps its stored value, so the list never erases a body. */
const emailsMerge: Merge<Schema['Email'], 'Emails'> = {
  tableName: EMAIL_TABLE_NAME,
  idField: 'emailId',
  keyOf: ({ id }) => id,
  values: (email) => ({ ...primitivesOf(email, EMAIL_COLUMNS), emailId: email.id }),
  parents: [
    {
      tableName: CONTACT_TABLE_NAME,
      idField: 'contactId',
      column: 'contact_id',
      idOf: ({ contactId }) => contactId,
      whenNone: 'keep',
      whenMissing: 'keep',
    },
  ],
};

async function requestEmails(contactId: number, limit = LIST_LIMIT) {
  const response = await VTGraphQL.query({
    query: getEmailListQuery,
    variables: { contactId, limit },
    fetchPolicy: 'no-cache',
  });
  return requireField(response, 'emailList').emails;
}

export async function getEmailList(contactId: number, limit?: number): Promise<void> {
  await mergePage(emailsMerge, await requestEmails(contactId, limit));
}

async function requestEmail(id: number) {
  const response = await VTGraphQL.query({
    query: getEmailQuery,
    variables: { id },
    fetchPolicy: 'no-cache',
  });
  return requireField(response, 'email');
}

export const getEmail = async (id: number): Promise<void> =>
  void (await mergePage(emailsMerge, [await requestEmail(id)]));

// The words of an e-mail's text. The service fills in the merge fields, and may add to the HTML.
const wordsOf = (html: string): string[] => html.split(/\[\[.*?\]\]|<[^>]*>|&\w+;|\s+/);

const hasWords = (text: string | null | undefined, wanted: string | null | undefined): boolean =>
  wordsOf(wanted ?? '').every((word) => text?.includes(word) ?? !word);

/** The texts of all e-mails since the start, whether or not they were sent. */
const attemptedBodies: (string | null | undefined)[] = [];

/** Whether the text is that of another e-mail, which holds all words of the wanted one and more. */
const isLongerEmail = (text: string, wanted?: string | null): boolean =>
  attemptedBodies.some(
    (other) => hasWords(text, other) && hasWords(other, wanted) && !hasWords(wanted, other),
  );

/** Whether the service has sent the e-mail. It lists e-mails by contact, so one to any other address is not found. */
async function hasSent(
  { body, recipient, subject, to }: Schema['SendEmailInput'],
  isNew: IsNew,
): Promise<boolean> {
  if (!to || !recipient || recipient < 0) return false;
  const candidates = (await requestEmails(recipient))?.filter(
    (email) =>
      isNew(email.sentDate, email.id) &&
      email.sentToAddress?.includes(to) &&
      hasWords(email.subject, subject),
  );
  for (const { id } of candidates ?? []) {
    const { htmlContent } = await requestEmail(id);
    const text = Buffer.from(htmlContent ?? '', 'base64').toString('utf8');
    if (hasWords(text, body) && !isLongerEmail(text, body)) return true;
  }
  return false;
}

/**
 * What is the same in each attempt to send an e-mail: its fields and, of its text, what a reader sees and where the
 * links lead. The editor may write the styles in another way the next time, and attachments are uploaded anew.
 */
export function contentOf({ attachmentIds: _ids, body, ...fields }: Schema['SendEmailInput']) {
  const text = (body ?? '').replace(/<[^>]*?\s(?:href|src)="([^"]*)"[^>]*>|<[^>]*>/gi, '$1');
  return { ...fields, text: text.replace(/&#?\w+;|[\s"'&<>]/g, '') };
}

/** `attemptedAt` is when an earlier attempt to send the same e-mail began. */
export function sendEmail(email: Schema['SendEmailInput'], attemptedAt?: number): Promise<boolean> {
  attemptedBodies.push(email.body);
  return createOnce<boolean>({
    key: JSON.stringify(contentOf(email)),
    attemptedAt,
    readKnown: () => selectColumn(EMAIL_TABLE_NAME, 'emailId'),
    async create(hasArrived) {
      if (!hasArrived)
        requireSuccess(
          await VTGraphQL.mutate({ mutation: sendEmailMutation, variables: { email } }),
          'sendEmail',
        );
      return true;
    },
    find: (isNew) => hasSent(email, isNew),
  });
}

export const uploadFile = async (file: Schema['FileInput']): Promise<Schema['UploadedFile']> =>
  requireField(await VTGraphQL.mutate({ mutation: uploadFileMutation, variables: { file } }), 'uploadFile');

export async function deleteFile(fileId: number): Promise<void> {
  requireNoErrors(await VTGraphQL.mutate({ mutation: deleteFileMutation, variables: { fileId } }));
}
