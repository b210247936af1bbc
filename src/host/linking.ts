import { Linking } from 'react-native';
import { logError } from '../utils/logError';
import { orvaPhone } from './orvaPhone';

/** `expo-sharing` announces an incoming share with a link of its own, which names no screen. */
const isShareLink = (url: string): boolean => url.endsWith('://expo-sharing');

function onUrl(isWanted: (url: string) => boolean, listener: (url: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => {
    if (isWanted(url)) listener(url);
  });
  return () => subscription.remove();
}

/** Reports links that reach the running app. Returns the function that unsubscribes. */
export const onLink = (listener: (url: string) => void): (() => void) =>
  onUrl((url) => !isShareLink(url), listener);

/** Android only, for `incomingShare.ts`. */
export const onShareLink = (listener: () => void): (() => void) => onUrl(isShareLink, () => listener());

/** The link that launched the app, once. Scripts that restart after an error don't follow it again. */
export async function getLaunchLink(): Promise<string | null> {
  const url = await Linking.getInitialURL();
  await orvaPhone?.forgetLaunchIntent().catch((error) => logError('Unable to forget the launch link', error));
  return url && !isShareLink(url) ? url : null;
}

export const openUrl = async (url: string): Promise<void> => {
  await Linking.openURL(url);
};
