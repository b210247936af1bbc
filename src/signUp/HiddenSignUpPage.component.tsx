import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getApiBase } from '../api/environments';
import { settings } from '../config/settings';
import { WebView } from '../host/webView';
import type { WebViewHandle } from '../host/webViewTypes';
import { logError } from '../utils/logError';
import { useTimeout } from '../utils/timerHooks';

const RELOAD_DELAY_MS = 5000;
const POST_TALON = `(function () {
  var talon = document.getElementById('talon');
  if (talon) window.ReactNativeWebView.postMessage(talon.value);
})()`;

type Props = { hasTalon: boolean; onTalon: (talon: string) => void };

/** Loads the service's web sign-up page for the token in it, and loads it again until one has arrived. */
export function HiddenSignUpPage({ hasTalon, onTalon }: Props) {
  const view = useRef<WebViewHandle>(null);
  const [generation, setGeneration] = useState(0);
  const [hasLoadEnded, setHasLoadEnded] = useState(false);

  // A load that is still running is left alone: on a slow connection it would never finish otherwise.
  const reload = () => {
    setHasLoadEnded(false);
    setGeneration(generation + 1);
  };
  useTimeout(reload, hasLoadEnded && !hasTalon ? RELOAD_DELAY_MS : null);

  const askForTalon = () => {
    setHasLoadEnded(true);
    view.current?.injectJavaScript(POST_TALON);
  };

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
        onError={() => setHasLoadEnded(true)}
        onLoad={askForTalon}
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
