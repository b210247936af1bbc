import { use } from 'react';
import { ProvisionContext } from '../../signUp/ProvisionController.component';
import { AppActions } from '../../state/AppActions';
import { useDispatch } from '../../state/hooks';
import { CreatePasswordScreen } from './CreatePassword.screen';

export default function ContextualCreatePasswordContainer() {
  const { username, setProvisionPassword } = use(ProvisionContext);
  const dispatch = useDispatch();
  return (
    <CreatePasswordScreen
      setProvisionPassword={setProvisionPassword}
      stashTermsInfo={(terms) => dispatch(AppActions.stashTermsInfo(terms))}
      username={username}
    />
  );
}
