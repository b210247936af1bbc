import { PlaceholderScreen } from '../navigation/Placeholder.screen';
import { RouteNames, type RouteName } from '../navigation/routes';
import type { ScreenEntry } from '../navigation/screenEntry.component';

/** Only we see these screens, so their titles are not translated. */
const entry = (name: RouteName, title: string): ScreenEntry => ({
  name,
  getComponent: () => PlaceholderScreen,
  options: { title },
});

export const devToolsScreens: ScreenEntry[] = [
  entry(RouteNames.DEVELOPER_TOOLS, 'Developer tools'),
  entry(RouteNames.FEATURE_FLAGS, 'Feature flags'),
  entry(RouteNames.FUNCTIONS, 'Functions'),
  entry(RouteNames.EXPERIMENTS, 'Experiments'),
  entry(RouteNames.LOGS, 'Logs'),
  entry(RouteNames.METADATA, 'Metadata'),
];
