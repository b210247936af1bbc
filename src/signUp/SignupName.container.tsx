import { use, useEffect } from 'react';
import { ProvisionContext } from './ProvisionContext';
import { LoginType, trimmedValue, type SignUpField } from './signUpFields';
import { SignupNameScreen } from './SignupName.screen';

export function ContextualSignupNameContainer({ isProvisioning }: { isProvisioning?: boolean }) {
  const context = use(ProvisionContext);
  const { clearProvisioningStore } = context;
  useEffect(() => clearProvisioningStore(), [clearProvisioningStore]);

  const setSignupNameInfo = (fields: SignUpField[]) => {
    context.setProvisionFirstName(trimmedValue(fields, LoginType.FIRST_NAME));
    context.setProvisionLastName(trimmedValue(fields, LoginType.LAST_NAME));
    context.setProvisionCompanyName(trimmedValue(fields, LoginType.BUSINESS_NAME));
  };

  return (
    <SignupNameScreen
      isProvisioning={isProvisioning}
      profileType={context.profileType}
      setSignupNameInfo={setSignupNameInfo}
      talon={context.talon}
    />
  );
}
