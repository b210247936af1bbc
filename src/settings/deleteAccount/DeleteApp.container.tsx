/*
 * Connects the delete page to the store: it reads the open account's id and the busy flag, and
 * gives the screen a callback that dispatches the deletion for that id, which the saga then
 * carries out.
 */
import { getOpenAccountId } from '../../session/sessionSelectors';
import { useAppSelector } from '../../state/hooks';
import { DeleteAppScreen } from './DeleteApp.screen';
import { deleteAppId } from './deleteAppIdSaga';

export function DeleteAppContainer() {
  const appId = useAppSelector((state) => getOpenAccountId(state) || 'Unknown');
  // After a success the button stays busy until the sign-out has ended.
  const isDeletingAccount = useAppSelector(({ accountDetails }) =>
    Boolean(accountDetails.isDeletingAccount || accountDetails.isDeletingAccountSuccessful),
  );
  return <DeleteAppScreen deleteOrvaApp={() => deleteAppId(appId)} isDeletingAccount={isDeletingAccount} />;
}
