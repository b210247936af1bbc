/*
 * Turns a contact form and a number into one edit that a user could make, together with what it
 * should leave behind. A maker in `changes` reads the form as it stands, lets the id pick the
 * field and the new value, and returns null where the edit isn't possible. The caller runs `apply`
 * on the form, saves the result and calls `expect` on the model contact, so both must describe the
 * same edit. Nothing here is random: the same form and id give the same change.
 */
import type { AddressEntry } from '../contacts/contactEntries';
import type * as Form from '../contacts/edit/formContact';
import type { FormContact } from '../contacts/edit/formContact';
import { digits } from './History';
import type { Expected } from './model';

export const TEXTS = ['jobTitle', 'website', 'spouseName'] as const;
export const ADDRESSES = ['BILLING', 'SHIPPING'] as const;
/** Two text fields of the sample account, by their ids. */
export const CUSTOM_FIELDS: Record<string, number> = { 'Favourite cake': 301, 'Delivery notes': 315 };
/** Of the sample account, too. */
export const TAGS = ['VIP', 'Wholesale'];
const MOST_NUMBERS = 4;

/**
 * Drops null, undefined and empty texts alike, because flatMap flattens the empty array away.
 * Without a list it returns an empty one.
 */
export const filled = (texts: (string | null | undefined)[] = []) => texts.flatMap((text) => text || []);

/** An address counts as one value: no mixture of two is right. */
export const addressText = (address?: AddressEntry): string =>
  filled([address?.line1, address?.locality, address?.postalCode]).join(', ');

const newNumber = (id: number) => `(415) 555-${1000 + id}`;
const newEmail = (id: number) => `mail${id}@home.example`;

export interface Change {
  text: string;
  apply: (form: FormContact) => FormContact;
  /**
   * Tells the model the new value along with the one the form showed before, which was captured
   * when the change was built.
   */
  expect: (contact: Expected, by: string) => void;
}

/** What a user can change in the form, as its inputs do it. */
export const changes: Record<string, (form: FormContact, lib: typeof Form, id: number) => Change | null> = {
  text: (form, { setAttribute }, id) => {
    const name = TEXTS[id % TEXTS.length];
    // Each fourth id empties the field: 4 clears `website`, while 5 sets `spouseName` to
    // "spouseName 5".
    const value = id % 4 === 0 ? '' : `${name} ${id}`;
    return {
      text: `${name} "${value}"`,
      apply: setAttribute(name, value),
      expect: (contact, by) => contact.set(by, name, value, form[name] ?? ''),
    };
  },
  addNumber: (form, { replaceAt }, id) => {
    // Blank entries don't count towards the limit.
    const numbers = form.phoneNumbers.filter(({ number }) => number);
    if (numbers.length >= MOST_NUMBERS) return null;
    const number = newNumber(id);
    return {
      text: `adds ${number}`,
      apply: replaceAt('phoneNumbers', numbers.length, { number, type: 'Mobile' }),
      expect: (contact, by) => contact.add(by, 'phoneNumbers', digits(number)),
    };
  },
  changeNumber: (form, { replaceAt }, id) => {
    // The maximum keeps the modulo from dividing by zero; an empty list then gives index 0, where
    // no number is found, and so null.
    const index = id % Math.max(form.phoneNumbers.length, 1);
    const seen = form.phoneNumbers[index]?.number;
    if (!seen) return null;
    // With two numbers, id 6 clears the first and its extension, while id 7 turns the second into
    // (415) 555-1007.
    const number = id % 3 === 0 ? '' : newNumber(id);
    return {
      text: `${seen} becomes "${number}"`,
      apply: replaceAt('phoneNumbers', index, { number, ...(!number && { extension: null }) }),
      expect: (contact, by) => contact.change(by, 'phoneNumbers', digits(number), digits(seen)),
    };
  },
  email: (form, { replaceAt }, id) => {
    const index = id % 2;
    const seen = form.emailAddresses[index]?.email ?? '';
    // The index may be one past the end, which appends, but must not leave a gap: with no
    // addresses yet, an odd id gives up.
    if (index > form.emailAddresses.length) return null;
    // Only an address that was there can be cleared, so an empty place gets a new one even for an
    // id such as 9.
    const email = seen && id % 3 === 0 ? '' : newEmail(id);
    return {
      text: `e-mail "${seen}" becomes "${email}"`,
      apply: replaceAt('emailAddresses', index, { email }),
      expect: (contact, by) =>
        seen ? contact.change(by, 'emailAddresses', email, seen) : contact.add(by, 'emailAddresses', email),
    };
  },
  address: (form, { replaceByCode }, id) => {
    const field = ADDRESSES[id % ADDRESSES.length];
    const seen = form.addresses.find((entry) => entry.field === field);
    const line1 = `${id} Pier Road`;
    // A correction replaces the first line and keeps locality and code. Where both addresses
    // exist, ids 4 and 5 correct billing and shipping, whereas 6 replaces billing with "6 Pier
    // Road, Town 6, 94006".
    const isCorrection = Boolean(seen?.line1) && id % 4 < 2;
    const address = isCorrection
      ? { ...seen, field, line1 }
      : { field, line1, locality: `Town ${id}`, postalCode: String(94000 + id) };
    return {
      text: `${field} address ${isCorrection ? 'corrected to' : 'becomes'} ${line1}`,
      apply: replaceByCode('addresses', 'field', address),
      expect: (contact, by) => contact.set(by, field, addressText(address), addressText(seen)),
    };
  },
  fax: (form, { replaceAt }, id) => {
    const seen = form.faxNumbers[0]?.number;
    const number = seen && id % 3 === 0 ? '' : newNumber(id);
    return {
      text: `fax ${seen} becomes "${number}"`,
      apply: replaceAt('faxNumbers', 0, { number, type: 'Work' }),
      expect: (contact, by) =>
        seen
          ? contact.change(by, 'faxNumbers', digits(number), digits(seen))
          : contact.add(by, 'faxNumbers', digits(number)),
    };
  },
  customValue: (form, { replaceByCode }, id) => {
    const [fieldName, customFieldId] = Object.entries(CUSTOM_FIELDS)[id % 2];
    const seen = form.customFields.find((field) => field.customFieldId === customFieldId)?.value ?? '';
    const value = seen && id % 3 === 0 ? '' : `custom ${id}`;
    return {
      text: `${fieldName} "${value}"`,
      apply: replaceByCode('customFields', 'customFieldId', {
        customFieldId,
        fieldName,
        type: fieldName === 'Delivery notes' ? 'TextArea' : 'Text',
        value,
      }),
      expect: (contact, by) => contact.set(by, fieldName, value, seen),
    };
  },
  // Toggles the tag, which the model keeps as a value of "yes" or an empty text under the tag's
  // name.
  tag: (form, { setAttribute }, id) => {
    const name = TAGS[id % TAGS.length];
    const isTagged = form.tags.some((tag) => tag.name === name);
    const tags = isTagged
      ? form.tags.filter((tag) => tag.name !== name)
      : [...form.tags, { tagId: 401 + TAGS.indexOf(name), name }];
    return {
      text: `${isTagged ? 'loses' : 'gets'} the tag ${name}`,
      apply: setAttribute('tags', tags),
      expect: (contact, by) => contact.set(by, name, isTagged ? '' : 'yes', isTagged ? 'yes' : ''),
    };
  },
};
