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
  const frameSize = useOpeningHeight() <= SHORT_WINDOW ? 150 : 200;
  const company = getUserCompany(user);
  return (
    <Page padded>
      <ScrollView contentContainerStyle={styles.card}>
        <View>
          <Typography.title center fsClass={FullStoryClasses.MASK} strong>
            {getUserDisplayName(user)}
          </Typography.title>
          {Boolean(company) && <Typography.body1 center>{company}</Typography.body1>}
        </View>
        <QRCode
          accessibilityLabel={translate('businessCardScreen.myBusinessCard')}
          logoUri={user?.emailSignatureURL}
          size={frameSize}
          value={vCard}
        />
        <Typography.title center strong>
          {formatPhoneNumber(businessNumber, false, true)}
        </Typography.title>
      </ScrollView>
      <Button
        iconName="share_ios"
        onPress={actions.shareByOtherApp}
        text={translate('businessCardScreen.shareOption.other')}
        verticalMargin={spacing.s0}
      />
      <Button
        onPress={actions.shareByText}
        outline
        text={translate('businessCardScreen.shareOption.text')}
        verticalMargin={spacing.s0}
      />
      <Button
        onPress={actions.shareByEmail}
        outline
        text={translate('businessCardScreen.shareOption.email')}
        verticalMargin={spacing.s0}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  card: { flexGrow: 1, justifyContent: 'center', gap: spacing.s4, paddingBottom: spacing.s3 },
});
