/*
 * Shows one online payment method as a card with its title, brand labels and a switch. When the
 * method is allowed, the switch reports to `onChange` and the card waits for the new `isOn` from
 * its owner. Otherwise the switch is disabled, and a press on it opens an alert that leads to the
 * verification page in the web application.
 */
import { StyleSheet, View } from 'react-native';
import Pressable from '../../components/Pressable.component';
import { Row } from '../../components/RowOrColumn.component';
import { getThumbColor, getTrackColor } from '../../components/switchColors';
import { settings } from '../../config/settings';
import { openUrl } from '../../device/openUrl';
import { showAlert } from '../../host/alert';
import { Switch } from '../../host/switch';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';

/**
 * The keys define the accepted `kind` values and are also built into translation keys: `wePay`
 * leads to `invoicing.wePayDialog.title`. A new entry therefore needs its own dialog texts.
 */
const METHODS = {
  wePay: { title: 'invoicing.creditCards', brands: ['Mastercard', 'Visa', 'Discover', 'Amex'] },
  payPal: { title: 'invoicing.payPal', brands: ['PayPal', 'Venmo'] },
} as const;
/**
 * Starts with a slash because it is appended directly to `settings.webApp`.
 */
const VERIFICATION_PATH = '/communication/business-line/setup/verify-business-info';

interface Props {
  kind: keyof typeof METHODS;
  isAllowed: boolean;
  /**
   * May be true while `isAllowed` is false. The switch then stands at on, but the card keeps its
   * neutral border and background.
   */
  isOn: boolean;
  onChange: (isOn: boolean) => void;
}

const showSetupDialog = (kind: Props['kind']): void =>
  showAlert(translate(`invoicing.${kind}Dialog.title`), translate(`invoicing.${kind}Dialog.description`), [
    // `openUrl` reports its own failure.
    {
      text: translate(`invoicing.${kind}Dialog.ok`),
      // The `catch` keeps a failed opening from becoming an unhandled promise rejection.
      onPress: () => openUrl(settings.webApp + VERIFICATION_PATH).catch(() => undefined),
    },
  ]);

export function PaymentMethodCard({ kind, isAllowed, isOn, onChange }: Props) {
  const title = translate(METHODS[kind].title);
  // Built once for both branches below. Spreading `false` adds nothing, so the grey replaces the
  // track colour of the off position only when the method is not allowed.
  const toggle = (
    <Switch
      accessibilityLabel={title}
      disabled={!isAllowed}
      onValueChange={onChange}
      thumbColor={getThumbColor(isOn)}
      trackColor={{ ...getTrackColor(), ...(!isAllowed && { false: colors.colorGray20 }) }}
      value={isOn}
    />
  );
  // `pointerEvents="none"` lets touches pass by the disabled switch to the surrounding
  // `Pressable`, which would otherwise not receive them.
  return (
    <View style={[styles.card, isAllowed && (isOn ? styles.on : styles.off)]}>
      <View style={styles.texts}>
        <Typography.body1>{title}</Typography.body1>
        <Row wrap="wrap" style={styles.brands}>
          {METHODS[kind].brands.map((brand) => (
            <Typography.caption key={brand} strong style={styles.brand} type="accent">
              {brand}
            </Typography.caption>
          ))}
        </Row>
      </View>
      {isAllowed ? (
        toggle
      ) : (
        <Pressable
          accessibilityLabel={translate(`invoicing.${kind}Dialog.title`)}
          hitSlop={20}
          onPress={() => showSetupDialog(kind)}
        >
          <View pointerEvents="none">{toggle}</View>
        </Pressable>
      )}
    </View>
  );
}

/**
 * `on` and `off` come after `card` in the style array, so their colours win.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: spacing.s3,
    marginVertical: spacing.s1,
    padding: spacing.s3,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: colors.colorGray30,
    backgroundColor: colors.colorWhite,
  },
  on: { borderColor: colors.colorGreenOrva, backgroundColor: colors.colorGreenLightest },
  off: { borderColor: colors.colorGray70 },
  texts: { flex: 1, gap: spacing.s1 },
  brands: { gap: spacing.s0 },
  brand: {
    paddingHorizontal: spacing.s0,
    borderWidth: 1,
    borderRadius: 3,
    borderColor: colors.colorGray30,
    backgroundColor: colors.colorWhite,
  },
});
