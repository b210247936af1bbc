import { shareAsync } from 'expo-sharing';
import { Share } from 'react-native';
import { textOf, type SharedText } from './sharedText';

/** Opens the system's share sheet; false when the user closed it without sharing. */
export async function shareText(content: SharedText): Promise<boolean> {
  const { action } = await Share.share({ message: textOf(content), title: content.subject });
  return action === Share.sharedAction;
}

/** Hands a file to another app, which may read it after this has resolved: share a temporary file and leave it. */
export const shareFile = (address: string, contentType: string): Promise<void> =>
  shareAsync(address, { mimeType: contentType });
