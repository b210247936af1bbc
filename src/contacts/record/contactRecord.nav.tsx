/*
 * Registers the contact record and the contact details as navigation entries. Their containers are
 * given as functions, so they are not read while this module loads.
 */
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { translate } from '../../i18n/translate';
import HeaderButton from '../../navigation/headers/HeaderButton.component';
import { Modals, RouteNames } from '../../navigation/routes';
import { paramOptions, stackEntry, type ScreenEntry } from '../../navigation/screenEntry.component';
import { ContactDetailsScreenContainer } from '../details/ContactDetails.container';
import { ContactRecordScreenContainer } from './ContactRecord.container';

/** The record draws its own header; the title names it for the way back. */
export const ContactRecordEntry = stackEntry(
  RouteNames.CONTACT_RECORD,
  () => ContactRecordScreenContainer,
  'contact',
  {
    headerShown: false,
  },
);

/**
 * Unlike the record, this screen keeps the navigator's header. Its options are built from the
 * route's parameters.
 */
export const ContactDetailsEntry: ScreenEntry = {
  name: RouteNames.CONTACT_DETAILS,
  getComponent: () => ContactDetailsScreenContainer,
  options: paramOptions<{ kid: string }>(({ kid }) => ({
    title: translate('details'),
    // The edit button hands the same `kid` to the modal, so it edits the contact whose details are
    // open.
    headerRight: () => (
      <HeaderButton
        navigateTo={Modals.EDIT_CONTACT_DETAILS}
        position="right"
        propsForNextRoute={{ kid, title: translate('editContact') }}
        testID="contactDetails-edit-button"
        text={translate('edit')}
        trackId={AnalyticsEvents.EDIT_CONTACT}
        trackMeta={{ source: AnalyticsEvents.CONTACT_DETAILS }}
        type="text"
      />
    ),
  })),
};
