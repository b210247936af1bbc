import { StyleSheet, View } from 'react-native';
import Button from '../components/Button.component';
import Form from '../components/Form.component';
import Icon from '../components/Icon.component';
import type { IconName } from '../components/iconGlyphMap';
import Pressable from '../components/Pressable.component';
import { translate } from '../i18n/translate';
import { colors, spacing } from '../theme/DesignSystem';
import { Typography } from '../theme/Typography';
import { ProfileType } from './signUpState';

type CardProps = { type: ProfileType; icon: IconName; onPress?: () => void };

const TypeCard = ({ type, icon, onPress }: CardProps) => (
  // Screen readers and the keyboard use the button inside.
  <Pressable
    accessible={false}
    accessibilityRole="none"
    onPress={onPress}
    style={styles.card}
    tabIndex={-1}
    trackId={`profile-type:${type}`}
  >
    <View style={styles.badge}>
      <Icon color={colors.colorDarkGreen} name={icon} size={28} />
    </View>
    <Typography.title strong>{translate(`login.profileTypes.${type}`)}</Typography.title>
    <Typography.body2 center type="subtle">
      {translate(`login.profileTypes.${type}Description`)}
    </Typography.body2>
    <Button
      accessibilityLabel={`${translate('login.profileTypes.select')} ${translate(`login.profileTypes.${type}`)}`}
      onPress={onPress}
      round
      text={translate('login.profileTypes.select')}
      verticalMargin={spacing.s0}
      wide
    />
  </Pressable>
);

type Props = { handleBusinessType?: () => void; handlePersonalType?: () => void };

export const ProfileTypeSelectScreen = ({ handleBusinessType, handlePersonalType }: Props) => (
  <Form padded>
    <Typography.header3Alt accessibilityRole="header" center>
      {translate('login.usingOrvaFor')}
    </Typography.header3Alt>
    <TypeCard icon="company" onPress={handleBusinessType} type={ProfileType.BUSINESS} />
    <TypeCard icon="profile" onPress={handlePersonalType} type={ProfileType.PERSONAL} />
  </Form>
);

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: spacing.s1,
    marginTop: spacing.s4,
    padding: spacing.s3,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: colors.colorGray40,
  },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 56,
    height: 56,
    borderRadius: 28,
    backgroundColor: colors.colorGreenLight,
  },
});
