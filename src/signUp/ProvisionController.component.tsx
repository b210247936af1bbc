import { createContext, useMemo, useState, type ReactNode } from 'react';
import { isEmailValid, isPasswordValid } from './signupValidation';

export interface Provisioning {
  username?: string;
  password?: string;
  /** Each setter says whether it took the value. */
  setProvisionUsername: (username: string) => boolean;
  setProvisionPassword: (password: string) => boolean;
}

/** What somebody who signs up has told so far. Outside a controller nothing is taken. */
export const ProvisionContext = createContext<Provisioning>({
  setProvisionUsername: () => false,
  setProvisionPassword: () => false,
});

/** Keeps the new account's address and password in memory across the sign-up screens. */
export function ProvisionController({ children }: { children?: ReactNode }) {
  const [username, setUsername] = useState<string>();
  const [password, setPassword] = useState<string>();
  const provisioning = useMemo(
    () => ({
      username,
      password,
      setProvisionUsername: (value: string) => {
        const isValid = isEmailValid(value);
        if (isValid) setUsername(value);
        return isValid;
      },
      setProvisionPassword: (value: string) => {
        const isValid = isPasswordValid(value);
        if (isValid) setPassword(value);
        return isValid;
      },
    }),
    [username, password],
  );
  return <ProvisionContext value={provisioning}>{children}</ProvisionContext>;
}
