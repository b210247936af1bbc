/*
 * Draws the page that confirms an invoice and offers ways to send its payment link. It holds no
 * state: the props decide between an error page, placeholders and the full content, and presses go
 * back through `onPreview` and `onSend`. `PaymentPreviewScreen` renders one `SendOption` for each
 * entry of `ways`, and an option that cannot be used yet adds `TextRequirements` to say what is
 * missing.
 */
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Divider from '../../components/Divider.component';
import ErrorPage from '../../components/ErrorPage.component';
import LoadingPlaceholder from '../../components/LoadingPlaceholder.component';
import Page from '../../components/Page.component';
import { NOTES, PAYMENT_LINK } from '../../components/PlaceholderLayouts';
import Pressable from '../../components/Pressable.component';
import { Row } from '../../components/RowOrColumn.component';
import { formatCurrency } from '../../formatting/currency';
import { translate } from '../../i18n/translate';
import { PaymentPicture, SendOptionPicture } from '../../static/images/paymentPictures';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import type { RemoteInvoice } from '../moneyTypes';

/**
 * Holds the endings of the translation keys for each option's label and button, which differ for
 * `share`. `SendWay` is derived from these keys, so a new way starts here and also needs a
 * picture, a place in the container's lists and a branch in its `send`.
 */
const WAYS = {
  text: { text: 'text', button: 'text' },
  email: { text: 'email', button: 'email' },
  share: { text: 'sendViaOtherApps', button: 'send' },
} as const;

export type SendWay = keyof typeof WAYS;

interface Props {
  /** Null while the save runs, and after it has failed. */
  invoice: RemoteInvoice | null;
  /**
   * Read together with `invoice`: true shows placeholders, while false with a null invoice shows
   * the error page.
   */
  isLoading: boolean;
  contactName: string;
  userName: string;
  ways: SendWay[];
  hasPhoneNumber: boolean;
  /**
   * Concerns the user's own line, whereas `hasPhoneNumber` concerns the contact. Texting needs
   * both to be in order.
   */
  needsLineSetUp: boolean;
  onPreview: () => void;
  onSend: (way: SendWay) => void;
}

/**
 * Rendered only for an unavailable text option, so when the contact has a number, the missing
 * piece must be the user's line. Without a number, the first row asks for one, and the last
 * caption still appears if the line needs set-up too. With both missing, the user therefore sees
 * both hints.
 */
const TextRequirements = ({ hasPhoneNumber, needsLineSetUp }: Props) => (
  <>
    <Divider />
    <Row wrap="wrap">
      <Typography.caption strong>
        {translate(`invoicing.paymentPreview.${hasPhoneNumber ? 'oblRequired' : 'phoneNumberRequired'}`)}
      </Typography.caption>
      <Typography.caption strong type="link">
        {translate(hasPhoneNumber ? 'setItUp' : 'banners.addNumber')}
      </Typography.caption>
    </Row>
    {needsLineSetUp && (
      <Typography.caption type="subtle">{translate('invoicing.setUpObl')}</Typography.caption>
    )}
  </>
);

function SendOption({ way, ...props }: Props & { way: SendWay }) {
  // Only text can be unavailable. The option keeps its press handler even then, because pressing
  // it is what leads the user to the missing set-up or number.
  const isUnavailable = way === 'text' && (!props.hasPhoneNumber || props.needsLineSetUp);
  return (
    <Pressable
      onPress={() => props.onSend(way)}
      style={[styles.option, isUnavailable && styles.unavailable]}
      type="opacity"
    >
      <Row center="vertical">
        <SendOptionPicture way={way} />
        <Typography.body2 style={styles.optionText}>
          {translate(`invoicing.paymentPreview.sendOptions.${WAYS[way].text}`)}
        </Typography.body2>
        <Typography.body2 strong type={isUnavailable ? 'subtle' : 'link'}>
          {translate(`invoicing.paymentPreview.sendOptionButtons.${WAYS[way].button}`)}
        </Typography.body2>
      </Row>
      {isUnavailable && <TextRequirements {...props} />}
    </Pressable>
  );
}

export function PaymentPreviewScreen(props: Props) {
  const { invoice, isLoading, contactName: name, ways } = props;
  // Past this check a null invoice means that loading is under way, so the parts below that are
  // drawn after loading can count on an invoice.
  if (!invoice && !isLoading) return <ErrorPage text={translate('errors.generic')} />;
  // One element serves for both the subtitle and the preview link, since React elements are
  // immutable and can be rendered in several places.
  const placeholder = <LoadingPlaceholder customContainerPadding={0} isCentered type={PAYMENT_LINK} />;
  // An empty `ways`, as in a hand-over, removes the heading and the options but leaves the preview
  // link. While loading, the placeholder for the options is shown whatever `ways` holds. Once
  // loaded, the options follow the order of `ways`, and each way is its own key, so the list must
  // not repeat one.
  return (
    <Page contentContainerStyle={styles.content} isScrollView>
      <View style={styles.picture}>
        <PaymentPicture />
      </View>
      <Typography.header3Alt center>
        {translate('invoicing.paymentPreview.title', { name: props.userName })}
      </Typography.header3Alt>
      {isLoading ? (
        placeholder
      ) : (
        <Typography.body1 center>
          {translate('invoicing.paymentPreview.subtitle', {
            name,
            amount: formatCurrency(invoice?.totalDue),
          })}
        </Typography.body1>
      )}
      <Divider style={styles.divider} />
      <Typography.caption strong>{translate('invoicing.paymentPreview.previewInvoice')}</Typography.caption>
      {isLoading ? (
        placeholder
      ) : (
        <Pressable
          onPress={props.onPreview}
          style={styles.link}
          trackId={AnalyticsEvents.PREVIEW_INVOICE}
          type="opacity"
        >
          <Typography.body1 type="link">
            {translate('invoicing.paymentPreview.previewLink', { name })}
          </Typography.body1>
        </Pressable>
      )}
      {ways.length > 0 && (
        <>
          <Typography.caption strong>{translate('invoicing.paymentPreview.readyToSend')}</Typography.caption>
          <Typography.body1>{translate('invoicing.paymentPreview.readyToSendOptions')}</Typography.body1>
        </>
      )}
      {isLoading ? (
        <LoadingPlaceholder customContainerPadding={0} type={NOTES} />
      ) : (
        ways.map((way) => <SendOption {...props} key={way} way={way} />)
      )}
    </Page>
  );
}

/**
 * `unavailable` comes after `option` in the style array, so its two colours replace the green
 * ones, while the spacing and the border's width and radius still come from `option`.
 */
const styles = StyleSheet.create({
  content: { gap: spacing.s1, padding: spacing.s3 },
  picture: { alignItems: 'center' },
  divider: { marginVertical: spacing.s1 },
  link: { paddingTop: spacing.s0, paddingBottom: spacing.s3 },
  option: {
    gap: spacing.s1,
    padding: spacing.s2,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: colors.colorGreenOrva,
    backgroundColor: colors.colorGreenLightest,
  },
  unavailable: { borderColor: colors.colorGray30, backgroundColor: colors.colorWhite },
  optionText: { flex: 1, marginHorizontal: spacing.s2 },
});
