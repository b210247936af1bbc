/*
 * Composes the app's root: the provisioning controller wraps the fade provider, which wraps the
 * navigator.
 */
import FadeThroughProvider from '../components/FadeThroughProvider.component';
import { RootNavigator } from '../navigation/Navigator.nav';
import { handleReviewTracking } from '../review/reviewPrompt';
import { ProvisionController } from '../signUp/ProvisionController.component';
import { logError } from '../utils/logError';

/**
 * The navigator gets no promise to wait for, so a rejection is logged here instead of going
 * unhandled.
 */
const askForReview = (previous: string, current: string) =>
  void handleReviewTracking(previous, current).catch((error) =>
    logError('Unable to ask for a review', error),
  );

export const OrvaContainer = () => (
  <ProvisionController>
    <FadeThroughProvider>
      <RootNavigator onRouteChange={askForReview} />
    </FadeThroughProvider>
  </ProvisionController>
);
