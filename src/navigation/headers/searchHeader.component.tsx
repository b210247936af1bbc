/*
 * Builds the navigator options for a header that shows either a title with buttons or a search
 * bar. On iOS one animated component in the title slot gets all the props. Elsewhere the three
 * slots are filled separately: a search takes the left slot and empties the other two, and without
 * it the title sits at the left, or in the middle for a modal.
 */
import type { StackNavigationOptions } from '@react-navigation/stack';
import { StyleSheet, View } from 'react-native';
import { isIOS } from '../../device/appInfo';
import { useAppWindow } from '../../host/useAppWindow';
import { spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { AnimatedSearchHeader } from './AnimatedSearchHeader.component';
import { HeaderEdge, HeaderMiddle } from './Header.component';
import { ExtraHeaderButton, HeaderSearchBar, type SearchHeaderProps } from './searchHeaderParts';

function FullWidthSearch(props: SearchHeaderProps) {
  // Set to the window's width, because it is drawn in the left slot, which would not span the bar
  // by itself.
  const { width } = useAppWindow();
  return (
    <View style={[styles.search, { width }]}>
      <HeaderSearchBar {...props} />
    </View>
  );
}

/** The header of the tab roots and of the new call: a title and buttons, or a search. */
export function searchHeader(props: SearchHeaderProps): StackNavigationOptions {
  if (isIOS()) return { headerTitle: () => <AnimatedSearchHeader {...props} /> };
  const { isModal, rightButtons, shouldShowSearchBar, shouldShowTitle, title } = props;

  const renderTitle = () => (
    <HeaderMiddle
      display="column"
      element={() => (
        <Typography.tabHeader adjustsFontSizeToFit allowFontScaling={false} center numberOfLines={1}>
          {title}
        </Typography.tabHeader>
      )}
      style={styles.title}
    />
  );
  const renderSearch = () => <FullWidthSearch {...props} />;
  const renderLeft = () => <ExtraHeaderButton {...props} />;

  // A modal keeps its left slot for the extra button, so its title moves to headerTitle below.
  const hasTitleAtLeft = shouldShowTitle && !isModal;
  return {
    headerLeft: shouldShowSearchBar ? renderSearch : hasTitleAtLeft ? renderTitle : renderLeft,
    ...(hasTitleAtLeft && !shouldShowSearchBar && { headerLeftContainerStyle: styles.shrinking }),
    headerRight: () =>
      shouldShowSearchBar ? null : <HeaderEdge buttons={rightButtons} style={styles.buttons} />,
    headerTitle: () => (isModal && !shouldShowSearchBar ? renderTitle() : null),
  };
}

const styles = StyleSheet.create({
  shrinking: { flexShrink: 1 },
  title: { flexShrink: 1, justifyContent: 'center', marginStart: spacing.s3 },
  buttons: { justifyContent: 'flex-end' },
  search: { paddingVertical: spacing.s2 },
});
