/*
 * Shows a menu whose nested lists replace one another in the same place. The open lists form a
 * stack: pressing a row with options pushes its list, and the back button or back key pops the
 * last one. With an empty stack the `items` prop is shown. Presses at the end of a branch go to
 * the caller's `onPress`, which also has to close the sheet.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useBackKey } from '../../host/useBackKey';
import { translate } from '../../i18n/translate';
import { colors, spacing, theme } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import Icon from '../Icon.component';
import Pressable from '../Pressable.component';
import ActionSheetSubmenuItem from './ActionSheetSubmenuItem.component';
import type { SubmenuCategory, SubmenuEntry, SubmenuList } from './BottomSheetService';

type Props = {
  items: SubmenuEntry[];
  onPress: (category: SubmenuCategory) => void;
  /** Without it no level has a top bar, and only the back key leaves a submenu. */
  topBarType?: 'options' | 'both';
  topBarTitle?: string;
  paddingBottom?: number;
  handleVideoStart?: () => void;
};

/**
 * Wraps a bare category so that both kinds of list render alike. The kinds are told apart by the
 * key `category`, so a category must never get a field of that name.
 */
const toEntry = (item: SubmenuEntry | SubmenuCategory): SubmenuEntry =>
  'category' in item ? item : { category: item };

function TopBar({ title, onBack }: { title?: string; onBack?: () => void }) {
  return (
    <View style={styles.topBar}>
      <Typography.body1 accessibilityRole="header" center numberOfLines={1} strong style={styles.title}>
        {title}
      </Typography.body1>
      {onBack && (
        <Pressable
          accessibilityLabel={translate('cancelAddContactAlert.goBackButton')}
          hitSlop={{ top: 30, bottom: 20, left: 30, right: 30 }}
          onPress={onBack}
          style={styles.back}
          type="opacity"
        >
          <Icon color={colors.colorGray125} name="chevron_left" size={16} />
        </Pressable>
      )}
    </View>
  );
}

/** A menu whose rows open further menus in its place. */
export default function ActionSheetSubmenu(props: Props) {
  const { items, onPress, topBarType, topBarTitle, paddingBottom = 0, handleVideoStart } = props;
  // Holds the lists as they were when pressed: new `items` change the root level but not a submenu
  // that is already open.
  const [openLists, setOpenLists] = useState<SubmenuList[]>([]);
  const openList = openLists.at(-1);
  const entries = (openList ?? items).map(toEntry);
  const goBack = () => setOpenLists((lists) => lists.slice(0, -1));
  // Active only inside a submenu, so that at the root the back key is left to the sheet.
  useBackKey(openList !== undefined, goBack);

  // With 'options' the first row names the level, and `topBarTitle` steps in if it has no title.
  // With 'both' each level shows `topBarTitle`.
  const ownTitle = topBarType === 'options' ? entries[0]?.category.title : undefined;
  // With 'both' the root has a bar too, but without a back button, as there is no list to leave.
  const hasTopBar = topBarType === 'both' || (topBarType === 'options' && openList !== undefined);
  // The key is the depth, so each change of level mounts a new ScrollView that starts at the top
  // instead of keeping the previous level's offset.
  return (
    <>
      {hasTopBar && <TopBar onBack={openList && goBack} title={ownTitle ?? topBarTitle} />}
      <ScrollView
        contentContainerStyle={!openList && { paddingBottom }}
        key={openLists.length}
        keyboardShouldPersistTaps="always"
        nestedScrollEnabled
        style={styles.list}
      >
        {entries.map(({ category, options }, i) => (
          <ActionSheetSubmenuItem
            category={category}
            handleVideoStart={handleVideoStart}
            key={i}
            onPress={onPress}
            options={options}
            renderSubMenuItems={(list) => setOpenLists((lists) => [...lists, list])}
          />
        ))}
      </ScrollView>
    </>
  );
}

/**
 * `title` is positioned across the whole bar, so it stays centred with or without the back button.
 */
const styles = StyleSheet.create({
  topBar: {
    minHeight: 45,
    marginTop: spacing.s3,
    padding: spacing.s1,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: theme.backgroundColorPrimary,
  },
  back: { width: 28, height: 28, alignItems: 'center', justifyContent: 'center' },
  title: { position: 'absolute', left: 0, right: 0, paddingHorizontal: spacing.s7 },
  list: { paddingVertical: spacing.s2 },
});
