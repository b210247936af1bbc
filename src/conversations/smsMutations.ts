import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { MultipartUpload } from '../api/MultipartUpload';
import { checkOwner, currentOwner, hasLeft, type Owner } from '../api/requestOwner';
import { requireNoErrors } from '../api/requireField';
import { VTGraphQL } from '../api/VTGraphQL';
import type { TimelineElement } from '../database/models/TimelineElement';
import { getContentType } from '../device/mediaContentType';
import { MediaFormat } from '../device/MediaFormat';
import type { Schema } from '../generated/operations.generated';
import { baseName } from '../host/fileNames';
import { openFileAs } from '../host/files';
import { dispatch, getState } from '../state/access';
import { describeError, logError } from '../utils/logError';
import { sleep } from '../utils/timing';
import { releaseMessage } from './conversationScreensReducer';
import { notifyOfFailedSend, RATE_LIMITED, returnToInput, showRateLimitAlert } from './sendFailures';
import { getLastArrival, isSending, noteRequest, sendInTurn, type OutgoingMessage } from './sendQueue';
import { parseMedia } from './storedJson';
import {
  deleteTimelineElementsById,
  storeOutgoingMessage,
  updateMessageStatus,
  VCARD_TYPE,
} from './TimelineElementsTable';
import { findElement, findTimeline, isOptimistic } from './timelineLookups';
import { fetchNewElements } from './timelineQueries';
import { sendSmsCustomerActionMutation, sendSmsMessageMutation } from './timelines.graphql';
import type { MediaPreview, MessageInput, TimelineId } from './timelineTypes';

type SendFailure = { statusCode?: number; networkError?: { statusCode?: number } };

const BAD_REQUEST = 400;
const LOOK_INTERVAL_MS = 3000;

async function uploadMedia(preview: MediaPreview): Promise<Schema['SmsMediaInput']> {
  const uri =
    preview.resolution === 'video-selected' ? await MediaFormat.downsizeVideo(preview) : preview.uri;
  // A converted video no longer has the type of the chosen one.
  const type = (uri === preview.uri && preview.type) || getContentType(uri);
  const form = new FormData();
  form.append('media', await openFileAs(uri, baseName(uri), type));
  const stored = await MultipartUpload.uploadMMS(form);
  if (!stored) throw new Error('Failed to upload');
  const { mediaSid, mediaUrl, contentType, extension, filename, filesize } = stored;
  return { mediaSid, mediaUrl, contentType, extension, filename, filesize };
}

export async function sendRemoteMessage({
  file,
  mediaPreview,
  participants,
  ...fields
}: OutgoingMessage): Promise<void> {
  const owner = currentOwner();
  const message: Schema['SmsMessageInput'] = {
    ...fields,
    participants: participants?.map(({ contactId, firstName, lastName, phoneNumber }) => ({
      contactId: Number(contactId) || 0,
      firstName,
      lastName,
      phoneNumber,
    })),
    ...(mediaPreview && { mediaUrls: [await uploadMedia(mediaPreview)] }),
    ...(file?.data && { base64ImageString: file.data, extension: file.type }),
  };
  const response = await noteRequest(fields.kid, () => {
    // An upload takes long enough for the account to change; the message must not leave from another line.
    checkOwner(owner);
    return VTGraphQL.mutate({
      mutation: sendSmsMessageMutation,
      variables: { message },
      fetchPolicy: 'no-cache',
    });
  });
  if (!response.data?.sendSmsMessage?.success)
    throw Object.assign(new Error('Unable to send message'), { statusCode: response.statusCode });
}

/** Without its row a failed message would be lost, and a sent one would not show and be typed again. */
async function storeOrReturn(
  message: OutgoingMessage,
  draftKey?: TimelineId,
): Promise<OutgoingMessage | null> {
  const owner = currentOwner();
  try {
    await storeOutgoingMessage(message);
    dispatch(releaseMessage(message.kid));
    return message;
  } catch (error) {
    logError('Unable to update messages', error);
    // A new message to people who already have a conversation has turned into that conversation by now.
    const timeline = await findTimeline(message.phoneNumber).catch(() => null);
    if (hasLeft(owner)) return null;
    returnToInput(timeline?.timelineId ?? draftKey, message);
    dispatch(releaseMessage(message.kid));
    return null;
  }
}

/** Stores the messages that the end of the process kept from getting a row. They then count as interrupted sends. */
export async function storeHeldMessages(): Promise<void> {
  for (const [kid, screen] of Object.entries(getState().conversationScreens)) {
    if (!screen?.isOutgoing || isSending(kid)) continue;
    const { body, ...message } = screen.messageInput;
    if (!(await findElement(kid))) await storeOutgoingMessage({ ...message, body: body?.trim() ?? '', kid });
    dispatch(releaseMessage(kid));
  }
}

