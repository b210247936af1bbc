import { useBottomSheetInternal } from '@gorhom/bottom-sheet';
import { useEffect, useRef } from 'react';
import { StyleSheet, View, type FocusEvent, type HostInstance } from 'react-native';
import { holdFocus } from '../../host/overlayFocus';
import { useAppWindow } from '../../host/useAppWindow';
import { translate } from '../../i18n/translate';
import { spacing } from '../../theme/DesignSystem';
import Button from '../Button.component';
import type { BottomSheetConfig } from './BottomSheetService';
import SheetContent from './SheetContent.component';
import SheetHeader from './SheetHeader.component';

/** Space for the grip and a strip of the screen behind the sheet. */
const ROOM_ABOVE = 56;

type Props = { request: BottomSheetConfig; closeBottomSheet: () => void };

/** Header, content and dismiss button of the sheet. */
export default function SheetBody({ request, closeBottomSheet }: Props) {
  const {
    header,
    fullScreen = false,
    isScrollView,
    hideDismissButton,
    dismissLabel,
    dismissAction,
  } = request;
  const { height } = useAppWindow();
  const limit = height * (fullScreen ? 0.85 : 0.75);
  // The content shrinks so that the dismiss button stays in the window.
  const room = { maxHeight: height - ROOM_ABOVE };

  // Ignore a second tap while the sheet is closing.
  const hasChosen = useRef(false);
  const choose = (choice: () => void) => {
    if (hasChosen.current) return;
    hasChosen.current = true;
    choice();
  };

  const body = useRef<HostInstance>(null);
  useEffect(() => (body.current ? holdFocus(body.current) : undefined), []);

  // The sheet expands for the keyboard only if it knows the focused field; any field's focus bubbles up here.
  const { animatedKeyboardState } = useBottomSheetInternal();
  const tellField = ({ nativeEvent }: FocusEvent) =>
    animatedKeyboardState.set((state) => ({ ...state, target: nativeEvent.target as number }));

  return (
    <View
      aria-modal
      onFocus={tellField}
      ref={body}
      role="dialog"
      style={[styles.body, room, fullScreen && styles.fullScreen]}
      tabIndex={-1}
      testID="bottomSheet"
    >
      <View style={[styles.content, isScrollView ? { height: limit } : { maxHeight: limit }]}>
        {header && <SheetHeader {...header} choose={choose} closeBottomSheet={closeBottomSheet} />}
        <SheetContent choose={choose} closeBottomSheet={closeBottomSheet} request={request} />
      </View>
      {!hideDismissButton && (
        <View style={styles.dismiss}>
          <Button
            onPress={() => (dismissAction ? dismissAction({ closeBottomSheet }) : closeBottomSheet())}
            outline
            text={dismissLabel ?? translate('cancel')}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  body: { paddingTop: spacing.s0, paddingHorizontal: spacing.s1 },
  fullScreen: { paddingBottom: 20 },
  content: { flexShrink: 1, overflow: 'hidden' },
  dismiss: { paddingHorizontal: spacing.s3, marginBottom: spacing.s5 },
});
