/*
 * Acts out what people do to contacts on their phones and on the web, and notes in the model what
 * should come of it. A step picks a phone or a contact at the service, carries out the action and
 * updates the matching `Expected`; it returns a sentence for the log, or null if there was nothing
 * to do. `onPhone` and `atService` bring both sides into the same `Observed` shape so that they
 * can be compared. Contacts are matched by given name, so names must stay unique and no edit may
 * touch them. `open` and `save` share the forms kept in `openForms`.
 */
import type { Random } from '../../service/sample/random.ts';
import type { Schema } from '../generated/operations.generated';
import type { AddressEntry, ContactEntry } from '../contacts/contactEntries';
import type { FormContact } from '../contacts/edit/formContact';
import { sleep } from '../utils/timing';
import {
  ADDRESSES,
  addressText,
  changes,
  CUSTOM_FIELDS,
  filled,
  TAGS,
  TEXTS,
  type Change,
} from './contactFormChanges';
import { digits, living, WEB, type History, type RecordKind, type Step } from './History';
import { Expected, type Observed } from './model';
import type { Phone } from './Phone';
import { syncedRows } from './syncedRows';
import { advance } from './virtualTime';

const REFRESH_MS = 5000;
const KIND = 'contact';

/** A contact as people read it. */
function observe(id: number | null, contact: ContactEntry): Observed {
  // An address that is missing becomes an empty text, so both names are present in the values even
  // for a contact without addresses.
  const addresses = ADDRESSES.map((wanted) => {
    return [wanted, addressText(contact.addresses?.find(({ field }) => field === wanted))];
  });
  return {
    name: contact.givenName ?? '',
    id,
    values: {
      ...Object.fromEntries(TEXTS.map((name) => [name, contact[name] ?? ''])),
      ...Object.fromEntries(addresses),
    },
    lists: {
      phoneNumbers: filled(contact.phoneNumbers?.map(({ number }) => digits(number))),
      emailAddresses: filled(contact.emailAddresses?.map(({ email }) => email)),
      faxNumbers: filled(contact.faxNumbers?.map(({ number }) => digits(number))),
    },
  };
}

const { read: readRows, hasUnsent } = syncedRows('Contacts');

const onPhone = (phone: Phone): Promise<Observed[]> =>
  phone.run(async () => {
    // The id known to the service comes from the row and the rest from the contact. They are
    // paired by index, so `readStoredContacts` has to keep the number and order of the rows.
    const rows = await readRows(phone);
    const contacts = await phone.app.readStoredContacts(rows);
    return contacts.map((contact, index) => observe(rows[index].contactId, contact));
  });

/** The service has two codes of an address, and both have to stay. */
const withBothCodes = (address: AddressEntry | null): AddressEntry => ({
  ...address,
  postalCode: [...new Set([address?.postalCode, address?.zipCode])].join('/'),
});

/** Custom values and tags come to a phone only when it shows the contact, so they are compared here alone. */
const atService = ({ account }: History): Observed[] =>
  [...account.contacts.values()].map((contact) => {
    // Two equal codes collapse into one, "94107", but different ones give "94107/94000" and a
    // missing second one gives "94107/". Either way the text differs from the expected one, which
    // has a single code.
    const addresses = contact.addresses?.map(withBothCodes);
    const { values, ...others } = observe(contact.id, { ...(contact as ContactEntry), addresses });
    const customValues = account.customValues.get(contact.id);
    // Fields without a value are set to an empty text, the form in which the model gets a cleared
    // value.
    for (const [name, id] of Object.entries(CUSTOM_FIELDS)) values[name] = customValues?.get(id) ?? '';
    for (const { name, contactIds } of account.tags)
      if (name && TAGS.includes(name)) values[name] = contactIds?.includes(contact.id) ? 'yes' : '';
    return { ...others, values };
  });

