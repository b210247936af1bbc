import { use } from 'react';
import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { AnalyticsIdentity, IdentityType } from '../analytics/AnalyticsIdentity';
import { NavigationShortcuts } from '../navigation/NavigationShortcuts';
import { capitalize } from '../utils/capitalize';
import { ProfileTypeSelectScreen } from './ProfileTypeSelect.screen';
import { ProvisionContext } from './ProvisionContext';
import { ProfileType } from './signUpState';

export function ProfileTypeSelectContainer() {
  const { setProvisionProfileType } = use(ProvisionContext);

  const handleProfileType = (type: ProfileType) => {
    if (!setProvisionProfileType(type)) return;
    const profileType = capitalize(type);
    AnalyticsIdentity.identify(IdentityType.PROFILE_TYPE, profileType);
    Analytics.trackEvent(AnalyticsEvents.PROFILE_TYPE_SUBMITTED, { profileType });
    NavigationShortcuts.showSignupName();
  };

  return (
    <ProfileTypeSelectScreen
      handleBusinessType={() => handleProfileType(ProfileType.BUSINESS)}
      handlePersonalType={() => handleProfileType(ProfileType.PERSONAL)}
    />
  );
}
