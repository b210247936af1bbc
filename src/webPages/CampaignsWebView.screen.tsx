/*
 * Shows the web app's campaigns page for one contact inside a web view. The route supplies the
 * contact id, and the page hook turns the path built from it into an address or reports a failure.
 * Until the address is there, the bordered view stays empty. The header actions learn that the
 * page is ready once it sends the message 'loaded'.
 */
import { useRoute, type RouteProp } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import ErrorPage from '../components/ErrorPage.component';
import Page from '../components/Page.component';
import { WebView } from '../host/webView';
import { translate } from '../i18n/translate';
import type { RouteParams } from '../navigation/routeParams';
import type { RouteNames } from '../navigation/routes';
import { useHeaderActions } from '../navigation/useHeaderActions';
import { FailedListPicture } from '../static/images/contactPictures';
import { colors } from '../theme/DesignSystem';
import { useWebAppPage } from './useWebAppPage';

const LoadError = () => (
  <Page isScrollView>
    <ErrorPage
      header={translate('whoops')}
      picture={<FailedListPicture />}
      text={translate('errors.loadCampaignsError')}
    />
  </Page>
);

function CampaignsPage({ contactId }: { contactId: string }) {
  const { source, confinement, hasFailed, fail } = useWebAppPage(`/zelo/contact/${contactId}/campaigns`);
  const [loaded, setLoaded] = useState(false);
  useHeaderActions({ loaded });
  // Only the content is swapped for the error. This component and its hook stay mounted, so the
  // hook's focus listener can clear the failure and start again.
  if (hasFailed) return <LoadError />;
  return (
    <View style={styles.page}>
      {source && (
        <WebView
          confinement={confinement}
          onError={fail}
          onHttpError={fail}
          onMessage={(message) => message === 'loaded' && setLoaded(true)}
          source={source}
          testID="campaigns-page"
        />
      )}
    </View>
  );
}

/** The page of the service on which a contact is added to a campaign. */
export function CampaignsWebView() {
  const { params } = useRoute<RouteProp<Pick<RouteParams, typeof RouteNames.CAMPAIGN_WEB_VIEW>>>();
  // A missing or empty id shows the error without preparing a token. The key remounts the page for
  // another contact, so neither `loaded` nor a failure carries over.
  return params?.contactId ? (
    <CampaignsPage contactId={params.contactId} key={params.contactId} />
  ) : (
    <LoadError />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, borderTopWidth: 1, borderTopColor: colors.colorGray30 },
});