/** A contact that the phone shows, in its form. */
async function openForm(phone: Phone, names: string[], index: number): Promise<FormContact | null> {
  const { generateFormContact, readContactRecords } = phone.app.contactForm;
  // Only contacts that the model still counts as living are offered. The index wraps around, so 37
  // with five known contacts opens the one at position 2; with none, the result is null.
  const known = (await readRows(phone)).filter(({ givenName }) => names.includes(givenName ?? ''));
  const records = known.length > 0 ? await readContactRecords(known[index % known.length].id) : null;
  return records && generateFormContact(records);
}

const add: Step = async (history, random) => {
  const phone = random.pick(history.phones);
  // The number makes the name unique, and the name is how later steps find this contact again on a
  // phone and at the service.
  const id = history.nextId();
  const contact = new Expected(KIND, `Ann${id}`, phone.name);
  const { condenseFormState, defaultContactState } = phone.app.contactForm;
  const lib = phone.app.formContact;
  let form = lib.setAttribute('givenName', contact.name)(defaultContactState());
  for (const name of ['addNumber', 'email'] as const) {
    // Built from the form as the previous change left it, and with a fresh id, so number and
    // e-mail address don't share one.
    const change = changes[name](form, lib, history.nextId());
    if (!change) continue;
    form = change.apply(form);
    change.expect(contact, phone.name);
  }
  await phone.run(() => phone.app.saveContacts([condenseFormState({ ...form, id: null, contactId: null })]));
  // The contact joins the model only after the save has resolved, so no other step looks for it
  // before.
  history.expected.push(contact);
  return `${phone.name} adds ${contact.name}`;
};

interface OpenForm {
  opened: FormContact;
  change: Change;
}

/** What is typed but not saved, by the screens on which it is. */
const openForms = new WeakMap<object, OpenForm>();

/**
 * Opens a living contact and decides on a change, but saves nothing. Null means that the phone
 * shows none of them or that the picked change isn't possible in this form.
 */
async function startEditing(history: History, random: Random, phone: Phone): Promise<OpenForm | null> {
  const names = living(history, KIND).map(({ name }) => name);
  const opened = await phone.run(() => openForm(phone, names, random.below(100)));
  if (!opened) return null;
  const change = random.pick(Object.values(changes))(opened, phone.app.formContact, history.nextId());
  return change && { opened, change };
}

async function saveForm(history: History, phone: Phone, { opened, change }: OpenForm): Promise<string> {
  const { contactForm, saveContacts } = phone.app;
  // Passes the form as it was opened next to the changed one, since the contact may have changed
  // between opening and saving.
  await phone.run(() => saveContacts([contactForm.editToSave(opened, change.apply(opened))]));
  // Finds the contact by the name it was opened with, which works because none of the changes
  // alters `givenName`.
  const contact = history.expected.find(({ name }) => name === opened.givenName)!;
  change.expect(contact, phone.name);
  return `${phone.name} changes ${contact.name}: ${change.text}`;
}

const edit: Step = async (history, random) => {
  const phone = random.pick(history.phones);
  const form = await startEditing(history, random, phone);
  return form && saveForm(history, phone, form);
};

const open: Step = async (history, random) => {
  const phone = random.pick(history.phones);
  // There is at most one unsaved form for a `screens` object. While one is open this step does
  // nothing, so the typed change isn't overwritten.
  const form = openForms.has(phone.screens) ? null : await startEditing(history, random, phone);
  if (!form) return null;
  openForms.set(phone.screens, form);
  return `${phone.name} opens ${form.opened.givenName}`;
};

const save: Step = async (history, random) => {
  const phone = random.pick(history.phones);
  const form = openForms.get(phone.screens);
  if (!form) return null;
  // The form is closed before the check below, so what was typed is dropped if the contact is
  // gone, and a later `open` can start anew.
  openForms.delete(phone.screens);
  // A contact that was deleted meanwhile would be added again, with what was typed.
  const isThere = (await phone.run(() => readRows(phone))).some(({ id }) => id === form.opened.id);
  return isThere ? saveForm(history, phone, form) : null;
};

