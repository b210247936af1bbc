import { useImperativeHandle, useRef, type ComponentType, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView as AnyPlatformWebView } from 'react-native-webview';
import type { AndroidWebViewProps, IOSWebViewProps } from 'react-native-webview/lib/WebViewTypes';
import type { WebViewHandle, WebViewProps } from './webViewTypes';

// The package's own type joins the properties of three platforms, which exclude each other.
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
  onMessage,
  renderLoading,
  testID,
}: WebViewProps) {
  const view = useRef<WebViewHandle>(null);
  useImperativeHandle(ref, () => ({
    injectJavaScript: (script) => view.current?.injectJavaScript(`${script};true;`),
    requestFocus: () => view.current?.requestFocus(),
  }));
  // Beside the page, in place of over it, the spinner would get half of the screen.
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
        // The view can't open an address for another app; who shows the page may know what it means.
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
      onMessage={({ nativeEvent: { data, url } }) => onMessage?.(data, url)}
      testID={testID}
    />
  );
}
