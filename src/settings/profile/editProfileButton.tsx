/*
 * Renders the header's edit button, which opens the profile form; it is a plain render function,
 * so it can be handed to a header option.
 */
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { translate } from '../../i18n/translate';
import HeaderButton from '../../navigation/headers/HeaderButton.component';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';

export const renderEditProfileButton = () => (
  <HeaderButton
    onPress={NavigationShortcuts.showEditCurrentUserDetails}
    position="right"
    text={translate('edit')}
    testID="Edit profile Button"
    trackId={AnalyticsEvents.EDIT_USER_PROFILE}
    type="text"
  />
);
