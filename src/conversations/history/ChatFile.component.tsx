/*
 * Draws an attachment as one tappable row: an icon, then the name of the file. A tap runs the
 * caller's handler if one was given, and otherwise hands the address of the file to the device.
 * The row keeps no state of its own, so its look follows entirely from the entry, the sender's
 * side, the theme and the window.
 */
import { StyleSheet } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Icon from '../../components/Icon.component';
import Pressable from '../../components/Pressable.component';
import { openUrl } from '../../device/openUrl';
import { useAppWindow } from '../../host/useAppWindow';
import { spacing } from '../../theme/DesignSystem';
import { useTheme } from '../../theme/ThemeContext';
import { Typography } from '../../theme/Typography';
import { logError } from '../../utils/logError';
import { VCARD_TYPE } from '../TimelineElementsTable';
import type { MediaEntry } from '../timelineTypes';
import { getBubbleColor, trackItem } from './bubbleLooks';
import { getMediaName } from './mediaActions';

interface Props {
  file: MediaEntry;
  sent: boolean;
  /** Takes the place of opening the file, for a message that failed to send. */
  onPress?: () => void;
  onLongPress: () => void;
}

export function ChatFile({ file, sent, onPress, onLongPress }: Props) {
  const { width } = useAppWindow();
  const { colors } = useTheme();
  // A rejected openUrl ends in the log, so a failed tap leaves no unhandled rejection and shows
  // nothing here.
  const open = () => {
    // A card that is still being sent has no address yet.
    if (file.mediaUrl) openUrl(file.mediaUrl).catch((error) => logError('Unable to open a file', error));
  };
  // The width is a ceiling, not a fixed size: in a window 400 wide the row may grow to 240. Beyond
  // that the name shrinks and loses its middle, which keeps the file extension readable.
  return (
    <Pressable
      {...trackItem(AnalyticsEvents.FILE, false)}
      onLongPress={onLongPress}
      onPress={onPress ?? open}
      style={[styles.row, { maxWidth: Math.round(width * 0.6), backgroundColor: getBubbleColor(sent) }]}
    >
      <Icon
        color={colors.primary}
        name={file.contentType === VCARD_TYPE ? 'contacts_tabbar_active' : 'files'}
        size={28}
      />
      <Typography.body1 ellipsizeMode="middle" fsClass="fs-mask" numberOfLines={1} style={styles.name}>
        {getMediaName(file)}
      </Typography.body1>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.s1,
    marginVertical: 1,
    padding: spacing.s2,
  },
  name: { flexShrink: 1 },
});
