import { PlaceholderScreen } from '../navigation/Placeholder.screen';
import { RouteNames } from '../navigation/routes';
import { stackEntry } from '../navigation/screenEntry.component';

export const PipelinesEntry = stackEntry(RouteNames.PIPELINES, () => PlaceholderScreen);
export const CampaignWebViewEntry = stackEntry(RouteNames.CAMPAIGN_WEB_VIEW, () => PlaceholderScreen);
