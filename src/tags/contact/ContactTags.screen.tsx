/*
 * Draws a contact's tags as a list whose rows can be swiped to reveal a delete button. It holds no
 * state: pressing delete hands the row's tag to the parent, and the row goes away only when the
 * parent passes a list without it.
 */
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import ListPage from '../../components/ListPage.component';
import ListItem from '../../components/listItem/ListItem.component';
import { Divider, LeadingIcon } from '../../components/listItem/ListItemParts';
import ListItemSwipeableButton from '../../components/listItem/ListItemSwipeableButton.component';
import { translate } from '../../i18n/translate';
import { colors } from '../../theme/palette';
import type { TagEntry } from '../tagsMerge';

/**
 * The swipe and the press are tracked apart, so a swipe that does not end in a deletion still
 * counts.
 */
const { CONTACT_TAG, CONTACT_TAG_DELETED, LIST_ITEM_SWIPED, SWIPE_ACTION } = AnalyticsEvents;

export const ContactTagListItem = ({ tag, onDelete }: { tag: TagEntry; onDelete: () => void }) => (
  <>
    <ListItem
      leading={<LeadingIcon color={colors.colorGray70} name="tag" size={20} />}
      onSwipe={() => Analytics.trackEvent(`${CONTACT_TAG} ${LIST_ITEM_SWIPED}`)}
      rightButtons={[
        <ListItemSwipeableButton
          color={colors.colorDarkRed}
          key="delete"
          label={translate('delete')}
          onPress={onDelete}
          trackId={CONTACT_TAG_DELETED}
          trackMeta={{ source: SWIPE_ACTION }}
        />,
      ]}
      title={tag.name ?? ''}
    />
    <Divider hasLeadingPadding />
  </>
);

/**
 * Rows are keyed by the tag's local id, turned into a string because that id has no fixed type.
 */
export default function ContactTagsScreen({
  tags,
  onDelete,
}: {
  tags: readonly TagEntry[];
  onDelete: (tag: TagEntry) => void;
}) {
  return (
    <ListPage
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <ContactTagListItem onDelete={() => onDelete(item)} tag={item} />}
      sections={[{ data: tags }]}
    />
  );
}
