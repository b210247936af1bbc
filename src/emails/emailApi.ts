import { requireField, requireSuccess } from '../api/requireField';
import { VTGraphQL } from '../api/VTGraphQL';
import { mergePage } from '../database/mergePage';
import type { Merge } from '../database/merges';
import { primitivesOf } from '../database/recordHelpers';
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

export async function getEmailList(contactId: number, limit = LIST_LIMIT): Promise<void> {
  const answer = await VTGraphQL.query({
    query: getEmailListQuery,
    variables: { contactId, limit },
    fetchPolicy: 'no-cache',
  });
  await mergePage(emailsMerge, requireField(answer, 'emailList').emails);
}

export async function getEmail(id: number): Promise<void> {
  const answer = await VTGraphQL.query({ query: getEmailQuery, variables: { id }, fetchPolicy: 'no-cache' });
  await mergePage(emailsMerge, [requireField(answer, 'email')]);
}

export async function sendEmail(email: Schema['SendEmailInput']): Promise<void> {
  requireSuccess(await VTGraphQL.mutate({ mutation: sendEmailMutation, variables: { email } }), 'sendEmail');
}

export const uploadFile = async (file: Schema['FileInput']): Promise<Schema['UploadedFile']> =>
  requireField(await VTGraphQL.mutate({ mutation: uploadFileMutation, variables: { file } }), 'uploadFile');

export async function deleteFile(fileId: number): Promise<void> {
  requireField(await VTGraphQL.mutate({ mutation: deleteFileMutation, variables: { fileId } }), 'deleteFile');
}
