import { useNavigation, usePreventRemove, useRoute, type NavigationAction } from '@react-navigation/native';
import { useRef } from 'react';
import { confirm } from '../device/confirm';
import { translate } from '../i18n/translate';
import { isSameInput } from '../utils/isSameInput';

const BACK_ACTIONS = ['GO_BACK', 'POP', 'POP_TO_TOP'];

/**
 * Whether Cancel, the back key or the end of a flow closes the form. Anything else comes from a link, a notification or
 * a shortcut, or easily happens by accident: a flick, or a tap on the open tab, for which the stack names itself as the
 * target.
 */
const isGoingBack = ({ type, target }: NavigationAction): boolean => BACK_ACTIONS.includes(type) && !target;

const askToDiscard = (): Promise<boolean> =>
  confirm({
    title: translate('cancelAddContactAlert.leaveAndDiscard'),
    message: translate('cancelAddContactAlert.leaveAndDiscardMessage'),
    cancelText: translate('cancelAddContactAlert.goBackButton'),
    confirmText: translate('cancelAddContactAlert.leaveAndDiscardButton'),
  });

interface Options {
  /** Everything in the form that would be lost. */
  input: unknown;
  /** The same as the form was opened, or as it is stored. Without it the form was opened empty. */
  opened?: unknown;
  /** Whether Cancel and the back key ask as well. */
  asksOnBack?: boolean;
  /** Resolves with whether the form may close. */
  ask?: () => Promise<boolean>;
}

/**
 * Asks before a form with changed input is removed, whatever removes it. Call the returned function once the input
 * is saved, so that the form closes without the question. A sign-out asks nothing.
 */
export function useAskBeforeLeaving({ input, opened, asksOnBack = false, ask = askToDiscard }: Options) {
  const navigation = useNavigation();
  const { key } = useRoute();
  const isSaved = useRef(false);
  /** While the question is open, the latest attempt to leave is the one that it decides. */
  const attempt = useRef<NavigationAction | null>(null);
  const isChanged = !isSameInput(input, opened);

  const leave = async (action: NavigationAction): Promise<void> => {
    const shouldAsk = isGoingBack(action) ? asksOnBack : isChanged;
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
