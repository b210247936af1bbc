import { useNavigation } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';
import Icon from '../components/Icon.component';
import type { IconName } from '../components/iconGlyphMap';
import Page from '../components/Page.component';
import Pressable from '../components/Pressable.component';
import { Row } from '../components/RowOrColumn.component';
import { translate, type TextKey } from '../i18n/translate';
import { NavigationShortcuts } from '../navigation/NavigationShortcuts';
import { settingsUserHeader } from '../navigation/settingsUserHeader.component';
import { colors, spacing } from '../theme/DesignSystem';
import { Typography } from '../theme/Typography';
import { useHeaderUser } from './useSettings';

const ICON_SIZE = 22;

const tiles: [icon: IconName, label: TextKey, onPress: () => void][] = [
  ['appointment', 'tabBar.appointments', NavigationShortcuts.apptsNavigate],
  ['settings', 'tabBar.settings', NavigationShortcuts.settingsNavigate],
  ['lightbulb', 'tabBar.gettingStarted', NavigationShortcuts.gettingStartedNavigate],
];

/** What the tab bar of the new navigation has no place for. */
export function NewNavMore() {
  const navigation = useNavigation<StackNavigationProp<Record<string, undefined>>>();
  const { currentUser, oblVanityName, orvaPhoneNumber } = useHeaderUser();
  useLayoutEffect(
    () => navigation.setOptions(settingsUserHeader({ currentUser, oblVanityName, orvaPhoneNumber })),
    [currentUser, navigation, oblVanityName, orvaPhoneNumber],
  );
  return (
    <Page isScrollView testID="test-id-settings-v2-new-bottom-nav-screen">
      <Row justifyContent="center" style={styles.tiles}>
        {tiles.map(([icon, label, onPress]) => (
          <Pressable key={label} onPress={onPress} shouldRipple style={styles.tile}>
            <Icon name={icon} size={ICON_SIZE} />
            <Typography.caption center numberOfLines={1} strong>
              {translate(label)}
            </Typography.caption>
          </Pressable>
        ))}
      </Row>
    </Page>
  );
}

const styles = StyleSheet.create({
  tiles: { gap: spacing.s2, marginTop: 5 },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.s0,
    width: 100,
    height: 60,
    borderRadius: 10,
    backgroundColor: colors.colorGray10,
  },
});
