/*
 * Reports a screen view to analytics when navigation arrives at a route that has an entry in the
 * table. The table turns route names into the labels that reports show, and routes without an
 * entry are passed over silently. Some routes share a label, such as the two that report 'Call
 * Details', so a label does not always tell which route was opened. Nothing is remembered between
 * calls: the caller supplies both the route that was left and the one that was reached.
 */
import { Analytics } from '../../analytics/Analytics';
import { logError } from '../../utils/logError';
import { Modals, RouteNames } from '../routes';

/** The screens whose views are reported, each under a name of its own; reports are grouped by these spellings. */
export const trackScreens: Readonly<Record<string, string>> = {
  [RouteNames.APPOINTMENTS]: 'Appointments',
  [RouteNames.APPOINTMENTS_DETAIL]: 'Appointment Details',
  [RouteNames.CONTACTS]: 'Contact List',
  [RouteNames.CONTACT_CALLS]: 'Contact Call List',
  [RouteNames.CONTACT_CALL_DETAILS]: 'Call Details',
  [RouteNames.CONTACT_RECORD]: 'Contact Record',
  [RouteNames.CONTACT_DETAILS]: 'Contact Details',
  [RouteNames.CONTACT_NOTES]: 'Contact Notes',
  [RouteNames.CONTACT_NOTE_DETAILS]: 'Contact Note Details',
  [RouteNames.CONTACT_TASKS]: 'Contact Tasks',
  [RouteNames.CONTACT_EMAILS]: 'Emails',
  [RouteNames.CONTACT_EMAIL_DETAILS]: 'Email Details',
  [RouteNames.CONTACT_APPOINTMENTS]: 'Activity Feed Appointment',
  [RouteNames.CONTACT_APPOINTMENT_DETAILS]: 'Appointment Details',
  [RouteNames.CONTACT_MONEY]: 'Money List',
  [RouteNames.CONTACT_MONEY_DETAIL]: 'Money Details',
  [RouteNames.CAMPAIGN_WEB_VIEW]: 'Campaigns Web View',
  [RouteNames.DIALER]: 'Dialer',
  [RouteNames.SHOW_SNAP_CONTACT]: 'Snap Contact',
  [RouteNames.TASKS]: 'Tasks',
  [RouteNames.CALL_DETAILS]: 'Call Details',
  [RouteNames.COMMUNICATION]: 'Communication',
  [RouteNames.CHOOSE_AREA_CODE]: 'Choose Area Code',
  [RouteNames.CHOOSE_NUMBER]: 'Choose Number',
  [RouteNames.TRUSTED_NUMBER_CODE_VERIFICATION]: 'Trusted Number Code Verification',
  [RouteNames.TRUSTED_NUMBER_MANAGEMENT]: 'Trusted Number Management',
  [RouteNames.MESSAGING_SETUP_CONFIRMATION]: 'Messaging Setup Confirmation',
  [RouteNames.MORE]: 'More',
  [RouteNames.CALLING_SETTINGS]: 'Calling Settings',
  [RouteNames.MESSAGING_SETTINGS]: 'Messaging Settings',
  [RouteNames.SUPPORT]: 'Support',
  [RouteNames.CURRENT_USER_DETAILS]: 'Current User Details',
  [RouteNames.WELCOME]: 'Welcome',
  [RouteNames.CREATE_PASSWORD]: 'Create Password',
  [RouteNames.SIGNUP_NAME]: 'Signup Name',
  [RouteNames.SIGNUP_PROFILE_TYPE]: 'Profile Type Select',
  [RouteNames.STANDALONE_CHOOSE_AREA_CODE]: 'Standalone Choose Area Code',
  [RouteNames.STANDALONE_CHOOSE_NUMBER]: 'Standalone ChooseNumber',
  [RouteNames.STANDALONE_TRUSTED_NUMBER_SETUP]: 'Standalone Truste Number Setup',
  [RouteNames.STANDALONE_TRUSTED_NUMBER_CODE_VERIFICATION]: 'Standalone Trusted Number Code Verification',
  [RouteNames.PERMISSIONS]: 'Permissions Page',
  [RouteNames.SHARE_ORVA]: 'Share Orva',
  [RouteNames.UNSUPPORTED_VERSION]: 'Unsupported Version',
  [Modals.ACCOUNT_LIST]: 'Account List',
  [Modals.HERITAGE]: 'Heritage',
  [Modals.CONVERSATION]: 'Conversation',
  [Modals.EDIT_CONTACT_DETAILS]: 'Edit Contact Details',
  [Modals.EDIT_CURRENT_USER_DETAILS]: 'Edit Current User Details',
  [Modals.EDIT_MONEY]: 'Edit Money',
  [Modals.EDIT_TASK]: 'Edit Task',
  [Modals.EDIT_NOTE]: 'Edit Note',
  [Modals.EMAIL_FORM]: 'Email Form',
  [Modals.FEEDBACK_FORM]: 'Feedback Form',
  [Modals.IMPORT_CONTACTS]: 'Import Contacts',
  [Modals.LEARN_MORE]: 'Learn More',
  [Modals.SNAP_CAMERA]: 'Snap Camera',
  ['communication.standalone.setup.confirmation']: 'Standalone Setup Confirmation',
  [Modals.STARRED_CONVERSATION]: 'Starred Messages',
  [Modals.TAGS_FTU]: 'Tags FTU',
  [Modals.TRUSTED_NUMBER_SETUP]: 'Trusted Number Setup',
};

/** Called when the user has arrived at another route. */
export function handleScreenTracking(previousRoute: string, route: string): void {
  // Tracking is a side effect of navigating, so an error thrown in here must not reach the caller
  // and disturb the navigation.
  try {
    // Route names are compared, not labels: moving between two different routes that share a label
    // is reported, while staying on one route, for example with new parameters, is not.
    // `Object.hasOwn` limits the lookup to the table's own entries; a plain lookup of a name like
    // 'constructor' would find an inherited function and pass it on as a label.
    if (previousRoute !== route && Object.hasOwn(trackScreens, route))
      Analytics.trackScreen(trackScreens[route]);
  } catch (error) {
    // The error ends here. The view is not tried again, so it is missing from the reports, and the
    // next change of route is handled as usual.
    logError('Screen tracking error', error);
  }
}
