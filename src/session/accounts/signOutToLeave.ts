import { useIsFocused } from '@react-navigation/native';
import { useBackKey } from '../../host/useBackKey';
import { NavigationService } from '../../navigation/NavigationService';
import { dispatch } from '../../state/access';
import { SessionActions } from '../../state/SessionActions';

export const signOut = (): void => void dispatch(SessionActions.logout());

/** Where only another account leads on, the back key ends the session, as the account list's button does. */
export function useSignOutByBackKey(isActive = true): void {
  useBackKey(useIsFocused() && isActive, () => {
    signOut();
    NavigationService.back();
  });
}
