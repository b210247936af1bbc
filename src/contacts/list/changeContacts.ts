/*
 * Carries out the changes that can be made from the contacts list: deleting contacts and assigning
 * them a type, for a single row or for a selection. Each change first asks the user, then
 * dispatches one action for all contacts concerned and tracks one event with its source. The
 * onDone callbacks run after the dispatch, and not at all when the user backs out.
 */
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { confirm } from '../../device/confirm';
import { showAlert } from '../../host/alert';
import { translate } from '../../i18n/translate';
import { dispatch } from '../../state/access';
import { ContactActions } from '../ContactActions';
import type { FilterByContactType } from '../contactTypeUtils';
import { showContactTypeBottomSheet } from '../record/recordBottomSheets';
import type { ListedContact } from './contactsListQuery';

/** A contact as the selection keeps it. */
export type SelectedContact = Pick<ListedContact, 'id' | 'contactId'>;

export const showNoDeletePermission = (): void =>
  showAlert(translate('errors.noPermissions'), translate('deletePermissions'), [{ text: translate('ok') }]);

/**
 * The key of the message is built from that of the title: 'deleteContact' needs a text
 * 'deleteContactDialog' as well. A new value for this parameter needs both texts.
 */
export function confirmDelete(what: 'deleteContact' | 'deleteContacts', onConfirm: () => void): void {
  void confirm({ title: translate(what), message: translate(`${what}Dialog`) }).then(
    (isConfirmed) => isConfirmed && onConfirm(),
  );
}

function remove(ids: string[], meta: Record<string, unknown>): void {
  dispatch(ContactActions.softDeleteContacts(ids));
  Analytics.trackEvent(AnalyticsEvents.CONTACT_DELETED, meta);
}

export function deleteContact(id: string): void {
  const source = `${AnalyticsEvents.CONTACT_LIST} ${AnalyticsEvents.SWIPE_ACTION}`;
  confirmDelete('deleteContact', () => remove([id], { source }));
}

export function deleteSelected(contacts: SelectedContact[], canDelete: boolean, onDone: () => void): void {
  // Leaves without calling onDone, so the caller's selection stays as it was.
  if (!canDelete) return showNoDeletePermission();
  confirmDelete('deleteContacts', () => {
    const ids = contacts.map(({ id }) => id);
    remove(ids, { source: AnalyticsEvents.MULTI_EDIT, numberDeleted: ids.length });
    onDone();
  });
}

interface Assignment {
  contacts: SelectedContact[];
  source: string;
  /** The type that the sheet marks. */
  current?: string | null;
  onDone?: () => void;
}

function askForType({ contacts, source, current, onDone }: Assignment): void {
  const assign = (contactType: FilterByContactType) => {
    // Each change names the contact by both of its ids; contactId can be null, as ListedContact
    // allows.
    const changes = contacts.map(({ id, contactId }) => ({ id, contactId, contactType }));
    dispatch(ContactActions.createOrUpdateContacts(changes));
    const meta = { source, numberAssigned: changes.length, contactType };
    Analytics.trackEvent(AnalyticsEvents.ASSIGNED_CONTACT_TYPE, meta);
    onDone?.();
  };
  // For a selection current is undefined, since its contacts may have different types and
  // SelectedContact doesn't carry any.
  showContactTypeBottomSheet({ contactType: current, onSelect: ({ value }) => assign(value) });
}

export const assignType = (contact: ListedContact): void =>
  askForType({
    contacts: [contact],
    source: AnalyticsEvents.CONTACT_LIST_ITEM,
    current: contact.contactType,
  });

export const assignTypeToSelected = (contacts: SelectedContact[], onDone: () => void): void =>
  askForType({ contacts, source: AnalyticsEvents.MULTI_EDIT, onDone });
