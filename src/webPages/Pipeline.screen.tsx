/*
 * Shows the web app's pipelines page in a web view. One spinner covers two waits: first for the
 * address, then for the page to load. A load or HTTP error drops the address and raises an alert.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { showAlert } from '../host/alert';
import { WebView } from '../host/webView';
import { translate } from '../i18n/translate';
import { colors } from '../theme/DesignSystem';
import { useWebAppPage } from './useWebAppPage';

const Spinner = () => (
  <View style={styles.cover}>
    <ActivityIndicator color={colors.colorLink} size="large" />
  </View>
);

/** The sales pipelines: a page of the service that fills its tab. */
export function Pipeline() {
  const { source, confinement, fail } = useWebAppPage('/zelo/pipelines/');
  // The web view's own description of the error may quote the address.
  const reportFailure = () => {
    // Clearing the source unmounts the web view and brings the spinner back until the screen's
    // next focus starts a new attempt. No error page is drawn here, so the alert tells the user
    // what happened.
    fail();
    showAlert(translate('errors.resourceUnavailable', { reason: translate('errors.checkConnection') }), '', [
      { text: translate('ok') },
    ]);
  };
  return (
    <View style={styles.page}>
      {source ? (
        <WebView
          confinement={confinement}
          onError={reportFailure}
          onHttpError={reportFailure}
          renderLoading={Spinner}
          source={source}
          testID="pipelines-page"
        />
      ) : (
        <Spinner />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, marginTop: 20 },
  cover: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.colorWhite },
});
