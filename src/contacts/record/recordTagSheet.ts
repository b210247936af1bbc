import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { SnackbarUtil } from '../../components/overlays/SnackbarUtil';
import type { Contact } from '../../database/models/Contact';
import type { Tag } from '../../database/models/Tag';
import { translate } from '../../i18n/translate';
import { dispatch, getState } from '../../state/access';
import { TagActions } from '../../tags/TagActions';
import { diffTags, type TagOption } from '../../tags/tagOptions';
import { showTagSheet } from '../../tags/TagSelect.component';
import { getTags } from '../../tags/tagsWriter';

/** Lets the user change the contact's tags. `onUpdated` runs once the service has accepted them. */
export async function showRecordTagSheet(contact: Contact, onUpdated: () => void): Promise<void> {
  const valuesOf = (tags: Tag[]) => tags.map(({ _raw }) => ({ ..._raw }));
  const options = valuesOf(await getTags().fetch());
  const selected = valuesOf(await contact.tags.fetch());

  const onDone = (chosen: TagOption[]) => {
    Analytics.trackClick(AnalyticsEvents.UPDATE_TAGS);
    if (!getState().session.isNetworkConnected || !contact.contactId) {
      return SnackbarUtil.showSnackbar(translate('errors.checkConnection'));
    }
    // Only the toggles are sent on: the contact may have tags that the phone has not read yet.
    const tags = diffTags(selected, chosen);
    dispatch(
      TagActions.updateContact({ id: contact.contactId, tags }, () => {
        SnackbarUtil.showSnackbar(translate('tagsUpdated'));
        onUpdated();
      }),
    );
  };
  showTagSheet({
    title: translate('addTag'),
    options,
    selected,
    source: AnalyticsEvents.CONTACT_RECORD,
    onDone,
  });
}
