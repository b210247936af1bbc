import { use } from 'react';
import { useExperiment } from '../analytics/experiments/Experiment.component';
import Button from '../components/Button.component';
import { translate } from '../i18n/translate';
import { NavigationService } from '../navigation/NavigationService';
import { ProvisionContext } from './ProvisionContext';
import { questions } from './segmentation/questions';

interface Props {
  enableSignIn: boolean;
  isPersonal: boolean;
  handleSetSignupNameInfo: () => void;
}

/** Stores the names, then asks the question of this device's experiment variant or creates the account at once. */
export function Continue({ enableSignIn, handleSetSignupNameInfo, isPersonal }: Props) {
  const { createAccount } = use(ProvisionContext);
  const { variant } = useExperiment(`${isPersonal ? 'Personal' : 'Business'} Segmentation Screens`);
  if (!variant) return null;

  const goOn = () => {
    handleSetSignupNameInfo();
    const question = questions.find((each) => each.variant === variant);
    if (question) NavigationService.navigate(question.route);
    else createAccount();
  };

  return (
    <Button
      allowFontScaling={false}
      disabled={!enableSignIn}
      onPress={goOn}
      round
      text={translate('continue')}
    />
  );
}
