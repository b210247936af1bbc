/*
 * Shows the finished setup: the new number between two bursts, followed by a checklist of places
 * to publish it. The screen holds no state; the number and the action of the button come in as
 * props. The button sits outside the scroll view, so it stays in place while the content scrolls.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import Button from '../../components/Button.component';
import Icon from '../../components/Icon.component';
import Page from '../../components/Page.component';
import { isNotchedIPhone } from '../../device/iPhone';
import { formatPhoneNumber } from '../../formatting/phoneNumbers';
import { translate } from '../../i18n/translate';
import { Burst } from '../../static/images/linePictures';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography, VTText } from '../../theme/Typography';
import { StepTitle } from './stepParts.component';

/**
 * Each entry is both the React key of its row and the last part of a messagingConfirmation text
 * key, so entries must be unique and have a translation. The const assertion keeps them as literal
 * types.
 */
const PLACES = ['socialMedia', 'website', 'businessCards', 'emailSignature', 'googleThumbtack'] as const;

type Props = { phoneNumber?: string | null; onDone: () => void };

export function MessagingSetupConfirmationScreen({ phoneNumber, onDone }: Props) {
  // The device check picks the type style here and the title text below, so a phone without a
  // notch gets monoNumberHeader2 together with titleIphone8.
  const BusinessNumber = isNotchedIPhone() ? Typography.monoNumberHeader1 : Typography.monoNumberHeader2;
  return (
    <Page padded>
      <ScrollView contentContainerStyle={styles.content}>
        <StepTitle>
          {translate(`messagingConfirmation.${isNotchedIPhone() ? 'title' : 'titleIphone8'}`)}
        </StepTitle>
        <Burst />
        <BusinessNumber center selectable strong>
          {formatPhoneNumber(phoneNumber, false, false)}
        </BusinessNumber>
        <Burst isTurned />
        <Typography.body1 center strong style={styles.description}>
          {translate('messagingConfirmation.description')}
        </Typography.body1>
        <View style={styles.places}>
          {PLACES.map((place) => (
            <View key={place} style={styles.place}>
              <Icon color={colors.colorGreenOrva} name="check_square_thick" size={16} />
              <VTText muted>{translate(`messagingConfirmation.${place}`)}</VTText>
            </View>
          ))}
        </View>
      </ScrollView>
      <Button onPress={onDone} text={translate('done')} />
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: spacing.s1 },
  description: { marginVertical: spacing.s3 },
  places: { gap: spacing.s2 },
  place: { flexDirection: 'row', alignItems: 'center', gap: spacing.s2 },
});
