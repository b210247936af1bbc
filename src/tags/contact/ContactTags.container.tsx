/*
 * Shows the tags of one contact and turns what the user does with them into changes for the
 * service. The stored contact and its tags are read through database hooks, while the sheet's
 * choices are held as a difference from that list. Both deleting a row and finishing the sheet go
 * through one sender, which fetches the activity summary again after the service has accepted the
 * change.
 */
import { useState } from 'react';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { ActivitySummaryActions } from '../../contacts/activity/ActivitySummaryActions';
import { SyncStatus } from '../../database/syncStatus';
import { useRecord } from '../../database/useObservable';
import { useRows, useTableRows } from '../../database/useRows';
import type { TextKey } from '../../i18n/textKeys';
import { translate } from '../../i18n/translate';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { useBackWhenGone } from '../../navigation/useBackWhenGone';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { dispatch } from '../../state/access';
import { useAppSelector } from '../../state/hooks';
import { changeContactTags } from '../changeTags';
import { applyTagChanges, diffTags, type TagChanges } from '../tagOptions';
import { showTagSheet } from '../TagSelect.component';
import ContactTagsScreen from './ContactTags.screen';

const NO_TOGGLES: TagChanges = { added: [], removed: [] };
const { CONTACT_TAG, FIRST_TIME_USE } = AnalyticsEvents;

function ContactTags({ contactId }: { contactId?: string }) {
  const isTagsUsed = useAppSelector(({ app }) => app.isTagsUsed);
  const contact = useRecord('Contacts', contactId).value;
  const allTags = useTableRows('Tags');
  const tags = useRows(contact?.tags);
  // Toggles from the sheet that have not reached the service. They are applied on top of the stored tags.
  const [toggles, setToggles] = useState(NO_TOGGLES);
  // A strict null is tested, so a contact that is still undefined does not close the page.
  useBackWhenGone(contact === null || contact?.offlineSyncStatus === SyncStatus.DELETED);

  // The ids are copied before sending, so the later fetch is for the contact that was changed even
  // if the page has moved on.
  const send = (changes: TagChanges, message: TextKey, onSent?: () => void) => {
    if (!contact) return;
    const ids = { id: contact.id, contactId: contact.contactId };
    changeContactTags(ids, changes, message, () => {
      onSent?.();
      dispatch(ActivitySummaryActions.fetch(ids, ids.contactId));
    });
  };

  const add = () => {
    if (!tags) return;
    if (!isTagsUsed && tags.length === 0) {
      NavigationShortcuts.showTagsFTU();
      return Analytics.trackClick(eventName(CONTACT_TAG, FIRST_TIME_USE));
    }
    showTagSheet({
      title: translate('addTag'),
      options: allTags,
      selected: applyTagChanges(tags, toggles),
      source: CONTACT_TAG,
      // With stored tags A and B, choosing B and C keeps C as added and A as removed.
      onChange: (chosen) => setToggles(diffTags(tags, chosen)),
      // The toggles are cleared only on acceptance. After a failure they remain, and the next
      // opening of the sheet shows them as chosen again.
      onDone: (chosen) => send(diffTags(tags, chosen), 'tagsUpdated', () => setToggles(NO_TOGGLES)),
    });
  };
  useHeaderActions({ rightAction: add });

  return tags ? (
    <ContactTagsScreen onDelete={(tag) => send({ added: [], removed: [tag] }, 'tagRemoved')} tags={tags} />
  ) : null;
}

export const ContactTagsContainer = routeParams(ContactTags);
