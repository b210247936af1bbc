/*
 * Builds the sample accounts and the account for a sign-up. All of them go through `makeAccount`,
 * which joins shared defaults with what differs. Each call returns new objects, which matters
 * because the flag toggle and the profile update change details and company profile in place.
 */
import type { Schema } from '../../../src/generated/operations.generated.ts';

/**
 * The details leave out two fields that `accountDetails` adds when it answers: `casId` depends on
 * the user who asks, and the company profile is kept once, beside the details.
 */
export type SampleAccount = {
  account: Schema['Account'];
  details: Omit<Schema['AccountDetails'], 'casId' | 'companyProfile'>;
  companyProfile: Schema['CompanyProfile'];
};

const ACCESS = 'zelo.vantorelaccess.enabled';

function makeAccount(
  legacyId: string,
  name: string,
  editionName: string,
  featureFlags: string[],
  companyProfile: Schema['CompanyProfile'],
): SampleAccount {
  // The id doubles as the app name. The given company profile is spread last, so it overrides the
  // defaults: a sample account without a region gets Oregon, while `makeNewAccount` passes null to
  // have none.
  return {
    account: { legacyId, name, type: 'ORVA' },
    details: {
      buildNumber: '1',
      appName: legacyId,
      accountConfig: { contactLimit: 100_000, editionName, features: ['invoices'], userLimit: 10 },
      isSpaApp: false,
      featureFlags,
      appCurrencyCode: 'USD',
      appCountryCode: 'US',
      paymentSettings: { merchantSetUp: true, paypalPaymentsReceivable: false, paypalSetUp: false },
    },
    companyProfile: {
      companyName: name,
      country: 'US',
      region: 'OR',
      regionLabel: 'Oregon',
      ...companyProfile,
    },
  };
}

/**
 * The ids have to match those under `accounts` in `sampleUsers`, since accounts are looked up by
 * them.
 */
export const makeSampleAccounts = (): SampleAccount[] => [
  makeAccount(
    'harborbakery',
    'Harbor Street Bakery',
    'Orva Summit Edition',
    [
      ACCESS,
      'omob.conversation.cleanup.enabled',
      'omob.mms.videos.enabled',
      'omob.starred.messages.v2.enabled',
      'omob.invoice.product.taxes',
    ],
    {
      email: 'hello@harborbakery.example',
      address1: '12 Harbor Drive',
      locality: 'Portland',
      postalCode: '97205',
      phone: '+15035550110',
      website: 'https://harborbakery.example',
      businessType: 'Bakery',
    },
  ),
  makeAccount(
    'harborcatering',
    'Harbor Catering',
    'Orva Mobile Edition',
    [ACCESS, 'zelo.devtools.enabled', 'omob.invoice.product.taxes'],
    {
      email: 'events@harborcatering.example',
      locality: 'Portland',
      postalCode: '97205',
      phone: '+15035550111',
      businessType: 'Catering',
    },
  ),
  // Without the access flag, the app rejects this account.
  makeAccount('oldmill', 'Old Mill Crafts', 'Orva Heritage Edition', [], {
    email: 'iris@oldmill.example',
    locality: 'Eugene',
    postalCode: '97401',
    phone: '+15415550112',
    businessType: 'Crafts',
  }),
];

/** The account that a sign-up on the phone gets. */
export const makeNewAccount = (legacyId: string, name: string): SampleAccount =>
  makeAccount(legacyId, name, 'Orva Mobile Edition', [ACCESS], { region: null, regionLabel: null });
