/*
 * Edits the user's profile in a form that is filled once, from the store, and saved from the
 * header button. `ProfileEditor` keeps the sections and the photo as local state beside the values
 * they were opened with; the difference decides whether leaving needs a question. Saving
 * dispatches the changed fields, and the photo only if it was touched.
 */
import { useEffect, useState } from 'react';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import LoadingPlaceholder from '../../components/LoadingPlaceholder.component';
import { CONTACTS } from '../../components/PlaceholderLayouts';
import { LocaleActions } from '../../locales/LocaleActions';
import { useAskBeforeLeaving } from '../../navigation/useAskBeforeLeaving';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { useCurrentUser } from '../../session/sessionHooks';
import { getCurrentUser } from '../../session/sessionSelectors';
import { UserActions } from '../../session/UserActions';
import { dispatch, getState } from '../../state/access';
import { useRunOnce } from '../../utils/useRunOnce';
import { EditCurrentUserDetailsScreen } from './EditCurrentUserDetails.screen';
import { showProfilePhotoSheet, trackProfileClick, type ProfilePhoto } from './profilePhotoSheet';
import {
  adjustFieldsOnUser,
  getEditUserSections,
  getUser,
  validate,
  type ProfileSection,
} from './userProfileForm';

/**
 * The phone number lives on the session's phone account, not on the user, so it is added before
 * the sections are built.
 */
function openForm(): ProfileSection[] {
  const state = getState();
  const user = { ...getCurrentUser(state), orvaPhoneNumber: state.session.phoneAccount?.phoneNumber };
  return getEditUserSections({ currentUser: adjustFieldsOnUser(user) });
}

/**
 * Provinces are read at this moment because the address field loads them while the form is open;
 * `getUser` needs them to turn a label such as 'Ontario' into 'ON'. Untouched photo data is
 * undefined, which makes `photo` false, and spreading false adds nothing. A removed photo has
 * null, which is sent.
 */
function save(sections: ProfileSection[], { data, path }: ProfilePhoto): void {
  const { provinces } = getState().locales;
  const changes = getUser({ formSections: sections, onlyUpdates: true, provinces });
  const photo = data !== undefined && { profilePhoto: data, emailSignatureURL: path };
  dispatch(UserActions.updateProfile({ ...changes, ...photo }));
  trackProfileClick(AnalyticsEvents.DONE);
}

function ProfileEditor() {
  const currentUser = useCurrentUser();
  // The opened values must stay the same for the form's whole life, as the question before leaving
  // compares against them.
  const [opened] = useState(openForm);
  const [sections, setSections] = useState(opened);
  const [openedPhoto] = useState<ProfilePhoto>({ path: currentUser.emailSignatureURL });
  const [photo, setPhoto] = useState(openedPhoto);
  const rightAction = useRunOnce(async () => {
    save(sections, photo);
    return true;
  });
  useAskBeforeLeaving({ input: [sections, photo], opened: [opened, openedPhoto] });
  useHeaderActions({ disabled: !validate(sections).isValid, rightAction });
  // `void` keeps the dispatch result from being returned to React as a clean-up function.
  useEffect(() => void dispatch(LocaleActions.listCountries()), []);

  return (
    <EditCurrentUserDetailsScreen
      currentUser={currentUser}
      onEditAvatar={() => showProfilePhotoSheet(photo, setPhoto)}
      photoPath={photo.path}
      sections={sections}
      setSections={setSections}
    />
  );
}

/** The form waits for the user's profile: saved without it, its empty fields would replace the service's values. */
export function EditCurrentUserDetailsContainer() {
  const isLoaded = useCurrentUser().id !== null;
  // Asks for the profile on mount if it is absent. The editor mounts after the id has arrived, so
  // its one-time initial values come from a loaded user.
  useEffect(() => {
    if (!isLoaded) dispatch(UserActions.fetchCurrent());
  }, [isLoaded]);
  return isLoaded ? <ProfileEditor /> : <LoadingPlaceholder type={CONTACTS} />;
}
