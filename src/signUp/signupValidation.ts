/*
 * Checks what a new user types, giving either the detail a form displays or a plain yes or no. The
 * password checklist and the final verdict read the same criteria, so they cannot disagree.
 */
import { getFieldError } from '../contacts/edit/fieldChecks';
import { translate, type TextKey } from '../i18n/translate';
import { LoginType } from './signUpFields';

export interface PasswordRequirement {
  key: number;
  label: string;
  checked: boolean;
  criteria: RegExp;
}

/**
 * Seven characters in a row satisfy the first pattern, and longer passwords pass too. `Abcdef1`
 * meets all four; `Abcdef!` lacks only the digit. Without a `g` flag, `test` keeps no position
 * between calls.
 */
const CRITERIA: [label: TextKey, criteria: RegExp][] = [
  ['login.passwordCriteria.characters', /.{7}/],
  ['login.passwordCriteria.uppercase', /[A-Z]/],
  ['login.passwordCriteria.lowercase', /[a-z]/],
  // A symbol alone is not enough, whatever the label says: the service asks for a digit.
  ['login.passwordCriteria.number', /[0-9]/],
];

/**
 * `key` is the position in `CRITERIA`, so it stays the same while the user types.
 */
export const checkPasswordRequirements = (password: string): PasswordRequirement[] =>
  CRITERIA.map(([label, criteria], key) => ({
    key,
    label: translate(label),
    checked: criteria.test(password),
    criteria,
  }));

export const getDefaultPasswordRequirements = (): PasswordRequirement[] => checkPasswordRequirements('');

export const isPasswordValid = (password: string): boolean =>
  CRITERIA.every(([, criteria]) => criteria.test(password));

/** The error text for an invalid address, else false. */
export const getEmailError = (email: string): string | false =>
  getFieldError({ type: LoginType.EMAIL, value: { email: email.trim() } });

export const isEmailValid = (email: string): boolean => getEmailError(email) === false;

/**
 * A single space counts as filled, so trim the value first.
 */
const isFilled = (value?: string): boolean => Boolean(value);

export const isFirstNameValid = isFilled;
export const isLastNameValid = isFilled;
export const isTalonValid = isFilled;
