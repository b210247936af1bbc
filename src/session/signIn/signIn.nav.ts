import { signUpStepOptions } from '../../navigation/headers/stepHeader.component';
import { RouteNames, type RouteName } from '../../navigation/routes';
import { backArrow, modalEntry, type ScreenEntry } from '../../navigation/screenEntry.component';
import { BioAuthService } from './BioAuthService';
import ContextualCreatePasswordContainer from './CreatePassword.container';
import { ContextualWelcomeContainer } from './SignIn.container';
import { WelcomeContainer } from './Welcome.container';

/** With credentials stored for biometric sign-in, the stack starts at the sign-in form. */
export const getPreLoginRoute = async (): Promise<RouteName> =>
  (await BioAuthService.hasBioAuthCredentials()) ? RouteNames.SIGNING : RouteNames.WELCOME;

export const WelcomeEntry = modalEntry(
  RouteNames.WELCOME,
  () => WelcomeContainer,
  // Coming back from the e-mail form, this card enters at the left edge.
  () => ({
    slide: 'fromRight',
    options: { headerTransparent: true, gestureDirection: 'horizontal-inverted' },
  }),
);

export const SigningEntry = modalEntry(
  RouteNames.SIGNING,
  () => ContextualWelcomeContainer,
  ({ leftAction }) => ({ left: backArrow({ onPress: leftAction }), slide: 'fromRight' }),
);

export const CreatePasswordEntry: ScreenEntry = {
  name: RouteNames.CREATE_PASSWORD,
  getComponent: () => ContextualCreatePasswordContainer,
  options: signUpStepOptions(1),
};
