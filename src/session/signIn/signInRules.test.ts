import { getEmailError, isPasswordValid } from '../../signUp/signupValidation';
import { codeOf, errorInTitle, isTrustedPage, readMessage } from './signInPage';
import { outcomeOfCheck, outcomeOfError } from './signInOutcomes';

const online = { isConnected: true, isNewAccount: false, hasAccount: false, isSignupPossible: true };

test.each([
  ['offline, whatever the answer', { isConnected: false, hasAccount: true }, 'stay', 'login.noInternet'],
  ['a sign-up for a known address', { isNewAccount: true, hasAccount: true }, 'stay', 'login.accountExists'],
  ['a sign-up for a new address', { isNewAccount: true }, 'createPassword', undefined],
  ['a log-in for a known address', { hasAccount: true }, 'webPage', undefined],
  ['a log-in for a new address', {}, 'stay', 'login.noAccountExists'],
  ['the same where nobody can sign up', { isSignupPossible: false }, 'stay', 'login.noAccountExistsNoSignUp'],
])('%s', (_name, check, next, message) => {
  expect(outcomeOfCheck({ ...online, ...check })).toEqual({ next, ...(message && { message }) });
});

test.each([
  ['accountLocked', 'login.accountLocked', false],
  ['passwordExpired', 'login.passwordExpired', undefined],
  ['loginFailure', 'login.incorrectEmailOrPassword', true],
  ['a kind of the page’s own', 'login.incorrectEmailOrPassword', true],
  ['toString', 'login.incorrectEmailOrPassword', true],
])('the error "%s" is explained by %s', (kind, message, showsWebPage) => {
  const outcome = outcomeOfError(kind);
  expect([outcome.message, outcome.showsWebPage]).toEqual([message, showsWebPage]);
});

test.each([
  ['orva://auth?code=a%2Fb&state=1', 'a%2Fb'],
  ['orva://auth?state=1&code=abc', 'abc'],
  ['orva://auth?error=denied', null],
  ['orva://auth?code=', null],
  ['https://evil.example/?next=orva://auth?code=stolen', null],
])('the code of %s', (url, code) => {
  expect(codeOf(url)).toBe(code);
});

test.each([
  ['https://Login.example:8443/page?x#y', true],
  ['https://sign-in.example/password', true],
  ['https://login.example/page', false],
  ['http://sign-in.example/', false],
  ['https://sign-in.example@evil.example/', false],
  ['https://sign-in.example.evil.example', false],
  ['javascript:alert(1)', false],
  ['', false],
])('the page %s gets the password: %s', (url, isTrusted) => {
  expect(isTrustedPage(url, 'https://login.example:8443/authorize?x=1', 'sign-in.example')).toBe(isTrusted);
});

test('without a sign-in host only the given address counts', () => {
  expect(isTrustedPage('https:///page', 'https://login.example/', '')).toBe(false);
});

test.each([
  ['{"username":"m@x.example","password":"p"}', { credentials: { username: 'm@x.example', password: 'p' } }],
  ['{"username":"m@x.example","password":""}', {}],
  ['{"error":"loginFailure"}', { error: 'loginFailure' }],
  ['[1]', {}],
  ['null', {}],
  ['not JSON', {}],
  ['', {}],
])('the message %s', (data, message) => {
  expect(readMessage(data)).toEqual(message);
});

test('a locked account counts before an expired password', () => {
  expect(errorInTitle('Your password has expired. This account has been locked.')).toBe('accountLocked');
});

test.each([
  ['maya@harborbakery.example', false],
  [' maya+shop@mail.harbor-bakery.example ', false],
  ['maya@bakery', 'Please enter a valid email address'],
  ['maya bakery.example', 'Please enter a valid email address'],
  [`${'a'.repeat(50_000)}@`, 'Please enter a valid email address'],
])('the address %.40s', (email, error) => {
  expect(getEmailError(email)).toBe(error);
});

test.each([
  ['Bakery1', true],
  ['Baker1', false],
  ['bakery1', false],
  ['BAKERY1', false],
  ['Ébakery1', false],
  ['Bakery!!', false],
])('the password %s', (password, isValid) => {
  expect(isPasswordValid(password)).toBe(isValid);
});
