import type { ViewStyle } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { useAppWindow } from '../../host/useAppWindow';
import { theme } from '../../theme/DesignSystem';
import { colors } from '../../theme/palette';

export type BubbleOrder = 'single' | 'first' | 'middle' | 'last';

export function getOrder(index: number, count: number): BubbleOrder {
  if (index === 0) return count === 1 ? 'single' : 'first';
  return index === count - 1 ? 'last' : 'middle';
}

/** The corners on the sender's side are square where bubbles touch, and at the foot of a lone one. */
export function getCorners(order: BubbleOrder, sent: boolean, borderRadius: number): ViewStyle {
  const top = order === 'single' || order === 'first' ? borderRadius : 0;
  const bottom = order === 'last' ? borderRadius : 0;
  return sent
    ? { borderRadius, borderTopRightRadius: top, borderBottomRightRadius: bottom }
    : { borderRadius, borderTopLeftRadius: top, borderBottomLeftRadius: bottom };
}

export const getBubbleColor = (sent: boolean): string => (sent ? colors.colorBlueMuted : colors.colorGray20);

/** The frame of a picture or video whose height is `ratio` times its width. A tall one is cropped. */
export function useMediaFrame(ratio: number, order: BubbleOrder, sent: boolean) {
  const window = useAppWindow();
  const width = Math.round(window.width * 0.7);
  const maxHeight = Math.round(window.height * 0.4);
  const frame: ViewStyle = {
    ...getCorners(order, sent, theme.borderRadius),
    width,
    height: Math.min(maxHeight, width * ratio),
    marginVertical: 1,
    overflow: 'hidden',
  };
  return { frame, fit: width * ratio > maxHeight ? 'cover' : 'contain' } as const;
}

export const trackItem = (type: string, incoming: boolean) => ({
  trackId: AnalyticsEvents.CONVERSATION_ITEM,
  trackMeta: { type, incoming },
});
