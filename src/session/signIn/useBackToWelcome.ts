import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { setParams } from '../../navigation/setParams';

/** The header's back arrow opens the welcome screen, also when the stack started further on. */
export function useBackToWelcome(): void {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  useEffect(() => {
    setParams(navigation)({ leftAction: NavigationShortcuts.showWelcomeScreen })();
  }, [isFocused, navigation]);
}
