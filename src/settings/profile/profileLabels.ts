import { translate, type TextKey } from '../../i18n/translate';

const TEXTS: Record<string, TextKey | undefined> = {
  'My profile': 'moreScreen.myProfile',
  'First name': 'firstName',
  'Last name': 'lastName',
  Email: 'email.email',
  'Job title': 'jobTitle',
  'Phone 1': 'phone1',
  'Phone 2': 'phone2',
  'Business profile': 'businessProfile',
  'Business name': 'businessName',
  'Orva Phone': 'orvaPhone',
  Website: 'website',
  'Company address': 'companyAddress',
};

/** The form's English labels also identify its sections and fields, so they are translated only for display. */
export function translateProfileLabel(label: string): string {
  const key = TEXTS[label];
  return key ? translate(key) : label;
}
