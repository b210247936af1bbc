import type { StackNavigationOptions } from '@react-navigation/stack';
import { Dimensions, StyleSheet, View } from 'react-native';
import type { IconName } from '../../components/iconGlyphMap';
import SearchBar from '../../components/inputs/SearchBar.component';
import type { SegmentButton } from '../../components/SegmentButtons.component';
import { spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { HeaderEdge, HeaderMiddle, TextButton } from './Header.component';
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
  onBeaconPress?: () => void;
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
    case 'icon':
    case 'beacon':
      return <HeaderButton {...others} iconColor={color} name={iconName} onPress={onPress} type={type} />;
    default:
      return null;
  }
}

interface SearchHeader {
  title?: string;
  shouldShowTitle?: boolean;
  /** The search bar takes the whole header; its buttons wait. */
  shouldShowSearchBar?: boolean;
  rightButtons?: SegmentButton[];
  /** A modal has its title beside its left button. */
  isModal?: boolean;
  leftButtonType?: ExtraButton['type'];
  leftAction?: () => void;
  leftText?: string;
  leftButtonColor?: string;
  backCount?: number;
  iconName?: IconName;
  iconSize?: number;
  placeholder?: string;
  query?: string;
  makeUserError?: boolean;
  onBlur?: () => void;
  onCancel?: () => void;
  onChangeText?: (text: string) => void;
  onClear?: () => void;
  onFocus?: () => void;
}

/** The header of the tab roots and of the new call: a title and buttons, or a search. */
export function searchHeader(props: SearchHeader): StackNavigationOptions {
  const { isModal, rightButtons, shouldShowSearchBar, shouldShowTitle, title } = props;
  const { width } = Dimensions.get('window');

  const renderTitle = () => (
    <HeaderMiddle
      display="column"
      element={() => <Typography.tabHeader center>{title}</Typography.tabHeader>}
      style={styles.title}
    />
  );
  const renderSearch = () => (
    <View style={[styles.search, { width }]}>
      <SearchBar
        autoFocus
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
    </View>
  );
  const renderLeft = () => (
    <CustomHeaderButton
      backCount={props.backCount}
      color={props.leftButtonColor}
      iconName={props.iconName}
      iconSize={props.iconSize}
      onPress={props.leftAction}
      text={props.leftText}
      type={props.leftButtonType}
    />
  );

  const hasTitleAtLeft = shouldShowTitle && !isModal;
  return {
    headerLeft: shouldShowSearchBar ? renderSearch : hasTitleAtLeft ? renderTitle : renderLeft,
    headerRight: () =>
      shouldShowSearchBar ? null : <HeaderEdge buttons={rightButtons} style={styles.buttons} />,
    headerTitle: () => (isModal && !shouldShowSearchBar ? renderTitle() : null),
  };
}

const styles = StyleSheet.create({
  title: { justifyContent: 'center', marginStart: spacing.s3 },
  buttons: { justifyContent: 'flex-end' },
  search: { paddingVertical: spacing.s2 },
});
