/*
 * Turns a saved contact into a click event that tells which fields were filled in. Custom fields
 * are reported by their type, and the contact type is sent as a property of its own.
 */
import { Analytics } from './Analytics';
import { AnalyticsEvents } from './AnalyticsEvents';
import { eventName } from './eventName';

interface TrackedContact {
  contactType?: string | null;
  customFields?: readonly { type?: string | null }[] | null;
}

/**
 * Left out of the list of names; customFields and contactType are reported separately.
 */
const NOT_ENTERED = ['id', 'contactId', 'user', 'userId', 'sortingName', 'customFields', 'contactType'];

/**
 * An empty list counts as not set, as do an empty text, 0 and false.
 */
const isSet = (value: unknown): boolean => (Array.isArray(value) ? value.length > 0 : Boolean(value));

function includedFields(contact: TrackedContact): string[] {
  const fields = Object.entries(contact).filter(
    ([name, value]) => !NOT_ENTERED.includes(name) && isSet(value),
  );
  // The set keeps one marker for each type, and is empty without custom fields.
  const markers = new Set(contact.customFields?.map(({ type }) => `customField-${type}`));
  return [...fields.map(([name]) => name), ...markers];
}

/** Reports a saved contact with the names of its filled fields, never their values. */
export function trackContactAddOrEdit(
  isAdd: boolean,
  contact?: TrackedContact | null,
  meta: object = {},
): void {
  const { ADD_CONTACT, EDIT_CONTACT, SUBMIT } = AnalyticsEvents;
  Analytics.trackClick(eventName(isAdd ? ADD_CONTACT : EDIT_CONTACT, SUBMIT), {
    ...meta,
    ...(contact && { includedFields: includedFields(contact), contactType: contact.contactType }),
  });
}
