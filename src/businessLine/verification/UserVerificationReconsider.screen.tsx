/*
 * Collects a product description and a website and sends them with the carrier as a request for
 * another review. Submitting reads the carrier, dispatches the request, shows a confirmation and
 * goes back. The typed texts live in local state, which also feeds the question asked before
 * leaving.
 */
import { useState } from 'react';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { FullStoryClasses } from '../../analytics/FullStoryService';
import Button from '../../components/Button.component';
import Form from '../../components/Form.component';
import Input from '../../components/inputs/Input.component';
import { openHelpPage } from '../../device/openHelpPage';
import { showAlert } from '../../host/alert';
import { translate } from '../../i18n/translate';
import { NavigationService } from '../../navigation/NavigationService';
import { useAskBeforeLeaving } from '../../navigation/useAskBeforeLeaving';
import { readCarrier } from '../../signUp/readCarrier';
import { dispatch } from '../../state/access';
import { SessionActions } from '../../state/SessionActions';
import { Typography } from '../../theme/Typography';
import { useRunOnce } from '../../utils/useRunOnce';
import { InfoBox } from '../InfoBox.component';
import { StepTitle } from '../setup/stepParts.component';

/** Requests a second review for a business that did not pass the automatic verification. */
export function UserVerificationReconsiderScreen() {
  const [product, setProduct] = useState('');
  const [website, setWebsite] = useState('');
  // Both texts are watched as one input, so either of them can count as something to lose.
  useAskBeforeLeaving({ input: { product, website } });

  const submit = useRunOnce(async () => {
    Analytics.trackClick(`${AnalyticsEvents.USER_VERIFICATION_RECONSIDER}-${AnalyticsEvents.SUBMIT}`);
    // The carrier is part of the request, so dispatching, the alert and going back all wait until
    // it has been read.
    const carrier = await readCarrier();
    // Both texts go out as they stand in the state, empty ones included.
    dispatch(SessionActions.reconsiderUser({ carrier, feature: 'Mobile - OBL Sign Up', product, website }));
    // Follows the dispatch directly and confirms that the request was made, not how the review
    // ends.
    showAlert(translate('userVerification.dialog.title'), translate('userVerification.dialog.message'), [
      { text: translate('close') },
      { text: translate('messagingSetupScreen.learnMore'), onPress: () => openHelpPage('/help/') },
    ]);
    // The alert is not awaited, so the screen closes beneath it and "learn more" can still open
    // the help page afterwards.
    NavigationService.back();
    return true;
  });

  // Both inputs carry the masking class for session recordings, because they hold what the
  // business says about itself. The website field also turns capitalization off, which would get
  // in the way of typing an address.
  return (
    <Form padded>
      <StepTitle>{translate('userVerification.reconsider.title')}</StepTitle>
      <Input
        fsClass={FullStoryClasses.MASK}
        onChangeText={(text) => setProduct(text)}
        title={translate('userVerification.reconsider.product')}
        trim
        value={product}
      />
      <Input
        autoCapitalize="none"
        fsClass={FullStoryClasses.MASK}
        keyboardType="url"
        onChangeText={(text) => setWebsite(text)}
        title={translate('callerVerificationSettings.businessWebsite')}
        trim
        value={website}
      />
      <Button grayscale onPress={submit} round text={translate('submit')} />
      <InfoBox>
        <Typography.body2>{translate('userVerification.reconsider.subtitle')}</Typography.body2>
      </InfoBox>
    </Form>
  );
}
