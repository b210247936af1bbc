import { clearSharedPayloads, getSharedPayloads } from 'expo-sharing';
import { onShareLink } from './linking';

/** The text that another app has shared with this one, also at a cold start. It waits until it is taken, once. */
export function takeSharedText(): string | null {
  const payloads = getSharedPayloads();
  if (payloads.length === 0) return null;
  clearSharedPayloads();
  // Any other type carries the address of a file.
  return payloads.find(({ mimeType }) => mimeType === 'text/plain')?.value ?? null;
}

/** Reports that a share has reached the running app and can be taken. Returns the function that unsubscribes. */
export const onShareReceived = (listener: () => void): (() => void) => onShareLink(listener);
