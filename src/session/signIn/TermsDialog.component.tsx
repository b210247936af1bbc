/*
 * Presents the legal documents for a new account together with one button that accepts them. Each
 * row opens its document inside the app and records which one was chosen; accepting closes the
 * sheet and then runs the caller's handler. The props are all optional, so without a sheet or a
 * handler the matching step is simply skipped.
 */
import { StyleSheet, View } from 'react-native';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Button from '../../components/Button.component';
import ButtonWithIcon from '../../components/ButtonWithIcon.component';
import Icon from '../../components/Icon.component';
import Pressable from '../../components/Pressable.component';
import { openUrlInApp } from '../../device/openUrl';
import { translate, type TextKey } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { logError } from '../../utils/logError';
import { TERMS_URL, TermsType } from '../legalTerms';

/**
 * Label and type pairs in display order. The type selects the address, goes into the click event
 * and serves as the React key, so a type must not appear twice.
 */
const DOCUMENTS: [label: TextKey, type: TermsType][] = [
  ['termsDialog.orvaTerms', TermsType.ORVA_TOU],
  ['termsDialog.oblTerms', TermsType.OBL_TOS],
  ['termsDialog.privacy', TermsType.PRIVACY_POLICY],
];

interface Props {
  closeBottomSheet?: () => void;
  /**
   * Changes the accept button's radius, shade and size together; when absent, the radius is left
   * to Button.
   */
  darkButton?: boolean;
  handleAcceptTerms?: () => void;
  trackSource?: string;
}

/** The legal terms of a new account, shown in the bottom sheet. */
export function TermsDialog({ closeBottomSheet, darkButton, handleAcceptTerms, trackSource }: Props) {
  const goToTermsLink = (type: TermsType) => {
    // Not awaited: a failure is only logged, and the click below is tracked whether or not the
    // document opens.
    openUrlInApp(TERMS_URL[type]).catch((error) => logError('Unable to open the terms', error));
    Analytics.trackClick(AnalyticsEvents.TOS, { source: trackSource, type });
  };

  const onAcceptTerms = () => {
    // Closing comes first because the handler may navigate, as it does in the password step, and
    // the sheet should not linger over the next screen.
    closeBottomSheet?.();
    handleAcceptTerms?.();
  };

  return (
    <View style={styles.dialog}>
      <Typography.body1 center strong>
        {translate('termsDialog.description')}
      </Typography.body1>
      <View style={styles.privacy}>
        <ButtonWithIcon
          backgroundColor={colors.colorWhite}
          iconColor={colors.colorDarkGreen}
          iconSize={16}
          name="locked-lock-filled"
          size={32}
        />
        <Typography.body2 strong style={styles.blurb}>
          {translate('termsDialog.privacyBlurb')}
        </Typography.body2>
      </View>
      {DOCUMENTS.map(([label, type]) => (
        <Pressable key={type} onPress={() => goToTermsLink(type)} style={styles.document} type="opacity">
          <Typography.body1 type="link">{translate(label)}</Typography.body1>
          <Icon color={Typography.colors.link} name="chevron_right" />
        </Pressable>
      ))}
      <Button
        borderRadius={darkButton ? 48 : undefined}
        darkGray={darkButton}
        medium={darkButton}
        onPress={onAcceptTerms}
        text={translate('termsDialog.gotIt')}
        trackId="terms-dialog:agree"
      />
    </View>
  );
}

/**
 * React Native doesn't shrink flex children by default, so without flexShrink a long blurb would
 * run out of the row instead of wrapping beside the icon. The minimum height keeps the document
 * rows easy to tap.
 */
const styles = StyleSheet.create({
  dialog: { padding: spacing.s3, gap: spacing.s2 },
  privacy: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.s2,
    padding: spacing.s3,
    borderRadius: 10,
    backgroundColor: colors.colorGreenLight,
  },
  blurb: { flexShrink: 1 },
  document: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
});
