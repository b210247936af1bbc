import { createContext } from 'react';
import type { ProfileType } from './signUpState';

/** What somebody who signs up has entered so far. */
export interface SignUpValues {
  carrier?: string | null;
  companyName?: string;
  firstName?: string;
  lastName?: string;
  username?: string;
  password?: string;
  profileType?: ProfileType;
  talon?: string;
}

export type Segment = { segment?: string; segmentType?: string };

/** Each setter returns whether it stored the value. */
export interface ProvisionOperations {
  clearProvisioningStore: () => void;
  /** Does nothing while a required value is missing. */
  createAccount: (answer?: Segment) => void;
  /** Forgets all values, the talon too. */
  resetProvisioning: () => void;
  setProvisionCompanyName: (name: string) => boolean;
  setProvisionFirstName: (name: string) => boolean;
  setProvisionLastName: (name: string) => boolean;
  setProvisionUsername: (username: string) => boolean;
  setProvisionPassword: (password: string) => boolean;
  setProvisionProfileType: (type: ProfileType) => boolean;
  setTalon: (talon: string) => void;
}

/** Outside a controller nothing is stored. */
export const ProvisionContext = createContext<SignUpValues & ProvisionOperations>({
  clearProvisioningStore: () => {},
  createAccount: () => {},
  resetProvisioning: () => {},
  setProvisionCompanyName: Boolean,
  setProvisionFirstName: Boolean,
  setProvisionLastName: Boolean,
  setProvisionUsername: Boolean,
  setProvisionPassword: Boolean,
  setProvisionProfileType: Boolean,
  setTalon: () => {},
});
