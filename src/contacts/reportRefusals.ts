import { SnackbarUtil } from '../components/overlays/SnackbarUtil';
import { getFullName } from '../formatting/contactNames';
import { translate } from '../i18n/translate';
import { PermissionError, RefusedError, RefusedTagsError } from './contactsGql';
import type { GroomedContact } from './groomContact';

/** The refused contacts that the user knows of. They are sent again with every push. */
const reported = new Set<string>();
let lastReport = '';

const isShown = (text: string): boolean => SnackbarUtil.queue.some(({ message }) => message === text);

/** The contacts of a bulk edit are refused together. */
function showOnce(text: string): void {
  if (!isShown(text)) SnackbarUtil.showSnackbar(text);
}

/** Tells the user about a contact that the service will not take. After an import, about one at a time. */
export function reportRefusedUpload(error: unknown, contact: GroomedContact): void {
  if (error instanceof PermissionError) return showOnce(translate('editPermissions'));
  if (error instanceof RefusedTagsError) return showOnce(translate('errors.generic'));
  const content = JSON.stringify(contact);
  if (!(error instanceof RefusedError) || reported.has(content) || isShown(lastReport)) return;
  reported.add(content);
  lastReport = translate('contactRefused', { name: getFullName(contact) ?? '' });
  SnackbarUtil.showSnackbar(lastReport);
}

export function reportRefusedDeletion(error: unknown): void {
  if (error instanceof PermissionError) showOnce(translate('deletePermissions'));
  if (error instanceof RefusedError) showOnce(translate('errors.generic'));
}
