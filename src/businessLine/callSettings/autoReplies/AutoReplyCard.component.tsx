/*
 * Draws a card with a switch for a snooze reply, the reply's text and a link to its editor. The
 * card holds no state: text and switch position come from the parent, and a toggle is handed back
 * to it. The switch therefore shows a new position once the parent passes a new `isActive`.
 * Editing bypasses the parent and goes straight to navigation.
 */
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../../../analytics/AnalyticsEvents';
import { eventName } from '../../../analytics/eventName';
import Icon from '../../../components/Icon.component';
import { Toggle } from '../../../components/listItem/ListItemParts';
import { Column, Row } from '../../../components/RowOrColumn.component';
import { translate } from '../../../i18n/translate';
import { NavigationShortcuts } from '../../../navigation/NavigationShortcuts';
import { spacing } from '../../../theme/DesignSystem';
import { colors } from '../../../theme/palette';
import { Typography } from '../../../theme/Typography';
import { TextLink } from '../settingsParts';

/**
 * The type is limited to the two replies that belong to silencing the line, so the missed-call
 * reply can't be passed.
 */
interface Props {
  type: 'snooze' | 'nightlySnooze';
  body: string;
  isActive: boolean;
  onToggle: (isOn: boolean) => void;
}

/** The switch and the text of the reply that goes out while the line is silenced. */
export function AutoReplyCard({ type, body, isActive, onToggle }: Props) {
  // Serves as both the source and the type of the tracked edit, since the card stands for one
  // reply.
  const name = AnalyticsEvents.AUTO_REPLY_TYPE_MAP[type];
  return (
    <View style={styles.card}>
      <Row center="vertical">
        <Icon name="automated_message" size={20} />
        <Typography.body1 strong style={styles.title}>
          {translate('autoReply.include')}
        </Typography.body1>
        <Toggle
          accessibilityLabel={translate('autoReply.include')}
          enabled={isActive}
          marginRight={spacing.s0}
          onChange={onToggle}
        />
      </Row>
      <Column alignItems="flex-start" margin="s1 0 0 s6">
        <Typography.body2 type={isActive ? 'normal' : 'subtle'}>{body}</Typography.body2>
        <TextLink
          onPress={() => NavigationShortcuts.showAutoReplyMessageEditModal(type, type === 'snooze')}
          text={translate('autoReply.edit')}
          trackId={eventName(AnalyticsEvents.AUTO_REPLY, AnalyticsEvents.EDIT)}
          trackMeta={{ source: name, type: name }}
        />
      </Column>
    </View>
  );
}

/**
 * The title's `flex: 1` keeps the switch at the far edge whatever the length of the translated
 * text.
 */
const styles = StyleSheet.create({
  card: {
    margin: spacing.s3,
    padding: spacing.s3,
    paddingBottom: spacing.s0,
    borderRadius: 10,
    backgroundColor: colors.colorGray10,
  },
  title: { flex: 1, marginLeft: spacing.s2 },
});
