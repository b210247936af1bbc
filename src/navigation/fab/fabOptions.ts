/*
 * Builds the entries of the add menus, each joining a translated text, an icon and tracking data
 * to a shortcut that opens a screen. The lists are made anew on each call, so their texts and the
 * phone line check belong to that moment. A caller that keeps a list keeps those answers.
 */
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import type { IconName } from '../../components/iconGlyphMap';
import type { SheetAction } from '../../components/overlays/BottomSheetService';
import { isOrvaPhoneSetUp } from '../../flags/lineChecks';
import { translate, type TextKey } from '../../i18n/translate';
import { colors } from '../../theme/DesignSystem';
import { NavigationShortcuts } from '../NavigationShortcuts';

const {
  ADD_CONTACT,
  ADD_TASK,
  BOOK_APPOINTMENT,
  DIALER,
  ENTER_MANUALLY,
  FAB,
  IMPORT_CONTACTS,
  NEW_MESSAGE,
  SCAN_BUSINESS_CARD,
} = AnalyticsEvents;

/**
 * Fills in what the options share: the grey colour and the floating button as the tracked source.
 * A size that isn't given stays undefined.
 */
const option = (
  text: TextKey,
  iconName: IconName,
  trackId: string,
  action: () => void,
  size?: number,
): SheetAction => ({
  value: translate(text),
  iconName,
  size,
  color: colors.colorGray125,
  trackId,
  trackMeta: { source: FAB },
  action,
});

/** What can be started now: the line's two options need the line, booking needs something to book. */
export function getFabOptions(appointmentTypes: readonly unknown[]): SheetAction[] {
  // With the phone set up and two appointment types, the result is call, chat, booking and task,
  // in that order. With neither, the task is the only entry, so the list is never empty.
  const { showBookContact, showConversation, showEditTask, showNewCall } = NavigationShortcuts;
  const startText = () => showConversation({ contactId: null, isNewConversation: true, message: '' });
  return [
    ...(isOrvaPhoneSetUp()
      ? [
          option('globalFab.placeCall', 'phone', DIALER, showNewCall),
          option('globalFab.startChat', 'messages_bubble', NEW_MESSAGE, startText),
        ]
      : []),
    ...(appointmentTypes.length > 0
      ? [
          option('globalFab.bookAppointment', 'calendar', BOOK_APPOINTMENT, () =>
            showBookContact({ trackSource: FAB }),
          ),
        ]
      : []),
    option('globalFab.createTask', 'tasks', ADD_TASK, () => showEditTask()),
  ];
}

/** The three ways to add a contact. */
export function getAddContactOptions({
  contactType,
  size = 26,
}: { contactType?: string; size?: number } = {}): SheetAction[] {
  // The size, 26 unless given, applies to all three icons, while contactType reaches only the form
  // for entering a contact by hand.
  const { showEditContactDetails, showImportContacts, showSnapCamera } = NavigationShortcuts;
  const addByHand = () =>
    showEditContactDetails({ title: translate('addContact'), disabled: true, contactType });
  return [
    option('enterManually', 'add_contact', eventName(ADD_CONTACT, ENTER_MANUALLY), addByHand, size),
    option(
      'globalFab.import',
      'import',
      eventName(ADD_CONTACT, IMPORT_CONTACTS),
      () => showImportContacts(),
      size,
    ),
    option('scanBusinessCard', 'camera', eventName(ADD_CONTACT, SCAN_BUSINESS_CARD), showSnapCamera, size),
  ];
}

/**
 * Asks for icons of 18 instead of the default 26 and names no contactType, so the form opened from
 * this list receives undefined for it.
 */
export const getFabContactOptions = (): SheetAction[] => getAddContactOptions({ size: 18 });
