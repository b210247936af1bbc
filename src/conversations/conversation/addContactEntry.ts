/*
 * Builds the menu entries that give a number a contact, either a new one or one that exists
 * already. The two options can be used as a list or nested under a single parent entry. Their
 * handlers are called while the menu is being built, and what they return becomes the action.
 */
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import type { SubmenuCategory, SubmenuEntry } from '../../components/overlays/BottomSheetService';
import { handleCreateNewContact } from '../../contacts/list/createNewContact';
import { showExistingContacts } from '../../contacts/sheets/addNumberSheets';
import type { WrittenNumber } from '../../formatting/transactionalNumber';
import { translate } from '../../i18n/translate';

/** The two ways to give a number a contact. Their clicks are reported where a source is given. */
export const getAddContactOptions = (phoneNumber: WrittenNumber, source?: string): SubmenuCategory[] => [
  {
    value: 'createNewContact',
    label: translate('conversationScreen.createNewContact'),
    action: handleCreateNewContact({ phoneNumber }),
    ...(source && { trackId: AnalyticsEvents.ADD_CONTACT, trackMeta: { source } }),
  },
  {
    value: 'mergeExistingContact',
    label: translate('conversationScreen.addToContact'),
    action: showExistingContacts(phoneNumber),
    ...(source && { trackId: AnalyticsEvents.MERGE_CONTACT, trackMeta: { source } }),
  },
];

/**
 * The source goes to the options alone; the parent entry has no tracking fields. Without a source
 * the options have none either, because spreading `undefined` adds nothing.
 */
export const getAddContactEntry = (phoneNumber: WrittenNumber, source?: string): SubmenuEntry => ({
  category: {
    value: 'viewContact',
    label: translate('callDetailsScreen.addContact'),
    iconName: 'user',
    iconSize: 24,
  },
  options: getAddContactOptions(phoneNumber, source),
});
