import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';

/** Opens the choice of a number for an account that has given up its own. */
export const chooseNewNumber = (): void =>
  NavigationShortcuts.showChooseAreaCode({ isMobileSignup: false, isChangingNumber: true });
