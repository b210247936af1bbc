import type { StackNavigationOptions } from '@react-navigation/stack';
import type { ComponentProps } from 'react';
import { backArrow, modalOptions, type ModalHeader } from '../screenEntry.component';
import { DoubleTapGuard } from './DoubleTapGuard.component';
import type { HeaderButtonProps } from './HeaderButton.component';
import ProgressBarHeader from './ProgressBarHeader.component';
import { getStandaloneProgressBarPercentage } from './setupProgress';

/** A step of a setup flow: a progress bar in place of the header. */
export const stepHeader = (
  percentage?: number,
  props?: Partial<ComponentProps<typeof ProgressBarHeader>>,
): StackNavigationOptions => ({
  header: () => (
    <DoubleTapGuard>
      <ProgressBarHeader leftButton={backArrow()} percentage={percentage} {...props} />
    </DoubleTapGuard>
  ),
});

type Step = Pick<ModalHeader, 'noSwipe' | 'slide'> & { left?: HeaderButtonProps; right?: HeaderButtonProps };

/** A step of the sign-up, whose progress bar grows from the step before. */
export const signUpStepOptions = (
  step: number,
  { left, right, ...transition }: Step = { left: backArrow(), slide: 'fromRight' },
) =>
  modalOptions(() => ({
    ...transition,
    options: stepHeader(getStandaloneProgressBarPercentage(step), {
      isStandaloneProgress: true,
      leftButton: left,
      rightButton: right,
    }),
  }));
