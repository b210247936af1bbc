import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { setParams } from '../../navigation/setParams';
import { useDispatch } from '../../state/hooks';
import { SessionActions } from '../../state/SessionActions';
import { useAccounts } from '../sessionHooks';
import { AccountListScreen } from './AccountList.screen';

export function AccountListScreenContainer() {
  const accounts = useAccounts();
  const dispatch = useDispatch();
  const navigation = useNavigation();

  useEffect(() => {
    Analytics.trackEvent(`${AnalyticsEvents.SIGN_IN} - ${AnalyticsEvents.VIEW_ACCOUNTS}`);
    setParams(navigation)({ leftAction: () => dispatch(SessionActions.logout()) })();
  }, [dispatch, navigation]);

  return (
    <AccountListScreen
      accountList={accounts}
      onSelect={(account) => dispatch(SessionActions.setAccount(account))}
    />
  );
}
