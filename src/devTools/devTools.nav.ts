/*
 * Registers the developer screens with the navigation, each under its route name with a fixed
 * English title. `entry` gives them the same header options, so the titles do not grow with the
 * system's font size.
 */
import { RouteNames, type RouteName } from '../navigation/routes';
import type { ScreenEntry } from '../navigation/screenEntry.component';
import { DevToolsContainer } from './DevTools.screen';
import { ExperimentsContainer } from './Experiments.screen';
import { FeatureFlagsContainer } from './FeatureFlags.screen';
import { FunctionsContainer } from './Functions.screen';
import { LoggerScreen } from './Logger.screen';
import { MetadataScreen } from './Metadata.screen';

/** Only we see these screens, so their titles are not translated. */
const entry = (name: RouteName, getComponent: ScreenEntry['getComponent'], title: string): ScreenEntry => ({
  name,
  getComponent,
  options: { title, headerTitleAllowFontScaling: false },
});

/**
 * The developer menu navigates by these same route names, so a route listed there has to match an
 * entry here. Components are wrapped in functions because an entry takes a getter.
 */
export const devToolsScreens: ScreenEntry[] = [
  entry(RouteNames.DEVELOPER_TOOLS, () => DevToolsContainer, 'Developer tools'),
  entry(RouteNames.FEATURE_FLAGS, () => FeatureFlagsContainer, 'Feature flags'),
  entry(RouteNames.FUNCTIONS, () => FunctionsContainer, 'Functions'),
  entry(RouteNames.EXPERIMENTS, () => ExperimentsContainer, 'Experiments'),
  entry(RouteNames.LOGS, () => LoggerScreen, 'Logs'),
  entry(RouteNames.METADATA, () => MetadataScreen, 'Metadata'),
];
