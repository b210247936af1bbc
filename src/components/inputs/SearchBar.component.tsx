/*
 * Draws a search field whose text belongs to the caller, while focus and the width animation are
 * kept here. Focus narrows the box to make room for Cancel; leaving the row or pressing Cancel
 * widens it again. The input, the clear button and Cancel share one blur handler, because focus
 * can move between them without leaving the bar. While Cancel isn't shown, its place can be taken
 * by what `rightRender` draws.
 */
import { useEffect, useRef, useState, type ComponentRef, type ReactNode } from 'react';
import {
  Keyboard,
  StyleSheet,
  TextInput,
  View,
  type BlurEvent,
  type HostInstance,
  type StyleProp,
  type TextInputProps,
  type ViewStyle,
} from 'react-native';
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { translate } from '../../i18n/translate';
import { colors, spacing, theme, tokens } from '../../theme/DesignSystem';
import { maxFontScale, Typography } from '../../theme/Typography';
import Icon from '../Icon.component';
import { overlayTimings } from '../overlays/overlayTimings';
import Pressable from '../Pressable.component';
import { getMaxLength } from './inputHelpers';

/**
 * The input and the caption are placed relative to this height: the input reaches `spacing.s1`
 * beyond the box at the top and the bottom, and the caption starts 5 below it.
 */
const HEIGHT = 40;
/**
 * Shared by opening and closing, so that both movements take the same time.
 */
const RESIZE = { duration: 500, easing: Easing.bezier(0.23, 1, 0.32, 1) };

type Props = Pick<
  TextInputProps,
  'autoCapitalize' | 'autoFocus' | 'keyboardType' | 'maxLength' | 'onSubmitEditing'
