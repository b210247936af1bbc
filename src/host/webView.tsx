import { useImperativeHandle, useRef, type ComponentType, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView as AnyPlatformWebView } from 'react-native-webview';
import type { AndroidWebViewProps, IOSWebViewProps } from 'react-native-webview/lib/WebViewTypes';
import type { WebViewHandle, WebViewProps } from './webViewTypes';

// The package's type intersects the props of three platforms, which conflict.
const PlatformWebView = AnyPlatformWebView as unknown as ComponentType<
  AndroidWebViewProps & Pick<IOSWebViewProps, 'incognito'> & { ref: Ref<WebViewHandle> }
>;

const WEB_PAGE = /^(https?|about|data|blob|file):/i;

/** A web page inside the app. Its scripts reach the app through `ReactNativeWebView.postMessage(text)`. */
export function WebView({
  ref,
  source,
  isPrivate = false,
  onNavigate,
  onLoad,
  onError,
  onHttpError,
  onMessage,
  renderLoading,
  testID,
}: WebViewProps) {
  const view = useRef<WebViewHandle>(null);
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
      startInLoadingState
      renderLoading={renderCover}
      renderError={renderCover}
      onShouldStartLoadWithRequest={({ url }) => {
        if (WEB_PAGE.test(url)) return true;
        // The view can't open another app's URL; the caller may handle it.
        onNavigate?.({ url, title: '' });
        return false;
      }}
      onNavigationStateChange={({ url, title }) => onNavigate?.({ url, title })}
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
