/*
 * Draws the submit button of the e-mail form as two labels sharing one row. Their widths and
 * opacities come from shared values that the parent's hook provides, so the shift between them
 * runs as an animated style rather than through state. While the account is being checked, a
 * spinner lies over the button.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import Pressable from '../../components/Pressable.component';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import type { useSigningAnimations } from './useSigningAnimations';

interface IndicatorProps {
  /**
   * Decides whether the spinner is rendered at all, whereas animating only sets whether it turns.
   */
  loading: boolean;
  animating: boolean;
}

/** Covers its parent while something runs. */
export const AbsoluteActivityIndicator = ({ loading, animating }: IndicatorProps) =>
  loading ? <ActivityIndicator animating={animating} style={StyleSheet.absoluteFill} /> : null;

function Label({
  flex,
  opacity,
  text,
}: {
  flex: SharedValue<number>;
  opacity: SharedValue<number>;
  text: string;
}) {
  // Works together with the zero flexBasis in the label style: the row is divided purely by the
  // ratio of the two values. With 1 and 0 the first label gets the full width and the second none,
  // and the hidden overflow clips its text.
  const share = useAnimatedStyle(() => ({ flexGrow: flex.value, opacity: opacity.value }));
  return (
    <Animated.View style={[styles.label, share]}>
      <Typography.title color={colors.colorWhite} numberOfLines={1} weight="500">
        {text}
      </Typography.title>
    </Animated.View>
  );
}

interface Props {
  /**
   * Taken from the hook's return type, so a renamed value there shows up as a type error here.
   */
  animations: ReturnType<typeof useSigningAnimations>;
  isCheckingAccount: boolean;
  isNewAccount: boolean;
  onPress: () => void;
}

export function SubmitEmail({ animations, isCheckingAccount, isNewAccount, onPress }: Props) {
  const { signUpFlex, signUpOpacity, loginFlex, loginOpacity } = animations;
  return (
    <View style={styles.row}>
      <Pressable
        accessibilityLabel={translate('login.submitEmail')}
        onPress={onPress}
        style={styles.button}
        type="opacity"
      >
        <Label flex={signUpFlex} opacity={signUpOpacity} text={translate('login.signUp')} />
        <Label
          flex={loginFlex}
          opacity={loginOpacity}
          text={translate(isNewAccount ? 'login.signUp' : 'login.logIn')}
        />
      </Pressable>
      <AbsoluteActivityIndicator animating={isCheckingAccount} loading={isCheckingAccount} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: spacing.s8 },
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    overflow: 'hidden',
    borderRadius: 50,
    backgroundColor: colors.colorBlack,
  },
  label: { flexBasis: 0, alignItems: 'center', overflow: 'hidden' },
});
