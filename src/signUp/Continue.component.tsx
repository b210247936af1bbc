import { use } from 'react';
import { Experiment } from '../analytics/experiments/Experiment.component';
import Button from '../components/Button.component';
import { translate } from '../i18n/translate';
import { NavigationService } from '../navigation/NavigationService';
import { ProvisionContext } from './ProvisionContext';
import { questions, type Question } from './segmentation/questions';

type Props = { enableSignIn?: boolean; isProvisioning?: boolean; handleSetSignupNameInfo?: () => void };

/** A button that stores the names, then opens the question or, without one, creates the account. */
const continueTo = (question?: Question) =>
  function Continue({ enableSignIn, handleSetSignupNameInfo, isProvisioning }: Props) {
    const { createAccount } = use(ProvisionContext);
    const goOn = () => {
      handleSetSignupNameInfo?.();
      if (question) NavigationService.navigate(question.route);
      else createAccount();
    };
    return (
      <Button
        allowFontScaling={false}
        disabled={!enableSignIn || isProvisioning}
        loading={isProvisioning}
        onPress={goOn}
        round
        text={translate('continue')}
      />
    );
  };

const { personalReason, ...businessQuestions } = questions;

export const ContinuePersonalControl = continueTo();
export const ContinuePersonalB = continueTo(personalReason);

const PERSONAL_VARIANTS = {
  personalToProvisioning: ContinuePersonalControl,
  personalReason: ContinuePersonalB,
};

const BUSINESS_VARIANTS = {
  directToProvisioning: continueTo(),
  ...Object.fromEntries(
    Object.entries(businessQuestions).map(([name, question]) => [name, continueTo(question)]),
  ),
};

export const ContinueBusiness = (props: Props) => (
  <Experiment {...props} name="Business Segmentation Screens" variants={BUSINESS_VARIANTS} />
);

export const ContinuePersonal = (props: Props) => (
  <Experiment {...props} name="Personal Segmentation Screens" variants={PERSONAL_VARIANTS} />
);
