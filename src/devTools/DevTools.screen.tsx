/*
 * Shows the entry screen of the developer tools: a theme picker, links to the tool screens and the
 * flags of the running build. The rows come from constant lists, so a further tool needs only a
 * label and a route in `MENU` here. Picking a theme writes straight to the shared `ThemeProvider`;
 * the screen keeps no state of its own.
 */
import { StyleSheet, View } from 'react-native';
import Divider from '../components/Divider.component';
import Select from '../components/inputs/Select.component';
import Page from '../components/Page.component';
import Pressable from '../components/Pressable.component';
import { NavigationService } from '../navigation/NavigationService';
import { RouteNames } from '../navigation/routes';
import { spacing } from '../theme/DesignSystem';
import { orva } from '../theme/orvaTokens';
import { ThemeProvider } from '../theme/ThemeProvider';
import type { TokenSet } from '../theme/tokenSet';
import { Typography } from '../theme/Typography';
import { vantorel } from '../theme/vantorelTokens';

const THEMES = [
  { label: 'Vantorel', value: vantorel },
  { label: 'Orva', value: orva },
];

const MENU = [
  ['Feature Flags', RouteNames.FEATURE_FLAGS],
  ['Functions', RouteNames.FUNCTIONS],
  ['Experiments', RouteNames.EXPERIMENTS],
  ['Logs', RouteNames.LOGS],
  ['Metadata', RouteNames.METADATA],
] as const;

/**
 * Read once when the module loads, as neither value changes while the app runs. Hermes defines the
 * global `HermesInternal`, so its presence tells that engine from others.
 */
const BUILD_FLAGS = { 'Development build': __DEV__, 'Bytecode engine': 'HermesInternal' in globalThis };

/**
 * Called without an option, it leaves the theme as it is. The cast holds because the options are
 * `THEMES`, whose values are token sets.
 */
function chooseTheme(option?: { value?: unknown }): void {
  if (option) ThemeProvider.designToken = option.value as TokenSet;
}

/** The menu of the developer tools. */
export const DevToolsContainer = () => (
  <Page contentContainerStyle={styles.page} isScrollView>
    <Select label="Theme" onSelect={chooseTheme} options={THEMES} />
    <Divider />
    {MENU.map(([label, route]) => (
      <Pressable
        key={route}
        onPress={() => NavigationService.navigate(route)}
        style={styles.row}
        type="highlight"
      >
        <Typography.header3>{label}</Typography.header3>
      </Pressable>
    ))}
    <Divider />
    <Typography.header3 accessibilityRole="header" style={styles.row}>
      Flags
    </Typography.header3>
    {Object.entries(BUILD_FLAGS).map(([name, value]) => (
      <View key={name} style={styles.flag}>
        <Typography.header5Alt>{name}</Typography.header5Alt>
        <Typography.body1>{String(value)}</Typography.body1>
      </View>
    ))}
  </Page>
);

const styles = StyleSheet.create({
  page: { padding: spacing.s3 },
  row: { paddingVertical: spacing.s3 },
  flag: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
