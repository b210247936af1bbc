/*
 * Draws a header's buttons in seven looks, picked by type from one table. HeaderButton lets
 * renderView take over when it is given, and otherwise hands its whole props object to the chosen
 * look. Every look but the add button ends in HeaderPressable, and that one uses ButtonWithIcon.
 * Both routes take their handler from usePress, which drops repeated taps and passes the others to
 * handlePress: first the caller's action, then the way forward, then the way back. A parent can
 * also trigger work without a press, by swapping onPrimaryAction or onSecondaryAction for another
 * function.
 */
import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useRef, type ReactNode } from 'react';
import { View, type ViewStyle } from 'react-native';
import Beacon from '../../components/beacon/Beacon.component';
import ButtonWithIcon from '../../components/ButtonWithIcon.component';
import Icon from '../../components/Icon.component';
import type { IconName } from '../../components/iconGlyphMap';
import Pressable, { type PressableProps } from '../../components/Pressable.component';
import { Column, Row } from '../../components/RowOrColumn.component';
import { isIOS } from '../../device/appInfo';
import { translate } from '../../i18n/translate';
import { spacing } from '../../theme/DesignSystem';
import { useTheme } from '../../theme/ThemeContext';
import { Typography, VTText, type TextColorType } from '../../theme/Typography';
import { NavigationService } from '../NavigationService';
import type { RouteName } from '../routes';

type BackType = 'back' | 'dismissModal' | 'popToTop';
type LookName = 'text-and-icon' | 'text' | 'add-button' | 'back-button' | 'icon' | 'beacon' | 'cancel';

export interface HeaderButtonProps {
  type?: LookName;
  renderView?: () => ReactNode;
  /** The side of the header; it gets the padding of the text looks. */
  position?: 'left' | 'right';
  onPress?: (() => void) | null;
  navigateTo?: RouteName;
  propsForNextRoute?: object;
  backType?: BackType;
  text?: string;
  textType?: TextColorType;
  disabled?: boolean;
  name?: IconName;
  iconSize?: number;
  iconColor?: string;
  customHitSlop?: PressableProps['hitSlop'];
  /**
   * Colours the arrow and the count of the back look; the looks that draw a HeaderIcon take
   * iconColor instead.
   */
  buttonColor?: string;
  backCount?: number;
  shouldRipple?: boolean;
  onBeaconPress?: () => void;
  isEnabled?: boolean;
  testID?: string;
  accessibilityLabel?: string;
  trackId?: string;
  trackMeta?: Record<string, unknown>;
  /** A parent runs an action by replacing it with a new function. */
  onPrimaryAction?: () => void;
  /**
   * Passed over when onPrimaryAction was replaced in the same render.
   */
  onSecondaryAction?: () => void;
}

/**
 * The Record type makes the compiler ask for an entry when BackType grows. The arrow functions
 * look the service's method up at press time, so a method that is spied on later is still the one
 * that runs.
 */
const waysBack: Record<BackType, () => void> = {
  back: () => NavigationService.back(),
  dismissModal: () => NavigationService.dismissModalStack(),
  popToTop: () => NavigationService.popToTop(),
};

/** The caller's action runs first; if it throws, no navigation happens. */
export function handlePress(
  onPress?: (() => void) | null,
  navigateTo?: RouteName,
  propsForNextRoute: object = {},
  backType?: BackType,
): void {
  onPress?.();
  if (navigateTo) NavigationService.navigate(navigateTo, propsForNextRoute);
  // No alternative to the navigation above: with both set, the next route is opened first and the
  // way back runs after it, so swapping the two lines changes which screen is left.
  if (backType) waysBack[backType]?.();
}

/** On a slow phone both taps of a double tap can arrive before the first has closed the screen. */
function usePress({ onPress, navigateTo, propsForNextRoute, backType }: HeaderButtonProps): () => void {
  const navigation = use(NavigationContext);
  // A ref and not state, because a second tap may come before the next render and must already see
  // the change.
  const isPressed = useRef(false);
  return () => {
    // Outside a navigator the context is undefined, which is not false, so the press goes through.
    // Inside one, a screen that has lost focus ignores its header's taps.
    if (isPressed.current || navigation?.isFocused() === false) return;
    isPressed.current = true;
    // The navigation service acts in the next frame, too.
    requestAnimationFrame(() => (isPressed.current = false));
    // The release is scheduled before this call, so an action that throws cannot leave the button
    // locked.
    handlePress(onPress, navigateTo, propsForNextRoute, backType);
  };
}

/**
 * Widens the touch area on each side: a 24 point icon asks for up to 24 + 20 + 20 = 64 points each
 * way.
 */
const HIT_SLOP = { top: 20, right: 20, bottom: 20, left: 20 };

function HeaderPressable({
  children,
  disabled,
  style,
  ...props
}: HeaderButtonProps & { children: ReactNode; style?: ViewStyle }) {
  const { accessibilityLabel, customHitSlop = HIT_SLOP, trackId } = props;
  const press = usePress(props);
  return (
    <Pressable
      accessibilityLabel={accessibilityLabel ?? trackId}
      disabled={disabled}
      hitSlop={customHitSlop}
      onPress={press}
      shouldRipple={props.shouldRipple}
      rippleRadius={props.shouldRipple ? 10 : 0}
      style={style}
      trackId={trackId}
      trackMeta={props.trackMeta}
      type="opacity"
    >
      {children}
    </Pressable>
  );
}

/**
 * A textType wins over the grey of a disabled label, but the weight still drops, since strong
 * looks at disabled alone.
 */
function Label({ disabled, testID, text, textType }: HeaderButtonProps) {
  return (
    <Typography.body1
      accessibilityLabel={testID}
      strong={!disabled}
      type={textType ?? (disabled ? 'disabled' : undefined)}
    >
      {text}
    </Typography.body1>
  );
}

