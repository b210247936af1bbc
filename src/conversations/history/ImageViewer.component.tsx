/*
 * Shows pictures over the whole screen, with swiping between them and a header that a tap hides or
 * brings back. Pages owns the state: the pager reports the current index, which the header uses
 * for its subtitle and for sharing. One shared animation value links the two, written by Pages and
 * read by the header's style. The Done button, a swipe down and the system's close request all end
 * in the same onCancel, and the caller then has to change isOpen.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, Modal, StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import ButtonWithIcon from '../../components/ButtonWithIcon.component';
import Pressable from '../../components/Pressable.component';
import { Column, Row } from '../../components/RowOrColumn.component';
import { ifIOS, isIOS } from '../../device/appInfo';
import { Picture } from '../../host/picture';
import { hideStatusBar, showStatusBar } from '../../host/statusBar';
import { useAppWindow } from '../../host/useAppWindow';
import { ZoomPager } from '../../host/zoomPager';
import { translate } from '../../i18n/translate';
import { spacing } from '../../theme/DesignSystem';
import { colors } from '../../theme/palette';
import { Typography } from '../../theme/Typography';
import type { MediaEntry } from '../timelineTypes';

const TOGGLE_MS = 300;
const HEADER_TRAVEL = 150;

interface Actions {
  onCancel: () => void;
  /**
   * Receives the zero-based index of the picture in view. Without this handler the header has no
   * share button.
   */
  onSharePressed?: (index: number) => void;
}

interface HeaderProps extends Actions {
  /** 0 while the header is shown, 1 while it is hidden. */
  animatedValue: SharedValue<number>;
  count: number;
  index: number;
}

function ImageViewerHeader({ animatedValue, count, index, onCancel, onSharePressed }: HeaderProps) {
  // A modal is a window of its own, which reaches under the status bar.
  const paddingTop = useAppWindow().y;
  // Fades and slides from the same value: at 0.5 the header is half transparent and 75 above its
  // place, at 1 it is invisible and 150 above it.
  const motion = useAnimatedStyle(() => ({
    opacity: 1 - animatedValue.get(),
    transform: [{ translateY: -HEADER_TRAVEL * animatedValue.get() }],
  }));
  // The three parts have equal flex, so the title stays in the middle even when the share button
  // is absent. The subtitle counts from 1: index 0 of 5 pictures is passed on as 1 and 5.
  return (
    <Animated.View style={[styles.header, { paddingTop }, motion]}>
      <Row flex={1}>
        <Pressable onPress={onCancel} style={styles.done}>
          <Typography.body1 type="link">{translate('done')}</Typography.body1>
        </Pressable>
      </Row>
      <Column center="horizontal" flex={1} padding="s1 0 s1 0">
        <Typography.body1 strong>{translate('imageViewer.title')}</Typography.body1>
        <Typography.caption>
          {translate('imageViewer.subtitle', { index: index + 1, count })}
        </Typography.caption>
      </Column>
      <Row flex={1} justifyContent="flex-end">
        {onSharePressed && (
          <ButtonWithIcon
            accessibilityLabel={translate('conversationScreen.shareImage')}
            backgroundColor={colors.colorWhite}
            iconColor={colors.colorBlack}
            iconSize={22}
            name={ifIOS('share_ios', 'share_android')}
            onPress={() => onSharePressed(index)}
            shouldRipple
            size={54}
          />
        )}
      </Row>
    </Animated.View>
  );
}

function ViewerPage({ uri }: { uri: string }) {
  const [isLoading, setIsLoading] = useState(true);
  // Ends the spinner on failure as well as on success; otherwise it would turn forever over a
  // picture that can't be loaded.
  const end = () => setIsLoading(false);
  return (
    <>
      {isLoading && <ActivityIndicator color={colors.colorWhite} style={StyleSheet.absoluteFill} />}
      <Picture
        fit="contain"
        onError={end}
        onLoad={end}
        priority="high"
        style={StyleSheet.absoluteFill}
        uri={uri}
      />
    </>
  );
}

interface Props extends Actions {
  imageUrls: MediaEntry[];
  selectedIndex: number;
}

/** The modal mounts this anew at each opening, so it always starts with its header. */
function Pages({ imageUrls, selectedIndex, ...actions }: Props) {
  // Takes the opening index once. From then on the pager moves it through onIndexChange, and a new
  // selectedIndex has no effect on it while the viewer is mounted.
  const [index, setIndex] = useState(selectedIndex);
  const [isHeaderHidden, setIsHeaderHidden] = useState(false);
  const animatedValue = useSharedValue(0);
  // Runs at each toggle: a hidden header moves the value to 1, a shown one back to 0. On iOS the
  // status bar goes with the header, and the cleanup restores it both when the header returns and
  // when the viewer closes with its header hidden.
  useEffect(() => {
    animatedValue.set(withTiming(Number(isHeaderHidden), { duration: TOGGLE_MS, easing: Easing.ease }));
    if (!isHeaderHidden || !isIOS()) return undefined;
    hideStatusBar();
    return showStatusBar;
  }, [animatedValue, isHeaderHidden]);
  // The header follows the pager so that it's drawn on top of it; being absolutely positioned, it
  // takes no room from the picture.
  return (
    <View style={styles.viewer}>
      <ZoomPager
        initialIndex={selectedIndex}
        items={imageUrls}
        onIndexChange={setIndex}
        onSwipeDown={actions.onCancel}
        onTap={() => setIsHeaderHidden(!isHeaderHidden)}
        renderItem={({ mediaUrl }) => <ViewerPage uri={mediaUrl ?? ''} />}
        testID="image-viewer"
      />
      <ImageViewerHeader {...actions} animatedValue={animatedValue} count={imageUrls.length} index={index} />
    </View>
  );
}

/** All pictures of a conversation, over the whole screen. */
export function ImageViewer({ isOpen, ...props }: Props & { isOpen: boolean }) {
  // Without pictures there is no page to show, and the header would count 1 of 0.
  if (props.imageUrls.length === 0) return null;
  return (
    <Modal animationType="fade" onRequestClose={props.onCancel} transparent visible={isOpen}>
      <Pages {...props} />
    </Modal>
  );
}

const styles = StyleSheet.create({
  viewer: { flex: 1, backgroundColor: colors.colorBlack },
  header: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    minHeight: 80,
    flexDirection: 'row',
    alignItems: 'flex-end',
    backgroundColor: colors.colorWhite,
  },
  done: { padding: spacing.s3 },
});
