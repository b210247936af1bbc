import { useNavigation, usePreventRemove, useRoute, type NavigationAction } from '@react-navigation/native';
import { useRef } from 'react';
import { confirm } from '../device/confirm';
import { translate } from '../i18n/translate';

/**
 * What Cancel, the back key, a swipe and the end of a flow dispatch. Anything else comes from a link, a notification or
 * a shortcut.
 */
const BACK_ACTIONS = ['GO_BACK', 'POP', 'POP_TO_TOP'];

const askToDiscard = (): Promise<boolean> =>
  confirm({
    title: translate('cancelAddContactAlert.leaveAndDiscard'),
    message: translate('cancelAddContactAlert.leaveAndDiscardMessage'),
    cancelText: translate('cancelAddContactAlert.goBackButton'),
    confirmText: translate('cancelAddContactAlert.leaveAndDiscardButton'),
  });

interface Options {
  /** Whether the form holds input that would be lost. */
  isChanged: boolean;
  /** Whether Cancel and the back key ask as well. */
  asksOnBack?: boolean;
  /** Resolves with whether the form may close. */
  ask?: () => Promise<boolean>;
}

/**
 * Asks before a form with unsaved input is removed, whatever removes it. Call the returned function once the input
 * is saved, so that the form closes without the question. A sign-out asks nothing.
 */
export function useAskBeforeLeaving({ isChanged, asksOnBack = false, ask = askToDiscard }: Options) {
  const navigation = useNavigation();
  const { key } = useRoute();
  const isSaved = useRef(false);
  /** While the question is open, the latest attempt to leave is the one that it decides. */
  const attempt = useRef<NavigationAction | null>(null);

  const leave = async (action: NavigationAction): Promise<void> => {
    const shouldAsk = BACK_ACTIONS.includes(action.type) ? asksOnBack : isChanged;
    if (isSaved.current || !shouldAsk) return navigation.dispatch(action);
    const isAsking = attempt.current !== null;
    attempt.current = action;
    if (isAsking) return;
    const mayLeave = await ask();
    const latest = attempt.current;
    attempt.current = null;
    // An answer can take its time, as a draft that is saved first.
    const isOpen = navigation.getState()?.routes.some((route) => route.key === key);
    if (mayLeave && isOpen) navigation.dispatch(latest);
  };
  usePreventRemove(isChanged || asksOnBack, ({ data }) => void leave(data.action));

  return (): void => {
    isSaved.current = true;
  };
}
