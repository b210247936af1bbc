import { Easing, useSharedValue, withTiming } from 'react-native-reanimated';

const OUT = 200;
const IN = 300;
const easing = Easing.bezier(0.42, 0, 1, 1);

/** Moves the submit button's two labels past each other when the screen changes between sign-up and log-in. */
export function useSigningAnimations({ isNewAccount }: { isNewAccount: boolean }) {
  // Shared values keep what they were given at the first draw.
  const [signUp, login] = isNewAccount ? [1, 0] : [0, 1];
  const signUpFlex = useSharedValue(signUp);
  const signUpOpacity = useSharedValue(signUp);
  const loginFlex = useSharedValue(login);
  const loginOpacity = useSharedValue(login);

  /** Called before the mode changes: `isNewAccount` is the mode that is left. */
  const toggleLoginSignup = () => {
    const [nextSignUp, nextLogin] = isNewAccount ? [0, 1] : [1, 0];
    signUpFlex.set(withTiming(nextSignUp, { duration: OUT, easing }));
    loginFlex.set(withTiming(nextLogin, { duration: OUT, easing }));
    signUpOpacity.set(withTiming(nextSignUp, { duration: nextSignUp ? IN : OUT, easing }));
    loginOpacity.set(withTiming(nextLogin, { duration: nextLogin ? IN : OUT, easing }));
  };

  return { signUpFlex, loginFlex, signUpOpacity, loginOpacity, toggleLoginSignup };
}
