/*
 * Binds the composer modal and the two contact e-mail routes to a placeholder screen. The export
 * names and route names equal those in emails.nav.tsx, so code that imports either module finds
 * the same three entries.
 */
import { translate } from '../i18n/translate';
import { PlaceholderScreen } from '../navigation/Placeholder.screen';
import { Modals, RouteNames } from '../navigation/routes';
import { cancelButton, confirmButton, modalEntry, stackEntry } from '../navigation/screenEntry.component';

export const EmailFormModal = modalEntry(
  Modals.EMAIL_FORM,
  () => PlaceholderScreen,
  (params) => ({
    title: translate('email.email'),
    left: cancelButton({ onPress: params.leftAction }),
    right: confirmButton(translate('send'), params),
    slide: 'fromBottom',
  }),
);

export const ContactEmailsEntry = stackEntry(RouteNames.CONTACT_EMAILS, () => PlaceholderScreen);
export const ContactEmailDetailsEntry = stackEntry(RouteNames.CONTACT_EMAIL_DETAILS, () => PlaceholderScreen);
