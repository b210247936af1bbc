/*
 * Shows the request held by BottomSheetService as a modal sheet over a shaded backdrop. The
 * service's listener puts each request into state, and an effect then fades the shade in and
 * presents the sheet after a delay. The backdrop, the back key, a drag down and the service all
 * close it through one function. That function animates first and then has the service clear the
 * request, which comes back through the listener as null and unmounts the sheet.
 */
import { BottomSheetModal, BottomSheetModalProvider, BottomSheetView } from '@gorhom/bottom-sheet';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View, type LayoutChangeEvent } from 'react-native';
import Animated, {
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useAppWindow, useScreenShade } from '../../host/useAppWindow';
import { useBackKey } from '../../host/useBackKey';
import { translate } from '../../i18n/translate';
import { colors, spacing, theme } from '../../theme/DesignSystem';
import Pressable from '../Pressable.component';
import { BottomSheetService, type BottomSheetConfig } from './BottomSheetService';
import { overlayTimings } from './overlayTimings';
import SheetBody from './SheetBody.component';

/** In percent of the window's height. The body's own height is a third point, where the sheet opens. */
const SNAP_POINTS = [55, 90];
/** The grip with the room around it, above the body. */
const GRIP_HEIGHT = 24;
/**
 * Gives '55%' for 55. The sheet library would read a bare number as a height in points.
 */
const inPercent = (points: number[]): (string | number)[] => points.map((point) => `${point}%`);

const SHADE = { duration: overlayTimings.closeSheet };

/** The app's single bottom sheet, mounted by the shell next to the navigator. */
export default function BottomSheetContainer() {
  // `turn` grows with each call of the listener and is the body's key, so a request always gets a
  // fresh body, even if the same object is shown twice.
  const [{ request, turn }, show] = useState<{ request: BottomSheetConfig | null; turn: number }>({
    request: null,
    turn: 0,
  });
  const sheet = useRef<BottomSheetModal>(null);
  const isClosing = useRef(false);
  const { height: windowHeight } = useAppWindow();
  const shade = useScreenShade();
  const snapPoints = useSharedValue(inPercent(SNAP_POINTS));

  // Waits for the sheet to slide out, then clears the current request. Late callbacks of an earlier request don't
  // affect a newer one.
  const closeBottomSheet = () => {
    // `dismiss` leads to `onDismiss`, which calls this function again; `isClosing` stops that
    // second run. The comparison stops a call that still holds a replaced or cleared request.
    if (!request || request !== BottomSheetService.bottomSheet || isClosing.current) return;
    isClosing.current = true;
    shade.set(withTiming(0, SHADE));
    sheet.current?.dismiss({ duration: overlayTimings.closeSheet });
    setTimeout(() => {
      // This component outlives its sheets, so a flag left set would keep the next one from
      // closing.
      isClosing.current = false;
      BottomSheetService.dismissBottomSheet();
    }, overlayTimings.closeSheet);
  };

  useBackKey(request !== null, closeBottomSheet);

  // The listener is registered once, on mount. A plain closure would keep the first render's null
  // request and never close anything.
  const closeFromOutside = useEffectEvent(closeBottomSheet);
  useEffect(() => {
    BottomSheetService.addListener(
      (next) => show((last) => ({ request: next, turn: last.turn + 1 })),
      () => closeFromOutside(),
    );
    return () => BottomSheetService.removeListener();
  }, []);

  useEffect(() => {
    shade.set(request ? withTiming(1, SHADE) : 0);
    if (!request) return;
    // A `delayOpen` of 0 also falls back to `openSheet`. The cleanup cancels the timer if the
    // request is replaced or cleared before the sheet opens.
    const timer = setTimeout(() => sheet.current?.present(), request.delayOpen || overlayTimings.openSheet);
    return () => clearTimeout(timer);
  }, [request, shade]);

  const backdrop = useAnimatedStyle(() => ({ opacity: shade.value }));
  // Has to stay below the hooks, which React must call in the same order on each render.
  if (!request) return null;

  // A snap point lower than the body would cut off its bottom, including the dismiss button.
  const keepBodyWhole = ({ nativeEvent }: LayoutChangeEvent) => {
    // In a window 800 high, a body of 500 needs 524: 55% (440) is dropped and 90% (720) stays. If
    // neither fits, only the body's own height is left.
    const height = nativeEvent.layout.height + GRIP_HEIGHT;
    const whole = SNAP_POINTS.filter((point) => (point / 100) * windowHeight >= height);
    snapPoints.set(inPercent(whole));
  };

  // Panning on the content is off, so lists inside keep their vertical drags and the sheet is
  // dragged by its grip.
  return (
    <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
      <BottomSheetModalProvider>
        <Animated.View style={[StyleSheet.absoluteFill, backdrop]}>
          <Pressable
            accessibilityLabel={translate('dismiss')}
            focusable={false}
            onPress={closeBottomSheet}
            style={styles.backdrop}
            testID="bottomSheetBackdrop"
          />
        </Animated.View>
        <BottomSheetModal
          accessible={false}
          android_keyboardInputMode="adjustResize"
          backgroundStyle={styles.sheet}
          enableContentPanningGesture={false}
          enableDismissOnClose
          enablePanDownToClose
          handleIndicatorStyle={styles.grip}
          keyboardBehavior="fillParent"
          onDismiss={closeBottomSheet}
          overrideReduceMotion={ReduceMotion.Never}
          ref={sheet}
          snapPoints={snapPoints}
        >
          <BottomSheetView onLayout={keepBodyWhole}>
            <SheetBody closeBottomSheet={closeBottomSheet} key={turn} request={request} />
          </BottomSheetView>
        </BottomSheetModal>
      </BottomSheetModalProvider>
    </View>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: colors.colorOverlay },
  sheet: {
    backgroundColor: theme.backgroundColorPrimary,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    boxShadow: [{ offsetX: 0, offsetY: 0, blurRadius: 5, color: colors.colorOverlay }],
  },
  grip: { width: spacing.s6, backgroundColor: colors.colorGray50 },
});
