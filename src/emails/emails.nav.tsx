/*
 * Connects the e-mail routes to their screens: the composer opens as a modal, the list and the
 * details on the stack. Components are handed over through functions, and the header buttons take
 * their handlers from the route params.
 */
import type { NamedContact } from '../formatting/contactNames';
import { translate } from '../i18n/translate';
import { displayNameHeader } from '../navigation/headers/Header.component';
import HeaderButton from '../navigation/headers/HeaderButton.component';
import { Modals, RouteNames } from '../navigation/routes';
import {
  cancelButton,
  confirmButton,
  modalEntry,
  paramOptions,
  stackEntry,
  type HeaderParams,
  type ScreenEntry,
} from '../navigation/screenEntry.component';
import { EmailFormContainer } from './compose/EmailForm.container';
import { EmailDetailsContainer } from './list/EmailDetails.container';
import { EmailListContainer } from './list/EmailList.container';

export const EmailFormModal = modalEntry(
  Modals.EMAIL_FORM,
  () => EmailFormContainer,
  (params) => ({
    title: translate('email.email'),
    left: cancelButton({ onPress: params.leftAction }),
    right: confirmButton(translate('send'), params),
    slide: 'fromBottom',
  }),
);

/**
 * Written out instead of built with stackEntry, because the header depends on the params: the
 * title needs the contact, and the add button calls the rightAction that EmailList supplies
 * through useHeaderActions.
 */
export const ContactEmailsEntry: ScreenEntry = {
  name: RouteNames.CONTACT_EMAILS,
  getComponent: () => EmailListContainer,
  options: paramOptions<HeaderParams & { contact: NamedContact }>(({ contact, rightAction }) => ({
    ...displayNameHeader({ contact, title: translate('email.emails') }),
    headerRight: () => (
      <HeaderButton
        accessibilityLabel={translate('sendEmail')}
        onPress={rightAction}
        position="right"
        type="add-button"
      />
    ),
  })),
};

export const ContactEmailDetailsEntry = stackEntry(
  RouteNames.CONTACT_EMAIL_DETAILS,
  () => EmailDetailsContainer,
  'email.details',
);
