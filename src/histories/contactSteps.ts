import type { Schema } from '../generated/operations.generated';
import type { ContactEntry } from '../contacts/contactEntries';
import type * as Form from '../contacts/edit/formContact';
import type { FormContact } from '../contacts/edit/formContact';
import { digits, living, WEB, type History, type RecordKind, type Step } from './History';
import { Expected, type Observed } from './model';
import type { Phone } from './Phone';
import { advance } from './virtualTime';

const REFRESH_MS = 5000;
const KIND = 'contact';
const TEXTS = ['jobTitle', 'website', 'spouseName'] as const;
const ADDRESSES = ['BILLING', 'SHIPPING'] as const;
const MOST_NUMBERS = 4;

const filled = (texts: (string | null | undefined)[] = []) => texts.flatMap((text) => text || []);

/** A contact as people read it. An address counts as one value: no mixture of two is right. */
function observe(id: number | null, contact: ContactEntry): Observed {
  const addresses = ADDRESSES.map((wanted) => {
    const address = contact.addresses?.find(({ field }) => field === wanted);
    return [wanted, filled([address?.line1, address?.locality, address?.postalCode]).join(', ')];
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
    },
  };
}

const readAll = (phone: Phone) => phone.app.getRecords({ tableName: 'Contacts' }).fetch();

async function readRows(phone: Phone) {
  const rows = await readAll(phone);
  return rows.filter(({ offlineSyncStatus }) => offlineSyncStatus !== 'DELETED');
}

const hasUnsent = (phone: Phone): Promise<boolean> =>
  phone.run(async () =>
    (await readAll(phone)).some(({ offlineSyncStatus }) => offlineSyncStatus !== 'SYNCED'),
  );

const onPhone = (phone: Phone): Promise<Observed[]> =>
  phone.run(async () => {
    const rows = await readRows(phone);
    const contacts = await phone.app.readStoredContacts(rows);
    return contacts.map((contact, index) => observe(rows[index].contactId, contact));
  });

const atService = ({ account }: History): Observed[] =>
  [...account.contacts.values()].map((contact) => observe(contact.id, contact as ContactEntry));

const newNumber = (id: number) => `(415) 555-${1000 + id}`;
const newEmail = (id: number) => `mail${id}@home.example`;

interface Change {
  text: string;
  apply: (form: FormContact) => FormContact;
  expect: (contact: Expected, by: string) => void;
}

/** What a user can change in the form, as its inputs do it. */
const changes: Record<string, (form: FormContact, lib: typeof Form, id: number) => Change | null> = {
  text: (form, { setAttribute }, id) => {
    const name = TEXTS[id % TEXTS.length];
    const value = id % 4 === 0 ? '' : `${name} ${id}`;
    return {
      text: `${name} "${value}"`,
      apply: setAttribute(name, value),
      expect: (contact, by) => contact.set(by, name, value, form[name] ?? ''),
    };
  },
  addNumber: (form, { replaceAt }, id) => {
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
    const index = id % Math.max(form.phoneNumbers.length, 1);
    const seen = form.phoneNumbers[index]?.number;
    if (!seen) return null;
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
    if (index > form.emailAddresses.length) return null;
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
    const address = {
      field,
      line1: `${id} Pier Road`,
      locality: `Town ${id}`,
      postalCode: String(94000 + id),
    };
    const seen = form.addresses.find((entry) => entry.field === field);
    return {
      text: `${field} address ${address.line1}`,
      apply: replaceByCode('addresses', 'field', address),
      expect: (contact, by) =>
        contact.set(
          by,
          field,
          `${address.line1}, ${address.locality}, ${address.postalCode}`,
          filled([seen?.line1, seen?.locality, seen?.postalCode]).join(', '),
        ),
    };
  },
};

/** A contact that the phone shows, in its form. */
async function openForm(phone: Phone, names: string[], index: number): Promise<FormContact | null> {
  const { generateFormContact, readContactRecords } = phone.app.contactForm;
  const known = (await readRows(phone)).filter(({ givenName }) => names.includes(givenName ?? ''));
  const records = known.length > 0 ? await readContactRecords(known[index % known.length].id) : null;
  return records && generateFormContact(records);
}

const add: Step = async (history, random) => {
  const phone = random.pick(history.phones);
  const id = history.nextId();
  const contact = new Expected(KIND, `Ann${id}`);
  const { condenseFormState, defaultContactState } = phone.app.contactForm;
  const lib = phone.app.formContact;
  let form = lib.setAttribute('givenName', contact.name)(defaultContactState());
  for (const name of ['addNumber', 'email'] as const) {
    const change = changes[name](form, lib, history.nextId() * 2);
    if (!change) continue;
    form = change.apply(form);
    change.expect(contact, phone.name);
  }
  await phone.run(() => phone.app.saveContacts([condenseFormState({ ...form, id: null, contactId: null })]));
  history.expected.push(contact);
  return `${phone.name} adds ${contact.name}`;
};

const edit: Step = async (history, random) => {
  const phone = random.pick(history.phones);
  const names = living(history, KIND).map(({ name }) => name);
  const opened = await phone.run(() => openForm(phone, names, random.below(100)));
  if (!opened) return null;
  const lib = phone.app.formContact;
  const change = changes[random.pick(Object.keys(changes))](opened, lib, history.nextId());
  if (!change) return null;
  const { editToSave } = phone.app.contactForm;
  const entry = editToSave(opened, change.apply(opened));
  await phone.run(() => phone.app.saveContacts([entry]));
  const contact = history.expected.find(({ name }) => name === opened.givenName)!;
  change.expect(contact, phone.name);
  return `${phone.name} changes ${contact.name}: ${change.text}`;
};

const remove: Step = async (history, random) => {
  const phone = random.pick(history.phones);
  const names = living(history, KIND).map(({ name }) => name);
  const opened = await phone.run(() => openForm(phone, names, random.below(100)));
  if (!opened?.id) return null;
  const { id, givenName } = opened;
  phone.dispatch({ type: 'SOFT_DELETE_CONTACT', ids: [id] });
  history.expected.find(({ name }) => name === givenName)!.isDeleted = true;
  return `${phone.name} deletes ${givenName}`;
};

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
  const [name, value] = [random.pick(TEXTS), random.percent(25) ? '' : `web ${id}`];
  expected.set(WEB, name, value, contact[name] ?? '');
  Object.assign(contact, { [name]: value || null, lastUpdated: history.noteWebChange(contact.id) });
  return `a colleague changes ${expected.name}: ${name} "${value}"`;
};

const removeOnWeb: Step = (history, random) => {
  const found = findAtService(history, random.below(100));
  if (!found) return null;
  const [{ id }, expected] = found;
  history.account.contacts.delete(id);
  expected.isDeleted = true;
  return `a colleague deletes ${expected.name}`;
};

export const contacts: RecordKind = {
  name: KIND,
  steps: { add, edit, remove, editOnWeb, removeOnWeb },
  hasUnsent,
  onPhone,
  atService,
  heal: async (phone) => {
    phone.dispatch({ type: 'REFRESH_CONTACTS' });
    await advance(REFRESH_MS);
  },
};
