/*
 * Holds the feedback being typed and sends it from the header button. The form opens with the
 * draft that could not be sent before, if the store has one. On submit the text goes to the saga
 * in two shapes, the input for the service and the raw draft, along with a promise that tells when
 * the thanks alert was closed.
 */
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
import { FeedbackActions, type FeedbackDraft } from './feedbackState';

type Props = ParamsOf<typeof Modals.FEEDBACK_FORM>;

/**
 * The promise resolves on the press of OK, which is what the saga waits for before it reports a
 * failure.
 */
const showThanks = () =>
  new Promise<void>((resolve) =>
    showAlert(translate('moreScreen.feedbackSubmitted'), translate('moreScreen.thankYou'), [
      { text: translate('ok'), onPress: () => resolve() },
    ]),
  );

/**
 * The thanks alert opens while the action is being built, so the user does not wait for the
 * request. With the text 'Too slow' and the reason 'calls' the service gets 'Too slow [calls]',
 * while the draft keeps both apart and a reopened form shows no suffix.
 */
function submit(draft: FeedbackDraft): void {
  const { text, reason } = draft;
  const state = getState();
  Keyboard.dismiss();
  dispatch(
    FeedbackActions.submit(
      {
        text: reason ? `${text} [${reason}]` : text,
        appId: getOpenAccountId(state) || 'Unknown',
        os: `${PLATFORM.toLowerCase()} - ${getPlatformVersion()}`,
        deviceType: getDeviceModel(),
        editionName: state.accountDetails.details?.accountConfig?.editionName ?? '',
      },
      draft,
      showThanks(),
    ),
  );
  Analytics.trackClick(`${AnalyticsEvents.SUBMIT} ${AnalyticsEvents.FEEDBACK}`);
}

function FeedbackFormContainer({ placeholder, reason }: Props) {
  // Read once, so a later change of the store does not alter what the form was opened with.
  const [unsent] = useState(() => getState().feedback.unsent);
  const opened = unsent?.text ?? '';
  const [typed, setTyped] = useState(opened);
  const text = typed.trim() ? typed : '';
  const rightAction = useRunOnce(async () => {
    // A reason given by the route wins over the one kept with the unsent draft.
    submit({ text, reason: reason ?? unsent?.reason });
    return true;
  });
  useAskBeforeLeaving({ input: typed, opened });
  useHeaderActions({ disabled: typed === '', rightAction });
  return <FeedbackFormScreen onChange={setTyped} placeholder={placeholder} text={text} />;
}

export const ConnectedFeedbackFormContainer = routeParams(FeedbackFormContainer);
