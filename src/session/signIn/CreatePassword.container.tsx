/*
 * Feeds the password step from its surroundings: the username and the password setter come from
 * the sign-up context, while accepted terms go to the app store as a dispatched action. The screen
 * itself thus touches neither context nor store.
 */
import { use, type ComponentProps } from 'react';
import { ProvisionContext } from '../../signUp/ProvisionContext';
import { AppActions } from '../../state/AppActions';
import { useDispatch } from '../../state/hooks';
import { CreatePasswordScreen } from './CreatePassword.screen';

export const CreatePasswordContainer = (props: ComponentProps<typeof CreatePasswordScreen>) => (
  <CreatePasswordScreen {...props} />
);

export default function ContextualCreatePasswordContainer() {
  const { username, setProvisionPassword } = use(ProvisionContext);
  const dispatch = useDispatch();
  return (
    <CreatePasswordContainer
      setProvisionPassword={setProvisionPassword}
      stashTermsInfo={(terms) => dispatch(AppActions.stashTermsInfo(terms))}
      username={username}
    />
  );
}
