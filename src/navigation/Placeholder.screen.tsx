import { useRoute } from '@react-navigation/native';
import Page from '../components/Page.component';
import { translate } from '../i18n/translate';
import { Typography } from '../theme/Typography';

/** Stands where a capability's screen will be: it says so, and names the route. */
export function PlaceholderScreen() {
  const { name } = useRoute();
  return (
    <Page padded style={{ alignItems: 'center', justifyContent: 'center' }}>
      <Typography.header4 center>{translate('placeholderScreen.title')}</Typography.header4>
      <Typography.body2 center testID={`placeholder:${name}`} type="subtle">
        {translate('placeholderScreen.description', { route: name })}
      </Typography.body2>
    </Page>
  );
}
