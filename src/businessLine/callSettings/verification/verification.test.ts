/*
 * Checks the pure parts of caller verification: combining statuses, grouping registration numbers,
 * and turning form values into a draft or submission and back. Most form cases start from one
 * complete set of values and change a single field, so a failure points at that field. Values are
 * sent through a draft first where the result has to survive reopening the form.
 */
import { initialSession } from '../../../session/sessionState';
import { configureStore } from '../../../store/configureStore';
import { formatRegistrationNumber } from './registrationNumber';
import {
  canSubmit,
  getForm,
  getInitialValues,
  getSubmission,
  type VerificationValues,
} from './verificationForm';
import { getCallerVerificationStatus } from './verificationStatus';

jest.mock('../../../host/storage');

beforeAll(() => void configureStore());

/**
 * Valid as it stands. The website lacks a scheme, the phone number has punctuation and the country
 * has three letters, so the conversions have something to do.
 */
const complete: VerificationValues = {
  businessName: 'Harbor Street Bakery',
  businessType: 'Partnership',
  industry: 'RETAIL',
  identifier: 'EIN',
  registrationNumber: '123456789',
  website: 'harborbakery.com',
  address: { line1: '12 Harbor St', line2: 'Unit 4', countryCode: 'USA' },
  firstName: 'Maya',
  lastName: 'Lind',
  email: 'maya@harborbakery.com',
  phoneNumber: '+1 (503) 555-0177',
};

/**
 * Saves the values as a draft and reads them back, as closing and opening the form does. The
 * initial session's user stands in for the profile.
 */
const reopened = (values: VerificationValues) =>
  getInitialValues(getForm(values, false), initialSession.currentUser);

// The columns are request, profile and expected result. An approval needs both sides, while one
// rejection is enough. A draft counts from the request alone, hence the last two rows.
test.each([
  ['twilio-approved', 'twilio-approved', 'twilio-approved'],
  ['twilio-approved', undefined, undefined],
  ['twilio-approved', 'pending-review', 'pending-review'],
  ['pending-review', 'in-review', 'in-review'],
  ['draft', 'twilio-rejected', 'twilio-rejected'],
  ['draft', 'twilio-approved', 'draft'],
  [undefined, 'draft', undefined],
])('request %s with profile %s is %s', (request, profile, combined) => {
  expect(getCallerVerificationStatus(request, profile)).toBe(combined);
});

// The short numbers check that no dash trails behind the last digit typed.
test.each([
  ['EIN', '12', '12'],
  ['EIN', '123456789', '12-3456789'],
  ['DUNS', '12345', '12-345'],
  ['DUNS', '123456789', '12-345-6789'],
])('%s %s is shown as %s', (identifier, digits, shown) => {
  expect(formatRegistrationNumber(digits, identifier)).toBe(shown);
});

// toMatchObject compares the listed fields alone, so the form's fixed values don't have to be
// repeated here.
test('a submission has the formats of the service', () => {
  expect(getSubmission(complete)).toMatchObject({
    businessInfo: { businessRegistrationNumber: 123456789, websiteUrl: 'http://harborbakery.com' },
    authorizeRep: { phoneNumber: '+15035550177' },
    address: { isoCountry: 'US', street: '12 Harbor St, Unit 4' },
  });
});

// Turned into a number, 012345678 would become 12345678 and lose a digit.
test('a leading zero survives the draft and the submission', () => {
  const values = reopened({ ...complete, registrationNumber: '012345678' });
  expect(getSubmission(values).businessInfo.businessRegistrationNumber).toBe('012345678');
});

// An empty address passes because it is optional. Eight digits fail for an EIN, which needs nine,
// and an empty phone number must still fail after the draft has put a plus before it.
test.each([
  [{}, true],
  [{ address: {} }, true],
  [{ industry: undefined }, false],
  [{ registrationNumber: '12345678' }, false],
  [{ email: 'maya@' }, false],
  [{ phoneNumber: '' }, false],
])('a draft with %j can be submitted: %s', (change, isValid) => {
  expect(canSubmit(reopened({ ...complete, ...change }))).toBe(isValid);
});