> & {
  /**
   * An empty query shows the magnifying glass, any other the clear button in its stead.
   */
  query?: string;
  placeholder?: string;
  isDisabled?: boolean;
  isQueryInvalid?: boolean;
  /** Shows a red border and the invalid-character message. */
  makeUserError?: boolean;
  /** For headers: narrow, with Cancel beside it from the start. */
  shouldStartOpen?: boolean;
  /**
   * Also hides what `rightRender` draws and keeps the box from narrowing on focus.
   */
  shouldHideCancel?: boolean;
  /** Only Cancel reports `onBlur`. */
  shouldPersistCancel?: boolean;
  /** Set when the bar is inside the bottom sheet. */
  bottomSheetProp?: boolean;
  onChangeText?: (text: string) => void;
  /**
   * Has to empty `query`; the bar can't do it, as it holds no text of its own.
   */
  clearSearch?: () => void;
  onFocus?: () => void;
  /**
   * Cancel reports it whatever the query is. Losing focus reports it when the query is empty,
   * unless `shouldPersistCancel` is set.
   */
  onBlur?: () => void;
  onCancel?: () => void;
  /**
   * Called by Cancel, before `onCancel`.
   */
  closeBottomSheet?: () => void;
  rightRender?: () => ReactNode;
  rightRenderOnPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** The search field. The caller holds the query. */
export default function SearchBar(props: Props) {
  const {
    query = '',
    placeholder = translate('search'),
    autoCapitalize = 'sentences',
    autoFocus,
    bottomSheetProp,
    keyboardType = 'default',
    maxLength = 50,
    makeUserError,
    shouldStartOpen,
    shouldHideCancel,
    rightRender,
  } = props;
  const [isFocused, setIsFocused] = useState(false);
  const row = useRef<HostInstance>(null);
  const input = useRef<ComponentRef<typeof TextInput>>(null);
  // With `shouldStartOpen` Cancel is there without focus and stays after a blur;
  // `shouldHideCancel` overrules both.
  const hasCancel = !shouldHideCancel && (isFocused || Boolean(shouldStartOpen));
  // Excludes `hasCancel`, since both controls use the same space at the end of the row.
  const hasExtra = !shouldHideCancel && !hasCancel && Boolean(rightRender);

  // 0 stands for the full width and 1 for 84%, so halfway through the movement the box has 92%.
  const narrowness = useSharedValue(0);
  // Applied only when the bar neither starts open nor has an extra control beside it; those two
  // cases use fixed widths.
  const width = useAnimatedStyle(() => ({ width: `${interpolate(narrowness.value, [0, 1], [100, 84])}%` }));

  // The sheet handles focus itself, and a browser would scroll to a field that is still sliding in.
  const focusDelay = bottomSheetProp ? overlayTimings.runAction : 0;
  useEffect(() => {
    if (!autoFocus) return;
    // Runs through a timer even with a delay of 0. The optional call covers an input that isn't
    // mounted when the timer fires.
    const timer = setTimeout(() => input.current?.focus(), focusDelay);
    // Stops a pending focus when the bar goes away before the delay is over.
    return () => clearTimeout(timer);
  }, [autoFocus, focusDelay]);

  const focus = () => {
    setIsFocused(true);
    // Without Cancel there is nothing to make room for.
    if (!shouldHideCancel) narrowness.set(withTiming(1, RESIZE));
    props.onFocus?.();
  };

  // Resets the look alone. Whether the caller hears of it is decided in `blur` and `cancel`, which
  // have different conditions.
  const leave = () => {
    setIsFocused(false);
    narrowness.set(withTiming(0, RESIZE));
  };

  // A browser moves focus before it fires the press, so the control must still be mounted then.
  const blur = ({ nativeEvent }: BlurEvent) => {
    // On a platform that doesn't name the next focused element this is undefined, and the blur
    // counts as leaving the bar.
    const { relatedTarget } = nativeEvent as { relatedTarget?: HostInstance | null };
    // Focus that moves from the input to the clear button stays within the row. Leaving here would
    // reset `isFocused`, unmount Cancel and keep `clear` from returning the focus.
    if (relatedTarget && row.current?.contains(relatedTarget)) return;
    leave();
    // With "ann" in the field a blur isn't reported, so the caller can keep its results on screen.
    if (!query && !props.shouldPersistCancel) props.onBlur?.();
  };

  // Doesn't touch the query; a caller that wants it emptied does so in `onCancel`. `onBlur` comes
  // last, after the bar has been reset.
  const cancel = () => {
    Keyboard.dismiss();
    props.closeBottomSheet?.();
    props.onCancel?.();
    leave();
    props.onBlur?.();
  };

  const clear = () => {
    props.clearSearch?.();
    // Pressing the button can take the focus from the input. It is given back only if the bar was
    // in use, so clearing an idle bar doesn't open the keyboard.
    if (isFocused) input.current?.focus();
  };

  return (
    <View ref={row} style={[styles.row, props.style]}>
      <Animated.View
        style={[
          styles.box,
          shouldStartOpen ? styles.narrow : hasExtra ? styles.besideExtra : width,
          props.isQueryInvalid && styles.invalid,
        ]}
      >
        <View style={[styles.bar, makeUserError && styles.invalid]}>
          <TextInput
            accessibilityLabel={placeholder}
            autoCapitalize={autoCapitalize}
            autoCorrect={false}
            editable={!props.isDisabled}
            keyboardType={keyboardType}
            maxFontSizeMultiplier={maxFontScale}
            maxLength={getMaxLength(maxLength, query)}
            onBlur={blur}
            onChangeText={props.onChangeText}
            onFocus={focus}
            onSubmitEditing={props.onSubmitEditing}
            placeholder={placeholder}
            placeholderTextColor={theme.inputLabelTextColorMuted}
            ref={input}
            returnKeyType="search"
            role="searchbox"
            style={styles.text}
            testID={placeholder}
            value={query}
          />
          {query ? (
            <Pressable
              accessibilityLabel={translate('clear')}
              onBlur={blur}
              onPress={clear}
              style={styles.clear}
              type="opacity"
            >
              <Icon color={colors.colorGray60} name="clear" size={16} />
            </Pressable>
          ) : (
            <View style={styles.glass}>
              <Icon color={colors.colorGray60} name="search" size={28} />
            </View>
          )}
          {makeUserError && (
            <Typography.caption
              accessibilityLiveRegion="polite"
              color={colors.colorRed}
              style={styles.caption}
            >
              {translate('appointments.valid.invalChar')}
            </Typography.caption>
          )}
        </View>
      </Animated.View>
      {hasCancel && (
        <Pressable
          hitSlop={{ top: 20, bottom: 20, left: 10, right: 10 }}
          onBlur={blur}
          onPress={cancel}
          style={styles.cancel}
        >
          <Typography.button numberOfLines={1}>{translate('cancel')}</Typography.button>
        </Pressable>
      )}
      {hasExtra && (
        <Pressable
          hitSlop={spacing.s2}
          onPress={props.rightRenderOnPress}
          style={styles.extra}
          type="opacity"
        >
          {rightRender?.()}
        </Pressable>
      )}
    </View>
  );
}

/**
 * The icons lie over the input, whose horizontal padding leaves room for them. The glass ignores
 * touches, so a tap on it reaches the input below. The caption is positioned absolutely, so
 * showing the message doesn't move the content under the bar.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginHorizontal: spacing.s3 },
  // Shrinks when Cancel is longer in another language.
  box: {
    flexShrink: 1,
    height: HEIGHT,
    marginVertical: spacing.s0,
    borderRadius: theme.inputBorderRadius,
    backgroundColor: `${colors.colorGray110}10`,
  },
  narrow: { width: '85%' },
  besideExtra: { width: '84%' },
  invalid: { borderWidth: 1, borderColor: colors.colorRed, borderRadius: theme.inputBorderRadius },
  bar: { height: '100%', justifyContent: 'center' },
  // Taller than the grey box, to enlarge the touch target.
  text: {
    position: 'absolute',
    top: -spacing.s1,
    width: '100%',
    height: HEIGHT + 2 * spacing.s1,
    paddingHorizontal: spacing.s6,
    paddingVertical: spacing.s1,
    color: theme.inputTextColor,
    fontFamily: theme.fontFamily,
    fontSize: Number(tokens.fontSizeMd),
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  glass: { position: 'absolute', left: 0, paddingLeft: spacing.s0, pointerEvents: 'none' },
  clear: {
    position: 'absolute',
    right: 0,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  caption: { position: 'absolute', top: HEIGHT + 5, zIndex: 1 },
  cancel: { height: 44, justifyContent: 'center', paddingLeft: spacing.s2 },
  extra: { position: 'absolute', right: spacing.s1, minHeight: 24 },
});
