/*
 * Builds the read-only rows of the profile view from the user and a business line number that is
 * passed in separately. Labels are translated, missing values become empty text, and a section is
 * dropped when none of its rows has a value.
 */
import { formatPhoneNumber } from '../../formatting/phoneNumbers';
import { translate, type TextKey } from '../../i18n/translate';
import type { CurrentUser } from '../../state/sessionTypes';

export interface DisplaySection {
  title: string;
  content: { label: string; value: string }[];
}

const section = (title: TextKey, rows: [label: TextKey, value?: string | null][]): DisplaySection => ({
  title: translate(title),
  content: rows.map(([label, value]) => ({ label: translate(label), value: value ?? '' })),
});

/** The sections of the profile view that have something to show. */
export function buildUserProfileSections(
  user: CurrentUser,
  orvaPhoneNumber?: string | null,
): DisplaySection[] {
  // Without a company its rows come out empty instead of throwing. The business section can still
  // appear then, because of the line's number alone.
  const company = user.companyProfile ?? {};
  // The filter works on whole sections, so a kept one still lists its empty rows. The postal code
  // is cut at the hyphen: "97201-1234" is shown as "97201".
  return [
    section('moreScreen.myProfile', [
      ['firstName', user.givenName],
      ['lastName', user.familyName],
      ['email.email', user.email],
      ['jobTitle', user.title],
      ['phone1', user.phone],
      ['phone2', user.phone2],
    ]),
    section('businessProfile', [
      ['businessName', company.companyName],
      ['email.email', company.email],
      ['orvaBusinessLine', formatPhoneNumber(orvaPhoneNumber, false)],
      ['website', company.website],
    ]),
    section('companyAddress', [
      ['streetAddress1', company.address1],
      ['streetAddress2', company.address2],
      ['city', company.locality],
      ['state', company.regionLabel],
      ['postalCode', company.postalCode?.split('-')[0]],
      ['country', company.country],
    ]),
  ].filter(({ content }) => content.some(({ value }) => value));
}
