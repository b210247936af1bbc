import type { Ref } from 'react';

export interface HtmlViewHandle {
  postMessage: (data: string) => void;
}

export interface HtmlViewProps {
  ref?: Ref<HtmlViewHandle>;
  /** A whole document of our own. Its script reaches the app through `PAGE_BRIDGE`. */
  html: string;
  /** The name for screen readers. */
  title: string;
  onMessage: (data: string) => void;
  testID?: string;
}

/** Gives a page's script `post(text)` and `listen(handler)`, on the phone and in a browser's frame. */
export const PAGE_BRIDGE = `
const post = (data) => (window.ReactNativeWebView ? ReactNativeWebView.postMessage(data) : parent.postMessage(data, '*'));
const listen = (handler) => [window, document].forEach((target) => target.addEventListener('message', ({ data }) => handler(data)));
`;
