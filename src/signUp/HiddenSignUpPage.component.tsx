import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getApiBase } from '../api/environments';
import { settings } from '../config/settings';
import { WebView } from '../host/webView';
import type { WebViewHandle } from '../host/webViewTypes';
import { logError } from '../utils/logError';
import { useInterval } from '../utils/timerHooks';

const RELOAD_INTERVAL_MS = 15_000;
const POST_TALON = `(function () {
  var talon = document.getElementById('talon');
  if (talon) window.ReactNativeWebView.postMessage(talon.value);
})()`;

type Props = { hasTalon: boolean; onTalon: (talon: string) => void };

/** Loads the service's web sign-up page for the token in it, and loads it again until one has arrived. */
export function HiddenSignUpPage({ hasTalon, onTalon }: Props) {
  const view = useRef<WebViewHandle>(null);
  const [generation, setGeneration] = useState(0);
  useInterval(() => setGeneration(generation + 1), hasTalon ? null : RELOAD_INTERVAL_MS);

  const receive = (text: string) => {
    try {
      onTalon(decodeURIComponent(decodeURIComponent(text)));
    } catch (error) {
      logError('The sign-up page posted a malformed token', error);
    }
  };

  const origin = settings.signUpHost ? `https://${settings.signUpHost}` : getApiBase();
  return (
    <View aria-hidden style={styles.hidden}>
      <WebView
        key={generation}
        onLoad={() => view.current?.injectJavaScript(POST_TALON)}
        onMessage={receive}
        ref={view}
        source={{ uri: `${origin}/signup` }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  hidden: { position: 'absolute', width: 0, height: 0, overflow: 'hidden' },
});
