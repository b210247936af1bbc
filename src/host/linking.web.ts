import { exposeControls } from './controls';
import { takeLaunchParameter } from './launchParameter';

const listeners = new Set<(url: string) => void>();

exposeControls('linking', { open: (url: string) => listeners.forEach((listener) => listener(url)) });

export function onLink(listener: (url: string) => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** The page's URL is not an app link; `?link=` emulates a launch link. */
export const getLaunchLink = async (): Promise<string | null> => takeLaunchParameter('link');

export const openUrl = async (url: string): Promise<void> => {
  window.open(url, '_blank', 'noopener');
};
