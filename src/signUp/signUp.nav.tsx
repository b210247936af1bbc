/*
 * Describes the sign-up steps for navigation, as entries for the sign-up itself and as previews
 * for the developer tools. Both kinds share route names and the progress header; what differs is
 * the component behind them, a container in the sign-up and a bare screen in a preview.
 */
import type { ComponentType } from 'react';
import { getStandaloneProgressBarPercentage } from '../navigation/headers/setupProgress';
import { signUpStepOptions, stepHeader } from '../navigation/headers/stepHeader.component';
import { RouteNames, type RouteName } from '../navigation/routes';
import { modalEntry, type ScreenEntry } from '../navigation/screenEntry.component';
import { ProfileTypeSelectContainer } from './ProfileTypeSelect.container';
import { ProfileTypeSelectScreen } from './ProfileTypeSelect.screen';
import { QuestionContainer, Skip } from './segmentation/Question.container';
import { QuestionScreen } from './segmentation/Question.screen';
import { questions } from './segmentation/questions';
import { ContextualSignupNameContainer } from './SignupName.container';
import { SignupNameScreen } from './SignupName.screen';

/**
 * Follows the profile type at step 2 and the names at step 3.
 */
const QUESTION_STEP = 4;

/**
 * Converts the step to a percentage, so callers deal only in step numbers. The right-hand button
 * is optional, and previews leave it out.
 */
const progress = (step: number, rightButtonComponent?: ComponentType) =>
  stepHeader(getStandaloneProgressBarPercentage(step), { isStandaloneProgress: true, rightButtonComponent });

export const ProfileTypeEntry: ScreenEntry = {
  name: RouteNames.SIGNUP_PROFILE_TYPE,
  // The container is returned by a function, so it is looked up on the call and not at module
  // load.
  getComponent: () => ProfileTypeSelectContainer,
  options: signUpStepOptions(2),
};

export const SignUpNameEntry: ScreenEntry = {
  name: RouteNames.SIGNUP_NAME,
  getComponent: () => ContextualSignupNameContainer,
  options: signUpStepOptions(3),
};

export const SegmentationScreens: ScreenEntry[] = questions.map((question) => {
  const Route = () => <QuestionContainer question={question} />;
  return modalEntry(
    question.route,
    () => Route,
    () => ({ slide: 'fromRight', options: progress(QUESTION_STEP, () => <Skip />) }),
  );
});

/** A step's bare screen, which the developer tools open while signed in. It stores nothing. */
const preview = (name: RouteName, getComponent: ScreenEntry['getComponent'], step: number) =>
  modalEntry(name, getComponent, () => ({ options: progress(step) }));

/**
 * Opens the name screen without `ContextualSignupNameContainer`, under the same route name as
 * `SignUpNameEntry`.
 */
export const SignUpScreenModal = preview(RouteNames.SIGNUP_NAME, () => SignupNameScreen, 2);

export const ProfileTypeSelectScreenModal = preview(
  RouteNames.SIGNUP_PROFILE_TYPE,
  () => ProfileTypeSelectScreen,
  3,
);

export const SegmentationScreenModals: ScreenEntry[] = questions.map((question) => {
  const Route = () => <QuestionScreen question={question} />;
  return preview(question.route, () => Route, QUESTION_STEP);
});
