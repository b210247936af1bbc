/*
 * Shows the draft's attached picture or video in a frame that grows open and shrinks shut, with a
 * button to clear it. The parent owns the attachment; local state keeps the last one only until
 * the closing animation has ended.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animate from '../../components/Animate.component';
import ButtonWithIcon from '../../components/ButtonWithIcon.component';
import Icon from '../../components/Icon.component';
import { Row } from '../../components/RowOrColumn.component';
import { formatDuration } from '../../formatting/dates';
import { Picture } from '../../host/picture';
import { useAppWindow } from '../../host/useAppWindow';
import { translate } from '../../i18n/translate';
import { spacing, theme } from '../../theme/DesignSystem';
import { colors } from '../../theme/palette';
import { Typography } from '../../theme/Typography';
import type { MediaPreview } from '../timelineTypes';

const MAX_WIDTH = 300;
const MAX_HEIGHT = 400;

/** The draft's picture or video. The last one stays drawn while the preview closes. */
export function ChatMediaPreview({
  mediaPreview,
  onCancelPress,
}: {
  mediaPreview?: MediaPreview;
  onCancelPress: () => void;
}) {
  const [shown, setShown] = useState(mediaPreview);
  // Set during render, so React renders again with the new media before anything old is drawn. The
  // comparison ends the repetition, and a cleared preview is deliberately not copied, leaving
  // something to draw while closing.
  if (mediaPreview && mediaPreview !== shown) setShown(mediaPreview);
  const width = Math.min(useAppWindow().width / 2, MAX_WIDTH);
  if (!shown) return null;
  // The ratio is height over width. In a window 400 wide the width is 200, so a ratio of 1.5 gives
  // a height of 300, while 3 would give 600 and is cut to 400. A missing or zero ratio takes the
  // full 400.
  const height = shown.ratio ? Math.min(MAX_HEIGHT, width * shown.ratio) : MAX_HEIGHT;
  return (
    <Animate
      animation="growVertical"
      height={height + 5}
      onAnimationComplete={(visible) => !visible && setShown(undefined)}
      visible={Boolean(mediaPreview)}
    >
      <View style={[styles.frame, { width, height }]} testID="media-preview">
        <Picture style={StyleSheet.absoluteFill} uri={shown.thumbnail ?? shown.uri} />
        <View style={styles.clear}>
          <ButtonWithIcon
            accessibilityLabel={translate('clear')}
            backgroundColor={colors.colorWhite}
            iconSize={24}
            name="clear"
            onPress={onCancelPress}
            size={28}
          />
        </View>
        {shown.duration ? (
          <Row center="vertical" justifyContent="space-between" margin="s1">
            <Icon color={colors.colorWhite} name="video_filled" size={20} />
            <Typography.caption type="reversed">{formatDuration(shown.duration)}</Typography.caption>
          </Row>
        ) : null}
      </View>
    </Animate>
  );
}

const styles = StyleSheet.create({
  frame: {
    justifyContent: 'flex-end',
    marginLeft: spacing.s1,
    borderRadius: theme.borderRadius,
    overflow: 'hidden',
  },
  clear: { position: 'absolute', top: spacing.s1, right: spacing.s1 },
});
