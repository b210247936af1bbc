import type { ReactElement, Ref } from 'react';

export interface WebPage {
  url: string;
  title: string;
}

export interface WebViewHandle {
  /** Runs a script in the page that is shown now, whatever its origin: the caller checks that. */
  injectJavaScript: (script: string) => void;
  requestFocus: () => void;
}

/** Keeps a view on the pages of one site, without camera and microphone. */
export interface Confinement {
  isAllowed: (url: string) => boolean;
  /** Gets the address of every other web page. */
  openOutside: (url: string) => void;
}

export interface WebViewProps {
  ref?: Ref<WebViewHandle>;
  source: { uri: string; headers?: Record<string, string> };
  /** Leaves no cookies, cache or storage behind. */
  isPrivate?: boolean;
  confinement?: Confinement;
  /** Every address that the view goes to, also one that is no web page and is therefore not opened. */
  onNavigate?: (page: WebPage) => void;
  onLoad?: (page: WebPage) => void;
  onError?: () => void;
  /** The server responded to the page's own request with a status of 400 or more. The view shows that response. */
  onHttpError?: () => void;
  /** A text that the page posted, with the address of the page. */
  onMessage?: (data: string, url: string) => void;
  /** Shown during the first load and instead of an error page. */
  renderLoading?: () => ReactElement;
  testID?: string;
}
