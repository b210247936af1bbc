/*
 * Connects the account list to the store: it reads the accounts, records one analytics event when
 * the screen mounts, and dispatches the chosen account, from which the sagas open it. The back key
 * signs the user out, since no account is open yet to return to.
 */
import { useEffect } from 'react';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { useDispatch } from '../../state/hooks';
import { SessionActions } from '../../state/SessionActions';
import { useAccounts } from '../sessionHooks';
import { AccountListScreen } from './AccountList.screen';
import { useSignOutByBackKey } from './signOutToLeave';

export function AccountListScreenContainer() {
  const accounts = useAccounts();
  const dispatch = useDispatch();
  useSignOutByBackKey();

  useEffect(() => {
    Analytics.trackEvent(eventName(AnalyticsEvents.SIGN_IN, AnalyticsEvents.VIEW_ACCOUNTS));
  }, []);

  return (
    <AccountListScreen
      accountList={accounts}
      onSelect={(account) => dispatch(SessionActions.setAccount(account))}
    />
  );
}
