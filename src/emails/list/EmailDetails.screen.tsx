/*
 * Renders an e-mail's header lines and its body, which is filtered by cleanHtml and wrapped in a
 * page of its own. Taps on links come back from that page as messages, and openLink decides which
 * of them to open.
 */
import { Buffer } from 'buffer';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import DateTime from '../../components/DateTime.component';
import Divider from '../../components/Divider.component';
import ErrorPage from '../../components/ErrorPage.component';
import Page from '../../components/Page.component';
import type { Email } from '../../database/models/Email';
import { openUrl } from '../../device/openUrl';
import { HtmlView } from '../../host/htmlView';
import { translate } from '../../i18n/translate';
import { spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { escapeHtml } from '../../utils/escapeHtml';
import { logError } from '../../utils/logError';
import { buildPage, cleanHtml } from '../html/safeHtml';

const STYLE =
  'html { font: 1.2rem sans-serif; } body { margin: 16px; overflow-wrap: anywhere; } img { max-width: 100%; }';

/** No link loads in the view: a tapped one goes to the app. */
const SCRIPT = `
addEventListener('click', (event) => {
  event.preventDefault();
  const link = event.target.closest('a, area');
  if (link) post(link.getAttribute('href') || '');
});
`;

/**
 * The address comes from the e-mail's markup, so its scheme is checked first. An upper-case HTTPS
 * passes, as case is ignored, while an empty href, a relative path or a javascript scheme is
 * dropped without a log entry.
 */
function openLink(address: string): void {
  if (/^(https?:\/\/|mailto:|tel:)/i.test(address))
    openUrl(address).catch((error) => logError('Unable to open a link', error));
}

export function EmailDetailsScreen({ email, hasFailed }: { email: Email | null; hasFailed: boolean }) {
  const { htmlContent, plainContent } = email ?? {};
  // Stands before the check for a missing e-mail because hooks must run in the same order on each
  // render; without an e-mail the body is empty. The memo also keeps the nonce, and so the whole
  // document, the same when hasFailed alone changes. Plain text is escaped so that typed brackets
  // are seen as text, and cleanHtml turns line breaks into breaks where it finds no tag.
  const html = useMemo(() => {
    const body = htmlContent
      ? Buffer.from(htmlContent, 'base64').toString('utf8')
      : escapeHtml(plainContent ?? '');
    return buildPage({ style: STYLE, body: cleanHtml(body), script: SCRIPT });
  }, [htmlContent, plainContent]);

  if (!email)
    return (
      <Page padded>
        <Typography.header4 strong>{translate('email.webviewError')}</Typography.header4>
      </Page>
    );
  // A failed request brings up the error page if no body is stored; a stored one stays readable.
  // The header lines are shown in both cases.
  return (
    <Page>
      <View style={styles.header}>
        <Typography.header4 fsClass="fs-mask" numberOfLines={4} strong>
          {email.subject}
        </Typography.header4>
        <Typography.body2 type="subtle">{`${translate('email.to')} ${email.sentToAddress ?? ''}`}</Typography.body2>
        <Typography.body2 type="subtle">{`${translate('email.from')} ${email.sentFromAddress ?? ''}`}</Typography.body2>
        <DateTime dateTime={email.sentDate} muted size={2} type="long" />
      </View>
      <Divider />
      {hasFailed && !htmlContent && !plainContent ? (
        <ErrorPage text={translate('errors.generic')} />
      ) : (
        <HtmlView html={html} onMessage={openLink} testID="email-body" title={translate('email.email')} />
      )}
    </Page>
  );
}

const styles = StyleSheet.create({ header: { gap: spacing.s0, padding: spacing.s3 } });
