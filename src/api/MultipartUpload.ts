/*
 * Posts files as multipart forms to paths below the API base, with the token and account of the
 * current session. The exported methods build an address and hand the form to send, which prepares
 * the token, posts, and repeats the post once if a refused token could be renewed. Failures of the
 * request itself, including a status above 299, reach the caller as a TransportError, while a
 * missing form ends the call before anything is sent.
 */
import { getState } from '../state/access';
import { getApiBase } from './environments';
import { fetchWithin, readData } from './fetchWithin';
import { TransportError } from './links';
import { checkOwner, currentOwner } from './requestOwner';
import { bearer, prepareToken, replaceToken } from './tokens';

// Generous, because videos may take minutes on a poor connection.
const LIMIT_MS = 10 * 60_000;

export type VoicemailGreeting = { id: string };

export type StoredMedia = {
  mediaSid: string;
  mediaUrl: string;
  contentType: string;
  extension: string;
  filename: string;
  filesize: number;
};

const getProxyUrl = (): string => `${getApiBase()}/obl`;

function getHeaders(): Record<string, string> {
  const { account, token } = getState().session;
  return {
    'Content-Type': 'multipart/form-data',
    'X-VT-App-Name': account?.legacyId ?? '',
    authorization: bearer(token),
    type: 'formData',
  };
}

async function send<T>(url: string, body: FormData, read: (response: Response) => Promise<T>): Promise<T> {
  // Taken before the wait for the token, because the user may sign out or switch accounts during
  // that wait.
  const owner = currentOwner();
  await prepareToken();
  // The headers are read again for each post, so the repetition carries the renewed token. isLast
  // limits it to one: a second 401 falls through to the check of the status and fails.
  const post = (isLast: boolean): Promise<T> => {
    checkOwner(owner);
    // The HTTP client writes the content type itself, with the boundary that it chose.
    const { 'Content-Type': _contentType, ...headers } = getHeaders();
    // Kept outside the callback so that the catch can report it. It stays undefined if no response
    // arrived.
    let status: number | undefined;
    return fetchWithin(LIMIT_MS, url, { method: 'POST', headers, body }, async (response) => {
      status = response.status;
      const isRejected = response.status === 401 && !isLast;
      // The refused authorization is passed on, not the one in the state, which may have changed
      // since. Any outcome but 'renewed' leaves the 401 to fail below.
      if (isRejected && (await replaceToken(headers.authorization)) === 'renewed') return post(true);
      if (response.status > 299) throw new Error('Failed to upload');
      return read(response);
    }).catch((error: Error) => {
      // An error of the repeated post arrives here already wrapped and keeps its own status
      // instead of the 401 of the first post.
      throw error instanceof TransportError ? error : new TransportError(error, status);
    });
  };
  return post(false);
}

/** Uploads files for the business line. Each form holds one Blob, because the phone's fetch doesn't accept {uri}. */
export const MultipartUpload = {
  getHeaders,
  getProxyUrl,

  upload: (url: string, body: FormData): Promise<Response> => send(url, body, async (response) => response),

  uploadVoicemailGreeting: async (
    name: string,
    formData: FormData | undefined,
    duration: number,
  ): Promise<VoicemailGreeting | undefined> => {
    // An empty name counts as missing too, whereas a duration of 0 is sent.
    if (!name || !formData) return undefined;
    const query = `name=${encodeURIComponent(name)}&duration=${encodeURIComponent(duration)}`;
    return send(
      `${getProxyUrl()}/accounts/default/voicemail-greetings?${query}`,
      formData,
      readData<VoicemailGreeting>,
    );
  },

  uploadPhonePortingAsset: async ({
    formData,
    phoneNumber,
  }: {
    formData?: FormData;
    phoneNumber: string;
  }): Promise<void> => {
    if (!formData) return;
    const query = `phone_number=${encodeURIComponent(phoneNumber)}`;
    await MultipartUpload.upload(`${getProxyUrl()}/accounts/default/porting-assets?${query}`, formData);
  },

  uploadMMS: async (formData: FormData | undefined): Promise<StoredMedia | null | undefined> =>
    formData ? send(`${getProxyUrl()}/system/upload-files`, formData, readData<StoredMedia>) : null,
};
