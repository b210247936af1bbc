import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { BottomSheetService } from '../components/overlays/BottomSheetService';
import { APPLICATION_ID } from '../config/applicationId';
import { settings } from '../config/settings';
import { openAppStore, openUrl } from '../device/openUrl';
import { translate } from '../i18n/translate';
import { dispatch, getState } from '../state/access';
import { AppActions } from '../state/AppActions';
import { logError } from '../utils/logError';
import { AndroidReviewDialog } from './AndroidReviewDialog.component';
import { isPromptRoute, isReviewDue } from './reviewRules';

const PROMPT_DELAY_MS = 3000;

function openStoreListing(): void {
  // The settings offer rating in every build; without a web address the device's store app opens.
  if (!settings.storeHost) return openAppStore();
  openUrl(`http://${settings.storeHost}/store/apps/details?id=${APPLICATION_ID}`).catch((error) =>
    logError('Unable to open the store', error),
  );
}

/** Opens the app's store listing. The user is not prompted again. */
export function rate(): boolean {
  openStoreListing();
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

/**
 * Asks for a review when the user moves between the main screens and has used the app enough, if the build has a store.
 */
export async function handleReviewTracking(previousRoute: string, route: string): Promise<void> {
  if (!settings.storeHost || !isPromptRoute(previousRoute, route)) return;
  const now = Date.now();
  if (!isReviewDue(getState().app.usageMetadata, now)) return;
  const lastUpdated = new Date(now).toISOString().replace(/\.\d+Z$/, 'Z');
  dispatch({ type: AppActions.UPDATE_USAGE_METADATA, lastUpdated });
  showReviewDialog();
}
