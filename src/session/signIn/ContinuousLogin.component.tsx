import { useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { getSignInHost } from '../../api/environments';
import { isAndroid } from '../../device/appInfo';
import { WebView } from '../../host/webView';
import type { WebPage, WebViewHandle } from '../../host/webViewTypes';
import { useDispatch } from '../../state/hooks';
import { SessionActions } from '../../state/SessionActions';
import { colors } from '../../theme/DesignSystem';
import { BioAuthService } from './BioAuthService';
import {
  codeOf,
  errorInTitle,
  isTrustedPage,
  onlyAt,
  originOf,
  readMessage,
  signInPageScript,
  VIEWPORT_SCRIPT,
} from './signInPage';
import { findCause, useSignInAddress } from './useSignInAddress';
import { useStoreChange } from './useStoreChange';

interface DriverProps {
  apiEnv: string | null;
  /** The page is mounted only while it is shown. */
  shouldLoad: boolean;
  shouldSubmit: boolean;
  username?: string;
  password?: string;
  handleError: (kind: string) => void;
  setIsLoading: (isLoading: boolean) => void;
  setShouldSubmit: (shouldSubmit: boolean) => void;
  showContinuousLogin: (isShown: boolean) => void;
}

const HEADERS = { 'orva-user-agent': 'mobile-app' };

const renderLoadingSpinner = () => (
  <View style={styles.spinner}>
    <ActivityIndicator color={colors.colorLink} size="large" />
  </View>
);

/** Shows the service's sign-in page, fills it in and takes the code that it ends with. */
export function ContinuousLoginComponent(props: DriverProps) {
  const { apiEnv, shouldLoad, shouldSubmit, username, password, setIsLoading, setShouldSubmit } = props;
  const dispatch = useDispatch();
  const view = useRef<WebViewHandle>(null);
  const credentials = useRef({ username, password });
  const caught = useRef<{ code?: string; title?: string; address?: string }>({});
  const [finishedUrl, setFinishedUrl] = useState<string>();

  const handleUnreachable = async () => {
    const cause = await findCause();
    setShouldSubmit(false);
    setIsLoading(false);
    // Showing the page again asks for a new address, so the user can simply try once more.
    props.showContinuousLogin(false);
    props.handleError(cause);
  };
  const address = useSignInAddress(apiEnv, shouldLoad, handleUnreachable);

  // The code exchange and the account list load behind the page and may fail before it has finished. Without this the
  // page would stay forever.
  useStoreChange(
    ({ accounts, session }) => session.errors ?? accounts.errors,
    (errors) => {
      if (address && address.url === caught.current.address && Array.isArray(errors))
        props.handleError('serviceFailure');
    },
  );

  const isTrusted = (url: string) => isTrustedPage(url, address?.url ?? '', getSignInHost());

  const relayError = async (kind: string) => {
    setShouldSubmit(false);
    credentials.current = { username: undefined, password: undefined };
    await BioAuthService.clearCredentials();
    props.handleError(kind);
  };

  const handleMessage = (data: string, url: string) => {
    if (!isTrusted(url)) return;
    const message = readMessage(data);
    if (message.credentials) credentials.current = message.credentials;
    if (message.error) void relayError(message.error);
  };

  const finish = async (code: string, verifier: string) => {
    dispatch(SessionActions.fetchAuthTokens(code, verifier));
    const { username: name, password: secret } = credentials.current;
    if (name && secret) await BioAuthService.updateCredentials(name, secret);
    setIsLoading(false);
  };

  // One load is reported several times, at its start and at its end.
  const handleNavigationState = ({ url, title }: WebPage) => {
    const code = codeOf(url);
    if (code && code !== caught.current.code && address) {
      Object.assign(caught.current, { code, address: address.url });
      setFinishedUrl(address.url);
      void finish(code, address.verifier);
    }
    const kind = errorInTitle(title);
    if (kind && title !== caught.current.title) void relayError(kind);
    caught.current.title = title;
  };

  const handleOnLoad = ({ url }: WebPage) => {
    if (isTrusted(url)) {
      if (shouldSubmit) setIsLoading(true);
      view.current?.injectJavaScript(
        onlyAt(originOf(url), signInPageScript(username, password, shouldSubmit)),
      );
    } else {
      view.current?.injectJavaScript(VIEWPORT_SCRIPT);
    }
    if (isAndroid()) view.current?.requestFocus();
  };

  if (!shouldLoad) return null;
  return (
    <View style={styles.fill}>
      {address && (
        <WebView
          isPrivate
          onError={handleUnreachable}
          onLoad={handleOnLoad}
          onMessage={handleMessage}
          onNavigate={handleNavigationState}
          ref={view}
          renderLoading={renderLoadingSpinner}
          source={{ uri: address.url, headers: HEADERS }}
          testID="webView"
        />
      )}
      {(!address || address.url === finishedUrl) && (
        <View style={StyleSheet.absoluteFill}>{renderLoadingSpinner()}</View>
      )}
    </View>
  );
}

type ResettableProps = Omit<
  DriverProps,
  'shouldLoad' | 'shouldSubmit' | 'setIsLoading' | 'setShouldSubmit'
> & {
  toggle: boolean;
  shouldShowWebView: boolean;
  shouldLogin: boolean;
  setLoginLoading: (isLoading: boolean) => void;
  setShouldLogin: (shouldLogin: boolean) => void;
};

/** Flipping `toggle` remounts the page with a fresh state. */
export function ResettableContinuousLogin(props: ResettableProps) {
  const { toggle, shouldShowWebView, shouldLogin, setLoginLoading, setShouldLogin, ...others } = props;
  return (
    <ContinuousLoginComponent
      {...others}
      key={toggle ? 'primaryLogin' : 'secondaryLogin'}
      setIsLoading={setLoginLoading}
      setShouldSubmit={setShouldLogin}
      shouldLoad={shouldShowWebView}
      shouldSubmit={shouldLogin}
    />
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  spinner: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.colorWhite },
});
