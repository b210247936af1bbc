/*
 * Turns the flat parameters of a search header into its two building blocks, the search bar and
 * the extra button at the left. ExtraHeaderButton maps the left-hand names to those of
 * CustomHeaderButton, which picks the button by type.
 */
import type { IconName } from '../../components/iconGlyphMap';
import SearchBar from '../../components/inputs/SearchBar.component';
import type { SegmentButton } from '../../components/SegmentButtons.component';
import { TextButton } from './Header.component';
import HeaderButton from './HeaderButton.component';

interface ExtraButton {
  type?: 'text' | 'back' | 'icon' | 'beacon';
  onPress?: () => void;
  text?: string;
  backCount?: number;
  color?: string;
  iconName?: IconName;
  iconSize?: number;
  isEnabled?: boolean;
  /**
   * Reaches the button only for the icon and beacon types, with iconSize, isEnabled and the label.
   */
  onBeaconPress?: () => void;
  accessibilityLabel?: string;
}

/** One header button of a kind that a screen names in its parameters. */
export function CustomHeaderButton({
  type,
  onPress,
  text,
  backCount,
  color,
  iconName,
  ...others
}: ExtraButton) {
  switch (type) {
    case 'text':
      return <TextButton onPress={onPress} text={text} />;
    // A handler replaces the step back: with onPress set, backType is undefined, so the screen is
    // left only if the handler does it. The spoken label comes from the back look itself.
    case 'back':
      return (
        <HeaderButton
          backCount={backCount}
          backType={onPress ? undefined : 'back'}
          buttonColor={color}
          onPress={onPress}
          type="back-button"
        />
      );
    // These two names are also looks of HeaderButton, so type passes straight through.
    case 'icon':
    case 'beacon':
      return <HeaderButton {...others} iconColor={color} name={iconName} onPress={onPress} type={type} />;
    // Without a type the left slot stays empty, even if an action or a text was given.
    default:
      return null;
  }
}

export interface SearchHeaderProps {
  title?: string;
  shouldShowTitle?: boolean;
  /** The search bar takes the whole header and hides its buttons. */
  shouldShowSearchBar?: boolean;
  rightButtons?: SegmentButton[];
  /** A modal has its title beside its left button. */
  isModal?: boolean;
  /**
   * Decides whether there is a left button at all; the other left-hand fields have no effect
   * without it.
   */
  leftButtonType?: ExtraButton['type'];
  leftAction?: () => void;
  leftText?: string;
  /** The name of an icon button for screen readers. */
  leftLabel?: string;
  leftButtonColor?: string;
  backCount?: number;
  iconName?: IconName;
  iconSize?: number;
  isEnabled?: boolean;
  onBeaconPress?: () => void;
  placeholder?: string;
  query?: string;
  makeUserError?: boolean;
  onBlur?: () => void;
  onCancel?: () => void;
  onChangeText?: (text: string) => void;
  onClear?: () => void;
  onFocus?: () => void;
}

/**
 * The flag that shows the bar also focuses it, so typing can start at once.
 */
export const HeaderSearchBar = (props: SearchHeaderProps) => (
  <SearchBar
    autoFocus={props.shouldShowSearchBar}
    clearSearch={props.onClear}
    makeUserError={props.makeUserError}
    onBlur={props.onBlur}
    onCancel={props.onCancel}
    onChangeText={props.onChangeText}
    onFocus={props.onFocus}
    placeholder={props.placeholder}
    query={props.query}
    shouldStartOpen
  />
);

export const ExtraHeaderButton = (props: SearchHeaderProps) => (
  <CustomHeaderButton
    accessibilityLabel={props.leftLabel}
    backCount={props.backCount}
    color={props.leftButtonColor}
    iconName={props.iconName}
    iconSize={props.iconSize}
    isEnabled={props.isEnabled}
    onBeaconPress={props.onBeaconPress}
    onPress={props.leftAction}
    text={props.leftText}
    type={props.leftButtonType}
  />
);
