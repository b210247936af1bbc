/*
 * Gives the beacons inside it a shared context and draws the single bubble that they take turns
 * using. A beacon calls `setMessage` with its text, place and callbacks, which opens the bubble; a
 * press on the bubble calls `nextBeacon`, which counts the dismissal, informs the beacon and hides
 * the bubble. The counts and the current tip are held in refs, so the context value stays the same
 * when they change and the beacons aren't rendered again for it.
 */
import { createContext, useEffect, useMemo, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppWindow } from '../../host/useAppWindow';
import { dispatch } from '../../state/access';
import { createHookFromSelector } from '../../state/hooks';
import { SessionActions } from '../../state/SessionActions';
import BeaconMessage from './BeaconMessage.component';

interface Tip {
  text?: string;
  x: number;
  y: number;
  /** The tip was dismissed. */
  onDismiss?: () => void;
  /** Another beacon's tip took the place of this one. */
  onBlur?: () => void;
}

interface BeaconScreen {
  hasCompleted: boolean;
  incrementBeaconCount: () => void;
  nextBeacon: () => void;
  setIsVisible: (isVisible: boolean) => void;
  setMessage: (
    text: string | undefined,
    x: number,
    y: number,
    onDismiss: () => void,
    onBlur: () => void,
  ) => void;
}

/**
 * Without a container above it, a beacon calls these: its marker shows, but no tip opens.
 */
const nothing = () => {};

/** What a screen's container offers its beacons. */
export const BeaconContext = createContext<BeaconScreen>({
  hasCompleted: false,
  incrementBeaconCount: nothing,
  nextBeacon: nothing,
  setIsVisible: nothing,
  setMessage: nothing,
});

/**
 * The strict comparison makes a key without an entry count as not completed.
 */
const useHasCompleted = createHookFromSelector((state, key: string) => state.session.beacons[key] === true);

/**
 * The lower bound is applied last, so a negative `most` gives 0: a bubble too big for the room
 * starts at the edge instead of before it.
 */
const clamp = (value: number, most: number) => Math.max(0, Math.min(value, most));

type Props = {
  beaconKey: string;
  isEnabled?: boolean;
  /** Remembers on the device that this screen's tips are done. */
  shouldPersist?: boolean;
  children?: ReactNode;
};

/** Shows the tips of a screen's beacons, one at a time and inside the window. */
export default function BeaconContainer({
  beaconKey,
  isEnabled = true,
  shouldPersist = true,
  children,
}: Props) {
  // A disabled container passes for a completed one, which hides its markers.
  const hasCompleted = useHasCompleted(beaconKey) || !isEnabled;
  const window = useAppWindow();
  const [tip, setTip] = useState<Tip>({ x: 0, y: 0 });
  const [isVisible, setIsVisible] = useState(false);
  const [size, setSize] = useState({ width: 0, height: 0 });

  // The same tip as in the state, but the callbacks below can read it at once without depending on
  // it.
  const held = useRef<Tip>(tip);
  const counts = useRef({ registered: 0, expected: 0, dismissed: 0 });
  // Beacons register before this effect runs; later ones don't delay completion.
  useEffect(() => {
    counts.current.expected = counts.current.registered;
  }, []);

  const screen = useMemo<BeaconScreen>(
    () => ({
      hasCompleted,
      incrementBeaconCount: () => {
        counts.current.registered += 1;
      },
      nextBeacon: () => {
        counts.current.dismissed += 1;
        // With 3 beacons registered at mount, the third dismissal is the last. The count can go
        // past that when beacons mounted later are dismissed too, hence `>=`.
        const isLast = counts.current.dismissed >= counts.current.expected;
        if (shouldPersist && isLast) dispatch(SessionActions.setBeacon(beaconKey, true));
        held.current.onDismiss?.();
        setIsVisible(false);
      },
      setIsVisible,
      setMessage: (text, x, y, onDismiss, onBlur) => {
        const before = held.current;
        // A followed marker sends its tip again and again, so an unchanged text is a new place for
        // the same tip and mustn't blur it. A different text does: the earlier beacon then stops
        // its timer, or the two would keep taking the bubble from each other.
        if (before.text && before.text !== text) before.onBlur?.();
        held.current = { text, x, y, onDismiss, onBlur };
        setTip(held.current);
        setIsVisible(true);
      },
    }),
    [beaconKey, hasCompleted, shouldPersist],
  );

  // Subtracting the origin makes the measured place relative to the app's window. In a window 400
  // wide with a bubble of 200, `left` is at most 0.9 * 400 - 200 = 160, so a marker at 350 gets
  // its bubble at 160.
  const place = {
    left: clamp(tip.x - window.x, 0.9 * window.width - size.width),
    top: clamp(tip.y - window.y, 0.8 * window.height - size.height),
    // Its position depends on its size, known after the first layout.
    opacity: size.width === 0 ? 0 : 1,
  };
  // The overlay lies over the children, but `box-none` lets touches beside the bubble through to
  // them.
  return (
    <BeaconContext value={screen}>
      {children}
      <View pointerEvents="box-none" style={styles.overlay}>
        {isVisible && (
          <View style={[styles.tip, place]}>
            <BeaconMessage
              handlePress={screen.nextBeacon}
              onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
              text={tip.text}
            />
          </View>
        )}
      </View>
    </BeaconContext>
  );
}

const styles = StyleSheet.create({
  overlay: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, elevation: 2 },
  tip: { position: 'absolute' },
});
