import { useRoute } from '@react-navigation/native';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import Page from '../components/Page.component';
import { translate } from '../i18n/translate';
import { Typography } from '../theme/Typography';
import GlobalFab from './fab/GlobalFab.component';
import { RouteNames } from './routes';

/** Tab roots carry the global action button, each under its name. */
const roots: Record<string, string | undefined> = {
  [RouteNames.COMMUNICATION]: AnalyticsEvents.COMMS,
  [RouteNames.TASKS]: AnalyticsEvents.TASKS,
};

/** Stands where a capability's screen will be: it says so, and names the route. */
export function PlaceholderScreen() {
  const { name } = useRoute();
  return (
    <Page padded style={{ alignItems: 'center', justifyContent: 'center' }}>
      <Typography.header4 center>{translate('placeholderScreen.title')}</Typography.header4>
      <Typography.body2 center testID={`placeholder:${name}`} type="subtle">
        {translate('placeholderScreen.description', { route: name })}
      </Typography.body2>
      {roots[name] && <GlobalFab trackMeta={{ source: roots[name] }} />}
    </Page>
  );
}
