/*
 * Reads the tags on offer and those of the contact, shows both in the tag sheet and turns the
 * choice into a change. The tags read at opening serve twice: as the sheet's initial selection and
 * as the base that the choice is compared with.
 */
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import type { Contact } from '../../database/models/Contact';
import type { Tag } from '../../database/models/Tag';
import { translate } from '../../i18n/translate';
import { changeContactTags } from '../../tags/changeTags';
import { diffTags, type TagOption } from '../../tags/tagOptions';
import { showTagSheet } from '../../tags/TagSelect.component';
import { getTags } from '../../tags/tagsWriter';

/** Lets the user change the contact's tags. `onUpdated` runs once the service has accepted them. */
export async function showRecordTagSheet(contact: Contact, onUpdated: () => void): Promise<void> {
  // Copies the raw columns into plain objects, so a later write to a row doesn't alter these
  // lists.
  const valuesOf = (tags: Tag[]) => tags.map(({ _raw }) => ({ ..._raw }));
  const options = valuesOf(await getTags().fetch());
  const selected = valuesOf(await contact.tags.fetch());

  const onDone = (chosen: TagOption[]) => {
    Analytics.trackClick(AnalyticsEvents.UPDATE_TAGS);
    // `onUpdated` is handed on and not called here, as this handler doesn't wait for the outcome.
    changeContactTags(contact, diffTags(selected, chosen), 'tagsUpdated', onUpdated);
  };
  showTagSheet({
    title: translate('addTag'),
    options,
    selected,
    source: AnalyticsEvents.CONTACT_RECORD,
    onDone,
  });
}
