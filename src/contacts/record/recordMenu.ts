/*
 * Builds the overflow menu of a contact record and carries out its entries. `showMoreOptions`
 * takes one snapshot of the app state, leaves out the entries that it rules out and hands the rest
 * to the bottom sheet. A pressed entry then leads to another screen, sheet or snackbar. Booking,
 * tasks and tags first check a condition at the time of the press and take another path when it
 * isn't met.
 */
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { BottomSheetService, type SubmenuCategory } from '../../components/overlays/BottomSheetService';
import { SnackbarUtil } from '../../components/overlays/SnackbarUtil';
import type { Contact } from '../../database/models/Contact';
import { isHeritageEdition } from '../../flags/featureFlags';
import { getContactDisplayName } from '../../formatting/contactNames';
import { translate } from '../../i18n/translate';
import { getMoneyIcon } from '../../money/moneyIcons';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { Modals } from '../../navigation/routes';
import { getState } from '../../state/access';
import { logError } from '../../utils/logError';
import { getContactById } from '../contactsWriter';
import { showRecordTagSheet } from './recordTagSheet';
import type { ContactRecord } from './useContactRecord';

const { BOOK_APPOINTMENT, CONTACT_RECORD, CONTACT_RECORD_OVERFLOW, EDIT_CONTACT, SNACKBAR } = AnalyticsEvents;

/** An invitation goes out by e-mail, so a contact without an address gets one first. */
function bookAppointment({ contact, emailAddresses }: ContactRecord): void {
  // A row may hold an empty address, so the length of the list proves nothing: both [] and [{
  // email: '' }] go on to the snackbar, while one filled address among several is enough to book.
  if (emailAddresses.some(({ email }) => email)) {
    return NavigationShortcuts.showBookType({ trackSource: CONTACT_RECORD, contactId: contact.id });
  }
  // Handed to the snackbar as its action, so nothing opens until the user presses it. The edit
  // screen then requires the first address and receives the booking modal as its next route, which
  // lets the user carry on with what they started.
  const addEmail = () => {
    NavigationShortcuts.showEditContactDetails({
      kid: contact.id,
      title: translate('editContact'),
      additionalEditRequirements: { EMAIL1: { isRequired: true } },
      onDoneRoute: Modals.APPOINTMENTS_BOOK_TYPE,
    });
    Analytics.trackClick(EDIT_CONTACT, { source: `${BOOK_APPOINTMENT} ${SNACKBAR}` });
  };
  const message = translate('appointments.emailRequired.message', {
    displayName: getContactDisplayName({ contact }),
  });
  SnackbarUtil.showSnackbar(
    message,
    addEmail,
    undefined,
    'long',
    translate('appointments.emailRequired.action'),
  );
}

async function addTask({ id }: Contact): Promise<void> {
  // Looks the contact up again by its local id, since the menu holds an object read earlier and
  // the row may be gone by now. In that case no task screen opens and only the log tells of it.
  if (await getContactById({ id })) NavigationShortcuts.showEditTask({ contactId: id });
  else logError('No contact for Contact Record addTask');
}

function addTag(contact: Contact, reload: () => void): void {
  // Read at the press and not when the menu is built. While tags aren't in use, the introduction
  // opens instead and `reload` is not called.
  if (getState().app.isTagsUsed) {
    // The promise settles once the sheet has been opened, so this catch covers reading the tags,
    // not the change that the user makes afterwards.
    showRecordTagSheet(contact, reload).catch((error) => logError('Unable to read the tags', error));
    return;
  }
  NavigationShortcuts.showTagsFTU();
  Analytics.trackClick(eventName(AnalyticsEvents.TAGS, AnalyticsEvents.FIRST_TIME_USE));
}

/**
 * `contactId` is the service's id, not the local `id`. A contact that has none passes undefined,
 * where a plain `toString()` would throw.
 */
export const showCampaigns = ({ contactId }: Contact): void =>
  NavigationShortcuts.showCampaignsWebView({ contactId: contactId?.toString() });

/** `reload` runs when an entry has changed the contact at the service. */
export function showMoreOptions(record: ContactRecord, reload: () => void): void {
  const { contact } = record;
  // Used for the `isHidden` flags below, which therefore stay as they are while the sheet is open.
  const state = getState();
  // `isHidden` is known only to this function. It is taken off again before the entries reach the
  // sheet.
  const entries: (SubmenuCategory & { isHidden?: boolean })[] = [
    {
      value: 'bookAppointment',
      label: translate('bookAppointment'),
      iconName: 'calendar',
      action: () => bookAppointment(record),
      trackId: BOOK_APPOINTMENT,
      isHidden: !state.session.isAppointmentsEnabled,
    },
    {
      value: 'sendInvoice',
      label: translate('invoicing.newInvoice'),
      iconName: getMoneyIcon('invoice'),
      action: () => NavigationShortcuts.showEditInvoice({ contactId: contact.id }),
      trackId: AnalyticsEvents.NEW_INVOICE,
      isHidden: isHeritageEdition(state),
    },
    {
      value: 'addNote',
      label: translate('addNoteTitle'),
      iconName: 'notes',
      action: () => NavigationShortcuts.showEditNote({ contactId: contact.id }),
      trackId: AnalyticsEvents.ADD_NOTE,
    },
    {
      value: 'addTask',
      label: translate('addTask'),
      iconName: 'tasks',
      action: () => void addTask(contact),
      trackId: AnalyticsEvents.ADD_TASK,
    },
    {
      value: 'addTag',
      label: translate('addTag'),
      iconName: 'tag',
      action: () => addTag(contact, reload),
      trackId: AnalyticsEvents.ADD_TAG,
    },
    {
      value: 'addToCampaign',
      label: translate('addToCampaign'),
      iconName: 'campaign',
      action: () => showCampaigns(contact),
      trackId: AnalyticsEvents.ADD_TO_CAMPAIGN,
      isHidden: !state.campaigns.hasCampaigns,
    },
  ];
  // Returning [] drops an entry and a one-element array keeps it, so the order above is the order
  // on the sheet. With appointments off, no campaigns and an edition other than heritage, 4 of the
  // 6 entries remain: invoice, note, task and tag.
  const items = entries.flatMap(({ isHidden, ...entry }) =>
    isHidden ? [] : [{ category: { ...entry, trackMeta: { source: CONTACT_RECORD_OVERFLOW } } }],
  );
  BottomSheetService.showBottomSheet({ actionSheetSubmenu: { items, topBarType: 'options' } });
}
