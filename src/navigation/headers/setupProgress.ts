const setupSteps = [20, 40, 60, 80, 100];
const standaloneSteps = [14.29, 28.57, 35.715, 42.96, 57.15, 74.44, 85.73, 100];

/** The progress bar of a step, counted from 1, of the number's setup in the signed-in app. */
export const getBarPercentage = (step: number): number | undefined => setupSteps[step - 1];

/** The progress bar of a step, counted from 1, of the sign-up before sign-in. */
export const getStandaloneProgressBarPercentage = (step: number): number | undefined =>
  standaloneSteps[step - 1];
