/*
 * Draws one entry of the activity feed as a pressable card: an icon and title, then a line on its
 * timing, the body, a money status and the text for further items. The lines come from the entry
 * itself, except for tags, which are read from the contact. The parts decide for themselves
 * whether they have something to show, so the card can list them in a fixed order.
 */
import { StyleSheet, View } from 'react-native';
import { FullStoryClasses } from '../../analytics/FullStoryService';
import Card from '../../components/Card.component';
import DateTime from '../../components/DateTime.component';
import Icon from '../../components/Icon.component';
import ChipGroup from '../../components/inputs/ChipGroup.component';
import { translate } from '../../i18n/translate';
import { getMoneyStatusText } from '../../money/moneyStatus';
import type { TagEntry } from '../../tags/tagsMerge';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { capitalize } from '../../utils/capitalize';
import { ActivityType } from '../activity/activityTypes';
import type { ActivityEntry } from '../contactEntries';
import {
  getActivityBody,
  getActivityMetadataType,
  getMoneyActivityColor,
  getMoreText,
  translateActivityWord,
} from './activityFeedUtils';
import { getActivityIcon } from './activityKinds';

const { APPOINTMENTS, CALLS, MESSAGES, MONEY, NOTES, TAGS, TASKS } = ActivityType;
/**
 * Serves both as the width of the icon's column and as the left margin of the lines, which keeps
 * them flush with the title.
 */
const INDENT = 40;
const MAX_TAGS = 3;
/** These glyphs fill their box, and look as large as the others when drawn smaller. */
const SMALL_ICONS: unknown[] = ['appointment', 'calls', 'messages', 'money'];

interface Props {
  activity: ActivityEntry;
  contact: { cache_tags: string | null };
  onPress: () => void;
}

/**
 * Tasks get this line only while they are upcoming. An ongoing appointment shows its word alone,
 * whereas other entries show the word, a colon and the date.
 */
function Metadata({ activity }: Pick<Props, 'activity'>) {
  const { type, metadata, referenceTime, upcoming } = activity;
  if (!metadata || (type === TASKS && !upcoming)) return null;
  // Judged against the time of this render, so the tone changes only when the card renders again.
  // The word and the date take their colours from the same result and cannot disagree.
  const urgency = getActivityMetadataType(activity, new Date());
  const isOngoing = type === APPOINTMENTS && metadata === 'Ongoing';
  return (
    <Typography.caption strong type={urgency.text}>
      {isOngoing ? translateActivityWord(metadata) : `${translateActivityWord(metadata)}: `}
      {!isOngoing && (
        <DateTime
          dateTime={referenceTime}
          size={3}
          style={{ color: urgency.palette }}
          type={type === MONEY ? 'activity-short' : 'activity'}
        />
      )}
    </Typography.caption>
  );
}

function Body({ activity, contact }: Omit<Props, 'onPress'>) {
  const { type, upcoming, status } = activity;
  if (type === TAGS) {
    // A null column counts as no tags; any other value has to be a JSON array of entries. A tag
    // without a name gives an empty label, as the chips take strings.
    const tags = JSON.parse(contact.cache_tags ?? '[]') as TagEntry[];
    return <ChipGroup chipLabels={tags.map(({ name }) => name ?? '')} isTag maxNumberOfItems={MAX_TAGS} />;
  }
  // For messages, a set upcoming field marks them as unseen; for calls it is the status missed.
  // Such a body is drawn strong and in the normal tone, others in the subtle one.
  const isUnseen = (type === MESSAGES && Boolean(upcoming)) || (type === CALLS && status === 'missed');
  return (
    <Typography.body2
      fsClass={type === NOTES ? FullStoryClasses.MASK : FullStoryClasses.UNMASK}
      fsTagName="activity-item-body"
      numberOfLines={2}
      strong={isUnseen}
      type={isUnseen ? 'normal' : 'subtle'}
    >
      {getActivityBody(activity)}
    </Typography.body2>
  );
}

/** The latest item of one kind of activity, and how many more there are. */
export default function ActivityCard({ activity, contact, onPress }: Props) {
  const { type, status } = activity;
  // The icon depends on the type alone. Its size may be 20 or 24, but the column around it has a
  // fixed width, so titles line up from card to card.
  const icon = getActivityIcon(type);
  // An empty string means that there is nothing more, and the link line is then left out. The line
  // has no press handler of its own: the whole card is the target.
  const moreText = getMoreText(activity);
  const content = (
    <>
      <View style={styles.title}>
        <View style={styles.icon}>
          <Icon color={colors.colorGray100} name={icon} size={SMALL_ICONS.includes(icon) ? 20 : 24} />
        </View>
        <Typography.header4>
          {translate('activityFeed.activityTypes.type', { type: translateActivityWord(capitalize(type)) })}
        </Typography.header4>
      </View>
      <View style={styles.lines}>
        <Metadata activity={activity} />
        <Body activity={activity} contact={contact} />
        {type === MONEY && (
          <Typography.caption type={getMoneyActivityColor(status)}>
            {getMoneyStatusText(status)}
          </Typography.caption>
        )}
        {moreText !== '' && <Typography.caption type="link">{moreText}</Typography.caption>}
      </View>
    </>
  );
  return (
    <Card
      inList
      onPress={onPress}
      paddingSmall
      renderContent={content}
      style={styles.card}
      testID={`activity-card-${type?.toLowerCase()}`}
    />
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: spacing.s3 },
  title: { flexDirection: 'row', alignItems: 'center' },
  icon: { width: INDENT },
  lines: { gap: spacing.s0, marginLeft: INDENT, marginTop: spacing.s0 },
});
