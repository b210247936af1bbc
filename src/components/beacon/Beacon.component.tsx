/*
 * Lays a marker over its children and, on a press, has the screen's container show a tip near it.
 * At mount an enabled beacon registers with the container, which counts them to know when the tips
 * are done. While its tip is open, a timer measures the marker's place and sends it to the
 * container again. The container answers through two callbacks, one for a dismissed tip and one
 * for a tip that was replaced.
 */
import { use, useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View, type HostInstance, type StyleProp, type ViewStyle } from 'react-native';
import { getPlatformConfiguration } from '../../flags/platformConfigurations';
import { colors } from '../../theme/DesignSystem';
import { BeaconContext } from './BeaconContainer.component';
import BeaconIcon from './BeaconIcon.component';

/**
 * An open tip can lag behind a moving marker by about this long.
 */
const MEASURE_INTERVAL_MS = 1000;
/**
 * Lifts the tip above the measured top of the marker: a y of 300 without offsets becomes 275.
 */
const BUBBLE_RISE = 25;

type Props = {
  children?: ReactNode;
  text?: string;
  isEnabled?: boolean;
  /** Anchors the marker to the bottom edge instead of the top. */
  bottom?: boolean;
  /** Anchors the marker to the left edge instead of the right. */
  left?: boolean;
  style?: StyleProp<ViewStyle>;
  messageOffset?: { x?: number; y?: number };
  verticalOffset?: number;
  /** Replaces the default action of opening the tip. */
  onPress?: () => void;
};

/** Marks a piece of a screen with a tip about it. */
export default function Beacon(props: Props) {
  // Decided out here so that, with the flag off, none of the hooks below run and the children are
  // drawn without an extra view.
  if (!getPlatformConfiguration('beacon')) return props.children;
  return <MarkedPiece {...props} />;
}

function MarkedPiece(props: Props) {
  const {
    children,
    text,
    isEnabled = true,
    bottom,
    left,
    style,
    messageOffset,
    verticalOffset = 0,
    onPress,
  } = props;
  const { hasCompleted, incrementBeaconCount, setMessage } = use(BeaconContext);
  const [isDismissed, setIsDismissed] = useState(false);
  const [isMessageShown, setIsMessageShown] = useState(false);
  const marker = useRef<HostInstance>(null);

  // The effect below runs only at mount, so a beacon that is enabled later isn't counted.
  const register = useEffectEvent(() => {
    if (isEnabled) incrementBeaconCount();
  });
  useEffect(() => register(), []);

  // An effect event reads the latest text and `messageOffset` on each call, without a change of
  // either restarting the timer.
  const sendMessage = useEffectEvent((x: number, y: number) =>
    setMessage(
      text,
      x + (messageOffset?.x ?? 0),
      y + (messageOffset?.y ?? 0) + verticalOffset - BUBBLE_RISE,
      () => setIsDismissed(true),
      () => setIsMessageShown(false),
    ),
  );
  // The open tip follows its marker when the screen scrolls or grows.
  const isFollowing = isMessageShown && isEnabled && !isDismissed;
  useEffect(() => {
    if (!isFollowing) return;
    let isOver = false;
    const follow = () =>
      marker.current?.measureInWindow((x, y) => {
        // A measurement may arrive after the cleanup. Without this check it would reopen a tip
        // that was just dismissed, as `setMessage` also makes the bubble visible.
        if (!isOver && x !== undefined && y !== undefined) sendMessage(x, y);
      });
    // Shows the tip at once; the timer's first call comes a full interval later.
    follow();
    const timer = setInterval(follow, MEASURE_INTERVAL_MS);
    return () => {
      isOver = true;
      clearInterval(timer);
    };
  }, [isFollowing, verticalOffset]);

  // `isDismissed` hides this marker alone, `hasCompleted` those of the whole container.
  const hasMarker = isEnabled && !hasCompleted && !isDismissed;
  return (
    <View>
      {children}
      {hasMarker && (
        <View
          collapsable={false}
          ref={marker}
          style={[styles.marker, bottom ? styles.bottom : styles.top, !left && styles.right, style]}
        >
          <BeaconIcon
            accessibilityLabel={text}
            color={colors.colorTeal}
            onPress={onPress ?? (() => setIsMessageShown(true))}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  marker: { position: 'absolute' },
  top: { top: 0 },
  bottom: { bottom: 0 },
  right: { right: 0 },
});