const remove: Step = async (history, random) => {
  const phone = random.pick(history.phones);
  const names = living(history, KIND).map(({ name }) => name);
  const opened = await phone.run(() => openForm(phone, names, random.below(100)));
  if (!opened?.id) return null;
  const { id, givenName } = opened;
  phone.dispatch({ type: 'SOFT_DELETE_CONTACT', ids: [id] });
  // A phone that is killed before it has written the deletion still shows the contact.
  await phone.run(async () => {
    while ((await readRows(phone)).some((row) => row.id === id)) await sleep(10);
  });
  // Noted only after the row has disappeared. Had the model been told right after the dispatch, it
  // would expect a deletion that the phone might still lose.
  history.expected.find(({ name }) => name === givenName)!.delete(phone.name);
  return `${phone.name} deletes ${givenName}`;
};

/**
 * Pairs what the service holds with the living contacts of the model. A contact that a phone
 * hasn't sent yet has no pair, so colleagues can't touch it.
 */
function findAtService(history: History, index: number): [Schema['Contact'], Expected] | null {
  const pairs = [...history.account.contacts.values()].flatMap((contact): [Schema['Contact'], Expected][] => {
    const expected = living(history, KIND).find(({ name }) => name === contact.givenName);
    return expected ? [[contact, expected]] : [];
  });
  return pairs.length > 0 ? pairs[index % pairs.length] : null;
}

const editOnWeb: Step = (history, random) => {
  const found = findAtService(history, random.below(100));
  if (!found) return null;
  const [contact, expected] = found;
  const id = history.nextId();
  // Read before anything is changed, since the model needs the value that the colleague saw.
  const { values } = atService(history).find((copy) => copy.id === contact.id)!;
  const [name, value] = [random.pick([...TEXTS, ...ADDRESSES, ...Object.keys(CUSTOM_FIELDS)]), `web ${id}`];
  const lastUpdated = history.noteWebChange(contact.id);
  // Custom values lie in a map beside the contact, so the contact itself only gets the new time.
  if (name in CUSTOM_FIELDS) {
    const customValues = history.account.customValues.get(contact.id) ?? new Map<number, string>();
    history.account.customValues.set(contact.id, customValues.set(CUSTOM_FIELDS[name], value));
    Object.assign(contact, { lastUpdated });
  } else if (name === 'BILLING' || name === 'SHIPPING') {
    const others = contact.addresses?.filter((address) => address?.field !== name) ?? [];
    // Both codes are the same, so `atService` reads this back as "web 12, Town, 94107" for id 12,
    // just as the model expects it.
    const address = { line1: value, locality: 'Town', postalCode: '94107', zipCode: '94107', field: name };
    Object.assign(contact, { lastUpdated, addresses: [...others, address] });
    expected.set(WEB, name, addressText(address), values[name]);
    return `a colleague changes ${expected.name}: ${name} address "${value}"`;
  } else Object.assign(contact, { lastUpdated, [name]: value });
  expected.set(WEB, name, value, values[name]);
  return `a colleague changes ${expected.name}: ${name} "${value}"`;
};

const clearOnWeb: Step = (history, random) => {
  const found = findAtService(history, random.below(100));
  if (!found) return null;
  const [contact, expected] = found;
  const name = random.pick(TEXTS);
  // Must come before the assignment below, which overwrites the old value. The service then stores
  // null, which `observe` reads as the empty text given here.
  expected.set(WEB, name, '', contact[name] ?? '');
  Object.assign(contact, { lastUpdated: history.noteWebChange(contact.id), [name]: null });
  return `a colleague clears the ${name} of ${expected.name}`;
};

const removeOnWeb: Step = (history, random) => {
  const found = findAtService(history, random.below(100));
  if (!found) return null;
  const [{ id }, expected] = found;
  history.account.contacts.delete(id);
  expected.delete(WEB);
  return `a colleague deletes ${expected.name}`;
};

export const contacts: RecordKind = {
  name: KIND,
  steps: { add, edit, open, save, remove, editOnWeb, clearOnWeb, removeOnWeb },
  hasUnsent,
  onPhone,
  atService,
  // Asks the phone for a refresh and lets virtual time run on, so that the fetch can finish before
  // both sides are compared.
  heal: async (phone) => {
    phone.dispatch({ type: 'REFRESH_CONTACTS' });
    await advance(REFRESH_MS);
  },
};