function HeaderIcon({ iconColor, iconSize = 24, name }: HeaderButtonProps) {
  const { colors } = useTheme();
  return <Icon color={iconColor ?? colors.black} name={name} size={iconSize} />;
}

const itemPadding = ({ position }: HeaderButtonProps): ViewStyle =>
  position === 'left'
    ? { paddingLeft: spacing.s3 }
    : position === 'right'
      ? { paddingRight: spacing.s3 }
      : { padding: spacing.s3 };

/**
 * A testID of "save" gives "save-container"; without one the wrapper gets no label, rather than
 * "undefined-container".
 */
const containerId = ({ testID }: HeaderButtonProps) => (testID ? `${testID}-container` : undefined);

/**
 * The right-hand space lies inside the pressable and so takes touches, unlike the padding of
 * TextButton, which lies around it.
 */
function TextAndIcon(props: HeaderButtonProps) {
  return (
    <View accessibilityLabel={containerId(props)}>
      <HeaderPressable {...props}>
        <Row center="vertical">
          <Label {...props} />
          <View style={{ marginLeft: spacing.s1, marginRight: spacing.s3 }}>
            <HeaderIcon {...props} />
          </View>
        </Row>
      </HeaderPressable>
    </View>
  );
}

function TextButton(props: HeaderButtonProps) {
  return (
    <View accessibilityLabel={containerId(props)} style={itemPadding(props)}>
      <HeaderPressable {...props} accessibilityLabel={props.text}>
        <Label {...props} />
      </HeaderPressable>
    </View>
  );
}

function AddButton(props: HeaderButtonProps) {
  const { colors } = useTheme();
  const press = usePress(props);
  return (
    <View style={itemPadding(props)}>
      <ButtonWithIcon
        accessibilityLabel={props.accessibilityLabel}
        backgroundColor={colors.white}
        customHitSlop={HIT_SLOP}
        iconColor={colors.black}
        iconSize={24}
        name="add_circle"
        onPress={press}
        size={24}
        trackId={props.trackId}
        trackMeta={props.trackMeta}
      />
    </View>
  );
}

const BackArrow = ({ color }: { color: string }) =>
  isIOS() ? (
    <View style={{ marginRight: spacing.s0 }}>
      <Icon color={color} name="chevron_left" size={24} />
    </View>
  ) : (
    <View style={{ width: 42, height: 42, alignItems: 'center', justifyContent: 'center' }}>
      <Icon color={color} name="android_back" size={20} />
    </View>
  );

/**
 * Takes disabled out of the props before they are spread, so a way back can be pressed even when
 * the caller disables the button.
 */
function BackButton({ disabled: _, ...props }: HeaderButtonProps) {
  const { colors } = useTheme();
  const { backCount = 0, buttonColor = colors.black } = props;
  return (
    <HeaderPressable
      {...props}
      accessibilityLabel={translate('cancelAddContactAlert.goBackButton')}
      customHitSlop={HIT_SLOP}
      style={{ paddingLeft: 10 }}
    >
      <Row center="all">
        <BackArrow color={buttonColor} />
        {backCount > 0 && (
          <VTText allowFontScaling={false} size={1} style={{ color: buttonColor }}>
            {backCount}
          </VTText>
        )}
      </Row>
    </HeaderPressable>
  );
}

function IconButton(props: HeaderButtonProps) {
  return (
    <HeaderPressable {...props} style={{ marginHorizontal: spacing.s3 }}>
      <HeaderIcon {...props} />
    </HeaderPressable>
  );
}

const BeaconButton = (props: HeaderButtonProps) => (
  <Column alignItems="flex-start">
    <Beacon isEnabled={props.isEnabled} onPress={props.onBeaconPress}>
      <IconButton {...props} />
    </Beacon>
  </Column>
);

/**
 * On iOS the translated text replaces any text of the caller. Elsewhere the label stands before
 * the spread, so a caller's accessibilityLabel wins, while the icon's name and size are fixed
 * after it.
 */
const CancelButton = (props: HeaderButtonProps) =>
  isIOS() ? (
    <TextButton {...props} text={translate('cancel')} />
  ) : (
    <IconButton accessibilityLabel={translate('cancel')} {...props} iconSize={30} name="x" />
  );

/**
 * The looks are drawn as components, so they may call hooks. Changing type on a mounted button
 * therefore mounts a new look, with a fresh press lock.
 */
const looks: Record<LookName, (props: HeaderButtonProps) => ReactNode> = {
  'text-and-icon': TextAndIcon,
  text: TextButton,
  'add-button': AddButton,
  'back-button': BackButton,
  icon: IconButton,
  beacon: BeaconButton,
  cancel: CancelButton,
};

/** Runs the first action that was replaced since the last render. */
function useReplacedActions(...actions: ((() => void) | undefined)[]): void {
  // Starts with the actions of the first render, so mounting a button runs nothing.
  const seen = useRef(actions);
  useEffect(() => {
    // An absent action is skipped but still recorded as seen, so a function that is taken away and
    // later passed again counts as replaced. When both change at once, the second is recorded
    // without being run.
    const replaced = actions.find((action, position) => action && action !== seen.current[position]);
    // Recorded before the call, so a render that the action causes does not run it again.
    seen.current = actions;
    replaced?.();
  });
}

/** The one button at the edges of stack and modal headers. */
export default function HeaderButton(props: HeaderButtonProps) {
  // Stays above the early return, because hooks must run in the same order whether or not
  // renderView is given.
  useReplacedActions(props.onPrimaryAction, props.onSecondaryAction);
  if (props.renderView) return props.renderView();
  const Look = props.type && looks[props.type];
  return Look ? <Look {...props} /> : null;
}
