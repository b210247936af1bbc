/*
 * Ties both web pages to their routes; the pipelines entry hides the header, while the campaigns
 * entry passes no options.
 */
import { RouteNames } from '../navigation/routes';
import { stackEntry } from '../navigation/screenEntry.component';
import { CampaignsWebView } from './CampaignsWebView.screen';
import { Pipeline } from './Pipeline.screen';

export const PipelinesEntry = stackEntry(RouteNames.PIPELINES, () => Pipeline, undefined, {
  headerShown: false,
});
export const CampaignWebViewEntry = stackEntry(RouteNames.CAMPAIGN_WEB_VIEW, () => CampaignsWebView);
