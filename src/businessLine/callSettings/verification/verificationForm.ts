/*
 * Converts between the values the form edits and the structure that is stored as a draft and sent
 * to the service, and decides whether the values can be submitted. Opening the form reads a draft
 * into values, editing writes them back, and submitting adds the last conversions. The draft has
 * to survive that round trip, so unfinished input is kept as typed and incomplete fields are
 * allowed until submission.
 */
import type { AddressValue } from '../../../components/inputs/addressFields';
import { getFieldError } from '../../../contacts/edit/fieldChecks';
import { formatUrl } from '../../../device/webAddresses';
import { FieldTypes } from '../../../formatting/FieldTypes';
import { layOutNumber } from '../../../formatting/callNumbers';
import { formatTransactionalPhoneNumber, stripNonNumeric } from '../../../formatting/transactionalNumber';
import type { CurrentUser, ShakenStirForm } from '../../../state/sessionTypes';
import { getIdentifierError } from './registrationNumber';
import {
  getBusinessIndustryOptions,
  getBusinessTypeOptions,
  getRegistrationIdenfierOptions,
} from './verificationOptions';

/**
 * The three optional choices are undefined until the user picks one. The other texts start as
 * strings, so inputs can show them directly.
 */
export interface VerificationValues {
  businessName: string;
  businessType?: string;
  industry?: string;
  identifier?: string;
  /** Digits only. */
  registrationNumber: string;
  website: string;
  address: AddressValue;
  firstName: string;
  lastName: string;
  email: string;
  phoneNumber: string;
}

/**
 * Lets a stored value through only if it is still among the options. Anything else becomes
 * undefined, so the select shows no choice and the form can't be submitted until one is made.
 */
const known = (options: { value: string }[], value?: string | null) =>
  options.find((option) => option.value === value)?.value;

/**
 * USA becomes US and CAN becomes CA. Other codes pass unchanged, because cutting a three-letter
 * code doesn't give the two-letter one in general: MEX would become ME instead of MX.
 */
const formatCountryCode = (code?: string | null) =>
  code === 'USA' || code === 'CAN' ? code.slice(0, 2) : code;

/** The draft's values, and the user's profile where the draft has none. */
export function getInitialValues(draft: ShakenStirForm | null, user: CurrentUser): VerificationValues {
  const { businessInfo: business, authorizeRep: person, address } = draft ?? {};
  const company = user.companyProfile;
  // The ?? operator falls back on null and undefined alone, so a name the user has emptied stays
  // empty instead of being filled from the profile again. A saved street returns as line1 with the
  // second line already joined to it, and line2 isn't set, so saving again doesn't append it
  // twice.
  return {
    businessName: business?.businessName ?? company?.companyName ?? '',
    businessType: known(getBusinessTypeOptions(), business?.businessType),
    industry: known(getBusinessIndustryOptions(), business?.businessIndustry),
    identifier: known(getRegistrationIdenfierOptions(), business?.businessRegistrationIdentifier),
    registrationNumber: stripNonNumeric(business?.businessRegistrationNumber),
    website: formatUrl(business?.websiteUrl ?? company?.website),
    address: {
      countryCode: formatCountryCode(address?.isoCountry ?? company?.country),
      line1: address?.street ?? company?.address1,
      locality: address?.city ?? company?.locality,
      postalCode: address?.postalCode ?? company?.postalCode,
      region: address?.region ?? company?.regionLabel,
    },
    firstName: person?.firstName ?? user.givenName ?? '',
    lastName: person?.lastName ?? user.familyName ?? '',
    email: person?.email ?? user.email ?? '',
    phoneNumber: layOutNumber(person?.phoneNumber ?? user.phone),
  };
}

/** The form as the draft keeps it. */
export function getForm(
  { address, ...values }: VerificationValues,
  shouldFormatWebsite: boolean,
): ShakenStirForm {
  // The regions, identity, title and job position are fixed because the form has no fields for
  // them. The two address lines are joined, and a missing one is left out: 12 Harbor St and Unit 4
  // give "12 Harbor St, Unit 4". The registration number stays text here, so a half-typed number
  // with a leading zero isn't changed.
  return {
    businessInfo: {
      businessName: values.businessName,
      websiteUrl: shouldFormatWebsite ? formatUrl(values.website) : values.website,
      businessRegionsOfOperation: 'USA_AND_CANADA',
      businessType: values.businessType,
      businessRegistrationIdentifier: values.identifier,
      businessIdentity: 'unknown',
      businessIndustry: values.industry,
      businessRegistrationNumber: values.registrationNumber,
      socialMediaProfileUrls: '',
    },
    authorizeRep: {
      businessTitle: 'Other',
      email: values.email,
      firstName: values.firstName,
      jobPosition: 'Other',
      lastName: values.lastName,
      phoneNumber: `+${formatTransactionalPhoneNumber(values.phoneNumber)}`,
    },
    address: {
      city: address.locality,
      isoCountry: formatCountryCode(address.countryCode),
      postalCode: address.postalCode,
      street: [address.line1, address.line2].filter(Boolean).join(', '),
      region: address.region,
    },
  };
}

/** The service takes the registration number as a number. One with a leading zero has no such form and stays text. */
export function getSubmission(values: VerificationValues): ShakenStirForm {
  // Starts from the draft's structure with the website formatted, so a draft and a submission
  // differ in just the website and the number.
  const form = getForm(values, true);
  const digits = values.registrationNumber;
  const businessRegistrationNumber = digits.startsWith('0') ? digits : Number(digits);
  return { ...form, businessInfo: { ...form.businessInfo, businessRegistrationNumber } };
}

/**
 * Gives undefined for a field without an error, so the result can go straight to an input. The
 * website is checked in its formatted form, the one that is submitted.
 */
export const getErrors = ({
  registrationNumber,
  identifier,
  website,
  email,
  phoneNumber,
}: VerificationValues) => ({
  registrationNumber: getIdentifierError(registrationNumber, identifier),
  website: getFieldError({ type: FieldTypes.URL, value: formatUrl(website) }) || undefined,
  email: getFieldError({ type: FieldTypes.EMAIL, value: { email } }) || undefined,
  phoneNumber: getFieldError({ type: FieldTypes.PHONE, value: { number: phoneNumber } }) || undefined,
});

/** Everything but the address is required. */
export function canSubmit(values: VerificationValues): boolean {
  // The address is taken out because it may be empty, and the phone number because it needs its
  // own check: a lone plus is truthy, but without non-digits it is an empty string and counts as
  // missing.
  const { address: _address, phoneNumber, ...others } = values;
  // A draft without a phone number holds a lone plus.
  const isComplete = [...Object.values(others), stripNonNumeric(phoneNumber)].every(Boolean);
  // Completeness comes first because an unchosen identifier produces no error of its own.
  return isComplete && !Object.values(getErrors(values)).some(Boolean);
}
