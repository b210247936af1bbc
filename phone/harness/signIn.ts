/*
 * Takes the app from its welcome screen to a signed-in account. Native screens are tapped and
 * typed into, but the sign-in page in the web view is bypassed: its form is posted straight to the
 * service. The redirect found in the answer is then followed in the web view, which lets the app
 * go on.
 */
import assert from 'node:assert/strict';
import type { Phone } from './Phone.ts';

const MAYA = { username: 'maya@harborbakery.example', password: 'Fresh-bread-1' };

const BAKERY = 'Harbor Street Bakery';

/** From the welcome screen through the service's sign-in page to the list of accounts. */
export async function enterPassword(phone: Phone): Promise<void> {
  await phone.tap('log-in-button');
  await phone.type('testid-email-input', MAYA.username);
  await phone.tap('Submit email for Log In');

  const { webView } = phone.device.widgets;
  const view = await phone.find(({ name }) => name === 'RNCWebView');
  // The page's address names the sign-in that the app began, and the post must carry the same id.
  const signInId = new URL(webView.addressOf(view)).searchParams.get('signIn') ?? '';
  const body = new URLSearchParams({ signIn: signInId, ...MAYA });
  const page = await (await fetch(`${phone.service.url}/sign-in`, { method: 'POST', body })).text();
  const redirect = /orva:\/\/auth\?code=[^"]+/.exec(page)?.[0];
  assert.ok(redirect, 'The service refused the sign-in');
  webView.followLink(view, redirect);
  await phone.find(BAKERY);
}

/** Through the sign-in and the permissions to the tabs. */
export async function signIn(phone: Phone, account = BAKERY): Promise<void> {
  await enterPassword(phone);
  await phone.tap(account);
  await phone.tap('Continue');
  await phone.find('testid-tasks-tab-id');
  await phone.idle();
}
