import type { Contact } from '../src/database/models/Contact.ts';
import type { Tag } from '../src/database/models/Tag.ts';
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import type { RouteParams } from './harness/routeParams.ts';

export const routeParams: RouteParams = {
  [RouteNames.CONTACT_TAGS]: async (phone) => {
    const { id, givenName } = await phone.record<Contact>('Contacts', ({ cache_tags }) => cache_tags);
    return { contactId: id, givenName };
  },
  [Modals.TAGS_DETAIL]: async (phone) => ({ tagId: (await phone.record<Tag>('Tags')).id }),
  [RouteNames.SHOW_SNAP_CONTACT]: async (phone) => ({ cropUri: phone.disk.addFile('jpg') }),
};
