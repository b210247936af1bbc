import type { ProvisioningEvent } from '../state/appReducer';

const types = {
  CLEAR: 'APP_PROVISIONING_CLEAR',
  FAIL: 'APP_PROVISIONING_FAIL',
  FINISH: 'APP_PROVISIONING_FINISH',
  PENDING: 'APP_PROVISIONING_PENDING',
  PROVISION: 'APP_PROVISIONING_PROVISION',
  PROVISIONING_EVENT: 'APP_PROVISIONING_EVENT',
  SUCCESS: 'APP_PROVISIONING_SUCCESS',
} as const;

export interface SignUpData {
  carrier: string | null;
  email: string;
  firstName: string;
  lastName: string;
  password: string;
  profileType?: string;
  edition: string;
  /** The token that the web sign-up page hands out and the service requires. */
  talon: string;
}

export const appProvisioningActions = {
  ...types,
  clear: () => ({ type: types.CLEAR }),
  /** `errors` is a failure code of the service, the body of its response, or an error. */
  fail: (errors?: unknown) => ({ type: types.FAIL, errors: errors || ['error provisioning account'] }),
  finish: (appId: string, jwt: string) => ({ type: types.FINISH, appId, jwt }),
  pending: () => ({ type: types.PENDING }),
  provision: ({
    carrier,
    email,
    firstName,
    lastName,
    password,
    profileType,
    edition,
    talon,
  }: SignUpData) => ({
    type: types.PROVISION,
    payload: { carrier, email, firstName, lastName, password, profileType, edition, talon },
  }),
  handleProvisioning: (provisioning: ProvisioningEvent) => ({ type: types.PROVISIONING_EVENT, provisioning }),
  success: () => ({ type: types.SUCCESS }),
};
