import { useState } from 'react';
import { Keyboard } from 'react-native';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { PLATFORM } from '../../device/appInfo';
import { showAlert } from '../../host/alert';
import { getDeviceModel, getPlatformVersion } from '../../host/appInfo';
import { translate } from '../../i18n/translate';
import { routeParams } from '../../navigation/NavigationParameters.component';
import type { ParamsOf } from '../../navigation/routeParams';
import type { Modals } from '../../navigation/routes';
import { useAskBeforeLeaving } from '../../navigation/useAskBeforeLeaving';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { getOpenAccountId } from '../../session/sessionSelectors';
import { dispatch, getState } from '../../state/access';
import { useRunOnce } from '../../utils/useRunOnce';
import { FeedbackFormScreen } from './FeedbackForm.screen';
import { FeedbackActions } from './feedbackState';

type Props = ParamsOf<typeof Modals.FEEDBACK_FORM>;

const suffixOf = (reason?: string) => (reason ? ` [${reason}]` : '');

function unsentText(reason?: string): string {
  const text = getState().feedback.feedback?.text ?? '';
  return reason && text.endsWith(suffixOf(reason)) ? text.slice(0, -suffixOf(reason).length) : text;
}

const showThanks = () =>
  new Promise<void>((resolve) =>
    showAlert(translate('moreScreen.feedbackSubmitted'), translate('moreScreen.thankYou'), [
      { text: translate('ok'), onPress: () => resolve() },
    ]),
  );

function submit(text: string, reason?: string): void {
  const state = getState();
  Keyboard.dismiss();
  dispatch(
    FeedbackActions.submit(
      {
        text: text + suffixOf(reason),
        appId: getOpenAccountId(state) || 'Unknown',
        os: `${PLATFORM.toLowerCase()} - ${getPlatformVersion()}`,
        deviceType: getDeviceModel(),
        editionName: state.accountDetails.details?.accountConfig?.editionName ?? '',
      },
      showThanks(),
    ),
  );
  Analytics.trackClick(`${AnalyticsEvents.SUBMIT} ${AnalyticsEvents.FEEDBACK}`);
}

function FeedbackFormContainer({ placeholder, reason }: Props) {
  const [opened] = useState(() => unsentText(reason));
  const [typed, setTyped] = useState(opened);
  const text = typed.trim() ? typed : '';
  const rightAction = useRunOnce(async () => {
    submit(text, reason);
    return true;
  });
  useAskBeforeLeaving({ isChanged: typed !== opened });
  useHeaderActions({ disabled: typed === '', rightAction });
  return <FeedbackFormScreen onChange={setTyped} placeholder={placeholder} text={text} />;
}

export const ConnectedFeedbackFormContainer = routeParams(FeedbackFormContainer);
