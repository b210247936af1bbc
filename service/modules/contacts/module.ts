/*
 * Joins the contact and company operations into one module and seeds the account data they share.
 * Its outside events call the same write operation as the app, so the permission check applies and
 * subscriptions hear of the change.
 */
import { EventEmitter } from 'node:events';
import type { Schema } from '../../../src/generated/operations.generated.ts';
import type { ServiceModule } from '../../serviceModule.ts';
import { nameOf, sendPush } from '../devices/pushes.ts';
import { contactOperations } from './contactOperations.ts';
import { contactDetailOperations } from './detailOperations.ts';
import { companies, makeContacts, makeCustomValues } from './sampleContacts.ts';

declare module '../../state.ts' {
  interface AccountData {
    contacts: Map<number, Schema['Contact']>;
    companies: Schema['Company'][];
    /** Values of custom fields by contact id, then by custom-field id. */
    customValues: Map<number, Map<number, string>>;
    /** Tells subscriptions of each written contact. */
    writes: EventEmitter;
  }
}

export const contactsModule: ServiceModule = {
  operations: { ...contactOperations, ...contactDetailOperations },
  seed: ({ details }, { random, size }) => {
    const contacts = makeContacts(random, size, details.accountConfig?.editionName === 'Orva Mobile Edition');
    // The company array is copied because operations add to it, and the shared sample list must
    // not grow. A limit of 0 lifts the emitter's listener warning, since each open subscription
    // adds a listener.
    return {
      contacts,
      companies: [...companies],
      customValues: makeCustomValues(contacts.keys()),
      writes: new EventEmitter().setMaxListeners(0),
    };
  },
  outside: {
    'A job title is changed on the web': {
      fields: { contactId: '1001', jobTitle: 'Head buyer' },
      // Event fields are strings while the map's keys are numbers, so '1001' must be converted or
      // the contact would not be found.
      run: ({ contactId, jobTitle }, context) =>
        void contactOperations.updateOrCreateContactV2(
          { contact: { id: Number(contactId), jobTitle } },
          context,
        ),
    },
    'A lead is captured on the web': {
      fields: { givenName: 'Nora', familyName: 'Whitfield' },
      run: ({ givenName, familyName }, context) => {
        const contact = { givenName, familyName, contactType: 'Lead' };
        // The lead is written first because the push needs the id that the write assigns.
        const lead = contactOperations.updateOrCreateContactV2({ contact }, context);
        sendPush(
          context,
          'leadCaptured',
          { id: lead?.id, givenName, familyName },
          { title: 'New lead', body: nameOf(contact) },
        );
      },
    },
  },
};
