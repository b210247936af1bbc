import { Linking } from 'react-native';

/** Tells of links that reach the running app; gives the function that ends it. */
export function onLink(listener: (url: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}

/** The link that launched the app. */
export const getLaunchLink = async (): Promise<string | null> => (await Linking.getInitialURL()) ?? null;

export const openUrl = async (url: string): Promise<void> => {
  await Linking.openURL(url);
};
