import type { ContactEntry } from '../contactEntries';
import { reportSaveFailure } from '../saveContacts';

/** The contacts of the phone that were added in one picker. They are created together, and each once. */
export class ImportQueue {
  private readonly addedNames = new Set<ContactEntry['sortingName']>();
  private waiting: ContactEntry[] = [];
  private isOpen = true;

  constructor(private readonly createContacts: (contacts: ContactEntry[]) => Promise<unknown>) {}

  /** False if a contact of that name has been added already. */
  add(contact: ContactEntry): boolean {
    if (this.addedNames.has(contact.sortingName)) return false;
    this.addedNames.add(contact.sortingName);
    this.waiting.push(contact);
    // A row's pause can outlast the picker; nothing would flush the queue then.
    if (!this.isOpen) this.flush();
    return true;
  }

  flush(): void {
    const contacts = this.waiting;
    if (contacts.length === 0) return;
    this.waiting = [];
    this.createContacts(contacts).catch((error) => {
      for (const { sortingName } of contacts) this.addedNames.delete(sortingName);
      reportSaveFailure(error);
    });
  }

  /** Returns the function that closes the queue. */
  open(): () => void {
    this.isOpen = true;
    return () => {
      this.isOpen = false;
      this.flush();
    };
  }
}
