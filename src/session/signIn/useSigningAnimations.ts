import { Easing, useSharedValue, withTiming } from 'react-native-reanimated';

const OUT_MS = 200;
const IN_MS = 300;
const easing = Easing.bezier(0.42, 0, 1, 1);

/** Moves the submit button's two labels past each other when the screen changes between sign-up and log-in. */
export function useSigningAnimations({ isNewAccount }: { isNewAccount: boolean }) {
  // Only the first render's values initialize the shared values.
  const [signUp, login] = isNewAccount ? [1, 0] : [0, 1];
  const signUpFlex = useSharedValue(signUp);
  const signUpOpacity = useSharedValue(signUp);
  const loginFlex = useSharedValue(login);
  const loginOpacity = useSharedValue(login);

  /** Called before the mode changes: `isNewAccount` is the mode that is left. */
  const toggleLoginSignup = () => {
    const [nextSignUp, nextLogin] = isNewAccount ? [0, 1] : [1, 0];
    signUpFlex.set(withTiming(nextSignUp, { duration: OUT_MS, easing }));
    loginFlex.set(withTiming(nextLogin, { duration: OUT_MS, easing }));
    signUpOpacity.set(withTiming(nextSignUp, { duration: nextSignUp ? IN_MS : OUT_MS, easing }));
    loginOpacity.set(withTiming(nextLogin, { duration: nextLogin ? IN_MS : OUT_MS, easing }));
  };

  return { signUpFlex, loginFlex, signUpOpacity, loginOpacity, toggleLoginSignup };
}
