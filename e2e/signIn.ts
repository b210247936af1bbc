import type { Page } from 'playwright-core';

/** From the welcome screen through the service's own sign-in page into the sample bakery. */
export async function signIn(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Log in', exact: true }).click();
  await page.getByTestId('testid-email-input').fill('maya@harborbakery.example');
  await page.getByRole('button', { name: 'Submit email for Log In' }).click();
  const form = page.frameLocator('iframe');
  await form.locator('#password').fill('Fresh-bread-1');
  await form.locator('#btn-login').click();
  await page.getByText('Harbor Street Bakery').click();
}
