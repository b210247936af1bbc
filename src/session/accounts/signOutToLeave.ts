import { useIsFocused } from '@react-navigation/native';
import { useBackKey } from '../../host/useBackKey';
import { NavigationService } from '../../navigation/NavigationService';
import { dispatch } from '../../state/access';
import { SessionActions } from '../../state/SessionActions';

export const signOut = (): void => void dispatch(SessionActions.logout());

/** Without an account to open, the back key ends the session, as the header's button does. */
export function useSignOutByBackKey(): void {
  useBackKey(useIsFocused(), () => {
    signOut();
    NavigationService.back();
  });
}
