import { useEffect } from 'react';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { useDispatch } from '../../state/hooks';
import { SessionActions } from '../../state/SessionActions';
import { useAccounts } from '../sessionHooks';
import { AccountListScreen } from './AccountList.screen';

export function AccountListScreenContainer() {
  const accounts = useAccounts();
  const dispatch = useDispatch();
  useHeaderActions({ leftAction: () => dispatch(SessionActions.logout()) });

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
