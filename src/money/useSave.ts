import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { SnackbarUtil } from '../components/overlays/SnackbarUtil';
import { translate } from '../i18n/translate';
import { NavigationService } from '../navigation/NavigationService';
import { getState } from '../state/access';
import type { OnSettled } from './moneyTypes';

/** Runs one save at a time. Offline it says so and starts nothing, so the form keeps what was typed. */
export function useSave<Saved>() {
  const navigation = useNavigation();
  const isRunning = useRef(false);
  const [isSaving, setIsSaving] = useState(false);

  /** Returns whether the save has started. */
  const save = (start: (onSettled: OnSettled<Saved>) => void, onSettled: OnSettled<Saved>): boolean => {
    if (isRunning.current) return false;
    if (!getState().session.isNetworkConnected) {
      SnackbarUtil.showSnackbar(translate('errors.checkConnection'));
      return false;
    }
    isRunning.current = true;
    setIsSaving(true);
    start((saved) => {
      isRunning.current = false;
      setIsSaving(false);
      onSettled(saved);
    });
    return true;
  };

  /** The user may have left during the save; going back again would close another screen. */
  const closeIfShown = (): void => {
    if (!navigation.isFocused()) return;
    isRunning.current = true;
    NavigationService.back();
  };

  return { isSaving, save, closeIfShown };
}
