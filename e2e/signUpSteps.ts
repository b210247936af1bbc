import type { Page } from 'playwright-core';
import type { Service } from '../service/index.ts';
import { localExperiments } from '../src/analytics/experiments/definitions.ts';
import type { bakeryOf } from './harness.ts';
import { press } from './steps.ts';

// The steps of a sign-up and of the setup of its business line, all through the interface.

type Account = ReturnType<typeof bakeryOf>;

export const PASSWORD = 'Tulips-42';

export const field = (page: Page, name: string) =>
  page.getByRole('textbox', { name }).filter({ visible: true });

export const see = (page: Page, text: string | RegExp): Promise<void> =>
  page.getByText(text).filter({ visible: true }).last().waitFor();

export const newestAccount = (service: Service): Account => [...service.state.accounts.values()].at(-1)!;

/** Assigns every device to one variant, which would otherwise depend on the device's random id. */
export function chooseVariant(service: Service, name: string, variant: string): void {
  const experiment = localExperiments.find((each) => each.name === name)!;
  service.state.experiments.push({
    ...experiment,
    experimentVariant: experiment.variants.indexOf(variant),
    version: 2,
  });
}

/** From the welcome screen to the choice of the profile type. */
export async function enterCredentials(page: Page, email: string): Promise<void> {
  await press(page, 'Sign up');
  await page.getByTestId('testid-email-input').fill(email);
  await page.getByRole('button', { name: /Submit email/ }).click();
  await page.getByTestId('create-password-input').fill(PASSWORD);
  await press(page, 'Continue');
  await page.getByTestId('terms-dialog:agree').click();
  await see(page, 'use Orva for?');
}

/** Chooses the profile type, which is personal without a business name, and submits the names. */
export async function enterNames(page: Page, first: string, last: string, business?: string): Promise<void> {
  await press(page, business ? 'Select Work' : 'Select Personal');
  await field(page, 'First name').fill(first);
  await field(page, 'Last name').fill(last);
  if (business) await field(page, 'Business name').fill(business);
  await press(page, 'Continue');
}

export async function claimFirstNumber(page: Page, areaCode: string): Promise<void> {
  await field(page, 'Search local area codes').fill(areaCode);
  await press(page, 'Continue');
  await page.getByRole('radio').filter({ visible: true }).first().click();
  await press(page, 'Confirm my number');
}

export async function requestCode(page: Page, mobileNumber: string): Promise<void> {
  await field(page, 'Mobile number').fill(mobileNumber);
  await press(page, 'Send code');
}

/** Enters the code that the service last texted to the ten-digit number. */
export async function enterCode(page: Page, account: Account, mobileNumber: string): Promise<void> {
  await field(page, 'Enter code').waitFor();
  await field(page, 'Enter code').fill(account.verificationCodes.get(`1${mobileNumber}`)!);
  await press(page, "Let's go");
}
