/*
 * Turns a refusal by the service into a message for the user, chosen by the class of the error. An
 * error of none of these classes passes silently, so a caller can hand in whatever it caught.
 */
import { getFullName } from '../formatting/contactNames';
import { translate } from '../i18n/translate';
import { reportOnce, reportUnsent } from '../sync/reportRefusals';
import { PermissionError, RefusedError, RefusedTagsError } from './contactsGql';
import type { GroomedContact } from './groomContact';

/** Tells the user about a contact, or its tags, that the service will not take. */
export function reportRefusedUpload(error: unknown, contact: GroomedContact): void {
  if (error instanceof PermissionError) reportOnce(translate('editPermissions'));
  if (error instanceof RefusedTagsError) reportOnce(translate('errors.generic'));
  // The fallback keeps "null" or "undefined" out of the message for a contact without a name.
  if (error instanceof RefusedError)
    reportUnsent(contact, translate('contactRefused', { name: getFullName(contact) ?? '' }));
}

export function reportRefusedDeletion(error: unknown): void {
  if (error instanceof PermissionError) reportOnce(translate('deletePermissions'));
  if (error instanceof RefusedError) reportOnce(translate('errors.generic'));
}
