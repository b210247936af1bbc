/*
 * Checks the profile form's path from a stored user to sections and back to the changes that are
 * saved, and the sections of the read-only view. Most cases start from the same user and use
 * `formWith` to put other values at given paths, so each one states only what the user would have
 * edited.
 */
import { initialSession } from '../../session/sessionState';
import type { CurrentUser } from '../../state/sessionTypes';
import { configureStore } from '../../store/configureStore';
import { adjustFieldsOnUser, getEditUserSections, getFieldError, getUser, validate } from './userProfileForm';
import { buildUserProfileSections } from './userProfileSections';

/**
 * The form's address holds the region as a label, 'Oregon', while the stored company has both the
 * code 'OR' and the label.
 */
const ADDRESS = { line1: '12 Harbor Drive', countryCode: 'US', region: 'Oregon' };
const user: CurrentUser = {
  ...initialSession.currentUser,
  givenName: 'Maya',
  phone: '5035550110',
  phoneType: 'MOBILE',
  companyProfile: {
    address1: '12 Harbor Drive',
    country: 'US',
    region: 'OR',
    regionLabel: 'Oregon',
    postalCode: '97205-1234',
    website: 'bakery.example',
    logoUrl: 'logo',
  },
};

/** The user's form with other values at these paths. */
const formWith = (values: Record<string, unknown>) =>
  getEditUserSections({ currentUser: adjustFieldsOnUser(user) }).map((section) => ({
    ...section,
    fields: section.fields.map((field) =>
      Object.assign(field, { value: values[field.valuePath] ?? field.value }),
    ),
  }));

beforeAll(() => void configureStore());

// An untouched form still yields an empty `companyProfile` object. In the second case only `line1`
// differs from the stored address, so it comes back alone, under the stored name `address1`;
// country, region and postal code are left out.
test('only what was changed is saved', () => {
  const changesOf = (values: Record<string, unknown>) =>
    getUser({ formSections: formWith(values), onlyUpdates: true });
  expect(changesOf({})).toEqual({ companyProfile: {} });
  const companyProfile = { ...ADDRESS, line1: '14 Harbor Drive', postalCode: '97205-1234', regionCode: 'OR' };
  expect(changesOf({ title: 'Baker', companyProfile })).toEqual({
    title: 'Baker',
    companyProfile: { address1: '14 Harbor Drive' },
  });
});

// The list has provinces for CA only. An unchanged 'Oregon' therefore has to keep its stored 'OR',
// 'Ontario' is looked up and gives 'ON', and an emptied region must give '' and not the old code.
test.each([
  ['another street, without the provinces', { ...ADDRESS, line1: '14 Harbor Drive' }, 'OR'],
  ['another country', { ...ADDRESS, countryCode: 'CA', region: 'Ontario' }, 'ON'],
  ['a cleared address', { line1: '', countryCode: '', region: '' }, ''],
])('the region code after %s', (_name, companyProfile, code) => {
  const provinces = { CA: [{ label: 'Ontario', value: 'ON' }] };
  const { companyProfile: company } = getUser({ formSections: formWith({ companyProfile }), provinces });
  expect(company?.region).toBe(code);
});

// One bad field is enough to make the form invalid: an email without a dot in its domain, a number
// that is too short, or a website that is a bare word.
test.each([
  [{ email: 'maya.l@mail.bakery.example', phone2: { number: '+1 (503) 555-0110' } }, true],
  [{ 'companyProfile.email': 'maya@bakery' }, false],
  [{ phone2: { number: '555-011' } }, false],
  [{ 'companyProfile.website': 'bakery' }, false],
])('%j is valid: %s', (values, isValid) => {
  expect(validate(formWith(values))).toEqual({ isValid });
});

// The field does report an error, yet the form stays valid because the website is as it was
// stored. The bare 'bakery' above is refused since it was entered in the form.
test('a stored website that the rules refuse does not keep another change from being saved', () => {
  const company = { ...user.companyProfile, website: 'http://bakery.example/shop' };
  const sections = getEditUserSections({ currentUser: { ...user, companyProfile: company } });
  expect(sections[1].fields.some(getFieldError)).toBe(true);
  expect(validate(sections)).toEqual({ isValid: true });
});

// With a postal code as the only company value, the business section has nothing to show and
// disappears, while '97205-1234' is cut to '97205'.
test('the view leaves out empty sections and the extension of the postal code', () => {
  const sections = buildUserProfileSections({ ...user, companyProfile: { postalCode: '97205-1234' } });
  expect(sections.map(({ title }) => title)).toEqual(['My profile', 'Company address']);
  expect(sections[1].content).toContainEqual({ label: 'Postal code', value: '97205' });
});
