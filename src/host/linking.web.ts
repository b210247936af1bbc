import { exposeControls } from './controls';

const listeners = new Set<(url: string) => void>();

exposeControls('linking', { open: (url: string) => listeners.forEach((listener) => listener(url)) });

export function onLink(listener: (url: string) => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** The page's own address is no link of the app; `?link=` stands for one that launched it. */
export const getLaunchLink = async (): Promise<string | null> =>
  new URLSearchParams(window.location.search).get('link');

export const openUrl = async (url: string): Promise<void> => {
  window.open(url, '_blank', 'noopener');
};
