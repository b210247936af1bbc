/*
 * Holds the contact types and sort orders, and turns a type into the texts and colours that the
 * interface shows. Both option lists are built from the same type values and differ only in what
 * they add: a `selected` flag or a colour. Stored values stay in English, while labels go through
 * `translate` on each call.
 */
import { translate, type TextKey } from '../i18n/translate';
import { ThemeProvider, type Theme } from '../theme/ThemeProvider';

/** The stored contact types. "Customer" is shown as "Client". */
export const FilterByContactType = { LEAD: 'Lead', CUSTOMER: 'Customer', OTHER: 'Other' } as const;
export type FilterByContactType = (typeof FilterByContactType)[keyof typeof FilterByContactType];

export const ContactListSortBy = {
  DATE_CREATED: 'DATE_CREATED',
  NAME_A_TO_Z: 'NAME_A_TO_Z',
  NAME_Z_TO_A: 'NAME_Z_TO_A',
} as const;
export type ContactListSortBy = keyof typeof ContactListSortBy;

/**
 * The `Record` type makes the compiler demand a label for each type that is added.
 */
const LABELS: Record<FilterByContactType, TextKey> = {
  Lead: 'contactTypes.lead',
  Customer: 'contactTypes.client',
  Other: 'contactTypes.other',
};

const options = () =>
  Object.values(FilterByContactType).map((value) => ({ label: translate(LABELS[value]), value }));

export const getContactTypes = () => options().map((option) => ({ ...option, selected: false }));

export const getContactTypesForSelector = (theme: Theme) =>
  options().map((option) => ({ ...option, color: getContactTypeColors(option.value, theme) }));

/** `isText` returns a colour that is readable as text: the gray of "Other" is too light. */
export function getContactTypeColors(
  type?: string | null,
  { colors }: Theme = ThemeProvider.theme,
  isText = false,
): string {
  const byType: Record<string, string> = {
    [FilterByContactType.LEAD]: colors.contactTypeLead,
    [FilterByContactType.CUSTOMER]: colors.contactTypeCustomer,
    [FilterByContactType.OTHER]: isText ? colors.black : colors.contactTypeOther,
  };
  // An absent type, or an unknown one such as "Vendor", gives an empty string instead of a colour.
  return byType[type ?? ''] ?? '';
}

const toStartCase = (text: string): string =>
  text
    .toLowerCase()
    .split(/[\s_-]+/)
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ');

/**
 * A type without a label of its own is shown in start case: "past_client" becomes "Past Client".
 * `Object.hasOwn` keeps inherited keys such as "constructor" from counting as labels.
 */
export const getContactTypeLabel = (type: string): string =>
  Object.hasOwn(LABELS, type) ? translate(LABELS[type as FilterByContactType]) : toStartCase(type);

/**
 * "Other", null and unknown types all get the general word for a contact.
 */
export function getContactTypeSubtitleText(type?: string | null): string {
  return type === FilterByContactType.LEAD || type === FilterByContactType.CUSTOMER
    ? getContactTypeLabel(type).toLowerCase()
    : translate('contact');
}
