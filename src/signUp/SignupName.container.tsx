import { use, useEffect } from 'react';
import { ProvisionContext } from './ProvisionContext';
import { SignupNameScreen, type SignupNames } from './SignupName.screen';

export function ContextualSignupNameContainer() {
  const context = use(ProvisionContext);
  const { clearProvisioningStore } = context;
  useEffect(() => clearProvisioningStore(), [clearProvisioningStore]);

  const setSignupNameInfo = ({ firstName, lastName, businessName }: SignupNames) => {
    context.setProvisionFirstName(firstName.trim());
    context.setProvisionLastName(lastName.trim());
    context.setProvisionCompanyName(businessName.trim());
  };

  return (
    <SignupNameScreen
      profileType={context.profileType}
      setSignupNameInfo={setSignupNameInfo}
      talon={context.talon}
    />
  );
}
