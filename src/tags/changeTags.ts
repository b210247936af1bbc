import { SnackbarUtil } from '../components/overlays/SnackbarUtil';
import type { ContactIds } from '../contacts/activity/ActivitySummaryActions';
import type { TextKey } from '../i18n/textKeys';
import { translate } from '../i18n/translate';
import { dispatch, getState } from '../state/access';
import { TagActions } from './TagActions';
import { serviceIdOfTag, type TagChanges } from './tagOptions';
import type { TagEntry } from './tagsMerge';

/** Tags can be changed only at the service. Without a connection the user is told so. */
function requireConnection(): boolean {
  const isConnected = Boolean(getState().session.isNetworkConnected);
  if (!isConnected) SnackbarUtil.showSnackbar(translate('errors.checkConnection'));
  return isConnected;
}

/**
 * Sends only the user's toggles: the contact may have tags that the phone has not read yet. The message and
 * `onUpdated` come once the service has accepted them.
 */
export function changeContactTags(
  { contactId }: ContactIds,
  tags: TagChanges,
  message: TextKey,
  onUpdated: () => void,
): void {
  if (!contactId) return SnackbarUtil.showSnackbar(translate('errors.checkConnection'));
  if (!requireConnection()) return;
  dispatch(
    TagActions.updateContact({ id: contactId, tags }, () => {
      SnackbarUtil.showSnackbar(translate(message));
      onUpdated();
    }),
  );
}

/** Resolves with whether the service has taken the new or changed tag. */
export const saveTag = async (tag: TagEntry): Promise<boolean> =>
  requireConnection() && new Promise((resolve) => dispatch(TagActions.updateTag(tag, resolve)));

/** False if the request could not be made. */
export function requestTagDeletion(tags: readonly TagEntry[]): boolean {
  if (!requireConnection()) return false;
  dispatch(TagActions.delete(tags.flatMap((tag) => serviceIdOfTag(tag) ?? [])));
  return true;
}
