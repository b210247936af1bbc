/*
 * Lays out the user's business card: name and company, a QR code that holds the whole vCard, the
 * business number and three ways to share it. The component keeps no state and gets the vCard as
 * finished text, so its caller decides what the code contains. Only the card itself scrolls. The
 * three buttons are siblings of the scroll view and stay in place below it.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { FullStoryClasses } from '../../analytics/FullStoryService';
import Button from '../../components/Button.component';
import Page from '../../components/Page.component';
import QRCode from '../../components/QRCode.component';
import { formatPhoneNumber } from '../../formatting/phoneNumbers';
import { translate } from '../../i18n/translate';
import { getUserCompany, getUserDisplayName } from '../../session/userHelpers';
import { spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { SHORT_WINDOW, useOpeningHeight } from '../useOpeningHeight';
import type { CardUser } from './formatVCard';

interface Props {
  businessNumber?: string | null;
  user?: CardUser | null;
  vCard: string;
  shareByEmail: () => void;
  shareByOtherApp: () => void;
  shareByText: () => void;
}

export function BusinessCardScreen({ businessNumber, user, vCard, ...actions }: Props) {
  // A height of exactly SHORT_WINDOW still counts as short. A short window gets small buttons, a
  // QR code of 150 instead of 200 and the tight gap of `card`.
  const isShort = useOpeningHeight() <= SHORT_WINDOW;
  const look = { small: isShort, verticalMargin: spacing.s0 };
  // The company line is left out when this is empty, so no blank row separates the name from the
  // code.
  const company = getUserCompany(user);
  return (
    <Page padded>
      <ScrollView contentContainerStyle={[styles.card, !isShort && styles.roomy]}>
        <View>
          <Typography.title center fsClass={FullStoryClasses.MASK} strong>
            {getUserDisplayName(user)}
          </Typography.title>
          {Boolean(company) && <Typography.body1 center>{company}</Typography.body1>}
        </View>
        <QRCode
          accessibilityLabel={translate('businessCardScreen.myBusinessCard')}
          logoUri={user?.emailSignatureURL}
          size={isShort ? 150 : 200}
          value={vCard}
        />
        <Typography.title center strong>
          {formatPhoneNumber(businessNumber, false, true)}
        </Typography.title>
      </ScrollView>
      <Button
        {...look}
        iconName="share_ios"
        onPress={actions.shareByOtherApp}
        text={translate('businessCardScreen.shareOption.other')}
      />
      <Button
        {...look}
        onPress={actions.shareByText}
        outline
        text={translate('businessCardScreen.shareOption.text')}
      />
      <Button
        {...look}
        onPress={actions.shareByEmail}
        outline
        text={translate('businessCardScreen.shareOption.email')}
      />
    </Page>
  );
}

/**
 * `flexGrow` lets the content fill the scroll view, without which `justifyContent` would have no
 * spare height to centre in. `roomy` has to follow `card` in the style array, because the later
 * `gap` wins.
 */
const styles = StyleSheet.create({
  card: { flexGrow: 1, justifyContent: 'center', gap: spacing.s1 },
  roomy: { gap: spacing.s4, paddingBottom: spacing.s3 },
});
