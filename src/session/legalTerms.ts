/*
 * Names the kinds of legal terms and maps each to its page under the configured base address,
 * beside the version texts for accepted terms.
 */
import { settings } from '../config/settings';

export const TermsType = {
  ACCEPTABLE_USE: 'ACCEPTABLE_USE',
  APPLICATION_PRIVACY: 'APPLICATION_PRIVACY',
  OBL_TOS: 'OBL_TOS',
  ORVA_TOU: 'ORVA_TOU',
  PRIVACY_POLICY: 'PRIVACY_POLICY',
} as const;
/**
 * Works because each key equals its value, so the keys are also the values' type.
 */
export type TermsType = keyof typeof TermsType;

/** The line's terms link to the version that is recorded as accepted. */
export const TERMS_URL: Record<TermsType, string> = {
  ACCEPTABLE_USE: `${settings.legalPages}/acceptable-use`,
  APPLICATION_PRIVACY: `${settings.legalPages}/application-privacy`,
  OBL_TOS: `${settings.legalPages}/business-line-terms/2019-07-23`,
  ORVA_TOU: `${settings.legalPages}/terms-of-use`,
  PRIVACY_POLICY: `${settings.legalPages}/privacy`,
};

/**
 * Carries the same day as the OBL_TOS page's path, so the two must change together.
 */
export const ACCEPTED_TERMS_VERSION = 'v20190723/OBL_TOS/PP';
export const ACCEPTED_TERMS_VERSION_WITH_ORVA = 'v20190723/OBL_TOS/PP/ORVA_TOU';
