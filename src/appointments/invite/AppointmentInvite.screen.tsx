/*
 * Lists the appointment types with an invite button on each row and a feedback link below them.
 * The wording and icon of a row come from the location type, with the stored location as the
 * fallback. The screen passes the chosen type to its caller and opens nothing itself.
 */
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Button from '../../components/Button.component';
import Icon from '../../components/Icon.component';
import ListItem from '../../components/listItem/ListItem.component';
import { LeadingIcon } from '../../components/listItem/ListItemParts';
import ListPage from '../../components/ListPage.component';
import Pressable from '../../components/Pressable.component';
import { ScrollListNames } from '../../components/ScrollListNames';
import type { AppointmentType } from '../../database/models/AppointmentType';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { getLocationType } from '../locationTypes';

interface Props {
  appointmentTypes: AppointmentType[];
  shareFeedback: () => void;
  showInvite: (type: AppointmentType) => void;
}

/**
 * The row and its button share one handler, so pressing either has the same effect.
 */
function TypeRow({ type, onInvite }: { type: AppointmentType; onInvite: () => void }) {
  const { icon, describeInvitation } = getLocationType(type);
  // The describing functions expect a string, so a null location becomes an empty one.
  const location = type.location ?? '';
  // An online type whose location is "Room 4" holds no web address, so its description is null and
  // "Room 4" is shown. The title is cut at the first " with": "Intro call with our team" becomes
  // "Intro call", and a title without it stays whole.
  return (
    <ListItem
      description={describeInvitation?.(location) ?? location}
      headerNumberOfLines={2}
      leading={icon && <LeadingIcon hasFlex name={icon} />}
      onPress={onInvite}
      title={translate('appointments.inviteTitle', {
        title: type.title?.split(' with')[0],
        minutes: type.durationMinutes,
      })}
      trailing={
        <View style={styles.invite}>
          <Button onPress={onInvite} outline small text={translate('appointments.invite')} />
        </View>
      }
    />
  );
}

/** The appointment types, each of which can be booked or shared. */
export function AppointmentInviteScreen({ appointmentTypes, shareFeedback, showInvite }: Props) {
  // Rendered as the footer of the list, so it comes after the rows instead of taking up a fixed
  // place on the screen.
  const renderFeedback = () => (
    <Pressable
      onPress={shareFeedback}
      style={styles.feedback}
      trackId={AnalyticsEvents.FEEDBACK}
      trackMeta={{ source: AnalyticsEvents.APPOINTMENTS }}
      type="opacity"
    >
      <Icon color={colors.colorLink} name="messages" size={16} />
      <Typography.body2 type="link">{translate('moreScreen.feedback')}</Typography.body2>
    </Pressable>
  );
  return (
    <ListPage<AppointmentType>
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <TypeRow onInvite={() => showInvite(item)} type={item} />}
      renderListFooter={renderFeedback}
      // A section without rows would keep the list from showing its empty text.
      sections={appointmentTypes.length > 0 ? [{ data: appointmentTypes }] : []}
      usedIn={ScrollListNames.AGENDA}
    />
  );
}

/**
 * `invite` centres the button vertically, since a View lays out its children in a column by
 * default.
 */
const styles = StyleSheet.create({
  invite: { justifyContent: 'center' },
  feedback: {
    flexDirection: 'row',
    alignSelf: 'center',
    alignItems: 'center',
    gap: spacing.s1,
    padding: spacing.s3,
  },
});
