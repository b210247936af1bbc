/*
 * Builds two bottom sheets for storing a phone number. The first offers a new contact or an
 * existing one; its second item opens a list of contacts, and a pick there leads to the edit form
 * with the number already filled in. The number travels through closures, from the call that
 * builds the items to the pick.
 */
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { BottomSheetService } from '../../components/overlays/BottomSheetService';
import { formatPhoneNumber } from '../../formatting/phoneNumbers';
import type { WrittenNumber } from '../../formatting/transactionalNumber';
import { translate } from '../../i18n/translate';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { handleCreateNewContact } from '../list/createNewContact';
import { SearchableContactList, type ContactOption } from './SearchableContactList.component';

/**
 * Milliseconds. The list can be opened by an item of another sheet, hence the delay.
 */
const OPEN_DELAY_MS = 200;

/** Makes the action that lets the user pick the contact whose form gets the number. */
export const showExistingContacts = (phoneNumber?: WrittenNumber | null) => (): void =>
  BottomSheetService.showBottomSheet({
    delayOpen: OPEN_DELAY_MS,
    renderContent: ({ closeBottomSheet }) => (
      <SearchableContactList
        checkSelected={() => false}
        closeBottomSheet={closeBottomSheet}
        onSelect={(option) => {
          closeBottomSheet();
          // The cast holds because the list gets its options from formatContacts, which puts the
          // contact itself in value.
          NavigationShortcuts.showEditContactDetails({
            kid: (option as ContactOption).value.id,
            seedContact: { phoneNumbers: [{ number: formatPhoneNumber(phoneNumber) }] },
            title: translate('editContact'),
          });
        }}
      />
    ),
  });

/** Offers to store a number with a new contact or with an existing one. */
export function showAddContactOptions(phoneNumber?: WrittenNumber | null, source?: string): void {
  // Both actions are built here but run only on a press: showExistingContacts(phoneNumber) returns
  // a function and opens nothing yet.
  const items = [
    {
      value: translate('conversationScreen.createNewContact'),
      action: handleCreateNewContact({ phoneNumber: phoneNumber ?? undefined }),
      trackId: AnalyticsEvents.ADD_CONTACT,
      trackMeta: { source },
    },
    {
      value: translate('conversationScreen.addToContact'),
      action: showExistingContacts(phoneNumber),
      trackId: AnalyticsEvents.MERGE_CONTACT,
      trackMeta: { source },
    },
  ];
  BottomSheetService.showBottomSheet({ actionList: { items } });
}
