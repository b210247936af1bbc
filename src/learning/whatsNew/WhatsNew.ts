import { isPhoneAccountAllowed } from '../../flags/lineChecks';
import { getLastViewedVersion } from '../../session/sessionSelectors';
import { dispatch, getState } from '../../state/access';
import { SessionActions } from '../../state/SessionActions';

const CURRENT_VERSION = 2.7;

const checkHasSeenCurrentVersion = (): boolean => getLastViewedVersion(getState()) === CURRENT_VERSION;

/** Whether the user has seen the notes of the current release. */
export const WhatsNew = {
  CURRENT_VERSION,
  checkHasSeenCurrentVersion,
  /** This release is not announced by a prompt. */
  show: (): void => {},
  showIfUnseen: (): void => {
    if (!checkHasSeenCurrentVersion() && isPhoneAccountAllowed()) WhatsNew.show();
  },
  setViewed: (): void => void dispatch(SessionActions.setLastViewVersion(CURRENT_VERSION)),
};
