import { getStandaloneProgressBarPercentage } from '../navigation/headers/setupProgress';
import { signUpStepOptions, stepHeader } from '../navigation/headers/stepHeader.component';
import { PlaceholderScreen } from '../navigation/Placeholder.screen';
import { RouteNames, type RouteName } from '../navigation/routes';
import { modalEntry, type ScreenEntry } from '../navigation/screenEntry.component';

const signUpStep = (name: RouteName, step: number) =>
  modalEntry(
    name,
    () => PlaceholderScreen,
    () => ({
      options: stepHeader(getStandaloneProgressBarPercentage(step), { isStandaloneProgress: true }),
    }),
  );

export const BusinessAgeScreenModal = signUpStep(RouteNames.SEGMENTATION_BUSINESS_AGE, 4);

export const BusinessCurrentSolutionScreenModal = signUpStep(
  RouteNames.SEGMENTATION_BUSINESS_CURRENT_SOLUTION,
  4,
);

export const BusinessEmployeesScreenModal = signUpStep(RouteNames.SEGMENTATION_BUSINESS_EMPLOYEES, 4);

export const BusinessIndustryScreenModal = signUpStep(RouteNames.SEGMENTATION_BUSINESS_INDUSTRY, 4);

export const BusinessSellScreenModal = signUpStep(RouteNames.SEGMENTATION_BUSINESS_SELL, 4);

export const SignUpScreenModal = signUpStep(RouteNames.SIGNUP_NAME, 2);

export const PersonalSegmentationScreenModal = signUpStep(RouteNames.SEGMENTATION_PERSONAL_REASON, 4);

export const ProfileTypeSelectScreenModal = signUpStep(RouteNames.SIGNUP_PROFILE_TYPE, 3);

export const ProfileTypeEntry: ScreenEntry = {
  name: RouteNames.SIGNUP_PROFILE_TYPE,
  getComponent: () => PlaceholderScreen,
  options: signUpStepOptions(2),
};

export const SignUpNameEntry: ScreenEntry = {
  name: RouteNames.SIGNUP_NAME,
  getComponent: () => PlaceholderScreen,
  options: signUpStepOptions(3),
};