async function sendStored(message: OutgoingMessage, owner: Owner): Promise<boolean> {
  const { kid, phoneNumber } = message;
  try {
    checkOwner(owner);
    await sendRemoteMessage(message);
  } catch (error) {
    const { statusCode } = error as SendFailure;
    await updateMessageStatus(phoneNumber, kid, 'error', false, statusCode);
    Analytics.trackEvent(AnalyticsEvents.MESSAGE_FAILED, { statusCode });
    if (statusCode === RATE_LIMITED) {
      showRateLimitAlert();
      throw error;
    }
    logError('Unable to send a message', error);
    if (!hasLeft(owner)) notifyOfFailedSend(phoneNumber);
    return false;
  }
  await updateMessageStatus(phoneNumber, kid, 'sent');
  return true;
}

/** Resolves with whether the service took the message. Rejects when the daily limit is met. */
export async function sendMessage(input: MessageInput, kid: string, draftKey?: TimelineId): Promise<boolean> {
  const message = { ...input, body: input.body?.trim() ?? '', kid };
  const { phoneNumber: timelineId } = message;
  const owner = currentOwner();
  if (!timelineId || !(message.body || message.mediaPreview || message.file)) return false;
  return sendInTurn({
    timelineId,
    kid,
    prepare: () => storeOrReturn(message, draftKey),
    send: (stored) => sendStored(stored, owner),
  });
}

function attachmentOf({ mediaUrls }: TimelineElement): Pick<MessageInput, 'file' | 'mediaPreview'> {
  const [media] = parseMedia(mediaUrls);
  if (!media) return {};
  const uri = media.mediaUrl ?? '';
  return media.contentType === VCARD_TYPE
    ? { file: { data: media.base64ImageString ?? '', filename: media.filename ?? '', type: 'vcf', uri } }
    : { mediaPreview: { ratio: media.ratio, type: media.contentType ?? undefined, uri } };
}

/**
 * The first send may have arrived though its response did not. A fetch then replaces the optimistic row. While the
 * request of a killed process may still be in flight, it looks again.
 */
async function hasArrived(timelineId: TimelineId, kid: string): Promise<boolean> {
  const owner = currentOwner();
  const lastArrival = await getLastArrival(kid);
  for (;;) {
    const isLastLook = Date.now() >= lastArrival;
    await fetchNewElements(timelineId).catch((error) => {
      throw new Error(`Unable to check the first send (${describeError(error)})`);
    });
    const row = await findElement(kid);
    if (!row) throw new Error('The message was deleted meanwhile');
    if (isLastLook || !isOptimistic(row)) return !isOptimistic(row);
    await sleep(LOOK_INTERVAL_MS);
    checkOwner(owner);
  }
}

async function startResending(kid: string, phoneNumber: TimelineId): Promise<OutgoingMessage | null> {
  const element = await findElement(kid);
  if (element?.sendStatus !== 'error') return null;
  await updateMessageStatus(phoneNumber, kid, 'resending', true);
  return { body: element.message ?? '', kid, phoneNumber, ...attachmentOf(element) };
}

async function sendAgain(message: OutgoingMessage, owner: Owner): Promise<boolean> {
  const { kid, phoneNumber } = message;
  try {
    checkOwner(owner);
    if (!(await hasArrived(phoneNumber, kid))) await sendRemoteMessage(message);
  } catch (error) {
    if ((error as SendFailure).networkError?.statusCode === BAD_REQUEST) {
      // The service will never accept this message, so it returns to the draft for editing.
      await deleteTimelineElementsById([kid], true);
      if (!hasLeft(owner)) returnToInput(phoneNumber, message);
    } else {
      logError('Unable to resend a message', error);
      if (!hasLeft(owner)) notifyOfFailedSend(phoneNumber);
      await updateMessageStatus(phoneNumber, kid, 'error');
      Analytics.trackEvent(AnalyticsEvents.MESSAGE_FAILED);
    }
    return false;
  }
  await updateMessageStatus(phoneNumber, kid, 'sent', true);
  return true;
}

/** Resolves with whether the service now has the message. */
export async function resendMessage({
  kid,
  timelineId,
}: {
  kid: string;
  timelineId: TimelineId;
}): Promise<boolean> {
  if (!timelineId || isSending(kid)) return false;
  const owner = currentOwner();
  return sendInTurn({
    timelineId,
    kid,
    prepare: () => startResending(kid, timelineId),
    send: (message) => sendAgain(message, owner),
  });
}

/** Tells the service that a note or a task was made from a message. Never rejects. */
export async function sendSmsCustomerAction(
  phoneNumber: string,
  twilioSid: string,
  meta: Schema['SmsCustomerActionMeta'],
): Promise<void> {
  const variables = { phoneNumber, twilioSid, meta };
  try {
    requireNoErrors(await VTGraphQL.mutate({ mutation: sendSmsCustomerActionMutation, variables }));
  } catch (error) {
    logError('Unable to report a customer action', error);
  }
}
