/*
 * Shows a page in an iframe and reports to the caller's handlers what happens in it. Each load of
 * the frame ends in handleLoad, which first finds out whether the page's window can be reached. A
 * page that can be reached gets an object for posting messages and a listener that sorts its later
 * navigations; of any other, only the load itself is reported. Handlers are read through a ref, so
 * a listener put on a page long ago still calls those of the latest render. The state decides
 * whether the caller's loading element covers the frame.
 */
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { WebPage, WebViewProps } from './webViewTypes';

/**
 * Holds just the one field that the listener reads, as the page's navigation object is typed below
 * as a plain event target.
 */
interface NavigateEvent extends Event {
  destination: { url: string };
}

/**
 * Adds to the standard window type what is used across the frame's border. The two optional
 * members can be absent: navigation depends on the browser, and ReactNativeWebView is there only
 * once handleLoad has set it.
 */
type PageWindow = Window & {
  eval: (script: string) => unknown;
  navigation?: EventTarget;
  ReactNativeWebView?: { postMessage: (data: string) => void };
};

/**
 * Tells addresses that a frame can open from those meant for another app. It looks only at the
 * scheme and ignores case, so "HTTPS:" matches, while "mailto:" and "tel:" don't.
 */
const WEB_PAGE = /^(https?|about|data|blob):/i;

/** The frame's window, or null while it shows a cross-origin page. */
function reachWindow(frame: HTMLIFrameElement | null): PageWindow | null {
  try {
    // The window object itself is handed out even for a cross-origin page. Only reading its
    // address shows whether it can be used.
    const page = frame?.contentWindow as PageWindow | null | undefined;
    // For a cross-origin page the browser throws on this read, and the catch below turns that into
    // null. A frame that isn't mounted gives null here without throwing.
    return page?.location.href ? page : null;
  } catch {
    return null;
  }
}

/**
 * Reads the address and title at the moment of the call, so it needs a window that reachWindow has
 * returned; on a cross-origin one it would throw.
 */
const describePage = ({ location, document }: Window): WebPage => ({
  url: location.href,
  title: document.title,
});

/**
 * The frame's load event fires for an error response too and carries no status, so the status is
 * taken from the page's own navigation timing entry.
 */
function isErrorResponse({ performance }: Window): boolean {
  const [request] = performance.getEntriesByType('navigation') as { responseStatus?: number }[];
  // A missing entry or a browser without this field counts as 0 and so as no error. A status of
  // 404 gives true, 304 gives false.
  return (request?.responseStatus ?? 0) >= 400;
}

/**
 * A relative address such as "/help" is resolved against the app's own page and is therefore of
 * its origin. An absolute one keeps its own origin, where a different port is already enough to
 * make it foreign.
 */
const isOwnOrigin = (uri: string): boolean =>
  new URL(uri, window.location.href).origin === window.location.origin;

/** A frame in place of the phone's web view. Pages of the app's own origin can be driven, others only shown. */
export function WebView({
  ref,
  source: { uri },
  confinement,
  renderLoading,
  testID,
  ...handlers
}: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  // The listeners that handleLoad puts on a page outlive the render that made them. They go
  // through this ref, as handlers captured directly would be those of the render in which the page
  // loaded.
  const current = useRef(handlers);
  // Nothing sets this back to "loading", so moving on to a further page doesn't bring the cover
  // back. "failed" keeps the cover up, over the browser's error page.
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');

  // There is no dependency list on purpose: the ref has to be refreshed after every render, since
  // the rest object is a new one each time.
  useEffect(() => {
    current.current = handlers;
  });

  useImperativeHandle(ref, () => ({
    // The script runs in the page's global scope and its result is dropped. If the page is
    // cross-origin or the frame isn't mounted, the call does nothing and reports nothing.
    injectJavaScript: (script) => void reachWindow(frame.current)?.eval(script),
    requestFocus: () => {
      // Focusing the frame once more takes the focus from the field that has it inside the page.
      if (document.activeElement !== frame.current) frame.current?.focus();
    },
  }));

  // Runs for the first page and again for each page that the frame loads later, because a newly
  // loaded page lacks the message object and the listener.
  const handleLoad = () => {
    const page = reachWindow(frame.current);
    if (!page) {
      // After a failed load the browser shows its own cross-origin error page.
      const hasFailed = isOwnOrigin(uri);
      // With "/help" as the source, an unreachable window means that the load failed, since the
      // app's own page would have been readable. With a source on another site, being unreachable
      // is normal and counts as shown.
      setState(hasFailed ? 'failed' : 'shown');
      if (hasFailed) current.current.onError?.();
      else current.current.onLoad?.({ url: uri, title: '' });
      // Everything below touches the page's window, which would throw for a cross-origin page.
      return;
    }
    // Gives page scripts the same call as on the phone. The address is read when a message is
    // posted, not when the page loaded, so it is right even after the page has changed its address
    // without a new load.
    page.ReactNativeWebView = {
      postMessage: (data) => current.current.onMessage?.(data, page.location.href),
    };
    // In a browser without the Navigation API the optional call skips this, and the page's links
    // are then neither checked nor reported before they are followed.
    page.navigation?.addEventListener('navigate', (event) => {
      const { url } = (event as NavigateEvent).destination;
      // This check has to come before the one for web pages, which would let any http address
      // pass. Addresses with other schemes, such as "data:" or "mailto:", aren't put to isAllowed
      // and go on to the next check.
      if (confinement && /^https?:/i.test(url) && !confinement.isAllowed(url)) {
        event.preventDefault();
        confinement.openOutside(url);
        return;
      }
      // The frame opens these by itself. If that loads a new page, handleLoad reports its address,
      // so reporting it here would do so twice.
      if (WEB_PAGE.test(url)) return;
      // What is left is an address for another app, such as "tel:123". It is stopped in the frame
      // and handed to the caller, with the title of the page that stays open.
      event.preventDefault();
      current.current.onNavigate?.({ url, title: page.document.title });
    });
    setState('shown');
    // An error response is still a page that is shown, so a status of 404 leads to onHttpError and
    // then also to onNavigate and onLoad, in this order.
    if (isErrorResponse(page)) current.current.onHttpError?.();
    current.current.onNavigate?.(describePage(page));
    current.current.onLoad?.(describePage(page));
  };

  // The cover is laid over the frame rather than put in its place: the frame must stay mounted
  // while loading, or its load event would never come. Under a confinement the allow attribute
  // denies the page camera and microphone.
  return (
    <View style={styles.fill} testID={testID}>
      <iframe
        ref={frame}
        src={uri}
        title="web page"
        allow={confinement && "camera 'none'; microphone 'none'"}
        onLoad={handleLoad}
        style={frameStyle}
      />
      {state !== 'shown' && renderLoading ? (
        <View style={StyleSheet.absoluteFill}>{renderLoading()}</View>
      ) : null}
    </View>
  );
}

/**
 * The iframe is a plain DOM element, so it takes a plain style object and not one from StyleSheet.
 * Its full height needs a parent with a height, which the flex style below gives to the
 * surrounding view.
 */
const frameStyle = { border: 0, width: '100%', height: '100%' };
const styles = StyleSheet.create({ fill: { flex: 1 } });
