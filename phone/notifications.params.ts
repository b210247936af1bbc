import type { Contact } from '../src/database/models/Contact.ts';
import { RouteNames } from '../src/navigation/routes.ts';
import type { RouteParams } from './harness/routeParams.ts';

export const routeParams: RouteParams = {
  [RouteNames.NOTIFICATION_SOUNDS]: async () => ({ sound: 'complete' }),
  [RouteNames.CAMPAIGN_WEB_VIEW]: async (phone) => ({
    contactId: String((await phone.record<Contact>('Contacts', ({ contactId }) => contactId)).contactId),
  }),
};
