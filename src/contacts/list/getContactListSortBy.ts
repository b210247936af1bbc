import type { RootState } from '../../state/access';
import { ContactListSortBy } from '../contactTypeUtils';

/** Falls back to the name order, since a stored key may come from another version of the app. */
export function getContactListSortBy({ app }: RootState): ContactListSortBy {
  const key = app.settings.contactListSortBy;
  return Object.hasOwn(ContactListSortBy, key) ? (key as ContactListSortBy) : ContactListSortBy.NAME_A_TO_Z;
}
