/*
 * Shows one picture of a chat as a bubble that opens the viewer when tapped. The frame is first
 * sized from the ratio stored with the entry, then again from the real size once the picture has
 * loaded.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Pressable from '../../components/Pressable.component';
import { Picture } from '../../host/picture';
import { translate } from '../../i18n/translate';
import type { MediaEntry } from '../timelineTypes';
import { getBubbleColor, trackItem, useMediaFrame, type BubbleOrder } from './bubbleLooks';

interface Props {
  image: MediaEntry;
  order: BubbleOrder;
  sent: boolean;
  onImageClick: (mediaUrl: string) => void;
  onImageLongPress: () => void;
}

export function ChatImage({ image, order, sent, onImageClick, onImageLongPress }: Props) {
  // Height divided by width. A missing or zero ratio starts as a square; a loaded picture 400 wide
  // and 300 high then sets 0.75. In a window 400 by 800 that gives a frame of 280 by 210.
  const [ratio, setRatio] = useState(image.ratio || 1);
  const { frame, fit } = useMediaFrame(ratio, order, sent);
  const { mediaUrl } = image;
  // Must stay below the hooks, which have to run in the same order at each render.
  if (!mediaUrl) return null;
  return (
    <Pressable
      {...trackItem(AnalyticsEvents.IMAGE, !sent)}
      accessibilityLabel={translate('imageViewer.title')}
      onLongPress={onImageLongPress}
      onPress={() => onImageClick(mediaUrl)}
      style={[frame, { backgroundColor: getBubbleColor(sent) }]}
      testID="mms-image"
    >
      <Picture
        fit={fit}
        onLoad={({ width, height }) => setRatio(height / width || 1)}
        priority="normal"
        style={StyleSheet.absoluteFill}
        uri={mediaUrl}
      />
    </Pressable>
  );
}
