/**
 * In the browser, a query parameter stands for what launched the app. It is removed when read, so that a reload
 * is an ordinary start.
 */
export function takeLaunchParameter(name: string): string | null {
  const url = new URL(window.location.href);
  const value = url.searchParams.get(name);
  if (value === null) return null;
  url.searchParams.delete(name);
  window.history.replaceState(window.history.state, '', url);
  return value;
}
