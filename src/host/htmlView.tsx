import { useImperativeHandle, useRef, type ComponentType, type Ref } from 'react';
import { WebView as AnyPlatformWebView } from 'react-native-webview';
import type { AndroidWebViewProps } from 'react-native-webview/lib/WebViewTypes';
import type { HtmlViewHandle, HtmlViewProps } from './htmlViewTypes';

const PlatformWebView = AnyPlatformWebView as unknown as ComponentType<
  AndroidWebViewProps & { ref: Ref<HtmlViewHandle> }
>;

/** Shows one document that has no origin and can't leave for another address. */
export function HtmlView({ ref, html, title, onMessage, testID }: HtmlViewProps) {
  const view = useRef<HtmlViewHandle>(null);
  useImperativeHandle(ref, () => ({ postMessage: (data) => view.current?.postMessage(data) }));
  return (
    <PlatformWebView
      ref={view}
      accessibilityLabel={title}
      onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
      onShouldStartLoadWithRequest={({ url }) => !url || url === 'about:blank'}
      // An address outside this list would be handed to another app without asking the function above.
      originWhitelist={['*']}
      overScrollMode="never"
      setSupportMultipleWindows={false}
      showsVerticalScrollIndicator={false}
      source={{ html }}
      testID={testID}
    />
  );
}
