import { createContext } from 'react';
import type { ProfileType } from './signUpState';

/** What somebody who signs up has entered so far. */
export interface SignUpValues {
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
  setProvisionCompanyName: (name: string) => boolean;
  setProvisionFirstName: (name: string) => boolean;
  setProvisionLastName: (name: string) => boolean;
  setProvisionUsername: (username: string) => boolean;
  setProvisionPassword: (password: string) => boolean;
  setProvisionProfileType: (type: ProfileType) => boolean;
}

const refuse = () => false;

/** Outside a controller nothing is stored. */
export const ProvisionContext = createContext<SignUpValues & ProvisionOperations>({
  clearProvisioningStore: () => {},
  createAccount: () => {},
  setProvisionCompanyName: refuse,
  setProvisionFirstName: refuse,
  setProvisionLastName: refuse,
  setProvisionUsername: refuse,
  setProvisionPassword: refuse,
  setProvisionProfileType: refuse,
});
