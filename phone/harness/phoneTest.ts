import { test } from 'node:test';
import { startService, type Service } from '../../service/index.ts';
import { Phone } from './Phone.ts';
import { signIn } from './signIn.ts';

export interface PhoneOptions {
  /** The account to sign in to, the bakery by default. With null the test begins at the first start. */
  account?: string | null;
  /** Feature flags that every account gets. */
  flags?: string[];
  /** The edition that every account gets. */
  edition?: string;
  /** Changes the service's data before the app starts. */
  prepare?: (service: Service) => void;
}

type Steps = (phone: Phone) => Promise<void>;

const CONTACT_COUNT = 30;

/** A test with a service and a phone of its own. It fails on any error, warning or unhandled rejection in the app. */
export function phoneTest(name: string, ...rest: [Steps] | [PhoneOptions, Steps]): void {
  const [{ account, edition, flags = [], prepare }, steps] =
    rest.length === 1 ? [{} as PhoneOptions, rest[0]] : rest;
  test(name, async (context) => {
    const service = await startService({ port: 0, size: CONTACT_COUNT });
    context.after(() => service.close());
    for (const { details } of service.state.accounts.values()) {
      details.featureFlags?.push(...flags);
      if (edition) details.accountConfig = { ...details.accountConfig, editionName: edition };
    }
    prepare?.(service);
    const phone = new Phone(service);
    try {
      phone.start();
      if (account !== null) await signIn(phone, account);
      await steps(phone);
      await phone.verify();
    } finally {
      phone.close();
    }
  });
}
