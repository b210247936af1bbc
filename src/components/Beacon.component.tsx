/*
 * Lays a marker icon over its children and opens a tip for them through `BeaconContext`. When the
 * platform configuration has no beacon, the children are returned bare. Otherwise `MarkedPiece`
 * reports itself to the context on mount, measures where its marker stands in the window at a
 * steady interval, and hands text, position and two callbacks to `setMessage`. Position and open
 * state live in refs, so measuring alone causes no render.
 */
import { use, useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View, type HostInstance, type StyleProp, type ViewStyle } from 'react-native';
import { getPlatformConfiguration } from '../analytics/platformConfigurations';
import { colors } from '../theme/DesignSystem';
import { BeaconContext } from './BeaconContainer.component';
import BeaconIcon from './BeaconIcon.component';

const MEASURE_INTERVAL = 1000;
/**
 * Lifts the tip above the marker. With a marker at y 200, a message offset of 10 and a vertical
 * offset of 5, the tip is sent to 200 + 10 + 5 - 25 = 190.
 */
const BUBBLE_RISE = 25;

type Props = {
  children?: ReactNode;
  text?: string;
  isEnabled?: boolean;
  /** Anchors the marker to the bottom edge instead of the top. */
  bottom?: boolean;
  /** Leaves the right edge. */
  left?: boolean;
  style?: StyleProp<ViewStyle>;
  messageOffset?: { x?: number; y?: number };
  verticalOffset?: number;
  /** Takes the place of opening the tip. */
  onPress?: () => void;
};

/** Marks a piece of a screen with a tip about it. */
export default function Beacon(props: Props) {
  // The check lives in its own component so that the hooks in `MarkedPiece` are not called
  // conditionally.
  if (!getPlatformConfiguration('beacon')) return props.children;
  return <MarkedPiece {...props} />;
}

function MarkedPiece(props: Props) {
  const { children, text, isEnabled = true, bottom, left, style, messageOffset, verticalOffset = 0, onPress } = props;
  const { hasCompleted, incrementBeaconCount, setMessage } = use(BeaconContext);
  const [isDismissed, setIsDismissed] = useState(false);
  const marker = useRef<HostInstance>(null);
  const position = useRef({ x: 0, y: 0 });
  const isMessageShown = useRef(false);

  const register = useEffectEvent(() => {
    if (isEnabled) incrementBeaconCount();
  });
  // The empty dependency list ties counting to the mount, so the value of `isEnabled` at that
  // moment decides.
  useEffect(() => register(), []);

  const sendMessage = () =>
    setMessage(
      text,
      position.current.x + (messageOffset?.x ?? 0),
      position.current.y + (messageOffset?.y ?? 0) + verticalOffset - BUBBLE_RISE,
      () => {
        isMessageShown.current = false;
        // The first callback also removes the marker until the component mounts anew. The second
        // just ends the following, so the tip can be opened again.
        setIsDismissed(true);
      },
      () => {
        isMessageShown.current = false;
      },
    );

  // The open tip follows its marker when the screen scrolls or grows.
  const follow = useEffectEvent(() => {
    marker.current?.measureInWindow((x, y, width, height) => {
      // An incomplete measurement is dropped and the last known position stays in use.
      if ([x, y, width, height].some((measure) => measure === undefined)) return;
      position.current = { x, y };
      // Sending the message again with the new position is what moves an open tip.
      if (isMessageShown.current && isEnabled) sendMessage();
    });
  });
  useEffect(() => {
    follow();
    // The effect event reads the latest props on each tick, so the timer needs no restart when
    // they change. A new `verticalOffset` does restart it, which measures at once instead of after
    // up to a second.
    const timer = setInterval(() => follow(), MEASURE_INTERVAL);
    return () => clearInterval(timer);
  }, [verticalOffset]);

  const openTip = () => {
    isMessageShown.current = true;
    sendMessage();
  };

  // Without a marker the ref is null and `follow` does nothing, though the timer keeps running.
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
          <BeaconIcon accessibilityLabel={text} color={colors.colorTeal} onPress={onPress ?? openTip} />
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
