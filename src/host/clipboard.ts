import { getStringAsync, setStringAsync } from 'expo-clipboard';

/** The text on the clipboard; empty when there is none. */
export const getClipboardText = (): Promise<string> => getStringAsync();

export async function setClipboardText(text: string): Promise<void> {
  await setStringAsync(text);
}
