import { settings } from '../../config/settings';
import { WebView } from '../../host/webView';

/** The web application's form with which a business registers for sending texts. */
export const BusinessWebViewContainer = () => (
  <WebView source={{ uri: `${settings.webApp}/communication/business-line/setup/verify-business-info` }} />
);
