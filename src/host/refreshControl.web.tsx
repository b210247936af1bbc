import { useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  ActivityIndicator,
  StyleSheet,
  View,
  type HostInstance,
  type RefreshControlProps,
} from 'react-native';
import { colors } from '../theme/DesignSystem';

/** How far the pointer travels down before it counts as a pull, and before a release refreshes. */
const SLOP = 10;
const THRESHOLD = 100;
const SPINNER_SIZE = 40;
const SPINNER_TOP = 24;

type Point = { clientX: number; clientY: number };

const swallow = (event: Event) => event.stopPropagation();

/** Reports downward drags, by touch or mouse, that start while the list is at its top. */
function watchPulls(
  container: HTMLElement,
  onPull: (distance: number) => void,
  onRelease: (distance: number) => void,
): () => void {
  let start: Point | null = null;
  let distance = 0;

  const begin = (point: Point) => {
    start = container.firstElementChild?.scrollTop === 0 ? point : null;
  };
  const move = ({ clientX, clientY }: Point) => {
    if (!start) return;
    const down = clientY - start.clientY;
    if (distance === 0) {
      // A sideways swipe or a scroll does not turn into a pull later.
      if (Math.abs(clientX - start.clientX) > Math.max(down, SLOP) || down < -SLOP) start = null;
      if (!start || down < SLOP) return;
    }
    distance = Math.max(down, 1);
    onPull(distance);
  };
  const end = ({ type }: Event) => {
    if (distance > 0) {
      onRelease(type === 'touchcancel' ? 0 : distance);
      // Releasing the mouse button would also click the row under it.
      container.addEventListener('click', swallow, true);
      setTimeout(() => container.removeEventListener('click', swallow, true));
    }
    start = null;
    distance = 0;
  };

  const watching = new AbortController();
  const options = { capture: true, passive: true, signal: watching.signal };
  container.addEventListener('touchstart', ({ touches }) => begin(touches[0]), options);
  container.addEventListener('touchmove', ({ touches }) => move(touches[0]), options);
  container.addEventListener('touchend', end, options);
  container.addEventListener('touchcancel', end, options);
  container.addEventListener('mousedown', begin, options);
  window.addEventListener('mousemove', move, options);
  window.addEventListener('mouseup', end, options);
  return () => watching.abort();
}

/** Pull to refresh, which React Native for Web lacks. A scroll view wraps itself in this element. */
export function RefreshControl({
  children,
  enabled = true,
  onRefresh,
  refreshing,
  style,
}: RefreshControlProps) {
  const container = useRef<HostInstance>(null);
  const [pulled, setPulled] = useState(0);

  const release = useEffectEvent((distance: number) => {
    setPulled(0);
    if (distance >= THRESHOLD && !refreshing) void onRefresh?.();
  });
  useEffect(() => {
    if (!enabled) return;
    return watchPulls(container.current as unknown as HTMLElement, setPulled, (distance) =>
      release(distance),
    );
  }, [enabled]);

  const progress = refreshing ? 1 : Math.min(pulled / THRESHOLD, 1);
  const top = progress * (SPINNER_TOP + SPINNER_SIZE) - SPINNER_SIZE;
  return (
    <View ref={container} style={[styles.container, style]}>
      {children}
      {progress > 0 && (
        <View style={[styles.spinner, { top, opacity: progress }]} testID="refreshSpinner">
          <ActivityIndicator animating={refreshing} color={colors.colorBlack} hidesWhenStopped={false} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flexGrow: 1, flexShrink: 1, overflow: 'hidden' },
  spinner: {
    position: 'absolute',
    alignSelf: 'center',
    justifyContent: 'center',
    width: SPINNER_SIZE,
    height: SPINNER_SIZE,
    borderRadius: SPINNER_SIZE / 2,
    backgroundColor: colors.colorWhite,
    boxShadow: [{ offsetX: 0, offsetY: 1, blurRadius: 4, color: colors.colorOverlay }],
    pointerEvents: 'none',
  },
});
