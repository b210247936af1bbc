import type { Contact } from '../src/database/models/Contact.ts';
import { RouteNames } from '../src/navigation/routes.ts';
import type { Phone } from './harness/Phone.ts';
import type { RouteParams } from './harness/routeParams.ts';

const ofContact = async (phone: Phone) => ({
  kid: (await phone.record<Contact>('Contacts', ({ cache_companyName }) => cache_companyName)).id,
});

export const routeParams: RouteParams = {
  [RouteNames.CONTACT_RECORD]: ofContact,
  [RouteNames.CONTACT_DETAILS]: ofContact,
};
