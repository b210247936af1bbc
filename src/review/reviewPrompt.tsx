import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { BottomSheetService } from '../components/overlays/BottomSheetService';
import { settings } from '../config/settings';
import { openUrl } from '../device/openUrl';
import { translate } from '../i18n/translate';
import { dispatch, getState } from '../state/access';
import { AppActions } from '../state/AppActions';
import { logError } from '../utils/logError';
import { AndroidReviewDialog } from './AndroidReviewDialog.component';
import { isPromptRoute, isReviewDue } from './reviewRules';

const PROMPT_DELAY_MS = 3000;
const STORE_PACKAGE = 'com.vantorel.mobile.zelo';

/** Sends the user to the app's page in the store, once and for all: nobody is asked again. */
export function rate(): boolean {
  openUrl(`http://${settings.storeHost}/store/apps/details?id=${STORE_PACKAGE}`).catch((error) =>
    logError('Unable to open the store', error),
  );
  dispatch({ type: AppActions.UPDATE_USAGE_METADATA, hasWrittenReview: true });
  Analytics.trackEvent(AnalyticsEvents.APP_REVIEW);
  return true;
}

export function showReviewDialog(immediate = false): boolean {
  BottomSheetService.showBottomSheet({
    header: { title: translate('androidFeedback.title') },
    delayOpen: immediate ? 0 : PROMPT_DELAY_MS,
    dismissLabel: translate('androidFeedback.maybeLater'),
    renderContent: ({ closeBottomSheet }) => (
      <AndroidReviewDialog
        onPress={() => {
          rate();
          closeBottomSheet();
        }}
      />
    ),
  });
  return true;
}

/** Asks for a review when the user moves between the main screens and has used the app enough. */
export async function handleReviewTracking(previousRoute: string, route: string): Promise<void> {
  if (!isPromptRoute(previousRoute, route)) return;
  const now = Date.now();
  if (!isReviewDue(getState().app.usageMetadata, now)) return;
  const lastUpdated = new Date(now).toISOString().replace(/\.\d+Z$/, 'Z');
  dispatch({ type: AppActions.UPDATE_USAGE_METADATA, lastUpdated });
  showReviewDialog();
}
