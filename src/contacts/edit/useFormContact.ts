/*
 * Loads a stored contact into an editable form and follows the database while the form is open.
 * The first read fills the form; later reads only add what arrived since the read before. Without
 * a kid nothing is watched, and the form starts from its defaults and the seed.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { watchTable } from '../../database/liveQuery';
import { dispatch } from '../../state/access';
import { TagActions } from '../../tags/TagActions';
import { CustomFieldActions } from '../customFields/CustomFieldActions';
import {
  addArrived,
  defaultContactState,
  generateFormContact,
  readContactRecords,
  type ContactRecords,
} from './editContactFormState';
import type { FormContact } from './formContact';

/**
 * The working copy of a contact, and the stored contact's form as it was opened (null for a new contact,
 * undefined while it is read).
 */
export function useFormContact(kid?: string, seedContact?: Partial<FormContact>) {
  const [formContact, setFormContact] = useState(() => defaultContactState(seedContact));
  const [opened, setOpened] = useState<FormContact | null | undefined>(kid ? undefined : null);

  // As an effect event it sees the current seedContact, so a new seed object doesn't restart the
  // watch.
  const open = useEffectEvent((records: ContactRecords | null) => {
    // Built without the seed, so seeded values show up as differences from the opened form.
    setOpened(records && generateFormContact(records));
    if (!records) return;
    setFormContact(generateFormContact(records, seedContact));
    // The list of contacts comes without custom values and tags.
    const { id, contactId } = records.contact;
    if (contactId) dispatch(CustomFieldActions.fetch({ id: contactId }));
    if (contactId && records.tags.length === 0) dispatch(TagActions.fetchContact({ id, contactId }));
  });

  useEffect(() => {
    if (!kid) return;
    let lastRead: FormContact | null | undefined;
    return watchTable(
      'Contacts',
      () => readContactRecords(kid),
      (records) => {
        const read = records && generateFormContact(records);
        // Undefined means that nothing was read yet; null means that a read found no contact.
        if (lastRead === undefined) open(records);
        else if (lastRead && read) {
          // Worked out between two reads, not against the form, then applied to both copies so
          // that they stay comparable.
          const add = addArrived(lastRead, read);
          setFormContact(add);
          setOpened((form) => form && add(form));
        }
        lastRead = read;
      },
    );
  }, [kid]);

  return { formContact, setFormContact, opened };
}
