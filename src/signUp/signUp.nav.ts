/*
 * Describes the profile type and name steps of the sign-up for navigation, and supplies the header
 * and preview builders that the question routes share. Each step exists twice under one route
 * name: the sign-up entry opens the container, the developer preview only the bare screen.
 */
import type { ComponentType } from 'react';
import { getStandaloneProgressBarPercentage } from '../navigation/headers/setupProgress';
import { signUpStepOptions, stepHeader } from '../navigation/headers/stepHeader.component';
import { RouteNames, type RouteName } from '../navigation/routes';
import { modalEntry, type ScreenEntry } from '../navigation/screenEntry.component';
import { ProfileTypeSelectContainer } from './ProfileTypeSelect.container';
import { ProfileTypeSelectScreen } from './ProfileTypeSelect.screen';
import { ContextualSignupNameContainer } from './SignupName.container';
import { SignupNameScreen } from './SignupName.screen';

/**
 * Turns a step number into a progress percentage for the header. Without `rightButtonComponent`
 * the header gets no button, as in the previews.
 */
export const progressHeader = (step: number, rightButtonComponent?: ComponentType) =>
  stepHeader(getStandaloneProgressBarPercentage(step), { isStandaloneProgress: true, rightButtonComponent });

export const ProfileTypeEntry: ScreenEntry = {
  name: RouteNames.SIGNUP_PROFILE_TYPE,
  // A getter rather than the component, so the import is read when the getter is called and not
  // while this module loads.
  getComponent: () => ProfileTypeSelectContainer,
  options: signUpStepOptions(2),
};

export const SignUpNameEntry: ScreenEntry = {
  name: RouteNames.SIGNUP_NAME,
  getComponent: () => ContextualSignupNameContainer,
  options: signUpStepOptions(3),
};

/** A step's bare screen, which the developer tools open while signed in. It stores nothing. */
export const previewEntry = (name: RouteName, getComponent: ScreenEntry['getComponent'], step: number) =>
  modalEntry(name, getComponent, () => ({ options: progressHeader(step) }));

/**
 * Uses `SignupNameScreen` directly, without the container that the sign-up entry wraps around it.
 */
export const SignUpScreenModal = previewEntry(RouteNames.SIGNUP_NAME, () => SignupNameScreen, 2);

export const ProfileTypeSelectScreenModal = previewEntry(
  RouteNames.SIGNUP_PROFILE_TYPE,
  () => ProfileTypeSelectScreen,
  3,
);
