import { useImperativeHandle, useRef, type ComponentType, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView as AnyPlatformWebView } from 'react-native-webview';
import type { AndroidWebViewProps, IOSWebViewProps } from 'react-native-webview/lib/WebViewTypes';
import type { Confinement, WebViewHandle, WebViewProps } from './webViewTypes';

type NativeHandle = WebViewHandle & { goBack: () => void };

// The package's type intersects the props of three platforms, which conflict.
const PlatformWebView = AnyPlatformWebView as unknown as ComponentType<
  AndroidWebViewProps & Pick<IOSWebViewProps, 'incognito'> & { ref: Ref<NativeHandle> }
>;

const WEB_PAGE = /^(https?|about|data|blob|file):/i;

// Android would grant a page whatever the app has been granted.
const REFUSE_CAPTURE = `
  const refuse = () => Promise.reject(new DOMException('Permission denied', 'NotAllowedError'));
  if (window.MediaDevices) MediaDevices.prototype.getUserMedia = refuse;
  Navigator.prototype.getUserMedia = Navigator.prototype.webkitGetUserMedia = undefined;
`;

const leaves = (url: string, confinement?: Confinement): boolean =>
  confinement !== undefined && /^https?:/i.test(url) && !confinement.isAllowed(url);

/** A web page inside the app. Its scripts reach the app through `ReactNativeWebView.postMessage(text)`. */
export function WebView({
  ref,
  source,
  isPrivate = false,
  confinement,
  onNavigate,
  onLoad,
  onError,
  onHttpError,
  onMessage,
  renderLoading,
  testID,
}: WebViewProps) {
  const view = useRef<NativeHandle>(null);
  useImperativeHandle(ref, () => ({
    injectJavaScript: (script) => view.current?.injectJavaScript(`${script};true;`),
    requestFocus: () => view.current?.requestFocus(),
  }));
  // Without absolute positioning, the spinner would take half of the screen.
  const renderCover = renderLoading && (() => <View style={StyleSheet.absoluteFill}>{renderLoading()}</View>);
  return (
    <PlatformWebView
      ref={view}
      source={source}
      incognito={isPrivate}
      originWhitelist={['*']}
      setSupportMultipleWindows={false}
      injectedJavaScriptBeforeContentLoaded={confinement && REFUSE_CAPTURE}
      startInLoadingState
      renderLoading={renderCover}
      renderError={renderCover}
      onShouldStartLoadWithRequest={({ url }) => {
        if (leaves(url, confinement)) {
          confinement?.openOutside(url);
          return false;
        }
        if (WEB_PAGE.test(url)) return true;
        // The view can't open another app's URL; the caller may handle it.
        onNavigate?.({ url, title: '' });
        return false;
      }}
      onNavigationStateChange={({ url, title }) => {
        // If the refusal above comes late, Android shows the page anyway.
        if (leaves(url, confinement)) view.current?.goBack();
        else onNavigate?.({ url, title });
      }}
      onLoad={({ nativeEvent: { url, title } }) => onLoad?.({ url, title })}
      onError={({ nativeEvent: { url } }) => {
        // If the refusal above comes late, Android tries the address anyway and reports an unknown scheme.
        if (!url || WEB_PAGE.test(url)) onError?.();
        else onNavigate?.({ url, title: '' });
      }}
      onHttpError={() => onHttpError?.()}
      onMessage={({ nativeEvent: { data, url } }) => onMessage?.(data, url)}
      testID={testID}
    />
  );
}
